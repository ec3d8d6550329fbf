namespace Kestrel.Duel.Recipe;

/// <summary>One requirement of material.</summary>
public sealed record RecipeSlot
{
    public SlotKind kind { get; init; }

    public int[] namedIds { get; init; } = [];

    /// <summary>May run a script; any thread may ask.</summary>
    public Predicate<RecipeCardData>? filter { get; init; }

    public int min { get; init; } = 1;

    public int max { get; init; } = 1;

    public int requiredLevel { get; init; }

    /// <summary>0: the level of the ritual monster.</summary>
    public int levelSum { get; init; }

    public bool levelSumExact { get; init; }

    public RecipeZone allowedZones { get; init; } = RecipeZone.HandField;

    public string legend { get; init; } = "monster";

    public RecipeSlotFacets? facets { get; init; }

    public bool IsRepeatable => min < max;

    /// <summary>"2" or "1+"; empty for a single card.</summary>
    public string Count => IsRepeatable ? $"{min}+" : min > 1 ? $"{min}" : "";

    public override string ToString() => legend;
}
