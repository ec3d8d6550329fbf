namespace Auton.Game.AI.Decks;

public sealed partial class BoundspiritExecutor
{
    public static class CardId
    {
        public const int WormOfTheEightSluices = 71197066;
        public const int InspectorOfWeightsAndMeasures = 15397015;
        public const int WrenBehindTheChimney = 14558127;
        public const int ImpOfLostProperty = 36584821;
        public const int MothAtTheWindow = 23434538;
        public const int BoundspiritOfTheDoorstep = 31887906;
        public const int BoundspiritOfTheRainButt = 68881650;
        public const int BoundspiritOfTheWeathercock = 31764354;
        public const int BoundspiritOfTheHob = 4376659;
        public const int BoundspiritOfTheNightLight = 40542825;
        public const int ASaucerOfMilkLeftOut = 62256492;
        public const int ThreeKnocksOnTheLintel = 25704359;
        public const int OldManOfTheMoss = 99916754;
        public const int Card33198837 = 33198837;
        public const int Card37267041 = 37267041;
        public const int ByOrderNoSnares = 51452091;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int CurtainsDrawnEarly = 49238328;
        public const int ARowOfScarecrows = 73915051;
        public const int WindThatKeepsTheDead = 30241314;
        public const int BootsFullOfWater = 36975314;
        public const int ByOrderNoSpelling = 61740673;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int BadLightForReading = 82732705;
        public const int WhoMovedTheLadder = 59305593;
        public const int CrookNeckDragonThatHerds = 31833038;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        public const int BadDreamOfWings = 65330383;
        public const int BadDreamOfHooves = 38342335;
        public const int BadDreamOfThatch = 2857636;
        public const int BadDreamOfDogs = 75452921;
        public const int SpiderInTheLedger = 98978921;
        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int PoacherBehindTheWall = 12014404;
        public const int GirlWhoStampsOnTheClay = 97661969;
        public const int GirlWhoSingsDownTheWell = 73309655;
        public const int GirlWhoWhistlesUpTheWind = 30674956;
        public const int GirlWhoBlowsOnTheEmbers = 48815792;
        public const int GirlWhoTrimsTheWick = 9839945;
    }
}
