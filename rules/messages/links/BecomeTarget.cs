using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Cards become targets of the last link of the chain.</summary>
public readonly ref struct BecomeTarget(ReadOnlySpan<CardPlace> cards) : IMessage<BecomeTarget>
{
    public readonly ReadOnlySpan<CardPlace> Cards = cards;

    public static GameMessage Id => GameMessage.BecomeTarget;

    public static BecomeTarget Read(scoped ref MessageReader from) => new(from.List<CardPlace>());

    public void Write(ref MessageWriter to) => to.List(Cards);
}
