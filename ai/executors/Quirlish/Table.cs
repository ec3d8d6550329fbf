using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Banishes its own pawns and queens, which come straight back, and uses the extra monsters for a fixed series of Link Summons. Each step sets a flag that the
/// next one tests, so the order of the rows matters.
/// </summary>
[Deck("Quirlish", "AI_Quirlish")]
public sealed partial class QuirlishExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int QuirlishLatchkey = 32061192;
        public const int QuirlishOddDie = 69272449;
        public const int QuirlishCandleEnd = 96676583;
        public const int QuirlishBeetle = 20938824;
        public const int PotboyKeepingScore = 30118811;
        public const int OnlookerWhoKnowsBetter = 3723262;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;
        public const int KnockThatNobodyMade = 34267821;
        public const int StoneThatFellOnTheFair = 27204311;

        public const int QuirlishBoard = 68337209;
        public const int AskTheWayToTheFair = 73628505;
        public const int PutByInTheTeaCaddy = 75500286;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int QuirlishTakeBack = 20726052;
        public const int QuirlishFairSwap = 94722358;
        public const int QuirlishTouchMove = 93453053;
        public const int AFingerOnTheLips = 10045474;
        public const int NotInThisParish = 40366667;

        public const int QuirlishQueenEggcup = 68059897;
        public const int QuirlishQueenInkpot = 95454996;
        public const int QuirlishQueenSandglass = 21848500;
        public const int MouseThatKnowsTheTrap = 24842059;
        public const int HareInTheHearth = 60303245;
        public const int SpiderInTheLedger = 98978921;
        public const int CatUnderTheSettle = 30342076;
        public const int HandDownTheCushions = 59859086;
        public const int BellForThePotboy = 52698008;
        public const int NightPorterOfTheHalt = 29301450;
        public const int LostPropertyCart = 46947713;
        public const int DoormanOfTheSnug = 5043010;
        public const int LocksmithWithTheLastKey = 86066372;
        public const int ShepherdessOfHush = 4280258;
        public const int LandlordCallingTime = 39138610;

        // Cards of the opponent.
        public const int OwletCountingVisitors = 42141493;
        public const int FairSharesAtClosingTime = 15693423;
    }

    public QuirlishExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, QuirlishTakeBack, SpellSetCheck);
        AddExecutor(ExecutorType.SpellSet, QuirlishFairSwap, SpellSetCheck);

        // Responses and quick effects.
        AddExecutor(ExecutorType.Activate, LocksmithWithTheLastKey, LocksmithWithTheLastKeyOnSummonAtkUp);
        AddExecutor(ExecutorType.Activate, LocksmithWithTheLastKey, LocksmithWithTheLastKeyDestroyIgnition);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, ShepherdessOfHush, DontSelfNG);
        AddExecutor(ExecutorType.Activate, NotInThisParish, DontSelfNG);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, LandlordCallingTimeNegateBanish);
        AddExecutor(ExecutorType.Activate, DoormanOfTheSnug, DoormanOfTheSnugBounceOnOppSummon);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, QuirlishFairSwapOppTurnRemoveEnemyOnly);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, QuirlishQueenSandglassQuickReturnBanishedAndBanishField);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, QuirlishTakeBackOppTurnReviveQuirlishQueenInkpotQuirlishQueenSandglass);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, ActivateNightPorterOfTheHalt);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, QuirlishQueenEggcupSpSummonFromBanished);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, QuirlishQueenSandglassOnBanishedSpecialSummon);
        AddExecutor(ExecutorType.Activate, QuirlishTouchMove, QuirlishTouchMoveBanish);

        // The Normal Summon, and what the pawns do.
        AddExecutor(ExecutorType.Summon, QuirlishLatchkey, Step1QuirlishLatchkeyNormalSummon);
        AddExecutor(ExecutorType.Summon, QuirlishOddDie, Step1QuirlishOddDieNormalSummon);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, TwoQuirlishCandleEndNormalSummon);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, EmergencyNormalQuirlishCandleEnd);
        AddExecutor(ExecutorType.Summon, QuirlishBeetle, NSQuirlishBeetle);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, NSPotboyKeepingScoreL);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, NSPotboyKeepingScore);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeySpSummonFromBanished);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeyForQuirlishBeetle);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeyBanishAnytime);
        AddExecutor(ExecutorType.Activate, QuirlishOddDie, Step1QuirlishOddDieSpSummonFromBanished);
        AddExecutor(ExecutorType.Activate, QuirlishOddDie, Step1QuirlishOddDieSetTrapOnSummon);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, Step1QuirlishBeetleFromHand);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, returnFromBanish);

        // The main combination.
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapQuirlishBeetleLine);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, Step1SpSummonCatUnderTheSettle);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, Step2NLinkSummonQuirlishQueenEggcup);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, Step2LinkSummonQuirlishQueenEggcup);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, Step2QuirlishQueenEggcupSearch);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, AnyDraw);
        AddExecutor(ExecutorType.SpSummon, ShepherdessOfHush, LinkShepherdessOfHush);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, Step2NQuirlishQueenEggcupToBellForThePotboy);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, StepSummonCatUnderTheSettleToBellForThePotboy);
        AddExecutor(ExecutorType.Activate, BellForThePotboy, BellForThePotboySearchTuner);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, StepHandDownTheCushionsToQuirlishQueenInkpot);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions, Step2NHandDownTheCushionsReviveP);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, Flow3PotboyKeepingScoreAfterMakeIt3);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, OneBodyPotboyKeepingScoreSearchOnlookerWhoKnowsBetter);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, Step2NLinkSummonQuirlishQueenInkpot);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QuirlishQueenInkpotOnSummonBanishGY);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, QuirlishTakeBackMyTurnExtend);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QuirlishQueenInkpotSetQuirlishTrap);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, Step2FallbackOnlookerWhoKnowsBetterAfterHandDownTheCushionsNegated);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, Step2FallbackPotboyKeepingScoreAfterHandDownTheCushionsNegated);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, Flow3OnlookerWhoKnowsBetterAfterMakeIt3);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QuirlishQueenInkpotOnBanishedSelfSS);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, ssFromHandQuirlishBeetle);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenSandglass, StepLinkSummonQuirlishQueenSandglass);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, Flow3LinkLandlordCallingTime);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, LandlordCallingTimeOnSummonTrigger);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, QuirlishFairSwapForQuirlishBeetle);
        AddExecutor(ExecutorType.SpSummon, DoormanOfTheSnug, Flow3LinkDoormanOfTheSnug);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, StepBellForThePotboyPlusOneToQuirlishQueenInkpot);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, QuirlishCandleEndSpSummonFromBanished);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, StepQuirlishQueenEggcupToBellForThePotboy);
        AddExecutor(ExecutorType.Activate, QuirlishBoard, Flow3QuirlishBoardAvailableSSAnyPawn);
        AddExecutor(ExecutorType.Activate, CatUnderTheSettle, CatUnderTheSettleReviveFromGY);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, SummonLostPropertyCart);
        AddExecutor(ExecutorType.Activate, LostPropertyCart, LostPropertyCartReviveLink3OrLower);

        // Openings without a pawn in the hand.
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, AskTheWayToTheFairGrabQuirlishBoard);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PutByInTheTeaCaddyStartPiece);
        AddExecutor(ExecutorType.Activate, QuirlishBoard, QuirlishBoardActivateStarter);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, StepHandDownTheCushionsToQuirlishQueenEggcup);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions, Step2HandDownTheCushionsReviveP);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger);

        // Combinations that begin with a single monster.
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, Emergency_NS);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, Emergency_NS);
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, OneBodyLink1MouseThatKnowsTheTrap);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, OneBodyLink1HareInTheHearth);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, OneBodyPotboyKeepingScoreSpSummon);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, OneBodyPotboyKeepingScoreSearchOnlookerWhoKnowsBetter);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, OneBodyOnlookerWhoKnowsBetterSpSummon);

        // The remaining link summons.
        AddExecutor(ExecutorType.SpSummon, LocksmithWithTheLastKey, Flow3LinkLocksmithWithTheLastKey);
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, T3Allow);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, T3Allow);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, EmerLostPropertyCart);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, EmerLandlordCallingTime);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, EmerLandlordCallingTime2);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, SummonNightPorterOfTheHaltFast);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, NightPorterOfTheHaltEmer);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
