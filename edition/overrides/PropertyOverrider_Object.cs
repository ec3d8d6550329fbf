/*
 * Switches its own node on or off by the value stored for the chosen layout.
 */
namespace Corvane3.Engine.Layout;

/// <summary>Whether the node is active at all.</summary>
public sealed class PropertyOverrider_Object : PropertyOverrider
{
    /// <summary>
    /// Both values start false, so an unset pair switches the node off in either layout.
    /// </summary>
    public OverrideProperty_Bool active { get; set; } = new();

    public override void DefaultOverride() => Write(mobile: false);

    public override void MobileOverride() => Write(mobile: true);

    private void Write(bool mobile) => Node.Active = active.GetPlatformValue(mobile);
}
