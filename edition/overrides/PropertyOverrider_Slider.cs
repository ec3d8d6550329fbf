/*
 * Copies both ends of the range for the chosen layout onto the Slider of the same node.
 */
using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

/// <summary>The ends of a slider.</summary>
public sealed class PropertyOverrider_Slider : PropertyOverriderOf<Slider>
{
    public OverrideProperty_Float m_MinValue { get; set; } = new();
    public OverrideProperty_Float m_MaxValue { get; set; } = new();

    protected override void Write(Slider target, bool mobile)
    {
        // The lower end is written first; the two are not compared here.
        target.Min = m_MinValue.GetPlatformValue(mobile);
        target.Max = m_MaxValue.GetPlatformValue(mobile);
    }
}
