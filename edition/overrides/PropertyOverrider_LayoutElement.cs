/*
 * Copies seven stored layout values onto the LayoutElement of the same node, choosing the desktop
 * or mobile one of each by the flag that the base class passes in.
 */
namespace Corvane3.Engine.Layout;

/// <summary>What a node tells the group above it.</summary>
public sealed class PropertyOverrider_LayoutElement : PropertyOverriderOf<LayoutElement>
{
    /// <summary>
    /// Left unset, this is false for both layouts, and Write passes that on too, so the element
    /// then takes part in the layout.
    /// </summary>
    public OverrideProperty_Bool m_IgnoreLayout { get; set; } = new();
    public OverrideProperty_Float m_MinWidth { get; set; } = new();
    public OverrideProperty_Float m_MinHeight { get; set; } = new();
    public OverrideProperty_Float m_PreferredWidth { get; set; } = new();
    public OverrideProperty_Float m_PreferredHeight { get; set; } = new();
    public OverrideProperty_Float m_FlexibleWidth { get; set; } = new();
    public OverrideProperty_Float m_FlexibleHeight { get; set; } = new();

    protected override void Write(LayoutElement target, bool mobile)
    {
        target.IgnoresLayout = m_IgnoreLayout.GetPlatformValue(mobile);
        // Sizes go over as stored, with no range check and no value that means "leave the
        // element's own".
        target.MinWidth = m_MinWidth.GetPlatformValue(mobile);
        target.MinHeight = m_MinHeight.GetPlatformValue(mobile);
        target.PreferredWidth = m_PreferredWidth.GetPlatformValue(mobile);
        target.PreferredHeight = m_PreferredHeight.GetPlatformValue(mobile);
        target.FlexibleWidth = m_FlexibleWidth.GetPlatformValue(mobile);
        target.FlexibleHeight = m_FlexibleHeight.GetPlatformValue(mobile);
    }
}
