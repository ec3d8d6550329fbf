namespace Auton.Game.AI.Decks;

public sealed partial class PrismletExecutor
{
    public static class CardId
    {
        public const int PrismletGreen = 18108166;
        public const int PrismletYellow = 74852097;
        public const int PrismletIndigo = 75195825;
        public const int BuglerOfTheMorningShift = 87979586;
        public const int PrismletBlue = 33256280;
        public const int PikeOlderThanThePond = 81823360;
        public const int HareAtTheRainbowsEnd = 85138716;
        public const int SomebodyAtTheDoor = 911883;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int WhoeverAnswersFirst = 83764718;
        public const int LooseScree = 97169186;
        public const int SleetInTheirFaces = 40838625;
        public const int FordInSpate = 47475363;
        public const int SplitTheBill = 75249652;
        public const int RainStopsPlay = 5650082;
        public const int TheDogsKnewFirst = 44095762;
        public const int LowSunInTheEyes = 20522190;
        public const int BogWithNoBottom = 29401950;
        public const int SoftGroundForShowOffs = 29616929;
        public const int HecklerInTheBackRow = 58120309;
        public const int FalcryneForgewing = 80666118;
        public const int PrismletArchEntire = 18239909;
        public const int FalcryneEvenfall = 44508094;
        public const int HollowVigilLamplighter = 56832966;
        public const int PrismletMoonbow = 37279508;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int PrismletPikeRainbowBacked = 74294676;
        public const int PrismletBurningGlass = 82697249;
        public const int HollowVigilTurnkey = 82633039;
        public const int PrismletSunDog = 61344030;
        public const int PrismletKingfisher = 22653490;
        public const int HollowVigilBailiff = 46772449;
        public const int PoacherBehindTheWall = 12014404;
        public const int PrismletFogbow = 359563;
        public const int PrismletSundew = 6511113;
    }
}
