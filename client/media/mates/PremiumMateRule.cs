namespace Corvane3;

/// <summary>The forms of one companion, each an item of its own, and what makes it change.</summary>
public sealed class PremiumMateRule(int baseId, int subId, PremiumMateBehavior behavior, int lpThreshold = 0, params int[] extraIds)
{
    public int BaseId { get; } = baseId;

    public int SubId { get; } = subId;

    /// <summary>All forms but the base form, <see cref="SubId"/> first.</summary>
    public IReadOnlyList<int> VariantIds { get; } = [.. extraIds.Where(id => id > 0 && id != baseId).Prepend(subId).Distinct()];

    public PremiumMateBehavior Behavior { get; } = behavior;

    public int LpThreshold { get; } = lpThreshold;
}
