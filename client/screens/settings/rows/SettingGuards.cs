namespace Corvane3.UI;

/// <summary>The reasons for which a row refuses to be used.</summary>
internal static class SettingGuards
{
    private static bool InDuel => Program.instance.kelcore.showing;

    public static string? Option() => InDuel ? InterString.Get("决斗中不能更改此选项。") : null;

    public static string? Operation() => InDuel ? InterString.Get("决斗中不能进行此操作。") : null;
}
