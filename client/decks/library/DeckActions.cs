using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI.Popup;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The popups that change the deck library, shared by the page and the classic view. Every failure is shown to the player.</summary>
public sealed class DeckActions(IDeckLibraryView view)
{
    private const double PopupCloseSeconds = 0.6;

    private static UIManager Ui => Program.instance.ui_;

    public static string GroupTitle(string group) => group switch
    {
        "" => Loc.Text("My Decks"),
        DuelLauncher.HandTestGroup => Loc.Text("Practice"),
        _ => Loc.DeckTitle(group),
    };

    /// <summary>Shows a list of actions.</summary>
    public static void ShowMenu(string title, string text, params (Choice Choice, Action Run)[] entries) =>
        Ui.Choose(title, text, [.. entries.Select(entry => entry.Choice)], index => entries[index].Run());

    /// <summary>Offers the root group and all others, except one if that is named.</summary>
    public static void ChooseGroup(string title, string? except, Action<string> onChosen)
    {
        var groups = DeckStore.GetGroupNames().Prepend("").Where(group => group != except).ToList();
        if (groups.Count == 0) Notify.Warn(Loc.Text("There is no other group yet."));
        else Ui.Choose(title, "", [.. groups.Select(group => new Choice(GroupTitle(group)))], index => onChosen(groups[index]));
    }

    public static bool Move(DeckKey deck, string target) => CheckAndSync(DeckStore.MoveDeck(deck.Name, deck.Group, target), NameTakenIn(deck));

    /// <summary>Beside the original, the copy gets a name of its own.</summary>
    public static bool Copy(DeckKey deck, string target) =>
        CheckAndSync(DeckStore.CopyDeck(deck.Name, deck.Group, target, target == deck.Group ? deck.FreeCopy().Name : deck.Name), NameTakenIn(deck));

    /// <summary>Deletes the files and their cloud copies. Returns the decks that are gone.</summary>
    public static List<DeckKey> Delete(params IEnumerable<DeckKey> decks)
    {
        var ids = decks.ToDictionary(deck => deck, CloudIdOf);
        var deleted = ids.Keys.Where(deck => Check(DeckStore.DeleteDeck(deck.Group, deck.Name))).ToList();
        DeleteCloudCopies(deleted.Select(deck => ids[deck]));
        return deleted;
    }

    /// <summary>Names the decks that would go.</summary>
    public static void ConfirmDeletion(IReadOnlyList<DeckKey> decks, Action onYes)
    {
        var question = decks.Count == 1
            ? Loc.Text("Delete the deck “[?]”?", Loc.DeckTitle(decks[0].Name))
            : $"{Loc.Text("Delete these [?] decks?", $"{decks.Count}")}\n{TitlesOf(decks.Select(deck => deck.Name))}";
        ConfirmDeletion(Loc.Text("Delete Deck"), question, decks, onYes);
    }

    public void CreateGroup() => AskName(Loc.Text("New Deck Group"), "", fallback: Loc.Text("New Group"), onName: name =>
    {
        if (Check(DeckStore.CreateGroup(name))) view.ShowGroup(name);
    });

    public void RenameGroup(string group) => AskName(Loc.Text("Rename Group"), GroupTitle(group), name =>
    {
        if (name != GroupTitle(group) && CheckAndSync(DeckStore.RenameGroup(group, name))) view.ShowGroup(name);
    });

    /// <summary>Asks first unless the folder is empty.</summary>
    public void DeleteGroup(string group)
    {
        if (DeckStore.IsGroupEmpty(group))
        {
            Delete();
            return;
        }
        var names = DeckStore.GetDeckNames(group);
        var question = names.Count switch
        {
            0 => Loc.Text("This group holds no decks, but other files. Delete it with them?"),
            1 => Loc.Text("This group holds one deck. Delete both?"),
            var count => Loc.Text("This group holds [?] decks. Delete it with them?", $"{count}"),
        };
        ConfirmDeletion(Loc.Text("Delete Group"), $"{GroupTitle(group)}\n{question}\n{TitlesOf(names)}".TrimEnd(),
            names.Select(name => new DeckKey(group, name)), Delete);

        void Delete()
        {
            var ids = DeckStore.GetDeckNames(group).Select(name => CloudIdOf(new DeckKey(group, name))).ToList();
            var isDeleted = Check(DeckStore.DeleteGroup(group));
            if (isDeleted) DeleteCloudCopies(ids);
            view.ShowGroup(isDeleted && view.deckType == group ? "" : view.deckType);
        }
    }

    /// <summary>Asks for a name and creates the deck, filled from the clipboard, and opens it in the editor.</summary>
    public void CreateDeck(string group)
    {
        var title = Loc.Text("Enter a name for the deck.@nIf you have copied a deck code, its cards go in.");
        AskName(title, "", Create, fallback: new DeckKey(group, Loc.Text("Unnamed Deck")).Free().Name);

        void Create(string name)
        {
            var deck = new DeckKey(group, name);
            if (deck.Exists) Tween.Wait(PopupCloseSeconds).For((Component)view).OnRealTime().OnComplete(() => ConfirmOverwrite(deck));
            else WriteDeck(deck, overwrite: false);
        }
    }

    public void OpenGroupMenu(string group) => ShowMenu(Loc.Text("Group Actions"), GroupTitle(group),
        (new(Loc.Text("Rename Group"), "b"), () => RenameGroup(group)),
        (new(Loc.Text("Delete Group"), "r"), () => DeleteGroup(group)));

    public void OpenDeckMenu(DeckKey deck) => ShowMenu(Loc.Text("Deck Actions"), Loc.DeckTitle(deck.Name),
        (new(Loc.Text("Rename Deck"), "b"), () => RenameDeck(deck)),
        (new(Loc.Text("Move to Group"), "b"), () => Transfer(deck, except: deck.Group, Move)),
        (new(Loc.Text("Copy to Group"), "b"), () => Transfer(deck, except: null, Copy)),
        (new(Loc.Text("Delete Deck"), "r"), () => DeleteDeck(deck)));

    private void ConfirmOverwrite(DeckKey deck)
    {
        if (!Program.instance.deckSelector.showing) return;
        Ui.Confirm(Loc.Text("Name Taken"), $"{Loc.DeckTitle(deck.Name)}\n{Loc.Text("There is already a deck of that name. Replace it?")}",
            Loc.Text("Replace"), Loc.Text("Cancel"), warning: true, onYes: () => WriteDeck(deck, overwrite: true));
    }

    private void WriteDeck(DeckKey deck, bool overwrite)
    {
        var result = DeckStore.CreateDeck(deck.Group, deck.Name, Ui.Node.Tree!.Events.Clipboard.Text, overwrite);
        if (!Check(result, otherwise: Loc.Text("The deck couldn't be created. Check that the deck folder can be written to."))) return;
        if (DeckStore.TryRead(deck) is { } made) made.Save(deck.Name, DateTime.UtcNow, upload: true, showHint: false);
        view.ShowGroup(deck.Group);
        Program.instance.deckEditor.Edit(deck);
    }

    private void RenameDeck(DeckKey deck) => AskName(Loc.Text("Rename Deck"), Loc.DeckTitle(deck.Name), name =>
    {
        if (name != Loc.DeckTitle(deck.Name) && CheckAndSync(DeckStore.RenameDeck(deck.Group, deck.Name, name))) view.ShowRenamed(deck with { Name = name });
    });

    private void Transfer(DeckKey deck, string? except, Func<DeckKey, string, bool> transfer) => ChooseGroup(Loc.Text("Select Group"), except, target =>
    {
        if (transfer(deck, target)) view.RefreshList();
    });

    private void DeleteDeck(DeckKey deck) => ConfirmDeletion([deck], () =>
    {
        Delete(deck);
        view.RefreshList();
    });

    private static string TitlesOf(IEnumerable<string> names) => MessageManager.Abridged([.. names.Select(Loc.DeckTitle)]);

    private static string CloudIdOf(DeckKey deck) => DeckStore.TryRead(deck)?.deckId ?? "";

    private static void DeleteCloudCopies(IEnumerable<string> ids)
    {
        if (ids.Where(id => id != "").ToList() is { Count: > 0 } known) Program.instance.OnlineDecks?.DeleteDecks(known);
    }

    private static void AskName(string title, string initial, Action<string> onName, string fallback = "") =>
        Ui.Prompt(title, initial, onName, validation: ValidationType.Path, fallback: fallback);

    /// <summary>Says also what becomes of opponents who play these decks.</summary>
    private static void ConfirmDeletion(string title, string question, IEnumerable<DeckKey> decks, Action onYes)
    {
        if (decks.Any(deck => CharacterRegistry.ForDeck($"{deck}") is not null)) question += "\n" + Loc.Text("Opponents can't play without their decks.");
        Ui.Confirm(title, question, Loc.Text("OK"), Loc.Text("Cancel"), warning: true, onYes: onYes);
    }

    private static string NameTakenIn(DeckKey deck) => Loc.Text("That group already has a deck named “[?]”.", Loc.DeckTitle(deck.Name));

    /// <summary>The same as <see cref="Check"/>, for a change that the deck cloud has to follow.</summary>
    private static bool CheckAndSync(DeckStore.Result result, string? nameTaken = null)
    {
        if (!Check(result, nameTaken)) return false;
        Program.instance.OnlineDecks?.SyncDecks();
        return true;
    }

    /// <summary>Returns whether the change succeeded; if not, tells the player why.</summary>
    private static bool Check(DeckStore.Result result, string? nameTaken = null, string? otherwise = null)
    {
        if (result.ok) return true;
        Notify.Warn(result.error switch
        {
            DeckStore.ERR_INVALID_NAME => Loc.Text("A name can't be empty, begin with a dot, or be reserved by the system."),
            DeckStore.ERR_GROUP_EXISTS => Loc.Text("There is already a group of that name."),
            DeckStore.ERR_GROUP_MISSING => Loc.Text("That group no longer exists."),
            DeckStore.ERR_DECK_EXISTS => nameTaken ?? Loc.Text("Name Taken"),
            DeckStore.ERR_DECK_MISSING => Loc.Text("That deck no longer exists."),
            DeckStore.ERR_BAD_CLIPBOARD => Loc.Text("The deck code or link on the clipboard can't be read, so no deck was created."),
            _ => otherwise ?? Loc.Text("That didn't work. Check that the deck folder can be written to."),
        });
        return false;
    }
}
