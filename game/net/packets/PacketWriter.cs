using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>Writes whole packets, number first.</summary>
public static class PacketWriter
{
    public static void Packet<T>(this ref MessageWriter to, in T packet) where T : IPacket<T>, allows ref struct
    {
        to.Byte(T.Id);
        packet.Write(ref to);
    }

    /// <summary>Writes a packet without a body.</summary>
    public static void Packet(this ref MessageWriter to, CtosMessage packet) => to.Byte((int)packet);

    /// <summary>Writes a packet without a body.</summary>
    public static void Packet(this ref MessageWriter to, StocMessage packet) => to.Byte((int)packet);
}
