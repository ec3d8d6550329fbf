namespace Kestrel.Duel.Recipe;

/// <summary>One of the player's cards; the tag is the card on the table. Two copies are two cards.</summary>
public sealed class BoardCard(RecipeCardData data, RecipeZone zone, object? tag = null)
{
    public RecipeCardData data { get; } = data;

    public RecipeZone zone { get; } = zone;

    public object? tag { get; } = tag;

    public override string ToString() => $"{data.Name}@{zone}";
}
