namespace Corvane3.Rules;

/// <summary>Lends the groups of one duel, so that long duels need no more memory than short ones.</summary>
internal sealed class CardGroups
{
    private readonly Stack<CardGroup> free = new();

    public CardGroup Rent() => free.TryPop(out var group) ? group : new CardGroup(this);

    public CardGroup Rent(Card only)
    {
        var group = Rent();
        group.Add(only);
        return group;
    }

    internal void TakeBack(CardGroup group) => free.Push(group);
}
