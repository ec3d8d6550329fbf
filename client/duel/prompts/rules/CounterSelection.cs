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

    public override byte[] Answer()
    {
        var answer = new MessageWriter();
        new CountersAnswer([.. Cards.Select((_, index) => (short)NumberOn(index))]).Write(ref answer);
        return answer.Written.ToArray();
    }
}
