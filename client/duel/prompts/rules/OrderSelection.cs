using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>An order for all cards: the order in which they are picked.</summary>
public sealed class OrderSelection(IReadOnlyList<GameCard> cards) : CountSelection(cards, cards.Count, cards.Count)
{
    public override int NumberOn(int index) => Picks.IndexOf(index) + 1;

    public override byte[] Answer()
    {
        var answer = new MessageWriter();
        new RanksAnswer([.. Cards.Select((_, index) => (byte)Picks.IndexOf(index))]).Write(ref answer);
        return answer.Written.ToArray();
    }
}
