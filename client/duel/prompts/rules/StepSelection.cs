using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>
/// One step of a choice that is made card by card: add a card, give one back, or finish. The player can choose several cards at once; the answer
/// names the first of them, and the others are for the next steps.
/// </summary>
/// <param name="offered">How many of the cards are still free; those after them were chosen in earlier steps.</param>
/// <param name="min">The fewest cards of all steps together, as far as the engine knows by now.</param>
/// <param name="max">The most cards of all steps together.</param>
/// <param name="least">The fewest cards that the player chooses before the answer leaves.</param>
/// <param name="most">The most cards that the player can choose before it does.</param>
public sealed class StepSelection(IReadOnlyList<GameCard> cards, int offered, bool finishable, int min, int max, int least = 1, int most = 1)
    : CountSelection(cards, least, most)
{
    public override string Progress => CountOf(Enumerable.Range(0, Cards.Count).Count(IsChosen), min, Math.Min(max, Cards.Count));

    public override bool CanConfirm => finishable || GivesBack || base.CanConfirm;

    /// <summary>The new choices in the order of the steps.</summary>
    public IEnumerable<GameCard> Steps => Picks.Select(index => Cards[index]);

    private bool GivesBack => Picks.Exists(index => index >= offered);

    public override bool IsChosen(int index) => IsPicked(index) != index >= offered;

    public override byte[] Answer()
    {
        if (Picks.Count > 0) return AnswerWith(Steps.Take(1));
        var answer = new MessageWriter();
        answer.Int(CardsAnswer.None);
        return answer.Written.ToArray();
    }

    /// <summary>To give a card back is a step of its own.</summary>
    protected override bool IsAlone(int index) => base.IsAlone(index) || index >= offered || GivesBack;
}
