/*
 * Carries the player and the cards to be ordered. The player's byte comes before the list in both
 * Write and Read, so a field added to one must be added to the other at the same spot.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Put cards in an order. Answered by <see cref="RanksAnswer"/>.</summary>
public readonly ref struct SortCard(int player, ReadOnlySpan<ListedCard> cards) : IMessage<SortCard>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<ListedCard> Cards = cards;

    public static GameMessage Id => GameMessage.SortCard;

    public static SortCard Read(scoped ref MessageReader from) => new(from.Byte(), from.List<ListedCard>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
