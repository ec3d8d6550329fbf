namespace Corvane3.Rules;

/// <summary>The piles of the player of a team who waits for his turn.</summary>
internal sealed class Partner
{
    public List<Card> Deck { get; set; } = new(60);

    public List<Card> Hand { get; set; } = new(10);

    public List<Card> Extra { get; set; } = new(15);
}
