using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The deck's own traps. In the turn they were set, Take-Back and Fair Swap first cost a monster.
public sealed partial class QuirlishExecutor
{
    private static readonly int[] FirstToPay =
        [QuirlishOddDie, QuirlishCandleEnd, QuirlishBeetle, QuirlishLatchkey, QuirlishQueenEggcup, QuirlishQueenInkpot, QuirlishQueenSandglass];

    private static readonly int[] EarlyRevivals =
        [QuirlishQueenInkpot, QuirlishQueenEggcup, QuirlishQueenSandglass, QuirlishOddDie, QuirlishLatchkey, QuirlishCandleEnd, QuirlishBeetle];

    private static readonly int[] LateRevivals = [QuirlishQueenSandglass, QuirlishQueenEggcup, QuirlishQueenInkpot];
    private static readonly int[] SearchOrder = [QuirlishBeetle, QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd];

    private bool IsTrapNegated => CheckSpellWillBeNegate() || CheckWhetherNegated();

    /// <summary>Finds the code of a face-up monster that comes back when it is banished; 0 if there is none.</summary>
    private int PickCard57111661CostCandidateId() => Array.Find(FirstToPay, code => Bot.HasInMonstersZone(code, faceUp: true) && !HasSpentSummon(code));

    private int PickCard20726052CostCandidateId() =>
        Array.Find([QuirlishQueenInkpot, QuirlishQueenEggcup], queen => Controls(queen) && !HasSpentSummon(queen)) is not 0 and var code
            ? code
            : PickCard57111661CostCandidateId();

    private ClientCard? FindCard20726052TargetByOrder(params int[] codes) => FirstOf(Bot.Graveyard.Concat(Bot.Banished.Where(card => card.IsFaceup())), codes);

    private ClientCard? PickCard20726052TargetExtend() => FindCard20726052TargetByOrder(Duel.Turn < 3 ? EarlyRevivals : LateRevivals);

    /// <summary>Activates the trap if the Inkpot is on the field, or the Eggcup alone, and the board is not finished.</summary>
    private bool Card20726052_MyTurn_Extend()
    {
        if (IsIdNegated || !IsOwnTurn || !IsMainPhase || CheckSpellWillBeNegate() || !HasFreeMainZone) return false;
        if (GetMMZCount() > 3 && Controls(DoormanOfTheSnug) && Bot.HasInMonstersZoneOrInGraveyard(Queens)) return false;
        return (Controls(QuirlishQueenInkpot) || (HasOneBody && Controls(QuirlishQueenEggcup))) && TakeBack(PickCard20726052TargetExtend());
    }

    /// <summary>Activates the trap to revive a queen that can act in the opponent's turn.</summary>
    private bool Card20726052_OppTurn_ReviveCard95454996_Card21848500() =>
        IsEnemyTurn && Bot.HasInSpellZone(QuirlishTakeBack) && !CheckSpellWillBeNegate() && HasFreeMainZone
        && TakeBack(FindCard20726052TargetByOrder(QuirlishQueenInkpot, QuirlishQueenSandglass));

    private bool TakeBack(ClientCard? target)
    {
        if (target == null) return false;
        if (!Card20726052SetThisTurn) AI.SelectCard(target);
        else if (ChooseCode(PickCard20726052CostCandidateId())) AI.SelectNextCard(target);
        else return false;
        return DontSelfNG();
    }

    private int PickCard94722358SearchId() => Array.Find(SearchOrder, IsInDeck);

    private bool HasQuirlishLinkFaceup() => FaceupMonsters.Exists(card => IsLink(card) && IsQuirlish(card));

    private ClientCard? PickCard94722358EnemyRemovalTarget() => GetBestEnemyCard() ?? Enemy.GetSpells().FirstOrDefault();

    /// <summary>Activates the trap if the Odd Die is alone and needs the Beetle.</summary>
    private bool Card94722358_ForCard20938824() => HasOneBody && Controls(QuirlishOddDie) && !IsTrapNegated && PrepareFairSwap() && DontSelfNG();

    /// <summary>Activates the trap with a queen on the field, against a threat or soon after the opponent has acted.</summary>
    private bool Card94722358_OppTurn_RemoveEnemyOnly()
    {
        if (!IsEnemyTurn || !HasQuirlishLinkFaceup() || IsTrapNegated) return false;
        var target = GetProblematicEnemyCardList(CardType.Trap).FirstOrDefault();
        if (target == null && !IsPreferredRemovalTiming()) return false;
        target ??= Duel.Phase == DuelPhase.Main1 && Enemy.GetMonsterCount() > 0
            ? StrongestFirst(Enemy.GetMonsters()).Find(card => card.IsFaceup())
            : PickCard94722358EnemyRemovalTarget();
        if (target == null || !PrepareFairSwap()) return false;
        AI.SelectNextCard(target);
        ConsumePreferredWindow();
        return DontSelfNG();
    }

    /// <summary>Pre-loads the cost, if there is one, and the card to search for. False if either is missing.</summary>
    private bool PrepareFairSwap()
    {
        var code = PickCard94722358SearchId();
        if (code == 0 || !Card94722358SetThisTurn) return ChooseCode(code);
        if (!ChooseCode(PickCard57111661CostCandidateId())) return false;
        AI.SelectNextCard(code);
        return true;
    }

    /// <summary>Searches when banished; otherwise negates a monster that acts or is about to.</summary>
    private bool Card93453053_Banish()
    {
        if (DescIs(1))
        {
            if (!Choose(PickCard93453053GYTargetForSearch())) return false;
            AI.SelectNextCard(Card93453053_SearchOrderForType());
            return true;
        }
        if (IsTrapNegated || PickCard93453053CostCandidate() is not { } cost || !Choose(MonsterAboutToAct() ?? ChainedMonster())) return false;
        PlaceIfInHand();
        AI.SelectNextCard(cost);
        return true;
    }

    private ClientCard? PickCard93453053GYTargetForSearch() =>
        (NSCard32061192 && !ssCard68059897ThisTurn ? InGrave(QuirlishQueenEggcup) : null) ?? InGrave(Array.FindAll(SearchOrder, IsInDeck));

    /// <summary>The pawns to search for. The banished card is always a monster, and so is the one that it fetches.</summary>
    private int[] Card93453053_SearchOrderForType() =>
        NSCard32061192 && !HoldsAny(QuirlishOddDie) ? [QuirlishOddDie, QuirlishBeetle, QuirlishLatchkey, QuirlishCandleEnd] : SearchOrder;

    private ClientCard? PickCard93453053CostCandidate() =>
        FirstOf(Bot.Hand, QuirlishOddDie, QuirlishCandleEnd, QuirlishLatchkey, QuirlishBeetle)
        ?? Bot.GetMonsters().Where(card => IsQuirlish(card) && !card.IsCode(Queens)).MinBy(card => (IsLink(card), card.Attack));
}
