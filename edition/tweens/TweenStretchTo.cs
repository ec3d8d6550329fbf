using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Draws the sides of a rectangle from where they are. Easings may lead them too far.</summary>
public partial class TweenStretchTo : Tween
{
    protected StretchOffset m_From { get; set; }

    public StretchOffset to { get; set; }

    /// <summary>Begins anew from where the sides are whenever it is enabled.</summary>
    public bool ResetFromOnEnable { get; set; }

    public override void CaptureFrom()
    {
        if (Rect is { } rect) m_From = new StretchOffset(rect.OffsetMin.X, -rect.OffsetMax.X, -rect.OffsetMax.Y, rect.OffsetMin.Y);
    }

    public override void OnSetValue(float value)
    {
        if (Rect is not { } rect) return;
        var offset = m_From + (to - m_From) * value;
        rect.OffsetMin = new Vector2(offset.left, offset.bottom);
        rect.OffsetMax = new Vector2(-offset.right, -offset.top);
    }

    protected override void OnEnabled()
    {
        if (ResetFromOnEnable) CaptureFrom();
    }
}
