using Auton.Game;

namespace Kestrel.Bot;

public sealed partial class SmartExecutor
{
    /// <param name="Defender">The target; null for a direct attack.</param>
    internal sealed record AttackPlan(ClientCard Attacker, ClientCard? Defender, BattleOutcome Outcome, float Delta)
    {
        public string Label => $"{Attacker.Label()} -> {Defender?.Label() ?? "direct"} ({Outcome})";
    }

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
        var board = Board();
        var plans = attackers.Where(attacker => !Rules.battle.neverAttackWith.Contains(attacker.Id))
            .SelectMany(attacker => AttacksOf(attacker, defenders, board)).OrderByDescending(plan => plan.Delta).ToList();
        if (logTag != null && Chatty)
        {
            Explain(plans is not [var best, ..] ? $"{logTag}: no attack worth taking (board {Whole(evaluator.Score(board))})"
                : $"{logTag}: {best.Label} delta {Whole(best.Delta)}" + string.Concat(plans.Take(1..3).Select(plan => $" | {plan.Label} {Whole(plan.Delta)}")));
        }
        return plans.FirstOrDefault();
    }

    private IEnumerable<AttackPlan> AttacksOf(ClientCard attacker, IList<ClientCard> defenders, BoardView board)
    {
        var rules = Rules.battle;
        var start = evaluator.Score(board) - (rules.alwaysAttackWith.Contains(attacker.Id) ? 500 : 0);
        if ((defenders.Count == 0 || attacker.CanDirectAttack) && Plan(null) is { Outcome.EnemyLpDelta: < 0 } direct) yield return direct;

        foreach (var defender in defenders.Where(card => !AI.IsWallFor(attacker, card)))
        {
            var plan = Plan(defender);
            var outcome = plan.Outcome;
            if (!outcome.Allowed || (outcome.Uncertain && !rules.attackFacedown) || (defender.IsSeen() && rules.avoidAttackInto.Contains(defender.Id)))
                continue;
            var punished = Rules.EffectFor(defender.Id)?.onAttacked == true;
            var floor = outcome.BotLpDelta < 0 || outcome.IsEvenTrade ? -400 * TradeTolerance : 0;
            if (outcome.Uncertain) floor = Math.Max(floor, (1 - Aggression) * 100);
            if (rules.attackInto.Contains(defender.Id) || (!punished && !outcome.IsLosingTrade && plan.Delta > floor)) yield return plan;
        }

        AttackPlan Plan(ClientCard? defender)
        {
            var outcome = BattlePredictor.Predict(attacker, defender, OnPreBattleBetween, unknownDefense);
            return new(attacker, defender, outcome, evaluator.Score(BattlePredictor.Apply(board, attacker, defender, outcome)) - start + Noise(attacker));
        }
    }
}
