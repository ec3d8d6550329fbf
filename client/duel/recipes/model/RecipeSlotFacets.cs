namespace Kestrel.Duel.Recipe;

/// <summary>What a slot's filter was found to require. Zero and empty mean no restriction.</summary>
public sealed record RecipeSlotFacets
{
    public List<int> levels { get; init; } = [];

    public int attributes { get; init; }

    public int races { get; init; }

    public long setcode { get; init; }

    public string? setName { get; init; }

    public int cardKind { get; init; }

    public TunerRole tuner { get; init; }

    /// <summary>The filter has no description: it accepted no probe, or minds what the facets cannot say.</summary>
    public bool custom { get; init; }
}
