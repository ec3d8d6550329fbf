using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The deck library's page. It manages groups and decks when opened from the menu, and otherwise picks a deck.</summary>
public sealed class DeckSelectorReactUI : DeckLibraryReactUI, IDeckLibraryView
{
    private int selectVersion;
    private string? handedGroup;

    public static DeckSelector.Condition Condition => Program.instance.deckSelector.condition;

    public string deckType { get; private set; } = "";

    protected override bool RefreshesListsOnBump => true;

    /// <summary>The group of the deck in use, or the root group if that group is gone.</summary>
    public static string GetInitialGroup() => DeckKey.InUse.Group is var group && DeckStore.GroupExists(group) ? group : "";

    public override void ShowEvent()
    {
        handedGroup = Program.instance.deckSelector.TakeHandedGroup();
        deckType = handedGroup ?? GetInitialGroup();
        SetGlobal("selectDeck", null);
        if (!launchedFromHere) ForgetFocus(); // keys and pad begin on the deck in use, as after editing it
        base.ShowEvent();
    }

    public void SelectGroupInJs(string group)
    {
        SetGlobal("selectGroup", group);
        SetGlobal("selectDeck", null);
        SetGlobal("selectVersion", ++selectVersion);
    }

    public void ShowGroup(string group)
    {
        deckType = group;
        SelectGroupInJs(group);
        BumpData();
    }

    public void RefreshList() => BumpData();

    /// <summary>Keys and pad go on from the deck. The mouse keeps its search.</summary>
    public void ShowRenamed(DeckKey deck)
    {
        if (!UserInput.NeedDefaultSelect())
        {
            RefreshList();
            return;
        }
        ForgetFocus();
        parentServant!.lastSelectable = null;
        ShowGroup(deckType);
        SetGlobal("selectDeck", deck.ToString());
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        SetGlobal("selectVersion", selectVersion);
        BumpData();
    }

    public sealed class Bridge(DeckSelectorReactUI ui) : DeckLibraryBridge(ui)
    {
        public const string AllDecks = DeckStore.AllGroups;

        private readonly DeckActions actions = new(ui);

        [Contract] public static string BuildGroupsJson() => DeckLibraryJson.BuildGroupsJson();

        [Contract] public static string BuildDecksJson(string group) => DeckLibraryJson.BuildDecksJson(group);

        public string GetInitialGroup()
        {
            var group = ui.handedGroup ?? DeckSelectorReactUI.GetInitialGroup();
            return group != "" || DeckStore.RootHasDecks() ? group : AllDecks;
        }

        public void SetCurrentGroup(string? group) => ui.deckType = group ?? "";

        public string GetCurrentDeckPath() => DeckKey.InUse.ToString();

        public bool IsManageMode() => Condition == DeckSelector.Condition.ForEdit;

        public void PickDeck(string? group, string deckName)
        {
            ui.deckType = group ?? "";
            Program.instance.deckSelector.Pick(DeckKey.Of(group, deckName));
        }

        public bool HasOnlineDecks() => Program.instance.OnlineDecks is not null;

        public void GoOnlineDecks() => ui.LeaveFor(() => Nav.To(Program.instance.onlineDeckViewer));

        public void CreateGroup() => actions.CreateGroup();

        public void CreateDeck(string? group)
        {
            if (group != AllDecks) actions.CreateDeck(group ?? "");
        }

        public void OpenGroupMenu(string? group)
        {
            if (group is not (null or "" or AllDecks)) actions.OpenGroupMenu(group);
        }

        public void OpenDeckMenu(string? group, string deckName) => actions.OpenDeckMenu(DeckKey.Of(group, deckName));
    }
}
