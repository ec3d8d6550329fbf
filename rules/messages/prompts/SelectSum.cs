using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// Choose cards whose levels add up to a target, together with the cards that are already in. The total may be higher
/// unless it is asked to be exact. Answered by <see cref="CardsAnswer"/>: the cards already in first.
/// </summary>
public readonly ref struct SelectSum(
    bool mayExceed, int player, int target, int min, int max, ReadOnlySpan<ListedSummand> fixedCards, ReadOnlySpan<ListedSummand> cards)
    : IMessage<SelectSum>
{
    public readonly bool MayExceed = mayExceed;
    public readonly int Player = player;
    public readonly int Target = target;
    public readonly int Min = min;
    public readonly int Max = max;
    public readonly ReadOnlySpan<ListedSummand> FixedCards = fixedCards;
    public readonly ReadOnlySpan<ListedSummand> Cards = cards;

    public static GameMessage Id => GameMessage.SelectSum;

    public static SelectSum Read(scoped ref MessageReader from) => new(
        from.Flag(), from.Byte(), from.Int(), from.Byte(), from.Byte(), from.List<ListedSummand>(), from.List<ListedSummand>());

    public void Write(ref MessageWriter to)
    {
        to.Flag(MayExceed);
        to.Byte(Player);
        to.Int(Target);
        to.Byte(Min);
        to.Byte(Max);
        to.List(FixedCards);
        to.List(Cards);
    }
}
