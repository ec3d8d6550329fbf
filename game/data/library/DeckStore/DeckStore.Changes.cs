using System.Text;
using Corvane3;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Kestrel.Services;

public static partial class DeckStore
{
    /// <summary>Lies beside the library, which does not list it.</summary>
    public const string DeletedFolder = "Deleted Decks";

    /// <summary>The options that name a deck: the one in use, and those of the seats of bots.</summary>
    private static readonly Option<string>[] Seats = [GameOptions.DeckInUse, GameOptions.SoloAIDeck, GameOptions.BotDeck(0), GameOptions.BotDeck(1)];

    public static Result CreateGroup(string? name)
    {
        if (!IsNewGroupName(name)) return Result.Fail(ERR_INVALID_NAME);
        if (GroupExists(name)) return Result.Fail(ERR_GROUP_EXISTS);
        return Change($"create the group {name}", () => Directory.CreateDirectory(OnDisk(GroupPath(name))));
    }

    /// <summary>A deck file does not name its group, so the files move as they are.</summary>
    public static Result RenameGroup(string? oldName, string? newName)
    {
        if (!IsFolderName(oldName) || !IsNewGroupName(newName)) return Result.Fail(ERR_INVALID_NAME);
        if (newName == oldName) return Result.Ok();
        if (!GroupExists(oldName)) return Result.Fail(ERR_GROUP_MISSING);
        if (GroupExists(newName) && !DataPath.IsSameEntry(oldName!, newName!, () => GetGroupNames())) return Result.Fail(ERR_GROUP_EXISTS);
        return Change($"rename the group {oldName}", () =>
        {
            SafeFile.OnceFree(() => Directory.Move(OnDisk(Root + oldName), OnDisk(Root + newName)));
            var names = GetDeckNames(newName);
            Follow(new DeckMoves(names.Select(name => (DeckKey.Of(oldName, name), (DeckKey?)DeckKey.Of(newName, name)))));
            foreach (var name in names) Touch(DeckPath(newName, name));
        });
    }

    /// <summary>Deletes the folder with everything in it.</summary>
    public static Result DeleteGroup(string? name)
    {
        if (!IsFolderName(name)) return Result.Fail(ERR_INVALID_NAME);
        if (!GroupExists(name)) return Result.Fail(ERR_GROUP_MISSING);
        return Change($"delete the group {name}", () =>
        {
            var decks = GetDeckNames(name).Select(deck => (DeckKey.Of(name, deck), (DeckKey?)null)).ToList();
            SafeFile.OnceFree(() => Directory.Delete(OnDisk(Root + name), recursive: true));
            Follow(new DeckMoves(decks));
        });
    }

    /// <summary>Fills the deck from deck text, a share link or a deck code in the clipboard text. One that does not decode changes nothing.</summary>
    public static Result CreateDeck(string? group, string deckName, string? clipboard, bool overwrite)
    {
        if (!IsGroupName(group) || !IsNewDeckName(deckName)) return Result.Fail(ERR_INVALID_NAME);
        if (!overwrite && DeckExists(group, deckName)) return Result.Fail(ERR_DECK_EXISTS);
        return Change($"create the deck {deckName}", () =>
        {
            if (!GroupExists(group)) throw new DirectoryNotFoundException($"There is no folder {GroupPath(group)}.");
            var text = NotTooLong(DeckTextIn(clipboard ?? ""));
            // The deck cloud goes by the ids: without them, the replaced deck would come back.
            if (TryRead(DeckKey.Of(group, deckName)) is { deckId: not "" } replaced)
                text = new Deck(text, "", "") { deckId = replaced.deckId, userId = replaced.userId }.GetZDK(); // whatever ids the text has
            WriteDeck(group, deckName, text);
            DeckCreationTimes.Forget(DeckKey.Of(group, deckName));
        });
    }

    public static Result RenameDeck(string? group, string oldName, string newName)
    {
        if (!IsGroupName(group) || !IsComponent(oldName) || !IsNewDeckName(newName)) return Result.Fail(ERR_INVALID_NAME);
        return Move(DeckKey.Of(group, oldName), DeckKey.Of(group, newName));
    }

    /// <summary>A file system that ignores letter case may keep the old spelling of a file that is written under the new one.</summary>
    public static Result ApplyCaseOnlyRename(DeckKey from, DeckKey to) => !from.Exists || !IsSameFile(from, to)
        ? Result.Fail(ERR_INVALID_NAME)
        : Change($"rename the deck {from}", () =>
            SafeFile.OnceFree(() => File.Move(OnDisk(DeckPath(from.Group, from.Name)), OnDisk(DeckPath(to.Group, to.Name)))));

    /// <summary>Creates the target group when it is missing.</summary>
    public static Result MoveDeck(string deckName, string? fromGroup, string? toGroup)
    {
        if (!IsComponent(deckName) || !IsGroupName(fromGroup) || !IsGroupName(toGroup)) return Result.Fail(ERR_INVALID_NAME);
        return Move(DeckKey.Of(fromGroup, deckName), DeckKey.Of(toGroup, deckName));
    }

    /// <summary>The copy has no play count and no link to the deck cloud.</summary>
    /// <param name="newName">The name of the copy, if it is not to be that of the original.</param>
    public static Result CopyDeck(string deckName, string? fromGroup, string? toGroup, string? newName = null)
    {
        var copy = newName ?? deckName;
        if (copy != deckName && !IsNewDeckName(copy)) return Result.Fail(ERR_INVALID_NAME);
        if (!IsComponent(deckName) || !IsGroupName(fromGroup) || !IsGroupName(toGroup)) return Result.Fail(ERR_INVALID_NAME);
        if (!DeckExists(fromGroup, deckName)) return Result.Fail(ERR_DECK_MISSING);
        if (DeckExists(toGroup, copy)) return Result.Fail(ERR_DECK_EXISTS);
        return Change($"copy the deck {deckName}", () => WriteDeck(toGroup, copy, new Deck(DeckPath(fromGroup, deckName)) { deckId = "" }.GetZDK()));
    }

    public static Result DeleteDeck(string? group, string deckName)
    {
        if (!IsGroupName(group) || !IsComponent(deckName)) return Result.Fail(ERR_INVALID_NAME);
        if (!DeckExists(group, deckName)) return Result.Fail(ERR_DECK_MISSING);
        return Change($"delete the deck {deckName}", () =>
        {
            SafeFile.OnceFree(() => File.Delete(OnDisk(DeckPath(group, deckName))));
            Follow(new DeckMoves([(DeckKey.Of(group, deckName), null)]));
        });
    }

    /// <summary>Takes a deck out of the library that the player has not deleted here. Its file is kept in <see cref="DeletedFolder"/>.</summary>
    internal static Result PutAside(DeckKey deck) => Change($"put the deck {deck} aside", () =>
    {
        var kept = $"{DeletedFolder}/{deck}";
        var path = kept + DeckFiles.Extension;
        for (var number = 2; File.Exists(OnDisk(path)); number++) path = $"{kept} {number}{DeckFiles.Extension}";
        Directory.CreateDirectory(Path.GetDirectoryName(OnDisk(path))!);
        SafeFile.OnceFree(() => File.Move(OnDisk(DeckPath(deck.Group, deck.Name)), OnDisk(path)));
        Follow(new DeckMoves([(deck, null)]));
    });

    /// <summary>True for a name that a new group may have: <see cref="DeckFiles.Save"/> writes only into groups whose name every system accepts.</summary>
    private static bool IsNewGroupName(string? name) => IsValidName(name) && SafeName.IsSafe(name!);

    /// <summary>True for a name that a new deck may have. One that saving would shorten is refused, or the deck would be renamed at its next save.</summary>
    private static bool IsNewDeckName(string name) => IsValidName(name) && Deck.NormalizeDeckFileName(name) == name;

    /// <summary>The caller has checked the names.</summary>
    internal static Result Move(DeckKey from, DeckKey to)
    {
        if (from == to) return Result.Ok();
        if (!from.Exists) return Result.Fail(ERR_DECK_MISSING);
        if (to.Exists && !IsSameFile(from, to)) return Result.Fail(ERR_DECK_EXISTS);
        return Change($"move the deck {from}", () =>
        {
            Directory.CreateDirectory(OnDisk(GroupPath(to.Group)));
            SafeFile.OnceFree(() => File.Move(OnDisk(DeckPath(from.Group, from.Name)), OnDisk(DeckPath(to.Group, to.Name))));
            FollowMove(from, to);
            Touch(DeckPath(to.Group, to.Name));
            DataFolder.Current.GameData.Decks.NoteMoved(from, to);
        });
    }

    /// <summary>Updates everything that names a deck to its new key. A deck that had that key is replaced.</summary>
    public static void FollowMove(DeckKey from, DeckKey to) => Follow(new DeckMoves([(from, to)]));

    private static void Follow(DeckMoves moves)
    {
        DeckPlayCounts.Follow(moves);
        DeckOrigins.Follow(moves);
        DeckCreationTimes.Follow(moves);
        DataFolder.Current.GameData.Decks.Follow(moves);
        var seats = Seats.Where(seat => Config.Have(seat.Key)).Select(seat => (Option: seat, Deck: Config.Get(seat).TrimStart('/')));
        var moved = seats.Where(seat => moves.Follow(seat.Deck) != seat.Deck).ToList();
        foreach (var (seat, deck) in moved) Config.Set(seat, moves.Follow(deck));
        if (moved.Count > 0) Config.Save();
    }

    /// <summary>Sets the file's write time to now. The deck cloud goes by write times, and has to notice a deck's new name or group.</summary>
    private static void Touch(string path) => Change($"touch {path}", () => File.SetLastWriteTimeUtc(OnDisk(path), DateTime.UtcNow));

    private static string DeckTextIn(string clipboard)
    {
        if (clipboard.Contains("#main", StringComparison.Ordinal)) return clipboard;
        if (clipboard.Contains(DeckShareURL.Marker, StringComparison.Ordinal)) return DeckTextOfLink(NotTooLong(clipboard.Trim()));
        if (!clipboard.Contains(ZdkeConverter.zdkeHeader, StringComparison.Ordinal)) return "";
        return ZdkeConverter.Zdke2Deck(clipboard)?.GetZDK() ?? throw new FormatException("The deck code cannot be decoded.");
    }

    private static string DeckTextOfLink(string link)
    {
        try
        {
            return DeckShareURL.UriToDeck(new Uri(link)).GetZDK();
        }
        catch (ArgumentException failure)
        {
            throw new FormatException("The link leads elsewhere, or is cut off.", failure);
        }
    }

    private static void WriteDeck(string? group, string name, string text)
    {
        NotTooLong(text);
        SafeFile.WriteText(OnDisk(DeckPath(group, name)), text == "" ? "" : '\uFEFF' + text);
    }

    /// <summary>A web page can copy a link of any length for the player, which would take gigabytes to read.</summary>
    private static string NotTooLong(string text) =>
        Encoding.UTF8.GetByteCount(text) < DeckFiles.MaxLength ? text : throw new FormatException("The text is too long for a deck.");

    private static Result Change(string what, Action change)
    {
        try
        {
            EnsureRoot();
            change();
            return Result.Ok();
        }
        catch (Exception failure) when (IsFileFailure(failure) || failure is FormatException)
        {
            Log.Warn($"Cannot {what}: {failure.Message}");
            return Result.Fail(failure is FormatException ? ERR_BAD_CLIPBOARD : ERR_IO);
        }
    }
}
