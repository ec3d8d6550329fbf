using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    public override BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        if (attackers.Count == 0) return null;
        return Declare(BestAttack(attackers, defenders, "battle"))
            ?? (Duel.BattlePhase.CanMainPhaseTwo ? AI.ToMainPhase2() : Duel.BattlePhase.CanEndPhase ? AI.ToEndPhase() : null);
    }

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) => BestAttack(attackers, defenders, null)?.Attacker;

    public override BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders) =>
        Declare(BestAttack([attacker], defenders, "target for " + attacker.Label()));

    private BattlePhaseAction? Declare(AttackPlan? plan)
    {
        if (plan == null) return null;
        Journal?.Attack(plan);
        return AI.Attack(plan.Attacker, plan.Defender);
    }

    private AttackPlan? BestAttack(IList<ClientCard> attackers, IList<ClientCard> defenders, string? logTag)
    {
        Journal?.FlushLp();
        var board = Outlook.Board();
        var plans = attackers.SelectMany(attacker => Outlook.AttacksOf(attacker, defenders, board, Noise(attacker)))
            .OrderByDescending(plan => plan.Delta).ToList();
        if (logTag != null && Chatty)
        {
            Explain(plans is not [var best, ..] ? $"{logTag}: no attack worth taking (board {Whole(evaluator.Score(board))})"
                : $"{logTag}: {best.Label} delta {Whole(best.Delta)}" + string.Concat(plans.Take(1..3).Select(plan => $" | {plan.Label} {Whole(plan.Delta)}")));
        }
        return plans.FirstOrDefault();
    }
}
