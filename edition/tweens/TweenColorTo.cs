using Corvane3.Engine.Elements;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>Colors graphics from the colors that they have. No color stands behind a label, so a labelled end is clear.</summary>
public sealed class TweenColorTo : Tween
{
    private readonly TweenColorTargets<Graphic> childGraps = GraphicColors.New();
    private Rgba fromColor = Rgba.White;

    public string toLabel { get; set; } = "";
    public Rgba to { get; set; } = Rgba.White;
    public bool isRecusive { get; set; }

    public override void CaptureFrom()
    {
        if (toLabel.Length > 0) to = Rgba.Clear;
        childGraps.Take(Node, isRecusive);
        fromColor = Node.Get<Graphic>()?.Tint ?? Rgba.White;
    }

    public override void OnSetValue(float value)
    {
        var share = Math.Clamp(value, 0, 1);
        childGraps.Set(Node, recorded => Rgba.Lerp(isRecusive ? recorded : fromColor, to, share));
    }
}
