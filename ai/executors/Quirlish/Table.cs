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
        AddExecutor(ExecutorType.Activate, LocksmithWithTheLastKey, Card86066372_OnSummon_AtkUp);
        AddExecutor(ExecutorType.Activate, LocksmithWithTheLastKey, Card86066372_Destroy_Ignition);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, ShepherdessOfHush, DontSelfNG);
        AddExecutor(ExecutorType.Activate, NotInThisParish, DontSelfNG);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, Card39138610_NegateBanish);
        AddExecutor(ExecutorType.Activate, DoormanOfTheSnug, Card5043010Bounce_OnOppSummon);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, Card94722358_OppTurn_RemoveEnemyOnly);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, Card21848500_Quick_ReturnBanished_AndBanishField);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, Card20726052_OppTurn_ReviveCard95454996_Card21848500);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, ActCard29301450);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, Card68059897_SS_FromBanished);
        AddExecutor(ExecutorType.Activate, QuirlishQueenSandglass, Card21848500_OnBanished_SpecialSummon);
        AddExecutor(ExecutorType.Activate, QuirlishTouchMove, Card93453053_Banish);

        // The Normal Summon, and what the pawns do.
        AddExecutor(ExecutorType.Summon, QuirlishLatchkey, Step1_Card32061192_NormalSummon);
        AddExecutor(ExecutorType.Summon, QuirlishOddDie, Step1_Card69272449_NormalSummon);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, TwoCard96676583_NormalSummon);
        AddExecutor(ExecutorType.Summon, QuirlishCandleEnd, Emergency_NormalCard96676583);
        AddExecutor(ExecutorType.Summon, QuirlishBeetle, NSCard20938824);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, NSCard30118811_L);
        AddExecutor(ExecutorType.Summon, PotboyKeepingScore, NSCard30118811);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, Card32061192_SS_FromBanished);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, Card32061192_ForCard20938824);
        AddExecutor(ExecutorType.Activate, QuirlishLatchkey, Card32061192_Banish_Anytime);
        AddExecutor(ExecutorType.Activate, QuirlishOddDie, Step1_Card69272449_SS_FromBanished);
        AddExecutor(ExecutorType.Activate, QuirlishOddDie, Step1_Card69272449_SetTrapOnSummon);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, Step1_Card20938824_FromHand);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, returnFromBanish);

        // The main combination.
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, Card24842059Card20938824Line);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, Step1_SSCard30342076);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, Step2N_LinkSummon_Card68059897);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenEggcup, Step2_LinkSummon_Card68059897);
        AddExecutor(ExecutorType.Activate, QuirlishQueenEggcup, Step2_Card68059897_Search);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, AnyDraw);
        AddExecutor(ExecutorType.SpSummon, ShepherdessOfHush, Link_Card4280258);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, Step2N_Card68059897toCard52698008);
        AddExecutor(ExecutorType.SpSummon, CatUnderTheSettle, Step_SummonCard30342076ToCard52698008);
        AddExecutor(ExecutorType.Activate, BellForThePotboy, Card52698008_SearchTuner);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, Step_Card59859086ToCard95454996);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions, Step2N_Card59859086_ReviveP);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, Flow3_Card30118811_AfterMakeIt3);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, OneBody_Card30118811_SearchCard3723262);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, Step2N_LinkSummon_Card95454996);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, Card95454996_OnSummon_BanishGY);
        AddExecutor(ExecutorType.Activate, QuirlishTakeBack, Card20726052_MyTurn_Extend);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, Card95454996_SetQuirlishTrap);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, Step2_Fallback_Card3723262_AfterCard59859086Negated);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, Step2_Fallback_Card30118811_AfterCard59859086Negated);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, Flow3_Card3723262_AfterMakeIt3);
        AddExecutor(ExecutorType.Activate, QuirlishQueenInkpot, Card95454996_OnBanished_SelfSS);
        AddExecutor(ExecutorType.Activate, QuirlishBeetle, ssFromHandCard20938824);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenSandglass, Step_LinkSummon_Card21848500);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, Flow3_Link_Card39138610);
        AddExecutor(ExecutorType.Activate, LandlordCallingTime, Card39138610_OnSummonTrigger);
        AddExecutor(ExecutorType.Activate, QuirlishFairSwap, Card94722358_ForCard20938824);
        AddExecutor(ExecutorType.SpSummon, DoormanOfTheSnug, Flow3_Link_Card5043010);
        AddExecutor(ExecutorType.SpSummon, QuirlishQueenInkpot, Step_Card52698008PlusOneToCard95454996);
        AddExecutor(ExecutorType.Activate, QuirlishCandleEnd, Card96676583_SS_FromBanished);
        AddExecutor(ExecutorType.SpSummon, BellForThePotboy, Step_Card68059897toCard52698008);
        AddExecutor(ExecutorType.Activate, QuirlishBoard, Flow3_Card68337209_Available_SSAnyPawn);
        AddExecutor(ExecutorType.Activate, CatUnderTheSettle, Card30342076_ReviveFromGY);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, SummonCard46947713);
        AddExecutor(ExecutorType.Activate, LostPropertyCart, Card46947713_ReviveLink3OrLower);

        // Openings without a pawn in the hand.
        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, Card73628505_GrabCard68337209);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, Card75500286_StartPiece);
        AddExecutor(ExecutorType.Activate, QuirlishBoard, Card68337209_ActivateStarter);
        AddExecutor(ExecutorType.SpSummon, HandDownTheCushions, Step_Card59859086ToCard68059897);
        AddExecutor(ExecutorType.Activate, HandDownTheCushions, Step2_Card59859086_ReviveP);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger);

        // Combinations that begin with a single monster.
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, Emergency_NS);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, Emergency_NS);
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, OneBody_Link1_Card24842059);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, OneBody_Link1_Card60303245);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, OneBody_Card30118811_SS);
        AddExecutor(ExecutorType.Activate, PotboyKeepingScore, OneBody_Card30118811_SearchCard3723262);
        AddExecutor(ExecutorType.Activate, OnlookerWhoKnowsBetter, OneBody_Card3723262_SS);

        // The remaining link summons.
        AddExecutor(ExecutorType.SpSummon, LocksmithWithTheLastKey, Flow3_Link_Card86066372);
        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, T3Allow);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, T3Allow);
        AddExecutor(ExecutorType.SpSummon, LostPropertyCart, EmerCard46947713);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, Emer_Card39138610);
        AddExecutor(ExecutorType.SpSummon, LandlordCallingTime, Emer_Card39138610_2);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, SummonCard29301450Fast);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, Card29301450Emer);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
