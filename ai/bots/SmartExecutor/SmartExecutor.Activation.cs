using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>Most monsters of most decks have it.</summary>
    private const int UsualLevel = 4;

    /// <summary>The simulated outcome of the bot's latest activation.</summary>
    private EffectPlan? openActivation;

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
        var move = new Move(MoveKind.Activate, card, desc, CurrentTiming >= 0) { Model = model };
        if (Outlook.ObjectionTo(move) is { } refusal) return Verdict.Refused(refusal.Why);
        if (policy == ChainPolicy.Always) return new(Outlook.Priority(card) + 1100, "policy always");
        var plan = move.Plan;
        if (plan?.IsDecisive == true) return new(Outlook.Priority(card) + 1100, "the attacks behind it win", plan);

        var tally = new Tally(Outlook.Priority(card) + (plan?.Delta ?? 100));
        if (plan != null) tally.Add($"effect {Words.Of(model!.Kind)} delta {Whole(plan.Delta)}" + (plan.Target == null ? "" : " -> " + plan.Target.Label()), 0);
        if (card is { Location: CardLocation.Hand } && card.Is(CardType.Field) && Bot.GetFieldSpellCard() is { } field && field.Id != card.Id)
            tally.Score -= 200;

        if (Duel.Player == 0 && CurrentTiming < 0)
        {
            if (model == null) tally.Add("own turn", 0);
            else if (model.Trigger is not (EffectTrigger.Own or EffectTrigger.Any)) tally.Add("saving for " + model.trigger, -300);
        }
        else if (!AddWindow(tally, plan, policy)) return Verdict.Refused("policy problematic: quiet");
        return new(tally.Score, tally.Why, plan);
    }

    /// <summary>
    /// Adds points for the timing of an activation in a chain or on the opponent's turn. False if the card's policy requires a threat and there is none.
    /// </summary>
    private bool AddWindow(Tally tally, EffectPlan? plan, ChainPolicy policy)
    {
        var threat = Util.GetProblematicEnemyCard() != null;
        var pressed = Outlook.EnemyLink || EnemySummoned || threat || Bot.UnderAttack;
        var byPolicy = policy == ChainPolicy.EnemyTurn && Duel.Player == 1;
        if (policy == ChainPolicy.Problematic && !pressed && (plan != null || !EnemyEnd)) return false;

        var bonus = plan == null
            ? When(Outlook.EnemyLink, "respond", 250) + When(EnemySummoned, "enemy-summon", 150) + When(threat, "threat", 150)
                + When(Bot.UnderAttack, "under-attack", 200) + When(EnemyEnd, "enemy-end", 150)
            : TriggerBonus(tally, plan.Model!, pressed || EnemyEnd) + When(threat, "threat", 100);
        bonus += When(byPolicy, "policy-enemy-turn", 200);
        if (CurrentTiming >= 0 && Duel.LastChainPlayer == 0) tally.Add("self-chain", -400);

        if (plan is { Delta: < 0, Model.Kind: EffectKind.Position or EffectKind.Protect }) tally.Add("negative delta: no window bonus", 0);
        else if (plan == null && bonus <= 0 && CurrentTiming > 0) tally.Add("no trigger", -200);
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
            EffectTrigger.EnemyActivate => Outlook.EnemyLink,
            EffectTrigger.Standby => Duel.Phase == DuelPhase.Standby,
            EffectTrigger.End => Duel.Phase == DuelPhase.End,
            _ => null,
        };
        if (isNow is { } now) tally.Add((now ? "trigger " : "waiting for ") + model.trigger, now ? 0 : -300);
        else if (reactive) tally.Add("reactive", 0);
        else if (model.Trigger == EffectTrigger.Own) tally.Add("no trigger", -200);
        return isNow switch { true => 150, null when reactive => 100, _ => 0 };
    }

    /// <summary>A score with the words that explain it.</summary>
    private sealed class Tally(float start)
    {
        public float Score { get; set; } = start;

        public string? Why { get; private set; }

        public void Add(string word, float points) => (Why, Score) = (Why == null ? word : $"{Why} {word}", Score + points);
    }
}
