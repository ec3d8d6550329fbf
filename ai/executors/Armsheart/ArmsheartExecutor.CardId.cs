namespace Auton.Game.AI.Decks;

public sealed partial class ArmsheartExecutor
{
    public static class CardId
    {
        public const int CarterWhoGivesALift = 25259669;
        public const int ArmsheartDrummer = 18063928;
        public const int FiveOClockChildHalfFare = 24610207;
        public const int ArmsheartFarrier = 30914564;
        public const int ArmsheartGrindstoneBoy = 34143852;
        public const int ArmsheartRecruitingSergeant = 423585;
        public const int MoorwatchLanternBearer = 37742478;
        public const int ArmsheartLittleBrother = 94656263;
        public const int FiveOClockInnSign = 33911264;
        public const int EarlyRiserOfTheWatch = 65367484;
        public const int MailCoachInAHurryReprint = 70095155;
        public const int FiveOClockStruckSix = 91949988;
        public const int ArmsheartPitchfork = 81471108;
        public const int ArmsheartPotLid = 45082499;
        public const int ArmsheartFlail = 40941889;
        public const int KnockingUpTheNeighbours = 32807846;
        public const int JumpOnWhileItMoves = 1845204;
        public const int ShillingOnTheDrumhead = 11705261;
        public const int GustOverTheTor = 5318639;
        public const int NightWithoutStars = 53129443;
        public const int TheSkySplits = 12580477;
        public const int ChalkCircle = 78474168;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int MoorwatchKeeperOfTheWiderBridge = 86532744;
        public const int HollowVigilLamplighter = 56832966;
        public const int ArmsheartQuartermaster = 60992364;
        public const int ArmsheartMasterOfTheForge = 94119480;
        public const int FiveOClockShadow = 29669359;
        public const int PloughThatWentForASoldier = 45231177;
        public const int TwoBoysInOneHauberk = 17881964;
        public const int Card71594310 = 71594310;
        public const int Card25341652 = 25341652;
        public const int PoacherBehindTheWall = 12014404;
    }
}
