using System.Net;
using ArcanSharp.Network;
using Corvane3.Net.FromClient;

namespace Corvane3.Net;

/// <summary>One connection to a room: joins, and passes on the received packets whenever <see cref="Update"/> is called.</summary>
public sealed class RoomLink
{
    private readonly Action<byte[]> receive;

    /// <summary>A packet whose handler fails is logged and dropped.</summary>
    public RoomLink(IRoomHandler handler, string name, string password, string host) : this(packet => handler.TryDispatch(packet), name, password, host)
    {
    }

    public RoomLink(Action<byte[]> receive, string name, string password, string host)
    {
        this.receive = receive;
        Client.Connected += () => Join(name, password, host);
        Client.PacketReceived += receive;
    }

    public ArcanClient Client { get; } = new();

    /// <summary>Returns at once. A connection that cannot be made ends like one that is lost.</summary>
    public void Connect(IPAddress address, int port) => Client.Connect(address, port);

    /// <inheritdoc cref="BinaryClient.Update"/>
    public void Update(int maxPackets = int.MaxValue, TimeSpan? maxTime = null) => Client.Update(maxPackets, maxTime);

    /// <summary>Closes the connection. No packet is passed on afterwards, even if this is called from a handler.</summary>
    public void Close()
    {
        Client.PacketReceived -= receive;
        Client.Close();
    }

    private void Join(string name, string password, string host)
    {
        Client.SendPacket(new ExternalAddress(host));
        Client.SendPacket(new PlayerInfo(name));
        Client.SendPacket(new JoinGame(Config.ClientVersion, password));
    }
}
