using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>Where the reader sits now, and whether the room is theirs.</summary>
public readonly record struct TypeChange(int Seat, bool IsHost) : IPacket<TypeChange>
{
    /// <summary>The seat of everyone who only watches.</summary>
    public const int Observer = 7;

    private const int HostBit = 0x10;

    public static byte Id => (byte)StocMessage.TypeChange;

    public static TypeChange Read(scoped ref MessageReader from)
    {
        var type = from.Byte();
        return new TypeChange(type & 0xF, (type & 0xF0) != 0);
    }

    public void Write(ref MessageWriter to) => to.Byte(IsHost ? Seat | HostBit : Seat);
}
