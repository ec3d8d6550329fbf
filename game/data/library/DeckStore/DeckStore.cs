using Corvane3;
using Corvane3.Data;

namespace Kestrel.Services;

/// <summary>
/// The deck library: deck files in "Deck/" (the root group, whose name is empty) and in its subfolders (the other groups).
/// Listing is thread-safe and writes no deck. Changes never throw, and all that names a deck follows it.
/// </summary>
public static partial class DeckStore
{
    public const int DefaultDeckCase = 1080001;

    /// <summary>Stands for every group at once in deck choosers. Never a folder.</summary>
    public const string AllGroups = "*all*";

    public const string ERR_GROUP_EXISTS = "group_exists";
    public const string ERR_GROUP_MISSING = "group_missing";
    public const string ERR_DECK_EXISTS = "deck_exists";
    public const string ERR_DECK_MISSING = "deck_missing";
    public const string ERR_INVALID_NAME = "invalid_name";
    public const string ERR_BAD_CLIPBOARD = "bad_clipboard";
    public const string ERR_IO = "io_error";

    private const string Root = "Deck/";

    public static string GroupPath(string? group) => string.IsNullOrEmpty(group) ? Root : $"{Root}{group}/";

    public static string DeckPath(string? group, string deckName) => GroupPath(group) + deckName + DeckFiles.Extension;

    public static bool GroupExists(string? group) => IsGroupName(group) && Directory.Exists(OnDisk(GroupPath(group)));

    public static bool DeckExists(string? group, string? deckName) =>
        IsGroupName(group) && IsComponent(deckName) && File.Exists(OnDisk(DeckPath(group, deckName!)));

    /// <summary>Whether two existing decks are one file, as names that differ only in letter case are on some file systems.</summary>
    public static bool IsSameFile(DeckKey one, DeckKey other) =>
        one.Group == other.Group && DataPath.IsSameEntry(one.Name, other.Name, () => GetDeckNames(one.Group));

    /// <summary>Whether a new deck or group may have this name. Blanks at its ends are part of it.</summary>
    public static bool IsValidName(string? name) => IsComponent(name) && !string.IsNullOrWhiteSpace(name) && name[0] != '.';

    public static void EnsureRoot() => Directory.CreateDirectory(OnDisk(Root));

    private static bool IsComponent(string? name) =>
        name is not (null or "" or "." or "..") && !name.Contains('\\') && name.IndexOfAny(Path.GetInvalidFileNameChars()) < 0;

    private static bool IsGroupName(string? group) => string.IsNullOrEmpty(group) || IsFolderName(group);

    /// <summary>True if a folder can have this name. Some file systems drop dots and blanks at the end of a name, which would turn ".. " into "..".</summary>
    private static bool IsFolderName(string? group) => IsComponent(group) && group != AllGroups && group!.TrimEnd('.', ' ') != "";

    private static string OnDisk(string path) => DataFolder.Current.PathOf(path);

    /// <summary>The outcome of a change; <c>error</c> is one of the ERR_ codes.</summary>
    public sealed record Result
    {
        private Result(string? error) => this.error = error;

        public bool ok => error is null;

        public string? error { get; }

        public static Result Ok() => new(error: null);

        public static Result Fail(string code) => new(code);
    }

    /// <summary>A group as a deck chooser shows it. The cover path is empty without a cover. The copies, which are for cups, count as decks, too.</summary>
    public sealed record GroupInfo(string name, int deckCount, int representativeCase, string coverPath, int copyCount = 0);

    /// <summary>A deck as a deck chooser shows it. The creation time is in Unix milliseconds.</summary>
    public sealed record DeckInfo(
        string name, string group, int deckCase, int mainCount, int extraCount, int sideCount, string? characterId,
        string? characterName, int[] pickup, long createdUtc);
}
