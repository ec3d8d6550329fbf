using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Kestrel.Replays;
using Thimble;

namespace Corvane3.Tests.Game;

public sealed class ZephyroTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly List<GameMessage> received = [];
    private readonly List<string> logged = [];
    private readonly ManagedEngine engine;
    private readonly Zephyro host;

    public ZephyroTests()
    {
        engine = new ManagedEngine(new PlainMonsters(), new RulesScripts(() => folder.Data));
        host = new Zephyro(engine, packet => received.Add((GameMessage)packet[1]), logged.Add);
        folder.Write("Puzzle/good.lua", """
            Debug.ReloadFieldBegin(0, 5)
            Debug.SetPlayerInfo(0, 500, 0, 0)
            Debug.SetPlayerInfo(1, 500, 0, 0)
            Debug.AddCard(401, 0, 0, 2, 0, 8) -- in the hand
            -- Debug.ReloadFieldEnd() is forgotten
            """);
        folder.Write("Puzzle/broken.lua", "Debug.NoSuchThing()");
    }

    [Fact]
    public void A_puzzle_lays_out_its_field_and_asks_until_the_answer_is_legal()
    {
        Assert.True(host.StartPuzzle("Puzzle/good.lua"));
        Assert.Equal([GameMessage.ReloadField, GameMessage.UpdateData], received.Take(2));
        Assert.Equal(GameMessage.SelectIdleCmd, received[^1]);

        received.Clear();
        host.Response(new byte[65]);
        host.Response([99, 0, 0, 0]);
        Assert.Equal([GameMessage.Retry], received);

        Assert.True(host.KSTR_Analyse(host.Duel!.QueryField()));
        Assert.Equal([GameMessage.ReloadField, GameMessage.UpdateData], received.Skip(1).Take(2));

        host.Response([(byte)IdleCommand.Summon, 0, 0, 0]);
        Assert.Equal(GameMessage.SelectPlace, received[^1]);
    }

    [Fact]
    public void A_puzzle_that_fails_sends_nothing_and_the_next_one_starts()
    {
        Assert.False(host.StartPuzzle("Puzzle/missing.lua"));
        Assert.False(host.StartPuzzle("Puzzle/broken.lua"));
        Assert.Contains(logged, line => line.Contains("NoSuchThing"));
        Assert.Empty(received);
        Assert.True(host.StartPuzzle("Puzzle/good.lua"));
    }

    [Fact]
    public void A_replay_becomes_a_record_and_a_refused_answer_is_noted()
    {
        var room = new TestRoom(firstSeat: 0);
        var ann = room.Enter("Ann");
        room.Enter("Ben", seed: 2);
        ann.Client.Send(CtosMessage.HsStart);
        room.Settle();
        var played = room.Reports.Single().Replay;

        var record = ReplayReader.ReadPackets(host.GetZRP3dBuffer(ZRP.Read(played.Write()))).Select(packet => (GameMessage)packet.function).ToArray();
        Assert.Equal([GameMessage.augur_name, GameMessage.Start], record[..2]);
        Assert.Contains(GameMessage.Win, record);
        Assert.False(host.err);

        var forged = played.WithoutAnswers();
        forged.AddAnswer([99, 0, 0, 0]);
        host.GetZRP3dBuffer(new ZRP(forged));
        Assert.True(host.err);
    }

    public void Dispose()
    {
        host.Dispose();
        engine.Dispose();
        folder.Dispose();
    }
}
