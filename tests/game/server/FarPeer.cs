using System.Net;
using ArcanSharp.Network;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

/// <summary>Joins a client to a room as if it called from another machine.</summary>
internal sealed class FarPeer : IPeer
{
    private readonly Room room;
    private readonly ArcanClient client;
    private readonly Guest guest;
    private bool isCut;

    private FarPeer(Room room, ArcanClient client, IPAddress address)
    {
        (this.room, this.client, Address) = (room, client, address);
        guest = room.Welcome(this);
        client.KSTR_SendHook = packet => room.Receive(guest, packet);
        client.Disconnected += _ => room.Lose(guest);
    }

    public IPAddress? Address { get; }

    /// <summary>Whether the room lets the line be away for a while.</summary>
    public bool IsKept { get; private set; } = true;

    public static FarPeer Connect(Room room, ArcanClient client, IPAddress address)
    {
        var peer = new FarPeer(room, client, address);
        client.KSTR_MarkConnected();
        return peer;
    }

    /// <summary>The client hears nothing any more, not even that the room hangs up.</summary>
    public void Cut() => isCut = true;

    /// <summary>The room's system has waited long enough for a line that was cut.</summary>
    public void GiveUp() => room.Lose(guest, wasSilent: true);

    public void Send(ReadOnlySpan<byte> packet)
    {
        if (!isCut) client.KSTR_Inject(packet.ToArray());
    }

    public void DetectLoss(bool isPatient) => IsKept = isPatient;

    public void Close()
    {
        if (!isCut) client.Close();
    }
}
