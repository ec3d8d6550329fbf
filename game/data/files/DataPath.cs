using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>How paths of data files are written and compared: with "/", whatever their case.</summary>
public static class DataPath
{
    /// <summary>What some editors put behind the name of a text file, where the system does not show it.</summary>
    public const string HiddenEnding = ".txt";

    /// <summary>Copies that a sync program leaves when two machines changed a file. They are never data.</summary>
    private const string SyncConflict = "sync-conflict";

    public static readonly StringComparer Comparer = StringComparer.OrdinalIgnoreCase;

    public static string Normalize(string path) => path.Replace('\\', '/');

    public static bool EndsWithAny(string path, IEnumerable<string> endings) =>
        endings.Any(ending => path.EndsWith(ending, StringComparison.OrdinalIgnoreCase));

    public static bool StartsWithAny(string path, IEnumerable<string> beginnings) =>
        beginnings.Any(beginning => path.StartsWith(beginning, StringComparison.OrdinalIgnoreCase));

    /// <summary>What to tell the author of a file that would be read without its <see cref="HiddenEnding"/>.</summary>
    public static string HiddenEndingAdvice(string path) =>
        Loc.Text("The game would read this file as “[?]”. Let your system show the endings of files, and rename it.", Path.GetFileNameWithoutExtension(path));

    /// <summary>The same, behind the path.</summary>
    public static string HiddenEndingMistake(string path) => $"{path}: {HiddenEndingAdvice(path)}";

    public static bool IsSyncConflict(string path) => Path.GetFileName(path).Contains(SyncConflict, StringComparison.Ordinal);

    /// <summary>True if two names are the same entry of a folder. Its listing tells, since it respects letter case on every file system.</summary>
    public static bool IsSameEntry(string one, string other, Func<IEnumerable<string>> listing) =>
        AreAlike(one, other) && listing().Count(name => name == one || name == other) < 2;

    /// <summary>Whether some systems take both names for one file: they ignore letter case, and whether an accent is a letter's own or put upon it.</summary>
    public static bool AreAlike(string one, string other)
    {
        return Composed(one).Equals(Composed(other), StringComparison.OrdinalIgnoreCase);

        // Half a character cannot be normalized, and U+FFFE neither.
        static string Composed(string name) => string.Concat(name.EnumerateRunes()).Replace('\uFFFE', '\uFFFD').Normalize();
    }

    /// <summary>The files directly in a folder, in the same order everywhere. None if there is no such folder.</summary>
    public static IReadOnlyList<string> FilesIn(string folder)
    {
        if (!Directory.Exists(folder)) return [];
        try { return [.. Directory.EnumerateFiles(folder).Order(Comparer).ThenBy(path => path, StringComparer.Ordinal)]; }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Skip folder: [{folder}] due to {failure.Message}");
            return [];
        }
    }
}
