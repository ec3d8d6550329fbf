/*
 * Copies the font size, the auto-size switch and its two bounds for the chosen layout onto the
 * Label of the same node.
 */
using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

/// <summary>The sizes of a text.</summary>
public sealed class PropertyOverrider_TextElement : PropertyOverriderOf<Label>
{
    public OverrideProperty_Float m_FontSize { get; set; } = new();
    public OverrideProperty_Bool m_EnableAutoSize { get; set; } = new();
    public OverrideProperty_Float m_FontSizeMin { get; set; } = new();
    public OverrideProperty_Float m_FontSizeMax { get; set; } = new();

    protected override void Write(Label target, bool mobile)
    {
        // The plain size is written even when auto-sizing is on, and the bounds even when it is
        // off.
        target.FontSize = m_FontSize.GetPlatformValue(mobile);
        target.AutoSize = m_EnableAutoSize.GetPlatformValue(mobile);
        target.FontSizeMin = m_FontSizeMin.GetPlatformValue(mobile);
        target.FontSizeMax = m_FontSizeMax.GetPlatformValue(mobile);
    }
}
