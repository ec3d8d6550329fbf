using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>The host shows a player the door.</summary>
public readonly record struct HsKick(int Seat) : IPacket<HsKick>
{
    public static byte Id => (byte)CtosMessage.HsKick;

    public static HsKick Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Seat);
}
