using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Which cards give up counters? Answered by <see cref="CountersAnswer"/>.</summary>
public readonly ref struct SelectCounter(int player, int type, int amount, ReadOnlySpan<ListedCounters> cards) : IMessage<SelectCounter>
{
    public readonly int Player = player;
    public readonly int Type = type;
    public readonly int Amount = amount;
    public readonly ReadOnlySpan<ListedCounters> Cards = cards;

    public static GameMessage Id => GameMessage.SelectCounter;

    public static SelectCounter Read(scoped ref MessageReader from) => new(from.Byte(), from.Short(), from.Short(), from.List<ListedCounters>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Short(Type);
        to.Short(Amount);
        to.List(Cards);
    }
}
