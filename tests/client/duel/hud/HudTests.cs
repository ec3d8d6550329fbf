using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;
using Corvane3.Engine.Space;
using Corvane3.Net.FromServer;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Duel.Recipe;
using Kestrel.Replays;
using Kestrel.Tournament;

namespace Corvane3.Tests.Client;

public sealed class HudTests : IDisposable
{
    private const int Dorrel = 200120, Colossus = 200140, Apprentice = 213000, RivetCutter = 37991342;
    private readonly TestDuel duel = new();

    private KelCoreUI Hud => duel.Hud;

    public void Dispose() => duel.Dispose();

    [Fact]
    public void Overlapping_life_changes_end_at_the_state_of_the_right_side()
    {
        duel.Start(player: 1);
        duel.Send(new Damage(1, 3000));
        duel.Send(new Recover(1, 500));
        duel.Send(new Damage(0, 100));
        duel.CatchUp();
        duel.Game.Wait(3);
        Assert.Equal(("5500", "7900"), (Hud.TextPlayer0LP.Text, Hud.TextPlayer1LP.Text));
        Assert.Empty(Hud.LifeChanges.Children);
        Assert.Equal((false, true), (Hud.NearPlate.TurnLight.Active, Hud.FarPlate.TurnLight.Active));
    }

    [Fact]
    public void The_last_blow_counts_though_slow_motion_holds_back_the_one_before()
    {
        duel.Start();
        Hud.NearPlate.AnimateChange(-3000, 1000, isNear: true, Hud.LifeChanges);
        Hud.NearPlate.AnimateChange(-3000, 0, isNear: true, Hud.LifeChanges);
        duel.Game.Program.TimeScale = 0.3f;
        duel.Game.Wait(12);
        Assert.Equal("0", Hud.TextPlayer0LP.Text);
        Assert.Empty(Hud.LifeChanges.Children);
    }

    [Fact]
    public void A_duel_whose_board_is_edited_keeps_its_log_and_the_effects_on_the_players()
    {
        duel.Start();
        Hud.CardList.AddAttachedEffect(Dorrel, 0);
        var side = new FieldSide(1234, 30, 0, 0, 0, 0, 0);
        duel.Send(new ReloadField(5, side, side));
        duel.CatchUp();
        Assert.Equal((1, "1234"), (Hud.NumHint.num, Hud.TextPlayer0LP.Text));
        Assert.NotEmpty(Hud.DuelLog.Entries);
    }

    /// <summary>All that are applied ahead cost one frame, and each target a search of the table.</summary>
    [Theory]
    [InlineData(0, 14, 99)]
    [InlineData(3000, 1, 9)]
    public void A_new_field_knows_its_cards_at_once_but_applies_no_endless_updates_ahead(int targets, int least, int most)
    {
        duel.Start();
        var side = new FieldSide(8000, 30, 0, 0, 0, 0, 0) { Monsters = { [1] = (CardPosition.FaceUpAttack, 0) } };
        duel.Send(new ReloadField(5, side, side));
        for (var code = 1; code <= 100; code++)
        {
            var record = new MessageWriter();
            var place = new CardPlace(0, CardLocation.MonsterZone, 1);
            var fields = Query.Code | Query.Position | Query.TargetCard;
            new CardQuery { Fields = fields, Code = code, Place = place, Targets = new CardPlace[targets] }.Write(ref record);
            duel.Send(new UpdateData(0, CardLocation.MonsterZone, record.Written));
        }
        duel.RunUntil(() => duel.Session.currentMessage == GameMessage.ReloadField);
        Assert.InRange(duel.State.Cards.GCS_Get(new GPS(0, CardLocation.MonsterZone, 1))!.data.Id, least, most);
    }

    [Fact]
    public void Texts_that_the_settings_ask_for_show_over_the_table()
    {
        duel.Start();
        SayAll();
        Assert.Equal(["Heads"], duel.Game.Notices); // the die is to be seen on the table
        duel.Game.Notices.Clear();
        foreach (var key in (string[])["DuelPlayerMessage", "DuelSystemMessage"]) Config.SetBool(key, true);
        foreach (var key in (string[])["DuelCoin", "DuelDice"]) Config.SetBool(key, false);
        SayAll();
        Assert.Equal(["Spectator: hello", "Number chosen: 7", "Heads", "Dice roll: 5"], duel.Game.Notices);

        void SayAll()
        {
            duel.Core.Chat(TypeChange.Observer, "Spectator", "hello");
            duel.Send(new Hint(HintKind.Number, 0, 7));
            duel.Send(new TossCoin(0, [1]));
            duel.Send(new TossDice(0, [5]));
            duel.CatchUp();
        }
    }

    [Fact]
    public void A_chat_line_keeps_its_speaker_when_others_play_the_next_duel()
    {
        var chat = duel.Game.Program.ui_.chatPanel;
        duel.Core.Setup.name_1 = "Ann";
        duel.Start();
        chat.AddChatItem(1, "Good evening.");
        duel.Core.Setup.name_1 = "Ben";
        duel.Start();
        chat.AddChatItem(1, "Good night.");
        chat.Show(takeOver: true);
        duel.Game.Wait(1);
        var lines = chat.Node.GetInChildren<ChatLine>().Select(line => $"{line.Speaker!.Text} {line.Message.Text}");
        Assert.Equal(["Ann: Good evening.", "Ben: Good night."], lines);
    }

    /// <summary>A server can send any number of them, and to lay out each would stop the game.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(Net.FromServer.Chat.SystemSeat)]
    public void A_chat_line_without_end_is_cut(int seat)
    {
        var chat = duel.Game.Program.ui_.chatPanel;
        duel.Start();
        chat.AddChatItem(seat, new string('x', 30_000));
        chat.Show(takeOver: true);
        duel.Game.Wait(1);
        Assert.InRange(Assert.Single(chat.Node.GetInChildren<ChatLine>()).Message.Text.Length, 255, 2000);
    }

    [Fact]
    public void The_pile_viewer_lists_the_top_card_first_and_closes_when_its_pile_changes()
    {
        duel.Start();
        Bury(Dorrel, side: 0, index: 0);
        Bury(Apprentice, side: 0, index: 1);
        ShowGrave();
        var items = Hud.CardList.items.Node.GetInChildren<CardListItem>().ToList();
        Assert.Equal([Apprentice, Dorrel], items.Select(item => item.card!.data.Id));

        items[1].OnClick();
        Assert.Equal("Glasswright Foreman Dorrel", Hud.CardDescription.Sheet.NameText.Text);
        Hud.CardDescription.Show(duel.Session.Cards.FromDeckTop(1, 0)!);
        Assert.False(Hud.CardDescription.showing);

        Bury(Dorrel, side: 1, index: 0);
        Assert.True(Hud.CardList.showing);
        Bury(Dorrel, side: 0, index: 2);
        Assert.False(Hud.CardList.showing);

        foreach (var player in (int[])[1, 0])
        {
            duel.Send(new PlayerHint(player, PlayerHintType.DescAdd, DuelState.CannotCheckGrave));
            duel.CatchUp();
            ShowGrave();
            Assert.Equal(player == 1, Hud.CardList.showing);
        }
        Assert.Contains("You can't look at these cards now.", duel.Game.Notices);
    }

    [Fact]
    public void The_own_extra_deck_lists_an_unknown_ATK_as_printed()
    {
        duel.Start();
        var cards = duel.Session.Cards.GCS_GetLocationCards(0, CardLocation.Extra);
        cards[0].SetCode(Colossus);
        Hud.CardList.Show(cards, CardLocation.Extra, 0); // as somebody sees them who watches
        Assert.Empty(Hud.CardList.items.Node.GetInChildren<RecipeListItemBadge>());
        Hud.CardList.Show([cards[0]], CardLocation.Extra, 0);
        Assert.StartsWith("?<", Hud.CardList.items.Node.GetInChildren<RecipeListItemBadge>().Single().stats.Text);
    }

    [Fact]
    public void A_list_of_material_shows_its_cards_once_they_are_known_and_closes_for_the_result()
    {
        duel.Start();
        var zone = new CardPlace(1, CardLocation.MonsterZone, 2, CardPosition.FaceUpAttack);
        duel.Send(new Move(RivetCutter, default, zone, 0));
        foreach (var index in (int[])[0, 1]) duel.Send(new Move(0, default, CardPlace.Overlay(1, CardLocation.MonsterZone, 2, index), 0));
        duel.CatchUp();
        Hud.CardList.Show(duel.Session.Cards.GCS_Get(duel.Core.Setup.ToGps(zone))!.overlays, CardLocation.Overlay, 1);

        var record = new MessageWriter();
        new CardQuery { Fields = Query.OverlayCard, Overlays = [Dorrel, Apprentice] }.Write(ref record);
        duel.Send(new UpdateCard(zone, record.Written));
        duel.CatchUp();
        Assert.Equal([Apprentice, Dorrel], Hud.CardList.items.Node.GetInChildren<CardListItem>().Select(item => item.card!.data.Id));

        duel.Send(new Win(0, 1));
        duel.CatchUp();
        duel.Game.Wait(10);
        Assert.Equal((true, false), (Hud.Result.Node.Active, Hud.CardList.showing));
    }

    [Fact]
    public void A_list_that_is_locked_open_stays_as_wide_when_its_cards_change()
    {
        duel.Start();
        Hud.CardList.Show(duel.Session.Cards.GCS_GetLocationCards(0, CardLocation.Extra), CardLocation.Extra, 0);
        Hud.CardList.tools.ToggleLock();
        Hud.CardList.SwitchLayout();
        duel.Send(new Move(Colossus, new CardPlace(0, CardLocation.Extra, 0), new CardPlace(0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack), 0));
        duel.CatchUp();
        Assert.Equal(("14", false), (Hud.CardList.textCount.Text, Hud.CardList.single));
    }

    [Fact]
    public void A_list_that_is_locked_open_follows_the_team_mate_who_goes_on()
    {
        duel.Core.Setup.isTag = true;
        duel.Start();
        Hud.CardList.Show(duel.Session.Cards.GCS_GetLocationCards(0, CardLocation.Extra), CardLocation.Extra, 0);
        Hud.CardList.tools.ToggleLock();
        foreach (var extra in (int[][])[[Colossus], [Dorrel, Apprentice]])
        {
            duel.Send(new TagSwap(0, 35, 0, 0, [], extra));
            duel.CatchUp();
            Assert.Equal(extra, Hud.CardList.items.Node.GetInChildren<CardListItem>().Select(item => item.face.card!.Id).Reverse());
        }
    }

    [Fact]
    public void An_open_list_fits_a_window_that_changes_its_size()
    {
        duel.Start();
        foreach (var (width, height) in new[] { (1280, 1024), (1920, 1080) })
        {
            duel.Game.Program.Tree.ScreenSize = new Vector2(width, height);
            duel.Game.Wait(0.5);
            if (!Hud.CardList.showing) Hud.CardList.Show(duel.Session.Cards.GCS_GetLocationCards(0, CardLocation.Deck), CardLocation.Deck, 0);
            duel.Game.Wait(0.5);
            var (list, buttons) = (Hud.CardList.baseRect, Hud.Controls.Rect!);
            Assert.True(list.ToScreen(list.Area.Min)!.Value.Y >= buttons.ToScreen(buttons.Area.Max)!.Value.Y, $"{width}×{height}");
        }
    }

    [Fact]
    public void An_attached_effect_counts_once_and_stays_until_both_players_lose_it()
    {
        duel.Start();
        var list = Hud.CardList;
        Assert.Equal([true, false, true], [list.AddAttachedEffect(Dorrel, 0), list.AddAttachedEffect(Dorrel, 0), list.AddAttachedEffect(Dorrel, 1)]);
        Assert.Equal([true, false], [list.RemoveAttachedEffect(Dorrel, 0), list.RemoveAttachedEffect(Dorrel, 0)]);
        Assert.Equal(1, Hud.NumHint.num);
        list.RemoveAttachedEffect(Dorrel, 1);
        Assert.Equal(0, Hud.NumHint.num);
    }

    [Fact]
    public void Effects_that_are_attached_without_end_make_no_endless_list()
    {
        duel.Start();
        for (var code = 1; code <= 300; code++) Hud.CardList.AddAttachedEffect(code, 0);
        Assert.Equal(256, Hud.NumHint.num);
        Assert.True(Hud.CardList.AddAttachedEffect(1, 1));
    }

    [Fact]
    public void The_pile_viewer_and_the_log_take_turns()
    {
        duel.Start();
        var log = Hud.DuelLog;
        Hud.OnLog(silent: false);
        duel.Game.Wait(0.1);
        Assert.True(Hud.LogFrame.Active); // the button that closes it is marked
        ShowGrave();
        Assert.False(log.showing);
        Hud.CardList.Hide();
        Assert.True(log.showing);
        ShowGrave();
        Hud.OnLog(silent: false);
        Assert.Equal((true, false), (log.showing, Hud.CardList.showing));
        Hud.OnLog(silent: false);
        ShowGrave();
        Hud.CardList.Hide();
        Assert.False(log.showing); // since it was closed before
    }

    [Fact]
    public void A_pause_ends_with_the_duel_and_the_next_one_has_the_chosen_speed()
    {
        Config.Set(ModeOptions.Acc.In(DuelMode.Duel), 3);
        duel.Core.Setup.timeLimit = 90;
        duel.Start();
        Hud.OnAcc();
        Hud.OnStop();
        duel.Send(new NewTurn(1));
        duel.Game.Wait(1);
        Assert.Equal((3, 1), (duel.Game.Program.TimeScale, duel.State.turns));
        Assert.Equal("Paused, but the time runs on.", Hud.Hint.Text.Text);

        duel.Core.OnExit();
        duel.Game.Wait(3);
        Assert.Equal(1, duel.Game.Program.TimeScale);
        Config.Set(ClientOptions.Timing, true);
        duel.Start();
        Assert.Equal(KelCore.ChainCondition.All, duel.Session.chainCondition);
        Assert.Equal([true, true, false], [Hud.ButtonStop.Active, Hud.ButtonNor.Active, Hud.Hint.Plate.Node.Active]);
        Assert.Equal(3, duel.Game.Program.TimeScale);

        duel.Send(new Damage(1, 8000)); // the last blow falls at normal speed
        duel.Start(); // on the same table, as for those who watch a match
        Assert.Equal(3, duel.Game.Program.TimeScale);
    }

    [Fact]
    public void The_next_duel_on_the_same_table_lights_the_side_to_act()
    {
        for (var number = 1; number <= 2; number++)
        {
            duel.Start();
            duel.Game.Wait(2);
            Assert.Equal(["Shown", "Hidden"], ((string[])["near", "far"]).Select(side =>
                duel.Session.Stage.Root.Find($"PlayableGuide_c001_{side}")!.Get<Engine.Motion.Animator>()!.Current().State));
            duel.Send(new Damage(1, 8000));
            duel.Send(new Win(0, 1));
            duel.CatchUp();
        }
    }

    [Fact]
    public void The_next_duel_on_the_same_table_shows_no_time_and_no_card_of_the_last()
    {
        duel.Core.Setup.timeLimit = 180;
        duel.Start();
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 20));
        duel.Send(new Draw(0, [Dorrel]));
        duel.Send(new Chaining(Dorrel, new CardPlace(1, CardLocation.SpellZone, 0), default, 0, 1));
        duel.Send(new ChainSolving(1));
        duel.Send(new Move(Dorrel, new CardPlace(0, CardLocation.Hand, 0), new CardPlace(0, CardLocation.Grave, 0), (int)MoveReason.Effect));
        duel.CatchUp();
        Assert.True(Hud.CardDescription.showing);
        duel.Send(new Win(1, (int)WinReason.Surrender));
        duel.Start();
        Assert.Equal((0, 180), (duel.Session.Stage.timerHandler!.Player, duel.Session.Stage.timerHandler.Time));
        duel.Send(new SelectIdleCmd { CanEndTurn = true });
        duel.CatchUp();
        Assert.False(Hud.CardDescription.showing);
    }

    [Fact]
    public void An_engine_message_that_comes_before_the_table_is_shown_with_it()
    {
        duel.Game.Program.ShiftToServant(duel.Core);
        duel.Core.StocMessage_Error("c1.lua:3: <nil>");
        duel.Start();
        Assert.Equal("[KelCore Message]: c1.lua:3: <nil>", Hud.DuelErrorLog.text.Text);
        Assert.Equal(1, Hud.DuelErrorLog.Node.Get<CanvasGroup>()!.Opacity);
    }

    [Theory, InlineData(Net.RoomOrigin.Remote, 1), InlineData(Net.RoomOrigin.Solo, 0)]
    public void A_guest_is_told_once_that_the_host_has_cards_which_are_unknown_here(Net.RoomOrigin origin, int notices)
    {
        RoomServant.Origin = origin;
        duel.Start();
        duel.Send(new Draw(1, [Dorrel, 900000001, 900000002]));
        duel.CatchUp();
        Assert.Equal(notices, duel.Game.Notices.Count(notice => notice.Contains("900000001")));
        Assert.DoesNotContain(duel.Game.Notices, notice => notice.Contains("900000002"));
    }

    [Theory]
    [InlineData(0, DuelGuide.Side.Me)]
    [InlineData(1, DuelGuide.Side.Opponent)] // the sandbox asks both sides
    public void The_guide_goes_to_the_side_that_is_asked(int player, DuelGuide.Side expected)
    {
        duel.Start();
        duel.Send(new NewTurn(1 - player));
        duel.Send(new SelectYesNo(player, 0));
        duel.CatchUp();
        Assert.True(duel.Session.IsPromptOpen);
        Assert.Equal(expected, Hud.Guide.WantedSide);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the table shows that
    public void No_negated_card_is_said_to_take_effect(bool isNegated)
    {
        duel.Start();
        duel.Send(new Chaining(Dorrel, new CardPlace(1, CardLocation.SpellZone, 0), default, 0, 1));
        duel.Send(new ChainSolving(1));
        if (isNegated) duel.Send(new ChainNegated(1));
        duel.CatchUp();
        Assert.Equal(!isNegated, Hud.Guide.Advice.Contains("takes effect"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // by Escape
    public void The_result_stays_until_the_player_goes_on_and_tells_of_the_replay(bool byKey)
    {
        duel.Start();
        for (var turn = 1; turn <= 10; turn++) duel.Send(new NewTurn(turn % 2)); // a record of a few messages is not kept
        duel.Send(new Win(1, 2));
        duel.CatchUp();
        duel.Game.Wait(10);
        Assert.Equal(("Defeat", "You lost: No card was left to draw"), (Hud.Result.Headline.Text, Hud.Result.Reason.Text));
        var saved = Assert.Single(Directory.GetFiles(duel.Game.Folder.PathOf(Program.PATH_REPLAY)));
        Assert.Equal($"Replay saved: {ReplayReader.DisplayName(Path.GetFileNameWithoutExtension(saved))}", Hud.Result.ReplayNote.Text);

        Hud.OnSaveReplay("Close one");
        Hud.OnSaveReplay("../outside");
        File.Copy(Path.Combine(Path.GetDirectoryName(saved)!, "Close one.zrp3d"), Path.Combine(Path.GetDirectoryName(saved)!, "Another.zrp3d"));
        Hud.OnSaveReplay("Another");
        Assert.Equal("Replay saved: Close one", Hud.Result.ReplayNote.Text);
        Assert.Equal((true, false), (ReplayStore.ReplayExists("Close one"), File.Exists(saved)));
        Assert.Contains("The replay can't be given that name.", duel.Game.Notices);
        Assert.Contains("There is already a replay of that name.", duel.Game.Notices);
        Assert.True(duel.Core.showing);
        if (byKey) duel.Game.Press(Key.Escape);
        else Hud.Result.ButtonContinue.Single(button => button.Active).Get<Button>()!.Press();
        Assert.False(duel.Core.showing);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_press_just_as_the_result_appears_does_not_leave_it_unseen(bool byMouse)
    {
        duel.Start();
        duel.Game.Press(Key.Right); // the keys lead
        duel.Send(new Win(0, 1));
        duel.RunUntil(() => Hud.Result.Node.Active);
        duel.Game.User.SetKey(Key.Right, true); // was meant for the table, too
        duel.Step();
        duel.Game.User.SetKey(Key.Right, false);
        foreach (var isSeen in (bool[])[false, true])
        {
            if (byMouse) Click(Hud.Result.First.Node);
            else duel.Game.Press(Key.Enter);
            Assert.Equal(isSeen, !duel.Core.showing);
            duel.Game.Wait(1);
        }

        void Click(Node button)
        {
            duel.Game.User.MovePointer(button.Rect!.ToScreen(button.Rect.Area.Center)!.Value);
            foreach (var isDown in (bool[])[false, true, false])
            {
                duel.Game.User.SetMouse(MouseButton.Left, isDown);
                duel.Step();
            }
        }
    }

    [Fact]
    public void Who_has_paused_at_the_end_can_play_again()
    {
        duel.Start();
        duel.Send(new Win(0, 1));
        duel.RunUntil(() => duel.Session.currentMessage == GameMessage.Win);
        Hud.OnStop();
        duel.Core.ForceMSquit(); // the server closes the duel
        duel.RunUntil(() => Hud.Result.Node.Active);
        Hud.OnPlayAgain();
        Assert.False(duel.Core.showing);
    }

    /// <summary>Usually it is only stored when the player gives it a name.</summary>
    [Fact]
    public void A_test_hand_is_not_saved_over_another_replay()
    {
        duel.Start();
        RoomServant.Origin = Net.RoomOrigin.HandTest;
        for (var turn = 1; turn <= 10; turn++) duel.Send(new NewTurn(turn % 2));
        duel.Send(new Win(0, 1));
        duel.CatchUp();
        duel.Game.Wait(10);
        var older = duel.Game.Folder.PathOf($"{Program.PATH_REPLAY}Close one.zrp3d");
        Directory.CreateDirectory(Path.GetDirectoryName(older)!);
        File.WriteAllText(older, "older");
        Hud.OnSaveReplay("Close one");
        Assert.Equal("older", File.ReadAllText(older));
        Assert.Contains("There is already a replay of that name.", duel.Game.Notices);
        Hud.OnSaveReplay("Another");
        Assert.Equal("Replay saved: Another", Hud.Result.ReplayNote.Text);
    }

    [Fact]
    public void The_result_is_announced_when_the_life_points_have_fallen()
    {
        duel.Start();
        duel.Send(new Damage(1, 8000));
        duel.Send(new Win(0, 1));
        duel.RunUntil(() => duel.Session.Stage.Root.Find("DuelTextWin") is not null);
        Assert.Equal(("0", false), (Hud.TextPlayer1LP.Text, duel.Session.Stage.PhaseButton!.Node.Active));
    }

    [Fact]
    public void Who_leaves_a_test_hand_is_not_told_of_a_defeat()
    {
        duel.Game.Program.AddSound(new Mixer());
        duel.Game.Program.Assets.Catalog.Makes(address => SoundClip.Silent(address, 200));
        duel.Start();
        (RoomServant.Origin, duel.Session.surrendered) = (Net.RoomOrigin.HandTest, true);
        duel.Send(new Win(1, (int)WinReason.Surrender));
        duel.RunUntil(() => !duel.Core.showing || duel.Session.Stage.Root.Find("DuelTextLose") is not null);
        Assert.False(duel.Core.showing);
        duel.Game.Wait(2);
        Assert.NotEqual("BGM_DEFEAT", AudioManager.currentBGM);
    }

    [Theory]
    [InlineData(KelCore.Condition.Duel, "You")]
    [InlineData(KelCore.Condition.Watch, "Ada")]
    public void A_monster_between_the_sides_tells_whose_it_is(KelCore.Condition mode, string expected)
    {
        var setup = duel.Core.Setup;
        (setup.condition, setup.name_0) = (mode, "Ada");
        duel.Start();
        duel.Send(new Move(Dorrel, default, new CardPlace(0, CardLocation.MonsterZone, 5), 0));
        duel.CatchUp();
        duel.Game.Wait(1);
        var card = duel.Session.Cards.Single(card => card.p.location == CardLocation.MonsterZone);
        Assert.Equal(expected, duel.Session.Table.ViewOf(card).model!.Find("OwnerText")!.Get<SpaceText>()!.Text);
    }

    [Fact]
    public void What_an_attacker_gains_for_its_battle_is_seen_before_it_strikes()
    {
        var zone = new CardPlace(0, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        duel.Start();
        duel.Send(new Move(Dorrel, default, zone, 0));
        duel.Send(new Attack(zone, default));
        duel.CatchUp();
        var attacker = duel.Session.Table.ViewOf(duel.Session.Cards.Single(card => card.p.location == CardLocation.MonsterZone));
        var label = attacker.model!.Find("TextPowerPoint")!.Get<SpaceText>()!;
        duel.Send(new Battle(new Fighter(zone, 2700, 0, 0), default));
        duel.RunUntil(() => attacker.inAnimation);
        Assert.Contains("2700", label.Text);
    }

    [Fact]
    public void Who_only_watches_is_neither_defeated_nor_victorious()
    {
        var setup = duel.Core.Setup;
        (setup.condition, setup.name_0, setup.name_1) = (KelCore.Condition.Watch, "Ada", "Uncle Ansel 2");
        duel.Start();
        duel.Send(new Win(1, (int)WinReason.Surrender));
        duel.RunUntil(() => duel.Session.Stage.Root.Find("DuelTextOver") is not null);
        duel.CatchUp();
        Assert.Equal(("The duel is over", "Uncle Ansel won: Ada surrendered"), (Hud.Result.Headline.Text, Hud.Result.Reason.Text));
    }

    [Fact]
    public void Who_watches_in_a_hurry_can_read_the_result_before_the_next_duel()
    {
        duel.Core.Setup.condition = KelCore.Condition.Watch;
        duel.Start();
        Config.Set(ModeOptions.Acc.In(DuelMode.Watch), 10);
        Hud.OnAcc();
        duel.Send(new Win(1, (int)WinReason.Surrender));
        duel.Send(new Start(0, IsObserver: true, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        duel.RunUntil(() => Hud.Result.Node.Active);
        duel.Game.Wait(4);
        Assert.True(Hud.Result.Node.Active);
    }

    [Theory]
    [InlineData(8000, "Last blow: “Glasswright Foreman Dorrel”, 8000 damage")]
    [InlineData(7999, "")] // lost in another way
    [InlineData(8000, "Last blow: “Glasswright Foreman Dorrel”, 8000 damage", true)]
    [InlineData(7999, "", false, 1)]
    [InlineData(8000, "", false, 0, true)]
    public void The_result_names_the_card_that_took_the_last_life_points(int damage, string blow, bool isSkipped = false, int paid = 0, bool afterLink = false)
    {
        var zone = new CardPlace(1, CardLocation.MonsterZone, 2);
        duel.Start();
        if (isSkipped) duel.Session.GoToTurn(9);
        duel.Send(new Move(Dorrel, default, zone, 0));
        duel.Send(new Attack(zone, default));
        if (afterLink)
        {
            duel.Send(new Chaining(Dorrel, zone, default, 0, 1));
            duel.Send(new ChainSolving(1));
            duel.Send(new ChainSolved(1));
        }
        duel.Send(new Damage(0, damage));
        if (paid > 0) duel.Send(new PayLpCost(0, paid));
        duel.Send(new Win(1, 1));
        duel.CatchUp();
        duel.Game.Wait(10);
        Assert.Equal(blow, Hud.Result.Blow.Text);
        Assert.All(duel.Session.Table.Views, view => Assert.Null(view.Label)); // it would stick out behind the panel

        duel.Send(new Win(0, (int)WinReason.ConnectionLost)); // before the next duel of a match
        duel.CatchUp();
        Assert.Equal("", Hud.Result.Blow.Text);
    }

    [Fact]
    public void A_button_that_appears_under_a_resting_pointer_keeps_its_note_to_itself()
    {
        duel.Start();
        var button = Hud.ButtonTiming.Node.Rect!;
        var place = button.ToScreen(button.Area.Center)!.Value;
        Hud.Buttons.Active = false;
        Point(place);
        Hud.Buttons.Active = true;
        duel.Game.Wait(1);
        Assert.Equal((true, false), (Hud.ButtonTiming.hoverd, Hud.TimingNote.Node.ActiveInTree));
        Point(place + Vector2.One);
        Assert.True(Hud.TimingNote.Node.ActiveInTree);

        void Point(Vector2 pixel)
        {
            duel.Game.User.MovePointer(pixel);
            duel.Game.Wait(0.2);
        }
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(1280, 1024)]
    public void The_hint_bar_keeps_off_the_card_that_is_read(int width, int height)
    {
        duel.Start();
        duel.Game.Program.Tree.ScreenSize = new Vector2(width, height);
        Hud.SetHint(string.Join(' ', Enumerable.Repeat("Choose", 20)));
        duel.Game.Wait(1);
        var (card, hint) = (Hud.CardDescription.Rect!, Hud.Hint.Plate);
        Assert.True(card.ToScreen(card.Area.Max)!.Value.X < hint.ToScreen(hint.Area.Min)!.Value.X);
    }

    [Fact]
    public void A_Chinese_hint_breaks_between_words_where_it_can()
    {
        duel.Start();
        Hud.SetHint("请从手卡选择1张卡丢弃，再选择效果的对象。");
        duel.Game.Wait(0.1);
        var text = Hud.Hint.Text.Layout;
        Assert.Equal(["请从手卡选择1张卡丢弃，", "再选择效果的对象。"], text.Lines.Select(line => text.Text.Substring(line.Start, line.Length)));
    }

    [Theory]
    [InlineData(844, 390, true)]
    [InlineData(1024, 768, false)]
    public void The_curtain_seats_both_duelists_where_the_pages_do(int width, int height, bool mobile)
    {
        var (tree, ui) = (duel.Game.Program.Tree, duel.Game.Program.ui_);
        tree.SetLayout(mobile);
        tree.ScreenSize = new Vector2(width, height);
        var seated = ui.UIBlackIn(0, "duel/hud/SeatedDuelists")!.Get<SeatedDuelists>()!;
        seated.Far.Node.Active = true;
        duel.Game.Wait(0.1);
        var far = seated.Far.Rect!;
        var scale = Math.Min(width / 1920f, height / 1080f);
        Assert.Equal(width / 2f + 500 * scale, far.ToScreen(far.Area.Center)!.Value.X, 1f);
        Assert.True(far.ToScreen(far.Area.Max)!.Value.Y < height);
    }

    [Fact]
    public void Cards_to_choose_from_keep_off_the_one_that_is_read()
    {
        duel.Start();
        duel.Game.Program.Tree.ScreenSize = new Vector2(1024, 768);
        duel.Game.Wait(0.1);
        Hud.ShowPopupSelectCard(new CardPrompt("", new CountSelection([.. duel.Session.Cards.Take(40)], 1, 1), () => { }));
        duel.Game.Wait(1);
        var (card, choice) = (Hud.CardDescription.Rect!, Hud.currentPopup!.window!);
        Assert.True(card.ToScreen(card.Area.Max)!.Value.X < choice.ToScreen(choice.Area.Min)!.Value.X);
    }

    [Fact]
    public void A_long_card_text_keeps_off_what_the_near_player_says()
    {
        duel.Start();
        Hud.CardDescription.Show(RivetCutter, null);
        Hud.CardDescription.Sheet.Description.Text = string.Concat(Enumerable.Repeat("Long ", 500));
        Hud.NearSpeech.Bubble.Show("Boots laced?");
        duel.Game.Wait(0.5);
        var (card, speech) = (Hud.CardDescription.Window, Hud.NearSpeech.Rect!);
        Assert.True(card.ToScreen(card.Area.Min)!.Value.Y > speech.ToScreen(speech.Area.Max)!.Value.Y);
    }

    [Fact]
    public void The_far_player_speaks_below_the_notices()
    {
        duel.Start();
        var resting = Foot();
        ToastStack.Show("Notice", duel.Game.Program.ui_.Toasts, ToastLevel.Info);
        duel.Game.Wait(0.1);
        Assert.Equal(-150 - 72 - 12, Foot(), 0.1f);
        duel.Game.Wait(5);
        Assert.Equal(resting, Foot());

        float Foot() => Hud.FarSpeech.Rect!.AnchoredPosition.Y;
    }

    [Fact]
    public void Each_number_stands_beside_its_own_label()
    {
        duel.Start();
        Hud.CardDescription.Show(RivetCutter, null);
        Assert.Equal("Fire Machine 4 ◆ 8 ATK 1800 DEF 800", Texts(Hud.CardDescription.Sheet.Attack.Node.Parent!));

        Hud.Result.ShowSides(Hud.NearPlate, Hud.FarPlate, new DuelStatLine { you = Side(10), foe = Side(20) });
        Hud.Result.Node.Active = true;
        Assert.Equal(
            ["10 Life points left 20", "11 Damage dealt 21", "12 Biggest hit 22", "27 Monsters summoned 47"], Hud.Result.Scores.Children.Select(Texts));

        static DuelStatSide Side(int n) => new()
        {
            lifeEnd = n, damageDealt = n + 1, biggestHit = n + 2, normalSummons = n + 3, specialSummons = n + 4, lifeStart = n + 5, damageTaken = n + 6,
        };

        static string Texts(Node node) => string.Join(' ', node.GetInChildren<Label>().Where(label => label.IsActive).Select(label => label.Text.Trim()));
    }

    [Theory]
    [InlineData(KelCore.Condition.Duel, "ToggleDuel", "Surrender")]
    [InlineData(KelCore.Condition.Watch, "ToggleWatch", "Stop Watching")]
    [InlineData(KelCore.Condition.Replay, "ToggleReplay", "Leave Replay")]
    public void Settings_over_a_duel_show_its_tab_and_lead_back_or_out(KelCore.Condition condition, string tab, string wayOut)
    {
        var program = duel.Game.Program;
        duel.Core.Setup.condition = condition;
        duel.Start();
        Assert.Equal(condition == KelCore.Condition.Duel, Hud.ButtonTiming.Node.Active);
        duel.Game.Press(Key.S);
        Assert.Equal(condition == KelCore.Condition.Duel, duel.Session.chainCondition == KelCore.ChainCondition.No);
        var settings = OpenSettings();
        Assert.Equal(["ToggleSystem", tab, "ToggleAbout"], settings.Node.GetInChildren<SelectionToggle_Setting>().Select(toggle => toggle.Node.Label));
        Assert.Equal((wayOut, false), (settings.ButtonSurrender.GetButtonText(), settings.ButtonRetry.Node.Active));

        settings.OnBack();
        duel.Game.Wait(1);
        Assert.True(duel.Core.NeedResponseInput());
        Assert.False(program.ui_.Node.FindPath("Screens/BlackBack")!.Get<CanvasGroup>()!.CatchesPointer);

        OpenSettings().OnSurrender();
        duel.Game.Wait(3);
        Assert.True(program.menu.NeedResponseInput());
    }

    private SettingServantUI OpenSettings()
    {
        Hud.OnSetting();
        duel.RunUntil(duel.Game.Program.setting.NeedResponseInput);
        return duel.Game.Program.setting.GetUI<SettingServantUI>()!;
    }

    private void Bury(int code, int side, int index)
    {
        duel.Send(new Move(code, new CardPlace(side, CardLocation.Deck, 0), new CardPlace(side, CardLocation.Grave, index), 0));
        duel.CatchUp();
    }

    private void ShowGrave() => Hud.CardList.Show(duel.Session.Cards.GCS_GetLocationCards(0, CardLocation.Grave), CardLocation.Grave, 0);
}
