using System.Text;
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using FsCheck.Xunit;

namespace Corvane3.Tests.Game;

public class RoomTests
{
    /// <summary>The address of another machine.</summary>
    private const string Far = "192.0.2.7";

    private readonly TestRoom room = new();

    [Fact]
    public void Everybody_hears_who_comes_and_who_is_ready()
    {
        var ann = room.Enter("Ann");
        Assert.Equal(["JoinGame", "TypeChange 10", "HsPlayerEnter", "HsWatchChange 0000", "HsPlayerChange 09"], ann.News());
        var ben = room.Enter("Ben");
        Assert.Equal(
            ["JoinGame", "TypeChange 01", "HsPlayerEnter", "HsPlayerEnter", "HsPlayerChange 09", "HsWatchChange 0000", "HsPlayerChange 19"],
            ben.News());
        var eve = room.Enter("Eve");
        Assert.Equal("TypeChange 07", eve.News()[1]);
        Assert.Equal(["HsPlayerEnter", "HsPlayerChange 19", "HsWatchChange 0100"], ann.News());

        ben.Client.Send(CtosMessage.LeaveGame);
        room.Settle();
        Assert.True(ben.IsOut);
        eve.Client.Send(CtosMessage.HsToDuelist);
        room.Settle();
        Assert.Equal(["HsPlayerChange 1B", "HsPlayerEnter", "HsWatchChange 0000", "HsPlayerChange 19"], ann.News());
        Assert.Equal(1, eve.Seat);
    }

    [Fact]
    public void A_host_who_leaves_hands_over()
    {
        var ann = room.Enter("Ann");
        var ben = room.Enter("Ben");
        ben.News();
        ann.Client.Close();
        room.Settle();
        Assert.True(ben.IsHost);
        Assert.Equal(["HsPlayerChange 0B", "TypeChange 11", "HsPlayerChange 19"], ben.News());
    }

    [Fact]
    public void A_room_belongs_to_whoever_opened_it_even_if_others_are_quicker()
    {
        Assert.True(room.Enter("Eve", from: Far).IsOut);
        Assert.True(room.Enter("Ann").IsHost);
        Assert.False(room.Enter("Eve", from: Far).IsOut);
    }

    [Fact]
    public void Whoever_was_removed_stays_out_but_the_host_may_add_an_AI_again()
    {
        var ann = room.Enter("Ann");
        var ben = room.Enter("Ben");
        Kick();
        Assert.True(ben.IsOut);
        Assert.Equal("0201000000" + "02000000", Convert.ToHexString(room.Enter("Ben").Heard[0]));
        Assert.Equal(1, room.Enter("Cid").Seat);
        Kick();

        room.Room.Expect("Ben the Long-Winded AI");
        Assert.Equal(1, room.Enter("Ben").Seat);

        void Kick()
        {
            ann.Client.Send(CtosMessage.HsKick, 1);
            room.Settle();
        }
    }

    [Fact]
    public void Nobody_fills_the_log_by_coming_again_and_again()
    {
        var lines = new List<string>();
        using var log = Log.Listen(line => lines.Add(line.Text));
        for (var visit = 0; visit < 100; visit++)
        {
            var eve = room.Enter("Eve");
            eve.Client.Send((CtosMessage)238);
            room.Settle();
            Assert.True(eve.IsOut);
        }
        Assert.InRange(lines.Count, 1, 10);
    }

    [Fact]
    public void Another_name_does_not_bring_a_removed_guest_back_from_elsewhere()
    {
        var (ann, ben, watching, other) = (room.Enter("Ann"), room.Enter("Ben", from: Far), room.Enter("Spare", from: Far), room.Enter("Cid"));
        ann.Client.Send(CtosMessage.HsKick, 1);
        room.Settle();
        Assert.Equal((true, true, false), (ben.IsOut, watching.IsOut, other.IsOut));
        Assert.True(room.Enter("Anybody", from: Far).IsOut);
        Assert.False(room.Enter("Ben", from: "192.0.2.8").IsOut);
    }

    /// <summary>The host may have removed the old self meanwhile, which is not to shut out the new one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_comes_back_over_another_line_gets_their_seat_when_the_old_one_is_given_up(bool isKicked)
    {
        var ann = room.Enter("Ann");
        room.Enter("Ben", from: Far);
        var old = room.LastLine!;
        old.Cut();
        var (back, other) = (room.Enter("Ben", from: Far), room.Enter("Cid"));
        if (isKicked) ann.Client.Send(CtosMessage.HsKick, 1);
        room.Settle();
        Assert.Equal((7, false), (back.Seat, back.IsOut));

        old.GiveUp();
        room.Settle();
        Assert.Equal((1, 7), (back.Seat, other.Seat));
        Assert.Equal("Ben", NameIn(ann.Heard.Last(packet => packet[0] == (byte)StocMessage.HsPlayerEnter)));
        Assert.False(room.Enter("Dot", from: Far).IsOut);
    }

    [Fact]
    public void Nobody_comes_back_for_ever_by_falling_silent_when_removed()
    {
        var ann = room.Enter("Ann");
        var visits = 0;
        for (; visits < 10 && !room.Enter("Mallory", from: Far).IsOut; visits++)
        {
            room.LastLine!.Cut();
            ann.Client.Send(CtosMessage.HsKick, 1);
            room.LastLine.GiveUp();
            room.Settle();
        }
        Assert.InRange(visits, 2, 5);
        Assert.Equal(1, room.Enter("Ben", from: "192.0.2.8").Seat);
    }

    /// <summary>A program that was closed while its line was away says so when that is back, and its player may have been quicker.</summary>
    [Theory]
    [InlineData(CtosMessage.LeaveGame, 1)]
    [InlineData(CtosMessage.HsNotReady, 7)] // a sign of life
    public void Only_a_seat_that_was_left_goes_to_another_guest_of_that_name(CtosMessage heard, int seat)
    {
        room.Enter("Ann");
        var (ben, back) = (room.Enter("Ben", from: Far), room.Enter("Ben", from: "192.0.2.8"));
        back.Client.Send(CtosMessage.HsToDuelist);
        room.Settle();
        Assert.Equal((1, 7), (ben.Seat, back.Seat));
        ben.Client.Send(heard);
        room.Settle();
        Assert.Equal(seat, back.Seat);
    }

    [Fact]
    public void A_line_may_be_away_for_a_while_unless_its_player_seems_to_have_come_back_over_another()
    {
        var ann = room.Enter("Ann", prepare: guest => guest.Hand = 0);
        room.Enter("Ben", from: Far);
        var line = room.LastLine!;
        room.Enter("Eve", from: Far);
        Assert.True(line.IsKept);
        room.Enter("Ben", from: Far);
        Assert.Equal((false, true), (line.IsKept, room.LastLine!.IsKept));
        ann.Client.Send(CtosMessage.HsStart);
        Assert.True(line.IsKept);
    }

    [Fact]
    public void A_host_can_watch_and_start()
    {
        var app = room.Enter("App", prepare: guest => guest.GetsReady = false);
        app.Client.Send(CtosMessage.HsToObserver);
        room.Settle();
        Assert.Equal((7, true), (app.Seat, app.IsHost));
        Play(app);
        Assert.Single(room.Reports);
        Assert.Contains("Replay", app.News()[^2]);
    }

    [Fact]
    public void A_bad_deck_keeps_its_player_from_being_ready()
    {
        var strict = new TestRoom(new RoomOptions { NoCheckDeck = false }) { ForbiddenCard = PlainMonsters.Deck[0] };
        var ann = strict.Enter("Ann");
        Assert.Equal("ErrorMsg", ann.News()[^1]);
        Assert.Contains("HsPlayerChange 09", room.Enter("Ben").News());      // this room does not look at decks
    }

    [Theory]
    [InlineData(4, "ErrorMsg")]
    [InlineData(5, "HsPlayerChange 09")]
    public void A_room_that_does_not_look_at_decks_still_wants_an_opening_hand(int cards, string expected) =>
        Assert.Contains(expected, room.Enter("Ann", prepare: guest => guest.MainDeck = PlainMonsters.Deck[..cards]).News());

    /// <summary>A message counts the cards of a pile in one byte, and partners have theirs in common. A guest could end the duel with more.</summary>
    [Theory]
    [InlineData(RoomMode.Single, 255, 255, "HsPlayerChange 09")]
    [InlineData(RoomMode.Single, 256, 0, "ErrorMsg")]
    [InlineData(RoomMode.Tag, 60, 67, "HsPlayerChange 09")]
    [InlineData(RoomMode.Tag, 60, 68, "ErrorMsg")]
    public void No_deck_has_more_cards_than_a_duel_can_count(RoomMode mode, int main, int extra, string expected)
    {
        var table = new TestRoom(new RoomOptions { Mode = mode }) { ExtraCard = 7 };
        int[] deck = [.. Enumerable.Repeat(PlainMonsters.Deck[0], main), .. Enumerable.Repeat(table.ExtraCard, extra)];
        Assert.Contains(expected, table.Enter("Ann", prepare: guest => guest.MainDeck = deck).News());
    }

    [Fact]
    public void An_opening_hand_of_more_cards_than_the_deck_has_is_the_whole_deck()
    {
        var table = new TestRoom(new RoomOptions { StartHand = 99 });
        Assert.Equal(PlainMonsters.Deck.Order(), FirstHandOf(StartWaiting(table).Ben).Order());
        Assert.Empty(table.Reports);
    }

    [Fact]
    public void Without_shuffling_the_first_cards_of_the_list_are_the_hand()
    {
        int[] deck = [.. PlainMonsters.Deck.Order()];
        var table = new TestRoom(new RoomOptions { NoShuffleDeck = true });
        var ann = table.Enter("Ann", prepare: guest => (guest.MainDeck, guest.AnswersPrompts) = (deck, false));
        table.Enter("Ben", prepare: guest => guest.Hand = 3);
        ann.Client.Send(CtosMessage.HsStart);
        table.Settle();
        Assert.Equal(deck[..5], FirstHandOf(ann));
    }

    [Fact]
    public void Cards_of_a_removed_pack_fill_no_opening_hand()
    {
        room.UnknownCard = PlainMonsters.Deck[0];
        int[] deck = [.. Enumerable.Repeat(room.UnknownCard, 36), .. PlainMonsters.Deck[1..5]];
        Assert.Equal("ErrorMsg", room.Enter("Ann", prepare: guest => guest.MainDeck = deck).News()[^1]);
    }

    [Fact]
    public void A_card_that_the_host_lacks_keeps_a_deck_out_of_any_room()
    {
        room.UnknownCard = PlainMonsters.Deck[0];
        Assert.Contains("HsPlayerChange 09", room.Enter("Ann").News());      // who plays on the host's machine has the same cards
        Assert.Equal("ErrorMsg", room.Enter("Ben", from: Far).News()[^1]);
    }

    [Theory]
    [InlineData(RoomMode.Single, "HsPlayerChange 19")]
    [InlineData(RoomMode.Match, "ErrorMsg")] // it could be exchanged into the deck
    public void An_unknown_card_in_the_side_deck_matters_in_a_match(RoomMode mode, string expected)
    {
        var table = new TestRoom(new RoomOptions { Mode = mode }) { UnknownCard = 7 };
        table.Enter("Ann");
        Assert.Equal(expected, table.Enter("Ben", prepare: guest => guest.SideDeck = [7], from: Far).News()[^1]);
    }

    [Theory]
    [InlineData("wrong password", "0201000000" + "01000000")]
    [InlineData("old client", "0204000000" + "62130000")]
    public void Some_are_not_let_in(string who, string expected)
    {
        var host = new TestGuest("Ann", password: "heather");
        LoopbackPeer.Connect(room.Room, host.Client);
        host.Client.Update();
        var stranger = new TestGuest("Eve", password: "guess");
        LoopbackPeer.Connect(room.Room, stranger.Client);
        if (who == "old client") stranger.Client.SendPacket(new JoinGame(1, ""));
        stranger.Client.Update();
        Assert.Equal(expected, Convert.ToHexString(stranger.Heard[0]));
        Assert.True(stranger.IsOut);
    }

    [Fact]
    public void Whoever_comes_late_hears_the_duel_from_its_start()
    {
        var ann = room.Enter("Ann");
        var eve = Watching();
        var ben = room.Enter("Ben", prepare: guest => (guest.Hand, guest.AnswersPrompts) = (2, false));
        ann.Client.Send(CtosMessage.HsStart);
        room.Settle();

        var late = room.Enter("Late");
        ben.Answer();
        room.Settle();
        var later = room.Enter("Later");
        Assert.NotEmpty(GameOf(eve));
        Assert.Equal(GameOf(eve), GameOf(late));
        Assert.Equal(GameOf(eve), GameOf(later));
    }

    [Theory]
    [InlineData(true, "RunningTurn 0100")]
    [InlineData(false, null)] // those who watch two AIs are behind, too
    public void Who_joins_a_duel_of_people_is_told_its_turn(bool arePeople, string? expected)
    {
        StartWaiting(arePeople: arePeople);
        Assert.Equal(expected, room.Enter("Late").News().FirstOrDefault(packet => packet.StartsWith("RunningTurn")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // nobody is behind
    public void Newcomers_see_the_last_duel_when_only_those_are_left_who_may_still_be_watching_it(bool isOfPeople)
    {
        var eve = Watching();
        var (ann, ben) = StartWaiting(start: eve, arePeople: isOfPeople);
        ben.Client.Send(CtosMessage.Surrender);
        room.Settle();
        var inTime = room.Enter("Ida");
        ann.Client.Close();
        ben.Client.Close();
        var late = room.Enter("Late");
        Assert.Empty(GameOf(inTime));
        Assert.Equal(isOfPeople ? [] : GameOf(eve), GameOf(late));
        var news = late.News();
        Assert.Equal((isOfPeople ? 0 : 2, "DuelEnd"), (news.Count(packet => packet == "HsPlayerEnter"), news[^1]));
    }

    /// <summary>With a duel on screen, clients count the seats from the side that moved first, here Ben's.</summary>
    [Fact]
    public void Who_comes_after_the_duel_takes_no_player_for_the_other_in_chat()
    {
        var (ann, ben) = StartWaiting();
        ben.Client.Send(CtosMessage.Surrender);
        room.Settle();
        var late = room.Enter("Late");
        ann.Client.SendPacket(new Chat("Thanks"));
        room.Settle();
        Assert.Equal((1, 0), (SpeakerTo(ben), SpeakerTo(late)));

        static int SpeakerTo(TestGuest guest)
        {
            var body = new MessageReader(guest.Heard.Single(packet => packet[0] == (byte)StocMessage.Chat).AsSpan(1));
            return Net.FromServer.Chat.Read(ref body).Seat;
        }
    }

    [Fact]
    public void Who_comes_during_a_match_hears_how_it_stands()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var (_, ben) = StartWaiting(match);
        Assert.DoesNotContain(match.Enter("Early").News(), packet => packet.StartsWith("MatchScore", StringComparison.Ordinal));
        ben.Client.Send(CtosMessage.Surrender);
        match.Settle();
        Assert.Equal(new Net.FromServer.MatchScore(1, 0, 0), Score(match.Enter("Late")));
        match.Room.Finish(match.Reports[0] with { Winner = DuelHost.Draw }, endsMatch: false);
        match.Settle();
        Assert.Equal(new Net.FromServer.MatchScore(1, 0, 1), Score(match.Enter("Later")));

        static Net.FromServer.MatchScore Score(TestGuest guest)
        {
            var body = new MessageReader(guest.Heard.Single(packet => packet[0] == (byte)StocMessage.MatchScore).AsSpan(1));
            return Net.FromServer.MatchScore.Read(ref body);
        }
    }

    [Theory]
    [InlineData("surrenders", WinReason.Surrender)]
    [InlineData("leaves", WinReason.ConnectionLost)]
    public void The_other_one_wins_when_a_player(string what, WinReason reason)
    {
        var (ann, ben) = StartWaiting();
        ann.News();
        if (what == "leaves") ben.Client.Close();
        else ben.Client.Send(CtosMessage.Surrender);
        room.Settle();

        var win = ann.Heard.First(packet => packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.Win, ..]);
        Assert.Equal([(byte)1, (byte)reason], win[2..]);      // Ben went first and so is the engine's player 0
        Assert.Equal(["GameMsg Win", "Replay", "DuelEnd"], ann.News()[..3]);
        Assert.Equal(0, Assert.Single(room.Reports).Winner);
    }

    [Theory]
    [InlineData("GameMsg Waiting", RoomMode.Single, 600, false, false)]
    [InlineData("GameMsg Waiting", RoomMode.Tag, 600, false, false)]
    [InlineData("ChangeSide", RoomMode.Match, 600, false, false)]
    [InlineData("SelectHand", RoomMode.Single, 600, false, false)]
    [InlineData("GameMsg Waiting", RoomMode.Single, 30, false, true)]       // too short to be missed
    [InlineData("GameMsg Waiting", RoomMode.Single, 0, false, true)]        // Ben's computer slept
    [InlineData("GameMsg Waiting", RoomMode.Single, 600, true, true)]       // Ben says that he leaves
    public void Nobody_wins_by_a_connection_that_was_given_up_while_the_host_slept(string during, RoomMode mode, int seconds, bool leaves, bool hasWinner)
    {
        var (table, ann, ben) = SleepDuring(during, mode, seconds, new ManualClock());
        var eve = table.Enter("Eve");
        if (leaves) ben.Client.Send(CtosMessage.LeaveGame);
        else ben.Client.Close();
        table.Settle();
        foreach (var guest in (TestGuest[])[ann, eve]) Assert.Equal((hasWinner, !hasWinner), (guest.News().Contains("GameMsg Win"), guest.IsOut));
        if (!hasWinner) Assert.True(table.Enter("Fay").IsHost, "the room is as new");
    }

    [Theory]
    [InlineData("GameMsg Waiting", RoomMode.Single, "TimeLimit")]
    [InlineData("ChangeSide", RoomMode.Match, "SideTime B300")]     // 179 seconds
    [InlineData("SelectHand", RoomMode.Single, null)]
    public void Nobody_runs_out_of_time_while_the_host_sleeps(string during, RoomMode mode, string? told)
    {
        var clock = new ManualClock();
        var (table, ann, _) = SleepDuring(during, mode, seconds: 3600, clock);
        Assert.Equal(told is null ? ["HsWatchChange 0000"] : ["HsWatchChange 0000", told], ann.News());
        clock.Advance(TimeSpan.FromMinutes(5));
        table.Settle();
        Assert.NotEmpty(ann.News());
    }

    [Theory]
    [InlineData("Ben", 9, false)]
    [InlineData("Ben", 11, true)]
    [InlineData("Ann", 11, false)]        // whose turn it is not
    [InlineData("nobody", 11, false)]
    [InlineData("nobody", 129, false)]    // a client that never says that it asks its player
    [InlineData("nobody", 131, true)]
    public void Time_runs_for_the_asked_player_once_he_is_asked(string whoConfirms, int seconds, bool isOver)
    {
        var clock = new ManualClock();
        var quick = new TestRoom(new RoomOptions { TimeLimit = 10 }, clock);
        var (ann, ben) = StartWaiting(quick);
        Assert.Equal("TimeLimit", ben.News()[^2]);
        if (whoConfirms != "nobody") (whoConfirms == "Ann" ? ann : ben).Client.Send(CtosMessage.TimeConfirm);

        clock.Advance(TimeSpan.FromSeconds(seconds));
        quick.Settle();
        Assert.Equal(isOver ? [0] : [], quick.Reports.Select(report => report.Winner));
    }

    [Theory]
    [InlineData(1)]       // which the engine refuses
    [InlineData(65)]      // which nobody even shows it
    public void A_bad_answer_wins_no_time(int length)
    {
        var clock = new ManualClock();
        var quick = new TestRoom(new RoomOptions { TimeLimit = 10 }, clock);
        var (_, ben) = StartWaiting(quick);
        ben.Client.Send(CtosMessage.TimeConfirm);
        for (var second = 0; second < 11; second++)
        {
            ben.Client.SendPacket(new Response(new byte[length]));
            clock.Advance(TimeSpan.FromSeconds(1));
            quick.Settle();
        }
        Assert.Equal(0, Assert.Single(quick.Reports).Winner);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]        // Ann has shown rock
    [InlineData(0, 3)]
    public void Nobody_waits_for_a_silent_hand_or_choice_longer_than_the_limit(int annsHand, int bensHand)
    {
        var clock = new ManualClock();
        var quick = new TestRoom(new RoomOptions { TimeLimit = 30 }, clock);
        var ann = quick.Enter("Ann", prepare: guest => (guest.Hand, guest.GoesFirst, guest.AnswersPrompts) = (annsHand, null, false));
        var ben = quick.Enter("Ben", prepare: guest => (guest.Hand, guest.GoesFirst, guest.AnswersPrompts) = (bensHand, null, false));
        ann.Client.Send(CtosMessage.HsStart);
        quick.Settle();
        Wait(29);
        Assert.DoesNotContain("HandResult", ann.Heard.Select(packet => $"{(StocMessage)packet[0]}"));

        Wait(2);
        var result = ann.Heard.Single(packet => packet[0] == (byte)StocMessage.HandResult);
        Assert.Equal((true, true), (annsHand == 0 || annsHand == result[1], bensHand == 0 || bensHand == result[2]));
        var chooser = new[] { ann, ben }.Single(guest => guest.Heard.Any(packet => packet[0] == (byte)StocMessage.SelectTp));
        Wait(31);
        Assert.NotNull(chooser.Prompt);

        void Wait(int seconds)
        {
            clock.Advance(TimeSpan.FromSeconds(seconds));
            quick.Settle();
        }
    }

    [Fact]
    public void Whoever_changes_no_side_deck_in_time_plays_on_with_the_old_one()
    {
        var clock = new ManualClock();
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match, TimeLimit = 10 }, clock);
        var (ann, ben) = StartWaiting(match);
        ann.ChangesSide = false;
        ben.Client.Send(CtosMessage.Surrender);
        match.Settle();
        clock.Advance(TimeSpan.FromSeconds(179));
        match.Settle();
        Assert.Equal(["SideTime B400", "ChangeSide"], ann.News()[^2..]); // 180 seconds

        clock.Advance(TimeSpan.FromSeconds(2));
        match.Settle();
        Assert.Equal("DuelStart", ann.News()[0]);
        Assert.NotNull(ben.Prompt); // who lost, and so chose to begin
    }

    [Fact]
    public void Nobody_brings_new_cards_between_the_duels_of_a_match()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var (ann, ben) = StartWaiting(match);
        ann.SideDeck = [7];
        ben.Client.Send(CtosMessage.Surrender);
        match.Settle();
        Assert.Equal(["ChangeSide", "ErrorMsg"], ann.News()[^2..]);

        ann.Client.SendPacket(new UpdateDeck(PlainMonsters.Deck, []));
        match.Settle();
        Assert.Equal("DuelStart", ann.News()[0]);
    }

    [Fact]
    public void A_match_goes_on_when_the_host_has_installed_the_pack_of_an_extra_deck_meanwhile()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var (_, ben) = StartWaiting(match);
        match.ExtraCard = PlainMonsters.Deck[0];
        for (var duel = 0; duel < 2; duel++)
        {
            ben.Client.Send(CtosMessage.Surrender);
            match.Settle();
        }
        foreach (var player in match.Reports[1].Replay.Players)
            Assert.Equal((false, true), (player.Main.Contains(match.ExtraCard), player.Extra.Contains(match.ExtraCard)));
    }

    [Fact]
    public void After_a_draw_the_one_who_went_second_chooses()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var (ann, ben) = StartWaiting(match);
        ben.Client.Send(CtosMessage.Surrender);
        match.Settle();
        ann.Heard.Clear();
        match.Room.Finish(match.Reports[0] with { Winner = DuelHost.Draw }, endsMatch: false);
        match.Settle();
        Assert.Contains(ann.Heard, packet => packet[0] == (byte)StocMessage.SelectTp);
    }

    [Fact]
    public void A_match_goes_on_after_draws_until_the_third_duel_and_shows_the_decks_only_then()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var (ann, _) = StartWaiting(match);
        ann.News();
        var draw = new DuelReport(DuelHost.Draw, FirstSide: 1, Turns: 1, Refused: 0, new ClassicReplay());
        foreach (var news in (string[][])[["ChangeSide"], ["ChangeSide"], ["Replay", "Replay", "Replay", "DuelEnd"]])
        {
            match.Room.Finish(draw, endsMatch: false);
            match.Settle();
            Assert.Equal(news, ann.News()[..news.Length]);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_host_who_closes_the_room_gives_the_game_up(bool isBetweenDuels)
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var (_, ben) = StartWaiting(match);
        if (isBetweenDuels)
        {
            ben.ChangesSide = false;
            ben.Client.Send(CtosMessage.Surrender);
            match.Settle();
        }
        ben.News();
        match.Room.Close();
        match.Settle();
        var heard = ben.News();
        Assert.Equal(["GameMsg Win", "Replay", "DuelEnd"], heard[..3]);
        Assert.Equal("LeaveGame", heard[^1]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_wins_when_a_host_who_watches_closes_the_room(bool isBetweenDuels)
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        var host = match.Enter("Eve", prepare: guest => guest.GetsReady = false);
        host.Client.Send(CtosMessage.HsToObserver);
        match.Settle();
        var (ann, ben) = StartWaiting(match, start: host);
        if (isBetweenDuels)
        {
            ann.ChangesSide = ben.ChangesSide = false;
            ben.Client.Send(CtosMessage.Surrender);
            match.Settle();
        }
        ann.News();
        ben.News();
        host.Client.Send(CtosMessage.LeaveGame); // which makes Ann the host
        match.Settle();
        match.Room.Close();
        match.Settle();
        Assert.Equal(["HsWatchChange 0000", "TypeChange 10", "HsPlayerChange 09", "LeaveGame"], ann.News());
        Assert.Equal(["HsWatchChange 0000", "LeaveGame"], ben.News());
    }

    [Fact]
    public void A_room_says_that_it_closes()
    {
        var ann = room.Enter("Ann");
        room.Room.Close();
        room.Settle();
        Assert.Equal(("LeaveGame", true), (TestGuest.Describe(ann.Heard[^1]), ann.IsOut));
    }

    /// <summary>Before a duel the winner is a side of the room.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void The_other_side_wins_when_one_of_four_leaves_before_the_duel(int leaver, int winner)
    {
        var tag = new TestRoom(new RoomOptions { Mode = RoomMode.Tag });
        var players = "Ann Ben Cid Dot".Split(' ').Select(name => tag.Enter(name, prepare: guest => guest.Hand = 0)).ToArray();
        players[0].Client.Send(CtosMessage.HsStart);
        players[leaver].Client.Close();
        tag.Settle();
        Assert.Contains(players[3].Heard, packet => packet.SequenceEqual<byte>([(byte)StocMessage.GameMsg, (byte)GameMessage.Win, (byte)winner, 4]));
    }

    [Fact]
    public void Partners_take_turns()
    {
        var tag = new TestRoom(new RoomOptions { Mode = RoomMode.Tag, StartLp = 20000 }, firstSeat: 0);
        var players = "Ann Ben Cid Dot".Split(' ').Select((name, i) => tag.Enter(name, seed: (uint)i)).ToArray();
        players[0].Client.Send(CtosMessage.HsStart);
        tag.Settle();

        var report = Assert.Single(tag.Reports);
        Assert.Equal(0, report.Refused);
        Assert.Equal(["Ann", "Ben", "Dot", "Cid"], report.Replay.Players.Select(player => player.Name));
        string[] prompts = ["GameMsg SelectIdleCmd", "GameMsg SelectPlace"];
        Assert.All(players, player => Assert.Contains(player.News(), prompts.Contains));
    }

    [Fact]
    public void A_side_of_two_loses_when_both_have_given_up()
    {
        var tag = new TestRoom(new RoomOptions { Mode = RoomMode.Tag });
        var players = "Ann Ben Cid Dot".Split(' ').Select(name => tag.Enter(name, prepare: guest => guest.AnswersPrompts = false)).ToArray();
        players[2].Hand = 2;
        players[0].Client.Send(CtosMessage.HsStart);
        tag.Settle();
        Assert.Equal([false, false, true, false], players.Select(player => player.Prompt is not null));
        Assert.Equal("GameMsg Waiting", players[3].News()[^1]);

        for (var i = 0; i < 2; i++) players[0].Client.Send(CtosMessage.Surrender);
        tag.Settle();
        Assert.Single(players[1].News(), news => news == "TeammateSurrender");
        Assert.Empty(tag.Reports);
        players[1].Client.Send(CtosMessage.Surrender);
        Assert.Equal(1, Assert.Single(tag.Reports).Winner);
    }

    [Fact]
    public void A_hand_that_was_shown_stays()
    {
        var ann = room.Enter("Ann", prepare: guest => guest.Hand = 0);
        var ben = room.Enter("Ben", prepare: guest => guest.Hand = 0);
        ann.Client.Send(CtosMessage.HsStart);
        room.Settle();
        ann.Client.Send(CtosMessage.HandResult, 1);
        ann.Client.Send(CtosMessage.HandResult, 3);
        ben.Client.Send(CtosMessage.HandResult, 2);
        room.Settle();
        Assert.Equal([(byte)StocMessage.HandResult, 1, 2], ann.Heard.Single(packet => packet[0] == (byte)StocMessage.HandResult));
    }

    [Fact]
    public void What_comes_at_the_wrong_time_does_no_harm()
    {
        var ann = room.Enter("Ann");
        ann.Client.Send(CtosMessage.HandResult, 1);
        ann.Client.Send(CtosMessage.TpResult, 1);
        ann.Client.Send(CtosMessage.HsStart);
        var ben = room.Enter("Ben", prepare: guest => guest.Hand = 2);
        ben.Client.Send(CtosMessage.HsStart);
        ben.Client.Send(CtosMessage.HsKick, 0);
        ben.Client.SendPacket(new Response([1, 0, 0, 0]));
        room.Settle();
        Assert.DoesNotContain("DuelStart", ann.News());

        ann.Client.Send(CtosMessage.HsStart);
        room.Settle();
        Assert.Single(room.Reports);
    }

    /// <summary>A player who is asked, one who is not, and a stranger send whatever they like.</summary>
    [Property(MaxTest = 50)]
    public void Random_packets_disturb_nobody(byte[][] packets, byte[][] answers)
    {
        var table = new TestRoom();
        var (_, ben) = StartWaiting(table);
        var eve = table.Enter("Eve");
        var stranger = new ArcanClient();
        LoopbackPeer.Connect(table.Room, stranger);
        foreach (var answer in answers) ben.Client.SendPacket(new Response(answer));
        foreach (var packet in packets.Where(packet => packet.Length > 0))
        {
            foreach (var client in new[] { stranger, ben.Client }) client.Send(packet);
            table.Settle();
        }
        Assert.False(eve.IsOut);
        eve.Client.SendPacket(new Chat("Still here?"));
        table.Settle();
        Assert.Equal("Chat", eve.News()[^1]);
    }

    [Theory]
    [InlineData(4, ChatLimit.Burst)]
    [InlineData(4000, 4)]
    public void A_flood_of_chat_from_observers_is_dropped_and_silences_no_duelist(int length, int expected)
    {
        var clock = new ManualClock();
        var table = new TestRoom(time: clock);
        TestGuest[] guests = [table.Enter("Ann"), table.Enter("Ben"), table.Enter("Eve"), table.Enter("Mallory")];
        for (var i = 0; i < 200; i++) guests[2 + i % 2].Client.SendPacket(new Chat(new string('!', length)));
        guests[1].Client.SendPacket(new Chat("Hello"));
        table.Settle();
        Assert.Equal(expected + 1, guests[0].News().Count(news => news == "Chat"));

        clock.Advance(TimeSpan.FromSeconds(4));
        guests[2].Client.SendPacket(new Chat("Sorry"));
        table.Settle();
        Assert.Equal(["Chat"], guests[0].News());
    }

    [Theory]
    [InlineData(Far, true)]
    [InlineData(null, false)]       // the host's own machine: an AI answers as quickly as it likes
    public void Whoever_sends_without_a_pause_from_elsewhere_is_removed(string? from, bool isRemoved)
    {
        var table = new TestRoom(time: new ManualClock());
        var (ann, mallory) = (table.Enter("Ann"), table.Enter("Mallory", from: from));
        for (var i = 0; i < 2 * Allowance.FreePackets; i++) mallory.Client.Send(i % 2 == 0 ? CtosMessage.HsNotReady : CtosMessage.HsReady);
        table.Settle();
        Assert.Equal((isRemoved, false), (mallory.IsOut, ann.IsOut));
    }

    /// <summary>Otherwise ten connections could say ten times as much.</summary>
    [Fact]
    public void Guests_of_one_address_share_what_they_may_send()
    {
        var table = new TestRoom(time: new ManualClock());
        var (ann, mallory, malcolm) = (table.Enter("Ann"), table.Enter("Mallory", from: Far), table.Enter("Malcolm", from: Far));
        for (var i = 0; i < Allowance.FreePackets * 3 / 4; i++)
            foreach (var guest in new[] { malcolm, mallory }) guest.Client.Send(CtosMessage.HsNotReady);
        table.Settle();
        Assert.Equal((true, false), (mallory.IsOut, ann.IsOut));
    }

    [Fact]
    public void A_flood_of_bad_answers_loses_the_duel_and_is_not_told_to_the_others()
    {
        var table = new TestRoom(new RoomOptions { TimeLimit = 180 }, new ManualClock());
        var (ann, mallory) = StartWaiting(table, from: Far);
        ann.News();
        for (var i = 0; i < 2 * Allowance.FreePackets; i++) mallory.Client.SendPacket(new Response([99]));
        table.Settle();
        Assert.Equal(["GameMsg Win", "Replay", "DuelEnd"], ann.News()[..3]);
        Assert.Equal(0, Assert.Single(table.Reports).Winner);
    }

    [Fact]
    public void Whoever_joins_again_and_again_is_no_new_guest()
    {
        var clock = new ManualClock();
        var table = new TestRoom(time: clock);
        var ann = table.Enter("Ann");
        for (var visit = 0; visit < 100; visit++)
        {
            var mallory = table.Enter("Mallory", from: Far);
            for (var line = 0; line < 10; line++) mallory.Client.SendPacket(new Chat("Spam"));
            mallory.Client.Close();
            table.Settle();
        }
        var news = ann.News();
        Assert.Equal((ChatLimit.Burst, Allowance.FreeVisits), (news.Count(heard => heard == "Chat"), news.Count(heard => heard == "HsPlayerEnter") - 1));
        Assert.Equal(1, table.Enter("Ben", from: "192.0.2.8").Seat);
        clock.Advance(TimeSpan.FromSeconds(11));
        Assert.False(table.Enter("Mallory", from: Far).IsOut);
    }

    /// <summary>The host could remove none of them: another sits there by the time of the click.</summary>
    [Fact]
    public void Guests_of_one_address_cannot_hand_a_seat_round_without_end()
    {
        var clock = new ManualClock();
        var table = new TestRoom(time: clock);
        var ann = table.Enter("Ann");
        var others = "Mallory Mordred".Split(' ').Select(name => table.Enter(name, prepare: guest => guest.GetsReady = false, from: Far)).ToArray();
        ann.News();
        HandRound();
        Assert.Equal(Allowance.FreeSeatChanges, Arrivals());
        clock.Advance(TimeSpan.FromSeconds(6));
        HandRound();
        Assert.Equal(1, Arrivals());

        void HandRound()
        {
            for (var i = 0; i < 2 * Allowance.FreeSeatChanges; i++)
            {
                others[i % 2].Client.Send(CtosMessage.HsToObserver);
                others[1 - i % 2].Client.Send(CtosMessage.HsToDuelist);
            }
            table.Settle();
        }

        int Arrivals() => ann.News().Count(heard => heard == "HsPlayerEnter");
    }

    [Fact]
    public void Guests_of_one_name_are_told_apart()
    {
        var first = room.Enter("Nineteen characters");
        room.Enter("Nineteen characters");
        var names = first.Heard.Where(packet => packet[0] == (byte)StocMessage.HsPlayerEnter).Select(packet => Encoding.Unicode.GetString(packet, 1, 38));
        Assert.Equal(["Nineteen characters", "Nineteen characte 2"], names);
    }

    [Theory]
    [InlineData("A\u200Bn\u202En\U000E0041\n", "Ann 2")]
    [InlineData("Ann \u3164", "Ann 2")]
    [InlineData("Ann\uFE0F", "Ann\uFE0F 2")]
    [InlineData("\u200DA\u200C\u200Cnn\u200D", "A\u200Cnn 2")]
    [InlineData("A\uFFFEnn", "Ann 2")]
    [InlineData("می\u200Cخواهم", "می\u200Cخواهم")]
    [InlineData("👩\u200D🚀👩🏽\u200D❤\uFE0F\u200D👨👩\u200D🚀", "👩\u200D🚀👩🏽\u200D❤\uFE0F\u200D👨")] // the third has no room
    [InlineData("Ann \U0001FAEA", "Ann \U0001FAEA")] // an emoji of 2025
    [InlineData("[System]", "System")]
    [InlineData("[Sys\u200Ctem]\uFE0F\u2065", "System")]
    [InlineData("[Moor] Bell", "[Moor] Bell")]
    public void No_name_has_a_second_line_or_looks_like_another(string chosen, string shown)
    {
        var ann = room.Enter("Ann");
        room.Enter(chosen);
        Assert.Equal(shown, NameIn(ann.Heard.Last(packet => packet[0] == (byte)StocMessage.HsPlayerEnter)));
    }

    [Fact]
    public void A_match_ends_with_the_second_win()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match, StartLp = 100 });
        var ann = match.Enter("Ann", seed: 3);
        match.Enter("Ben", seed: 4, guest => guest.Hand = 2);
        ann.Client.Send(CtosMessage.HsStart);
        match.Settle();

        var wins = match.Reports.CountBy(report => report.Winner).Max(side => side.Value);
        Assert.True(wins == 2 || match.Reports.Count == 3);
        var news = ann.News();
        Assert.Equal(match.Reports.Count - 1, news.Count(packet => packet == "ChangeSide"));
        Assert.Equal(match.Reports.Count, news.Count(packet => packet == "Replay"));
        Assert.Single(news, "DuelEnd");
        Assert.Equal(1, news.Count(packet => packet == "SelectHand"));
    }

    [Fact]
    public void The_same_seed_gives_the_same_duels()
    {
        Play(room.Enter("Ann"));
        var again = new TestRoom();
        Play(again.Enter("Ann"), again);
        Assert.Equal(room.Reports[0].Replay.Write(), again.Reports[0].Replay.Write());
    }

    /// <summary>Replays show the seeds. Enough of them give away a generator of this kind; the fixed seed of tests proves that this finds it.</summary>
    [Theory]
    [InlineData(1u, true)]
    [InlineData(null, false)]
    public void The_seeds_of_the_next_duel_do_not_follow_from_those_before(uint? seed, bool isForeseen)
    {
        const int size = 624, middle = 397;
        var fresh = new Room(new RoomOptions(), new RoomSetup(new ManagedEngine(new PlainMonsters()), room) { Seed = seed });
        var state = Enumerable.Range(0, size / 8 + 1).SelectMany(_ => fresh.NewSeeds()).Select(StateOf).ToList();
        var mixed = state[0] & 0x80000000 | state[1] & 0x7FFFFFFF;
        Assert.Equal(isForeseen, state[size] == (state[middle] ^ mixed >> 1 ^ (mixed % 2 == 0 ? 0 : 0x9908B0DF)));

        static uint StateOf(uint output)
        {
            output ^= output >> 18;
            output ^= output << 15 & 0xEFC60000;
            var left = output;
            for (var i = 0; i < 4; i++) left = output ^ left << 7 & 0x9D2C5680;
            return left ^ left >> 11 ^ left >> 22;
        }
    }

    [Fact]
    public void An_empty_room_is_as_new()
    {
        var match = new TestRoom(new RoomOptions { Mode = RoomMode.Match });
        for (var group = 0; group < 2; group++)
        {
            var (ann, ben) = StartWaiting(match);
            ben.Client.Send(CtosMessage.Surrender);
            match.Settle();
            Assert.DoesNotContain("DuelEnd", ann.News()); // a win of the first group would end the match
            ann.Client.Close();
            ben.Client.Close();
            match.Settle();
            Assert.True(match.Room.IsEmpty);
        }
        var cid = new TestGuest("Cid", password: "another");
        LoopbackPeer.Connect(match.Room, cid.Client);
        cid.Client.Update();
        Assert.True(cid.IsHost);
    }

    /// <summary>Seats whoever is missing, and plays a duel to its end.</summary>
    private void Play(TestGuest host, TestRoom? other = null)
    {
        var table = other ?? room;
        if (host.Seat == 7) table.Enter("Zoe", seed: 5);
        table.Enter("Ben", seed: 2, guest => guest.Hand = 2);
        host.Client.Send(CtosMessage.HsStart);
        table.Settle();
    }

    private static string NameIn(byte[] playerEnter)
    {
        var body = new MessageReader(playerEnter.AsSpan(1));
        return Net.FromServer.HsPlayerEnter.Read(ref body).Name;
    }

    private TestGuest Watching()
    {
        var guest = room.Enter("Eve", prepare: guest => guest.GetsReady = false);
        guest.Client.Send(CtosMessage.HsToObserver);
        room.Settle();
        return guest;
    }

    /// <summary>The cards that a guest who goes first has drawn before the first turn.</summary>
    private static int[] FirstHandOf(TestGuest guest)
    {
        var body = new MessageReader(guest.Heard.First(packet => packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.Draw, 0, ..]).AsSpan(2));
        return Draw.Read(ref body).Cards.ToArray();
    }

    private static string[] GameOf(TestGuest guest) => [.. guest.Heard.Where(packet => packet[0] == (byte)StocMessage.GameMsg).Select(Convert.ToHexString)];

    /// <summary>Ann's computer sleeps when she has heard this last. Ben and the others, who call from elsewhere, have still to answer.</summary>
    private static (TestRoom Table, TestGuest Ann, TestGuest Ben) SleepDuring(string lastHeard, RoomMode mode, int seconds, ManualClock clock)
    {
        var table = new TestRoom(new RoomOptions { Mode = mode, TimeLimit = 120 }, clock);
        var ann = table.Enter("Ann", prepare: guest => (guest.AnswersPrompts, guest.ChangesSide) = (false, false));
        var (ben, hand) = (ann, lastHeard == "SelectHand" ? 0 : 2);
        for (var seat = table.Room.Options.SeatCount - 1; seat > 0; seat--)
            ben = table.Enter("Ben", from: $"192.0.2.{seat}", prepare: guest => (guest.Hand, guest.AnswersPrompts) = (hand, false));
        ann.Client.Send(CtosMessage.HsStart);
        table.Settle();
        if (mode == RoomMode.Match) ann.Client.Send(CtosMessage.Surrender);
        table.Settle();
        Assert.Equal(lastHeard, ann.News()[^1]);
        clock.Sleep(TimeSpan.FromSeconds(seconds));
        table.Settle();
        Assert.False(ann.IsOut);
        return (table, ann, ben);
    }

    /// <summary>A duel in which Ben has the first turn and thinks.</summary>
    private (TestGuest Ann, TestGuest Ben) StartWaiting(TestRoom? other = null, string? from = null, TestGuest? start = null, bool arePeople = false)
    {
        var table = other ?? room;
        var ann = table.Enter("Ann", prepare: guest => guest.AnswersPrompts = false);
        var ben = table.Enter("Ben", prepare: guest => (guest.Hand, guest.AnswersPrompts) = (2, false), from: from);
        if (arePeople) ann.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData())));
        (start ?? ann).Client.Send(CtosMessage.HsStart);
        table.Settle();
        Assert.NotNull(ben.Prompt);
        return (ann, ben);
    }
}
