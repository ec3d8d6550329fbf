using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Cards become targets of the last link of the chain.</summary>
public readonly ref struct BecomeTarget(ReadOnlySpan<Place> cards) : IMessage<BecomeTarget>
{
    public readonly ReadOnlySpan<Place> Cards = cards;

    public static GameMessage Id => GameMessage.BecomeTarget;

    public static BecomeTarget Read(scoped ref MessageReader from) => new(from.List<Place>());

    public void Write(ref MessageWriter to) => to.List(Cards);
}
