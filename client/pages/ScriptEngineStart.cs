namespace Corvane3.Pages;

/// <summary>
/// The first script engine of a process reads, translates and sorts all time zones of the system, which takes half a second and
/// serves no page. So it is made while there seem to be none. Windows keeps its zones elsewhere, and is as slow as before.
/// </summary>
internal static class ScriptEngineStart
{
    private const string ZoneFolder = "TZDIR";

    private static readonly Lazy<bool> IsDone = new(MakeFirstEngine);

    /// <summary>Prepares the script engine. Call it before an engine is made or reads a script.</summary>
    public static void Ensure() => _ = IsDone.Value;

    private static bool MakeFirstEngine()
    {
        _ = TimeZoneInfo.Local; // stays known to other threads meanwhile
        var folder = Environment.GetEnvironmentVariable(ZoneFolder);
        Environment.SetEnvironmentVariable(ZoneFolder, "/nonexistent");
        try
        {
            _ = new Jint.Engine();
            return true;
        }
        finally
        {
            Environment.SetEnvironmentVariable(ZoneFolder, folder);
            TimeZoneInfo.ClearCachedData(); // or the process would go on without zones
        }
    }
}
