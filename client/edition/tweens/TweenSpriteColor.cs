using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Colours sprites in space from one colour to another. The labels are carried along with the asset.</summary>
public sealed class TweenSpriteColor : Tween
{
    private readonly SeenColours<SpriteRenderer> childGraps = new(static sprite => sprite.Tint, static (sprite, tint) => sprite.Tint = tint);

    public string fromLabel { get; set; } = "";
    public Rgba from { get; set; } = Rgba.White;
    public string toLabel { get; set; } = "";
    public Rgba to { get; set; } = Rgba.White;
    public bool isOverride { get; set; }
    public bool isRecusive { get; set; }

    public override void CaptureFrom() => childGraps.Take(Node, isRecusive);

    public override void OnSetValue(float value)
    {
        var colour = Rgba.Lerp(from, to, Math.Clamp(value, 0, 1));
        childGraps.Set(Node, _ => colour);
    }
}
