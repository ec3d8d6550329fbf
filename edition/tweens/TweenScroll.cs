using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

/// <summary>Scrolls an area on one axis, from where it is.</summary>
public sealed class TweenScroll : Tween
{
    public enum ScrollType { HORIZONTAL, VERTICAL }

    public float from { get; set; }
    public float to { get; set; }
    public ScrollType scrollType { get; set; }

    /// <summary>The numbers are shares from 0 to 1, and not places of the content.</summary>
    public bool normalize { get; set; }

    private int Axis => (int)scrollType;

    public override void CaptureFrom()
    {
        if (Node.Get<ScrollArea>() is { Content: { } content } area) from = normalize ? area.Position[Axis] : content.AnchoredPosition[Axis];
    }

    public override void OnSetValue(float value)
    {
        if (Node.Get<ScrollArea>() is not { Content: { } content } area) return;
        var place = normalize ? area.Position : content.AnchoredPosition;
        place[Axis] = float.Lerp(from, to, Math.Clamp(value, 0, 1));
        if (normalize) area.Position = place;
        else content.AnchoredPosition = place;
    }
}
