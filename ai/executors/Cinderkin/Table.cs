using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Searches with small FIRE monsters, link summons with them, and replaces link monsters by copies of themselves to recover counter traps.</summary>
[Deck("Cinderkin", "AI_Cinderkin")]
public sealed partial class CinderkinExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int CinderkinLurcher = 56003780;
        public const int ShyListener = 97268402;
        public const int LadybirdWhoseHouseIsOnFire = 16188701;
        public const int CinderkinVixen = 94620082;
        public const int CinderkinDoe = 26889158;
        public const int CinderkinHen = 89662401;
        public const int CinderkinSwift = 20618081;
        public const int CinderkinHedgehog = 52277807;
        public const int MothAtTheWindow = 23434538;
        public const int WrenBehindTheChimney = 14558127;

        public const int CinderkinRoundTheGrate = 52155219;
        public const int HighWindOnWashingDayReprint = 18144507;
        public const int WhatThePeatKeepsReprint = 81439174;
        public const int CinderkinInglenook = 1295111;
        public const int StruckFromTheParishBook = 24224830;
        public const int CinderkinTantrum = 14934922;
        public const int CinderkinHiss = 51339637;
        public const int AFingerOnTheLips = 10045474;
        public const int TheLastWord = 41420027;
        public const int TheQuietBell = 40605147;

        public const int CinderkinColt = 87327776;
        public const int CinderkinHearthdog = 87871125;
        public const int CinderkinChimneyLion = 41463181;
        public const int CinderkinKitten = 14812471;
        public const int GirlWhoBlowsOnTheEmbers = 48815792;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        public const int DustDevilOnTheDrove = 6983839;
    }

    public CinderkinExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDayReprint);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538_activate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830_activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474_activate);
        AddExecutor(ExecutorType.Activate, CinderkinHiss, Card41420027_activate);
        AddExecutor(ExecutorType.Activate, TheQuietBell, Card40605147_activate);
        AddExecutor(ExecutorType.Activate, TheLastWord, Card41420027_activate);

        AddExecutor(ExecutorType.Activate, CinderkinInglenook, Card1295111_activate);
        AddExecutor(ExecutorType.Activate, GirlWhoBlowsOnTheEmbers);
        AddExecutor(ExecutorType.Activate, CinderkinHearthdog, Card87871125_activate);
        AddExecutor(ExecutorType.Activate, LadybirdWhoseHouseIsOnFire, Card16188701_activate);
        AddExecutor(ExecutorType.Activate, CinderkinVixen, Card94620082_activate);
        AddExecutor(ExecutorType.Activate, CinderkinSwift, Card20618081_activate);
        AddExecutor(ExecutorType.Activate, CinderkinRoundTheGrate, Card52155219_activate);
        AddExecutor(ExecutorType.Activate, ScytheTailOfTheLongMeadow, Card85289965_eff);
        AddExecutor(ExecutorType.Activate, CinderkinDoe, Card26889158_activate);
        AddExecutor(ExecutorType.Activate, CinderkinHedgehog, Card52277807_activate);
        AddExecutor(ExecutorType.Activate, CinderkinColt, Card87327776_activate);
        AddExecutor(ExecutorType.Activate, CinderkinKitten);
        AddExecutor(ExecutorType.Activate, CinderkinLurcher, Card56003780_activate);

        AddExecutor(ExecutorType.Summon, LadybirdWhoseHouseIsOnFire);
        AddExecutor(ExecutorType.Summon, CinderkinVixen);
        AddExecutor(ExecutorType.Summon, CinderkinHedgehog);
        AddExecutor(ExecutorType.Summon, CinderkinLurcher);
        AddExecutor(ExecutorType.Summon, CinderkinDoe);
        AddExecutor(ExecutorType.Summon, CinderkinHen);
        AddExecutor(ExecutorType.Activate, CinderkinHedgehog, Card52277807_activate);
        AddExecutor(ExecutorType.Activate, CinderkinChimneyLion, DefaultCard5318639);

        AddExecutor(ExecutorType.SpSummon, ScytheTailOfTheLongMeadow, Card85289965_ss);
        AddExecutor(ExecutorType.SpSummon, CinderkinKitten, Card14812471_summon);
        AddExecutor(ExecutorType.SpSummon, CinderkinColt, Card87327776_summon);
        AddExecutor(ExecutorType.Activate, CinderkinColt, Card87327776_activate);
        AddExecutor(ExecutorType.SpSummon, GirlWhoBlowsOnTheEmbers, Card48815792_summon);
        AddExecutor(ExecutorType.SpSummon, CinderkinHearthdog, Card87871125_summon);
        AddExecutor(ExecutorType.SpSummon, CinderkinChimneyLion, Card41463181_summon);
        AddExecutor(ExecutorType.SpSummon, DustDevilOnTheDrove);
        AddExecutor(ExecutorType.Activate, DustDevilOnTheDrove, DefaultCard5318639);

        AddExecutor(ExecutorType.Activate, CinderkinTantrum, Card14934922_activate);
        AddExecutor(ExecutorType.Activate, CinderkinHen, Card89662401_activate);
        AddExecutor(ExecutorType.Activate, CinderkinHearthdog, Card87871125_activate);
        AddExecutor(ExecutorType.Activate, CinderkinDoe, Card26889158_activate);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeepsReprint, Card81439174_activate);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
