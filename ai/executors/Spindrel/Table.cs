using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Activates traps that summon small monsters, which return cards to the hand, negate effects and link.</summary>
[Deck("Spindrel", "AI_Spindrel")]
public sealed partial class SpindrelExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int SpindrelDoorcurtain = 52927340;
        public const int SpindrelWeaver = 53143898;
        public const int SpindrelChangeling = 42790071;
        public const int SpindrelUnpicker = 89538537;
        public const int SpindrelMoneySpider = 25533642;
        public const int SpindrelSnarl = 27541563;
        public const int SpindrelDarning = 35146019;
        public const int SpindrelShuttle = 53936268;
        public const int SpindrelGreatWheel = 1508649;

        public const int WrenBehindTheChimney = 14558127;
        public const int WillOTheDitch = 59438930;
        public const int MournerAtTheGate = 73642296;
        public const int SpoilsportOnTheStile = 62015408;
        public const int MothAtTheWindow = 23434538;
        public const int AFingerOnTheLips = 10045474;
        public const int LetSleepingThingsLie = 10813327;
        public const int FairSharesAtClosingTime = 15693423;
        public const int GritInBothEyes = 23924608;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int ByOrderNoSpelling = 61740673;
        public const int NoWordsAfterCurfew = 58921041;
        public const int RuntOfTheLitter = 2295440;
        public const int WellOfForgetting = 35261759;
        public const int CurtainsDrawnEarly = 49238328;
        public const int HamletOffTheMap = 68462976;

        public const int KestrelAboveTheWeather = 86221741;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        public const int BeadleWithThreeStaves = 49725936;
        public const int PianoTunersVan = 50588353;
        public const int AerolanceKindling = 63288573;
        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int EyeInTheKnothole = 94259633;
        public const int OldManOfTheMoss = 99916754;

        public const int NightWithoutStars = 53129443;
        public const int AerolanceToken = 52340445;
        public const int DoormanOfTheSnug = 5043010;
        public const int StewardOfTheTwoStones = 24094258;
        public const int Card59934749 = 59934749;
        public const int AerolanceDrizzle = 90673288;
        [Contract] public const int Card33198837 = 33198837;
        [Contract] public const int Card37267041 = 37267041;
        [Contract] public const int ByOrderNoSnares = 51452091;
        public const int AerolanceCrosswind = 8491308;
        public const int AerolancePilot = 26077387;
        public const int CuckooInTheVestry = 10158145;
    }

    /// <summary>The bot's columns in which spells and traps are negated this turn.</summary>
    private readonly List<int> negatedColumns = [];

    private readonly List<ClientCard> spidersThatAttacked = [];

    // What has been used this turn.
    private bool changelingCameFromHand;
    private bool changelingSummonedFromDeck;
    private bool weaverRevived;
    private bool wheelSearched;
    private bool spiderSearched;
    private bool unpickerBounced;
    private bool unpickerRecycled;
    private bool summoned;

    /// <summary>A monster that is no Spindrel was special summoned, which rules out the Changeling's summons.</summary>
    private bool summonedOther;

    public SpindrelExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, _CardId.CrossroadsBonfire, CrossroadsBonfireEffect);
        AddExecutor(ExecutorType.Repos, MonsterReposForFairShares);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, CardId.NoWordsAfterCurfew, NoWordsAfterCurfewEffect);
        AddExecutor(ExecutorType.Activate, CardId.CurtainsDrawnEarly, CurtainsDrawnEarlyEffect);
        AddExecutor(ExecutorType.Activate, FieldSpellEffect);
        AddExecutor(ExecutorType.Activate, CardId.HamletOffTheMap, HamletOffTheMapEffect);

        AddExecutor(ExecutorType.Activate, CardId.SpindrelGreatWheel, SpindrelGreatWheelEffect);
        AddExecutor(ExecutorType.Activate, CardId.OldManOfTheMoss, OldManOfTheMossEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeadleWithThreeStaves, BeadleWithThreeStavesEffect);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, ByOrderNoSpellingEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, TheQuietBellEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, TheLastWordEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelSnarl, SpindrelSnarlEffectFirst);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelSnarl, SpindrelSnarlEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelSnarl, PlaySpindrelSnarl);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.MournerAtTheGate, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.WillOTheDitch, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpoilsportOnTheStile, SpoilsportOnTheStileEffect);

        AddExecutor(ExecutorType.Activate, CardId.LetSleepingThingsLie, LetSleepingThingsLieEffect);
        AddExecutor(ExecutorType.Activate, CardId.FairSharesAtClosingTime, FairSharesAtClosingTimeEffect);
        AddExecutor(ExecutorType.Activate, _CardId.HighWindOnWashingDay, HighWindOnWashingDayEffect);
        AddExecutor(ExecutorType.Activate, CardId.GritInBothEyes, GritInBothEyesEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelMoneySpider, SpindrelMoneySpiderEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelUnpicker, SpindrelUnpickerEffect);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowEffect);

        AddExecutor(ExecutorType.Activate, CardId.SpindrelChangeling, SpindrelChangelingEffectInHand);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelDarning, SpindrelDarningEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.EyeInTheKnothole, EyeInTheKnotholeSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.EyeInTheKnothole);
        AddExecutor(ExecutorType.Activate, CardId.PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelShuttle, SpindrelShuttleEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelDoorcurtain, SpindrelDoorcurtainEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelChangeling, SpindrelChangelingEffectToSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpindrelGreatWheel, SpindrelGreatWheelSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelWeaver, SpindrelWeaverEffect);
        AddExecutor(ExecutorType.Activate, CardId.RuntOfTheLitter, RuntOfTheLitterEffect);

        AddExecutor(ExecutorType.Summon, CardId.SpindrelMoneySpider, SpindrelMoneySpiderSummon);
        AddExecutor(ExecutorType.Summon, CardId.SpindrelWeaver, SpindrelWeaverSummon);
        AddExecutor(ExecutorType.Summon, CardId.SpoilsportOnTheStile, SpoilsportOnTheStileSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeadleWithThreeStaves, BeadleWithThreeStavesSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, WellOfForgettingEffect);
        AddExecutor(ExecutorType.Summon, CardId.SpindrelUnpicker, SpindrelUnpickerSummon);
        AddExecutor(ExecutorType.Summon, CardId.SpindrelChangeling, SpindrelChangelingSummon);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, MonsterSummon);
        AddExecutor(ExecutorType.MonsterSet, MonsterSet);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        changelingCameFromHand = changelingSummonedFromDeck = summonedOther = summoned = false;
        weaverRevived = wheelSearched = spiderSearched = unpickerBounced = unpickerRecycled = false;
        negatedColumns.Clear();
        spidersThatAttacked.Clear();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (player == 1 && card.IsCode(CardId.AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        base.OnChaining(player, card);
    }
}
