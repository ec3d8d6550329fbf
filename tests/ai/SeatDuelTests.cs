using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Server;

namespace Corvane3.Tests.Ai;

public class SeatDuelTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly IDisposable cards = NamedCardsManager.Enter(new NamedCards(PlainCards.All));

    public SeatDuelTests()
    {
        folder.Write("Data/Auton/Dialogs/default.json", "{}");
        folder.Write("Data/Auton/Decks/AI_Test.zdk", string.Join('\n', PlainCards.Deck));
    }

    [Fact]
    public void The_same_seed_gives_the_same_duel()
    {
        var (first, again, other) = (Play(seed: 1), Play(seed: 1), Play(seed: 2));
        Assert.Equal(first.Replay.Write(), again.Replay.Write());
        Assert.NotEqual(first.Replay.Write(), other.Replay.Write());
    }

    [Theory]
    [InlineData(RoomMode.Single)]
    [InlineData(RoomMode.Tag)]
    public void Duels_come_to_an_end_without_a_refused_answer(RoomMode mode)
    {
        var guard = new AnswerGuard();
        for (uint seed = 1; seed <= 50; seed++)
        {
            var report = Play(seed, guard, mode: mode);
            Assert.True(report.Winner is 0 or 1, $"Duel {seed} has no winner.");
            Assert.Equal(0, report.Refused);
        }
        Assert.Empty(guard.Replaced);
        Assert.Empty(guard.Failed);
    }

    [Fact]
    public void A_mirror_sees_what_a_seat_sees()
    {
        const string watched = "Ann the watched";
        var mirror = GameBehavior.KSTR_CreateMirror(new GameClient(new AutonInfo { Chat = false }), (ai, duel) => new ScriptedExecutor(ai, duel));
        var results = new List<(int Result, int Turn)>();
        void Follow(GameClient seat, byte[] packet) { if (seat.Username == watched) mirror.KSTR_MirrorPacket(packet); }
        void Note(string name, int result, int turn) { if (name == watched) results.Add((result, turn)); }

        GameClient.KSTR_PacketReceived += Follow;
        GameBehavior.KSTR_DuelResult += Note;
        try
        {
            var report = Play(seed: 5, name: watched);
            Assert.Equal([(report.Winner, report.Turns)], results);
            Assert.Equal(report.Turns, mirror.KSTR_MirrorDuel.Turn);
            Assert.Equal(report.Winner == 0, mirror.KSTR_MirrorDuel.Fields[0].LifePoints > 0);
        }
        finally
        {
            GameClient.KSTR_PacketReceived -= Follow;
            GameBehavior.KSTR_DuelResult -= Note;
        }
    }

    /// <summary>Each seat on its own thread, woken by what comes in, and with its deck handed in again between the duels.</summary>
    [Fact]
    public void Seats_play_a_match_through_sockets()
    {
        using var server = new RoomServer(new ManagedEngine(new PlainCards()), _ => new AnyDeck());
        Assert.True(server.Start(0, new RoomOptions { Mode = RoomMode.Match }, new ServerOptions { Seed = 1 }));
        var reports = new List<DuelReport>();
        server.Room!.DuelFinished += reports.Add;

        var seats = Array.ConvertAll(["Test", "Lucky"], deck =>
            new Thread(() => Auton.Program.Run(new AutonInfo { Deck = deck, Port = server.Port })));
        foreach (var seat in seats) seat.Start();
        foreach (var seat in seats) Assert.True(seat.Join(Patience), "A seat has not left.");
        Assert.InRange(reports.Count, 2, 3);
        Assert.All(reports, report => Assert.Equal(0, report.Refused));
    }

    public void Dispose()
    {
        cards.Dispose();
        folder.Dispose();
    }

    private static DuelReport Play(uint seed, AnswerGuard? guard = null, string name = "Ann", RoomMode mode = RoomMode.Single)
    {
        var setup = new RoomSetup(new ManagedEngine(new PlainCards()), new AnyDeck()) { Seed = seed };
        var options = new RoomOptions { Mode = mode };
        AutonInfo[] players = [.. new[] { name, "Ben", "Cy", "Dot" }.Take(options.SeatCount).Select((player, seat) =>
            new AutonInfo { Name = player, Deck = seat % 2 == 0 ? "Test" : "Lucky", Seed = 4 * (int)seed + seat })];
        return new SeatDuel(options, setup, guard ?? new AnswerGuard(), players).Play();
    }

    private sealed class AnyDeck : IDeckValidator
    {
        public uint BanlistHash => 0;

        public bool IsExtraCard(int code) => false;

        public DeckFault? FaultIn(DuelDeck deck) => null;
    }
}
