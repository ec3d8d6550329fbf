using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>One step of a choice that is made card by card: add a card, give one back, or finish.</summary>
/// <param name="offered">How many of the cards are still free; those after them were chosen in earlier steps.</param>
/// <param name="min">The fewest cards of all steps together, as far as the engine knows by now.</param>
/// <param name="max">The most cards of all steps together.</param>
public sealed class StepSelection(IReadOnlyList<GameCard> cards, int offered, bool finishable, int min, int max) : CountSelection(cards, 1, 1)
{
    public override string Progress => CountOf(Enumerable.Range(0, Cards.Count).Count(IsChosen), min, Math.Min(max, Cards.Count));

    public override bool CanConfirm => finishable || base.CanConfirm;

    public override bool IsChosen(int index) => IsPicked(index) != index >= offered;

    public override byte[] Answer()
    {
        if (Picks.Count > 0) return base.Answer();
        var answer = new MessageWriter();
        answer.Int(CardsAnswer.None);
        return answer.Written.ToArray();
    }
}
