namespace Corvane3.Duel;

/// <summary>Cards whose values add up to a target, exactly or at least. Each card counts as either of its two values.</summary>
public sealed class SumSelection : CardSelection
{
    /// <summary>
    /// Each card of the list takes a search, and all together take no more than this. One that would exceed its share gives up and allows the card; the
    /// engine still judges the answer.
    /// </summary>
    private const int MaxSearchSteps = 1 << 19;

    private readonly int fixedCount, target, min, max;
    private readonly bool mayExceed;

    /// <param name="fixedCount">How many cards at the start of the list are always in. They count for neither minimum nor maximum.</param>
    public SumSelection(IReadOnlyList<GameCard> cards, int fixedCount, int target, int min, int max, bool mayExceed) : base(cards)
    {
        this.fixedCount = fixedCount;
        this.target = target;
        this.min = min;
        this.max = max;
        this.mayExceed = mayExceed;
        Picks.AddRange(Enumerable.Range(0, fixedCount));
    }

    public override bool CanConfirm => FreePicks >= min && (mayExceed ? Highest >= target : CanReach(Picked, [], FreePicks));

    public override bool IsComplete => !mayExceed && CanConfirm;

    public override string Progress =>
        Loc.Text("Level {0}/{1}", $"{(mayExceed ? Highest : CanConfirm ? target : GetSelectLevelSum(Picked).First)}", $"{target}");

    private int FreePicks => Picks.Count - fixedCount;

    private long Highest => Picked.Sum(card => (long)Math.Max(card.levelForSelect_1, card.levelForSelect_2));

    public static (long First, long Second) GetSelectLevelSum(IEnumerable<GameCard> cards) =>
        cards.Aggregate((0L, 0L), (sum, card) => (sum.Item1 + card.levelForSelect_1, sum.Item2 + card.levelForSelect_2));

    /// <summary>The cards that make the target with no choice left: the fixed ones alone, or all. Null if the player has to choose.</summary>
    public IReadOnlyList<GameCard>? ForcedChoice()
    {
        List<GameCard> fixedCards = [.. Cards.Take(fixedCount)];
        return AddsUp(fixedCards) ? fixedCards : AddsUp(Cards) && Cards.Count - fixedCount <= max ? Cards : null;

        bool AddsUp(IEnumerable<GameCard> cards) => GetSelectLevelSum(cards) is var (first, second) && (first == target || second == target);
    }

    public override bool CanPick(int index) => !IsPicked(index) && FreePicks < max && (mayExceed || CheckSelectableInSum(index));

    public override bool CanRelease(int index) => index >= fixedCount && IsPicked(index);

    /// <summary>Whether the target can still be hit exactly once this card is in.</summary>
    private bool CheckSelectableInSum(int index) =>
        CanReach(Picked.Append(Cards[index]), Cards.Where((_, other) => other != index && !IsPicked(other)), FreePicks + 1);

    private bool CanReach(IEnumerable<GameCard> taken, IEnumerable<GameCard> optional, int count)
    {
        HashSet<(int Count, long Total)> states = [(count, 0)];
        var (steps, maxSteps) = (0, MaxSearchSteps / (Cards.Count + 1));
        foreach (var card in taken)
        {
            states = [.. With(card, states, 0)];
            if ((steps += states.Count) > maxSteps) return true;
        }
        foreach (var card in optional)
        {
            states.UnionWith([.. With(card, states, 1)]);
            if ((steps += states.Count) > maxSteps) return true;
        }
        return states.Any(state => state.Total == target && state.Count >= min);
    }

    private IEnumerable<(int Count, long Total)> With(GameCard card, HashSet<(int Count, long Total)> states, int added) =>
        from state in states
        from value in new[] { card.levelForSelect_1, card.levelForSelect_2 }
        where state.Count + added <= max && state.Total + value <= target
        select (state.Count + added, state.Total + value);
}
