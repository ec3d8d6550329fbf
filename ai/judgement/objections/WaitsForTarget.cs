namespace Kestrel.Bot;

/// <summary>The removal of a single card that is not worth it, unless the next attack would end the duel.</summary>
internal sealed class WaitsForTarget : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (now.PlanOf(move) is not { Model.IsSingleRemoval: true, Candidates: > 0, IsDecisive: false } plan) return null;
        var threshold = 700 * now.RemovalPatience;
        return plan.BestTargetWorth < threshold && !now.EnemyHasLethal()
            ? $"removal: waiting (best target worth {Words.Whole(plan.BestTargetWorth)} < {Words.Whole(threshold)})" : null;
    }
}
