using System.Text;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Kestrel.Replays;

namespace Corvane3.Tests.Game;

public sealed class ReplayReaderTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_record_is_summed_up()
    {
        var replay = new ClassicReplay { StartLp = 1, Players = [new("Ann", [10], [20]), new("Ben", [11], [])] };
        var info = Scan(
            new(DuelRecordFile.Names, Names("", "", "Ann the Bold", "Ben", "", " ")),
            Packet(new Start(0, false, 5, 4000, 8000, 40, 0, 40, 0)),
            Packet(new NewTurn(0)),
            Packet(new Damage(0, 5000)),
            Packet(new Recover(1, 500)),
            Packet(new PayLpCost(1, 100)),
            Packet(new Damage(7, 100)),                                   // nobody's
            Packet(new Win(1, 1)),
            new(DuelRecordFile.Replay, new byte[10]),
            new(DuelRecordFile.Replay, replay.Write()));

        Assert.True(info.scanned);
        Assert.Equal(["Ann the Bold", "Ben"], info.players);
        Assert.Equal((1, 1), (info.winner, info.turns));
        Assert.Equal([5000, 0], info.damage);
        Assert.Equal([0, 8400], info.lp);
        Assert.Equal([10], info.main[0]);
        Assert.Equal((1, 8), (info.startLp, info.seedsV2?.Length));
    }

    [Fact]
    public void Both_players_of_a_team_are_named_and_the_one_who_opened_comes_first()
    {
        var info = Scan(
            new ReplayReader.Packet(DuelRecordFile.Names, Names("Ann", "Cid", "Ann", "Ben", "Dot", "Dot")),
            Packet(new Start(1, false, 5, 8000, 8000, 40, 0, 40, 0)));
        Assert.Equal(["Dot", "Ann"], info.players); // the far side went first
        Assert.Equal(["Ben", "Cid"], info.partners);
    }

    [Theory]
    [InlineData("Frogs", true)]
    [InlineData("", false)]       // an AI announces no deck
    public void Whoever_has_announced_a_deck_is_a_person(string otherDeck, bool isPerson)
    {
        var info = Scan(Look(0, "Boots"), Look(1, otherDeck));
        Assert.Equal((true, isPerson), (info.IsPerson(0), info.IsPerson(1)));

        static ReplayReader.Packet Look(int seat, string deck) =>
            Packet(new RecordedChat(seat, OnlineAppearanceSync.Encode(new OnlineAppearanceData { DeckName = deck })));
    }

    [Theory]
    [InlineData(20_000, 0, 20_000)]
    [InlineData(1_000_000, 0, 100_000)] // a small file could otherwise fill the memory
    [InlineData(2, 65_535, 2)]
    [InlineData(2, 65_536, 0)]          // a message with millions of entries would hold the window
    public void Records_are_read_up_to_the_length_of_the_longest_duels_and_messages(int packets, int length, int read)
    {
        var record = DuelRecordFile.Write(Enumerable.Repeat(new ReplayReader.Packet(0, new byte[length]), packets));
        Assert.Equal(read, ReplayReader.ReadPackets(record).Count());
    }

    [Fact]
    public void Life_points_that_nobody_told_are_those_of_the_start()
    {
        var info = Scan(Packet(new Damage(0, 100)), Packet(new Win(2, 0)));
        Assert.Equal([8000, 8000], info.lp);
        Assert.Equal(-1, info.winner);
    }

    [Fact]
    public void Of_four_players_the_first_of_each_side_counts()
    {
        var replay = new ClassicReplay { Players = [new("A", [1], []), new("B", [2], []), new("C", [3], []), new("D", [4], [])] };
        var info = new ReplayInfo { filePath = Write(replay.Write()), legacyZrp = true };
        ReplayReader.Scan(info);
        Assert.Equal(["A", "C"], info.players);
        Assert.Equal(["B", "D"], info.partners);
        Assert.Equal([3], info.main[1]);

        File.WriteAllBytes(info.filePath, replay.Write()[..260]);
        var damaged = new ReplayInfo { filePath = info.filePath, legacyZrp = true };
        ReplayReader.Scan(damaged);
        Assert.False(damaged.scanned);
        Assert.True(damaged.tag);
    }

    [Theory]
    [InlineData("03-07「21：05：09」 (2)", "03-07 · 9:05 PM (2)")]
    [InlineData("12-31[23:59:59]", "12-31 · 11:59 PM")]
    [InlineData("12-31[00:09:59].zrp", "12-31 · 12:09 AM")]
    [InlineData("13-01[10:00:00]", "13-01[10:00:00]")]
    [InlineData("my duel.zrp", "my duel")]
    public void A_list_shows_the_name(string name, string expected) => Assert.Equal(expected, ReplayReader.DisplayName(name));

    [Fact]
    public void A_list_tells_the_replays_of_two_years_apart()
    {
        var now = DateTime.Now;
        Assert.Equal("03-07 · 9:05 PM", ReplayReader.DisplayName("03-07「21：05：09」", now));
        Assert.Equal($"{now.Year - 1}-03-07 · 9:05 PM", ReplayReader.DisplayName("03-07「21：05：09」", now.AddYears(-1)));
        Assert.Equal("my duel", ReplayReader.DisplayName("my duel", now.AddYears(-1)));
    }

    private ReplayInfo Scan(params ReplayReader.Packet[] packets)
    {
        var info = new ReplayInfo { filePath = Write(DuelRecordFile.Write(packets)) };
        ReplayReader.Scan(info);
        return info;
    }

    private string Write(byte[] file)
    {
        var path = folder.PathOf("duel");
        File.WriteAllBytes(path, file);
        return path;
    }

    private static ReplayReader.Packet Packet<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        var body = new MessageWriter();
        message.Write(ref body);
        return new ReplayReader.Packet((byte)T.Id, body.Written.ToArray());
    }

    private static byte[] Names(params string[] names) => [.. names.SelectMany(name => Encoding.Unicode.GetBytes(name.PadRight(50, '\0')))];
}
