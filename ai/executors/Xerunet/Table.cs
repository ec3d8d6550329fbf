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
        AddExecutor(ExecutorType.Activate, CardId.GavelBeforeBreakfast, Card78114463BanishActivate);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStoneCat, Card85888377Activate);
        AddExecutor(ExecutorType.Activate, CardId.VorraneObjection, Card58053438ActivateFirst);
        AddExecutor(ExecutorType.Activate, _CardId.AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, CardId.VorraneObjection, VorraneNegateTrapActivate);
        AddExecutor(ExecutorType.Activate, CardId.VorraneInjunction, VorraneNegateTrapActivate);
        AddExecutor(ExecutorType.Activate, CardId.NotInThisParish, VorraneNegateTrapActivate);
        AddExecutor(ExecutorType.Activate, CardId.DameOfTheGorseHunt, Card84815190NegateEffect);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamCaveIn, Card29095457Activate);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStare, SpellNegateActivate);
        AddExecutor(ExecutorType.Activate, CardId.GavelBeforeBreakfast, SpellNegateActivate);
        AddExecutor(ExecutorType.Activate, CardId.NightPorterOfTheHalt, Card29301450Activate);
        AddExecutor(ExecutorType.Activate, CardId.VorraneEviction, Card6325660Activate);

        AddExecutor(ExecutorType.Activate, _CardId.CurtainsDrawnEarly, Card49238328Activate);
        AddExecutor(ExecutorType.Repos, MonstetReposForImportantMonsters);
        AddExecutor(ExecutorType.Activate, CardId.DameOfTheGorseHunt, Card84815190Activate);
        AddExecutor(ExecutorType.Activate, CardId.SteamPloughOfTenParishes, Card26096328Activate);
        AddExecutor(ExecutorType.Activate, CardId.QuarryGun, Card38354018Activate);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpellSet, SpellSetFirst);
        AddExecutor(ExecutorType.Activate, CardId.XerunetSundial, Card1528054Activate);
        AddExecutor(ExecutorType.Activate, CardId.XerunetGatepostBear, Card97800311Activate);
        AddExecutor(ExecutorType.Activate, CardId.EdgeauraReeveOfTheColdTarn, Card96633955Activate);
        AddExecutor(ExecutorType.Activate, CardId.XerunetGardener, Card97522863Activate);

        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, Card46772449Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.XerunetColossus, Card60411677SpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SteamPloughOfTenParishes, Card26096328SpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.QuarryGun, Card38354018SpSummon);
        AddExecutor(ExecutorType.SpSummon, Level10SynchroSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.XerunetGatepostBear, Card97800311SpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger, Card98978921Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.NightPorterOfTheHalt, Card29301450Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.XerunetSundial, Card1528054Summon);

        AddExecutor(ExecutorType.Activate, CardId.XerunetStoneHound, Card95561146Activate);
        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair, Card73628505Activate);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStatueWalk, Card69299029Activate);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamShaft, Card56506740Activate);
        AddExecutor(ExecutorType.Summon, Level4MonsterSummon);
        AddExecutor(ExecutorType.Activate, CardId.XerunetColossus, Card60411677Activate);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamWhelp, Card63198739Activate);
        AddExecutor(ExecutorType.Activate, CardId.DeepseamShaft, Card56506740SpSummon);
        AddExecutor(ExecutorType.Activate, CardId.XerunetStoneCat, Card85888377ActivateForAttack);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    public override bool OnSelectHand() => true;
}
