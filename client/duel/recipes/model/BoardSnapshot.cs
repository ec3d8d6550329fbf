namespace Kestrel.Duel.Recipe;

public sealed class BoardSnapshot
{
    public List<BoardCard> cards { get; } = [];

    /// <summary>Further codes that a search for candidates may consider.</summary>
    public List<int> extraCandidateIds { get; } = [];

    /// <param name="type">The card's type in the duel, where that is known: a Gemini monster on the field is a Normal Monster.</param>
    public void Add(int id, RecipeZone zone, object? tag = null, int type = 0)
    {
        if (RecipeDataSource.GetCard(id) is { } data) cards.Add(new BoardCard(type == 0 ? data : data with { Type = type }, zone, tag));
    }

    public IEnumerable<BoardCard> InZones(RecipeZone zones) => cards.Where(card => (card.zone & zones) != 0);
}
