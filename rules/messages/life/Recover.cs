/*
 * Takes the player byte first and the four-byte amount next; swapping the two reads would shift
 * the bytes and garble both values.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A player gains life points.</summary>
public readonly record struct Recover(int Player, int Amount) : IMessage<Recover>
{
    public static GameMessage Id => GameMessage.Recover;

    public static Recover Read(scoped ref MessageReader from) => new(from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Amount);
    }
}
