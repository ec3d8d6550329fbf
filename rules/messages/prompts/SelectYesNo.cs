/*
 * Carries a player as one byte and a description as an int, which Read takes in the order in which
 * Write puts them.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A question, answered by 1 or 0.</summary>
public readonly record struct SelectYesNo(int Player, int Description) : IMessage<SelectYesNo>
{
    public static GameMessage Id => GameMessage.SelectYesNo;

    public static SelectYesNo Read(scoped ref MessageReader from) => new(from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Description);
    }
}
