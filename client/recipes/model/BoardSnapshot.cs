namespace Kestrel.Duel.Recipe;

public sealed class BoardSnapshot
{
    public List<BoardCard> cards { get; } = [];

    /// <summary>Further codes that a search for candidates may consider.</summary>
    public List<int> extraCandidateIds { get; } = [];

    public void Add(int id, RecipeZone zone, object? tag = null)
    {
        if (RecipeDataSource.GetCard(id) is { } data) cards.Add(new BoardCard(data, zone, tag));
    }

    public IEnumerable<BoardCard> InZones(RecipeZone zones) => cards.Where(card => (card.zone & zones) != 0);
}
