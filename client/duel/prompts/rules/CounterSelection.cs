using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Counters to remove: each pick takes one from its card. Picks are only taken back all together.</summary>
public sealed class CounterSelection(IReadOnlyList<GameCard> cards, int amount) : CardSelection(cards)
{
    public override bool CanConfirm => IsComplete;

    public override bool IsComplete => Picks.Count >= amount;

    public override string Progress => $"{Picks.Count}/{amount}";

    public override int NumberOn(int index) => Picks.Count(pick => pick == index);

    public override bool CanPick(int index) => !IsComplete && NumberOn(index) < Cards[index].counterCanCount;

    public override bool CanRelease(int index) => false;

    public void Reset() => Picks.Clear();

    /// <summary>Picks the counters if they can only come from one card, or are all that there are. False if the player has to choose.</summary>
    public bool TakeOnlyChoice()
    {
        var all = Cards.Sum(card => card.counterCanCount);
        if (all < amount || (all > amount && Cards.Count > 1)) return false;
        for (var index = 0; index < Cards.Count; index++)
        {
            while (CanPick(index)) Picks.Add(index);
        }
        return true;
    }

    public override byte[] Answer()
    {
        var answer = new MessageWriter();
        new CountersAnswer([.. Cards.Select((_, index) => (short)NumberOn(index))]).Write(ref answer);
        return answer.Written.ToArray();
    }
}
