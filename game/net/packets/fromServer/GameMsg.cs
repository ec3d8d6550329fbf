using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>One message of the rules engine, its number first.</summary>
public readonly ref struct GameMsg(ReadOnlySpan<byte> message) : IPacket<GameMsg>
{
    public readonly ReadOnlySpan<byte> Message = message;

    public static byte Id => (byte)StocMessage.GameMsg;

    public static GameMsg Read(scoped ref MessageReader from) => new(from.Rest());

    public void Write(ref MessageWriter to) => to.Bytes(Message);
}
