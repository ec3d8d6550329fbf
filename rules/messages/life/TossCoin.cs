/*
 * Pairs a player byte with a counted list holding one byte per coin; as a ref struct over a span
 * it cannot be boxed or kept in a class field.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Coins were tossed; 1 is heads.</summary>
public readonly ref struct TossCoin(int player, ReadOnlySpan<byte> results) : IMessage<TossCoin>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<byte> Results = results;

    public static GameMessage Id => GameMessage.TossCoin;

    public static TossCoin Read(scoped ref MessageReader from) => new(from.Byte(), from.List<byte>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Results);
    }
}
