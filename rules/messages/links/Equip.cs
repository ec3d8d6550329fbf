/*
 * Puts the equipped card before the monster it goes to; both are CardPlace values, so only their
 * order on the wire tells them apart.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A card is equipped to a monster.</summary>
public readonly record struct Equip(CardPlace Card, CardPlace Target) : IMessage<Equip>
{
    public static GameMessage Id => GameMessage.Equip;

    public static Equip Read(scoped ref MessageReader from) => new(from.One<CardPlace>(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.One(Card);
        to.One(Target);
    }
}
