using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    /// <summary>Points for the first summon from the extra deck, for each turn in which the bot could have made it and did not.</summary>
    private const float ImpatiencePerTurn = 400;

    /// <summary>Less than this is not worth standing upright for.</summary>
    private const int HardlyAnyAttack = 500;

    private bool couldShowExtra, hasShownExtra;

    public override bool WeighsSummons => true;

    public override bool OnSelectMonsterSummonOrSet(ClientCard card)
    {
        var (sets, why) = PositionOfCombo(card) ?? SummonOrSet(card);
        if (sets) Explain($"set {card.Label()}: {why}");
        Journal?.ExplainPosition(why);
        return sets;
    }

    private bool SpSummonGate()
    {
        var offered = IdleCandidates(Duel.MainPhase.SpecialSummonableCards);
        couldShowExtra |= !plannerProbe && offered.Exists(candidate => candidate.Card.Location == CardLocation.Extra);
        return TakesSummon("spsummon", "spsummon", offered, Rank(offered, candidate => Outlook.SpSummonScore(candidate.Card)));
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

    /// <summary>The reason why setting a flip monster is better than the best summon, or null.</summary>
    private string? FlipSetBeatsWeakBody(Candidate summon)
    {
        var best = Duel.MainPhase.MonsterSetableCards
            .Where(card => Outlook.IsFlipMonster(card) && Outlook.ObjectionTo(new Move(MoveKind.SetMonster, card)) == null)
            .Select(card => new Candidate(card, Score: Outlook.ArrivalScore(card, 0, attackPos: false, faceUp: false)))
            .MaxBy(candidate => candidate.Score);
        if (best == null || best.Score <= summon.Score) return null;
        var why = $"set {best.Card.Label()} {Whole(best.Score)} beats weak body {summon.Card.Label()} {Whole(summon.Score)}";
        Explain("summon held: " + why);
        return why;
    }

    /// <summary>A monster that would take tributes, and still not stand upright, is better left in the hand.</summary>
    private Verdict SummonScore(ClientCard card)
    {
        var verdict = Outlook.SummonScore(card);
        var isDearSet = Outlook.TributesToSet(card) > 0 && Duel.MainPhase.MonsterSetableCards.Contains(card);
        return verdict.Score > 0 && isDearSet && SummonOrSet(card) is (true, var why) ? Verdict.Refused("tribute set: " + why) : verdict;
    }

    private (bool Sets, string Why)? PositionOfCombo(ClientCard card)
    {
        var intent = comboSummonIntent;
        comboSummonIntent = 0;
        return intent != 0 && Math.Abs(intent) == card.Id ? (intent < 0, "combo verb " + (intent < 0 ? "Set" : "Summon")) : null;
    }

    private (bool Sets, string Why) SummonOrSet(ClientCard card)
    {
        if (Rules.PositionFor(card.Id) is ("set" or "defense" or "attack" or "faceup") and var word)
            return (word is "set" or "defense", "rule position " + word);
        if (Outlook.Decides(new Move(MoveKind.Summon, card))) return (false, "the attacks win");
        if (Outlook.IsFlipMonster(card)) return (true, "flip default set");
        if (IsOnlyWall(card)) return (true, "cannot attack");

        int own = Outlook.AttackOnField(card), attack = BoardEvaluator.BestEnemyAttack(Enemy), power = BoardEvaluator.BestEnemyPower(Enemy);
        if (attack == 0 && IsBetterSet(card)) return (true, "too weak to stand upright");
        if ((own > WeakAttack || IsUsefulUpright(card)) && Outlook.KeepsPeace(Bot)) return (false, "nobody comes to attack it");
        if (Enemy.GetMonsterCount() == 0 || (own > WeakAttack && FindsOpenField())) return (false, "open field");
        if (own > WeakAttack && Outlook.IsSafeBehindOthers(card)) return (false, "the others beat what is stronger");
        if (power > 0 && own > power) return (false, $"beats {power}");
        var reach = BoardEvaluator.BestEnemyReach(Enemy);
        if (attack == 0 && (own >= reach || Outlook.HasPrey(own))) return (false, "no enemy attacker");
        if (Bot.Hand.Exists(equip => equip.Is(CardType.Equip) && own + Outlook.NamedGain(equip, card) > Math.Max(power, reach)))
            return (false, "wins with an equip spell");
        if (Outlook.ActsWhenSummoned(card)) return (false, "acts when summoned");
        if (Outlook.PartnerFor(card) is { } partner) return (false, "to join " + partner.Label());
        var walls = card.Def() > own && card.Def() >= attack;
        if (!walls && attack > 0 && own >= attack) return (false, "evaluator: attack");
        if (!walls && Outlook.IsWorthItsFall(card, Math.Max(attack, reach))) return (false, "its attack is worth its fall");
        return (true, walls ? $"walls {attack}" : $"would die in attack to {Math.Max(attack, reach)}");
    }

    /// <summary>True for a monster that has no attack, and nothing else to do upright either.</summary>
    private bool IsOnlyWall(ClientCard card) =>
        Outlook.AttackOnField(card) == 0 && (card.Def() > 0 || IsStaple(card, ExecutorType.Activate)) && !IsUsefulUpright(card);

    /// <summary>True for a weak monster that the next turn would beat, unless its attack beats another, wins the duel or goes past all others now.</summary>
    private bool IsBetterSet(ClientCard card)
    {
        var attack = Outlook.AttackOnField(card);
        if (attack > WeakAttack || IsUsefulUpright(card) || Outlook.HasPrey(attack)) return false;
        if (Outlook.IsWorthItsFall(card, BoardEvaluator.BestEnemyReach(Enemy))) return false;
        if (!Outlook.CanStillAttack || Enemy.GetMonsterCount() > Outlook.ReadyAttackers.Count) return true;
        return (card.Def() > attack || attack is > 0 and < HardlyAnyAttack) && !Outlook.Battle(with: attack).WinsUnopposed;
    }

    private bool IsUsefulUpright(ClientCard card) =>
        Outlook.Texts.Of(card.Data).AnswersAttack || Outlook.ActsWhenSummoned(card) || Outlook.PartnerFor(card) != null
        || (Outlook.Texts.Of(card.Data).RewardsSummon && Outlook.KeepsPeace(Bot));

    private Verdict MonsterSetScore(ClientCard card)
    {
        if (Outlook.ObjectionTo(new Move(MoveKind.SetMonster, card)) is { } refusal) return Verdict.Refused(refusal.Why);
        if (Rules.PositionFor(card.Id) == "set") return new(Outlook.Priority(card) + 300, "rule position set");
        if (Outlook.IsFlipMonster(card)) return new(Outlook.Priority(card) + 200, "flip effect");

        var attack = BoardEvaluator.BestEnemyAttack(Enemy);
        if (Bot.GetMonsterCount() > 0 || Outlook.AttackOnField(card) >= attack) return Verdict.Refused("no reason");
        return new(Outlook.Priority(card) + 100 + 0.05f * card.Def(), (card.Def() < attack ? "body vs " : "wall vs ") + attack);
    }
}
