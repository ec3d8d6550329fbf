using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Net.FromServer;

namespace Corvane3.Tests.Ai;

/// <summary>A seat in its room, before and after the duel.</summary>
public class SeatTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly IDisposable cards = NamedCardsManager.Enter(new NamedCards([SceneCards.Make(10), SceneCards.Make(20, CardType.Monster | CardType.Xyz)]));
    private readonly ManualClock clock = new();
    private readonly List<string> sent = [];
    private readonly GameClient seat;

    public SeatTests()
    {
        folder.Write("Data/Auton/Dialogs/default.json", """{ "welcome": ["Evening."], "deckerror": ["Not {0}!"], "surrender": ["Enough."] }""");
        folder.Write("Data/Auton/Decks/AI_Test.zdk", "#main\n10\n 10 \n20\n99\n10 x\n!side\n20");
        seat = new GameClient(new AutonInfo { Name = "A name of twenty-five units", Deck = "Test", Hand = 2 }, clock);
        seat.KSTR_StartLoopback(packet => sent.Add(Convert.ToHexString(packet)));
        seat.Tick();
    }

    [Fact]
    public void It_introduces_itself()
    {
        Assert.Equal(
        [
            "17" + "00000000" + Text("127.0.0.1") + "0000",
            "10" + Text("A name of twenty-fi") + "0000",
            "12" + "6213" + "CCCC00000000" + new string('0', 80),
        ], sent);
    }

    [Fact]
    public void It_hands_in_its_deck_and_greets() =>
        Assert.Equal(["02" + "03000000" + "01000000" + "0A000000" + "0A000000" + "14000000" + "14000000", "16" + Text("Evening.") + "0000"],
            AfterHearing(new JoinGame { Rule = 5 }));

    [Fact]
    public void As_host_it_starts_when_both_are_ready()
    {
        Assert.Equal(["22"], AfterHearing(new TypeChange(0, IsHost: true)));
        Assert.Equal(["25"], AfterHearing(new HsPlayerChange(1, PlayerChange.Ready)));
        Assert.Equal([], AfterHearing(new HsPlayerChange(0, (PlayerChange)2)));
        Assert.Equal([], AfterHearing(new HsPlayerChange(1, PlayerChange.Ready)));
    }

    [Fact]
    public void It_plays_the_hand_that_it_was_told_but_does_not_tie_for_ever()
    {
        string[] hands = [.. Enumerable.Range(0, 40).Select(_ => AfterHearing([(byte)StocMessage.SelectHand]).Single())];
        Assert.All(hands[..3], hand => Assert.Equal("0302000000", hand));
        Assert.Contains(hands, hand => hand != "0302000000");
    }

    [Theory]
    [InlineData(10, "Not Card 10!")]
    [InlineData(0x1000000A, "Not Card 10!")]
    [InlineData(77, "Not Unknown Card!")]
    [InlineData(0x60000000, "Deck illegal. Please check the database of your Zephyro and Auton.")]
    public void A_refused_deck_ends_the_visit(int code, string line)
    {
        Assert.Equal(["16" + Text(line) + "0000"], AfterHearing(new ErrorMsg(ErrorKind.Deck, code)));
        clock.Now += TimeSpan.FromSeconds(1);
        seat.Tick();
        Assert.Equal("16" + Text("Enough.") + "0000", sent[^1]);
        Assert.True(seat.HasEnded);
    }

    [Fact]
    public void A_line_begins_with_a_capital_whatever_fills_it()
    {
        folder.Write("Data/Auton/Dialogs/default.json", """{ "attack": ["{1} waits for {0}."], "facedownmonstername": "the one in bed" }""");
        sent.Clear();
        new Dialogs(seat).SendAttack("toad", "monster");
        Assert.Equal(["16" + Text("The one in bed waits for toad.") + "0000"], sent);
    }

    [Fact]
    public void Nobody_says_the_same_twice_running()
    {
        folder.Write("Data/Auton/Dialogs/default.json", """{ "newturn": ["My turn.", "Let me see.", "Ah."] }""");
        sent.Clear();
        var dialogs = new Dialogs(seat);
        for (var i = 0; i < 20; i++) dialogs.SendNewTurn();
        Assert.DoesNotContain(sent.Zip(sent.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void It_cuts_long_lines()
    {
        sent.Clear();
        seat.Chat(new string('x', 300));
        Assert.Equal(["16" + Text(new string('x', 254)) + "0000"], sent);
    }

    [Fact]
    public void It_leaves_a_moment_after_the_end()
    {
        AfterHearing([(byte)StocMessage.DuelEnd]);
        Assert.False(seat.HasEnded);
        clock.Now += TimeSpan.FromMilliseconds(500);
        seat.Tick();
        Assert.True(seat.HasEnded);
    }

    [Fact]
    public void It_does_not_watch()
    {
        AfterHearing(new TypeChange(TypeChange.Observer, IsHost: false));
        Assert.True(seat.HasEnded);
    }

    public void Dispose()
    {
        cards.Dispose();
        folder.Dispose();
    }

    private List<string> AfterHearing<T>(in T packet) where T : Net.IPacket<T>, allows ref struct
    {
        var writer = new Rules.Messages.MessageWriter();
        Net.PacketWriter.Packet(ref writer, packet);
        return AfterHearing(writer.Written.ToArray());
    }

    private List<string> AfterHearing(byte[] packet)
    {
        sent.Clear();
        seat.KSTR_Receive(packet);
        seat.Tick();
        return sent;
    }

    private static string Text(string text) => Convert.ToHexString(System.Text.Encoding.Unicode.GetBytes(text));

    private sealed class ManualClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.UnixEpoch;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
