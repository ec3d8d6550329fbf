using System.Globalization;

namespace Corvane3.Utility;

/// <summary>Small helpers that many parts share.</summary>
public static partial class Tools
{
    /// <summary>Sorts the newest file first.</summary>
    [Contract] public static int CompareTime(FileSystemInfo? x, FileSystemInfo? y) =>
        x == null || y == null ? ComparePresence(x, y) : y.LastWriteTime.CompareTo(x.LastWriteTime);

    /// <summary>Sorts by path, in the order of the user's language.</summary>
    [Contract] public static int CompareName(FileSystemInfo? x, FileSystemInfo? y) =>
        x == null || y == null ? ComparePresence(x, y) : string.Compare(x.FullName, y.FullName, StringComparison.CurrentCulture);

    /// <summary>The time as part of a file name.</summary>
    public static string GetTimeString() => TimeString(DateTime.Now);

    internal static string TimeString(DateTime time) => time.ToString("MM-dd「HH：mm：ss」", CultureInfo.InvariantCulture);

    [Contract] public static int GetLocalDeckCount() => LocalDecks().Length;

    /// <summary>The earliest time there is when there are no decks.</summary>
    [Contract] public static DateTime GetLocalDeckLastEditTime() => LocalDecks().Select(deck => deck.LastWriteTime).DefaultIfEmpty(DateTime.MinValue).Max();

    /// <summary>Empties a folder. Links in it are removed, what they lead to stays.</summary>
    [Contract] public static void ClearDirectoryRecursively(DirectoryInfo folder)
    {
        foreach (var file in folder.GetFiles()) file.Delete();
        foreach (var inner in folder.GetDirectories()) inner.Delete(recursive: true);
    }

    /// <summary>A file's full path, for the player and for other programs. The data folder itself has the path "".</summary>
    public static string GetPlatformPath(string path) => Path.GetFullPath(DataFolder.Current.PathOf(path), Environment.CurrentDirectory);

    public static string GetPlatformFilePath(string path) => "file://" + GetPlatformPath(path);

    private static int ComparePresence(object? x, object? y) => (x != null).CompareTo(y != null);

    private static FileInfo[] LocalDecks()
    {
        var folder = new DirectoryInfo(DataFolder.Current.PathOf("Deck"));
        return folder.Exists ? folder.GetFiles("*.zdk") : [];
    }
}
