using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public sealed partial class SmartExecutor
{
    /// <summary>Points for the first summon from the extra deck, for each turn in which the bot could have made it and did not.</summary>
    private const float ImpatiencePerTurn = 400;

    private const int ClearlyStronger = 500;

    private int turnsHeld;
    private bool couldShowExtra, hasShownExtra;

    private float Impatience => hasShownExtra ? 0 : turnsHeld * ImpatiencePerTurn;

    public override bool WeighsSummons => true;

    public override bool OnSelectMonsterSummonOrSet(ClientCard card)
    {
        var (sets, why) = SummonOrSet(card);
        Journal?.ExplainPosition(why);
        return sets;
    }

    private bool SpSummonGate()
    {
        var offered = IdleCandidates(Duel.MainPhase.SpecialSummonableCards);
        couldShowExtra |= !plannerProbe && offered.Exists(candidate => candidate.Card.Location == CardLocation.Extra);
        return TakesSummon("spsummon", "spsummon", offered, Rank(offered, candidate => SpSummonScore(candidate.Card)));
    }

    private bool SummonGate()
    {
        var offered = IdleCandidates(Duel.MainPhase.SummonableCards);
        var ranked = Rank(offered, candidate => SummonScore(candidate.Card));
        if (ranked[0].Score <= 0) Journal?.RejectedSummon(ranked[0]);
        else if (ranked[0].Score < WeakBodyThreshold && FlipSetBeatsWeakBody(ranked[0]) is { } why)
        {
            if (offered[0].Card == Card) LogRanked($"summon: hold [{why}]", ranked);
            Journal?.ExplainPosition("flip from hand beats weak body");
            return false;
        }
        return TakesSummon("summon", "summon", offered, ranked);
    }

    private bool MonsterSetGate()
    {
        var offered = IdleCandidates(Duel.MainPhase.MonsterSetableCards);
        return TakesSummon("set monster", "set", offered, Rank(offered, candidate => MonsterSetScore(candidate.Card)));
    }

    private bool TakesSummon(string action, string kind, List<Candidate> offered, List<Candidate> ranked)
    {
        if (!Takes(action, offered, ranked, logsHold: kind != "set")) return false;
        Journal?.PendingSummon(kind, Card, ranked[0].Score, ranked[0].Why);
        return true;
    }

    private Verdict SpSummonScore(ClientCard card)
    {
        var objection = Objection(card, ExecutorType.SpSummon, RuleAction.SpSummon) ?? SummonBodyObjection(Rules.EffectFor(card.Id));
        if (objection != null) return Verdict.Refused(objection);
        var materials = card.IsExtraCard() || card.Data?.IsExtraCard() == true ? EstimateMaterials(card) : 0;
        var isTribute = materials == 0 && texts.Of(card.Data).ArrivesByTribute;
        if (materials > 0 ? CostsStronger(card, materials, by: ClearlyStronger) : isTribute && CostsStronger(card, 1, by: 0))
            return Verdict.Refused("costs a stronger monster");
        if (materials > 0 && IsMadeOfItself(card, materials)) return Verdict.Refused("would be made of itself");
        if ((materials > 0 || isTribute) && WinsByAttack()) return Verdict.Refused("the field wins as it is");
        if (isTribute && BoardEvaluator.BestEnemyReach(Enemy) > card.Atk() && Bot.GetMonsters().TrueForAll(own => own.Defense >= card.Def()))
            return Verdict.Refused("would defend no better");
        var score = ArrivalScore(card, materials, attackPos: card.Atk() >= card.Def(), faceUp: true) + 20
            + (materials > 0 ? ExtraSummonBias + Impatience - LostEquipment(materials) : 0);
        return new(score, $"delta {Whole(score)}" + (materials > 0 ? $" materials~{materials}" : ""));
    }

    private Verdict SummonScore(ClientCard card)
    {
        if (Objection(card, ExecutorType.Summon, RuleAction.Summon) is { } objection) return Verdict.Refused(objection);
        if (card.HasType(CardType.Flip)) return Verdict.Refused("flip: set instead");
        var tributes = card.KnownLevel() switch { <= 4 => 0, <= 6 => 1, _ => 2 };
        if (tributes > 0 && IsFaceUp(card)) return Verdict.Refused("already face-up");
        if (tributes > 0 && CostsStronger(card, tributes, by: 0)) return Verdict.Refused("costs a stronger monster");
        if (tributes > 0 && WinsByAttack()) return Verdict.Refused("the field wins as it is");

        var score = Math.Max(ArrivalScore(card, tributes, attackPos: true, faceUp: true), ArrivalScore(card, tributes, attackPos: false, faceUp: false));
        if (tributes > 0) return new(score, $"delta {Whole(score)} tributes {tributes}");
        if (Bot.GetMonsterCount() > 0 || BoardEvaluator.EnemyAttackTotal(Enemy) <= 0) return new(score, $"delta {Whole(score)}");
        return new(score + EmptyFieldUrgency, $"empty field, delta {Whole(score + EmptyFieldUrgency)}");
    }

    /// <summary>The value of having this monster on the field, minus that of the <paramref name="spent"/> cheapest monsters that it costs.</summary>
    private float ArrivalScore(ClientCard card, int spent, bool attackPos, bool faceUp) => SummonBias + Priority(card) + GainOf(board =>
    {
        board.Bot.RemoveCheapest(spent);
        if (card.Location == CardLocation.Hand) board.Bot.Hand--;
        board.Bot.Monsters.Add(
            new(null, Math.Max(0, card.Atk()), Math.Max(0, card.Def()), attackPos, faceUp, Threat: faceUp ? BoardEvaluator.ThreatOf(card) : 0));
    });

    /// <summary>The reason why setting a flip monster is better than the best summon, or null.</summary>
    private string? FlipSetBeatsWeakBody(Candidate summon)
    {
        var best = Duel.MainPhase.MonsterSetableCards
            .Where(card => IsFlipMonster(card) && Objection(card, null, RuleAction.Set) == null && card.KnownLevel() <= 4)
            .Select(card => new Candidate(card, Score: ArrivalScore(card, 0, attackPos: false, faceUp: false)))
            .MaxBy(candidate => candidate.Score);
        if (best == null || best.Score <= summon.Score) return null;
        var why = $"set {best.Card.Label()} {Whole(best.Score)} beats weak body {summon.Card.Label()} {Whole(summon.Score)}";
        Explain("summon held: " + why);
        return why;
    }

    private (bool Sets, string Why) SummonOrSet(ClientCard card)
    {
        var intent = comboSummonIntent;
        comboSummonIntent = 0;
        if (intent != 0 && Math.Abs(intent) == card.Id) return (intent < 0, "combo verb " + (intent < 0 ? "Set" : "Summon"));
        if (Rules.PositionFor(card.Id) is ("set" or "defense" or "attack" or "faceup") and var word)
            return (word is "set" or "defense", "rule position " + word);
        if (IsFlipMonster(card)) return (true, "flip default set");
        if (Enemy.GetMonsterCount() == 0) return (false, "open field");

        int attack = BoardEvaluator.BestEnemyAttack(Enemy), power = BoardEvaluator.BestEnemyPower(Enemy);
        if (power > 0 && card.Atk() > power) return (false, $"beats {power}");
        var reach = BoardEvaluator.BestEnemyReach(Enemy);
        if (attack == 0 && (card.Atk() >= reach || HasPrey(card.Atk()))) return (false, "no enemy attacker");
        if (Bot.Hand.Exists(equip => equip.Is(CardType.Equip) && card.Atk() + NamedGain(equip, card) > Math.Max(power, reach)))
            return (false, "wins with an equip spell");
        if (AI.ActsWhenSummoned(card)) return (false, "acts when summoned");
        if (PartnerFor(card) is { } partner) return (false, "to join " + partner.Label());
        var walls = card.Def() > card.Atk() && card.Def() >= attack;
        if (!walls && attack > 0 && card.Atk() >= attack) return (false, "evaluator: attack");
        var why = walls ? $"walls {attack}" : $"would die in attack to {Math.Max(attack, reach)}";
        Explain($"set {card.Label()}: {why}");
        return (true, why);
    }

    private Verdict MonsterSetScore(ClientCard card)
    {
        if (Objection(card, null, RuleAction.Set) is { } objection) return Verdict.Refused(objection);
        if (card.KnownLevel() > 4) return Verdict.Refused("tribute set");
        if (Rules.PositionFor(card.Id) == "set") return new(Priority(card) + 300, "rule position set");
        if (IsFlipMonster(card)) return new(Priority(card) + 200, "flip effect");

        var attack = BoardEvaluator.BestEnemyAttack(Enemy);
        if (Bot.GetMonsterCount() > 0 || card.Atk() >= attack) return Verdict.Refused("no reason");
        return new(Priority(card) + 100 + 0.05f * card.Def(), (card.Def() < attack ? "body vs " : "wall vs ") + attack);
    }
}
