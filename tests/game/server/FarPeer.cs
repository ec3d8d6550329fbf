using System.Net;
using ArcanSharp.Network;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

/// <summary>Joins a client to a room as if it called from another machine.</summary>
internal sealed class FarPeer : IPeer
{
    private readonly ArcanClient client;

    private FarPeer(Room room, ArcanClient client, IPAddress address)
    {
        (this.client, Address) = (client, address);
        var guest = room.Welcome(this);
        client.KSTR_SendHook = packet => room.Receive(guest, packet);
        client.Disconnected += _ => room.Lose(guest);
    }

    public IPAddress? Address { get; }

    public static void Connect(Room room, ArcanClient client, IPAddress address)
    {
        _ = new FarPeer(room, client, address);
        client.KSTR_MarkConnected();
    }

    public void Send(ReadOnlySpan<byte> packet) => client.KSTR_Inject(packet.ToArray());

    public void Close() => client.Close();
}
