using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// From an empty field to two pawns and a trap, and the way back from banishment.
public sealed partial class QuirlishExecutor
{
    /// <summary>A banished pawn or queen is not brought back at this many life points or fewer.</summary>
    private const int PawnLifeFloor = 300, QueenLifeFloor = 900;

    private int GetMMZCount() => MainZoneCount;
    private bool HasFreeMainZone => GetMMZCount() < 5;
    private bool HaveTwoBodies() => Bot.GetMonsterCount() > 1;
    private bool Step1Complete() => Controls(QuirlishLatchkey) && Controls(QuirlishOddDie);
    private bool CanContinueStep1() => !enemyActivateKnockThatNobodyMade && !HaveTwoBodies() && HasFreeMainZone;
    private bool HaveQuirlishBeetleInHand() => Bot.HasInHand(QuirlishBeetle);
    private bool HaveQuirlishBoard() => Bot.HasInHandOrInSpellZone(QuirlishBoard);
    private bool ShouldSearchQuirlishBoard() => !ActiveQuirlishBoard && !HaveQuirlishBoard() && IsInDeck(QuirlishBoard);
    private bool ExistsForQuirlishBoard(int code) => IsInDeck(code) || Bot.HasInHandOrInGraveyard(code);

    private bool CanStartStep1() =>
        CanContinueStep1() && !enemyActivateMothAtTheWindow && !enemyActivateOwletCountingVisitors
        && HoldsAny(QuirlishLatchkey, QuirlishOddDie, PutByInTheTeaCaddy, AskTheWayToTheFair, QuirlishBoard);

    /// <summary>True if the field is empty and the hand has no card that opens the combination by itself.</summary>
    private bool LacksOpener => Bot.GetMonsterCount() == 0 && !usedNormalSummon && !HoldsAny(QuirlishLatchkey, QuirlishOddDie, QuirlishBoard);

    private bool LacksStarter => LacksOpener && !HoldsAny(QuirlishCandleEnd, PutByInTheTeaCaddy);

    /// <summary>Returns the condition, and sets the flag if it holds.</summary>
    private static bool Mark(ref bool flag, bool condition)
    {
        flag |= condition;
        return condition;
    }

    /// <summary>Pre-loads a card by its code. False for 0.</summary>
    private bool ChooseCode(int code)
    {
        if (code != 0) AI.SelectCard(code);
        return code != 0;
    }

    /// <summary>Summons the Latchkey, the best opening.</summary>
    private bool Step1QuirlishLatchkeyNormalSummon() => Mark(ref NSQuirlishLatchkey, Mark(ref usedNormalSummon, CanStartStep1() && !usedNormalSummon));

    /// <summary>Summons the Odd Die, the second best opening.</summary>
    private bool Step1QuirlishOddDieNormalSummon() => Mark(ref usedNormalSummon, CanStartStep1() && !usedNormalSummon && !HoldsAny(QuirlishLatchkey));

    /// <summary>Summons a Candle-End if the hand has another one for it to banish.</summary>
    private bool TwoQuirlishCandleEndNormalSummon() =>
        Mark(ref usedNormalSummon, LacksOpener && !HoldsAny(PutByInTheTeaCaddy) && Bot.Hand.GetCardCount(QuirlishCandleEnd) >= 2);

    /// <summary>Summons the Candle-End if the hand has only the Beetle to go on with.</summary>
    private bool EmergencyNormalQuirlishCandleEnd() =>
        Mark(ref usedNormalSummon, LacksOpener && !HoldsAny(AskTheWayToTheFair, PutByInTheTeaCaddy) && HaveQuirlishBeetleInHand());

    /// <summary>Summons a Beetle if the hand has no better opening, but a second Beetle.</summary>
    private bool NSQuirlishBeetle() => LacksStarter && !HoldsAny(AskTheWayToTheFair) && Bot.Hand.GetCardCount(QuirlishBeetle) >= 2;

    /// <summary>Summons the Potboy if the hand has neither a better opening nor a Beetle.</summary>
    private bool NSPotboyKeepingScoreL() => LacksStarter && !HoldsAny(AskTheWayToTheFair, QuirlishBeetle);

    /// <summary>Summons the Potboy if the hand has no better opening. He fetches a pawn for the Beetle.</summary>
    private bool NSPotboyKeepingScore() => Mark(ref nsPotboyKeepingScorePlan, LacksStarter && !HoldsAny(AskTheWayToTheFair));

    /// <summary>Summons any monster if the hand has no better opening, as material for the Link Monster that the Potboy needs.</summary>
    private bool Emergency_NS() => Mark(ref nsplan, Mark(ref usedNormalSummon, LacksStarter && HoldsAny(PotboyKeepingScore)));

    /// <summary>Banishes a pawn that opens the combination from the deck, if the hand has none.</summary>
    private bool PutByInTheTeaCaddyStartPiece()
    {
        if (CheckSpellWillBeNegate() || enemyActivateKnockThatNobodyMade || HoldsAny(QuirlishLatchkey, QuirlishOddDie)) return false;
        var code = Array.Find([QuirlishLatchkey, QuirlishOddDie], pawn => !Controls(pawn) && CanCallFromDeck(pawn));
        if (code == 0 && madeIt3 && !spSummonQuirlishCandleEnd) code = QuirlishCandleEnd;
        if (!ChooseCode(code)) return false;
        PlaceIfInHand();
        return PutByInTheTeaCaddyStart = true;
    }

    private bool CanCallFromDeck(int pawn) => IsInDeck(pawn) && HasSelfSSAvailable(pawn);

    /// <summary>Searches for the Board if it is neither used nor at hand.</summary>
    private bool AskTheWayToTheFairGrabQuirlishBoard()
    {
        if (IsIdNegated || CheckSpellWillBeNegate() || ActiveQuirlishBoard || HaveQuirlishBoard()) return false;
        PlaceIfInHand();
        return ChooseCode(QuirlishBoard);
    }

    /// <summary>Activates the Board on an empty field to summon the first pawn.</summary>
    private bool QuirlishBoardActivateStarter()
    {
        if (enemyActivateKnockThatNobodyMade || Bot.GetMonsterCount() > 0 || step1Done) return false;
        if (!ChooseCode(Array.Find([QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd], ExistsForQuirlishBoard))) return false;
        AI.SelectYesNo(true);
        return ActiveQuirlishBoard = QuirlishBoardStart = true;
    }

    /// <summary>Activates the Board after the Eggcup's search. It summons one more pawn, once a duel.</summary>
    private bool Flow3QuirlishBoardAvailableSSAnyPawn()
    {
        if (!step2Done || !HaveQuirlishBoard() || resultSuccessFlag) return false;
        var code = IsInDeck(QuirlishTouchMove) && (nsplan || NSQuirlishLatchkey) ? QuirlishTouchMove : PickQuirlishBoardPawnQuirlishLatchkeyFirst();
        resultSuccessFlag = HasFreeMainZone && !enemyActivateKnockThatNobodyMade && ChooseCode(code);
        AI.SelectYesNo(resultSuccessFlag);
        return true;
    }

    private int PickQuirlishBoardPawnQuirlishLatchkeyFirst() => Array.Find(Pawns, pawn => HasSelfSSAvailable(pawn) && ExistsForQuirlishBoard(pawn));

    private bool IsWorkingOnField => IsUsableFrom(CardLocation.MonsterZone) && !DefaultCheckWhetherCardIsNegated(Card);

    /// <summary>The Latchkey summons the Beetle when alone, or another pawn if a spell has opened the combination.</summary>
    private bool QuirlishLatchkeyForQuirlishBeetle()
    {
        if (!IsWorkingOnField || !CanContinueStep1()) return false;
        if (!PutByInTheTeaCaddyStart && !QuirlishBoardStart && IsInDeck(QuirlishBeetle)) return ChooseCode(QuirlishBeetle);
        return ChooseCode(IsInDeck(QuirlishOddDie) ? QuirlishOddDie : QuirlishCandleEnd);
    }

    /// <summary>The Latchkey later summons a pawn that can still come back.</summary>
    private bool QuirlishLatchkeyBanishAnytime() =>
        IsWorkingOnField && !enemyActivateKnockThatNobodyMade && HasFreeMainZone
            && ChooseCode(Array.Find([QuirlishOddDie, QuirlishCandleEnd], CanCallFromDeck));

    /// <summary>Activates the Odd Die if the wanted trap is in the deck.</summary>
    private bool Step1QuirlishOddDieSetTrapOnSummon()
    {
        var code = PickQuirlishTrapToSet();
        if (!IsWorkingOnField || !ChooseCode(code)) return false;
        NoteTrapSet(code);
        SelectSafeSTZoneAwayFromAFingerOnTheLips();
        step1Done |= Step1Complete();
        return true;
    }

    private int PickQuirlishTrapToSet()
    {
        var wantsRevival = Step1Complete() || Controls(QuirlishQueenEggcup) || Bot.HasInGraveyardOrInBanished(QuirlishQueenEggcup)
            || (HaveQuirlishBeetleInHand() && !ActiveQuirlishBeetle && !spSummonQuirlishOddDie) || nsPotboyKeepingScorePlan;
        var code = IsOwnTurn && wantsRevival ? QuirlishTakeBack : QuirlishFairSwap;
        return IsInDeck(code) ? code : 0;
    }

    private bool PawnCanReturn => IsUsableFrom(CardLocation.Removed) && !enemyActivateKnockThatNobodyMade && Bot.LifePoints > PawnLifeFloor;
    private bool QueenCanReturn => IsUsableFrom(CardLocation.Removed) && HasFreeMainZone && Bot.LifePoints > QueenLifeFloor;

    private bool QuirlishLatchkeySpSummonFromBanished() => Mark(ref spSummonQuirlishLatchkey, PawnCanReturn);
    private bool Step1QuirlishOddDieSpSummonFromBanished() => Mark(ref spSummonQuirlishOddDie, PawnCanReturn);
    private bool QuirlishCandleEndSpSummonFromBanished() => Mark(ref spSummonQuirlishCandleEnd, PawnCanReturn);

    /// <summary>Returns the banished Beetle to the hand.</summary>
    private bool returnFromBanish() =>
        Mark(ref ActiveQuirlishBeetle, IsUsableFrom(CardLocation.Removed) && Choose(FirstOf(GetBanishedQuirlish(), QuirlishBeetle)));

    /// <summary>Summons the banished Eggcup, who then banishes a pawn from the deck if it can follow her.</summary>
    private bool QuirlishQueenEggcupSpSummonFromBanished()
    {
        if (!QueenCanReturn) return false;
        AI.SelectYesNo(ChooseCode(Array.Find([QuirlishCandleEnd, QuirlishBeetle, QuirlishOddDie, QuirlishLatchkey], CanCallFromDeck)));
        return quirlishQueenEggcupSelfSSPlacing = spSummonQuirlishQueenEggcupThisTurn = true;
    }

    /// <summary>Draws with the Candle-End if the hand has a card to spare.</summary>
    private bool AnyDraw()
    {
        if (!IsUsableFrom(CardLocation.MonsterZone) || CheckWhetherNegated()) return false;
        return Choose(FirstOf(Bot.Hand, QuirlishTouchMove) ?? Bot.Hand.Find(IsQuirlishCost) ?? Duplicates(Bot.Hand.Where(IsQuirlishCost2)).FirstOrDefault());
    }

    private bool IsQuirlishCost(ClientCard card) =>
        card.IsCode(QuirlishCandleEnd) || (card.IsCode(QuirlishOddDie) && NSQuirlishLatchkey) || (card.IsCode(Pawns) && !HasSelfSSAvailable(card.Id));

    private static bool IsQuirlishCost2(ClientCard card) => card.IsCode(QuirlishCandleEnd, QuirlishOddDie, QuirlishBeetle, QuirlishBoard);

    private static IEnumerable<ClientCard> Duplicates(IEnumerable<ClientCard> cards) =>
        cards.GroupBy(card => card.Id).Where(copies => copies.Count() > 1).SelectMany(copies => copies);
}
