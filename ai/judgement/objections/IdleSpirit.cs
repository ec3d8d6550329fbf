using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>A monster that would go back to the hand as the turn ends, and could not attack before, or takes one that would have stayed.</summary>
internal sealed class IdleSpirit : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (!move.Card.Is(CardType.Spirit)) return null;
        var removes = move.Text.RemovesFromField && now.CountTargets(move.Card) > 0;
        if (!removes && !now.HasAttack(move.Card)) return "would come and go for nothing";
        var (threat, tributes) = (BoardEvaluator.BestEnemyReach(now.Enemy), now.TributesFor(move.Card));
        var isWayOpen = now.Enemy.GetMonsters() switch { [] => true, [var guard] => removes && guard.IsFaceup(), _ => false };
        var wins = isWayOpen && now.Battle(without: now.ReadyAttackers.TakeLast(tributes), with: now.AttackOnField(move.Card)).WinsUnopposed;
        return !wins && now.PayersFor(move.Card, tributes).Exists(own => own.GetDefensePower() >= threat)
            ? "would take a monster that holds, and go" : null;
    }
}
