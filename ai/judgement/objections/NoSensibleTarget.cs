namespace Kestrel.Bot;

/// <summary>A modelled effect that would gain nothing.</summary>
internal sealed class NoSensibleTarget : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.PlanOf(move) is { } plan && float.IsNegativeInfinity(plan.Delta) ? plan.Why ?? "effect: no sensible target" : null;
}
