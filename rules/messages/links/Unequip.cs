/*
 * Holds just the place of the card that lets go; the monster it was on must be known from
 * elsewhere.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>An equipped card lets go.</summary>
public readonly record struct Unequip(CardPlace Card) : IMessage<Unequip>
{
    public static GameMessage Id => GameMessage.Unequip;

    public static Unequip Read(scoped ref MessageReader from) => new(from.One<CardPlace>());

    public void Write(ref MessageWriter to) => to.One(Card);
}
