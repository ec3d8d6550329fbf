using System.Runtime.InteropServices;

namespace Corvane3.Client;

/// <summary>
/// .NET takes the rules of languages from the library ICU, and ends the program where a Linux has none. The game can do without:
/// it then sorts names by their characters alone.
/// </summary>
internal static class CultureData
{
    private const int OldestVersion = 50;
    private const int NewestVersion = 99;

    /// <summary>Has to come before anything that asks for a culture, which even the log does.</summary>
    public static void DoWithoutIfMissing()
    {
        for (var version = NewestVersion; version >= OldestVersion; version--)
            if (NativeLibrary.TryLoad("libicuuc.so." + version, out _)) return;
        AppContext.SetSwitch("System.Globalization.Invariant", true);
        AppContext.SetSwitch("System.Globalization.PredefinedCulturesOnly", false);
    }
}
