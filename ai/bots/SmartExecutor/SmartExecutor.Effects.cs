using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public sealed partial class SmartExecutor
{
    /// <summary>The simulated outcome of one activation.</summary>
    internal sealed class EffectPlan(ClientCard card, EffectModel? model)
    {
        public ClientCard Card => card;
        public EffectModel? Model => model;
        public ClientCard? Target { get; set; }

        /// <summary>The gain over doing nothing; negative infinity if the effect is not worth using, with the reason in <see cref="Why"/>.</summary>
        public float Delta { get; set; }

        /// <summary>The gain from the target alone, without the card's own cost and the pending attack.</summary>
        public float BestTargetWorth { get; set; }

        /// <summary>The duel is won if it is this target that the effect removes.</summary>
        public bool IsDecisive { get; set; }

        public int Candidates { get; set; }
        public string? Why { get; set; }
    }

    private EffectPlan SimulateEffect(ClientCard card, EffectModel model)
    {
        var plan = new EffectPlan(card, model);
        var targets = TargetsFor(plan, model);
        if (plan.Why != null)
        {
            plan.Delta = float.NegativeInfinity;
            return plan;
        }

        var context = EffectContextNow(card);
        plan.Candidates = targets.Count;
        plan.Target = targets.MaxBy(target => GainOf(model, context with { Target = target }));
        plan.Delta = GainOf(model, context with { Target = plan.Target });
        if (plan.Target != null) plan.BestTargetWorth = GainOf(model, new EffectContext(Target: plan.Target));
        return plan;
    }

    private float GainOf(EffectModel model, EffectContext context)
    {
        var view = Board();
        return evaluator.Score(EffectSimulator.Apply(view, model, Bot, Enemy, context)) - evaluator.Score(EffectSimulator.Baseline(view, context));
    }

    /// <summary>The targets to simulate; empty if the effect needs none or finds none. If a boost has no sensible target, the plan gets the reason.</summary>
    private List<ClientCard> TargetsFor(EffectPlan plan, EffectModel model)
    {
        if (model.Count != 1) return [];
        if (model.IsRemoval || model is { Kind: EffectKind.Negate or EffectKind.Position } or { Kind: EffectKind.Boost, Scope: EffectScope.Enemy })
            return EffectSimulator.EnemyTargets(model, Enemy).FindAll(target => !AI.IsSpent(target));
        if (model.Kind is not (EffectKind.Boost or EffectKind.Protect)) return [];

        var own = EffectSimulator.OwnTargets(model, Bot, plan.Card).FindAll(target => target.InMonsterZone());
        var amount = (int)model.amount;
        if (model.Kind != EffectKind.Boost || model.amount <= 0 || (model.def ?? 0) >= Math.Max(500, amount)) return own;

        var attackers = own.FindAll(target => target.CanAttack());
        var carriers = attackers.FindAll(target => BoostValue(target, amount) > 0);
        if (attackers.Count == 0) plan.Why = "boost: no face-up attacker to carry it";
        else if (carriers.Count == 0) plan.Why = $"boost: wins no fight for anyone (and no real body >= {BoostMinAtk} to bank it on)";
        return carriers;
    }

    private EffectContext EffectContextNow(ClientCard? source)
    {
        var attacker = Bot.UnderAttack && Enemy.BattlingMonster is { } battler && !battler.IsOurs() ? battler : null;
        var answered = EnemyLink && Duel.CurrentChain is [.., var last] && !last.IsOurs() ? last : null;
        return new EffectContext(source, null, attacker, attacker == null ? null : Bot.BattlingMonster, answered);
    }

    /// <summary>2 if the boost wins a fight that the monster would lose, 1 if it is saved on a strong monster that already beats the others, else 0.</summary>
    internal int BoostValue(ClientCard carrier, int amount)
    {
        var inTheWay = amount < 1 ? [] : Enemy.GetMonsters().FindAll(card => card.IsFaceup() && card.GetDefensePower() >= carrier.Attack);
        if (inTheWay.Exists(card => card.GetDefensePower() < carrier.Attack + amount)) return 2;
        return inTheWay.Count == 0 && carrier.Attack >= BoostMinAtk ? 1 : 0;
    }

    private bool WorthEquipping(ClientCard carrier, ClientCard? equip) => carrier.CanAttack() && BoostValue(carrier, GainFrom(equip, carrier)) > 0;

    /// <summary>The attack that an equip spell gives to the monster, or a guess.</summary>
    private int GainFrom(ClientCard? equip, ClientCard carrier) => NamedGain(equip, carrier) is > 0 and var gain ? gain : UnknownBoostAmount;

    private int NamedGain(ClientCard? equip, ClientCard carrier) => texts.Of(equip?.Data).EquipGain(isNormal: carrier.Is(CardType.Normal));

    /// <summary>The plan of the bot's effect that is resolving or being paid for; null if the effect has no model.</summary>
    private EffectPlan? OpenModelledActivation()
    {
        var plan = Duel.GetCurrentSolvingChainCard() is { } solving && solving.IsOurs() && solving != openActivation?.Card
            ? new EffectPlan(solving, Rules.EffectFor(solving.Id))
            : openActivation;
        return plan?.Model == null ? null : plan;
    }

    private bool IsFlipMonster(ClientCard card) => card.HasType(CardType.Flip) || IsFlipMonster(card.Id);

    private bool IsFlipMonster(int cardId) =>
        NamedCard.Get(cardId) is { } card && (card.HasType(CardType.Flip) || (card.HasType(CardType.Monster) && texts.Of(card).IsFlipTrigger));
}
