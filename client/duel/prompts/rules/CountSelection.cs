namespace Corvane3.Duel;

/// <summary>Any cards, from a minimum to a maximum number.</summary>
public class CountSelection(IReadOnlyList<GameCard> cards, int min, int max) : CardSelection(cards)
{
    public override bool CanConfirm => Picks.Count >= min;

    public override bool IsComplete => Picks.Count >= max;

    public override string Progress => (IsSingle && !CountsOne) || max == 0 ? "" : CountOf(Picks.Count, min, max);

    /// <summary>True where the question speaks of cards, so that a player has to be told that it means one.</summary>
    public bool CountsOne { get; init; }

    public override bool IsSingle => min == 1 && max == 1;

    public override bool CanPick(int index) => !IsPicked(index) && (IsAlone(index) || !IsComplete);
}
