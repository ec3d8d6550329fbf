/*
 * Two places of the same type stand side by side, so the compiler would not notice if Read or
 * Write exchanged the card and its target.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A card no longer points at another.</summary>
public readonly record struct CancelTarget(CardPlace Card, CardPlace Target) : IMessage<CancelTarget>
{
    public static GameMessage Id => GameMessage.CancelTarget;

    public static CancelTarget Read(scoped ref MessageReader from) => new(from.One<CardPlace>(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.One(Card);
        to.One(Target);
    }
}
