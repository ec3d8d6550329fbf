namespace Corvane3.Tests;

/// <summary>Linux limits how many programs of a user may watch folders, and others may have left none.</summary>
internal static class FolderWatch
{
    /// <summary>Skips the test where no folder can be watched.</summary>
    public static void Require()
    {
        try
        {
            using var watcher = new FileSystemWatcher(Path.GetTempPath()) { EnableRaisingEvents = true };
        }
        catch (IOException refusal)
        {
            Assert.Skip(refusal.Message);
        }
    }
}
