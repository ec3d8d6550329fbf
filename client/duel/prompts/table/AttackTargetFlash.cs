using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>The notice above a refused attack target: it pops up, rises, and fades.</summary>
public sealed class AttackTargetFlash : Component
{
    private const float Height = 10, Rise = 1.8f, StartScale = 0.72f;
    private const float PopSeconds = 0.16f, RiseSeconds = 1.61f, HoldSeconds = 0.95f, FadeSeconds = 0.5f, DismissSeconds = 0.12f;

    public Label words { get; set; } = null!;

    public Picture icon { get; set; } = null!;

    public CanvasGroup group { get; set; } = null!;

    /// <summary>Null if its view cannot be built.</summary>
    public static AttackTargetFlash? Spawn(Node parent, Vector3 position, string message)
    {
        var node = DuelEffects.Play(nameof(AttackTargetFlash), parent, position + Vector3.UnitY * Height, RiseSeconds + HoldSeconds + FadeSeconds);
        if (node.Get<AttackTargetFlash>() is not { } flash) return null;
        (flash.words.Text, flash.icon.Sprite) = (message, TextureManager.container.CardAffectDisable);
        node.Transform.Scale = new Vector3(StartScale);
        node.Transform.ScaleTo(1, PopSeconds).Eased(Ease.OutBack);
        node.Transform.MoveTo(node.Transform.Position + Vector3.UnitY * Rise, RiseSeconds).Eased(Ease.OutCubic);
        Tween.Wait(RiseSeconds + HoldSeconds).For(flash).OnComplete(() => flash.group.FadeTo(0, FadeSeconds).Eased(Ease.InQuad));
        return flash;
    }

    public void Dismiss()
    {
        group.FadeTo(0, DismissSeconds);
        Node.Destroy(DismissSeconds);
    }
}
