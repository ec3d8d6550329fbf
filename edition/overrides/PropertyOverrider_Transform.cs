/*
 * Places, turns and scales its node by the values stored for the chosen layout, with all three
 * written at each call.
 */
namespace Corvane3.Engine.Layout;

/// <summary>Where a node stands, how it is turned and how large it is.</summary>
public sealed class PropertyOverrider_Transform : PropertyOverrider
{
    public OverrideProperty_Vector3 m_Position { get; set; } = new();
    /// <summary>
    /// A new pair holds (0, 0, 0, 0) and not the identity (0, 0, 0, 1); Write passes on whatever is
    /// stored.
    /// </summary>
    public OverrideProperty_Quaternion m_Rotation { get; set; } = new();
    public OverrideProperty_Vector3 m_Scale { get; set; } = new();

    public override void DefaultOverride() => Write(mobile: false);

    public override void MobileOverride() => Write(mobile: true);

    private void Write(bool mobile)
    {
        Transform.Position = m_Position.GetPlatformValue(mobile);
        Transform.Rotation = m_Rotation.GetPlatformValue(mobile);
        Transform.Scale = m_Scale.GetPlatformValue(mobile);
    }
}
