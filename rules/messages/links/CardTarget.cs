using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A card points at another for as long as it lies there.</summary>
public readonly record struct CardTarget(CardPlace Card, CardPlace Target) : IMessage<CardTarget>
{
    public static GameMessage Id => GameMessage.CardTarget;

    public static CardTarget Read(scoped ref MessageReader from) => new(from.One<CardPlace>(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.One(Card);
        to.One(Target);
    }
}
