namespace Kestrel.Bot;

/// <summary>A card that costs its own player the battle phase, while one of his monsters has a good attack. It can still be played after the battle.</summary>
internal sealed class CostsBattle : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text.CostsBattle && now.IsAttackAhead && now.ReadyAttackers.Exists(now.HasGoodAttack) ? "the attacks come first" : null;
}
