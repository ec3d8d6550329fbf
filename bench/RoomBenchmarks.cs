using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using BenchmarkDotNet.Attributes;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Bench;

/// <summary>A whole room, from the first guest to the replay, with two players who answer at random. Wanted: at most 5 ms.</summary>
[MemoryDiagnoser]
public class RoomBenchmarks : IDeckValidator
{
    private readonly ManagedEngine engine = new(new Monsters());
    private uint seed;

    uint IDeckValidator.BanlistHash => 0;

    bool IDeckValidator.IsExtraCard(int code) => false;

    DeckFault? IDeckValidator.FaultIn(DuelDeck deck) => null;

    [Benchmark]
    public int PlayedRoom()
    {
        var room = new Room(new RoomOptions(), new RoomSetup(engine, this) { Seed = ++seed, FirstSeat = 0 });
        var turns = 0;
        room.DuelFinished += report => turns = report.Turns;
        Guest[] guests = [new(room, seed), new(room, seed + 1)];
        while (turns == 0)
            foreach (var guest in guests) guest.Update();
        room.Close(); // or its timer keeps it
        return turns;
    }

    private sealed class Guest : IRoomHandler
    {
        private readonly ArcanClient client = new();
        private readonly RandomPlayer player;

        public Guest(Room room, uint seed)
        {
            player = new RandomPlayer(seed);
            client.PacketReceived += packet => this.Dispatch(packet);
            LoopbackPeer.Connect(room, client);
            client.SendPacket(new JoinGame(Config.ClientVersion, ""));
            client.SendPacket(new UpdateDeck(Monsters.Deck, []));
            client.Send(CtosMessage.HsReady);
        }

        public void Update() => client.Update();

        void IRoomHandler.StocMessage_HsPlayerChange(Corvane3.Net.FromServer.HsPlayerChange change)
        {
            if (change is { Seat: 1, Change: PlayerChange.Ready }) client.Send(CtosMessage.HsStart);
        }

        void IRoomHandler.StocMessage_GameMsg(ReadOnlySpan<byte> message)
        {
            if (((GameMessage)message[0]).IsPrompt()) client.SendPacket(new Response(player.AnswerTo(message)));
        }
    }
}
