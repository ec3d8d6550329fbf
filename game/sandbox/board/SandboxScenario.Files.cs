using System.Text.Json;
using Corvane3;
using Corvane3.Data;

namespace Kestrel.Sandbox;

/// <content>Saved boards: one JSON file each, named by its file id.</content>
public sealed partial class SandboxScenario
{
    public const string ScenarioDirectory = "Puzzle/Sandbox/";

    private const string TestFilePrefix = "card-", TestFileSeparator = "--", Untitled = "untitled";
    private const int MaxSlugLength = 60;

    public static string FileIdFor(SandboxScenario board) =>
        board.subjectCode < 1 ? SafeName.Clean(Slug(board.name)) : $"{TestFilePrefix}{board.subjectCode}{TestFileSeparator}{Slug(board.name)}";

    public static string Slug(string? name)
    {
        var kept = (name ?? "").Select(letter => char.IsWhiteSpace(letter) ? '-' : char.ToLowerInvariant(letter))
            .Where(letter => char.IsLetterOrDigit(letter) || letter is '_' or '-');
        var slug = string.Concat(kept).Trim('-');
        return slug.Length == 0 ? Untitled : slug[..Math.Min(slug.Length, MaxSlugLength)];
    }

    public static string PathForFile(string file) => ScenarioDirectory + file + ".json";

    /// <summary>False also for an id that is no plain file name.</summary>
    public static bool Exists(string file) => file.Length > 0 && file.IndexOfAny(['/', '\\', ':']) < 0 && File.Exists(OnDisk(file));

    /// <summary>Returns the path. A board that was saved under another name before stays there too.</summary>
    public static string Save(SandboxScenario scenario)
    {
        var file = FileIdFor(scenario);
        Json.SaveToFile(OnDisk(file), scenario);
        return PathForFile(file);
    }

    /// <summary>Null if there is no such board, or, with a warning, if it cannot be read.</summary>
    public static SandboxScenario? LoadFile(string file)
    {
        try
        {
            return Exists(file) ? Parse(DataFile.ReadText(OnDisk(file))) : null;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            SandboxState.Warn(Loc.Text("saved board '{0}' could not be read: {1}", file, failure.Message));
            return null;
        }
    }

    public static string FileForScenarioName(string name) =>
        ListEntries().Find(entry => entry.subjectCode == 0 && entry.name.Equals(name, StringComparison.OrdinalIgnoreCase))?.file ?? Slug(name);

    public static bool DeleteFile(string file)
    {
        if (!Exists(file)) return false;
        SafeFile.OnceFree(() => File.Delete(OnDisk(file)));
        return true;
    }

    /// <summary>All saved boards, by name.</summary>
    public static List<SandboxSavedEntry> ListEntries()
    {
        var folder = new DirectoryInfo(DataFolder.Current.PathOf(ScenarioDirectory));
        return folder.Exists ? [.. folder.GetFiles("*.json").Select(EntryOf).OrderBy(entry => entry.name, StringComparer.OrdinalIgnoreCase)] : [];
    }

    /// <summary>The names of the boards without a subject card.</summary>
    public static List<string> List() => [.. ListEntries().Where(entry => entry.subjectCode == 0).Select(entry => entry.name)];

    public static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException or JsonException;

    internal static bool IsSameFile(string file, string other) => file.Equals(other, StringComparison.OrdinalIgnoreCase);

    private static string OnDisk(string file) => DataFolder.Current.PathOf(PathForFile(file));

    private static SandboxSavedEntry EntryOf(FileInfo info)
    {
        var file = Path.GetFileNameWithoutExtension(info.Name);
        var updated = new DateTimeOffset(FileTime.Of(info)).ToUnixTimeMilliseconds();
        try
        {
            var board = Parse(DataFile.ReadText(info.FullName));
            return new(file, board.name.Length > 0 ? board.name : file, board.subjectCode, Summarize(board), updated);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            return new(file, file, 0, Loc.Text("unreadable file"), updated);
        }
    }
}
