using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

// What an effect would do.
internal sealed partial class Outlook
{
    public const int UnknownBoostAmount = 500;

    /// <summary>An open card that goes on working is as dear as a monster with this attack.</summary>
    private const int LastingWorth = 1500;

    private const int DearLoss = 1500;

    /// <summary>The card would be used for an effect that summons, as far as its text tells. What comes to stay, or as a scale, brings nobody yet.</summary>
    public bool OnlySummons(ClientCard card) => card.Data is { BringsMonsters: true } && !Texts.Of(card.Data).HasSeveralEffects
        && !card.Is(CardType.Continuous | CardType.Field | CardType.Equip) && !card.IsScaleInHand();

    /// <summary>The effect could take its player's last life points, or would let the opponent's cards take them.</summary>
    public bool IsDeadly(ClientCard card) => (IsSummonDeadly && OnlySummons(card)) || OwnDamage(card) >= Bot.LifePoints;

    /// <summary>The most that the effect could take from its own player.</summary>
    private int OwnDamage(ClientCard card)
    {
        var (text, attacks) = (Texts.Of(card.Data), Enemy.GetMonsters().Where(rival => rival.IsFaceup()));
        return text.SharesAttack ? attacks.Select(rival => rival.Attack).DefaultIfEmpty().Max()
            : text.SharesHalfOfAttacks ? attacks.Where(rival => rival.IsAttack()).Sum(rival => rival.Attack) / 2
            : text.OwnDamage;
    }

    /// <summary>The plan for an effect that has a model. What is always activated needs none.</summary>
    public EffectPlan? PlanOf(Move move) => move.Model == null || Rules.responses.ChainPolicyOf(move.Card.Id) == ChainPolicy.Always ? null
        : move.Plan ??= SimulateEffect(move.Card, move.Model);

    public EffectPlan SimulateEffect(ClientCard card, EffectModel model)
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
        if (model.IsSingleRemoval && LastGuard(model.cost?.tribute ?? 0) is { } guard && targets.Contains(guard))
            (plan.Target, plan.IsDecisive) = (guard, true);
        return plan;
    }

    public float GainOf(EffectModel model, EffectContext context)
    {
        var view = Board();
        return Evaluator.Score(EffectSimulator.Apply(view, model, Bot, Enemy, context)) - Evaluator.Score(EffectSimulator.Baseline(view, context));
    }

    public EffectContext EffectContextNow(ClientCard? source)
    {
        var attacker = Bot.UnderAttack && Enemy.BattlingMonster is { } battler && !battler.IsOurs() ? battler : null;
        var answered = EnemyLink && Duel.CurrentChain is [.., var last] && !last.IsOurs() ? last : null;
        return new EffectContext(source, null, attacker, attacker == null ? null : Bot.BattlingMonster, answered);
    }

    /// <summary>True for a scale or a lasting spell that is only laid on the field. What its text tells comes later, if ever.</summary>
    public bool IsOnlyLaid(ClientCard card) => card.Location == CardLocation.Hand
        && (card.Is(CardType.Pendulum) || (card.Is(CardType.Continuous | CardType.Field) && !Texts.Of(card.Data).ActsWhenPlayed));

    /// <summary>
    /// What the card says of the effect that the move uses, since its others may have another price. That is the whole text if nobody knows which one is meant,
    /// and nothing if the card is only laid.
    /// </summary>
    public CardText EffectOf(Move move) =>
        Texts.Of(IsOnlyLaid(move.Card) ? null : move.Card.Data).Effect(move.EffectNumber);

    /// <summary>True if the card removes others only later, if ever: it is just being laid, or lies there and does so when it attacks or is gone.</summary>
    public bool RemovesLater(ClientCard card) => IsOnlyLaid(card) || (card.IsOnField() && Texts.Of(card.Data).RemovesLater);

    /// <summary>True if the own card may be given up for the effect, which can want one of its own series.</summary>
    public bool IsPayer(ClientCard own, ClientCard source) =>
        !Texts.Of(source.Data).TakesOwnSeries || (int)(source.Data!.Setcode & 0xFFFF) is not (> 0 and var series) || own.HasSetcode(series);

    /// <summary>True if hardly any effect is worth the loss of the card.</summary>
    public bool IsDear(ClientCard own) => LossOf(own) >= DearLoss;

    /// <summary>What the player would lose on the field with the card, in attack.</summary>
    /// <param name="taken">How many cards of the opponent are gone by then.</param>
    public int LossOf(ClientCard own, int taken = 0) => !own.IsOnField() || GainsByDestruction(own, taken) ? 0 : own.InMonsterZone() ? own.Attack
        : own.IsFaceup() && own.Is(CardType.Continuous | CardType.Field) ? LastingWorth : 0;

    /// <summary>False while the player shows no monster beside which the card would do more.</summary>
    public bool DoesAll(ClientCard card) => Texts.Of(card.Data).HelpfulSet is var set
        && (set.Length == 0 || Bot.GetMonsters().Exists(own => own.IsFaceup() && Texts.IsOf(own.Data, set)));

    /// <summary>False if a card of the opponent is known to stand through the effect, leaves anyway, or would soon lie there again.</summary>
    public bool CanDestroy(ClientCard? source, ClientCard target) =>
        CanRemove(source, target) && !Memory.IsDestructionProof(target) && !(target.IsFaceup() && !IsBattleNear && Texts.Of(target.Data).ReturnsFromField);

    /// <summary>False if the effect is known not to touch a card of the opponent, or if that leaves anyway.</summary>
    public bool CanRemove(ClientCard? source, ClientCard target) =>
        (!Memory.IsSpent(target) || (source != null && Texts.Of(source.Data).NegatesTarget)) && !(source?.IsTrap() == true && Texts.IsTrapProof(target));

    /// <summary>The opponent could not play a card again before the next attacks.</summary>
    private bool IsBattleNear => IsAttackAhead || Duel.Phase is > DuelPhase.Main1 and < DuelPhase.Main2;

    /// <summary>How many cards of the opponent a removal effect could hit, without those that leave anyway or are safe from it.</summary>
    public int CountTargets(ClientCard card)
    {
        var text = Texts.Of(card.Data);
        return text.CountHits(card, Enemy) - (text.HitsBackrow ? Enemy.GetSpells().Count(Memory.IsSpent) : 0)
            - (text.HitsMonsters && card.Data is { OnlyDestroys: true } ? Enemy.GetMonsters().Count(Memory.IsDestructionProof) : 0);
    }

    /// <summary>2 if the boost wins a fight that the monster would lose, 1 if it is saved on a strong monster that already beats the others, else 0.</summary>
    public int BoostValue(ClientCard carrier, int amount)
    {
        var inTheWay = amount < 1 ? [] : Enemy.GetMonsters().FindAll(card => card.IsFaceup() && card.GetDefensePower() >= carrier.Attack);
        if (inTheWay.Exists(card => card.GetDefensePower() < carrier.Attack + amount)) return 2;
        return inTheWay.Count == 0 && carrier.Attack >= BoostMinAtk ? 1 : 0;
    }

    /// <summary>True if the equip spell wins a battle or the duel for the monster, or helps it in later turns.</summary>
    public bool WorthEquipping(ClientCard carrier, ClientCard? equip)
    {
        if (IsSpare(carrier, equip)) return false;
        var (stays, gain) = (!LeavesWithTurn(carrier), GainFrom(equip, carrier));
        return (stays && Texts.Of(equip?.Data).SavesWearer && CanBeBeaten(carrier))
            || (carrier.CanAttack() && gain > 0 && (BoostValue(carrier, gain) >= (stays ? 1 : 2) || WinsOnlyWith(gain, carrier)))
            || (CanRise(carrier) && BoostValue(carrier, gain) == 2 && carrier.Attack + gain > BoardEvaluator.BestEnemyPower(Enemy));
    }

    /// <summary>A spirit goes back to the hand as the turn ends, and what was taken from the opponent's field back to him.</summary>
    private static bool LeavesWithTurn(ClientCard own) =>
        own.Is(CardType.Spirit) || (own.Owner != own.Controller && own.LastLocation == CardLocation.MonsterZone);

    /// <summary>A monster that the opponent shows could destroy this one in its next battle.</summary>
    private bool CanBeBeaten(ClientCard own) =>
        own.IsFaceup() && BoardEvaluator.BestEnemyReach(Enemy) is > 0 and var reach && (own.IsAttack() ? reach >= own.Attack : reach > own.Defense);

    /// <summary>True if the monster wears such an equip spell, and gains nothing by another.</summary>
    private bool IsSpare(ClientCard carrier, ClientCard? equip) =>
        equip != null && carrier.HasEquip(equip.Id) && NamedGain(equip, carrier) == 0 && !Texts.Of(carrier.Data).CountsEquips;

    /// <summary>The attack that an equip spell gives to the monster, or a guess.</summary>
    public int GainFrom(ClientCard? equip, ClientCard carrier) => Texts.Of(equip?.Data).MatchesRival
        ? Math.Max(0, BoardEvaluator.BestEnemyAttack(Enemy) + 100 - carrier.Attack)
        : NamedGain(equip, carrier) is > 0 and var gain ? gain : UnknownBoostAmount;

    public int NamedGain(ClientCard? equip, ClientCard carrier) => Texts.Of(equip?.Data).EquipGain(isNormal: carrier.Is(CardType.Normal));

    /// <summary>The targets to simulate; empty if the effect needs none or finds none. If a boost has no sensible target, the plan gets the reason.</summary>
    private List<ClientCard> TargetsFor(EffectPlan plan, EffectModel model)
    {
        if (model.Count != 1) return [];
        if (model.IsRemoval || model is { Kind: EffectKind.Negate or EffectKind.Position } or { Kind: EffectKind.Boost, Scope: EffectScope.Enemy })
            return EffectSimulator.EnemyTargets(model, Enemy).FindAll(target => !Memory.IsSpent(target));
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
}
