using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>Whether the player wants the first turn. Some clients send four bytes; only the first counts.</summary>
public readonly record struct TpResult(bool GoFirst) : IPacket<TpResult>
{
    public static byte Id => (byte)CtosMessage.TpResult;

    public static TpResult Read(scoped ref MessageReader from) => new(from.Byte() == 1);

    public void Write(ref MessageWriter to) => to.Flag(GoFirst);
}
