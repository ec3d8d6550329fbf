/*
 * Reads the winner byte before the reason byte, as arguments are evaluated left to right, and
 * Write must keep that same order.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The duel is over. Winner 2 is a draw.</summary>
public readonly record struct Win(int Winner, int Reason) : IMessage<Win>
{
    public static GameMessage Id => GameMessage.Win;

    public static Win Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Winner);
        to.Byte(Reason);
    }
}
