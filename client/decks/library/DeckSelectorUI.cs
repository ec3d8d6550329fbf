using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.UI.Popup;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The classic view of the deck library: one group as a grid of tiles, with a search field and actions on several decks at once.</summary>
public sealed partial class DeckSelectorUI : DeckGridUI, IDeckLibraryView
{
    private const int NameColumn = 0, CaseColumn = 1, CardsColumn = 2, ProtectorColumn = 5, MarkColumn = 6;
    private const string Unmarked = "0", Marked = "1";

    private readonly OrderedDictionary<string, Deck> decks = [];
    private bool m_pickupShowing;

    public string deckType { get; private set; } = "";

    public TextInput Input => Part<TextInput>("InputField");

    public SelectionToggle TogglePickupCard => Part<SelectionToggle>("TogglePickupCard");

    public SelectionButton ButtonOnline => Part<SelectionButton>("ButtonOnline");

    public SelectionButton ButtonType => Part<SelectionButton>("ButtonType");

    /// <summary>Whether the showcase cards of all tiles are held up.</summary>
    public bool PickupShowing
    {
        get => m_pickupShowing;
        set
        {
            m_pickupShowing = value;
            foreach (var tile in Tiles) DeckHover(tile);
        }
    }

    private static DeckSelector Selector => Program.instance.deckSelector;

    private DeckActions Actions => new(this);

    private IEnumerable<SelectionToggle_Deck> Tiles => superScrollView.gameObjects.Select(row => row.Get<SelectionToggle_Deck>()!);

    public override void ShowEvent()
    {
        ResetLayout();
        deckType = Selector.TakeHandedGroup() ?? deckType;
        RefreshList();
    }

    public override void AfterHideEvent()
    {
        Config.Save();
        TogglePickupCard.SetToggleOff();
        base.AfterHideEvent();
    }

    public void ShowGroup(string group)
    {
        deckType = group;
        RefreshList();
    }

    /// <summary>Lists the group's decks, the one in use first. Unreadable decks are left out.</summary>
    public void RefreshList()
    {
        if (!DeckStore.GroupExists(deckType)) deckType = "";
        TogglePickupCard.SetToggleOff();
        ButtonType.SetButtonText(DeckActions.GroupTitle(deckType));
        var inUse = DeckKey.InUse;
        decks.Clear();
        foreach (var key in DeckStore.GetDeckNames(deckType).Select(KeyOf).OrderBy(key => key != inUse))
            if (DeckStore.TryRead(key) is { } deck) decks[key.Name] = deck;
        Print(Input.Text);
    }

    public void Print(string search)
    {
        SwitchToDefaultLayout();
        var found = decks.Where(deck => IsNamed(deck.Key, search)).ToList();
        PrintRows([["", "0", "0", "0", "0", "0", Unmarked], .. found.Select(deck => RowOf(deck.Key, deck.Value))]);
        ShowNote(found.Count > 0 || search == "" ? ""
            : GroupWith(search) is { } other ? Loc.Text("No decks found here, but in “[?]”.", DeckActions.GroupTitle(other))
            : Loc.Text("No decks found."));
        SelectTile(0);
        UpdateDeckNum();
    }

    /// <summary>The first group with a deck of such a name.</summary>
    private static string? GroupWith(string search) => DeckStore.GetGroupNames().Prepend("")
        .FirstOrDefault(group => DeckStore.GetDeckNames(group).Exists(name => IsNamed(name, search)));

    private static bool IsNamed(string deck, string search)
    {
        var names = $"{deck}\n{Loc.DeckTitle(deck)}";
        return search.Split(' ').All(word => names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    public override void ItemOnListRefresh(string[] task, Node item)
    {
        var tile = item.Get<SelectionToggle_Deck>()!;
        (tile.deckName, tile.deckCase, tile.protector) = (task[NameColumn], Number(task[CaseColumn]), task[ProtectorColumn]);
        (tile.card0, tile.card1, tile.card2) = (Number(task[CardsColumn]), Number(task[CardsColumn + 1]), Number(task[CardsColumn + 2]));
        (tile.toggleMode, tile.isOn) = (IsMultiSelecting, task[MarkColumn] != Unmarked);
        tile.Refresh();
        if (PickupShowing) DeckHover(tile);
    }

    public void UpdateDeckNum() => TextDeckNumValue.Text = Text(decks.Count);

    public void OnShowPickup() => PickupShowing = true;

    public void OnHidePickup() => PickupShowing = false;

    public void DeckCreate()
    {
        SwitchToDefaultLayout();
        Actions.CreateDeck(deckType);
    }

    /// <summary>Opens the group menu: the actions on groups, then the groups themselves.</summary>
    public void OnType() => DeckActions.ShowMenu(Loc.Text("Deck Groups"), Loc.Text("Coloured entries are actions, white ones are groups."),
    [
        (new(Loc.Text("New Group"), "g"), Actions.CreateGroup),
        GroupAction(Loc.Text("Delete Group"), "r", except: "", Actions.DeleteGroup),
        GroupAction(Loc.Text("Rename Group"), "b", except: "", Actions.RenameGroup),
        GroupAction(Loc.Text("Move to Group"), "b", except: deckType, target => BeginTransfer(LayoutType.MoveToType, target)),
        GroupAction(Loc.Text("Copy to Group"), "b", except: null, target => BeginTransfer(LayoutType.CopyToType, target)),
        .. DeckStore.GetGroupNames().Prepend("").Select(group => (new Choice(DeckActions.GroupTitle(group)), (Action)(() => ShowGroup(group)))),
    ]);

    public void OnOnlineDeckView() => Nav.To(Program.instance.onlineDeckViewer);

    public void ActivateInputField() => Input.Edit();

    private static (Choice, Action) GroupAction(string title, string color, string? except, Action<string> run) =>
        (new Choice(title, color), () => DeckActions.ChooseGroup(title, except, run));

    private static string[] RowOf(string name, Deck deck) =>
        [name, Text(deck.Case), .. Enumerable.Range(0, 3).Select(slot => Text(deck.Pickup.ElementAtOrDefault(slot))), Text(deck.Protector), Unmarked];

    private DeckKey KeyOf(string name) => new(deckType, name);

    private void DeckHover(SelectionToggle_Deck tile)
    {
        if (PickupShowing) tile.ShowPickup(forced: true);
        else tile.HidePickup(forced: true);
    }

    /// <summary>Leaves the selection with a popup or the search field while one of them has it.</summary>
    private void SelectTile(int index)
    {
        Selector.lastSelectedDeckItem = superScrollView.GetItemByIndex(index) as SelectionToggle_Deck;
        if (Selector.NeedResponseInput()) Selector.Select(false);
    }
}
