/*
 * Carries the card's code and then its place. Masking has no entry for this message, so its Write
 * copies the code unchanged for each viewer.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A flip summon is declared.</summary>
public readonly record struct FlipSummoning(int Code, CardPlace Place) : IMessage<FlipSummoning>
{
    public static GameMessage Id => GameMessage.FlipSummoning;

    public static FlipSummoning Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
    }
}
