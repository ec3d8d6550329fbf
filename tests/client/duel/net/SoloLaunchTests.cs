using System.Net;
using System.Net.Sockets;
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Engine.Elements;
using Corvane3.UI;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

/// <summary>From Start to the table and out again, against the real server and the real AI.</summary>
public sealed class SoloLaunchTests : IDisposable
{
    private readonly LinkedGame game = new();

    private Program Program => game.Program;

    [Fact]
    public void Twenty_duels_are_begun_and_left_at_any_moment()
    {
        StocMessage?[] moments = [null, StocMessage.JoinGame, StocMessage.HsPlayerChange, StocMessage.SelectHand, StocMessage.GameMsg];
        var port = FreePort.Find(); // each duel needs it anew
        for (var duel = 0; duel < 20; duel++)
        {
            game.Received.Clear();
            Assert.True(DuelLauncher.LaunchSolo(LinkedGame.Opponent(), new SoloOptions { Port = port }));
            if (moments[duel % moments.Length] == StocMessage.GameMsg) game.UntilDuel();
            else if (moments[duel % moments.Length] is { } moment) game.Until(() => game.Received.Contains(moment));
            for (var frame = 0; frame < duel / moments.Length; frame++) game.Step();

            if (Program.kelcore.showing) Program.kelcore.OnExit();
            else Program.room.OnExit();
            if (duel % 2 == 0) game.UntilOutside(); // the others start over at once
            Assert.True(game.Received.Count(packet => packet == StocMessage.DuelStart) <= 1);
        }
        game.UntilOutside();
        Assert.Empty(game.Notices);
    }

    [Theory]
    [InlineData(false, ScreenFace.Page)]
    [InlineData(false, ScreenFace.Classic)]
    [InlineData(true, ScreenFace.Page)]
    public void Whoever_goes_back_at_once_is_not_fetched_into_the_duel(bool isFromCup, ScreenFace face)
    {
        Servant screen = isFromCup ? Program.puzzlePortal : Program.solo;
        if (isFromCup) Program.puzzlePortal.Open(tournament: true);
        else Program.ShiftToServant(screen);
        screen.ShowFace(face);
        game.Until(screen.NeedResponseInput);
        Assert.True(DuelLauncher.LaunchSolo(LinkedGame.Opponent()));
        screen.OnReturn();
        game.UntilOutside();
        Assert.Same(face == ScreenFace.Classic ? screen : screen.returnServant, Program.currentServant);
        Assert.Empty(game.Received);
    }

    [Fact]
    public void An_unfinished_deck_is_played_with_a_warning()
    {
        var cards = DeckStore.TryRead(DeckKey.Parse("Mine"))!.Main.Take(7);
        game.Folder.Write("Deck/Mine.zdk", $"#main\n{string.Join('\n', cards)}\n#extra\n!side\n");
        Assert.True(DuelLauncher.LaunchSolo(LinkedGame.Opponent()));
        game.UntilDuel();
        Assert.Equal(["Your deck has only 7 cards. If they run out, you lose."], game.Notices);
    }

    [Fact]
    public void Cards_whose_pack_is_gone_are_left_out_with_one_warning()
    {
        var cards = DeckStore.TryRead(DeckKey.Parse("Mine"))!.Main;
        game.Folder.Write("Deck/Mine.zdk", $"#main\n99900001\n99900002\n{string.Join('\n', cards)}\n#extra\n!side\n");
        Assert.True(DuelLauncher.LaunchSolo(LinkedGame.Opponent()));
        game.UntilDuel();
        game.Until(() => Program.kelcore.Session.Stage.loaded);
        game.Step();
        Assert.Equal(["Cards of this deck are missing. Their pack is not installed or is turned off."], game.Notices);
        Assert.Equal("", Program.kelcore.GetUI<KelCoreUI>()!.DuelErrorLog.text.Text);
    }

    [Fact]
    public void A_mistake_in_a_script_of_the_deck_is_told_at_the_table()
    {
        var code = DeckStore.TryRead(DeckKey.Parse("Mine"))!.Main[0];
        foreach (var emptyLines in new[] { "", "\n" }) // the second duel tells of the script as it is then
        {
            game.Folder.Write($"Expansions/script/c{code}.lua", emptyLines + "local s = GetID(\nfunction s.initial_effect(c)\nend");
            DuelLauncher.LaunchSolo(LinkedGame.Opponent());
            game.UntilDuel();
            game.Until(() => Program.kelcore.GetUI<KelCoreUI>()?.DuelErrorLog.text.Text.Contains($"script/c{code}.lua:{2 + emptyLines.Length}:") == true);
            Program.kelcore.OnExit();
            game.UntilOutside();
        }
    }

    [Fact]
    public void A_seat_that_is_stopped_while_it_loads_ends()
    {
        var seat = Task.Run(() => Auton.Program.Main(LinkedGame.Opponent().ToArguments(), stop: new CancellationToken(canceled: true)),
            TestContext.Current.CancellationToken);
        game.Until(() => seat.IsCompleted);
    }

    [Fact]
    public void A_player_who_wins_the_hand_chooses_and_finds_the_duel_set_up()
    {
        Config.Set(SeatOptions.PlayerName(DuelMode.Duel, "0"), "<b>Ann");
        Program.room.duelEnded = true; // left over from an earlier room
        DuelLauncher.LaunchSolo(LinkedGame.Opponent().With("Name", "Tom's bot"), new SoloOptions { LockHand = true, Room = new() { StartLp = 4000 } });
        game.Until(() => game.Popup is UI.Popup.PopupRockPaperScissors);
        game.Popup!.GoBack();
        game.Popup!.Manager!.GetElement<Button>("RockButton")!.Press();
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        game.Popup!.GoBack();
        game.Popup!.OnCancel();
        game.Until(() => Program.kelcore.showing && KelCore.turns > 0);

        Assert.Equal(("<b>Ann", "Tom's bot", 4000, false), (KelCore.name_0, KelCore.name_1, KelCore.lpLimit, KelCore.isFirst));
        Assert.Equal(KelCore.Condition.Duel, KelCore.condition);
        Assert.False(Program.room.duelEnded);
        Assert.Equal(1, Kestrel.Services.DeckPlayCounts.Get("", "Mine"));

        TcpHelper.CtosMessage_Surrender();
        game.Until(() => Program.room.duelEnded);
        Assert.False(TcpHelper.SaveRecord("../outside"));
        LoggedErrors.Expect("../outside");
        Assert.True(TcpHelper.SaveRecord("kept"));
        var record = TcpHelper.ReadPackagesInRecord("Replay/kept.zrp3d").Select(package => package.Id).ToArray();
        Assert.Equal([GameMessage.augur_name, GameMessage.Start], record[..2]);
        Assert.Contains(GameMessage.augur_replay, record);
    }

    [Fact]
    public void Each_failure_is_told_in_a_sentence_and_leads_back()
    {
        using (var other = new TcpListener(IPAddress.Loopback, 0))
        {
            other.Start();
            Assert.False(DuelLauncher.LaunchSolo(LinkedGame.Opponent(), new SoloOptions { Port = ((IPEndPoint)other.LocalEndpoint).Port }));
            game.UntilOutside();
            Assert.Contains("port is in use", Assert.Single(game.Notices));
        }

        DuelLauncher.LaunchSolo(LinkedGame.Opponent("Missing"));
        ExpectAlert("its deck is missing, empty");

        DuelLauncher.LaunchSolo(LinkedGame.Opponent("Empty"));
        ExpectAlert("its deck is missing, empty");

        DuelLauncher.LaunchSolo(LinkedGame.Opponent().With("Debug", "perhaps"));
        ExpectAlert("could not be started");

        DuelLauncher.LaunchSolo(LinkedGame.Opponent(), new SoloOptions { LockHand = true });
        game.Until(() => game.Popup is not null);
        game.Link.Server.Stop();
        ExpectAlert("connection to the room was lost");

        Config.SetConfigDeck("Empty", needCheck: false);
        DuelLauncher.LaunchSolo(LinkedGame.Opponent());
        game.Until(() => game.Popup is not null);
        Assert.Equal("The Main Deck has fewer cards than the opening hand.", game.Popup!.args[1]);
        Assert.DoesNotContain(game.Notices, notice => notice.Contains("only 0 cards", StringComparison.Ordinal));
        game.Popup.OnDecide();
        game.UntilOutside();

        void ExpectAlert(string words)
        {
            Assert.Contains(words, game.ReadAlert());
            game.UntilOutside();
        }
    }

    [Fact]
    public void A_missing_deck_holds_the_room_until_another_is_chosen_and_a_lost_server_ends_the_duel()
    {
        Config.Set(GameOptions.Language, "de-DE"); // has no card database and no dialog of its own
        Config.SetConfigDeck("Gone", needCheck: false);
        DuelLauncher.LaunchSolo(LinkedGame.Opponent());
        game.Until(() => RoomServant.players[1] is { ready: true });
        Assert.Equal("Pick a valid deck first.", Assert.Single(game.Notices));

        Assert.True(MultiplayerService.SubmitDeck("", "Mine"));
        Program.room.Realize();
        game.UntilDuel();
        game.Link.Server.Stop();
        game.Until(() => KelCore.duelEnded);
        Assert.Contains("has left", game.Notices[^1]);
    }

    [Fact]
    public void The_bot_list_falls_back_to_English_and_a_retry_fires_once()
    {
        game.Folder.Write("Data/locales/en-US/bot.conf", "!!Tam\nName='Tam o'Moor' Deck='Test' Dialog=x\nHot\nhard moor\n\n!Any\nRandom=hard\n");
        Config.Set(GameOptions.Language, "ja-JP");
        var solo = Program.solo;
        solo.LoadBots();
        Assert.Equal(["Tam", "Any"], solo.bots.Select(bot => bot.name));
        Assert.Equal([false, true], solo.bots.Select(bot => bot.main0 == SoloSelector.DEFAULT_CARD));
        Assert.Equal(
            ["Name=Tam o'Moor", "Deck=Test", "Dialog=default", "Hand=1", "Host=here", "Port=1", "HostInfo="],
            DuelLauncher.SeatCommand(solo.GetAutonCommand(1, "Mine"), "here", 1, "", lockHand: true).ToArguments());
        Assert.False(solo.StartAIForSolo(0, "Gone", new SoloOptions()));

        Assert.True(solo.StartAIForSolo(0, "Mine", new SoloOptions { Room = new() { StartLp = 100 } }));
        game.UntilDuel();
        solo.QueueRetryLastSoloDuel();
        Program.kelcore.OnExit();
        game.UntilDuel();
        Assert.Equal(100, KelCore.lpLimit);
        Program.kelcore.OnExit();
        game.UntilOutside();
    }

    [Fact]
    public void The_menu_starts_a_duel_that_is_over_again_without_a_question()
    {
        DuelLauncher.LaunchSolo(LinkedGame.Opponent());
        game.UntilDuel();
        var (duel, settings) = (Program.kelcore, Program.setting);
        TcpHelper.CtosMessage_Surrender();
        game.Until(() => duel.GetUI<KelCoreUI>() is { } hud && hud.Result.Node.Active);
        Program.ShowSubServant(settings);
        game.Until(settings.NeedResponseInput);
        settings.GetUI<SettingServantUI>()!.OnRetry();
        game.Until(() => !duel.showing);
        game.UntilDuel();
        Assert.Null(duel.onSurrenderConfirmed); // or the next surrender would start the duel again
    }

    [Fact]
    public void A_hand_test_asks_nothing_and_counts_no_duel()
    {
        Config.Set(ClientOptions.AutoRPS, false);
        Assert.True(DuelLauncher.StartServer(0, new Server.RoomOptions(), new Server.ServerOptions()));
        var room = new Net.JoinRequest(Net.JoinRequest.Loopback, game.Link.Server.Port, "Ann", "");
        DuelLauncher.Join(room, Net.RoomOrigin.HandTest, () => Program.solo.StartAIForHandTest(room.Port));
        game.Until(() => RoomServant.players[0] is not null);
        MultiplayerService.SetReady(true);
        game.Until(() => Program.kelcore.showing);
        Assert.Same(Program.menu, Program.lastServant);
        Assert.Equal(0, Kestrel.Services.DeckPlayCounts.Get("", "Mine"));
    }

    public void Dispose() => game.Dispose();
}
