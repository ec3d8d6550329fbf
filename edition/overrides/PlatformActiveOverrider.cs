using Corvane3;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace LumoSystem.UI.PropertyOverrider;

/// <summary>Removes what belongs to the other platform when it starts. The layout that the user chose has no say in it.</summary>
public sealed class PlatformActiveOverrider : Component
{
    private const string DesktopFolder = "StandaloneWindows64/";

    // What every overrider of the edition stores; nobody reads it.
    public Component? m_Group { get; set; }

    public string? m_SwitchLabel { get; set; }

    public int m_OverrideMode { get; set; }

    /// <summary>The desktop's value marks what is only for desktops, the mobile one what is only for phones.</summary>
    public OverrideProperty_Bool? m_Active { get; set; }

    protected override void OnFirstFrame()
    {
        if (m_Active is null) return;
        var isDesktop = Program.root == DesktopFolder;
        if (m_Active.GetPlatformValue(mobile: isDesktop)) Node.Destroy();
    }
}
