using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>The picks so far among the cards of a prompt, and its rules. Cards are named by their index in <see cref="Cards"/>.</summary>
public abstract class CardSelection(IReadOnlyList<GameCard> cards)
{
    public IReadOnlyList<GameCard> Cards => cards;

    /// <summary>The chosen cards in the order of the list.</summary>
    public IEnumerable<GameCard> Picked => Picks.Distinct().Order().Select(index => cards[index]);

    /// <summary>The picks make an answer that the engine accepts.</summary>
    public abstract bool CanConfirm { get; }

    /// <summary>True if nothing can be added, so that a selection on the field is sent at once.</summary>
    public abstract bool IsComplete { get; }

    /// <summary>The progress, such as "1/2"; empty if there is nothing to count.</summary>
    public virtual string Progress => "";

    /// <summary>True if exactly one card is wanted, so that a new pick replaces the last.</summary>
    public virtual bool IsSingle => false;

    /// <summary>The indexes of the chosen cards, in click order.</summary>
    protected List<int> Picks { get; } = [];

    public bool IsPicked(int index) => Picks.Contains(index);

    /// <summary>Whether the card is marked as part of the choice.</summary>
    public virtual bool IsChosen(int index) => IsPicked(index);

    /// <summary>The number that marks a chosen card; 0 for a check mark.</summary>
    public virtual int NumberOn(int index) => 0;

    public abstract bool CanPick(int index);

    public virtual bool CanRelease(int index) => IsPicked(index);

    /// <summary>Releases the card or picks it, as far as the rules allow.</summary>
    public void Toggle(int index)
    {
        if (CanRelease(index)) Picks.Remove(index);
        else if (!CanPick(index)) return;
        else
        {
            if (IsAlone(index)) Picks.Clear();
            Picks.Add(index);
        }
    }

    /// <summary>Whether the card takes the place of what was picked before.</summary>
    protected virtual bool IsAlone(int index) => IsSingle;

    public virtual byte[] Answer() => AnswerWith(Picked);

    public static byte[] AnswerWith(IEnumerable<GameCard> chosen)
    {
        var answer = new MessageWriter();
        new CardsAnswer([.. chosen.Select(card => (byte)card.selectPtr)]).Write(ref answer);
        return answer.Written.ToArray();
    }

    protected static string CountOf(int chosen, int min, int max) =>
        min > 1 && chosen < min && min < max ? Loc.Text("{0}/{1}, at least {2}", $"{chosen}", $"{max}", $"{min}") : $"{chosen}/{max}";
}
