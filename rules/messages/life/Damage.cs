/*
 * Carries the player as one byte and the amount as four; Read relies on left-to-right argument
 * evaluation to match Write's order.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A player takes damage.</summary>
public readonly record struct Damage(int Player, int Amount) : IMessage<Damage>
{
    public static GameMessage Id => GameMessage.Damage;

    public static Damage Read(scoped ref MessageReader from) => new(from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Amount);
    }
}
