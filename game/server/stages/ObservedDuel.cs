using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Corvane3.Server;

/// <summary>Keeps what observers are told of a duel, for those who come late.</summary>
internal sealed class ObservedDuel(int observedPlayer) : IDuelAudience
{
    private readonly List<byte[]> packets = [];

    public IReadOnlyList<byte[]> Packets => packets;

    public int ObservedPlayer => observedPlayer;

    public bool Has(int viewer) => viewer == Viewer.Observer;

    public void Send(int viewer, ReadOnlySpan<byte> packet) => packets.Add(packet.ToArray());

    public void Add(Win end)
    {
        var packet = new MessageWriter();
        packet.Packet(StocMessage.GameMsg);
        packet.Message(end);
        packets.Add(packet.Written.ToArray());
    }

    public void BeforeAsking(int player) { }
}
