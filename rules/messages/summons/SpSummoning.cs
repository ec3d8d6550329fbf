/*
 * Carries the card's code and then its place. Masking clears the code by these offsets, 0 and 4,
 * so the layout must stay.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A special summon is declared.</summary>
public readonly record struct SpSummoning(int Code, CardPlace Place) : IMessage<SpSummoning>
{
    public static GameMessage Id => GameMessage.SpSummoning;

    public static SpSummoning Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
    }
}
