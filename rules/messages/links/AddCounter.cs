/*
 * Wraps a card's short place between two 16-bit numbers, the counter type before it and the count
 * after it, in Read and Write alike.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Counters are put on a card.</summary>
public readonly record struct AddCounter(int Type, ShortPlace Card, int Count) : IMessage<AddCounter>
{
    public static GameMessage Id => GameMessage.AddCounter;

    public static AddCounter Read(scoped ref MessageReader from) => new(from.Short(), from.One<ShortPlace>(), from.Short());

    public void Write(ref MessageWriter to)
    {
        to.Short(Type);
        to.One(Card);
        to.Short(Count);
    }
}
