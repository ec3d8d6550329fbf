namespace Auton.Game.AI.Decks;

public sealed partial class GustmonkExecutor
{
    public static class CardId
    {
        public const int GustmonkDoorkeeper = 65247798;
        public const int GustmonkWhoTakesTheChimney = 92246806;
        public const int GustmonkAlmoner = 28630501;
        public const int GustmonkNoviceWithTheBellows = 25244515;
        public const int ThePedlarsTray = 98645731;
        public const int EverythingOutOfTheLarder = 59750328;
        public const int HighWindOnWashingDayReprint = 18144507;
        public const int TollOfTheNorthWind = 8267140;
        public const int NightWithoutStars = 53129443;
        public const int HecklerInTheBackRow = 58120309;
        public const int WordsTakenByTheWind = 59344077;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int WindThatKeepsTheDead = 30241314;
        public const int NoRunningOnTheCauseway = 5851097;
        public const int FordInSpate = 47475363;
        public const int SleetInTheirFaces = 40838625;
        public const int PoacherBehindTheWall = 12014404;
        public const int DragonThatGoesHalves = 16195942;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int MoorwatchKeeperOfTheWiderBridge = 86532744;
        public const int HollowVigilLamplighter = 56832966;
        public const int HollowVigilBailiff = 46772449;
        public const int FalcryneEvenfall = 44508094;
        public const int Card94380860 = 94380860;
        public const int Card96381979 = 96381979;
        public const int Card63746411 = 63746411;
        public const int HollowVigilTurnkey = 82633039;
        public const int Card95169481 = 95169481;
        public const int PrismletKingfisher = 22653490;
        public const int EelThatGuardsTheDrowned = 21044178;
    }
}
