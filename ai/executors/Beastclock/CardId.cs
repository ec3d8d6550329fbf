namespace Auton.Game.AI.Decks;

public sealed partial class BeastclockExecutor
{
    public static class CardId
    {
        public const int BeastclockStoat = 78872731;
        public const int BeastclockPony = 77150143;
        public const int BeastclockHare = 31755044;
        public const int WinderOfTheMarketClock = 86120751;
        public const int EarlyRiserOfTheWatch = 65367484;
        public const int GargantarOfTheWhiteScar = 63941210;
        public const int GargantarOfGallowsTor = 36956512;
        public const int GargantarOfTheDrownedFell = 55063751;
        public const int GargantarOfTheHollowHill = 28674152;
        public const int GargantarOfRattlingScree = 29726552;
        public const int BeastclockCockerelOfDawn = 41375811;
        public const int BeastclockOxOfNoon = 11510448;
        public const int BeastclockStagOfDusk = 85115440;
        public const int BeastclockWolfOfMidnight = 48905153;
        public const int JackdawInTheClockwork = 581014;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int HollowVigilLamplighter = 56832966;
        public const int MadeFromSpareParts = 74063034;
        public const int ClockJackInGilt = 75286621;
        public const int ClockJackInGranite = 48791583;
        public const int QuarterChime = 46060017;
        public const int BeaconForTheBeastFolk = 57103969;
        public const int OneMoreTurnOfTheKey = 73881652;
        public const int WhoeverAnswersFirst = 83764718;
        public const int HighWindOnWashingDay = 18144506;
        public const int AskTheWayToTheFair = 73628505;
        public const int LoftBehindTheClockFace = 47679935;
        public const int NightWithoutStars = 53129443;
        public const int TheHillsChangePlaces = 99330325;
    }
}
