using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Makes a button wide enough for its caption.</summary>
public sealed class CaptionFitter : ContentFitter
{
    public float MinWidth { get; set; }

    /// <summary>The room beside the caption, both sides together.</summary>
    public float Padding { get; set; }

    protected override float? Length(Axis axis) =>
        axis == Axis.Horizontal ? Math.Max(MinWidth, Node.GetInChildren<Label>(inactive: true).First().PreferredSize().X + Padding) : null;
}
