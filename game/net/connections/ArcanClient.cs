using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace ArcanSharp.Network;

/// <summary>The connection of one player, human or not, to a duel server. One thread sends.</summary>
public sealed class ArcanClient() : BinaryClient(new NetworkClient())
{
    private MessageWriter writer;

    public void SendPacket<T>(in T packet) where T : IPacket<T>, allows ref struct
    {
        writer.Clear();
        writer.Packet(packet);
        Send(writer.Written);
    }

    /// <summary>Sends a packet without a body.</summary>
    public void Send(CtosMessage message) => Send([(byte)message]);

    /// <summary>Sends a packet whose body is one number of four bytes.</summary>
    public void Send(CtosMessage message, int value)
    {
        writer.Clear();
        writer.Packet(message);
        writer.Int(value);
        Send(writer.Written);
    }
}
