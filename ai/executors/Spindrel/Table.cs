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
    private readonly List<int> Card10045474_list = [];

    private readonly List<ClientCard> attacked_Card25533642 = [];

    // What has been used this turn.
    private bool Card42790071_ssfromhand;
    private bool Card42790071_ssfromdeck;
    private bool Card53143898_reborn;
    private bool Card1508649_searched;
    private bool Card25533642_searched;
    private bool Card89538537_bounced;
    private bool Card89538537_recycled;
    private bool summoned;

    /// <summary>A monster that is no Spindrel was special summoned, which rules out the Changeling's summons.</summary>
    private bool ss_other_monster;

    public SpindrelExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, _CardId.CrossroadsBonfire, Card67616300);
        AddExecutor(ExecutorType.Repos, Card15693423_Repos);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, Card23434538_activate);
        AddExecutor(ExecutorType.Activate, CardId.NoWordsAfterCurfew, Card58921041_activate);
        AddExecutor(ExecutorType.Activate, CardId.CurtainsDrawnEarly, Card49238328_activate);
        AddExecutor(ExecutorType.Activate, field_activate);
        AddExecutor(ExecutorType.Activate, CardId.HamletOffTheMap, Card68462976_activate);

        AddExecutor(ExecutorType.Activate, CardId.SpindrelGreatWheel, Card1508649_eff);
        AddExecutor(ExecutorType.Activate, CardId.OldManOfTheMoss, Card99916754_eff);
        AddExecutor(ExecutorType.Activate, CardId.BeadleWithThreeStaves, Card49725936_eff);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, Card61740673_activate);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, Card40605147_activate);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, Card41420027_activate);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelSnarl, Card27541563_negate_better);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, Card10045474_activate);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelSnarl, Card27541563_negate);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelSnarl, Card27541563_activate_not_use);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, CardId.MournerAtTheGate, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, CardId.WillOTheDitch, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, CardId.SpoilsportOnTheStile, Card62015408_activate);

        AddExecutor(ExecutorType.Activate, CardId.LetSleepingThingsLie, Card10813327_eff);
        AddExecutor(ExecutorType.Activate, CardId.FairSharesAtClosingTime, Card15693423_activate);
        AddExecutor(ExecutorType.Activate, _CardId.HighWindOnWashingDay, Card18144506_activate);
        AddExecutor(ExecutorType.Activate, CardId.GritInBothEyes, Card23924608_activate);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelMoneySpider, Card25533642_eff);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelUnpicker, Card89538537_eff);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, Card85289965_eff);

        AddExecutor(ExecutorType.Activate, CardId.SpindrelChangeling, Card42790071_handss);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelDarning, Card35146019_eff);
        AddExecutor(ExecutorType.SpSummon, CardId.EyeInTheKnothole, Card94259633_ss);
        AddExecutor(ExecutorType.Activate, CardId.EyeInTheKnothole);
        AddExecutor(ExecutorType.Activate, CardId.PianoTunersVan, Card50588353_eff);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelShuttle, Card53936268_eff);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelDoorcurtain, Card52927340_eff);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelChangeling, Card42790071_deckss);
        AddExecutor(ExecutorType.SpSummon, CardId.SpindrelGreatWheel, Card1508649_ss);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, Card41999284_ss);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, Card41999284_eff);
        AddExecutor(ExecutorType.Activate, CardId.SpindrelWeaver, Card53143898_eff);
        AddExecutor(ExecutorType.Activate, CardId.RuntOfTheLitter, Card2295440_activate);

        AddExecutor(ExecutorType.Summon, CardId.SpindrelMoneySpider, Card25533642_summon);
        AddExecutor(ExecutorType.Summon, CardId.SpindrelWeaver, Card53143898_summon);
        AddExecutor(ExecutorType.Summon, CardId.SpoilsportOnTheStile, tuner_summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PianoTunersVan, Card50588353_ss);
        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, Card85289965_ss);
        AddExecutor(ExecutorType.SpSummon, CardId.BeadleWithThreeStaves, Card49725936_ss);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, Card35261759_activate);
        AddExecutor(ExecutorType.Summon, CardId.SpindrelUnpicker, Card89538537_summon);
        AddExecutor(ExecutorType.Summon, CardId.SpindrelChangeling, Card42790071_summon);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, MonsterSummon);
        AddExecutor(ExecutorType.MonsterSet, MonsterSet);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        Card42790071_ssfromhand = Card42790071_ssfromdeck = ss_other_monster = summoned = false;
        Card53143898_reborn = Card1508649_searched = Card25533642_searched = Card89538537_bounced = Card89538537_recycled = false;
        Card10045474_list.Clear();
        attacked_Card25533642.Clear();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (player == 1 && card.IsCode(CardId.AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, Card10045474_list);
        base.OnChaining(player, card);
    }
}
