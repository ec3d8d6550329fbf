namespace Kestrel.Bot;

/// <summary>Less attack for a rival until the end of the player's own turn, while nobody can attack one that stands upright.</summary>
internal sealed class IdleWeakening : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.IsOwnTurn && move.Text.WeakensForTurn
        && !(now.IsAttackAhead && now.Enemy.GetMonsters().Exists(rival => rival.IsFaceup() && rival.IsAttack())) ? "helps no attack" : null;
}
