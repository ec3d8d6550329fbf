/*
 * Blends two colors by the eased progress and paints the result through childGraps. CaptureFrom
 * must come first, as it hands over the node and the recursion flag; the base class sees to that
 * in its setup.
 */
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Colors things from one color to another. The labels are carried along with the asset.</summary>
public abstract class ColorTween<T> : Tween where T : Component
{
    private readonly TweenColorTargets<T> childGraps;

    private protected ColorTween(TweenColorTargets<T> things) => childGraps = things;

    public string fromLabel { get; set; } = "";
    public Rgba from { get; set; } = Rgba.White;
    public string toLabel { get; set; } = "";
    public Rgba to { get; set; } = Rgba.White;
    public bool isOverride { get; set; }
    public bool isRecusive { get; set; }

    public override void CaptureFrom() => childGraps.Take(Node, isRecusive);

    public override void OnSetValue(float value)
    {
        // Back easings can yield -0.1 or 1.1; the clamp turns these into exactly the start or the
        // end color.
        var color = Rgba.Lerp(from, to, Math.Clamp(value, 0, 1));
        childGraps.Set(Node, _ => color);
    }
}
