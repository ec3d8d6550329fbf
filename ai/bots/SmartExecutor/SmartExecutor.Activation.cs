using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public sealed partial class SmartExecutor
{
    internal const int UnknownBoostAmount = 500;

    /// <summary>The simulated outcome of the bot's latest activation.</summary>
    private EffectPlan? openActivation;

    private bool EnemyLink => Duel.LastChainPlayer == 1;
    private bool EnemySummoned => Duel.LastSummonPlayer == 1;
    private bool EnemyEnd => Duel is { Player: 1, Phase: DuelPhase.End };

    private bool ActivateGate()
    {
        var offered = ActivateCandidates();
        var ranked = Rank(offered, candidate => ActivationScore(candidate.Card, candidate.Desc));
        if (!Takes("activate", offered, ranked)) return false;
        var best = ranked[0];
        if (!plannerProbe) openActivation = best.Plan ?? new EffectPlan(Card, null);
        var text = texts.Of(Card.Data);
        if (text.DeclaresLevel) AI.SelectNumber(UsualLevel);
        if (text.DeclaresAttribute && Enemy.GetMonsters().Where(card => card.CanAttack()).MaxBy(card => card.Attack) is { } attacker)
            AI.SelectAttribute(attacker.Attribute);
        Journal?.Activate(Card, ActivateDescription, CurrentTiming, best.Score, best.Why, best.Plan);
        return true;
    }

    private Verdict ActivationScore(ClientCard card, int desc)
    {
        var policy = Rules.responses.ChainPolicyOf(card.Id);
        var model = Rules.EffectFor(card.Id, desc);
        if (ActivationObjection(card, model, policy) is { } objection) return Verdict.Refused(objection);
        if (policy == ChainPolicy.Always) return new(Priority(card) + 1100, "policy always");

        var plan = model == null ? null : SimulateEffect(card, model);
        if (plan != null && OpensTheWay(plan)) return new(Priority(card) + 1100, "the attacks behind it win", plan);
        if (plan != null && PlanObjection(plan) is { } reason) return Verdict.Refused(reason);

        var tally = new Tally(Priority(card) + (plan?.Delta ?? 100));
        if (plan != null) tally.Add($"effect {Words.Of(model!.Kind)} delta {Whole(plan.Delta)}" + (plan.Target == null ? "" : " -> " + plan.Target.Label()), 0);
        if (card is { Location: CardLocation.Hand } && card.Is(CardType.Field) && Bot.GetFieldSpellCard() is { } field)
            tally.Score -= field.Id == card.Id ? 500 : 200;

        if (Duel.Player == 0 && CurrentTiming < 0)
        {
            if (model == null) tally.Add("own turn", 0);
            else if (model.Trigger is not (EffectTrigger.Own or EffectTrigger.Any)) tally.Add("saving for " + model.trigger, -300);
        }
        else if (!AddWindow(tally, plan, policy)) return Verdict.Refused("policy problematic: quiet");
        return new(tally.Score, tally.Why, plan);
    }

    private string? ActivationObjection(ClientCard card, EffectModel? model, ChainPolicy policy)
    {
        if (Objection(card, ExecutorType.Activate, RuleAction.Activate) is { } objection) return objection;
        if (DefaultCheckWhetherCardIsNegated(card)) return "negated";
        if (policy == ChainPolicy.Never) return "policy never";
        if (card.IsSpell() && card.Is(CardType.Equip))
        {
            if (Bot.GetMonsterCount() == 0) return "no equip target";
            if (Duel.MainPhase.SpecialSummonableCards.Exists(other => other.Location == CardLocation.Extra && SpSummonScore(other).Score > 0))
                return "equip: after the summon";
            if (Rules.EffectFor(card.Id) == null && !Bot.GetMonsters().Exists(own => WorthEquipping(own, card))) return "equip: no face-up attacker worth it";
        }
        if (IdleObjection(card) is { } idle) return idle;
        if (AnswersItself(card)) return "answers its own effect";
        if (texts.Of(card.Data).MayDiscard && HasOnlyTreasures(card)) return "could cost a winning part";
        if (model == null && card.InMonsterZone() && !card.Attacked && texts.Of(card.Data).TakesItselfBack) return "would take itself back";
        if (model == null) return texts.Of(card.Data).RemovalObjection(card, Bot, Enemy, spent: Enemy.GetSpells().Count(AI.IsSpent));
        return model.selfHarm ? "selfHarm" : SummonBodyObjection(model);
    }

    /// <summary>True if a discard would take one of the parts that win the duel, as the hand holds nothing else.</summary>
    private bool HasOnlyTreasures(ClientCard played) =>
        Bot.Hand.Exists(card => card != played) && Bot.Hand.TrueForAll(card => card == played || BuiltinNever.Contains(card.Id));

    /// <summary>
    /// The reason why the bot should not activate this effect, or null. An effect that removes a single card waits for a worthy target, unless the next
    /// attack would end the duel.
    /// </summary>
    private string? PlanObjection(EffectPlan plan)
    {
        if (float.IsNegativeInfinity(plan.Delta)) return plan.Why ?? "effect: no sensible target";
        var threshold = 700 * RemovalPatience;
        return plan is { Model.IsSingleRemoval: true, Candidates: > 0 } && plan.BestTargetWorth < threshold && !EnemyHasLethal()
            ? $"removal: waiting (best target worth {Whole(plan.BestTargetWorth)} < {Whole(threshold)})"
            : null;
    }

    /// <summary>True if the effect takes the opponent's only monster, and the attacks then win. That monster becomes the target.</summary>
    private bool OpensTheWay(EffectPlan plan)
    {
        if (!CanStillAttack || plan is not { Model.IsSingleRemoval: true, Candidates: > 0 } || Enemy.GetMonsters() is not [{ } guard]) return false;
        if (!EffectSimulator.EnemyTargets(plan.Model, Enemy).Contains(guard)) return false;
        var attackers = Bot.GetMonsters().Where(card => card.CanAttack()).OrderByDescending(card => card.Attack).ToList();
        var spent = Math.Max(0, (plan.Model.cost?.tribute ?? 0) - (Bot.GetMonsterCount() - attackers.Count));
        if (attackers.SkipLast(spent).Sum(card => card.Attack) < Enemy.LifePoints) return false;
        (plan.Target, plan.IsDecisive) = (guard, true);
        return true;
    }

    private string? SummonBodyObjection(EffectModel? model)
    {
        if (model is not { IsSummon: true, What: not EffectWhat.Deck }) return null;
        var body = Math.Max(model.atk ?? (int)Math.Round(model.amount), model.def ?? 0);
        var attack = BoardEvaluator.BestEnemyAttack(Enemy);
        return body <= 0 || attack - 1000 < body || EnemyHasLethal()
            ? null
            : $"summon: body {body} is hopeless against {attack} (and we are not facing lethal)";
    }

    /// <summary>
    /// Adds points for the timing of an activation in a chain or on the opponent's turn. False if the card's policy requires a threat and there is none.
    /// </summary>
    private bool AddWindow(Tally tally, EffectPlan? plan, ChainPolicy policy)
    {
        var threat = Util.GetProblematicEnemyCard() != null;
        var pressed = EnemyLink || EnemySummoned || threat || Bot.UnderAttack;
        var byPolicy = policy == ChainPolicy.EnemyTurn && Duel.Player == 1;
        if (policy == ChainPolicy.Problematic && !pressed && (plan != null || !EnemyEnd)) return false;

        var bonus = plan == null
            ? When(EnemyLink, "respond", 250) + When(EnemySummoned, "enemy-summon", 150) + When(threat, "threat", 150)
                + When(Bot.UnderAttack, "under-attack", 200) + When(EnemyEnd, "enemy-end", 150)
            : TriggerBonus(tally, plan.Model!, pressed || EnemyEnd) + When(threat, "threat", 100);
        bonus += When(byPolicy, "policy-enemy-turn", 200);
        if (CurrentTiming >= 0 && Duel.LastChainPlayer == 0) tally.Add("self-chain", -400);

        if (plan is { Delta: < 0, Model.Kind: EffectKind.Position or EffectKind.Protect }) tally.Add("negative delta: no window bonus", 0);
        else if (plan == null && bonus <= 0) tally.Add("no trigger", -200);
        else tally.Score += bonus;
        return true;

        float When(bool holds, string word, float points)
        {
            if (holds) tally.Add(word, 0);
            return holds ? points : 0;
        }
    }

    private float TriggerBonus(Tally tally, EffectModel model, bool reactive)
    {
        bool? isNow = model.Trigger switch
        {
            EffectTrigger.EnemySummon => EnemySummoned,
            EffectTrigger.EnemyAttack => Bot.UnderAttack,
            EffectTrigger.EnemyActivate => EnemyLink,
            EffectTrigger.Standby => Duel.Phase == DuelPhase.Standby,
            EffectTrigger.End => Duel.Phase == DuelPhase.End,
            _ => null,
        };
        if (isNow is { } now) tally.Add((now ? "trigger " : "waiting for ") + model.trigger, now ? 0 : -300);
        else if (reactive) tally.Add("reactive", 0);
        else if (model.Trigger == EffectTrigger.Own) tally.Add("no trigger", -200);
        return isNow switch { true => 150, null when reactive => 100, _ => 0 };
    }

    private bool EnemyHasLethal() => BoardEvaluator.EnemyAttackTotal(Enemy) >= Bot.LifePoints;

    /// <summary>A score with the words that explain it.</summary>
    private sealed class Tally(float start)
    {
        public float Score { get; set; } = start;

        public string? Why { get; private set; }

        public void Add(string word, float points) => (Why, Score) = (Why == null ? word : $"{Why} {word}", Score + points);
    }
}
