using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Cards whose values have to add up to a target: synchro and ritual summons ask this. The total is either exact (and then
/// below 128), or at least the target. Some cards count as either of two values, see <see cref="ListedSummand"/>.
/// </summary>
internal readonly record struct SumQuestion(
    int Player, SelectFor Why, int Target, bool IsExact, int Min, int Max, CardGroup Fixed, CardGroup Offered, Func<Card, int> Value)
{
    public const int MaxExactTotal = 127;

    /// <summary>Whether any choice is good enough. Ask before asking the player.</summary>
    public bool HasAnswer()
    {
        if (Min > Max) return false;
        if (!IsExact) return Offered.Count >= Min && Highest(Fixed, Fixed.Count) + Highest(Offered, Max) >= Target;

        // Bit t of the n-th number: some n of the offered cards make a total of t together with the fixed ones.
        var most = Math.Min(Max, Offered.Count);
        Span<UInt128> totals = stackalloc UInt128[most + 1];
        totals[0] = TotalsOf(Fixed);
        foreach (var card in Offered)
            for (var count = most; count > 0; count--) totals[count] |= With(card, totals[count - 1]);
        for (var count = Min; count <= most; count++)
            if (HasTarget(totals[count])) return true;
        return false;
    }

    public bool IsReachedBy(CardGroup chosen)
    {
        if (!IsExact) return Highest(Fixed, Fixed.Count) + Highest(chosen, chosen.Count) >= Target;
        var totals = TotalsOf(Fixed);
        foreach (var card in chosen) totals = With(card, totals);
        return HasTarget(totals);
    }

    private bool HasTarget(UInt128 totals) => (totals >> Target & 1) != 0;

    private UInt128 TotalsOf(CardGroup cards)
    {
        var totals = UInt128.One;
        foreach (var card in cards) totals = With(card, totals);
        return totals;
    }

    private UInt128 With(Card card, UInt128 totals)
    {
        var value = ValueOf(card);
        return Raised(value.First) | Raised(value.Second);

        UInt128 Raised(int by) => by > MaxExactTotal ? 0 : totals << by; // a larger shift would wrap around
    }

    private int Highest(CardGroup cards, int count)
    {
        Span<int> values = stackalloc int[cards.Count];
        for (var i = 0; i < values.Length; i++) values[i] = Math.Max(ValueOf(cards[i]).First, ValueOf(cards[i]).Second);
        values.Sort();
        var sum = 0;
        foreach (var value in values[^Math.Min(count, values.Length)..]) sum += value;
        return sum;
    }

    private ListedSummand ValueOf(Card card) => new(card.Code, default, Value(card));
}
