using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.UI;
using Corvane3.UI.Popup;
using Kestrel.Services;
using Record = Corvane3.OnlineDeck.OnlineDeckData;

namespace Corvane3.Tests.Client;

/// <summary>Both faces of the deck library, the online list and the deck browsers, in a freshly installed game.</summary>
public sealed class DeckLibraryTests : IDisposable
{
    private readonly LinkedGame game = new();
    private readonly FakeService service = new();
    private readonly DeckSelectorReactUI.Bridge bridge;

    public DeckLibraryTests()
    {
        Nav.ToDecks();
        Settle(Selector);
        bridge = new DeckSelectorReactUI.Bridge(Selector.GetUI<DeckSelectorReactUI>()!);
    }

    private DeckSelector Selector => game.Program.deckSelector;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_group_with_any_file_is_deleted_only_after_a_question()
    {
        game.Folder.Write("Deck/Notes/ideas.txt", "");
        DeckStore.CreateGroup("Nothing");
        foreach (var group in (string[])["Nothing", "Notes"])
        {
            bridge.OpenGroupMenu(group);
            Choose("Delete Group");
        }
        var question = Next<UI.Popup.PopupYesOrNo>();
        Assert.Equal((false, true), (DeckStore.GroupExists("Nothing"), DeckStore.GroupExists("Notes")));
        question.OnDecide();
        Assert.False(DeckStore.GroupExists("Notes"));
    }

    [Fact]
    public void A_deck_may_have_a_name_that_cannot_be_normalized()
    {
        game.Folder.Write("Deck/From a friend\uFFFE.zdk", "#main");
        Selector.GetUI<DeckSelectorReactUI>()!.BumpData();
        game.Until(() => Selector.Node.GetInChildren<Label>().Any(label => label.Text.StartsWith("From a friend", StringComparison.Ordinal)));
    }

    [Fact]
    public void What_the_page_deletes_is_deleted_in_the_cloud_too()
    {
        game.Program.OnlineDecks = service;
        foreach (var name in (string[])["a", "b"]) game.Folder.Write($"Deck/G/{name}.zdk", $"#main\n##id{name}");
        bridge.OpenDeckMenu("G", "a");
        Choose("Delete Deck");
        Next<UI.Popup.PopupYesOrNo>().OnDecide();
        bridge.OpenGroupMenu("G");
        Choose("Delete Group");
        Next<UI.Popup.PopupYesOrNo>().OnDecide();
        Assert.Equal(["ida", "idb"], service.Deleted);
    }

    [Theory]
    [InlineData(".hidden", "", "A name can't be empty")]
    [InlineData("New", "zdke://%%!!!", "The deck code or link on the clipboard can't be read")]
    public void A_deck_that_cannot_be_created_says_why(string name, string clipboard, string notice)
    {
        game.Program.Tree.Events.Clipboard.Text = clipboard;
        bridge.CreateDeck(null);
        Enter(name);
        Assert.StartsWith(notice, Assert.Single(game.Notices));
        Assert.Equal("Mine", bridge.GetCurrentDeckPath());
    }

    [Theory]
    [InlineData("", new[] { 83104731, 6631034, 201180 })]
    [InlineData("#pickup\n#0\n#215020\n#0\n", new[] { 215020 })]
    [InlineData("#pickup\n#214120\n#215020\n#0\n", new[] { 215020 })] // one has left the deck
    [InlineData("#pickup\n#214120\n#0\n#0\n", new[] { 83104731, 6631034, 201180 })]
    public void A_deck_lies_on_the_table_with_the_chosen_cards_or_its_strongest(string chosen, int[] cards)
    {
        game.Folder.Write("Deck/own.zdk", $"#main\n215020\n201180\n6631034\n6631034\n#extra\n83104731\n{chosen}");
        Assert.Equal($"[{string.Join(',', cards)}]", bridge.GetShowcaseJson("own"));
    }

    [Fact]
    public void A_deck_is_overwritten_only_after_a_question()
    {
        game.Program.Tree.Events.Clipboard.Text = "zdke://awAAAA==!!!";
        bridge.CreateDeck("");
        Enter("Empty");
        var question = Next<UI.Popup.PopupYesOrNo>();
        Assert.Empty(new Deck("Deck/Empty.zdk").Main);
        question.OnDecide();
        Assert.Equal([107], new Deck("Deck/Empty.zdk").Main);
        Assert.Equal("Empty", bridge.GetCurrentDeckPath());
        Assert.Contains("\"name\":\"Empty\",\"group\":\"\",\"deckCase\":1080001,\"main\":1,", bridge.ListDecksJson(""));
    }

    [Fact]
    public void A_group_named_like_the_root_group_is_told_apart_from_it()
    {
        DeckStore.CreateGroup("My Decks");
        bridge.OpenDeckMenu("Tom's Decks", "It's his");
        Choose("Move to Group");
        Choose("My Decks");
        Assert.True(DeckStore.DeckExists("My Decks", "It's his"));
    }

    [Fact]
    public void A_copy_beside_the_original_gets_a_name_of_its_own()
    {
        for (var time = 0; time < 2; time++)
        {
            bridge.OpenDeckMenu("", "Mine");
            Choose("Copy to Group");
            Choose("My Decks");
        }
        Assert.Equal(["Mine", "Mine - Copy", "Mine - Copy 2"], DeckStore.GetDeckNames("").Where(name => name.StartsWith("Mine -") || name == "Mine").Order());
    }

    [Fact]
    public void Picking_for_the_solo_list_sets_the_deck_of_the_AI_and_returns()
    {
        Selector.SwitchCondition(DeckSelector.Condition.ForSolo);
        bridge.PickDeck(null, "Gone");
        Assert.Equal(["That deck no longer exists."], game.Notices);
        var own = bridge.GetCurrentDeckPath();
        bridge.PickDeck("Tom's Decks", "It's his");
        Assert.Equal(("Tom's Decks/It's his", own), (SoloSelectorUI.GetAIDeck(), bridge.GetCurrentDeckPath()));
        Assert.Same(game.Program.solo, game.Program.currentServant);
    }

    [Fact]
    public void Picking_for_another_screen_sets_the_deck_in_use_and_returns()
    {
        Selector.SwitchCondition(DeckSelector.Condition.ForDuel);
        Selector.returnServant = game.Program.solo;
        bridge.PickDeck("Tom's Decks", "It's his");
        Assert.Equal(("Tom's Decks/It's his", "Tom's Decks"), (bridge.GetCurrentDeckPath(), bridge.GetInitialGroup()));
        Assert.Same(game.Program.solo, game.Program.currentServant);
    }

    [Fact]
    public void The_classic_grid_leads_with_the_deck_in_use_and_skips_an_unreadable_one()
    {
        Config.SetConfigDeck("G/c", needCheck: false);
        var view = Classic("a", "b", "c", "locked");
        using (File.Open(game.Folder.PathOf("Deck/G/locked.zdk"), FileMode.Open, FileAccess.ReadWrite, FileShare.None)) view.RefreshList();
        Assert.Equal(["", "c", "a", "b"], Rows(view));
        view.Input.Text = "B";
        Assert.Equal(["", "b"], Rows(view));
        Assert.Equal("3", view.TextDeckNumValue.Text);
    }

    [Fact]
    public void Marks_survive_scrolling_and_only_marked_decks_are_deleted()
    {
        game.Program.OnlineDecks = service;
        var view = Classic([.. Enumerable.Range(100, 90).Select(number => $"{number}")]);
        view.OnDelete();
        Mark(view, 1, 90, 2);
        Selector.OnReturn();
        Assert.Equal((false, ScreenFace.Classic), (view.IsMultiSelecting, Selector.Face));

        Settle(Selector);
        view.OnDelete();
        Mark(view, 1, 90, 3);
        Assert.True(Tile(view, 1).isOn);
        view.OnConfirm();
        var question = Next<UI.Popup.PopupYesOrNo>();
        Assert.Empty(service.Deleted);
        question.OnDecide();
        Assert.Equal(["id100", "id102", "id189"], service.Deleted);
        view.Print("");
        Assert.Equal(["", "101", "103"], Rows(view).Take(3));
        Assert.Equal((87, "87"), (DeckStore.GetDeckNames("G").Count, view.TextDeckNumValue.Text));
    }

    [Fact]
    public void A_deck_is_found_by_words_of_its_name_in_any_order()
    {
        var view = Classic("Slate and Brass", "Slate", "Brass Band");
        view.Print("brass slate");
        Assert.Equal(["", "Slate and Brass"], Rows(view));
    }

    [Fact]
    public void Both_faces_show_the_group_that_the_other_has_shown()
    {
        Config.SetConfigDeck("Mine", needCheck: false);
        var view = Classic("a");
        Selector.OnReturn();
        Settle(Selector);
        Assert.Equal(("G", "G"), (Selector.DeckType, bridge.GetInitialGroup()));
        view.ShowGroup("");
        Selector.ShowFace(ScreenFace.Classic);
        Settle(Selector);
        Assert.Equal("G", view.deckType);
    }

    [Fact]
    public void A_name_clash_keeps_one_deck_and_moves_the_others()
    {
        var view = Classic("Mine", "Other");
        view.OnType();
        Choose("Move to Group");
        Choose("My Decks");
        Mark(view, 1, 2);
        view.OnConfirm();
        Assert.Equal(["That group already has a deck named “Mine”."], game.Notices);
        Assert.Equal(["", "Mine"], Rows(view));
        Assert.True(DeckStore.DeckExists("", "Other"));
    }

    [Fact]
    public void Only_the_newest_online_search_applies_and_one_that_fails_keeps_the_list_and_is_repeated()
    {
        var viewer = OpenOnlineList();
        var view = viewer.GetUI<OnlineDeckViewerUI>()!;
        viewer.Select(forced: true);
        Assert.True(view.InputDeckName.IsSelected); // keys have nowhere else to begin
        view.OnSearchSubmit();
        service.Fetches[1].SetResult([new Record { deckName = "<b>New</b>", deckId = "7", lastDate = long.MaxValue }]);
        service.Fetches[0].SetResult([new Record { deckName = "Old" }]);
        game.Until(() => viewer.decks is not null);

        view.OnSearchSubmit();
        service.Fetches[2].SetResult(null);
        game.Until(() => game.Notices.Count > 0);
        Assert.Null(viewer.decks);
        Assert.Equal(["<b>New</b>"], Rows(view));
        Assert.Equal((1080001, "1070001"), (Tile(view, 0).deckCase, Tile(view, 0).protector));

        game.Until(() => service.Fetches.Count == 4);
        service.Fetches[3].SetResult([new Record { deckName = "Newer", deckId = "8" }]);
        game.Until(() => viewer.decks is not null);
        Assert.Equal(["Newer"], Rows(view));
        Assert.Single(game.Notices);

        Tile(view, 0).OnClick();
        Assert.Equal(("8", DeckEditor.Condition.OnlineDeck), (DeckEditor.onlineDeckID, DeckEditor.condition));
    }

    /// <summary>A page of names with 50,000 accents each would hold the window for a quarter of a minute.</summary>
    [Fact]
    public void Of_a_name_without_end_the_online_list_shows_the_beginning()
    {
        var viewer = OpenOnlineList();
        var name = "ب" + new string('\u0651', 50_000);
        service.Fetches[0].SetResult([new Record { deckName = name, deckContributor = name }]);
        game.Until(() => viewer.decks is not null);
        var tile = (SelectionToggle_DeckOnline)Tile(viewer.GetUI<OnlineDeckViewerUI>()!, 0);
        Assert.Equal((name[..200], name[..200]), (tile.deckName, tile.deckAuthor));
    }

    [Fact]
    public void Showcase_slots_fill_in_turn_and_leave_the_deck_unsaved()
    {
        bridge.PickDeck("", "Mine");
        Settle(game.Program.deckEditor);
        DeckEditor.Deck!.Pickup = [0, 0, 0];
        game.Program.deckEditor.View!.AddCard(CardsManager.Get(DeckEditor.Deck.Main[0]));
        game.Program.deckEditor.View!.ShiftToAppearance();
        Settle(game.Program.appearance);
        Nav.To(game.Program.deckBrowser);
        Settle(game.Program.deckBrowser);
        var view = game.Program.deckBrowser.GetUI<DeckBrowserUI>()!;
        game.Until(() => view.DeckView.deckLoaded);
        Assert.Equal(game.Program.deckEditor.View!.DeckView.GetAllCardCodes(), view.DeckView.GetAllCardCodes());
        var cards = view.DeckView.cards.DistinctBy(card => card.Card.Id).Take(4).ToList();

        foreach (var card in cards) card.OnClick(); // the fourth replaces the third
        Assert.Equal([0, 1, -1, 2], cards.Select(card => card.pickupIndex));
        cards[1].OnClick();
        Assert.Equal(1, view.PickupCardSelection.GetPickupIndex());
        view.PickupCardSelection.Slots[0].OnClick();
        view.PickupCardSelection.Slots[0].OnClick();
        Assert.Equal([-1, -1, -1, 2], cards.Select(card => card.pickupIndex));
        Assert.Equal([0, 0, cards[3].Card.Id], DeckEditor.Deck.Pickup);
        Assert.True(game.Program.deckEditor.HasUnsavedChanges);
    }

    [Fact]
    public void The_duel_panel_has_rows_of_eight_and_no_header_for_an_empty_section()
    {
        var code = new Deck("Deck/Mine.zdk").Main[0];
        game.Program.ui_.ShowDeckBrowserUIForDuel(new Deck([.. Enumerable.Repeat(code, 17)], [], [code, 5]));
        var panel = Assert.IsType<DeckBrowserUIForDuel>(game.Program.ui_.Holders.Top);
        var rows = panel.DeckViewForDuel.ScrollContent.Children;
        game.Until(() => rows.Count == 6);
        Assert.Equal([0, 8, 8, 1, 0, 2], rows.Select(row => row.Children.Count));
        rows[5].Children[0].Get<Button>()!.Press();
        Assert.Equal(code, panel.CardDetailView!.Card!.Id);
        panel.CardDetailView.Info.Step(1);
        Assert.Equal(5, panel.CardDetailView.Card.Id);
    }

    private OnlineDeckViewer OpenOnlineList()
    {
        game.Program.OnlineDecks = service;
        Nav.To(game.Program.onlineDeckViewer);
        Settle(game.Program.onlineDeckViewer);
        return game.Program.onlineDeckViewer;
    }

    private static IEnumerable<string> Rows(DeckGridUI view) => view.superScrollView.items.Select(item => item.args[0]);

    private static SelectionToggle_Deck Tile(DeckGridUI view, int index) => view.superScrollView.EnsureIndexVisible(index)!.Get<SelectionToggle_Deck>()!;

    private void Settle(Servant screen) => game.Until(screen.NeedResponseInput);

    private void Mark(DeckSelectorUI view, params int[] rows)
    {
        Settle(Selector);
        foreach (var row in rows) Tile(view, row).OnClick();
    }

    /// <summary>Opens the classic view on a new group "G" with these decks.</summary>
    private DeckSelectorUI Classic(params string[] names)
    {
        foreach (var name in names) game.Folder.Write($"Deck/G/{name}.zdk", $"#main\n##id{name}");
        Selector.ShowFace(ScreenFace.Classic);
        Settle(Selector);
        var view = Selector.GetUI<DeckSelectorUI>()!;
        view.ShowGroup("G");
        return view;
    }

    private T Next<T>() where T : UI.Popup.Popup
    {
        game.Until(() => game.Popup is T);
        return (T)game.Popup!;
    }

    private void Enter(string text)
    {
        var popup = Next<UI.Popup.PopupInput>();
        popup.input!.Text = text;
        popup.OnDecide();
    }

    /// <summary>Chooses the last entry with this text.</summary>
    private void Choose(string text)
    {
        var popup = Next<PopupSelection>();
        popup.OnClick(popup.Node.GetInChildren<SelectionToggle_PopupSelectionItem>().Last(row => row.selection == text));
    }

    private sealed class FakeService : IOnlineDecks
    {
        public List<TaskCompletionSource<Record[]?>> Fetches { get; } = [];

        public List<string> Deleted { get; } = [];

        public bool IsSignedIn => true;

        public Task<Record[]?> FetchSimpleDeckList(int size, string keyWord, string contributor, bool sortLike)
        {
            Fetches.Add(new TaskCompletionSource<Record[]?>());
            return Fetches[^1].Task;
        }

        public void DeleteDecks(IReadOnlyList<string> ids) => Deleted.AddRange(ids);

        public Task<(string Name, Deck Deck)?> GetDeck(string id) => Task.FromResult<(string, Deck)?>((id, new Deck()));

        public Task<bool> LikeDeck(string id) => throw new NotSupportedException();

        public void TurnOn() => Config.Set(GameOptions.SyncDeck, true);

        public void SyncDecks()
        {
        }

        public Task WhenIdle() => Task.CompletedTask;

        public bool? IsPublic(DeckKey file, string deckId) => null;

        public Task<bool> UpdatePublicState(string deckId, bool isPublic) => throw new NotSupportedException();
    }
}
