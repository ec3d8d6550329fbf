using System.Text;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3.Data;

/// <summary>Writes decks below the folder "Deck", in the folder of their group.</summary>
public sealed class DeckFiles(DataFolder folder)
{
    public const string Extension = ".zdk";

    /// <summary>
    /// The maximum number of bytes in a deck file, and of characters in a deck from elsewhere. A large deck has two thousand, and the editor draws each card.
    /// </summary>
    public const int MaxLength = 32 * 1024;

    /// <summary>Comes before a deck is written that the player saves, so that the deck cloud can note whose it is.</summary>
    public event Action<Deck>? Saving;

    /// <summary>A deck's file got another name or group: from, to. The deck cloud may do that while the deck is open.</summary>
    public event Action<DeckKey, DeckKey>? Moved;

    /// <summary>Decks got other keys, or were deleted. Whatever names decks follows them.</summary>
    internal event Action<DeckMoves>? KeysChanged;

    /// <summary>Whether the player has this deck open. Its file then keeps its cards, or the next save would undo what came from the cloud.</summary>
    public Func<DeckKey, bool>? IsOpen { get; set; }

    /// <summary>
    /// Brings saved decks to the deck cloud, and returns whether it has them. It gets the cloud id of another deck that had the file until now, or "".
    /// </summary>
    public Func<string, Task<bool>>? Upload { get; set; }

    /// <summary>Returns a deck file's text. One that is too long for a deck is refused with an <see cref="IOException"/>.</summary>
    public static string ReadText(string path) => DataFile.ReadText(path, MaxLength);

    /// <summary>False for a name that no file may have, for a deck too long to be read again, and when the file cannot be written.</summary>
    /// <param name="upload">
    /// Whether the player saves the deck, and not the game. A deck without a cloud id then takes that of the deck that it replaces.
    /// </param>
    /// <param name="showHint">Whether the player hears that the deck cloud has it.</param>
    public bool Save(Deck deck, string deckName, DateTime saveTime, bool upload, bool showHint)
    {
        var name = Deck.NormalizeDeckFileName(deckName);
        // The group may come from the deck cloud. A folder that is there may have any name.
        if (!Deck.IsValidDeckFileName(name) || deck.type != "" && !SafeName.IsSafe(deck.type) && !DeckStore.GroupExists(deck.type)) return false;

        var path = folder.PathOf(Path.Combine("Deck", deck.type, name + Extension));
        var replaced = upload ? TryReadIds(path) : (DeckId: "", UserId: "");
        if (deck.deckId == "" && replaced.DeckId != "") (deck.deckId, deck.userId) = replaced;
        var replacedId = replaced.DeckId == deck.deckId ? "" : replaced.DeckId;
        if (upload) Saving?.Invoke(deck);
        try
        {
            var text = FileText(deck.GetZDK());
            if (Encoding.UTF8.GetByteCount(text) > MaxLength) throw new IOException("The deck is too large for a file.");
            DeckCreationTimes.Keep(DeckKey.Of(deck.type, name));
            SafeFile.WriteText(path, text);
            File.SetLastWriteTimeUtc(path, saveTime);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{path} cannot be written", failure);
            return false;
        }
        if (upload) UploadSaved(name, replacedId, showHint).Forget();
        return true;
    }

    /// <summary>Returns those decks that are as they came with the game. Ids do not count, but a new name or group does.</summary>
    internal IReadOnlySet<DeckVersion> FindShipped(IReadOnlyCollection<DeckVersion> decks)
    {
        if (decks.Count == 0) return new HashSet<DeckVersion>();
        try
        {
            var installed = new InstalledFiles(folder, PackagedArchives.Data).Read();
            return decks.Where(deck => installed.HadText(folder.PathOf(DeckStore.DeckPath(deck.Key.Group, deck.Key.Name)), FileText(deck.Text))).ToHashSet();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Decks that came with the game cannot be told from others: {failure.Message}");
            return new HashSet<DeckVersion>();
        }
    }

    internal void NoteMoved(DeckKey from, DeckKey to) => Moved?.Invoke(from, to);

    internal void Follow(DeckMoves moves) => KeysChanged?.Invoke(moves);

    private async Task UploadSaved(string name, string replacedId, bool showHint)
    {
        if (Upload is not null && await Upload(replacedId) && showHint) Notify.Say(Loc.Text("Cloud deck “[?]” synced.", Loc.DeckTitle(name)));
    }

    private static string FileText(string zdk) => '\uFEFF' + zdk;

    private static (string DeckId, string UserId) TryReadIds(string path)
    {
        try
        {
            if (!File.Exists(path)) return ("", "");
            var deck = new Deck(ReadText(path), "", "");
            return (deck.deckId, deck.userId);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} is replaced unread: {failure.Message}");
            return ("", "");
        }
    }
}
