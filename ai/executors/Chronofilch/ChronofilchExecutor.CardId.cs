namespace Auton.Game.AI.Decks;

public sealed partial class ChronofilchExecutor
{
    public static class Monsters
    {
        public const int ChronofilchLookout = 56308388;
        public const int ChronofilchCutpurse = 82496079;
        public const int ChronofilchFence = 74578720;
        public const int ChronofilchRingleader = 19891131;
        public const int EarlyRiserOfTheWatch = 65367484;
        public const int ClownWhoWillNotStayDown = 67696066;
        public const int CustomsManOfTheStorm = 71564252;
        public const int MothAtTheWindow = 23434538;
        public const int WrenBehindTheChimney = 14558127;
    }

    public static class Spells
    {
        public const int TheSkySplits = 12580477;
        public const int WhatThePeatKeeps = 81439173;
        public const int FiveMinutesNobodyMissed = 10877309;
        public const int MeetBehindTheClockTower = 81670445;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int CurtainsDrawnEarly = 49238328;
    }

    public static class Traps
    {
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int Card76587747 = 76587747;
        public const int CoatThatStoodUp = 98827725;
        public const int WhereDidTheAfternoonGo = 18678554;
        public const int BootsFullOfWater = 36975314;
    }

    public static class XYZs
    {
        public const int ChronofilchWhoStoleTuesday = 55285840;
        public const int ChronofilchPawnbroker = 59208943;
        public const int Card42421606 = 42421606;
        public const int PoacherBehindTheWall = 12014404;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int MoorwatchKeeperOfTheWiderBridge = 86532744;
        public const int HollowVigilLamplighter = 56832966;
        public const int DragonThatGoesHalves = 16195942;
        public const int HollowVigilBailiff = 46772449;
    }
}
