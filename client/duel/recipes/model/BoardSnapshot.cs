using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Duel.Recipe;

public sealed class BoardSnapshot
{
    public List<BoardCard> cards { get; } = [];

    /// <summary>Further codes that a search for candidates may consider.</summary>
    public List<int> extraCandidateIds { get; } = [];

    /// <param name="card">The card as it is in the duel: effects change its level, and a Gemini monster on the field is a Normal Monster.</param>
    public void Add(Card card, RecipeZone zone, object? tag = null) => cards.Add(new BoardCard(RecipeDataSource.FactsOf(card), zone, tag));

    public IEnumerable<BoardCard> InZones(RecipeZone zones) => cards.Where(card => (card.zone & zones) != 0);
}
