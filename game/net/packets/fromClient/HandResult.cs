using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>1 scissors, 2 rock, 3 paper. Some clients send four bytes; only the first counts.</summary>
public readonly record struct HandResult(int Hand) : IPacket<HandResult>
{
    public static byte Id => (byte)CtosMessage.HandResult;

    public static HandResult Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Hand);
}
