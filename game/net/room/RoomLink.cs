using System.Net;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net.FromClient;

namespace Corvane3.Net;

/// <summary>
/// A person's way into a room: joins, and gives every packet to the handler when <see cref="Update"/> is called, which the
/// owner does once a frame. A packet whose handler fails is logged and forgotten.
/// </summary>
public sealed class RoomLink
{
    private readonly IRoomHandler handler;

    public RoomLink(IRoomHandler handler, string name, string password, string host)
    {
        this.handler = handler;
        Client.Connected += () => Join(name, password, host);
        Client.PacketReceived += Take;
    }

    public ArcanClient Client { get; } = new();

    /// <summary>Returns at once. A connection that cannot be made ends like one that is lost.</summary>
    public void Connect(IPAddress address, int port) => Client.Connect(address, port);

    public void Update() => Client.Update();

    private void Join(string name, string password, string host)
    {
        Client.SendPacket(new ExternalAddress(host));
        Client.SendPacket(new PlayerInfo(name));
        Client.SendPacket(new JoinGame(Config.ClientVersion, password));
    }

    private void Take(byte[] packet)
    {
        try { handler.Give(packet); }
        catch (Exception failure) { Log.Error($"Packet {(StocMessage)packet[0]} of the duel server", failure); }
    }
}
