using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Duel;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Duel;

namespace Corvane3.Tests.Client;

public sealed class DuelScreenTests
{
    [Fact]
    public void Surrender_is_asked_for_shows_the_result_and_leads_out()
    {
        using var game = new LinkedGame();
        var core = Launch(game);
        core.OnDuelResultConfirmed(manual: true);
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnDecide();
        game.Until(() => core.GetUI<KelCoreUI>()!.Result.Node.Active);
        Assert.Equal(KelCore.DuelResult.Lose, KelCore.duelResult);
        Assert.NotEmpty(KelCore.winReason);

        core.OnDuelResultConfirmed(manual: false);
        game.UntilOutside();
    }

    [Fact]
    public void A_surrender_that_the_server_does_not_answer_leads_out_and_keeps_the_replay()
    {
        using var game = new LinkedGame();
        var core = Launch(game);
        core.Session.surrendered = true; // the server has not heard of it
        core.GetUI<KelCoreUI>()!.OnPlayAgain();
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnCancel(); // or leaving would start the duel again
        game.Until(() => game.Popup is null);
        core.OnDuelResultConfirmed(manual: true);
        game.Until(() => game.Popup is UI.Popup.PopupYesOrNo);
        Assert.True(core.showing);
        ((UI.Popup.PopupYesOrNo)game.Popup!).OnDecide();
        game.UntilOutside();
        Assert.Single(game.Program.replay.Library.List());
    }

    [Fact]
    public void Who_wants_to_leave_while_the_result_is_announced_sees_it_and_keeps_the_replay()
    {
        using var game = new LinkedGame();
        var core = Launch(game);
        TcpHelper.CtosMessage_Surrender();
        game.Until(() => KelCore.duelEnded);
        core.OnDuelResultConfirmed(manual: true);
        game.Until(() => !core.showing || core.GetUI<KelCoreUI>()!.Result.Node.Active);
        Assert.True(core.showing);
        Assert.Single(game.Program.replay.Library.List());
    }

    [Fact]
    public void Declared_deck_seats_its_character_until_the_next_launch()
    {
        using var game = new LinkedGame();
        var character = CharacterRegistry.All().First(one => one.decks.Count > 0);
        Launch(game, afterLaunch: () => DuelSeats.DeclareOpponentDeck(character.decks[0].path));
        Assert.Equal((MultiplayerService.PlayerName, character.DisplayName), (DuelCharacters.ActiveName(0), DuelCharacters.ActiveName(1)));
        game.Until(() => DuelCharacters.Portrait(1) is not null);

        DuelLauncher.ClearDuelHooks();
        Assert.Null(DuelSeats.OpponentDeck);
    }

    [Fact]
    public void Own_clock_starts_only_when_the_table_has_reached_the_prompt()
    {
        using var duel = new TestDuel();
        duel.Start(player: 1);
        var started = new List<(int Side, bool IsAsked)>();
        duel.Session.ClockStarted += (side, _) => started.Add((side, duel.Session.IsPromptOpen));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(0, 100));
        duel.Send(new Damage(0, 500));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 200)); // which the next one overtakes
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 100));
        duel.Send(new SelectYesNo(1, 0));
        duel.RunUntil(() => started.Count == 2);
        Assert.Equal([(1, false), (0, true)], started);
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 90)); // only sets the clock right
        duel.RunUntil(() => started.Count == 3);
    }

    [Fact]
    public void An_opponents_clock_is_not_confirmed_since_the_server_may_take_that_for_the_own_one()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var duel = new TestDuel();
        duel.Start();
        using var server = Connect(duel, listener);
        var started = 0;
        duel.Session.ClockStarted += (_, _) => started++;
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 100));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(0, 100));
        duel.Send(new SelectYesNo(0, 0));
        duel.RunUntil(() => started == 2);
        duel.Game.Program.Link.Connection.Close();
        var sent = new byte[1000];
        server.ReadAtLeast(sent, sent.Length, throwOnEndOfStream: false);
        Assert.Equal(1, sent.AsSpan().Count((ReadOnlySpan<byte>)[1, 0, (byte)CtosMessage.TimeConfirm]));
    }

    [Fact]
    public void A_partners_clock_starts_when_the_table_has_shown_what_came_before()
    {
        using var duel = new TestDuel();
        duel.Start(player: 1);
        duel.Core.Setup.isTag = true;
        var started = new List<(int Side, bool IsIdle)>();
        duel.Session.ClockStarted += (side, _) => started.Add((side, duel.Session.IsIdle));
        duel.Send(new Damage(0, 500));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 100));
        duel.Core.AddPackage(new Package(GameMessage.Waiting));
        duel.RunUntil(() => started.Count == 1);
        Assert.Equal([(0, true)], started);
    }

    [Fact]
    public void First_clock_is_the_first_players_and_waits_for_the_table()
    {
        using var duel = new TestDuel();
        duel.Core.Setup.isFirst = false; // as the last duel left it
        var started = new List<(int Side, bool IsAsked)>();
        duel.Game.Program.ShiftToServant(duel.Core);
        duel.Session.ClockStarted += (side, _) => started.Add((side, duel.Session.IsPromptOpen));
        duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(0, 180));
        duel.Send(new SelectYesNo(0, 0));
        WaitUntil(() => started.Count > 0, duel.Step);
        Assert.Equal([(0, true)], started);

        // The next duel of the match begins while the table still shows this one
        duel.Send(new Start(1, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        duel.Core.StocMessage_TimeLimit(new TimeLimit(1, 180));
        duel.Send(new SelectYesNo(1, 0));
        duel.Session.SendReturn(0);
        WaitUntil(() => started.Count > 1, duel.Step);
        Assert.Equal((0, true), started[1]);
    }

    [Fact]
    public void Long_turn_of_the_opponent_speeds_up_until_it_touches_an_own_card()
    {
        const int card = 200120;
        CardPlace own = new(1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack), trap = new(0, CardLocation.SpellZone, 0, CardPosition.FaceUpAttack);
        using var duel = new TestDuel();
        duel.Start(player: 1);
        duel.Send(new Move(card, new(1, CardLocation.Deck, 0), own, 0));
        duel.Send(new Move(card, new(0, CardLocation.Deck, 0), trap, 0));
        for (var i = 0; i < 20; i++) duel.Send(new PayLpCost(0, 100));
        var speeds = new List<float>();
        duel.Session.Dispatcher.MessageApplied += (_, _) => speeds.Add(duel.Session.Pace.Speed);
        duel.CatchUp();
        Assert.Equal((1, true), (speeds[0], speeds[^1] > 2));

        duel.Send(new Chaining(card, trap, trap, 0, 1));
        duel.Send(new ChainSolving(1));
        duel.Send(new Move(card, own, new(1, CardLocation.Grave, 0), (int)MoveReason.Destroy));
        duel.CatchUp();
        Assert.Equal((1, 1, true), (speeds[^1], duel.Game.Program.TimeScale, duel.Hud.CardDescription.showing));

        // The card that did it is shown once more when the player can act, and then no longer.
        foreach (var isShown in (bool[])[true, false])
        {
            duel.Hud.CardDescription.Hide();
            duel.Send(new SelectIdleCmd { CanEndTurn = true });
            duel.CatchUp();
            Assert.Equal(isShown, duel.Hud.CardDescription.showing);
            duel.Session.SendReturn(0);
            duel.NextAnswer();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // while cards that were revealed are read
    public void Opponent_goes_on_after_a_pause_as_fast_as_before(bool isReading)
    {
        using var duel = new TestDuel();
        duel.Start(player: 1);
        if (isReading) duel.Send(new ConfirmCards(1, [.. Enumerable.Range(0, 4).Select(index => new ListedCard(200120, new(0, CardLocation.Deck, index)))]));
        else duel.Hud.OnStop();
        duel.Send(new PayLpCost(0, 100));
        duel.Game.Wait(60);
        duel.Hud.OnPlay();
        if (isReading) duel.Hud.currentPopup!.GoBack();
        duel.CatchUp();
        Assert.Equal(1, duel.Session.Pace.Speed);
    }

    [Fact]
    public void What_the_opponent_repeats_is_staged_again_after_the_players_own_move()
    {
        using var duel = new TestDuel();
        duel.Start();
        Assert.Equal([true, false], [IsNew(), IsNew()]);
        duel.Send(new SelectIdleCmd { CanEndTurn = true });
        duel.CatchUp();
        Assert.True(IsNew());

        bool IsNew() => duel.Session.Pace.IsNew(1, "link 2");
    }

    [Fact]
    public void A_duel_that_never_starts_can_be_left()
    {
        using var duel = new TestDuel();
        duel.Open();
        duel.Send(new Damage(0, 500));
        duel.RunUntil(() => duel.Hud.Menu.Active);
        duel.Core.ActionSurrender();
        duel.RunUntil(() => !duel.Core.showing);
    }

    [Fact]
    public void A_second_surrender_does_not_wait_for_a_result_that_is_far_ahead()
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Send(new Damage(0, 500));
        duel.Core.ForceMSquit();
        duel.Core.OnDuelResultConfirmed(manual: true);
        Assert.True(duel.Core.showing);
        duel.Core.OnDuelResultConfirmed(manual: true);
        Assert.False(duel.Core.showing);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_whose_server_does_not_go_on_can_be_left(bool goesOnAfterAll)
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var duel = new TestDuel();
        using var server = Connect(duel, listener);
        var room = duel.Game.Program.room;
        room.State.Apply(new JoinGame { Mode = (int)RoomMode.Match });
        duel.Start();
        duel.Send(new Win(0, 0));
        duel.RunUntil(() => duel.Hud.Result.Node.Active);
        duel.Hud.OnResultConfirmed();
        duel.Core.OnDuelResultConfirmed(manual: true);
        WaitUntil(() => Question() is not null, duel.Step);
        Assert.StartsWith("The match is not over.", Question()!.args[1]);
        if (goesOnAfterAll) room.StocMessage_DuelEnd();
        else Question()!.OnDecide();
        duel.RunUntil(() => !duel.Core.showing && Question() is null);

        UI.Popup.PopupYesOrNo? Question() => duel.Game.Program.ui_.Holders.TopOf<UI.Popup.PopupYesOrNo>();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_surrender_holds_until_the_duel_has_ended_though_the_server_deals_anew(bool hasEnded)
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Session.surrendered = true;
        if (hasEnded) duel.Send(new Win(0, 0));
        duel.Send(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        duel.RunUntil(() => duel.Session.IsIdle && !duel.State.duelEnded);
        Assert.Equal(!hasEnded, duel.Session.surrendered);
    }

    [Fact]
    public void Left_duel_is_let_go_with_its_pictures()
    {
        using var duel = new TestDuel();
        var left = LeaveInPrompt(duel);
        duel.Start();
        duel.Core.OnExit();
        duel.Game.Wait(2);
        foreach (var node in duel.Game.Program.Tree.Root.Children.Take(2)) duel.Game.Program.Tree.Events.Focus.Select(node); // the last change is remembered
        GC.Collect();
        Assert.False(left.IsAlive);
    }

    [Fact]
    public void Lost_connection_ends_the_open_prompt_and_offers_the_way_out()
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Send(new SelectYesNo(0, 0));
        duel.CatchUp();
        duel.Core.ForceMSquit();
        duel.RunUntil(() => duel.Hud.Result.Node.Active);
        Assert.Equal((KelCore.DuelResult.DisLink, false), (duel.State.duelResult, duel.Session.IsPromptOpen));
    }

    [Theory]
    [InlineData(GameMessage.Chained)]
    [InlineData(GameMessage.Set)]
    public void What_a_message_adds_to_the_table_is_limited_however_often_it_comes(GameMessage repeated)
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Send(new Draw(0, [0]));
        duel.Send(new Chaining(1, new CardPlace(0, CardLocation.Hand, 0), default, 0, 1));
        duel.CatchUp();
        for (var i = 0; i < 1000; i++) duel.Core.AddPackage(new Package(repeated, [0, 0, 0, 0, 0, (byte)CardLocation.Hand, 0, 0]));
        duel.CatchUp();
        duel.Step();
        Assert.InRange(duel.Session.Table.Node.Children.Count, 1, 400);
    }

    [Fact]
    public void A_card_that_leaves_the_duel_during_its_chain_does_not_stay_on_the_table()
    {
        using var duel = new TestDuel();
        duel.Start();
        int[] none = [];
        duel.Send(new Draw(0, new[] { 200160 }));
        duel.Send(new Chaining(200160, new CardPlace(0, CardLocation.Hand, 0), default, 0, 1));
        duel.Send(new TagSwap(0, 39, 0, 0, none, none));
        duel.Send(new Chained(1));
        duel.Send(new ChainNegated(1));
        duel.Send(GameMessage.ChainEnd);
        duel.CatchUp();
        duel.Game.Wait(2);
        Assert.DoesNotContain(duel.Session.Table.Node.Children, node => node.Get<CardModel>() is not null || node.Get<DuelChainSpot>() is not null);
    }

    [Fact]
    public void Of_the_hints_that_a_puzzle_gives_before_a_prompt_only_some_are_kept()
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Core.Setup.inPuzzle = true;
        for (var i = 0; i < 1000; i++) duel.Send(new ShowHint("Look!"u8));
        duel.Send(new SelectYesNo(0, 0));
        duel.CatchUp();
        duel.Step();
        Assert.Equal(200, duel.Hud.DuelLog.Entries.Count(entry => entry.Text == "Look!"));
    }

    private static KelCore Launch(LinkedGame game, Action? afterLaunch = null)
    {
        Assert.True(DuelLauncher.LaunchSolo(LinkedGame.Opponent()));
        afterLaunch?.Invoke();
        game.UntilDuel();
        game.Until(() => KelCore.turns > 0);
        return game.Program.kelcore;
    }

    /// <summary>Connects the game to a server that the test plays.</summary>
    private static NetworkStream Connect(TestDuel duel, TcpListener listener)
    {
        var connection = duel.Game.Program.Link.Connection;
        connection.Join(new JoinRequest(JoinRequest.Loopback, ((IPEndPoint)listener.LocalEndpoint).Port, "Ann", ""));
        var server = new NetworkStream(listener.AcceptSocket(), ownsSocket: true);
        WaitUntil(() => connection.IsConnected);
        return server;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LeaveInPrompt(TestDuel duel)
    {
        duel.Start();
        duel.Send(new SelectYesNo(0, 0));
        duel.CatchUp();
        var session = new WeakReference(duel.Session);
        duel.Core.OnExit();
        duel.Game.Wait(2);
        return session;
    }
}
