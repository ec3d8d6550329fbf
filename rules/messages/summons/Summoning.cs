/*
 * Carries the card's code, then its place 4 bytes on. Masking shares one mask between this, Set
 * and SpSummoning, so their layouts must agree.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A normal summon is declared.</summary>
public readonly record struct Summoning(int Code, CardPlace Place) : IMessage<Summoning>
{
    public static GameMessage Id => GameMessage.Summoning;

    public static Summoning Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
    }
}
