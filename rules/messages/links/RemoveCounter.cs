/*
 * Mirrors AddCounter field for field, with type, place and count in that order, so only the
 * message id says whether counters come or go.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Counters are taken from a card.</summary>
public readonly record struct RemoveCounter(int Type, ShortPlace Card, int Count) : IMessage<RemoveCounter>
{
    public static GameMessage Id => GameMessage.RemoveCounter;

    public static RemoveCounter Read(scoped ref MessageReader from) => new(from.Short(), from.One<ShortPlace>(), from.Short());

    public void Write(ref MessageWriter to)
    {
        to.Short(Type);
        to.One(Card);
        to.Short(Count);
    }
}
