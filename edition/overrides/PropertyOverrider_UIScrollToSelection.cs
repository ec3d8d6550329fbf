using Corvane3.Engine.Layout;

namespace Corvane3.UI;

/// <summary>How far the selected thing keeps from the upper and lower edge of its window.</summary>
public sealed class PropertyOverrider_UIScrollToSelection : PropertyOverriderOf<UIScrollToSelection>
{
    public OverrideProperty_Float m_TopPadding { get; set; } = new();
    public OverrideProperty_Float m_BottomPadding { get; set; } = new();

    protected override void Write(UIScrollToSelection target, bool mobile)
    {
        target.topPadding = m_TopPadding.GetPlatformValue(mobile);
        target.bottomPadding = m_BottomPadding.GetPlatformValue(mobile);
    }
}
