/*
 * Sends a four-byte code and then one place, not two as Move does, so where the card came from is
 * not repeated here.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The card that moved last was set face-down.</summary>
public readonly record struct Set(int Code, CardPlace Place) : IMessage<Set>
{
    public static GameMessage Id => GameMessage.Set;

    public static Set Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
    }
}
