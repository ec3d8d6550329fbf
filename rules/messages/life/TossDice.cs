/*
 * Shares the layout of TossCoin, a player byte and then a counted list with one byte per die, so
 * three dice give three entries in Results.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Dice were rolled.</summary>
public readonly ref struct TossDice(int player, ReadOnlySpan<byte> results) : IMessage<TossDice>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<byte> Results = results;

    public static GameMessage Id => GameMessage.TossDice;

    public static TossDice Read(scoped ref MessageReader from) => new(from.Byte(), from.List<byte>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Results);
    }
}
