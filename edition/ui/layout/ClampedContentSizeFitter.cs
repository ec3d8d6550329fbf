using Corvane3.Engine.Layout;

namespace Corvane3.UI;

/// <summary>Makes its rectangle as wide as the content wants it, between two bounds. The upper one goes before the lower.</summary>
public sealed class ClampedContentSizeFitter : ContentFitter
{
    private float m_MinWidth;
    private float m_MaxWidth = -1;

    /// <summary>0 or less: no bound.</summary>
    public float minWidth { get => m_MinWidth; set => Change(ref m_MinWidth, value); }

    /// <summary>0 or less: no bound.</summary>
    public float maxWidth { get => m_MaxWidth; set => Change(ref m_MaxWidth, value); }

    protected override float? Length(Axis axis)
    {
        if (base.Length(axis) is not { } length || axis == Axis.Vertical) return base.Length(axis);
        if (m_MinWidth > 0) length = MathF.Max(length, m_MinWidth);
        return m_MaxWidth > 0 ? MathF.Min(length, m_MaxWidth) : length;
    }

    private void Change(ref float field, float value)
    {
        field = value;
        if (IsActive) Rect!.MarkLayout();
    }
}
