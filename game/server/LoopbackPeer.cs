using ArcanSharp.Network;

namespace Corvane3.Server;

/// <summary>
/// A client within the process. What the room says is queued in the client's connection, which its owner works off by
/// <see cref="BinaryClient.Update"/>; what the client says reaches the room at once, on the thread that says it.
/// </summary>
public sealed class LoopbackPeer : IPeer
{
    private readonly Room room;
    private readonly BinaryClient client;
    private readonly Guest guest;

    /// <summary>The client's send hook must lead to <see cref="Receive"/>.</summary>
    public LoopbackPeer(Room room, BinaryClient client)
    {
        (this.room, this.client) = (room, client);
        guest = room.Welcome(this);
        client.Disconnected += _ => room.Lose(guest);
    }

    /// <summary>Connects a client that has no connection yet. It joins with its next update.</summary>
    public static void Connect(Room room, BinaryClient client)
    {
        client.KSTR_SendHook = new LoopbackPeer(room, client).Receive;
        client.KSTR_MarkConnected();
    }

    /// <summary>Passes a packet from the client to the room.</summary>
    public void Receive(ReadOnlySpan<byte> packet) => room.Receive(guest, packet);

    public void Send(ReadOnlySpan<byte> packet) => client.KSTR_Inject(packet.ToArray());

    public void Close() => client.Close();
}
