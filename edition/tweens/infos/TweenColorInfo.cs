/*
 * Holds both ends of a color tween, each as a label beside a plain color, and hands the values
 * unresolved to a new TweenColor, so no label is looked up here.
 */
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenColor"/>.</summary>
public class TweenColorInfo : TweenGenerateInfo
{
    public string fromLabel { get; set; } = "";
    public Rgba from { get; set; }
    public string toLabel { get; set; } = "";
    public Rgba to { get; set; }
    public bool isOverride { get; set; }
    public bool isRecusive { get; set; }

    internal override Tween CreateTween() =>
        new TweenColor { fromLabel = fromLabel, from = from, toLabel = toLabel, to = to, isOverride = isOverride, isRecusive = isRecusive };
}
