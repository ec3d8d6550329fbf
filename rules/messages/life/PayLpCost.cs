/*
 * Has the same layout as Damage and Recover, a player byte and a four-byte amount, so only the
 * message id tells them apart.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A player pays life points.</summary>
public readonly record struct PayLpCost(int Player, int Amount) : IMessage<PayLpCost>
{
    public static GameMessage Id => GameMessage.PayLpCost;

    public static PayLpCost Read(scoped ref MessageReader from) => new(from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Amount);
    }
}
