namespace Kestrel.Duel.Recipe;

public sealed record RecipeTile(TileKind kind, int artId = 0, string word = "", string count = "")
{
    public IReadOnlyList<TileIcon> icons { get; init; } = [];
}
