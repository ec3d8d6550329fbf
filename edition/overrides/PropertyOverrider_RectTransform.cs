/*
 * Moves and resizes the rectangle of its own node to the values stored for the chosen layout.
 */
namespace Corvane3.Engine.Layout;

/// <summary>Position and size of a rectangle.</summary>
public sealed class PropertyOverrider_RectTransform : PropertyOverrider
{
    /// <summary>
    /// Starts at (0, 0) for both layouts, which is written like any other value.
    /// </summary>
    public OverrideProperty_Vector2 m_AnchoredPosition { get; set; } = new();
    public OverrideProperty_Vector2 m_SizeDelta { get; set; } = new();

    public override void DefaultOverride() => Write(mobile: false);

    public override void MobileOverride() => Write(mobile: true);

    private void Write(bool mobile)
    {
        // A node without a rectangle is left as it is.
        if (Rect is not { } rect) return;
        rect.AnchoredPosition = m_AnchoredPosition.GetPlatformValue(mobile);
        rect.SizeDelta = m_SizeDelta.GetPlatformValue(mobile);
    }
}
