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
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, CinderkinHiss, CounterTrapEffect);
        AddExecutor(ExecutorType.Activate, TheQuietBell, TheQuietBellEffect);
        AddExecutor(ExecutorType.Activate, TheLastWord, CounterTrapEffect);

        AddExecutor(ExecutorType.Activate, CinderkinInglenook, CinderkinInglenookEffect);
        AddExecutor(ExecutorType.Activate, GirlWhoBlowsOnTheEmbers);
        AddExecutor(ExecutorType.Activate, CinderkinHearthdog, CinderkinHearthdogEffect);
        AddExecutor(ExecutorType.Activate, LadybirdWhoseHouseIsOnFire, LadybirdWhoseHouseIsOnFireEffect);
        AddExecutor(ExecutorType.Activate, CinderkinVixen, CinderkinVixenEffect);
        AddExecutor(ExecutorType.Activate, CinderkinSwift, CinderkinSwiftEffect);
        AddExecutor(ExecutorType.Activate, CinderkinRoundTheGrate, CinderkinRoundTheGrateEffect);
        AddExecutor(ExecutorType.Activate, ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowEffect);
        AddExecutor(ExecutorType.Activate, CinderkinDoe, CinderkinDoeEffect);
        AddExecutor(ExecutorType.Activate, CinderkinHedgehog, CinderkinHedgehogEffect);
        AddExecutor(ExecutorType.Activate, CinderkinColt, CinderkinColtEffect);
        AddExecutor(ExecutorType.Activate, CinderkinKitten);
        AddExecutor(ExecutorType.Activate, CinderkinLurcher, CinderkinLurcherEffect);

        AddExecutor(ExecutorType.Summon, LadybirdWhoseHouseIsOnFire);
        AddExecutor(ExecutorType.Summon, CinderkinVixen);
        AddExecutor(ExecutorType.Summon, CinderkinHedgehog);
        AddExecutor(ExecutorType.Summon, CinderkinLurcher);
        AddExecutor(ExecutorType.Summon, CinderkinDoe);
        AddExecutor(ExecutorType.Summon, CinderkinHen);
        AddExecutor(ExecutorType.Activate, CinderkinHedgehog, CinderkinHedgehogEffect);
        AddExecutor(ExecutorType.Activate, CinderkinChimneyLion, DefaultCard5318639);

        AddExecutor(ExecutorType.SpSummon, ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowSpSummon);
        AddExecutor(ExecutorType.SpSummon, CinderkinKitten, CinderkinKittenSpSummon);
        AddExecutor(ExecutorType.SpSummon, CinderkinColt, CinderkinColtSpSummon);
        AddExecutor(ExecutorType.Activate, CinderkinColt, CinderkinColtEffect);
        AddExecutor(ExecutorType.SpSummon, GirlWhoBlowsOnTheEmbers, GirlWhoBlowsOnTheEmbersSpSummon);
        AddExecutor(ExecutorType.SpSummon, CinderkinHearthdog, CinderkinHearthdogSpSummon);
        AddExecutor(ExecutorType.SpSummon, CinderkinChimneyLion, CinderkinChimneyLionSpSummon);
        AddExecutor(ExecutorType.SpSummon, DustDevilOnTheDrove);
        AddExecutor(ExecutorType.Activate, DustDevilOnTheDrove, DefaultCard5318639);

        AddExecutor(ExecutorType.Activate, CinderkinTantrum, CinderkinTantrumEffect);
        AddExecutor(ExecutorType.Activate, CinderkinHen, CinderkinHenEffect);
        AddExecutor(ExecutorType.Activate, CinderkinHearthdog, CinderkinHearthdogEffect);
        AddExecutor(ExecutorType.Activate, CinderkinDoe, CinderkinDoeEffect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeepsReprint, WhatThePeatKeepsReprintEffect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
