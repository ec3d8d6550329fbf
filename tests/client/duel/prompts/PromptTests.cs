using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using static Corvane3.Tests.Client.PromptTable;

namespace Corvane3.Tests.Client;

/// <summary>Every kind of prompt gets its controls, and the clicks on them give the right bytes. Each table of cases shares one duel.</summary>
public sealed class PromptTests : IDisposable
{
    private const string None = "FFFFFFFF", NoAnswer = "";

    private readonly PromptTable table = new();

    private int Code => table.Code;

    public void Dispose() => table.Dispose();

    [Fact]
    public void Commands_are_answered_by_cards_piles_and_the_phase_button()
    {
        var idle = Package.Of(new SelectIdleCmd
        {
            Player = Me,
            Summons = Listed(Hand(2), Hand(1)),
            SpecialSummons = Listed(Grave(0), Grave(1)),
            PositionChanges = Listed(Mine(0)),
            MonsterSets = Listed(Hand(1)),
            Effects = [new(Code, Mine(1), 30), new(Code, Mine(2), 0), new(Code, Mine(1), 31), new(Code, Hand(1), 1160)],
            CanEnterBattlePhase = true,
            CanEndTurn = true,
        });
        Check(
            (idle, "hand1, Normal Summon", "00000100"),
            (idle, "hand1, Set", "03000000"),
            (idle, "hand1, Activate as Scale", "05000300"),
            (idle, "mine0, To Defense", "02000000"),
            (idle, "mine2, Activate Effect", "05000100"),
            (idle, "mine1, Activate Effect, Cancel, mine1, Activate Effect, Attack the player directly?", "05000200"),
            (idle, "grave, Special Summon, back, grave, Special Summon, Tile1, Confirm", "01000100"),
            (idle, "grave, Item(Clone), Special Summon", "01000000"), // beside the card in the list
            (idle, "next", "06000000"),
            (idle, "end, back, end, ButtonEnd", "07000000"),
            (idle, "end, ButtonBattle", "06000000"),
            (Battle, "mine1, Attack", "01000100"),
            (Battle, "next", "02000000"),
            (Battle, "end, ButtonEnd", "03000000"));
    }

    [Fact]
    public void The_choice_from_a_pile_begins_with_what_glows()
    {
        table.Duel.Send(new SelectIdleCmd { Player = Me, SpecialSummons = Listed(Grave(0), Grave(1)), CanEndTurn = true });
        table.Duel.Game.Wait(1);
        var good = new GoodMoves([new CommandAnswer(IdleCommand.SpecialSummon, 1).Value], [], []);
        table.Duel.Session.Controls.Advice.Read(inBattle: false, canGoOn: false, inPuzzle: false, good);
        table.Play("grave, Special Summon, Tile0, Confirm");
        Assert.Equal("01000100", table.TakeAnswers());
    }

    [Fact]
    public void A_choice_on_the_table_has_its_buttons_above_those_of_the_duel()
    {
        const float phoneHeight = 426;
        var controls = table.Duel.Hud.Controls.Rect!;
        controls.SizeDelta = controls.SizeDelta with { Y = phoneHeight };
        table.Duel.Core.AddPackage(Package.Of(new SelectCard(Me, cancelable: true, 1, 1, Placed(Mine(0), Mine(1)))));
        table.Duel.Game.Wait(1);
        var cancel = table.Duel.Game.Program.Tree.Root.Subtree().Single(node => node is { Name: "ActionCancel", ActiveInTree: true }).Rect!;
        Assert.True(cancel.ToScreen(cancel.Area.Min)!.Value.Y >= controls.ToScreen(controls.Area.Max)!.Value.Y);
    }

    [Fact]
    public void A_long_list_stays_where_the_mouse_has_scrolled_it()
    {
        GameCard[] cards = [.. Enumerable.Repeat(table.Duel.State.Cards.Take(3), 10).SelectMany(some => some)];
        table.Duel.Hud.ShowPopupSelectCard(new CardPrompt("", new CountSelection(cards, 1, 1), () => { }));
        table.Duel.Game.Wait(1);
        var list = ((PopupDuelSelectCard)table.Duel.Hud.currentPopup!).scrollView;
        list.HorizontalPosition = 1;
        table.Duel.Game.Program.Tree.Events.Focus.Select(null, SelectionCause.Pointer); // a click beside the cards
        table.Duel.Game.Wait(0.5);
        Assert.Equal(1, list.HorizontalPosition, 0.01);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_list_stays_open_where_scrolling_it_ends_beside_it(bool isAsked, bool isChatOpen)
    {
        if (isAsked) table.Duel.Send(new SelectYesNo(Me, 31));
        table.Play("grave");
        if (isChatOpen) table.Duel.Game.Program.ui_.chatPanel.Show(takeOver: true);
        table.Duel.Game.Wait(1);
        var inList = table.PixelOf("Item(Clone)");
        var beside = inList - new Vector2(500, 0);
        foreach (var (from, isOpen) in new[] { (inList, true), (beside, false) })
        {
            foreach (var (pixel, isDown) in new[] { (from, false), (from, true), (beside, true), (beside, false) })
            {
                table.Duel.Game.User.MovePointer(pixel);
                table.Duel.Step();
                table.Duel.Game.User.SetMouse(MouseButton.Left, isDown);
                table.Duel.Step();
            }
            Assert.Equal(isOpen, table.Duel.Hud.CardList.showing);
        }
    }

    [Fact]
    public void The_chat_over_a_question_awaits_letters()
    {
        table.Duel.Hud.ShowPopupSelectCard(new CardPrompt("", new CountSelection([.. table.Duel.State.Cards.Take(3)], 1, 1), () => { }));
        table.Duel.Game.Wait(1);
        var chat = table.Duel.Game.Program.ui_.chatPanel;
        chat.Show(takeOver: true);
        table.Duel.Game.Wait(1);
        Assert.Same(chat.input.Node, table.Duel.Game.Program.Tree.Events.Focus.Selected);
    }

    [Fact]
    public void The_chat_awaits_letters_also_after_a_click_on_the_table()
    {
        var chat = table.Duel.Game.Program.ui_.chatPanel;
        chat.Show(takeOver: true);
        table.Duel.Game.Wait(1);
        table.Play("mine0");
        table.Duel.Game.User.Type("Good luck");
        table.Duel.Step();
        Assert.Equal("Good luck", chat.GetInputFieldText());
        table.Play("mine0, @Enter");
        Assert.Equal((true, ""), (chat.showing, chat.GetInputFieldText()));
    }

    /// <summary>What is typed next would press the keys of the table.</summary>
    [Fact]
    public void A_double_click_on_Send_leaves_the_chat_open()
    {
        var chat = table.Duel.Game.Program.ui_.chatPanel;
        chat.Show(takeOver: true);
        table.Duel.Game.Wait(1);
        chat.input.Text = "Good luck";
        for (var click = 0; click < 2; click++) chat.OnSend();
        table.Duel.Game.Wait(1);
        Assert.Equal((true, true), (chat.showing, chat.input.IsEditing));
        chat.input.Text = " ";
        chat.OnSend();
        Assert.False(chat.showing);
    }

    [Fact]
    public void No_popup_opens_behind_the_recording_backdrop()
    {
        Package[] messages = [Package.Of(new SelectYesNo(Me, 31)), Package.Of(new ConfirmCards(Me, Listed(Hand(0), Hand(1), Hand(2), Grave(0))))];
        foreach (var message in messages)
        {
            table.Play("@G");
            Assert.True(table.Duel.Core.greenOn);
            table.Duel.Core.AddPackage(message);
            table.Duel.Game.Wait(1);
            Assert.False(table.Duel.Core.greenOn);
            table.Play("@Enter");
        }
    }

    [Fact]
    public void A_question_waits_until_a_large_card_is_closed()
    {
        table.Play("~mine0");
        table.Duel.Core.AddPackage(Package.Of(new SelectYesNo(Me, 31)));
        table.Duel.Game.Wait(1);
        table.Play("@Enter");
        Assert.Equal(NoAnswer, table.TakeAnswers());
        table.Play("back, @Enter");
        Assert.Equal("01000000", table.TakeAnswers());
    }

    [Fact]
    public void A_long_question_stands_clear_of_the_cards()
    {
        var question = string.Join(' ', Enumerable.Repeat("question", 30));
        table.Duel.Hud.ShowPopupSelectCard(new CardPrompt(question, new CountSelection([.. table.Duel.State.Cards.Take(3)], 1, 1), () => { }));
        table.Duel.Game.Wait(1);
        var popup = (PopupDuelSelectCard)table.Duel.Hud.currentPopup!;
        var (title, cards) = (popup.title!.Rect!, popup.scrollView.Rect!);
        Assert.True(popup.title.Layout.Size.Y <= title.Height + 1);
        Assert.True(title.ToScreen(title.Area.Min)!.Value.Y >= cards.ToScreen(cards.Area.Max)!.Value.Y - 1);
        table.Duel.Hud.ShowPopupPhase([DuelPhase.End], null, question);
        table.Duel.Game.Wait(1);
        Assert.True(table.Duel.Hud.currentPopup!.title is { } asked && asked.Layout.Size.Y <= asked.Rect!.Height + 1);
    }

    [Fact]
    public void The_question_at_the_end_of_a_turn_leads_back_and_an_unused_effect_raises_it_only_once()
    {
        var button = table.Duel.Session.Stage.PhaseButton!;
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, Effects = [new(Code, Mine(1), 0)], CanEndTurn = true }));
        table.Duel.Game.Wait(1);
        Assert.Null(button.Suggested);
        table.Play("end");
        table.Duel.Hud.CardDescription.Hide();
        table.Duel.Game.User.MovePointer(table.PixelOf("mine1"));
        table.Duel.Game.Wait(0.5);
        Assert.True(table.Duel.Hud.CardDescription.showing); // the card that the question names can be read
        table.Play("@Enter");
        Assert.Equal(DuelPhase.End, button.Suggested);
        table.Play("end");
        Assert.Equal("07000000", table.TakeAnswers());
    }

    [Theory, InlineData("mine1"), InlineData("theirs0"), InlineData("spell1")]
    public void The_zone_under_the_pointer_lights_up_with_and_without_a_card(string zone)
    {
        table.Duel.Game.User.MovePointer(table.PixelOf(zone));
        table.Duel.Game.Wait(0.1);
        Assert.Single(table.Duel.Session.Controls.Places, place => place.IsHovered);
    }

    [Fact]
    public void A_click_into_the_spell_row_moves_the_hand_off_it_until_the_hand_or_another_row_is_wanted()
    {
        foreach (var (clicked, isAside) in new[] { ("spell1", true), ("hand0", false), ("spell1", true), ("mine0", false) })
        {
            table.Play(clicked);
            Assert.Equal(isAside, table.Duel.Session.Table.HideMyHandCard);
        }
        Config.Set(ClientOptions.AutoPlace, false);
        table.Duel.Send(new SelectPlace(Me, 1, ~0x600));
        table.Play("theirs0"); // a look at a card leaves the offered zones in sight
        Assert.True(table.Duel.Session.Table.HideMyHandCard);
    }

    [Fact]
    public void The_hand_comes_back_from_below_the_spell_row_with_a_new_turn_and_an_answer()
    {
        table.Play("spell1");
        table.Duel.Send(new NewTurn(Me));
        table.Duel.CatchUp();
        Assert.False(table.Duel.Session.Table.HideMyHandCard);
        Check((Battle, "spell1, next", "02000000"));
        Assert.False(table.Duel.Session.Table.HideMyHandCard);
    }

    [Fact]
    public void Both_scales_offer_the_pendulum_summon()
    {
        var code = CardsManager.AnnounceSearch("", [1]).First(card => card.HasType(CardType.Pendulum)).Id;
        CardPlace[] scales = [new(Me, CardLocation.SpellZone, 0, CardPosition.FaceUpAttack), new(Me, CardLocation.SpellZone, 4, CardPosition.FaceUpAttack)];
        foreach (var place in scales) table.Duel.Send(new Move(code, new CardPlace(Me, CardLocation.Deck, 0), place, 0));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, SpecialSummons = [new(code, scales[0])], CanEndTurn = true }));
        table.Duel.Game.Wait(1);
        var offers = table.Duel.Session.Cards.SelectMany(card => card.buttons, (card, button) => (card.p.sequence, button.type, button.response[0]));
        Assert.Equal([(0, ButtonType.PenSummon, 1), (4, ButtonType.PenSummon, 1)], offers.OrderBy(offer => offer.sequence));
    }

    [Fact]
    public void Tiles_of_the_card_popup_mark_tuners_and_pendulum_scales()
    {
        var all = CardsManager.AnnounceSearch("", [1]);
        var tuner = all.First(card => card.HasType(CardType.Tuner) && !card.HasType(CardType.Pendulum));
        var pendulum = all.First(card => card.HasType(CardType.Pendulum) && !card.HasType(CardType.Tuner));
        table.Duel.Core.AddPackage(Package.Of(new SelectCard(Me, false, 1, 1, [new(tuner.Id, Grave(0)), new(pendulum.Id, Grave(1))])));
        table.Play("Tile0");
        var marks = table.Duel.Hud.currentPopup!.Node.GetInChildren<PopupDuelSelectCardItem>()
            .Select(tile => (tile.tunerIcon.Node.Active, tile.scalePlate.Active ? tile.textPendulum.Text : ""));
        Assert.Equal([(true, ""), (false, $"{pendulum.LScale}")], marks);
    }

    [Fact]
    public void The_card_popup_says_whose_pile_a_card_is_in()
    {
        var theirs = new CardPlace(Rival, CardLocation.Grave, 0);
        table.Duel.Send(new Move(Code, new CardPlace(Rival, CardLocation.Deck, 0), theirs, 0));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectCard(Me, false, 1, 1, Placed(Grave(0), theirs))));
        table.Play("Tile0");
        var heads = table.Duel.Hud.currentPopup!.Node.GetInChildren<PopupDuelSelectCardItem>().Select(tile => tile.head.Text);
        Assert.Equal(["Graveyard", "Opponent's Graveyard"], heads);
    }

    [Fact]
    public void The_table_is_played_by_keys_alone()
    {
        var idle = Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1)), MonsterSets = Listed(Hand(1)), CanEndTurn = true });
        var pile = Package.Of(new SelectIdleCmd { Player = Me, SpecialSummons = Listed(Grave(0)) });
        Check(
            (idle, "@Down, @Enter, @Enter", "00000000"), // the first direction only brings the cursor
            (idle, "@Enter, back, @Right, @Enter, @Right, @Enter", "03000000"),
            (pile, "@Enter, @Enter, @Enter", "01000000"),
            (Package.Of(new SelectIdleCmd { Player = Me, CanEndTurn = true }), "@Enter", "07000000"),
            (Package.Of(new SelectIdleCmd { Player = Me, PositionChanges = Listed(Mine(0)), CanEnterBattlePhase = true }), "@Enter", "06000000"),
            (Package.Of(new SelectCard(Me, false, 2, 2, Placed(Mine(0), Mine(1), Mine(2)))), "@Enter, @Enter, @Enter, @Enter", "020001"),
            (Package.Of(new SelectCard(Me, false, 2, 2, Placed(Mine(0), Mine(1), Mine(2)))), "@Enter, @Enter, @Right, @Enter, @Enter", "020002"),
            (Package.Of(new SelectCard(Me, false, 1, 1, Placed(Hand(0), Grave(0)))), "@Right, @Enter, @Down, @Enter", "0101"),
            (Package.Of(new SelectCard(Me, true, 1, 1, Placed(Hand(0), Hand(1), Hand(2), Grave(0)))), "@Right, @Enter, @Enter", "0101"),
            (Package.Of(new SelectCard(Me, true, 1, 1, Placed(Hand(0), Hand(1), Hand(2), Grave(0)))), "@Enter, @Up, @Left, @Left, @Down, @Enter", "0100"),
            (Package.Of(new SelectCard(Me, true, 2, 3, Placed(Hand(0), Hand(1), Hand(2), Grave(0)))), "@Enter, @Enter, @Enter", "020001"),
            (Package.Of(new SelectCard(Me, true, 1, 3, Placed(Hand(0), Hand(1), Hand(2)))), "@Enter, @Enter", "0100"),
            (Package.Of(new SelectCard(Me, false, 1, 1, Placed([.. Enumerable.Repeat(Grave(0), 9)]))), "@Right, @Enter, @Enter", "0101"), // in two rows
            (Package.Of(new SelectDisfield(Me, 1, ~0b11000)), "@Right, @Enter", "010404"),
            (Package.Of(new SelectDisfield(Me, 2, ~0b11000)), "@Enter, @Enter", "010403010404"),
            (Package.Of(new SelectCounter(Me, 1, 3, [new(Code, Mine(0), 2), new(Code, Mine(1), 2)])),
                string.Join(", ", Enumerable.Repeat("@Enter", 6)), "02000100"),
            (Package.Of(new SelectYesNo(Me, 31)), "@Enter", "01000000"),
            (idle, "hand1, Set", "03000000"));
        Assert.False(table.Duel.Session.Controls.Cursor.IsShown);
    }

    [Fact]
    public void Keys_choose_several_cards_beside_a_list_that_is_locked_open()
    {
        var list = table.Duel.Hud.CardList;
        list.Show(table.Duel.State.Cards.GCS_GetLocationCards(0, CardLocation.Extra), CardLocation.Extra, 0);
        list.tools.ToggleLock();
        Check(
            (Package.Of(new SelectIdleCmd { Player = Me, CanEndTurn = true }), "@Down, @Enter", "07000000"), // from here on, the keys lead
            (Package.Of(new SelectCard(Me, false, 2, 2, Placed(Mine(0), Mine(1), Mine(2)))), "@Enter, @Enter, @Enter, @Enter", "020001"),
            (Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true }), "@Enter, back, @Enter, @Enter", "00000000"));
    }

    [Fact]
    public void Enter_goes_on_where_the_mouse_has_begun()
    {
        var idle = Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1)), MonsterSets = Listed(Hand(1)), CanEndTurn = true });
        var cards = Package.Of(new SelectCard(Me, false, 1, 2, Placed(Mine(0), Mine(1), Mine(2))));
        var pile = Package.Of(new SelectIdleCmd { Player = Me, SpecialSummons = Listed(Grave(0)) });
        RoomServant.Origin = RoomOrigin.Solo;
        Check(
            (idle, "hand0, @Enter", "00000000"),
            (idle, "hand1, @Enter, @Right, @Enter", "03000000"),
            (idle, "hand1, @Right, back, @Enter, @Right, @Enter", "03000000"), // back leads to the card that was clicked
            (pile, "grave, @Enter, @Enter", "01000000"),
            (pile, "grave, Item(Clone), @Right, back, @Enter, @Enter", "01000000"), // the lower card of the open list
            (cards, "mine1, @Enter, @Enter", "0101"),
            (cards, "mine1, Choose, @Enter", "0101"));
        table.Play("theirs0, @Enter");
        Assert.False(table.Duel.Game.Program.ui_.chatPanel.showing); // nobody would read a line
    }

    [Theory, InlineData("hand0"), InlineData("hand1")]
    public void Lines_for_another_person_play_no_card(string clicked)
    {
        RoomServant.Origin = RoomOrigin.Remote;
        table.Duel.Core.AddPackage(
            Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1)), MonsterSets = Listed(Hand(1)), CanEndTurn = true }));
        table.Play(clicked);
        var chat = table.Duel.Game.Program.ui_.chatPanel;
        foreach (var line in (string[])["Hello", "Good", "luck"])
        {
            if (line == "luck") table.Play(clicked);
            table.Play("@Enter"); // also before the next line
            table.Duel.Game.User.Type(line);
            table.Duel.Game.Wait(1);
            Assert.Equal(line, chat.GetInputFieldText());
            table.Play("@Enter");
            Assert.Equal("", chat.GetInputFieldText());
        }
        table.Play("back, @Enter");
        Assert.Equal((true, NoAnswer), (chat.showing, table.TakeAnswers()));
    }

    [Fact]
    public void Who_has_answered_another_person_by_Enter_still_writes_with_it()
    {
        RoomServant.Origin = RoomOrigin.Remote;
        table.Duel.Core.AddPackage(Package.Of(new SelectYesNo(Me, 31)));
        table.Play("@Enter");
        Assert.Equal("01000000", table.TakeAnswers());
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true }));
        table.Play("@Enter, @Enter, @Enter");
        Assert.Equal((true, NoAnswer), (table.Duel.Game.Program.ui_.chatPanel.showing, table.TakeAnswers()));
    }

    [Fact]
    public void A_held_key_stops_where_an_open_pile_ends()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, CanEndTurn = true }));
        table.Play("grave, @Right, @Right, @Up, @Up"); // past the phase buttons and the button below the list, to its first card
        Assert.True(IsInList());
        table.Duel.Game.User.SetKey(Key.Down, true);
        table.Duel.Game.Wait(3);
        Assert.True(IsInList());
        table.Duel.Game.User.SetKey(Key.Down, false);
        table.Play("@Down");
        Assert.False(IsInList());

        bool IsInList() => table.Duel.Session.Controls.Cursor.Stop?.Get<CardListItem>() is not null;
    }

    [Fact]
    public void Who_tosses_a_coin_is_not_asked_for_an_effect()
    {
        const int threeCups = 218000;
        table.Duel.Send(new Chaining(threeCups, Hand(0), Hand(0), threeCups * 16 + 2, 1));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectOption(Me, [threeCups * 16, threeCups * 16 + 1])));
        table.Duel.Game.Wait(1);
        Assert.Equal("Three Cups and a Pea: Call the coin", table.Duel.Hud.currentPopup!.title!.Text);
    }

    [Fact]
    public void Enter_turns_a_monster_that_glows_before_it_goes_on_to_battle()
    {
        table.Duel.Send(new PosChange(Code, Mine(0), CardPosition.FaceUpDefence));
        table.Duel.CatchUp();
        var idle = Package.Of(new SelectIdleCmd { Player = Me, PositionChanges = Listed(Mine(0)), CanEnterBattlePhase = true });
        Check((idle, "@Down, @Enter, @Enter", "02000000"));
    }

    [Fact]
    public void Enter_chooses_all_monsters_that_can_be_summoned_together()
    {
        const int selectToSummon = 509, selectToBanish = 503;
        Check((Package.Of(new SelectIdleCmd { Player = Me, CanEndTurn = true }), "@Down, @Enter", "07000000")); // from here on, the keys lead
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToSummon));
        Check((Package.Of(new SelectCard(Me, false, 1, 2, Placed(Hand(0), Hand(1), Hand(2)))), "@Enter, @Enter, @Enter", "020001"));

        // What is to go is rather the opponent's
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToBanish));
        CardPlace[] theirs = [new(Rival, CardLocation.Grave, 0), new(Rival, CardLocation.Grave, 1)];
        Check((Package.Of(new SelectCard(Me, false, 1, 3, Placed([Grave(0), .. theirs]))), "@Enter, @Enter, @Enter", "020102"));
    }

    [Fact]
    public void An_attack_that_is_dragged_is_not_declared_when_another_window_comes_up()
    {
        var user = table.Duel.Game.User;
        table.Duel.Core.AddPackage(Battle);
        table.Duel.Game.Wait(1);
        user.MovePointer(table.PixelOf("mine0"));
        table.Duel.Step();
        user.SetMouse(MouseButton.Left, true);
        table.Duel.Step();
        user.MovePointer(table.PixelOf("theirs1"));
        table.Duel.Step();
        table.Duel.Step();
        Assert.Equal(DragToAttack.State.Dragging, table.Duel.Session.Controls.Drag.state);
        user.ReleaseAll();
        Assert.Equal("", table.TakeAnswers());
    }

    [Fact]
    public void Keys_begin_on_the_card_that_players_would_choose()
    {
        const int selectToDestroy = 502, selectToBanish = 503, selectToTribute = 531, selectToAttack = 549;
        var token = new Card { Id = Code, Type = (int)(CardType.Monster | CardType.Token) };
        table.Duel.Session.Cards.GCS_Get(table.Duel.Session.Setup.ToGps(Theirs(0)))!.SetData(token);
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToDestroy));
        Check((Package.Of(new SelectCard(Me, false, 1, 1, Placed(Mine(0), Theirs(0), Theirs(1)))), "@Down, @Enter, @Enter", "0102"));

        var theirGrave = new CardPlace(Rival, CardLocation.Grave, 0);
        table.Duel.Send(new Move(Code, new CardPlace(Rival, CardLocation.Deck, 0), theirGrave, 0));
        table.Duel.CatchUp();
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToBanish));
        Check((Package.Of(new SelectCard(Me, false, 1, 1, Placed(Grave(0), theirGrave))), "@Enter, @Enter", "0101"));

        (CardPlace, int, int)[] monsters =
        [
            (Hand(0), 4, 700), (Hand(1), 5, 2500), (Hand(2), 4, 2100), (Mine(1), 4, 2000), (Theirs(0), 4, 900), (Theirs(1), 4, 1900), (Theirs(2), 4, 2200),
        ];
        foreach (var (place, level, attack) in monsters)
            table.Duel.Session.Cards.GCS_Get(table.Duel.Session.Setup.ToGps(place))!.SetData(new Card { Id = Code, Level = level, Attack = attack });
        Check((Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1), Hand(2)) }), "@Enter, @Enter", "00000200")); // without a tribute
        Check((Battle, "mine1, Attack", "01000100"));
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToAttack));
        Check((Package.Of(new SelectCard(Me, false, 1, 1, Placed(Theirs(0), Theirs(1), Theirs(2)))), "@Down, @Enter, @Enter", "0101"));

        table.Duel.Send(new PosChange(Code, Theirs(0), CardPosition.FaceDownDefence));
        table.Duel.Send(new PosChange(Code, Theirs(2), CardPosition.FaceUpDefence)); // with 0 DEF
        table.Duel.CatchUp();
        Check((Battle, "mine1, Attack", "01000100"));
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToAttack));
        Check((Package.Of(new SelectCard(Me, false, 1, 1, Placed(Theirs(0), Theirs(2)))), "@Down, @Enter, @Enter", "0101"));

        table.Duel.Session.Cards.GCS_Get(table.Duel.Session.Setup.ToGps(Mine(0)))!.SetData(new Card { Id = Code, Attack = 2700 });
        table.Duel.Send(new Hint(HintKind.Select, Me, selectToTribute));
        Check((Package.Of(new SelectTribute(Me, true, 1, 1, [new(Code, Mine(0), 1), new(Code, Mine(1), 1)])), "@Enter, @Enter", "0101"));
    }

    [Fact]
    public void Keys_return_to_the_card_whose_command_was_called_off()
    {
        var targets = Package.Of(new SelectCard(Me, cancelable: true, 1, 1, Placed(Theirs(0), Theirs(1))));
        var idle = Package.Of(new SelectIdleCmd { Player = Me, SpecialSummons = Listed(Grave(0)), Summons = Listed(Hand(0)), CanEnterBattlePhase = true });
        Check(
            (Battle, "mine1, Attack", "01000100"),
            (targets, "@Right, back", None),
            (Battle, "@Enter, @Enter", "01000100"),
            (targets, "@Enter, @Enter", "0100"),
            (idle, "grave, Special Summon, @Enter", "01000000"),
            (targets, "@Right, back", None),
            (idle, "@Enter, @Enter, @Enter", "01000000"));
    }

    [Fact]
    public void A_card_without_actions_says_so_and_leaves_the_way_back_to_the_menu()
    {
        table.Duel.Send(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true });
        table.Play("@Right, @Right, @Enter");
        Assert.Contains(table.Duel.Game.Notices, notice => notice.Contains("can't be used now"));
        table.Play("back");
        WaitUntil(() => table.Duel.Game.Program.currentSubServant is not null, table.Duel.Step);
    }

    [Fact]
    public void Escape_opens_the_menu_as_long_as_no_counter_is_chosen()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectCounter(Me, 1, 3, [new(Code, Mine(0), 2), new(Code, Mine(1), 2)])));
        table.Play("mine0, Choose, back");
        Assert.Null(table.Duel.Game.Program.currentSubServant);
        table.Play("back");
        WaitUntil(() => table.Duel.Game.Program.currentSubServant is not null, table.Duel.Step);
    }

    [Fact]
    public void The_pad_opens_the_menu_over_a_question_that_is_still_there_afterwards()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectYesNo(Me, 31)));
        table.Duel.Game.Wait(1);
        Press(PadButton.Start);
        var game = table.Duel.Game.Program;
        WaitUntil(() => game.currentSubServant is { } menu && menu.NeedResponseInput(), table.Duel.Step);
        game.CloseSubServant(game.setting);
        table.Play("Yes");
        Assert.Equal("01000000", table.TakeAnswers());
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.4)]
    public void A_double_click_on_an_action_leaves_its_choice_open(double pause)
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, Effects = [new(Code, Mine(1), 30), new(Code, Mine(1), 31)] }));
        table.Play("mine1");
        table.Duel.Game.Wait(0.4);
        var user = table.Duel.Game.User;
        user.MovePointer(table.PixelOf("Activate Effect"));
        foreach (var isDown in (bool[])[true, false, true, false])
        {
            user.SetMouse(MouseButton.Left, isDown);
            table.Duel.Game.Wait(isDown ? 0.05 : pause);
        }
        table.Play("Attack the player directly?");
        Assert.Equal("05000100", table.TakeAnswers());
    }

    [Fact]
    public void Keys_go_on_with_this_turn_when_the_log_closes()
    {
        var idle = new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true };
        Check(
            (Package.Of(new SelectIdleCmd { Player = Me, CanEndTurn = true }), "@Down, @Enter", "07000000"),
            (Package.Of(idle), "@Tab, @Space, @Right, @Tab, @Enter, @Enter", "00000000"));
    }

    [Theory]
    [InlineData("@Tab")]
    [InlineData("@Tab, @Right")] // the keys lead
    public void Escape_closes_the_log_before_it_opens_the_menu(string steps)
    {
        table.Duel.Send(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true });
        table.Play($"{steps}, ~hand0");
        Assert.True(table.Duel.Hud.DuelLog.showing); // the pointer plays beside it
        table.Play("back, back");
        Assert.False(table.Duel.Hud.DuelLog.showing);
        table.Play("back");
        WaitUntil(() => table.Duel.Game.Program.currentSubServant is not null, table.Duel.Step);
    }

    [Fact]
    public void The_right_button_takes_back_before_it_shows_a_card()
    {
        var declined = Package.Of(new SelectCard(Me, cancelable: true, 1, 1, Placed(Mine(0), Mine(1))));
        Check((declined, "mine0, ~mine1, ~mine1", None), (declined, "mine0, back, back", None));
        table.Duel.Send(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true });
        table.Play("hand0, ~hand0");
        Assert.False(IsCardLarge());
        table.Play("~hand0");
        Assert.True(IsCardLarge());

        bool IsCardLarge() => table.Duel.Game.Program.Tree.Root.GetInChildren<CardInfoDetail>().Any();
    }

    [Fact]
    public void The_right_button_shows_the_card_that_the_mouse_has_reached_in_the_same_frame()
    {
        table.Duel.Send(new SelectIdleCmd { Player = Me, CanEndTurn = true });
        table.Duel.CatchUp();
        var user = table.Duel.Game.User;
        user.MovePointer(table.PixelOf("mine0"));
        user.SetMouse(MouseButton.Right, true);
        table.Duel.Step();
        Assert.NotEmpty(table.Duel.Game.Program.Tree.Root.GetInChildren<CardInfoDetail>());
    }

    [Fact]
    public void The_frame_of_the_keys_is_there_only_while_something_can_be_chosen()
    {
        table.Duel.Send(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0)), CanEndTurn = true });
        table.Play("@Right");
        Assert.True(IsFramed());
        table.Play("@Enter, @Enter");
        Assert.NotEqual(NoAnswer, table.TakeAnswers());
        Assert.False(IsFramed());
        table.Play("@Right"); // looks around meanwhile
        Assert.True(IsFramed());

        bool IsFramed() => table.Duel.Game.Program.ui_.duelButton.Subtree().Any(node => node is { Name: "Cursor", ActiveInTree: true });
    }

    [Fact]
    public void The_phase_plate_is_gone_while_a_popup_covers_a_part_of_it()
    {
        table.Duel.Send(new SelectIdleCmd { Player = Me, Effects = [new(Code, Mine(1), 30)], CanEndTurn = true });
        table.Play("end");
        table.Duel.Game.Wait(0.4);
        var plate = table.Duel.Session.Stage.PhaseButton!.Node;
        Assert.False(plate.Active);
        table.Play("back");
        table.Duel.Game.Wait(0.4);
        Assert.True(plate.Active);
    }

    [Fact]
    public void The_buttons_of_a_monster_cover_neither_the_phase_plate_nor_the_hint()
    {
        CardPlace[] zones = [.. Enumerable.Range(0, 5).Select(Mine)];
        foreach (var zone in zones[3..]) table.Duel.Send(new Move(Code, new CardPlace(Me, CardLocation.Deck, 0, CardPosition.FaceDownAttack), zone, 0));
        table.Duel.Send(new SelectIdleCmd
        {
            Player = Me,
            PositionChanges = Listed(zones),
            Effects = [new(Code, Mine(1), 30), new(Code, Mine(2), 30)],
            CanEnterBattlePhase = true,
            CanEndTurn = true,
        });
        table.Duel.CatchUp();
        RectTransform[] texts = [table.Duel.Session.Stage.PhaseButton!.Node.GetInChildren<Canvas>().Single().Rect!, table.Duel.Hud.Hint.Plate];
        for (var zone = 0; zone < zones.Length; zone++)
        {
            table.Play($"mine{zone}");
            table.Duel.Game.Wait(0.3);
            var buttons = table.Duel.Game.Program.ui_.duelButton.GetInChildren<DuelButton>().Where(button => button.showing).ToList();
            Assert.Equal(zone is 1 or 2 ? 2 : 1, buttons.Count);
            Assert.All(buttons, button => Assert.DoesNotContain(texts, text => AreaOf(button.Rect!).Overlaps(AreaOf(text))));
        }

        static Rect AreaOf(RectTransform shown)
        {
            var (min, max) = (shown.ToScreen(shown.Area.Min)!.Value, shown.ToScreen(shown.Area.Max)!.Value);
            return Rect.FromEdges(min.X, min.Y, max.X, max.Y);
        }
    }

    [Fact]
    public void A_dragged_attack_answers_its_target_prompt_or_backs_out()
    {
        var targets = Package.Of(new SelectCard(Me, cancelable: true, 1, 1, Placed(Theirs(0), Theirs(1))));
        Check(
            (Battle, "mine0>mine2, mine1>theirs1", "01000100"), (targets, "", "0101"),
            (Battle, "mine0>theirs2", "01000000"), (targets, "", None),
            (Battle, "mine0>theirs1", "01000000"), (Package.Of(new SelectYesNo(Me, 31)), "", "00000000"), (targets, "", "0101"),
            (Battle, "mine0, Attack", "01000000"), (targets, "theirs0, Choose", "0100"));
    }

    [Fact]
    public void A_name_that_no_card_has_is_asked_for_again()
    {
        table.Duel.Core.AddPackage(Package.Of(new AnnounceCard(Me, [Code, (int)Rules.FilterWord.IsCode])));
        table.Duel.Game.Wait(1);
        table.Play("theirs1"); // it awaits letters also after a look at the table
        table.Duel.Game.User.Type("No such card");
        table.Play("Search, Search, Confirm");
        Assert.Equal(Hex(Code), table.TakeAnswers());
        table.Play("@Tab"); // no letter any more
        Assert.True(table.Duel.Hud.DuelLog.showing);
    }

    [Fact]
    public void A_monster_that_is_dragged_back_to_its_place_is_not_clicked()
    {
        table.Duel.Core.AddPackage(Battle);
        table.Play("mine0>theirs0>mine0");
        Assert.Null(table.Duel.Session.Table.Selected);
        table.Play("mine0, Attack");
        Assert.Equal("01000000", table.TakeAnswers());
    }

    [Fact]
    public void Questions_are_answered_in_popups()
    {
        Check(
            (Package.Of(new SelectYesNo(Me, 31)), "back, back, Yes", "01000000"),
            (Package.Of(new SelectYesNo(Me, 31)), "No", "00000000"),
            (Package.Of(new SelectEffectYn(Me, Code, Mine(0), 0)), "Yes", "01000000"),
            (Package.Of(new SelectEffectYn(Me, Code, Mine(4), 221)), "No", "00000000"), // a card that the table does not have
            (Package.Of(new SelectOption(Me, [30])), "", "00000000"),
            (Package.Of(new SelectOption(Me, [30, 0])), "Activate Effect", "01000000"),
            (Package.Of(new SelectPosition(Me, Code, CardPosition.FaceUpDefence)), "", "04000000"),
            (Package.Of(new SelectPosition(Me, Code, (CardPosition)3)), "FaceUpAttack", "01000000"),
            (Package.Of(new SelectPosition(Me, Code, (CardPosition)15)), "FaceDownDefence", "08000000"),
            (Package.Of(new AnnounceNumber(Me, [31, 53, 77])), "53", "01000000"),
            (Package.Of(new AnnounceRace(Me, 1, (global::ArcanSharp.KelWrapper.Enums.CardRace)0x21)), Text(1025), "20000000"),
            (Package.Of(new AnnounceAttrib(Me, 2, (global::ArcanSharp.KelWrapper.Enums.CardAttribute)0x0F)), $"{Text(1010)}, {Text(1012)}", "05000000"),
            (Package.Of(new AnnounceCard(Me, [Code, (int)Rules.FilterWord.IsCode])), "Search, Cancel, Search, back, Search, Confirm", Hex(Code)));
        Assert.DoesNotContain(table.Duel.Session.Cards, card => card.IsTemporary);

        static string Text(int number) => Data.StringHelper.GetUnsafe(number);
    }

    [Fact]
    public void Monsters_of_one_name_that_come_together_are_counted()
    {
        var titles = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            if (i == 2) table.Duel.Send(new Move(Code, Hand(0), Grave(0), 0));
            table.Duel.Send(new SelectPosition(Me, Code, CardPosition.FaceUp));
            table.Duel.CatchUp();
            titles.Add(((PopupDuelPosition)table.Duel.Hud.currentPopup!).title!.Text);
            table.Duel.Session.SendReturn(1);
        }
        Assert.Equal([false, true, false], titles.Select(title => title.Contains(" (2): ", StringComparison.Ordinal)));
    }

    [Fact]
    public void Back_puts_every_question_aside_and_brings_it_back()
    {
        var (hand, grave) = (Hand(0), Grave(0));
        table.Duel.Send(new Chaining(Code, Theirs(0), Theirs(0), 0, 1)); // whatever is asked now, the player has not begun it
        table.Duel.CatchUp();
        Package[] questions =
        [
            Package.Of(new SelectYesNo(Me, 31)),
            Package.Of(new SelectEffectYn(Me, Code, Mine(0), 0)),
            Package.Of(new SelectOption(Me, [30, 31])),
            Package.Of(new SelectPosition(Me, Code, (CardPosition)15)),
            Package.Of(new SelectChain(Me, 1, 0, 0, [new(false, Code, Mine(0), 30)])),
            Package.Of(new SelectChain(Me, 1, 0, 0, [new(true, Code, Mine(0), 30), new(true, Code, Mine(1), 30)])),
            Package.Of(new SelectCard(Me, true, 1, 1, Placed(hand, grave))),
            Package.Of(new SelectUnselect(Me, true, false, 1, 2, Placed(hand, grave), Placed(Mine(1)))),
            Package.Of(new SelectTribute(Me, true, 1, 1, [new(Code, hand, 1), new(Code, Mine(1), 1)])),
            Package.Of(new SelectSum(true, Me, 7, 1, 3, [], [new(Code, Mine(1), 4), new(Code, hand, 3), new(Code, grave, 3)])),
            Package.Of(new SelectCounter(Me, 1, 2, [new(Code, grave, 1), new(Code, Mine(1), 2)])),
            Package.Of(new SortCard(Me, Listed(hand, grave))),
            Package.Of(new AnnounceNumber(Me, [31, 53])),
            Package.Of(new AnnounceRace(Me, 1, (global::ArcanSharp.KelWrapper.Enums.CardRace)0x21)),
            Package.Of(new AnnounceAttrib(Me, 2, (global::ArcanSharp.KelWrapper.Enums.CardAttribute)0x0F)),
            Package.Of(new AnnounceCard(Me, [Code, (int)Rules.FilterWord.IsCode])),
        ];
        foreach (var question in questions)
        {
            table.Duel.Core.AddPackage(question);
            table.Duel.Game.Wait(1);
            var popup = table.Duel.Hud.currentPopup!;
            foreach (var back in (Action[])[() => table.Play("back"), () => table.Play("~theirs1"), () => Press(PadButton.East)])
            {
                foreach (var isAside in (bool[])[true, false])
                {
                    back();
                    table.Duel.Game.Wait(0.5);
                    Assert.True(popup.hided == isAside && !popup.IsClosing, $"{question.Id}");
                }
            }
            Assert.Equal(NoAnswer, table.TakeAnswers());
            table.Duel.Session.SendReturn(0);
            table.TakeAnswers();
        }
    }

    [Fact]
    public void A_question_that_was_put_aside_while_it_rose_comes_back()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectYesNo(Me, 31)));
        WaitUntil(() => table.Duel.Hud.currentPopup is not null, table.Duel.Step);
        foreach (var isAside in (bool[])[true, false])
        {
            Press(PadButton.East);
            table.Duel.Game.Wait(0.5);
            Assert.Equal(isAside, table.Duel.Hud.currentPopup!.hided);
        }
    }

    [Fact]
    public void Enter_just_as_a_question_appears_does_not_answer_it()
    {
        Package[] questions =
        [
            Package.Of(new SelectYesNo(Me, 31)), Package.Of(new SelectChain(Me, 1, 0, 0, [new(false, Code, Mine(0), 30)])),
            Package.Of(new SelectIdleCmd { Player = Me, CanEndTurn = true }), Package.Of(new SelectDisfield(Me, 1, ~0b11000)),
            Package.Of(new SelectUnselect(Me, true, false, 1, 2, Placed(Mine(0)), Placed(Mine(1)))),
        ];
        table.Play("@Right"); // the keys lead
        foreach (var question in questions)
        {
            table.Duel.Core.AddPackage(question);
            WaitUntil(() => table.Duel.Session.IsPromptOpen, table.Duel.Step);
            table.Duel.Step();
            table.Duel.Game.Press(Key.Enter);
            Assert.Equal(NoAnswer, table.TakeAnswers());
            table.Play("@Enter");
            Assert.NotEqual(NoAnswer, table.TakeAnswers());
        }
    }

    [Fact]
    public void After_a_look_at_the_table_Enter_still_answers()
    {
        foreach (var look in (string[])["back, back", "~theirs1, ~theirs1", "theirs1", "@Tab"])
        {
            table.Duel.Send(new SelectYesNo(Me, 31));
            table.Play(look);
            Assert.Equal(NoAnswer, table.TakeAnswers());
            Assert.Equal(look == "@Tab", table.Duel.Hud.DuelLog.showing);
            table.Play("@Enter");
            Assert.Equal("01000000", table.TakeAnswers());
        }
    }

    [Fact]
    public void Chains_are_asked_by_the_timing_mode()
    {
        var (trap, forced) = (new ListedChainEffect(false, Code, Mine(0), 30), new ListedChainEffect(true, Code, Mine(1), 31));
        var trigger = new ListedChainEffect(false, Code, Mine(0), 30, isTrigger: true);
        Check(
            (Chain(0, trap), "", None),
            (Chain(1), "", None),
            (Chain(1, trap), "Activate", "00000000"),
            (Chain(1, trap), "Pass", None),
            (Chain(1, trap), "@Enter", None),
            (Chain(1, trigger), "@Enter", "00000000"),
            (Chain(1, trap, trap with { Place = Hand(0) }), "Tile1, Activate", "01000000"),
            (Chain(1, trap, trap with { Description = 31 }), "Activate, Attack the player directly?", "01000000"),
            (Chain(0, forced), "", "00000000"),
            (Chain(0, trap, forced), "back, back, Tile1, Activate", "01000000"));
        table.Duel.Session.chainCondition = KelCore.ChainCondition.All;
        Check((Chain(0, trap), "back, back, @S, Pass", None)); // the way back shows the table and the question again, and S ends such questions
        Config.Set(ClientOptions.DuelAutoAnswer, false);
        Check((Chain(1, trap), "", None), (Chain(0, forced), "Activate", "00000000"), (Chain(1, trigger), "Activate", "00000000"));

        static Package Chain(int special, params ListedChainEffect[] effects) => Package.Of(new SelectChain(Me, special, 0, 0, effects));
    }

    /// <summary>In a puzzle the player answers for both sides.</summary>
    [Theory]
    [InlineData(Me, "Answer your own card with")]
    [InlineData(Rival, "Activate “")]
    public void An_answer_to_the_own_card_is_called_one(int asked, string question)
    {
        table.Duel.Send(new Chaining(Code, Mine(0), Mine(0), 0, 1));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectChain(asked, 1, 0, 0, [new(false, Code, asked == Me ? Mine(1) : Theirs(1), 30)])));
        table.Duel.Game.Wait(1);
        var texts = table.Duel.Game.Program.Tree.Root.Subtree().Where(node => node.ActiveInTree).Select(node => node.Get<Label>()?.Text);
        Assert.Contains(texts, text => text?.Contains(question, StringComparison.Ordinal) == true);
    }

    [Fact]
    public void A_question_says_who_asks_and_what_is_saved_or_handed_over()
    {
        const int turnkey = 82633039, latchkey = 32061192, banish = 503, control = 520;
        var name = CardsManager.Get(Code).Name;
        var price = Package.Of(new SelectCard(Me, false, 1, 1, Placed(Mine(0), Mine(1))));
        table.Duel.Send(new Chaining(turnkey, Theirs(0), Theirs(0), 0, 1));
        Check(Code, Package.Of(new SelectEffectYn(Me, Code, Mine(1), 96)), $"“{name}” would be destroyed.\nUse “{name}” (Monster Zone)?", "Yes");
        Check(banish, price, $"{name}: Select what to banish", "mine0, Choose");
        table.Duel.Send(new Damage(Rival, 100));
        Check(banish, price, "Hollow Vigil Turnkey: Select what to banish", "mine0, Choose");
        Check(Code, Package.Of(new SelectYesNo(Me, 96)), $"“{name}” would be destroyed.\n", "Yes");
        Check(banish, price, $"{name}: Select what to banish", "mine0, Choose");
        Check(control, price, "Select what to hand over", "mine0, Choose");
        Check(control, Package.Of(new SelectCard(Me, false, 1, 1, Placed(Theirs(0), Theirs(1)))), "Select what to take control of", "theirs0, Choose");
        table.Duel.Send(new Damage(Rival, 100));
        table.Duel.Send(new Hint(HintKind.Card, Me, latchkey));
        Check(banish, price, "Quirlish Latchkey: Select what to banish", "mine0, Choose");

        void Check(int hint, Package prompt, string question, string answer)
        {
            table.Duel.Send(new Hint(HintKind.Select, Me, hint));
            table.Duel.CatchUp();
            table.Duel.Core.AddPackage(prompt);
            table.Duel.Game.Wait(1);
            var nodes = table.Duel.Game.Program.Tree.Root.Subtree().Where(node => node.ActiveInTree);
            Assert.Contains(nodes, node => node.Get<Label>()?.Text.ReplaceLineEndings("\n").Contains(question, StringComparison.Ordinal) == true);
            table.Play(answer);
        }
    }

    [Fact]
    public void A_card_whose_effects_were_left_does_not_ask_for_the_discard()
    {
        const int discard = 501;
        table.Duel.Core.AddPackage(
            Package.Of(new SelectIdleCmd { Player = Me, Effects = [new(Code, Mine(1), 30), new(Code, Mine(1), 31)], CanEndTurn = true }));
        table.Play("mine1, Activate Effect, Cancel, end, ButtonEnd");
        table.Duel.Send(new NewPhase(DuelPhase.End));
        table.Duel.Send(new Hint(HintKind.Select, Me, discard));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectCard(Me, false, 1, 2, Placed(Hand(0), Hand(1)))));
        table.Duel.Game.Wait(1);
        Assert.StartsWith("Your hand is too large", table.Duel.Hud.currentPopup!.title!.Text, StringComparison.Ordinal);
    }

    /// <summary>The question names the effect and keeps its targets marked, and the text of the card that is answered stays to be read.</summary>
    [Fact]
    public void A_question_tells_what_would_be_answered()
    {
        const int turnkey = 82633039;
        var effect = turnkey * 16 + 1;
        table.Duel.Send(new Move(Code, new CardPlace(Me, CardLocation.Deck, 0, CardPosition.FaceDownAttack), Spell(2), 0)); // the question lies over it
        table.Duel.Send(new Chaining(turnkey, Theirs(0), Theirs(0), effect, 1));
        table.Duel.Send(new BecomeTarget([Mine(2), Spell(2), Grave(0)]));
        table.Duel.Send(new Damage(Rival, 100)); // a price that is paid meanwhile
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectChain(Me, 1, 0, 0, [new(false, Code, Mine(1), 30)])));
        table.Duel.Game.Wait(1);
        var name = CardsManager.Get(Code).Name;
        var question = table.Duel.Hud.currentPopup!.title!.Text.ReplaceLineEndings("\n");
        Assert.Equal($"“Hollow Vigil Turnkey”: Destroy a face-up card (“{name}”, “{name}”).\nActivate “{name}” now?", question);
        Assert.Equal("Hollow Vigil Turnkey", table.Duel.Hud.CardDescription.Sheet.NameText.Text);
        Assert.Equal(3, Marks().Length);
        Assert.Contains(table.Duel.Session.Stage.PileOf(0, CardLocation.Grave)!.TopPosition, Marks()); // round the card that is seen there
        table.Play("Pass");
        Assert.Equal(None, table.TakeAnswers());
        Assert.Empty(Marks());

        Vector3[] Marks() =>
            [.. table.Duel.Session.Stage.Root.Subtree().Where(node => node.Name == "AnsweredTarget").Select(node => node.Transform.Position)];
    }

    [Theory]
    [InlineData(32061192, "“Quirlish Latchkey”: Banish a monster from their Deck.")]
    [InlineData(68304193, "“Veilthorn Outrider”: Banish from your Extra Deck.")] // "their" on the card
    public void The_name_of_an_opponents_effect_speaks_to_the_player(int code, string expected)
    {
        table.Duel.Send(new Chaining(code, Theirs(0), Theirs(0), code * 16, 1));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectChain(Me, 1, 0, 0, [new(false, Code, Mine(1), 30)])));
        table.Duel.Game.Wait(1);
        Assert.StartsWith(expected, table.Duel.Hud.currentPopup!.title!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_double_click_on_a_card_of_the_field_leaves_it_chosen()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectCard(Me, true, 1, 2, Placed(Mine(0), Mine(1), Mine(2)))));
        table.Play("mine0");
        var (session, card) = (table.Duel.Session, table.Duel.Session.Cards.GCS_Get(table.Duel.Session.Setup.ToGps(Mine(0)))!);
        for (var click = 0; click < 2; click++) session.Controls.Field.OnClick(card);
        Assert.True(session.Controls.Field.Prompt!.Selection.IsPicked(0));
        table.Play("mine0, mine1, mine1, OK"); // a later click takes it back
        Assert.Equal("0101", table.TakeAnswers());
    }

    [Fact]
    public void Cards_are_chosen_on_the_field_or_in_the_popup()
    {
        ListedTribute[] tributes = [new(Code, Mine(0), 1), new(Code, Mine(1), 2), new(Code, Mine(2), 1)];
        ListedSummand[] summands = [new(Code, Mine(1), 4), new(Code, Mine(2), 3), new(Code, Theirs(0), 6)];
        Check(
            (Cards(true, 1, 1, Mine(2)), "", "0100000000"),
            (Cards(false, 2, 2, Mine(2), Hand(0)), "", "020001"),
            (Cards(false, 1, 1, Deck(0), Deck(1)), "", "0100"), // copies of one card
            (Cards(false, 2, 2, Hand(0), Hand(1), Hand(2)), "", "020001"),
            (Cards(false, 1, 2, Theirs(1), Mine(0), Mine(1)), "mine0, Choose, mine0, mine1, Choose, OK", "0102"),
            (Cards(false, 2, 2, Theirs(1), Mine(0), Mine(1)), "mine1, Choose, theirs1, Choose", "020002"),
            (Cards(false, 2, 2, Theirs(1), Mine(0), Mine(1)), "mine1, mine1, theirs1, mine0, mine0", "020102"),
            (Cards(true, 1, 1, Mine(0), Mine(1)), "Cancel", None),
            (Cards(true, 1, 1, Mine(0), Mine(1)), "back", None), // the player has begun it
            (Cards(true, 1, 1, Mine(0), Hand(0)), "back", None),
            (Cards(false, 0, 1, Hand(0), Grave(0)), "OK", "00"),
            (Cards(false, 1, 1, Hand(0), Grave(0)), "OK, Tile0, Tile1, OK", "0101"),
            (Cards(false, 2, 2, Hand(0), Hand(1), Grave(0)), "Tile2, Tile0, Tile1, OK", "020002"),
            (Package.Of(new SelectTribute(Me, true, 2, 2, tributes)), "mine1, Choose, OK", "0101"),
            (Package.Of(new SelectSum(false, Me, 6, 1, 3, [new(Code, Mine(0), 2)], summands)), "mine0, mine1, Choose", "020000"),
            (Package.Of(new SelectSum(true, Me, 7, 1, 3, [], [.. summands, new(Code, Hand(0), 1)])), "Tile2, OK, Tile1, OK", "020102"),
            (Package.Of(new SelectSum(false, Me, 13, 1, 3, [], summands)), "", "03000102"),
            (Package.Of(new SelectUnselect(Me, true, false, 1, 2, Placed(Mine(0)), Placed(Mine(1)))), "OK", None),
            (Package.Of(new SelectUnselect(Me, false, false, 1, 2, Placed(Mine(0)), Placed(Mine(1)))), "mine1, Deselect", "0101"),
            (Package.Of(new SelectUnselect(Me, false, false, 1, 2, Placed(Mine(0)), Placed(Mine(1), Mine(2)))), "back", "0102"), // the last one first
            (Package.Of(new SelectUnselect(Me, false, false, 1, 1, Placed(Grave(0)), [])), "", "0100"),
            (Package.Of(new SelectUnselect(Me, true, false, 1, 1, Placed(Grave(0)), [])), "OK", None), // may be left alone
            (Package.Of(new SelectUnselect(Me, false, false, 2, 2, [], Placed(Mine(0)))), "mine0, Deselect", "0100"), // nothing goes with it
            (Package.Of(new SelectCounter(Me, 1, 2, [new(Code, Mine(0), 1), new(Code, Mine(1), 2)])),
                "mine0, Choose, Reset, mine1, Choose, mine1, Choose", "00000200"),
            (Package.Of(new SelectCounter(Me, 1, 2, [new(Code, Grave(0), 1), new(Code, Mine(1), 2)])), "Tile0, Reset, Tile1, Tile1, Confirm", "00000200"),
            (Package.Of(new SelectCounter(Me, 1, 2, [new(Code, Mine(0), 1), new(Code, Mine(1), 1)])), "", "01000100"), // all that there are
            (Package.Of(new SelectCounter(Me, 1, 2, [new(Code, Mine(0), 3)])), "", "0200"),
            (Package.Of(new AnnounceNumber(Me, [4])), "", "00000000"),
            (Package.Of(new SortCard(Me, Listed(Grave(0), Grave(1), Grave(1)))), "Tile1, Tile2, Tile0, Tile1, Tile1, OK", "010200"),
            (Package.Of(new SortChain(Me, Listed(Mine(0), Mine(1)))), "", None), // copies of one card
            (Package.Of(new SortChain(Me, Listed(Mine(0), Mine(0)))), "Tile1, Tile0, OK", "0100"), // two effects of one
            (Package.Of(new ConfirmCards(Me, Listed(Hand(0), Hand(1), Hand(2), Grave(0)))), "OK", NoAnswer));

        Package Cards(bool cancelable, int min, int max, params CardPlace[] places) => Package.Of(new SelectCard(Me, cancelable, min, max, Placed(places)));

        static CardPlace Deck(int index) => new(Me, CardLocation.Deck, index);
    }

    /// <summary>The engine takes material one by one, and tells after each what goes with it.</summary>
    [Fact]
    public void Cards_that_are_taken_one_by_one_are_chosen_together()
    {
        Check(
            (Step([Hand(0), Mine(0), Grave(0)]), "Tile0, OK, Tile2, OK", "0100"), // one is too few to go on
            (Step([Mine(0), Grave(0)], Hand(0)), "", "0101"),
            (Step([Hand(0), Mine(0), Grave(0)]), "Tile0, Tile2, OK", "0100"),
            (Step([Mine(0)], Hand(0)), "Tile0, OK", "0100"), // the second doesn't go with the first
            (Step([Hand(1)], Hand(0)), "Tile1, OK", "0101"), // a copy that was chosen can still be given back
            (Step([Hand(0), Mine(0), Grave(0)]), "Tile0, Tile1, Cancel", None),
            (Step([Mine(0), Grave(0)], Hand(0)), "Tile0, Tile2, OK", "0102")); // gives back the first

        Package Step(CardPlace[] offered, params CardPlace[] chosen) =>
            Package.Of(new SelectUnselect(Me, false, chosen.Length == 0, 2, 2, Placed(offered), Placed(chosen)));
    }

    /// <summary>Up to two of the cards are wanted.</summary>
    [Fact]
    public void Cards_that_are_taken_one_by_one_are_all_ticked_in_one_list()
    {
        Check(
            (Step([Hand(0), Grave(0), Grave(1)]), "Tile0, Tile2, OK", "0100"),
            (Step([Grave(0), Grave(1)], Hand(0)), "", "0101"),
            (Step([Hand(0), Grave(0), Grave(1)]), "Tile1, OK", "0101"),
            (Step([Hand(0), Grave(1)], Grave(0)), "", None), // one was enough
            (Step([Hand(0), Grave(0), Grave(1)]), "Tile0, Tile1, OK", "0100"),
            (Step([Grave(1)], Hand(0)), "Tile0, OK", "0100"), // the second doesn't go with the first
            (Step([Mine(0), Mine(1), Mine(2)]), "mine0, Choose", "0100"),
            (Step([Mine(1), Mine(2)], Mine(0)), "mine2, Choose", "0101")); // on the field each step is seen

        Package Step(CardPlace[] offered, params CardPlace[] chosen) =>
            Package.Of(new SelectUnselect(Me, chosen.Length > 0, chosen.Length == 0, 1, 2, Placed(offered), Placed(chosen)));
    }

    /// <summary>Some engines tell no total: each step is for one card.</summary>
    [Fact]
    public void A_step_for_one_card_does_not_end_the_choice()
    {
        Check(
            (Step([Hand(0), Grave(0)]), "Tile0, OK", "0100"),
            (Step([Grave(0)], Hand(0)), "Tile0, OK", "0100"));

        Package Step(CardPlace[] offered, params CardPlace[] chosen) =>
            Package.Of(new SelectUnselect(Me, chosen.Length > 0, chosen.Length == 0, 1, 1, Placed(offered), Placed(chosen)));
    }

    [Fact]
    public void A_click_just_before_its_prompt_opens_the_actions()
    {
        var prompt = Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1)), CanEndTurn = true });
        foreach (var (clicks, wait, opens) in new[] { ("hand0", 0, true), ("hand0, mine1", 0, false), ("hand0", 1.5, false) })
        {
            table.Play(clicks);
            table.Duel.Game.Wait(wait);
            table.Duel.Core.AddPackage(prompt);
            Assert.Equal(NoAnswer, table.TakeAnswers());
            Assert.Equal(opens, table.Duel.Game.Program.ui_.duelButton.GetInChildren<DuelButton>().Any(button => button.showing));
            table.Play(opens ? "Normal Summon" : "hand0, Normal Summon");
            Assert.Equal("00000000", table.TakeAnswers());
        }
    }

    [Fact]
    public void Zones_are_answered_with_the_players_of_the_engine()
    {
        Check(
            (Package.Of(new SelectPlace(Me, 1, ~0b10001)), "", "010404"),
            (Package.Of(new SelectPlace(Me, 2, ~0xE00)), "", "010802010803"),
            (Package.Of(new SelectDisfield(Me, 2, ~0x180018)), "mine3, mine3, theirs3, mine4", "010404000403"),
            (Package.Of(new SelectDisfield(Me, 1, ~0x400000)), "mine5", "000406"),
            (Package.Of(new SelectDisfield(Me, 2, ~0x4000)), "", "010806010000"));
        Config.Set(ClientOptions.AutoPlace, false);
        Check((Package.Of(new SelectPlace(Me, 0, ~0b11000)), "mine0, mine4", "010404"));
    }

    [Fact]
    public void A_column_that_an_effect_has_marked_is_filled_last_in_that_turn()
    {
        table.Duel.Send(new Hint(HintKind.Zone, Rival, 0x100 << 3 | 0x1000000 << 1));
        Check(
            (Package.Of(new SelectPlace(Me, 1, ~0x1200)), "", "010804"),
            (Package.Of(new SelectPlace(Me, 1, ~0x200)), "", "010801"));
        table.Duel.Send(new NewTurn(Me));
        table.Duel.CatchUp();
        Check((Package.Of(new SelectPlace(Me, 1, ~0x1200)), "", "010801"));
    }

    [Fact]
    public void The_player_places_monsters_where_an_arrow_points_to_some_of_the_zones()
    {
        var links = CardsManager.AnnounceSearch("", [1]).Where(card => card.HasType(CardType.Link));
        var link = links.First(card => ((CardLinkMarker)card.LinkMarker & CardLinkMarker.Bottom) != 0);
        table.Duel.Send(new Move(link.Id, new CardPlace(Me, CardLocation.Deck, 0, CardPosition.FaceDownAttack), Mine(5), 0));
        table.Duel.CatchUp();
        Check(
            (Package.Of(new SelectPlace(Me, 1, ~0b10010)), "mine4", "010404"),
            (Package.Of(new SelectPlace(Me, 1, ~0b10000)), "", "010404"));
    }

    [Theory]
    [InlineData(CardType.Link, 0b1100000, "mine6", "010406")]
    [InlineData(CardType.Link, 0b11, "mine0", "010400")] // from the graveyard, say
    [InlineData(CardType.Link, 0b11 << 16, "theirs1", "000401")]
    [InlineData(CardType.Link, 0b1000000, "", "010406")]
    [InlineData(CardType.Xyz, 0b1100000, "", "010405")]
    public void The_player_places_link_monsters(CardType type, int free, string clicks, string answer)
    {
        table.Duel.Send(new Hint(HintKind.Select, Me, CardsManager.AnnounceSearch("", [1]).First(card => card.HasType(type)).Id));
        Check((Package.Of(new SelectPlace(Me, 1, ~free)), clicks, answer));
    }

    [Theory]
    [InlineData(0b1100001, "mine5", "010405")]
    [InlineData(0b1100000, "", "010405")]
    public void The_player_places_monsters_whose_text_names_the_extra_monster_zone(int free, string clicks, string answer)
    {
        var zone = Data.StringHelper.GetUnsafe(1081);
        var monster = CardsManager.AnnounceSearch("", [1]).First(card => card.HasType(CardType.Synchro) && card.Desc!.Contains(zone));
        table.Duel.Send(new Hint(HintKind.Select, Me, monster.Id));
        Check((Package.Of(new SelectPlace(Me, 1, ~free)), clicks, answer));
    }

    [Fact]
    public void The_player_places_cards_that_name_their_column_once_the_opponent_has_spells_in_some()
    {
        const int fingerOnTheLips = 10045474;
        table.Duel.Send(new NewTurn(Me));
        var (free, from) = (~0x1F00, new CardPlace(Rival, CardLocation.Deck, 0, CardPosition.FaceDownAttack));
        foreach (var (clicks, answer) in new[] { ("", "010802"), ("spell0", "010800") })
        {
            table.Duel.Send(new Hint(HintKind.Select, Me, fingerOnTheLips));
            Check((Package.Of(new SelectPlace(Me, 1, free)), clicks, answer));
            table.Duel.Send(new Move(Code, from, new CardPlace(Rival, CardLocation.SpellZone, 4), 0));
        }
    }

    [Fact]
    public void A_question_without_a_hint_says_what_it_is_about()
    {
        table.Duel.Send(new Hint(HintKind.Select, Me, 0));
        table.Duel.Core.AddPackage(Package.Of(new SelectDisfield(Me, 1, ~0b11000)));
        table.Duel.Game.Wait(1);
        var texts = table.Duel.Game.Program.Tree.Root.Subtree().Where(node => node.ActiveInTree).Select(node => node.Get<Label>()?.Text);
        Assert.Contains(texts, text => text?.Contains(Data.StringHelper.GetUnsafe(570), StringComparison.Ordinal) == true);
    }

    [Fact]
    public void The_first_card_of_a_choice_is_framed_only_for_keys()
    {
        table.Duel.Game.User.MovePointer(table.PixelOf("mine0"));
        table.Duel.Core.AddPackage(Package.Of(new SelectCard(Me, false, 1, 1, Placed(Grave(0), Grave(1)))));
        table.Duel.Game.Wait(1);
        Assert.False(IsFramed());
        table.Play("@Right");
        Assert.True(IsFramed());
        table.Duel.Game.User.MovePointer(table.PixelOf("mine1"));
        table.Duel.Game.Wait(0.1);
        Assert.True(IsFramed()); // Enter would still choose it

        bool IsFramed() => table.Duel.Hud.currentPopup!.Node.Subtree().Any(node => node is { Name: "Focus", Parent.Name: "Card", ActiveInTree: true });
    }

    [Theory]
    [InlineData("Options", "@Enter", "01000000")]
    [InlineData("Tile0", "@Enter, @Enter", "0100")]
    public void Enter_chooses_nothing_that_the_wheel_has_turned_out_of_sight(string under, string presses, string answer)
    {
        table.Duel.Core.AddPackage(under == "Options"
            ? Package.Of(new AnnounceRace(Me, 1, (global::ArcanSharp.KelWrapper.Enums.CardRace)0xFFFF))
            : Package.Of(new SelectCard(Me, false, 1, 1, Placed([.. Enumerable.Repeat(Grave(0), 40)]))));
        table.Duel.Game.Wait(1);
        table.Duel.Game.User.MovePointer(table.PixelOf(under));
        table.Duel.Game.User.TurnWheel(new Vector2(0, -20));
        table.Play("@Enter"); // brings it back
        Assert.Equal(NoAnswer, table.TakeAnswers());
        table.Play(presses);
        Assert.Equal(answer, table.TakeAnswers());
    }

    [Fact]
    public void Enter_uses_no_card_of_a_pile_that_the_wheel_has_turned_out_of_sight()
    {
        OpenGrave(usable: 11);
        table.Play("TopCard, @Right, back");
        table.Duel.Game.User.MovePointer(table.PixelOf("TopCard")); // where it rests
        table.Duel.Game.User.TurnWheel(new Vector2(0, -20));
        table.Play("@Enter, @Enter");
        Assert.Equal(NoAnswer, table.TakeAnswers());
        table.Play("@Enter");
        Assert.Equal("01000000", table.TakeAnswers());
    }

    [Fact]
    public void A_mouse_that_turns_a_pile_by_the_wheel_leaves_the_keys_their_place()
    {
        OpenGrave(usable: 10);
        table.Play("@Right, back, @Down");
        table.Duel.Game.User.MovePointer(table.PixelOf("TopCard") + Vector2.One);
        table.Duel.Game.Wait(0.1);
        table.Duel.Game.User.TurnWheel(new Vector2(0, -20));
        table.Play("@Down, @Enter, @Enter"); // the first one brings the frame back
        Assert.Equal("01000000", table.TakeAnswers());
    }

    [Fact]
    public void A_mouse_that_moves_leaves_the_keys_their_place_on_the_table()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1), Hand(2)) }));
        table.Duel.Game.Wait(1);
        table.Play("@Right, @Right");
        table.Duel.Game.User.MovePointer(table.PixelOf("theirs0"));
        table.Play("@Right, @Enter, @Enter"); // the first one brings the frame back
        Assert.Equal("00000100", table.TakeAnswers());
    }

    [Fact]
    public void A_push_against_the_table_leaves_the_pad_its_place()
    {
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, Summons = Listed(Hand(0), Hand(1), Hand(2)) }));
        table.Duel.Game.Wait(1);
        Press(PadButton.Right);
        Press(PadButton.Right);
        table.Duel.Game.User.MovePointer(table.PixelOf("theirs0"));
        table.Duel.Game.Wait(0.1);
        Press(PadButton.South);
        table.Duel.Game.Wait(0.1);
        Press(PadButton.South);
        Assert.Equal("00000100", table.TakeAnswers());
    }

    [Theory]
    [InlineData("Declare a Level from 1 to 8. Reveal the top 3 cards of your Deck.", "Declare a Level from 1 to 8")]
    [InlineData("You can remove up to 3 Thorn Counters, then target the same number of cards; destroy them.", "Remove up to 3 Thorn Counters")]
    [InlineData("Remove 2 Heat Counters, then target 1 card; destroy it.", "Target 1 card; destroy it")]
    public void A_vague_question_has_the_words_of_the_card(string text, string purpose) => Assert.Equal(purpose, ChoicePurpose.In(text));

    [Fact]
    public void A_refused_automatic_answer_is_left_to_the_player() => Check(
        (Package.Of(new SelectCard(Me, false, 1, 1, Placed(Mine(2)))), "", "0100000000"),
        (new Package(GameMessage.Retry), "mine2, Choose", "0100"));

    [Fact]
    public void The_only_possible_answer_is_not_repeated_once_it_is_refused()
    {
        Package[] prompts = [Package.Of(new SelectOption(Me, [])), Package.Of(new SelectPlace(Me, 1, -1))];
        foreach (var prompt in prompts)
        {
            table.Duel.Core.AddPackage(prompt);
            Assert.NotEqual(NoAnswer, table.TakeAnswers());
            table.Duel.Send(GameMessage.Retry);
            Assert.Equal((NoAnswer, true), (table.TakeAnswers(), table.Duel.Session.IsPromptOpen));
            table.Duel.Session.SendReturn(0);
            table.TakeAnswers();
        }
    }

    [Fact]
    public void The_menu_opens_over_a_question_and_gives_it_back()
    {
        var game = table.Duel.Game.Program;
        table.Duel.Send(new SelectYesNo(Me, 31));
        table.Play("Menu");
        WaitUntil(() => game.currentSubServant?.NeedResponseInput() == true, table.Duel.Step);
        table.Play("@Down, back");
        WaitUntil(() => game.currentSubServant is null, table.Duel.Step);
        Assert.Equal(NoAnswer, table.TakeAnswers());
        table.Play("@Enter");
        Assert.Equal("01000000", table.TakeAnswers());
    }

    [Fact]
    public void A_question_leaves_the_keys_to_a_chat_line_that_is_being_written()
    {
        var chat = table.Duel.Game.Program.ui_.chatPanel;
        chat.Show(takeOver: true);
        table.Duel.Game.Wait(1);
        Write("Good ");
        table.Duel.Send(new SelectYesNo(Me, 31));
        table.Duel.Game.Wait(1);
        Write("luck");
        Assert.Equal("Good luck", chat.GetInputFieldText());
        table.Play("@Enter");
        Assert.Equal(("", NoAnswer), (chat.GetInputFieldText(), table.TakeAnswers()));
        table.Play("back, @Enter");
        Assert.Equal("01000000", table.TakeAnswers());

        void Write(string text)
        {
            table.Duel.Game.User.Type(text);
            table.Duel.Game.Wait(0.2);
        }
    }

    [Theory]
    [InlineData(true, "Good game")]
    [InlineData(false, "Good game")] // the panel was opened by mouse in the room
    [InlineData(true, null)] // the first word is still with the input method
    public void The_result_leaves_the_keys_to_a_chat_line_that_is_being_written(bool takeOver, string? written)
    {
        var (duel, chat) = (table.Duel, table.Duel.Game.Program.ui_.chatPanel);
        chat.Show(takeOver);
        duel.Game.Wait(1);
        duel.Game.User.Type(written ?? "");
        duel.Game.Wait(0.2);
        duel.Send(new Win(Me, 1));
        duel.RunUntil(() =>
        {
            if (written is null) duel.Game.User.Compose("da");
            return duel.Hud.Result.Node.Active;
        });
        duel.Game.Wait(1);
        if (written is null) duel.Game.User.Type("打得好");
        duel.Game.Press(Key.Enter);
        Assert.Equal(("", true), (chat.GetInputFieldText(), duel.Core.showing));
    }

    private Package Battle => Package.Of(new SelectBattleCmd
    {
        Player = Me,
        Attackers = [new(Code, Mine(0), direct: false), new(Code, Mine(1), direct: false)],
        CanEnterMainPhase2 = true,
        CanEndTurn = true,
    });

    private static string Hex(int value) => Convert.ToHexString(BitConverter.GetBytes(value));

    private ListedCard[] Listed(params CardPlace[] places) => [.. places.Select(place => new ListedCard(Code, place))];

    private PlacedCard[] Placed(params CardPlace[] places) => [.. places.Select(place => new PlacedCard(Code, place))];

    /// <summary>Opens a pile of 12 cards, one of which can be summoned. The last one lies on top.</summary>
    private void OpenGrave(int usable)
    {
        for (var index = 2; index < 12; index++)
            table.Duel.Send(new Move(Code, new CardPlace(Me, CardLocation.Deck, 0, CardPosition.FaceDownAttack), Grave(index), 0));
        table.Duel.CatchUp();
        table.Duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, SpecialSummons = Listed(Grave(usable)) }));
        table.Duel.Game.Wait(1);
        table.Play("grave");
        table.Duel.Hud.CardList.FirstItem!.Name = "TopCard";
    }

    private void Press(PadButton button)
    {
        foreach (var isDown in (bool[])[true, false])
        {
            table.Duel.Game.User.SetPad(button, isDown);
            table.Duel.Step();
        }
    }

    private void Check(params (Package Prompt, string Clicks, string Answer)[] cases)
    {
        foreach (var (prompt, clicks, answer) in cases)
        {
            table.Duel.Core.AddPackage(prompt);
            table.Play(clicks);
            Assert.Equal($"{prompt.Id} [{clicks}]: {answer}", $"{prompt.Id} [{clicks}]: {table.TakeAnswers()}");
            Assert.True(table.Duel.Session.IsIdle, $"{prompt.Id} [{clicks}] still waits.");
            Assert.Null(table.Duel.Hud.currentPopup);
            Assert.All(table.Duel.Session.Controls.Places, place => Assert.Equal(PlaceSelector.Mark.None, place.Shown));
        }
    }
}
