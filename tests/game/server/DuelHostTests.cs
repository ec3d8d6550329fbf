using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Kestrel.Replays;

namespace Corvane3.Tests.Game;

public class DuelHostTests
{
    [Fact]
    public void A_replay_plays_again_to_the_same_bytes()
    {
        var record = NewRecord(seed: 7);
        var first = Play(record, new RandomPlayer(1).AnswerTo);

        var stored = ClassicReplay.Read(record.Write());
        var answers = new Queue<byte[]>(stored.Answers());
        var second = Play(stored, _ => answers.Dequeue());

        Assert.Empty(answers);
        Assert.Equal(first.Heard, second.Heard);
        Assert.Equal(record.Write(), ClassicReplay.Read(record.Write()).Write());
    }

    [Fact]
    public void Nobody_hears_of_cards_that_he_may_not_see()
    {
        var table = Play(NewRecord(seed: 3), new RandomPlayer(2).AnswerTo);
        for (var player = 0; player < 2; player++)
        {
            foreach (var packet in table.Heard[player].Concat(table.Heard[Viewer.Observer]))
            {
                var body = new MessageReader(packet.AsSpan(2));
                if ((GameMessage)packet[1] != GameMessage.Draw) continue;
                var draw = Draw.Read(ref body);
                if (draw.Player != player) Assert.Equal(new int[draw.Cards.Length], draw.Cards);
            }
        }
    }

    [Fact]
    public void A_replay_becomes_a_record_that_hides_nothing()
    {
        var replay = NewRecord(seed: 5);
        Play(replay, new RandomPlayer(4).AnswerTo);
        using var engine = new ManagedEngine(new PlainMonsters());

        var packets = ReplayReader.ReadPackets(ReplayRunner.Record(engine, replay, out var isWhole)).ToArray();
        Assert.True(isWhole);
        Assert.Equal([DuelRecordFile.Names, (byte)GameMessage.Start, (byte)GameMessage.Draw], packets[..3].Select(packet => packet.function));
        Assert.Equal(0, packets[1].data[0]);
        Assert.Equal((byte)GameMessage.Win, packets[^1].function);
        Assert.All(packets.Where(packet => packet.function == (byte)GameMessage.Draw), packet =>
        {
            var body = new MessageReader(packet.data);
            Assert.DoesNotContain(0, Draw.Read(ref body).Cards.ToArray());
        });
        var info = new ReplayInfo();
        ReplayReader.ReadNames(packets[0].data, info);
        Assert.Equal(["Ann", "Ben"], info.players);
    }

    [Fact]
    public void A_replay_of_another_engine_ends_where_that_differs()
    {
        var replay = NewRecord(seed: 5);
        replay.AddAnswer([0xAB, 0xAB, 0xAB, 0x0B]);
        using var engine = new ManagedEngine(new PlainMonsters());
        Assert.NotEmpty(ReplayRunner.Record(engine, replay, out var isWhole));
        Assert.False(isWhole);
    }

    [Fact]
    public void A_replay_with_answers_left_over_is_not_whole()
    {
        var replay = NewRecord(seed: 5);
        Play(replay, new RandomPlayer(4).AnswerTo);
        replay.AddAnswer([0, 0, 0, 0]);
        using var engine = new ManagedEngine(new PlainMonsters());
        ReplayRunner.Record(engine, replay, out var isWhole);
        Assert.False(isWhole);
    }

    [Fact]
    public void A_replay_that_keeps_the_engine_busy_for_too_long_is_given_up()
    {
        var replay = NewRecord(seed: 5);
        Play(replay, new RandomPlayer(4).AnswerTo);
        using var engine = new ManagedEngine(new PlainMonsters());
        var whole = ReplayRunner.Record(engine, replay, out _);
        var part = ReplayRunner.Record(engine, replay, out var isWhole, limit: TimeSpan.Zero);
        Assert.False(isWhole);
        Assert.True(part.Length < whole.Length);
    }

    private static ClassicReplay NewRecord(uint seed) => new()
    {
        Seeds = [seed, 2, 3, 4, 5, 6, 7, 8], Options = DuelOptions.WithRule(0, 5),
        Players = [new ReplayPlayer("Ann", PlainMonsters.Deck, []), new ReplayPlayer("Ben", PlainMonsters.Deck, [])],
    };

    private delegate ReadOnlySpan<byte> Answering(ReadOnlySpan<byte> prompt);

    private static Table Play(ClassicReplay record, Answering answer)
    {
        var table = new Table();
        using var engine = new ManagedEngine(new PlainMonsters());
        using var host = new DuelHost(engine, record, table);
        host.Begin();
        while (!host.IsOver) host.Answer(answer(table.Heard[host.Asked][^1].AsSpan(1)));
        Assert.Equal(0, host.Refused);
        return table;
    }

    private sealed class Table : IDuelAudience
    {
        public List<byte[]>[] Heard { get; } = [[], [], []];

        public bool Has(int viewer) => viewer <= Viewer.Observer;

        public void BeforeAsking(int player) { }

        public void Send(int viewer, ReadOnlySpan<byte> packet) => Heard[viewer].Add(packet.ToArray());
    }
}
