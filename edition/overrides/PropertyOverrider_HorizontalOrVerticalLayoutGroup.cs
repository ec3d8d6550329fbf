/*
 * Copies padding and spacing of the chosen layout onto the LineGroup of the same node; both are
 * written at each call, replacing what the group had.
 */
namespace Corvane3.Engine.Layout;

/// <summary>Padding and spacing of a row or column.</summary>
public sealed class PropertyOverrider_HorizontalOrVerticalLayoutGroup : PropertyOverriderOf<LineGroup>
{
    public OverrideProperty_RectOffset m_Padding { get; set; } = new();
    public OverrideProperty_Float m_Spacing { get; set; } = new();

    protected override void Write(LineGroup target, bool mobile)
    {
        target.Padding = m_Padding.GetPlatformValue(mobile);
        target.Spacing = m_Spacing.GetPlatformValue(mobile);
    }
}
