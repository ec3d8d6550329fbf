namespace Corvane3.UI;

/// <summary>The reasons for which a row refuses to be used.</summary>
internal static class SettingGuards
{
    private static bool InDuel => Program.instance.kelcore.showing;

    public static string? Option() => InDuel ? Loc.Text("You can't change this during a duel.") : null;

    public static string? Operation() => InDuel ? Loc.Text("You can't do this during a duel.") : null;
}
