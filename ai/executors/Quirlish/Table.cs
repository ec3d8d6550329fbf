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
        AddExecutor(ExecutorType.SpellSet, QuirlishTakeBack, SpellSet);
        AddExecutor(ExecutorType.SpellSet, QuirlishFairSwap, SpellSet);

        // Responses and quick effects.
        AddExecutor(ExecutorType.Activate, LocksmithWithTheLastKey, LocksmithWithTheLastKeyEffectFirst);
        AddExecutor(ExecutorType.Activate, LocksmithWithTheLastKey, LocksmithWithTheLastKeyEffectToDestroy);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, ShepherdessOfHush, NotAgainstOwnEffect);
        AddExecutor(ExecutorType.Activate, NotInThisParish, NotAgainstOwnEffect);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, LandlordCallingTimeEffectToNegate);
        AddExecutor(ExecutorType.Activate, DoormanOfTheSnug, DoormanOfTheSnugEffect);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, QuirlishFairSwapEffectInEnemyTurn);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, QuirlishQueenSandglassEffectToBanish);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, QuirlishTakeBackEffectInEnemyTurn);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, NightPorterOfTheHaltEffect);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, QuirlishQueenEggcupEffectToReturn);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, QuirlishQueenSandglassEffectToReturn);
        AddExecutor(ExecutorType.Activate, QuirlishTouchMove, QuirlishTouchMoveEffect);

        // The Normal Summon, and what the pawns do.
        AddExecutor(ExecutorType.Summon, QuirlishLatchkey, QuirlishLatchkeySummon);
        AddExecutor(ExecutorType.Summon, QuirlishOddDie, QuirlishOddDieSummon);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, QuirlishCandleEndSummonFirst);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, QuirlishCandleEndSummon);
        AddExecutor(ExecutorType.Summon, QuirlishBeetle, QuirlishBeetleSummon);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, PotboyKeepingScoreSummonFirst);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, PotboyKeepingScoreSummon);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeyEffectToReturn);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeyEffectFirst);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, QuirlishLatchkeyEffect);
        AddExecutor(ExecutorType.Activate, QuirlishOddDie, QuirlishOddDieEffectToReturn);
        AddExecutor(ExecutorType.Activate, QuirlishOddDie, QuirlishOddDieEffect);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, QuirlishBeetleEffectFirst);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, QuirlishBeetleEffectToReturn);

        // The main combination.
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapSpSummonFromBeetle);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, CatUnderTheSettleSpSummonForBeetle);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, QuirlishQueenEggcupSpSummonFromThree);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, QuirlishQueenEggcupSpSummon);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, QuirlishQueenEggcupEffectToSearch);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, QuirlishCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, ShepherdessOfHush, ShepherdessOfHushSpSummon);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, BellForThePotboySpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, CatUnderTheSettleSpSummonForBell);
        AddExecutor(ExecutorType.Activate, BellForThePotboy, BellForThePotboyEffect);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, HandDownTheCushionsSpSummonForInkpot);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions, HandDownTheCushionsEffect);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, PotboyKeepingScoreEffectAfterEggcup);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, PotboyKeepingScoreEffectToSearch);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, QuirlishQueenInkpotSpSummon);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QuirlishQueenInkpotEffectToBanish);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, QuirlishTakeBackEffectInOwnTurn);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QuirlishQueenInkpotEffectToSetTrap);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, OnlookerWhoKnowsBetterEffectAfterNegation);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, PotboyKeepingScoreEffectAfterNegation);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, OnlookerWhoKnowsBetterEffectAfterEggcup);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, QuirlishQueenInkpotEffectToReturn);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, QuirlishBeetleEffect);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenSandglass, QuirlishQueenSandglassSpSummon);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, LandlordCallingTimeSpSummon);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, LandlordCallingTimeEffectToRevive);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, QuirlishFairSwapEffectForBeetle);
        AddExecutor(ExecutorType.SpSummon, DoormanOfTheSnug, DoormanOfTheSnugSpSummon);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, QuirlishQueenInkpotSpSummonFromBell);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, QuirlishCandleEndEffectToReturn);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, BellForThePotboySpSummon);
        AddExecutor(ExecutorType.Activate, QuirlishBoard, QuirlishBoardEffectAfterSearch);
        AddExecutor(ExecutorType.Activate, CatUnderTheSettle, CatUnderTheSettleEffect);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, LostPropertyCartSpSummonInPlaceOfBell);
        AddExecutor(ExecutorType.Activate, LostPropertyCart, LostPropertyCartEffect);

        // Openings without a pawn in the hand.
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PutByInTheTeaCaddyEffect);
        AddExecutor(ExecutorType.Activate, QuirlishBoard, QuirlishBoardEffectOnEmptyField);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, HandDownTheCushionsSpSummonForEggcup);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions, HandDownTheCushionsEffectBeforeSearch);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger);

        // Combinations that begin with a single monster.
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, HandTrapSummon);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, HandTrapSummon);
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapSpSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, PotboyKeepingScoreEffectBesideLink);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, PotboyKeepingScoreEffectToSearch);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, OnlookerWhoKnowsBetterEffectBesideLink);

        // The remaining link summons.
        AddExecutor(ExecutorType.SpSummon, LocksmithWithTheLastKey, LocksmithWithTheLastKeySpSummon);
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, Link1SpSummonForBeetle);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Link1SpSummonForBeetle);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, LostPropertyCartSpSummonWithoutBanishing);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, LandlordCallingTimeSpSummonFromCart);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, LandlordCallingTimeSpSummonFromLink3);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, NightPorterOfTheHaltSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, NightPorterOfTheHaltSpSummon);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
