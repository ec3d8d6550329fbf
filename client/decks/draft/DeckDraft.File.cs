using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>The name, the dirty flag and saving.</summary>
public sealed partial class DeckDraft
{
    private bool needSave;
    private bool isCopy;
    private int[] savedLook;

    /// <summary>Group and name as last loaded or saved.</summary>
    public DeckKey Key { get; private set; }

    /// <summary>The name as typed.</summary>
    public string Name { get; set; }

    /// <summary>True if saving now would replace the file of another deck.</summary>
    public bool WouldReplaceAnotherDeck => Target.Exists && !(HasFile && DeckStore.IsSameFile(Key, Target));

    /// <summary>The file that the deck was read from, in the data folder. Null for a deck from elsewhere, and for a copy.</summary>
    public string? FilePath => HasFile ? DeckStore.DeckPath(Key.Group, Key.Name) : null;

    private static string UnwritableText => Loc.Text("Check that the name is not too long and that the deck folder can be written to.");

    private bool HasFile => Condition != DeckView.Condition.NonEditable && !isCopy;

    /// <summary>The name of a deck from elsewhere cannot be edited, so what no file name can hold is dropped from it.</summary>
    private DeckKey Target => Key with { Name = Deck.NormalizeDeckFileName(Condition == DeckView.Condition.NonEditable ? CleanName() : Name) };

    /// <summary>Changes to the cosmetics and showcase cards of <see cref="Deck"/> count too.</summary>
    public bool GetDirty() => needSave || Name != Key.Name || !Deck.Look.SequenceEqual(savedLook);

    public void SetDirty(bool value) => needSave = value;

    /// <summary>Gives the draft a name that no deck has yet, so that a save replaces none.</summary>
    public void TakeFreeName() => Name = Target.FreeCopy().Name;

    /// <summary>Turns the draft into an unsaved copy: the next save leaves the original's file alone.</summary>
    public void Copy()
    {
        if (!CanEditCard(showToast: true)) return;
        (Name, isCopy) = (Target.FreeCopy().Name, true);
        MarkChanged();
    }

    /// <summary>The deck with its unsaved changes, as text for <see cref="Restore"/>.</summary>
    public string Keep() => Json.Compact(new Kept(Key.ToString(), Name, isCopy, FromObjectDeckToCodedDeck().GetZDK()));

    public static DeckKey KeyOf(string kept) => DeckKey.Parse(Json.Read<Kept>(kept).Key);

    /// <summary>Takes on the changes, still unsaved.</summary>
    public void Restore(string text)
    {
        var kept = Json.Read<Kept>(text);
        var deck = new Deck(kept.Deck, deckId: "", userId: "");
        (Name, isCopy) = (kept.Name, kept.IsCopy);
        Deck.Look = deck.Look;
        Fill(deck);
        MarkChanged();
    }

    /// <summary>Follows a file that was renamed from outside. A name that the player has typed since is kept.</summary>
    public void FollowFile(DeckKey to)
    {
        (Key, Name, Deck.type) = (to, Name == Key.Name ? to.Name : Name, to.Group);
        Changed?.Invoke();
    }

    /// <summary>A new deck record with the cards as they are now.</summary>
    public Deck FromObjectDeckToCodedDeck() => new()
    {
        Main = CodesOf(DeckLocation.MainDeck),
        Extra = CodesOf(DeckLocation.ExtraDeck),
        Side = CodesOf(DeckLocation.SideDeck),
        Look = Deck.Look,
        deckId = isCopy ? "" : Deck.deckId,
        userId = Deck.userId,
        type = Key.Group,
    };

    /// <summary>Writes the file and makes the deck the one in use. On false nothing has changed, and the player has been told why.</summary>
    public bool Save()
    {
        var (deck, target) = (FromObjectDeckToCodedDeck(), Target);
        if (!DeckStore.IsValidName(target.Name) || (target != Key && !SafeName.IsSafe(target.Name)))
            return FailSave(Loc.Text("A name can't be empty or very long, begin with a dot, or hold characters such as : ? / and \\."));
        if (HasFile && DeckStore.TryRead(Key) is { } stored)
        {
            // The deck cloud may have given the file its id, another look or other cards, since it was opened.
            (deck.deckId, deck.userId) = (stored.deckId, stored.userId);
            if (Deck.Look.SequenceEqual(savedLook)) deck.Look = stored.Look;
            if (!HasCardsOf(stored) && !KeepApart(stored)) return FailSave(UnwritableText);
        }
        if (!deck.Save(target.Name, DateTime.UtcNow, upload: true, showHint: true))
            return FailSave(UnwritableText);
        if (HasFile && target != Key) FinishRename(target);

        Deck.Main = deck.Main;
        Deck.Extra = deck.Extra;
        Deck.Side = deck.Side;
        Deck.Look = deck.Look;
        (Deck.deckId, Deck.userId) = (deck.deckId, deck.userId);
        Deck.type = deck.type;
        (Key, Name, Condition) = (target, target.Name, DeckView.Condition.Editable);
        (needSave, isCopy, savedLook) = (false, false, Deck.Look);
        Config.SetConfigDeck(target.ToString(), needCheck: false);
        Changed?.Invoke();
        return true;
    }

    /// <summary>Saves the changes as another deck, since nobody has asked the player what to do with them.</summary>
    public void SaveApart()
    {
        if (SaveBeside(FromObjectDeckToCodedDeck(), upload: true) is not { } copy) FailSave(UnwritableText);
        else Notify.Warn(Loc.Text("Your unsaved changes to “{0}” are now the deck “{1}”.", Loc.DeckTitle(Key.Name), copy));
    }

    /// <summary>A file gives cards that were released since their new codes, and leaves out what is no code. That is no change.</summary>
    private bool HasCardsOf(Deck stored)
    {
        var opened = new Deck(Deck.GetZDK(), deckId: "", userId: "");
        return stored.Main.SequenceEqual(opened.Main) && stored.Extra.SequenceEqual(opened.Extra) && stored.Side.SequenceEqual(opened.Side);
    }

    /// <summary>Gives a newer version of the deck a file of its own, before this one replaces it.</summary>
    private bool KeepApart(Deck stored)
    {
        if (SaveBeside(stored, upload: false) is not { } copy) return false;
        Notify.Warn(Loc.Text("“{0}” has changed since you opened it. That version is now “{1}”.", Loc.DeckTitle(Key.Name), copy));
        return true;
    }

    /// <summary>Writes another version of this deck to a file of its own. Returns its name; null if it cannot be written.</summary>
    private string? SaveBeside(Deck version, bool upload)
    {
        var copy = Key.FreeCopy();
        version.deckId = "";
        return version.Save(copy.Name, DateTime.UtcNow, upload, showHint: false) ? copy.Name : null;
    }

    private static bool FailSave(string reason)
    {
        Notify.Warn($"{Loc.Text("The deck couldn't be saved.")} {reason}");
        return false;
    }

    /// <summary>Deletes the old file, unless the file system ignores letter case and it is the one just written.</summary>
    private void FinishRename(DeckKey target)
    {
        DeckStore.FollowMove(Key, target);
        if (DeckStore.IsSameFile(Key, target)) DeckStore.ApplyCaseOnlyRename(Key, target);
        else DeckStore.DeleteDeck(Key.Group, Key.Name);
    }

    private sealed record Kept(string Key, string Name, bool IsCopy, string Deck);

    private string CleanName() => SafeName.Clean(Name).TrimStart('.', ' ') is { Length: > 0 } name ? name : Loc.Text("Unnamed Deck");

    private List<int> CodesOf(DeckLocation location) => [.. sections[location].Select(entry => entry.Code)];
}
