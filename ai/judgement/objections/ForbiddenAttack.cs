namespace Kestrel.Bot;

/// <summary>An attack that cannot be made, does nothing, or is known to hurt only the attacker.</summary>
internal sealed class ForbiddenAttack : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Attack is { Outcome: { Allowed: false } or { Direct: true, EnemyLpDelta: >= 0 } } ? "comes to nothing" : null;
}
