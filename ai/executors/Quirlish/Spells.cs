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

    private bool IsTrapNegated => WouldSpellBeNegated() || WouldBeNegated();

    /// <summary>Finds the code of a face-up monster that comes back when it is banished; 0 if there is none.</summary>
    private int PickSparePieceCost() => Array.Find(FirstToPay, code => Bot.HasInMonstersZone(code, faceUp: true) && !HasSpentSummon(code));

    private int PickTakeBackCost() =>
        Array.Find([QuirlishQueenInkpot, QuirlishQueenEggcup], queen => Controls(queen) && !HasSpentSummon(queen)) is not 0 and var code
            ? code
            : PickSparePieceCost();

    private ClientCard? FindTakeBackTarget(params int[] codes) => FirstOf(Bot.Graveyard.Concat(Bot.Banished.Where(card => card.IsFaceup())), codes);

    private ClientCard? PickTakeBackTarget() => FindTakeBackTarget(Duel.Turn < 3 ? EarlyRevivals : LateRevivals);

    /// <summary>Activates the trap if the Inkpot is on the field, or the Eggcup alone, and the board is not finished.</summary>
    private bool QuirlishTakeBackEffectInOwnTurn()
    {
        if (IsIdNegated || !IsOwnTurn || !IsMainPhase || WouldSpellBeNegated() || !HasFreeMainZone) return false;
        if (CountMainMonsters() > 3 && Controls(DoormanOfTheSnug) && Bot.HasInMonstersZoneOrInGraveyard(Queens)) return false;
        return (Controls(QuirlishQueenInkpot) || (HasOneMonster && Controls(QuirlishQueenEggcup))) && TakeBack(PickTakeBackTarget());
    }

    /// <summary>Activates the trap to revive a queen that can act in the opponent's turn.</summary>
    private bool QuirlishTakeBackEffectInEnemyTurn() =>
        IsEnemyTurn && Bot.HasInSpellZone(QuirlishTakeBack) && !WouldSpellBeNegated() && HasFreeMainZone
        && TakeBack(FindTakeBackTarget(QuirlishQueenInkpot, QuirlishQueenSandglass));

    private bool TakeBack(ClientCard? target)
    {
        if (target == null) return false;
        if (!setTakeBack) AI.SelectCard(target);
        else if (ChooseCode(PickTakeBackCost())) AI.SelectNextCard(target);
        else return false;
        return NotAgainstOwnEffect();
    }

    private int PickFairSwapSearch() => Array.Find(SearchOrder, IsInDeck);

    private bool HasQuirlishLinkFaceup() => FaceupMonsters.Exists(card => IsLink(card) && IsQuirlish(card));

    private ClientCard? PickFairSwapTarget() => GetBestEnemyCard() ?? Enemy.GetSpells().FirstOrDefault();

    /// <summary>Activates the trap if the Odd Die is alone and needs the Beetle.</summary>
    private bool QuirlishFairSwapEffectForBeetle() => HasOneMonster && Controls(QuirlishOddDie) && !IsTrapNegated && PrepareFairSwap() && NotAgainstOwnEffect();

    /// <summary>Activates the trap with a queen on the field, against a threat or soon after the opponent has acted.</summary>
    private bool QuirlishFairSwapEffectInEnemyTurn()
    {
        if (!IsEnemyTurn || !HasQuirlishLinkFaceup() || IsTrapNegated) return false;
        var target = GetProblematicEnemyCardList(CardType.Trap).FirstOrDefault();
        if (target == null && !IsPreferredRemovalTiming()) return false;
        target ??= Duel.Phase == DuelPhase.Main1 && Enemy.GetMonsterCount() > 0
            ? StrongestFirst(Enemy.GetMonsters()).Find(card => card.IsFaceup())
            : PickFairSwapTarget();
        if (target == null || !PrepareFairSwap()) return false;
        AI.SelectNextCard(target);
        ConsumePreferredWindow();
        return NotAgainstOwnEffect();
    }

    /// <summary>Pre-loads the cost, if there is one, and the card to search for. False if either is missing.</summary>
    private bool PrepareFairSwap()
    {
        var code = PickFairSwapSearch();
        if (code == 0 || !setFairSwap) return ChooseCode(code);
        if (!ChooseCode(PickSparePieceCost())) return false;
        AI.SelectNextCard(code);
        return true;
    }

    /// <summary>Searches when banished; otherwise negates a monster that acts or is about to.</summary>
    private bool QuirlishTouchMoveEffect()
    {
        if (MayBeEffect(1))
        {
            if (!Choose(PickTouchMoveTarget())) return false;
            AI.SelectNextCard(TouchMoveSearchOrder());
            return true;
        }
        if (IsTrapNegated || PickTouchMoveCost() is not { } cost || !Choose(MonsterAboutToAct() ?? ChainedMonster())) return false;
        PlaceIfInHand();
        AI.SelectNextCard(cost);
        return true;
    }

    private ClientCard? PickTouchMoveTarget() =>
        (summonedLatchkey && !eggcupReturned ? InGrave(QuirlishQueenEggcup) : null) ?? InGrave(Array.FindAll(SearchOrder, IsInDeck));

    /// <summary>The pawns to search for. The banished card is always a monster, and so is the one that it fetches.</summary>
    private int[] TouchMoveSearchOrder() =>
        summonedLatchkey && !HoldsAny(QuirlishOddDie) ? [QuirlishOddDie, QuirlishBeetle, QuirlishLatchkey, QuirlishCandleEnd] : SearchOrder;

    private ClientCard? PickTouchMoveCost() =>
        FirstOf(Bot.Hand, QuirlishOddDie, QuirlishCandleEnd, QuirlishLatchkey, QuirlishBeetle)
        ?? Bot.GetMonsters().Where(card => IsQuirlish(card) && !card.IsCode(Queens)).MinBy(card => (IsLink(card), card.Attack));
}
