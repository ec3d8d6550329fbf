namespace Kestrel.Duel.Recipe;

/// <summary>A recipe checked against a board.</summary>
public sealed class RecipeStatus
{
    public bool summonableNow { get; set; }

    public bool completeWithHand { get; set; }

    /// <summary>The cards that fit, by the index of the slot.</summary>
    public Dictionary<int, List<BoardCard>> matches { get; } = [];

    public List<int> missingSlots { get; } = [];
}
