using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// From an empty field to two pawns and a trap, and the way back from banishment.
public sealed partial class QuirlishExecutor
{
    /// <summary>A banished pawn or queen is not brought back at this many life points or fewer.</summary>
    private const int PawnLifeFloor = 300, QueenLifeFloor = 900;

    private int CountMainMonsters() => MainZoneCount;
    private bool HasFreeMainZone => CountMainMonsters() < 5;
    private bool HasTwoMonsters() => Bot.GetMonsterCount() > 1;
    private bool HasLatchkeyAndOddDie() => Controls(QuirlishLatchkey) && Controls(QuirlishOddDie);
    private bool CanContinueOpening() => !enemyUsedKnockThatNobodyMade && !HasTwoMonsters() && HasFreeMainZone;
    private bool HoldsBeetle() => Bot.HasInHand(QuirlishBeetle);
    private bool HasBoard() => Bot.HasInHandOrInSpellZone(QuirlishBoard);
    private bool ShouldSearchBoard() => !usedBoard && !HasBoard() && IsInDeck(QuirlishBoard);
    private bool CanBoardSummon(int code) => IsInDeck(code) || Bot.HasInHandOrInGraveyard(code);

    private bool CanOpen() =>
        CanContinueOpening() && !enemyUsedMothAtTheWindow && !enemyUsedOwletCountingVisitors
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
    private bool QuirlishLatchkeySummon() => Mark(ref summonedLatchkey, Mark(ref usedNormalSummon, CanOpen() && !usedNormalSummon));

    /// <summary>Summons the Odd Die, the second best opening.</summary>
    private bool QuirlishOddDieSummon() => Mark(ref usedNormalSummon, CanOpen() && !usedNormalSummon && !HoldsAny(QuirlishLatchkey));

    /// <summary>Summons a Candle-End if the hand has another one for it to banish.</summary>
    private bool QuirlishCandleEndSummonFirst() =>
        Mark(ref usedNormalSummon, LacksOpener && !HoldsAny(PutByInTheTeaCaddy) && Bot.Hand.GetCardCount(QuirlishCandleEnd) >= 2);

    /// <summary>Summons the Candle-End if the hand has only the Beetle to go on with.</summary>
    private bool QuirlishCandleEndSummon() => Mark(ref usedNormalSummon, LacksOpener && !HoldsAny(AskTheWayToTheFair, PutByInTheTeaCaddy) && HoldsBeetle());

    /// <summary>Summons a Beetle if the hand has no better opening, but a second Beetle.</summary>
    private bool QuirlishBeetleSummon() => LacksStarter && !HoldsAny(AskTheWayToTheFair) && Bot.Hand.GetCardCount(QuirlishBeetle) >= 2;

    /// <summary>Summons the Potboy if the hand has neither a better opening nor a Beetle.</summary>
    private bool PotboyKeepingScoreSummonFirst() => LacksStarter && !HoldsAny(AskTheWayToTheFair, QuirlishBeetle);

    /// <summary>Summons the Potboy if the hand has no better opening. He fetches a pawn for the Beetle.</summary>
    private bool PotboyKeepingScoreSummon() => Mark(ref summonedPotboy, LacksStarter && !HoldsAny(AskTheWayToTheFair));

    /// <summary>Summons any monster if the hand has no better opening, as material for the Link Monster that the Potboy needs.</summary>
    private bool HandTrapSummon() => Mark(ref summonedHandTrap, Mark(ref usedNormalSummon, LacksStarter && HoldsAny(PotboyKeepingScore)));

    /// <summary>Banishes a pawn that opens the combination from the deck, if the hand has none.</summary>
    private bool PutByInTheTeaCaddyEffect()
    {
        if (WouldSpellBeNegated() || enemyUsedKnockThatNobodyMade || HoldsAny(QuirlishLatchkey, QuirlishOddDie)) return false;
        var code = Array.Find([QuirlishLatchkey, QuirlishOddDie], pawn => !Controls(pawn) && CanCallFromDeck(pawn));
        if (code == 0 && summonedEggcup && !candleEndReturned) code = QuirlishCandleEnd;
        if (!ChooseCode(code)) return false;
        PlaceIfInHand();
        return startedWithTeaCaddy = true;
    }

    private bool CanCallFromDeck(int pawn) => IsInDeck(pawn) && WouldReturn(pawn);

    /// <summary>Searches for the Board if it is neither used nor at hand.</summary>
    private bool AskTheWayToTheFairEffect()
    {
        if (IsIdNegated || WouldSpellBeNegated() || usedBoard || HasBoard()) return false;
        PlaceIfInHand();
        return ChooseCode(QuirlishBoard);
    }

    /// <summary>Activates the Board on an empty field to summon the first pawn.</summary>
    private bool QuirlishBoardEffectOnEmptyField()
    {
        if (enemyUsedKnockThatNobodyMade || Bot.GetMonsterCount() > 0 || hasOpened) return false;
        if (!ChooseCode(Array.Find([QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd], CanBoardSummon))) return false;
        AI.SelectYesNo(true);
        return usedBoard = startedWithBoard = true;
    }

    /// <summary>Activates the Board after the Eggcup's search. It summons one more pawn, once a duel.</summary>
    private bool QuirlishBoardEffectAfterSearch()
    {
        if (!eggcupHasSearched || !HasBoard() || usedBoardForPawn) return false;
        var code = IsInDeck(QuirlishTouchMove) && (summonedHandTrap || summonedLatchkey) ? QuirlishTouchMove : PickPawnForBoard();
        usedBoardForPawn = HasFreeMainZone && !enemyUsedKnockThatNobodyMade && ChooseCode(code);
        AI.SelectYesNo(usedBoardForPawn);
        return true;
    }

    private int PickPawnForBoard() => Array.Find(Pawns, pawn => WouldReturn(pawn) && CanBoardSummon(pawn));

    private bool IsWorkingOnField => IsUsableFrom(CardLocation.MonsterZone) && !DefaultCheckWhetherCardIsNegated(Card);

    /// <summary>The Latchkey summons the Beetle when alone, or another pawn if a spell has opened the combination.</summary>
    private bool QuirlishLatchkeyEffectFirst()
    {
        if (!IsWorkingOnField || !CanContinueOpening()) return false;
        if (!startedWithTeaCaddy && !startedWithBoard && IsInDeck(QuirlishBeetle)) return ChooseCode(QuirlishBeetle);
        return ChooseCode(IsInDeck(QuirlishOddDie) ? QuirlishOddDie : QuirlishCandleEnd);
    }

    /// <summary>The Latchkey later summons a pawn that can still come back.</summary>
    private bool QuirlishLatchkeyEffect() =>
        IsWorkingOnField && !enemyUsedKnockThatNobodyMade && HasFreeMainZone
            && ChooseCode(Array.Find([QuirlishOddDie, QuirlishCandleEnd], CanCallFromDeck));

    /// <summary>Activates the Odd Die if the wanted trap is in the deck.</summary>
    private bool QuirlishOddDieEffect()
    {
        var code = PickTrapToSet();
        if (!IsWorkingOnField || !ChooseCode(code)) return false;
        NoteTrapSet(code);
        SelectSafeSpellZone();
        hasOpened |= HasLatchkeyAndOddDie();
        return true;
    }

    private int PickTrapToSet()
    {
        var wantsRevival = HasLatchkeyAndOddDie() || Controls(QuirlishQueenEggcup) || Bot.HasInGraveyardOrInBanished(QuirlishQueenEggcup)
            || (HoldsBeetle() && !beetleReturned && !oddDieReturned) || summonedPotboy;
        var code = IsOwnTurn && wantsRevival ? QuirlishTakeBack : QuirlishFairSwap;
        return IsInDeck(code) ? code : 0;
    }

    private bool PawnCanReturn => IsUsableFrom(CardLocation.Removed) && !enemyUsedKnockThatNobodyMade && Bot.LifePoints > PawnLifeFloor;
    private bool QueenCanReturn => IsUsableFrom(CardLocation.Removed) && HasFreeMainZone && Bot.LifePoints > QueenLifeFloor;

    private bool QuirlishLatchkeyEffectToReturn() => Mark(ref latchkeyReturned, PawnCanReturn);
    private bool QuirlishOddDieEffectToReturn() => Mark(ref oddDieReturned, PawnCanReturn);
    private bool QuirlishCandleEndEffectToReturn() => Mark(ref candleEndReturned, PawnCanReturn);

    /// <summary>Returns the banished Beetle to the hand.</summary>
    private bool QuirlishBeetleEffectToReturn() =>
        Mark(ref beetleReturned, IsUsableFrom(CardLocation.Removed) && Choose(FirstOf(GetBanishedQuirlish(), QuirlishBeetle)));

    /// <summary>Summons the banished Eggcup, who then banishes a pawn from the deck if it can follow her.</summary>
    private bool QuirlishQueenEggcupEffectToReturn()
    {
        if (!QueenCanReturn) return false;
        AI.SelectYesNo(ChooseCode(Array.Find([QuirlishCandleEnd, QuirlishBeetle, QuirlishOddDie, QuirlishLatchkey], CanCallFromDeck)));
        return isEggcupReturning = eggcupReturned = true;
    }

    /// <summary>Draws with the Candle-End if the hand has a card to spare.</summary>
    private bool QuirlishCandleEndEffect()
    {
        if (!IsUsableFrom(CardLocation.MonsterZone) || WouldBeNegated()) return false;
        return Choose(FirstOf(Bot.Hand, QuirlishTouchMove) ?? Bot.Hand.Find(IsSparePawn) ?? Duplicates(Bot.Hand.Where(IsSpareCopy)).FirstOrDefault());
    }

    private bool IsSparePawn(ClientCard card) =>
        card.IsCode(QuirlishCandleEnd) || (card.IsCode(QuirlishOddDie) && summonedLatchkey) || (card.IsCode(Pawns) && !WouldReturn(card.Id));

    private static bool IsSpareCopy(ClientCard card) => card.IsCode(QuirlishCandleEnd, QuirlishOddDie, QuirlishBeetle, QuirlishBoard);

    private static IEnumerable<ClientCard> Duplicates(IEnumerable<ClientCard> cards) =>
        cards.GroupBy(card => card.Id).Where(copies => copies.Count() > 1).SelectMany(copies => copies);
}
