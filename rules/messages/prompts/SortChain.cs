using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Asks in which order these effects go on the chain. Answered by <see cref="RanksAnswer"/>.</summary>
public readonly ref struct SortChain(int player, ReadOnlySpan<ListedCard> cards) : IMessage<SortChain>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<ListedCard> Cards = cards;

    public static GameMessage Id => GameMessage.SortChain;

    public static SortChain Read(scoped ref MessageReader from) => new(from.Byte(), from.List<ListedCard>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
