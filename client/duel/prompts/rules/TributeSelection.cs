namespace Corvane3.Duel;

/// <summary>Tributes, of which some count for more than one: their values together have to reach the minimum.</summary>
public sealed class TributeSelection(IReadOnlyList<GameCard> cards, int min, int max) : CardSelection(cards)
{
    public override bool CanConfirm => Total >= min;

    public override bool IsComplete => Picks.Count >= max;

    public override string Progress => $"{Total}/{min}";

    private int Total => Picked.Sum(card => card.levelForSelect_1);

    public override bool CanPick(int index) => !IsPicked(index) && !IsComplete;
}
