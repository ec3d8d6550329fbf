using Corvane3;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Characters;

namespace Kestrel.Services;

public static partial class DeckStore
{
    private static readonly string[] CoverNames = ["cover.png", "cover.jpg", "cover.jpeg"];

    /// <summary>A folder that only others may open has no decks. A library that lies on a drive of its own has such a one beside the groups.</summary>
    private static readonly EnumerationOptions Readable = new() { IgnoreInaccessible = true, AttributesToSkip = 0 };

    /// <summary>Lists the groups, sorted and without the root group.</summary>
    public static string[] GetGroupNames(string? exclude = null)
    {
        if (!GroupExists("")) return [];
        var names = Directory.EnumerateDirectories(OnDisk(Root)).Select(folder => Path.GetFileName(folder));
        return [.. names.Where(name => IsFolderName(name) && name[0] != '.' && name != exclude).Order(DataPath.Comparer)];
    }

    public static bool RootHasDecks() => GetDeckNames("").Count > 0;

    /// <summary>True only if the group's folder is known to hold nothing at all.</summary>
    public static bool IsGroupEmpty(string group)
    {
        try { return GroupExists(group) && !Directory.EnumerateFileSystemEntries(OnDisk(GroupPath(group))).Any(); }
        catch (Exception failure) when (IsFileFailure(failure)) { return false; }
    }

    /// <summary>The root group comes first, when it holds decks.</summary>
    public static List<GroupInfo> GetGroups() => [.. ListedGroups().Select(BuildGroupInfo)];

    /// <summary>Returns the cover picture of a group; empty if it has none.</summary>
    public static string FindGroupCover(string? group) =>
        IsGroupName(group) ? CoverNames.Select(name => GroupPath(group) + name).FirstOrDefault(path => File.Exists(OnDisk(path))) ?? "" : "";

    /// <summary>0 when it cannot be read.</summary>
    public static long CreatedUtcMs(string file)
    {
        try { return File.Exists(OnDisk(file)) ? new DateTimeOffset(File.GetCreationTimeUtc(OnDisk(file))).ToUnixTimeMilliseconds() : 0; }
        catch (Exception failure) when (IsFileFailure(failure)) { return 0; }
    }

    /// <summary>The readable decks of a group, sorted by name.</summary>
    public static List<DeckInfo> GetDecks(string? group) => [.. GetDeckNames(group).Select(name => BuildDeckInfo(DeckKey.Of(group, name))).OfType<DeckInfo>()];

    /// <summary>Returns deck case and showcase cards. The file is read again only if it has changed.</summary>
    public static (int DeckCase, int[] Pickup) GetDeckArt(string? group, string name)
    {
        if (!DeckExists(group, name)) return (DefaultDeckCase, []);
        var (cache, path) = (DataFolder.Current.GameData.DeckArt, DeckPath(group, name));
        var stamp = FileTime.Of(OnDisk(path));
        if (!cache.TryGetValue(path, out var art) || art.Stamp != stamp)
            cache[path] = art = TryRead(path) is { } deck ? (stamp, deck.Case, ShowcaseOf(deck)) : (stamp, DefaultDeckCase, []);
        return (art.DeckCase, art.Pickup);
    }

    /// <summary>Whether a character takes this copy of one of the library's decks to a cup.</summary>
    public static bool IsCupCopy(DeckKey deck) => CharacterRegistry.ForDeck(deck.ToString())?.OriginalOf(deck) is { Exists: true };

    /// <summary>Lists the decks, sorted. Reads no deck file.</summary>
    public static List<string> GetDeckNames(string? group)
    {
        if (!GroupExists(group)) return [];
        var files = Directory.EnumerateFiles(OnDisk(GroupPath(group)), "*" + DeckFiles.Extension, Readable);
        return [.. files.Select(file => Path.GetFileNameWithoutExtension(file)).Where(IsComponent).Order(DataPath.Comparer)];
    }

    /// <summary>Draws among the decks of one group, or of all without the copies for cups. The excluded deck is drawn only when there is no other.</summary>
    public static bool TryRandomDeck(string? group, bool allGroups, string? excludePath, out string pickedGroup, out string pickedName)
    {
        var groups = allGroups ? ListedGroups() : [group ?? ""];
        var candidates = groups.SelectMany(each => GetDeckNames(each).Select(name => new DeckKey(each, name))).ToList();
        if (allGroups) candidates.RemoveAll(IsCupCopy);
        if (candidates.Count > 1) candidates.RemoveAll(deck => deck.ToString() == excludePath);
        (pickedGroup, pickedName) = candidates.Count > 0 ? candidates[Random.Shared.Next(candidates.Count)] : new DeckKey("", "");
        return candidates.Count > 0;
    }

    private static string[] ListedGroups() => RootHasDecks() ? ["", .. GetGroupNames()] : GetGroupNames();

    private static GroupInfo BuildGroupInfo(string group)
    {
        var names = GetDeckNames(group);
        var deckCase = names.Count > 0 ? GetDeckArt(group, names[0]).DeckCase : DefaultDeckCase;
        return new GroupInfo(group, names.Count, deckCase, FindGroupCover(group), names.Count(name => IsCupCopy(new(group, name))));
    }

    private static DeckInfo? BuildDeckInfo(DeckKey key)
    {
        var path = DeckPath(key.Group, key.Name);
        if (TryRead(path) is not { } deck) return null;
        var owner = CharacterRegistry.ForDeck(key.ToString());
        return new DeckInfo(
            key.Name, key.Group, deck.Case, deck.Main.Count, deck.Extra.Count, deck.Side.Count, owner?.id,
            owner?.DisplayName, ShowcaseOf(deck), DeckCreationTimes.Of(key));
    }

    private static int[] ShowcaseOf(Deck deck) => [.. deck.Pickup.Where(code => code > 0)];

    /// <summary>Null for a deck that is missing or cannot be read.</summary>
    public static Deck? TryRead(DeckKey key) => key.Exists ? TryRead(DeckPath(key.Group, key.Name)) : null;

    private static Deck? TryRead(string path)
    {
        try
        {
            return new Deck(path);
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            Log.Warn($"The deck {path} cannot be read: {failure.Message}");
            return null;
        }
    }

    private static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException or ArgumentException;
}
