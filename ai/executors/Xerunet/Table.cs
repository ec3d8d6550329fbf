namespace Auton.Game.AI.Decks;

/// <summary>Negates with traps, turns other traps into monsters, and builds level 10 monsters from them.</summary>
[Deck("Xerunet", "AI_Xerunet")]
public sealed partial class XerunetExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int DeepseamSleeper = 62514770;
        public const int XerunetColossus = 60411677;
        public const int DeepseamWhelp = 63198739;
        public const int XerunetGardener = 97522863;
        public const int AskTheWayToTheFair = 73628505;
        public const int DeepseamCaveIn = 29095457;
        public const int DeepseamShaft = 56506740;
        public const int XerunetStatueWalk = 69299029;
        public const int VorraneEviction = 6325660;
        public const int NotInThisParish = 40366667;
        public const int VorraneObjection = 58053438;
        public const int VorraneInjunction = 97045737;
        public const int XerunetStoneCat = 85888377;
        public const int XerunetStoneHound = 95561146;
        public const int XerunetStare = 59576447;
        public const int GavelBeforeBreakfast = 78114463;
        public const int XerunetGatepostBear = 97800311;
        public const int EdgeauraReeveOfTheColdTarn = 96633955;
        public const int DameOfTheGorseHunt = 84815190;
        public const int SteamPloughOfTenParishes = 26096328;
        public const int QuarryGun = 38354018;
        public const int HollowVigilBailiff = 46772449;
        public const int NightPorterOfTheHalt = 29301450;
        public const int XerunetSundial = 1528054;
        public const int SpiderInTheLedger = 98978921;
    }

    private static readonly int[] TrapMonsters = [CardId.XerunetStoneHound, CardId.XerunetStoneCat];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [CardId.XerunetGardener, CardId.DeepseamShaft, CardId.XerunetStatueWalk, CardId.VorraneEviction, _CardId.AFingerOnTheLips,
            CardId.VorraneObjection, CardId.VorraneInjunction, CardId.XerunetStoneHound]),
        (2, [CardId.XerunetColossus, CardId.DeepseamWhelp, _CardId.CurtainsDrawnEarly, CardId.NotInThisParish, CardId.XerunetStoneCat,
            CardId.GavelBeforeBreakfast]),
        (1, [CardId.DeepseamSleeper, CardId.AskTheWayToTheFair, CardId.DeepseamCaveIn, CardId.XerunetStare]));

    public XerunetExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.GavelBeforeBreakfast, GavelBeforeBreakfastEffectToBanish);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStoneCat, XerunetStoneCatEffect);
        AddExecutor(ExecutorType.Activate, CardId.VorraneObjection, VorraneObjectionEffectFirst);
        AddExecutor(ExecutorType.Activate, _CardId.AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, CardId.VorraneObjection, NegatingTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.VorraneInjunction, NegatingTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.NotInThisParish, NegatingTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.DameOfTheGorseHunt, DameOfTheGorseHuntEffectToNegate);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamCaveIn, DeepseamCaveInEffect);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStare, CounterTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.GavelBeforeBreakfast, CounterTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.NightPorterOfTheHalt, NightPorterOfTheHaltEffect);
        AddExecutor(ExecutorType.Activate, CardId.VorraneEviction, VorraneEvictionEffect);

        AddExecutor(ExecutorType.Activate, _CardId.CurtainsDrawnEarly, CurtainsDrawnEarlyEffect);
        AddExecutor(ExecutorType.Repos, ExtraMonsterRepos);
        AddExecutor(ExecutorType.Activate, CardId.DameOfTheGorseHunt, DameOfTheGorseHuntEffect);
        AddExecutor(ExecutorType.Activate, CardId.SteamPloughOfTenParishes, SteamPloughOfTenParishesEffect);
        AddExecutor(ExecutorType.Activate, CardId.QuarryGun, QuarryGunEffect);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpellSet, SpellSetFirst);
        AddExecutor(ExecutorType.Activate, CardId.XerunetSundial, XerunetSundialEffect);
        AddExecutor(ExecutorType.Activate, CardId.XerunetGatepostBear, XerunetGatepostBearEffect);
        AddExecutor(ExecutorType.Activate, CardId.EdgeauraReeveOfTheColdTarn, EdgeauraReeveOfTheColdTarnEffect);
        AddExecutor(ExecutorType.Activate, CardId.XerunetGardener, XerunetGardenerEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, HollowVigilBailiffSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.XerunetColossus, XerunetColossusSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SteamPloughOfTenParishes, SteamPloughOfTenParishesSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.QuarryGun, QuarryGunSpSummon);
        AddExecutor(ExecutorType.SpSummon, Level10SpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.XerunetGatepostBear, XerunetGatepostBearSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger, SpiderInTheLedgerSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.NightPorterOfTheHalt, NightPorterOfTheHaltSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.XerunetSundial, XerunetSundialSpSummon);

        AddExecutor(ExecutorType.Activate, CardId.XerunetStoneHound, XerunetStoneHoundEffect);
        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStatueWalk, XerunetStatueWalkEffect);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamShaft, DeepseamShaftEffect);
        AddExecutor(ExecutorType.Summon, Level4Summon);
        AddExecutor(ExecutorType.Activate, CardId.XerunetColossus, XerunetColossusEffect);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamWhelp, DeepseamWhelpEffect);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamShaft, DeepseamShaftEffectToSummon);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStoneCat, XerunetStoneCatEffectToAttack);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    public override bool OnSelectHand() => true;
}
