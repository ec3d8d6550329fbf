using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Sets damage traps, defends with one card at a time, and activates them all in one chain when that ends the duel.</summary>
[Deck("ChainBurn", "AI_ChainBurn")]
public sealed partial class ChainBurnExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int AeonwardNonaHourOfOwls = 33015627;
        public const int AeonwardMortaHourOfFrost = 7733560;
        public const int CinderlingBellWire = 41386308;
        public const int CinderlingInTheSnuffbox = 3549275;
        public const int CinderlingWithAnEmptySack = 45812361;
        public const int CinderlingCoalCarrier = 60990740;
        public const int CinderlingAwakeAfterAll = 19665973;
        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int WellOfForgetting = 35261759;
        public const int ThePedlarsTray = 98645731;
        public const int EverythingOutOfTheLarder = 59750328;
        [Contract] public const int HighWindOnWashingDay = 18144506;
        public const int SitCloserToTheWall = 12607053;
        public const int CalcurionCounterproof = 36361633;
        public const int SplitTheBill = 75249652;
        public const int MirrorOfTheForge = 62279055;
        public const int BringYourOwnFireworks = 83555666;
        public const int SmokeChildren = 29843091;
        public const int TooManyAtTheTable = 24068492;
        public const int StorageFee = 18252559;
        public const int EverythingYouOwnIsWarm = 27053506;
        public const int EveryonePaysForTheFire = 36468556;
        public const int ThreeKnocks = 98444741;
        public const int PassItDownTheLine = 91623717;
        public const int EatingTheSeedCorn = 37576645;
        public const int TheShortStraw = 67443336;
    }

    public ChainBurnExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, ThePedlarsTrayEffect);

        AddExecutor(ExecutorType.Summon, CardId.AeonwardMortaHourOfFrost, AeonwardMortaHourOfFrostSummon);
        AddExecutor(ExecutorType.Summon, CardId.AeonwardNonaHourOfOwls, AeonwardNonaHourOfOwlsSummon);
        AddExecutor(ExecutorType.Summon, CardId.CinderlingBellWire);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingBellWire, CinderlingBellWireEffect);
        AddExecutor(ExecutorType.MonsterSet, CardId.CinderlingInTheSnuffbox);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingInTheSnuffbox);
        AddExecutor(ExecutorType.Summon, CardId.CinderlingWithAnEmptySack);
        AddExecutor(ExecutorType.Summon, CardId.CinderlingCoalCarrier, CinderlingCoalCarrierSummon);
        AddExecutor(ExecutorType.MonsterSet, CardId.CinderlingCoalCarrier);
        AddExecutor(ExecutorType.Activate, CardId.AeonwardMortaHourOfFrost);
        AddExecutor(ExecutorType.Activate, CardId.AeonwardNonaHourOfOwls, AeonwardNonaHourOfOwlsEffect);

        AddExecutor(ExecutorType.SpellSet, CardId.SitCloserToTheWall);
        AddExecutor(ExecutorType.SpellSet, CardId.CalcurionCounterproof);
        AddExecutor(ExecutorType.SpellSet, CardId.SplitTheBill);
        AddExecutor(ExecutorType.SpellSet, CardId.SmokeChildren, SmokeChildrenSet);
        AddExecutor(ExecutorType.SpellSet, BurnSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingWithAnEmptySack);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, EverythingOutOfTheLarderEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheShortStraw, TheShortStrawEffect);
        AddExecutor(ExecutorType.Activate, CardId.ThreeKnocks);

        AddExecutor(ExecutorType.Activate, CardId.SplitTheBill, SplitTheBillEffect);
        AddExecutor(ExecutorType.Activate, CardId.MirrorOfTheForge, MirrorOfTheForgeEffect);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionCounterproof, CalcurionCounterproofEffect);
        AddExecutor(ExecutorType.Activate, CardId.SitCloserToTheWall, SitCloserToTheWallEffect);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingAwakeAfterAll, CinderlingAwakeAfterAllEffect);
        AddExecutor(ExecutorType.Activate, CardId.BringYourOwnFireworks, BringYourOwnFireworksEffect);

        AddExecutor(ExecutorType.Activate, CardId.TooManyAtTheTable, TooManyAtTheTableEffect);
        AddExecutor(ExecutorType.Activate, CardId.EveryonePaysForTheFire, EveryonePaysForTheFireEffect);
        AddExecutor(ExecutorType.Activate, CardId.StorageFee, StorageFeeEffect);
        AddExecutor(ExecutorType.Activate, CardId.EverythingYouOwnIsWarm, EverythingYouOwnIsWarmEffect);
        AddExecutor(ExecutorType.Activate, CardId.EatingTheSeedCorn, EatingTheSeedCornEffect);
        AddExecutor(ExecutorType.Activate, CardId.SmokeChildren, SmokeChildrenEffect);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingCoalCarrier, CinderlingCoalCarrierEffect);
        AddExecutor(ExecutorType.Activate, CardId.PassItDownTheLine, PassItDownTheLineEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
