namespace Kestrel.Bot;

/// <summary>An attack that cannot be made, does nothing, or is known to hurt only the attacker.</summary>
internal sealed class ForbiddenAttack : Objection
{
    public override string? To(Move move, Outlook now) => move.Attack?.Outcome is { Allowed: false }
        || (move.Attack?.Outcome is { Direct: true, EnemyLpDelta: >= 0 } && !move.Text.ActsAfterBattle) ? "comes to nothing" : null;
}
