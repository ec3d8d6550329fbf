namespace Corvane3.Rules;

/// <summary>The piles of the player of a team who waits for their turn.</summary>
internal sealed class Partner
{
    public List<Card> Deck { get; set; } = new(60);

    public List<Card> Hand { get; set; } = new(10);

    public List<Card> Extra { get; set; } = new(15);

    public void DrawOpeningHand(int count)
    {
        for (; count > 0 && Deck.Count > 0; count--)
        {
            Hand.Add(Deck[^1]);
            Deck.RemoveAt(Deck.Count - 1);
        }
    }
}
