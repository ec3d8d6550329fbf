using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Input;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.Server;
using Corvane3.UI;
using Corvane3.UI.Popup;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

/// <summary>The editor within the game: opening and leaving, hand tests and matches on the real server, online decks.</summary>
public sealed class DeckEditorTests : IDisposable
{
    private static readonly DeckKey Mine = new("", "Mine");

    private readonly LinkedGame game = new(services: """{ "DeckSharing": "decks.test" }""");

    private DeckEditor Editor => game.Program.deckEditor;

    private DeckEditorUI View => Editor.View!;

    private DeckDraft Draft => View.DeckView.Draft!;

    [Fact]
    public void A_deck_opens_while_the_view_of_the_last_one_still_fades()
    {
        OpenWithOneCardLess();
        Nav.ToMainMenu();
        Editor.Edit(Mine);
        game.Until(() => Editor.NeedResponseInput() && View.DeckView.deckLoaded);
        Assert.False(Editor.HasUnsavedChanges);
    }

    [Fact]
    public void Leaving_asks_and_goes_only_after_a_real_save()
    {
        Assert.False(Editor.Edit(new DeckKey("", "Gone")));
        Assert.Equal(["That deck no longer exists."], game.Notices);
        Assert.Same(game.Program.menu, game.Program.currentServant);

        var saved = OpenWithOneCardLess();
        Editor.returnServant = game.Program.menu;
        View.DeckView.InputDeckName.Text = "Empty";
        HomeButton.GoHome();
        Answer(yes: true); // save
        Answer(yes: false); // but not over the other deck
        Assert.Empty(DeckStore.TryRead(new DeckKey("", "Empty"))!.Main);

        View.DeckView.InputDeckName.Text = "Mine";
        View.OnSave();
        game.Until(() => Editor.NeedResponseInput());
        Assert.Equal(saved - 1, DeckStore.TryRead(Mine)!.Main.Count);

        View.RemoveCard(Draft.Entries.First().Card);
        Editor.OnReturn();
        Answer(yes: true);
        game.Until(() => Editor.View is null);
        Assert.Equal(saved - 2, DeckStore.TryRead(Mine)!.Main.Count);
    }

    [Fact]
    public void An_inspected_deck_can_only_be_looked_at()
    {
        Assert.True(DeckInspector.Inspect(game.Program.menu, "", "Good Boots"));
        game.Until(() => Editor.NeedResponseInput() && View.DeckView.deckLoaded);
        View.SaveOrFinish();
        View.RemoveCard(Draft.Entries.First().Card);
        game.Step();
        Assert.Null(game.Popup);
        Assert.Equal(["You are only viewing this deck."], game.Notices);
        Assert.All(View.OnlyWhileEditing, part => Assert.False(part.Active));
        game.Folder.Write("Deck/Void.zdk", "#main\n#extra\n!side\n");
        Assert.True(DeckInspector.Inspect(game.Program.menu, "", "Void"));
        game.Until(() => Editor.NeedResponseInput() && View.DeckView.deckLoaded);
        Assert.Equal("This deck is empty.", View.DeckView.ButtonNoItem.GetButtonText());
    }

    [Fact]
    public void Closing_the_window_asks_about_unsaved_work()
    {
        var (quits, saved) = (0, OpenWithOneCardLess());
        game.Program.QuitHandler = () => quits++;
        Assert.False(game.Program.Closing.MayClose());
        Assert.False(game.Program.Closing.MayClose()); // the second click of a double click
        var end = Frame.Clock.RealTime + 1;
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo && Frame.Clock.RealTime > end);
        Assert.True(game.Program.Closing.MayClose()); // who insists may go
        game.Popup!.GoBack();
        game.Until(() => game.Popup is null && Editor.NeedResponseInput());
        Assert.Equal((0, true), (quits, Editor.HasUnsavedChanges));

        game.Step();
        game.Program.ui_.Alert("", "Something else");
        for (var time = 0; time < 2; time++)
        {
            game.Until(() => game.Popup is UI.Popup.PopupConfirm { inTransition: false });
            game.Step();
            Assert.False(game.Program.Closing.MayClose());
            game.Until(() => game.Popup is UI.Popup.PopupYesOrNo { inTransition: false });
            if (time == 0) game.Popup!.GoBack();
        }
        Answer(yes: true);
        game.Until(() => quits == 1);
        Assert.Equal(saved - 1, DeckStore.TryRead(Mine)!.Main.Count);
    }

    [Fact]
    public void Work_that_was_open_when_the_program_ended_is_offered_at_the_next_start()
    {
        var saved = OpenWithOneCardLess();
        View.DeckView.InputDeckName.Text = "Better";
        game.Program.puzzle.Board.Edit(board => board.name = "Half done");
        game.Program.QuitHandler = () => { };
        Program.GameQuit();
        var kept = Directory.GetFiles(game.Folder.PathOf("Data/Unsaved")).Order().ToDictionary(file => file, File.ReadAllText);
        Assert.Equal(2, kept.Count);

        game.Program.puzzle.Board.Revert();
        Nav.ToMainMenu();
        game.Until(() => Editor.View is null && game.Program.menu.NeedResponseInput());
        game.Program.Unsaved.Keep();
        Assert.Empty(Directory.GetFiles(game.Folder.PathOf("Data/Unsaved")));
        foreach (var (file, text) in kept) game.Folder.Write($"Data/Unsaved/old-{Path.GetFileName(file)}", text);

        File.SetLastWriteTimeUtc(game.Folder.PathOf("Deck/Mine.zdk"), DateTime.UtcNow.AddMinutes(1));
        game.Program.Unsaved.Offer();
        game.Until(() => game.Popup is not null);
        Assert.Contains("but it has been changed since", game.Popup!.args[1]);
        game.Popup!.GoBack(); // a stray click doesn't put the question off
        Answer(yes: true);
        game.Until(() => Editor.HasUnsavedChanges && View.DeckView.deckLoaded);
        Assert.Equal(("Better", saved - 1, saved), (Draft.Name, Draft.FromObjectDeckToCodedDeck().Main.Count, DeckStore.TryRead(Mine)!.Main.Count));
        View.OnSave();
        game.Until(() => Editor.NeedResponseInput());
        Assert.Equal((saved - 1, false), (DeckStore.TryRead(new DeckKey("", "Better"))!.Main.Count, Mine.Exists));

        game.Program.Unsaved.Offer(); // the board has had no answer yet
        Answer(yes: true);
        game.Until(() => game.Program.puzzle.showing);
        Assert.Equal((true, "Half done"), (game.Program.puzzle.Board.IsDirty, game.Program.puzzle.Board.scenario.name));
    }

    [Fact]
    public void Saved_work_is_not_offered_because_another_program_held_its_file_for_a_moment()
    {
        OpenWithOneCardLess();
        game.Program.Unsaved.Keep();
        var kept = Assert.Single(Directory.GetFiles(game.Folder.PathOf("Data/Unsaved")));
        File.Move(kept, $"{kept}.held");
        Directory.CreateDirectory(kept); // cannot be deleted like a file, either
        View.OnSave();
        game.Program.Unsaved.Keep();
        Directory.Delete(kept);
        File.Move($"{kept}.held", kept);
        game.Program.Unsaved.Keep();
        Assert.False(File.Exists(kept));
    }

    [Fact]
    public void Work_that_cannot_be_kept_does_not_fill_the_log()
    {
        var warnings = new List<string>();
        OpenWithOneCardLess();
        game.Folder.Write("Data/Unsaved", ""); // no folder, as if nobody could write there
        using var log = Log.Listen(line => warnings.Add(line.Text));
        for (var time = 0; time < 3; time++) game.Program.Unsaved.Keep();
        Assert.Single(warnings, text => text.StartsWith("Unsaved work", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("")]
    [InlineData("look")]
    [InlineData("hand")]
    public void Home_leads_home_after_the_question(string from)
    {
        var saved = OpenWithOneCardLess();
        if (from == "look") View.ShiftToAppearance();
        if (from == "hand") View.OnHandTest();
        game.Until(() => from == "hand" ? game.Program.kelcore.showing : from == "" || game.Program.appearance.NeedResponseInput());
        HomeButton.GoHome();
        Answer(yes: false);
        game.Until(() => game.Program.menu.NeedResponseInput());
        Assert.Equal((saved, false), (DeckStore.TryRead(Mine)!.Main.Count, Editor.HasUnsavedChanges));
    }

    [Fact]
    public void A_saved_deck_is_shared_as_a_link_from_which_its_cards_come_back()
    {
        OpenWithOneCardLess();
        View.OnShare();
        Assert.Single(game.Notices); // save first

        View.OnSave();
        View.OnShare();
        var link = Assert.Single(((HeadlessDesktop)game.Program.Desktop).Opened);
        Assert.Equal(link, game.Program.Desktop.Clipboard.Text);
        Assert.True(DeckStore.CreateDeck("", "Linked", link, overwrite: false).ok);
        var linked = DeckStore.TryRead(new DeckKey("", "Linked"))!;
        Assert.Equal(Draft.GetAllCardCodes().Order(), linked.Main.Concat(linked.Extra).Concat(linked.Side).Order());
    }

    [Fact]
    public void A_copy_leaves_no_changes_behind_unless_the_player_says_so()
    {
        var saved = OpenWithOneCardLess();
        View.OnCopy();
        Answer(yes: false); // only in the copy
        Assert.Equal(("Mine - Copy", saved), (Draft.Name, DeckStore.TryRead(Mine)!.Main.Count));
        Draft.ResetDeck();

        View.RemoveCard(Draft.Entries.First().Card);
        View.OnCopy();
        Answer(yes: true);
        Assert.Equal(("Mine - Copy", saved - 1), (Draft.Name, DeckStore.TryRead(Mine)!.Main.Count));
        Draft.ClearDeck();
        View.OnSave();
        Assert.Equal((saved - 1, 0), (DeckStore.TryRead(Mine)!.Main.Count, DeckStore.TryRead(new DeckKey("", "Mine - Copy"))!.Main.Count));
    }

    [Fact]
    public void A_deck_code_takes_the_place_of_unsaved_cards_only_after_a_question()
    {
        var (saved, other) = (OpenWithOneCardLess(), new Deck { Main = [0, Draft.Entries.First().Card.Id] });
        PopupZdke.CopyCode(other);
        var import = new PopupZdke { Draft = Draft };
        import.OnImportZdke();
        Answer(yes: false);
        Assert.Equal(saved - 1, Draft.FromObjectDeckToCodedDeck().Main.Count);
        import.OnImportZdke();
        Answer(yes: true);
        Assert.Equal(other.Main, Draft.FromObjectDeckToCodedDeck().Main);
        View.DeckView.cards[0].OnClick(); // a code from elsewhere may hold what is no card
        View.CardCollectionView.ShowArea(CardCollectionView.Area.History);
        Assert.Equal(0, View.CardCollectionView.Cells.First().CardCode);
    }

    [Fact]
    public void A_deck_that_could_not_be_saved_is_not_copied()
    {
        OpenWithOneCardLess();
        View.DeckView.InputDeckName.Text = "a/b";
        View.OnCopy();
        Answer(yes: true); // save first
        Assert.StartsWith("The deck couldn't be saved. ", Assert.Single(game.Notices));
        Assert.Equal(("a/b", true), (Draft.Name, Draft.GetDirty()));
    }

    [Fact]
    public void Cards_of_a_pack_that_is_gone_count_but_are_named_as_missing()
    {
        var cards = Enumerable.Range(133000000, 25).Concat(DeckStore.TryRead(Mine)!.Main.Take(16));
        game.Folder.Write("Deck/Old.zdk", $"#main\n{string.Join('\n', cards)}\n#extra\n!side\n");
        Assert.True(Editor.Edit(new DeckKey("", "Old")));
        UntilReady();
        var main = View.DeckView.Sections[0];
        Assert.Equal(("41", game.Program.Library.Theme.Color("attention")), (main.Count.Text, main.Count.Tint));
        Assert.StartsWith("25 cards are missing", main.Kinds.Text);
        var sheet = View.CardDetailView.Info.Sheet;
        Assert.Equal(("Unknown Card", "", false), (sheet.NameText.Text, sheet.TypeText.Text, sheet.Attribute.Node.Active));
        Assert.True(View.TryStartHandTest(new HandTestSettings()));
        Assert.Equal(["25 cards are missing. The test goes without them."], game.Notices);
        game.Until(() => game.Program.kelcore.showing);
    }

    [Fact]
    public void A_new_hand_replaces_the_hand_test_and_its_replay_which_is_kept_only_on_demand()
    {
        OpenWithOneCardLess();
        View.OnHandTest();
        var duel = game.Program.kelcore;
        UntilHand();
        foreach (var (surrenders, keepsReplay) in new[] { (false, false), (true, false), (true, true) })
        {
            if (keepsReplay) Config.Set(ClientOptions.HandTestSaveReplay, true);
            var (before, hud) = (duel.Session, duel.GetUI<KelCoreUI>()!);
            if (surrenders)
            {
                TcpHelper.CtosMessage_Surrender();
                game.Until(() => hud.Result.Node.Active);
                Assert.Equal(keepsReplay ? 1 : 0, Replays().Length);
            }
            hud.OnPlayAgain();
            game.Until(() => duel.Session != before);
            UntilHand();
            Assert.Empty(Replays());
        }
        TcpHelper.CtosMessage_Surrender();
        game.Until(() => duel.GetUI<KelCoreUI>()!.Result.Node.Active);
        duel.GetUI<KelCoreUI>()!.OnResultConfirmed();
        game.UntilOutside();
        View.OnHandTest();
        UntilHand();
        var last = duel.Session;
        duel.GetUI<KelCoreUI>()!.OnPlayAgain();
        game.Until(() => duel.Session != last);
        Assert.Single(Replays()); // that of the duel before the test
        Assert.Empty(game.Notices);

        void UntilHand() => game.Until(() => duel.showing && duel.GetUI<KelCoreUI>() is not null && duel.Session.State.Sides[0].Life > 0);

        string[] Replays() => Directory.GetFiles(Directory.CreateDirectory(game.Folder.PathOf(Program.PATH_REPLAY)).FullName);
    }

    [Fact]
    public void Hand_test_settings_are_kept_also_when_no_test_follows()
    {
        OpenWithOneCardLess();
        View.OnHandTestSettings();
        game.Until(() => game.Program.ui_.Holders.Top is PopupHandTestSettings { inTransition: false });
        var popup = (PopupHandTestSettings)game.Program.ui_.Holders.Top!;
        popup.inputStartingHand.Text = "7";
        popup.Hide();
        Assert.Equal(7, HandTestSettings.Load().StartingHand);
    }

    [Fact]
    public void A_hand_test_plays_the_unsaved_deck_and_comes_back_to_it()
    {
        var saved = OpenWithOneCardLess();
        var view = View;
        for (var round = 0; round < 2; round++)
        {
            Assert.True(View.TryStartHandTest(new HandTestSettings { StartingHand = 7, LifePoints = 1234 }));
            game.Until(() => game.Program.kelcore.showing && game.Program.kelcore.Session.State.Sides[0].Life == 1234);
            Assert.True(game.Program.kelcore.Setup.isFirst);
            Assert.Equal(saved - 1, TcpHelper.deck!.Main.Count);
            ReadDeckInMenu(saved - 1);
            game.Program.kelcore.OnExit();
            game.UntilOutside();
        }
        Assert.Same(view, View);
        Assert.True(Editor.HasUnsavedChanges);
        Assert.Equal((saved, 0), (DeckStore.TryRead(Mine)!.Main.Count, DeckPlayCounts.Get("", "Mine")));
        Assert.Empty(game.Notices);

        void ReadDeckInMenu(int main)
        {
            var settings = game.Program.setting;
            game.Program.ShowSubServant(settings);
            game.Until(settings.NeedResponseInput);
            settings.GetUI<SettingServantUI>()!.OnCheckDecks();
            var panel = Assert.IsType<DeckBrowserUIForDuel>(game.Program.ui_.Holders.Top);
            game.Until(() => panel.DeckViewForDuel.DeckNumCounter.MainDeckNumText.Text == $"{main}");
            panel.Hide();
        }
    }

    [Fact]
    public void A_hand_test_without_an_opponent_says_so_and_leaves_the_editor_usable()
    {
        game.Folder.Write("Deck/Ai Decks/Nothing.zdk", "#main\n");
        LoggedErrors.Allow("deck");
        OpenWithOneCardLess();
        View.OnHandTest();
        Assert.Contains("its deck is missing", game.ReadAlert());
        game.UntilOutside();
        Assert.True(Editor.HasUnsavedChanges);
        Assert.False(RoomServant.FromHandTest);
    }

    [Theory]
    [InlineData("Empty", 1, "Put cards into the Main Deck first.")]
    [InlineData("Good Boots", 60, "The Main Deck has fewer cards than the opening hand.")]
    public void A_hand_test_without_enough_cards_is_refused_at_once(string deck, int hand, string reason)
    {
        Assert.True(Editor.Edit(new DeckKey("", deck)));
        UntilReady();
        Assert.False(View.TryStartHandTest(new HandTestSettings { StartingHand = hand }));
        Assert.Equal(reason, Assert.Single(game.Notices));
        Assert.False(game.Link.Server.IsRunning);
    }

    [Fact]
    public void A_hand_test_closes_no_room()
    {
        Assert.True(MultiplayerService.HostLocal(""));
        game.Until(() => TcpHelper.Connected && game.Program.room.showing);
        Assert.True(Editor.Edit(Mine)); // as a deck that is created while one is chosen for the room
        UntilReady();
        Assert.False(View.TryStartHandTest(new HandTestSettings()));
        Assert.Equal("You are in a room. Leave it before you test a hand.", Assert.Single(game.Notices));
        Assert.True(TcpHelper.Connected);
    }

    [Fact]
    public void Side_decking_cannot_be_left_but_with_a_deck_that_the_server_takes()
    {
        Config.SetConfigDeck("Good Boots", needCheck: false);
        DuelLauncher.LaunchSolo(LinkedGame.Opponent(), new SoloOptions { Room = new() { Mode = RoomMode.Match }, Server = new() { FirstSeat = 0 } });
        game.UntilDuel();
        game.Program.kelcore.ActionSurrender();
        game.Until(() => game.Program.kelcore.GetUI<KelCoreUI>() is { Result.Node.Active: true });
        var result = game.Program.kelcore.GetUI<KelCoreUI>()!.Result;
        Assert.DoesNotContain(result.ButtonAgain, button => button.Active); // the match goes on
        game.Program.kelcore.OnDuelResultConfirmed(manual: false);
        UntilReady();

        Editor.OnReturn();
        Assert.True(Editor.showing);
        Assert.Equal(CardCollectionView.Area.History, View.CardCollectionView.area);
        Assert.Equal("Your opponent showed no card in the last duel.", View.CardCollectionView.ButtonNoItem.GetButtonText());
        var (goesIn, goesOut) = (View.DeckView.cards[^1], View.DeckView.cards[0]);
        View.DeckView.SelectDefaultItem();
        game.Press(Key.Up);
        Assert.Equal("ButtonSort", game.Program.Tree.Events.Focus.Selected?.Name); // from here to "Ready"
        goesIn.Selectable!.Select();
        game.Press(Key.Enter);
        Assert.Equal(DeckView.DeckLocation.SideDeck, game.Program.Tree.Events.Focus.Selected?.Get<SelectionButton_CardInDeck>()?.Entry.Location);
        View.OnChangeSideComplete();
        game.Until(() => game.Popup is UI.Popup.PopupConfirm); // one card too many
        game.Popup!.Hide();

        View.CardChangeSide(goesOut);
        View.OnChangeSideComplete();
        View.CardChangeSide(goesIn);
        View.OnChangeSideComplete(); // comes too late: the first deck is on its way
        game.Until(() => !Editor.showing);
        game.UntilDuel();
        Assert.Equal(goesIn.Entry.Code, TcpHelper.deck!.Main[^1]);
        Assert.NotEqual(goesIn.Entry.Code, DeckStore.TryRead(new DeckKey("", "Good Boots"))!.Main[^1]);
    }

    [Fact]
    public void An_online_deck_is_liked_and_saved_and_a_refused_state_is_put_back()
    {
        var online = new Online();
        game.Program.OnlineDecks = online;
        Config.Set(GameOptions.SyncDeck, true);
        Nav.ToDeckEditor(DeckEditor.Condition.OnlineDeck);
        game.Until(() => Editor.View?.DeckView.LoadingText.Text == "No connection. The online deck couldn't be loaded.");

        online.Shared = DeckStore.TryRead(Mine); // the service is back
        UntilReady();
        Assert.False(View.DeckView.Loading.Active);
        View.OnDeckButtonClicked();
        Assert.Equal("Like", View.DeckView.ButtonDeck.GetButtonText()); // refused, so it may be tried again
        online.TakesLikes = true;
        View.OnDeckButtonClicked();
        View.OnDeckButtonClicked();
        Assert.Equal(2, online.Likes);
        Assert.False(View.TryStartHandTest(new HandTestSettings()));

        View.OnSave();
        Assert.Equal(("Public", "Theirs"), (View.DeckView.ButtonDeck.GetButtonText(), DeckEditor.DeckName));
        View.OnDeckButtonClicked();
        Assert.Equal("Private", View.DeckView.ButtonDeck.GetButtonText());
        online.Update.SetResult(false);
        game.Until(() => View.DeckView.ButtonDeck.GetButtonText() == "Public");
        Assert.Equal("Couldn't change who can see this deck.", game.Notices[^1]);
    }

    [Fact]
    public void The_button_of_a_deck_that_is_not_synced_turns_the_cloud_on()
    {
        game.Program.OnlineDecks = new Online();
        OpenWithOneCardLess();
        Assert.Equal("Not syncing", View.DeckView.ButtonDeck.GetButtonText());
        View.OnDeckButtonClicked();
        Answer(yes: true);
        game.Until(() => View.DeckView.ButtonDeck.GetButtonText() == "Public");
    }

    [Fact]
    public void The_collection_keeps_history_related_cards_and_lists_apart()
    {
        OpenWithOneCardLess();
        var collection = View.CardCollectionView;
        var all = collection.printedCards;
        var related = CardsManager.Get(all.First(CardsManager.HasRelatedCards));
        collection.ShowArea(CardCollectionView.Area.History);
        collection.AddHistoryCards(all[0], all[1], all[2], all[0]);
        Assert.Equal([all[0], all[2], all[1]], collection.printedCards.Take(3));
        View.DeckView.cards[^1].Selectable!.Select();
        View.ShowCardActionMenu(); // all that a phone shows of a card
        Assert.Equal(View.DeckView.cards[^1].Entry.Code, collection.printedCards[0]);
        View.CardActionMenu.Hide();

        View.ShowRelatedCard(related);
        collection.OnTabRight();
        foreach (var i in Enumerable.Range(0, 30)) CardRarity.AddBookmarkList($"List {i}");
        View.Bookmarks.BookmarkCard(all[5]);
        Assert.Equal([all[5]], collection.printedCards);
        collection.ShowBookmarkListMenu();
        game.Until(() => game.Popup is PopupSelection);
        ((PopupSelection)game.Popup!).chosenAction!(30);
        Assert.Equal(("List 29", 0), (CardRarity.GetCurrentBookListName(), collection.printedCards.Count));

        collection.ShowArea(CardCollectionView.Area.Collection);
        Assert.Equal(CardsManager.RelatedSearch(related.Id).Select(card => card.Id), collection.printedCards);
        collection.Tabs[0].OnClick();
        Assert.Equal(all, collection.printedCards);
    }

    [Fact]
    public void Only_a_search_of_all_cards_says_that_none_has_the_name()
    {
        OpenWithOneCardLess();
        var collection = View.CardCollectionView;
        CardRarity.BookmarkCard(collection.printedCards[0]);
        collection.InputSearch.Text = CardsManager.Get(collection.printedCards[^1]).Name!;
        collection.ToggleSearchMode();
        collection.ShowArea(CardCollectionView.Area.Bookmark);
        Assert.StartsWith("No card matches.", collection.ButtonNoItem.GetButtonText());
        collection.InputSearch.Text = "No such card";
        collection.ShowArea(CardCollectionView.Area.Collection);
        Assert.StartsWith("No card has such a name.", collection.ButtonNoItem.GetButtonText());
    }

    [Fact]
    public void The_favourites_stay_in_their_place_when_one_is_taken_off()
    {
        OpenWithOneCardLess();
        var collection = View.CardCollectionView;
        foreach (var code in collection.printedCards.Take(100)) CardRarity.BookmarkCard(code);
        collection.ShowArea(CardCollectionView.Area.Bookmark);
        collection.SelectItemByIndex(90);
        game.Program.Tree.Loop.Advance(1);
        View.Bookmarks.UnbookmarkCard(collection.printedCards[90]);
        game.Program.Tree.Loop.Advance(1);
        Assert.Contains(90, collection.Cells.Select(cell => cell.index));
    }

    [Fact]
    public void The_remove_button_takes_out_the_chosen_copy()
    {
        var code = DeckStore.TryRead(Mine)!.Main[0];
        game.Folder.Write("Deck/Two.zdk", $"#main\n{code}\n{code}\n#extra\n!side\n{code}\n");
        Assert.True(Editor.Edit(new DeckKey("", "Two")));
        UntilReady();
        View.DeckView.cards[^1].Selectable!.Select();
        View.RemoveCard(CardsManager.Get(code));
        Assert.Equal([2, 0], [Draft[DeckView.DeckLocation.MainDeck].Count, Draft[DeckView.DeckLocation.SideDeck].Count]);
    }

    [Fact]
    public void The_details_begin_with_the_showcase_card_or_with_the_one_at_which_the_keys_begin()
    {
        Assert.True(Editor.Edit(new DeckKey("", "Good Boots")));
        UntilReady();
        Assert.Equal(Draft.Deck.Pickup[0], View.CardDetailView.Info.Card!.Id);
        Nav.ToMainMenu();
        game.Until(() => Editor.View is null);

        game.Press(Key.Down);
        Assert.True(Editor.Edit(new DeckKey("", "Good Boots")));
        UntilReady();
        Assert.Same(View.DeckView.cards[0].Node, game.Program.Tree.Events.Focus.Selected);
        Assert.Equal(View.DeckView.cards[0].Entry.Code, View.CardDetailView.Info.Card!.Id);
    }

    [Fact]
    public void The_key_for_the_side_deck_works_in_the_card_list_too()
    {
        OpenWithOneCardLess();
        var side = Draft[DeckView.DeckLocation.SideDeck];
        var count = side.Count;
        View.SelectLastCollectionViewItem();
        game.Press(Key.S);
        Assert.Equal((count + 1, View.CardCollectionView.printedCards[0]), (side.Count, side[^1].Code));

        View.CardCollectionView.CardList.VerticalPosition = 0.5f; // another card has come into its cell
        game.Step();
        game.Press(Key.S);
        Assert.Equal((count + 2, View.CardCollectionView.printedCards[0]), (side.Count, side[^1].Code));
    }

    [Fact]
    public void The_keys_stay_where_they_were_in_the_card_menu()
    {
        OpenWithOneCardLess();
        game.Press(Key.Down);
        game.Press(Key.Space);
        var menu = View.CardActionMenu.Info;
        game.Press(Key.Down);
        game.Press(Key.Enter);
        Assert.IsType<PopupSelection>(game.Popup);
        game.Press(Key.Escape);
        Assert.Same(menu.ButtonLists.Node, game.Program.Tree.Events.Focus.Selected);

        menu.ButtonRemoveCard.Selectable!.Select();
        for (var copies = View.DeckView.GetCardCount(menu.Card!.Id); copies > 0; copies--) game.Press(Key.Enter);
        Assert.Same(menu.ButtonAddCard.Node, game.Program.Tree.Events.Focus.Selected);
    }

    [Fact]
    public void Keys_go_on_in_the_card_list_after_the_mouse_has_sorted_it()
    {
        OpenWithOneCardLess();
        View.CardCollectionView.ButtonSort.OnClick();
        game.Press(Key.Down);
        Assert.Same(View.CardCollectionView.Cells.First().Node, game.Program.Tree.Events.Focus.Selected);
    }

    [Fact]
    public void A_card_removed_in_flight_takes_its_picture_along_and_the_last_print_wins()
    {
        OpenWithOneCardLess();
        View.AddCardFromCollection(Draft.Entries.First().Card, default);
        Assert.Single(View.DeckView.TempView.Children);
        View.DeckView.PrintDeck(new Deck([.. Enumerable.Repeat(1001, 300)], [], []), "Huge", DeckView.Condition.Editable);
        View.DeckView.PrintDeck(new Deck([1001, 1001, 1001], [], []) { Pickup = [1001, 1001, 0] }, "Other", DeckView.Condition.Pickup);
        game.Step();
        game.Step();
        Assert.Empty(View.DeckView.TempView.Children);
        Assert.Equal([0, 1, -1], View.DeckView.cards.Select(card => card.pickupIndex));
    }

    [Fact]
    public void A_data_reload_keeps_the_changes_and_searches_again()
    {
        OpenWithOneCardLess();
        var (codes, printed) = (Draft.GetAllCardCodes(), View.CardCollectionView.printedCards);
        File.Copy(game.Folder.PathOf("Data/locales/en-US/cards.cdb"), game.Folder.PathOf("Expansions/more.cdb"), overwrite: true);
        game.Until(() => View.CardCollectionView.printedCards != printed);
        Assert.Equal(codes, Draft.GetAllCardCodes());
        Assert.True(Editor.HasUnsavedChanges);
    }

    public void Dispose() => game.Dispose();

    private void UntilReady() => game.Until(() => Editor.NeedResponseInput() && View.DeckView.deckLoaded);

    /// <summary>Returns the size of the saved main deck.</summary>
    private int OpenWithOneCardLess()
    {
        Assert.True(Editor.Edit(Mine));
        UntilReady();
        View.RemoveCard(Draft.Entries.First().Card);
        return Draft.Deck.Main.Count;
    }

    private void Answer(bool yes)
    {
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        var popup = game.Popup!;
        if (yes) popup.OnDecide();
        else popup.OnCancel();
    }

    private sealed class Online : IOnlineDecks
    {
        public Deck? Shared { get; set; }

        public int Likes { get; private set; }

        public TaskCompletionSource<bool> Update { get; } = new();

        public bool IsSignedIn => true;

        public Task<(string Name, Deck Deck)?> GetDeck(string id) => Task.FromResult<(string, Deck)?>(Shared is null ? null : ("Theirs", Shared));

        public bool TakesLikes { get; set; }

        public Task<bool> LikeDeck(string id)
        {
            Likes++;
            return Task.FromResult(TakesLikes);
        }

        public void TurnOn() => Config.Set(GameOptions.SyncDeck, true);

        public void SyncDecks()
        {
        }

        public Task WhenIdle() => Task.CompletedTask;

        public bool? IsPublic(DeckKey file, string deckId) => true;

        public Task<bool> UpdatePublicState(string deckId, bool isPublic) => Update.Task;

        public Task<OnlineDeck.OnlineDeckData[]?> FetchSimpleDeckList(int size, string keyWord, string contributor, bool sortLike) =>
            throw new NotSupportedException();

        public void DeleteDecks(IReadOnlyList<string> ids) =>
            throw new NotSupportedException();
    }
}
