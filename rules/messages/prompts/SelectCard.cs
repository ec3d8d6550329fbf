/*
 * Asks for a choice within two limits; player, cancel flag, Min and Max take a byte each and come
 * before the list.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Choose cards from a list. Answered by <see cref="CardsAnswer"/>, or -1 where it can be cancelled.</summary>
public readonly ref struct SelectCard(int player, bool cancelable, int min, int max, ReadOnlySpan<PlacedCard> cards) : IMessage<SelectCard>
{
    public readonly int Player = player;
    public readonly bool Cancelable = cancelable;
    public readonly int Min = min;
    public readonly int Max = max;
    public readonly ReadOnlySpan<PlacedCard> Cards = cards;

    public static GameMessage Id => GameMessage.SelectCard;

    /// <summary>
    /// Min and Max are neighbouring bytes, so exchanging them in Write alone would still compile
    /// and turn 1 to 3 into 3 to 1.
    /// </summary>
    public static SelectCard Read(scoped ref MessageReader from) => new(from.Byte(), from.Flag(), from.Byte(), from.Byte(), from.List<PlacedCard>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Flag(Cancelable);
        to.Byte(Min);
        to.Byte(Max);
        to.List(Cards);
    }
}
