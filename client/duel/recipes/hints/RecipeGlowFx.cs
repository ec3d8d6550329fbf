using Corvane3;
using Corvane3.Duel;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Kestrel.Duel.Recipe;

/// <summary>The glow around a card that could be material. The looks by kind of summon are in duel/recipes/glows.table.xml.</summary>
public sealed class RecipeGlowFx : Component
{
    private Tween? fade;
    private float alpha;

    public RecipeKind Kind { get; private set; }

    public float fadeInSeconds { get; set; } = 0.18f;

    public float fadeOutSeconds { get; set; } = 0.22f;

    public static RecipeGlowFx Attach(CardView card, RecipeKind kind)
    {
        var (views, address) = (Program.instance.Library, $"duel/recipes/Glow{kind}");
        var glow = views.Make(views.Has(address) ? address : "duel/recipes/GlowFusion").Get<RecipeGlowFx>()!;
        glow.Kind = kind;
        card.Carry(glow.Node);
        glow.SetAlpha(0);
        glow.FadeTo(1, glow.fadeInSeconds);
        return glow;
    }

    /// <summary>Fades out and is destroyed.</summary>
    public void Hide()
    {
        foreach (var sparks in Node.GetInChildren<ParticleSystem>()) sparks.Rate = 0;
        FadeTo(0, fadeOutSeconds).OnComplete(() => Node.Destroy());
    }

    private Tween FadeTo(float target, float seconds)
    {
        fade?.Kill();
        return fade = Tween.Between(alpha, target, seconds, SetAlpha).For(this);
    }

    private void SetAlpha(float value)
    {
        alpha = value;
        foreach (var quad in Node.GetInChildren<MeshRenderer>()) quad.Tint = quad.Tint.WithAlpha(value);
    }
}
