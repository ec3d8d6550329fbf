/*
 * Holds only the target of a color tween, as label and plain color, and passes both unresolved to
 * a new TweenColorTo.
 */
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Describes a <see cref="TweenColorTo"/>.</summary>
public class TweenColorToInfo : TweenGenerateInfo
{
    public string toLabel { get; set; } = "";
    public Rgba to { get; set; }
    public bool isRecusive { get; set; }

    internal override Tween CreateTween() => new TweenColorTo { toLabel = toLabel, to = to, isRecusive = isRecusive };
}
