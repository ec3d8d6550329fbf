/*
 * Sets the scale of its node's transform to the value stored for the chosen layout; it needs no
 * rectangle, so there is no early return.
 */
namespace Corvane3.Engine.Layout;

/// <summary>The scale of a rectangle.</summary>
public sealed class PropertyOverrider_RectTransformScale : PropertyOverrider
{
    public OverrideProperty_Vector3 m_Scale { get; set; } = new();

    public override void DefaultOverride() => Write(mobile: false);

    public override void MobileOverride() => Write(mobile: true);

    private void Write(bool mobile) => Transform.Scale = m_Scale.GetPlatformValue(mobile);
}
