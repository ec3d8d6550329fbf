using Corvane3;

namespace Auton.Game.AI.Decks;

public sealed partial class StormplankExecutor
{
    public static class CardId
    {
        public const int WormOfTheEightSluices = 71197066;
        public const int InspectorOfWeightsAndMeasures = 15397015;
        public const int CustomsManOfTheStorm = 71564252;
        public const int WrenBehindTheChimney = 14558127;
        [Contract] public const int SpoilsportOnTheStile = 62015408;
        public const int ImpOfLostProperty = 36584821;
        public const int MothAtTheWindow = 23434538;
        public const int GargantarEggStillWarm = 63845230;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int EverythingOutOfTheLarder = 59750328;
        public const int BorrowedLantern = 70368879;
        public const int ThePedlarsTray = 98645731;
        public const int ARowOfScarecrows = 73915051;
        public const int ALongerStick = 19508728;
        public const int AFingerOnTheLips = 10045474;
        public const int LetSleepingThingsLie = 10813327;
        public const int FairSharesAtClosingTime = 15693423;
        public const int GritInBothEyes = 23924608;
        public const int FordInSpate = 47475363;
        public const int WindThatKeepsTheDead = 30241314;
        public const int BootsFullOfWater = 36975314;
        public const int NoWordsAfterCurfew = 58921041;
        public const int ByOrderNoSpelling = 61740673;
        public const int ShoulderToThePlank = 61936647;
        public const int WashedOutByMorning = 69452756;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int BridgeClosedWithApologies = 77538567;
        public const int KestrelAboveTheWeather = 86221741;
        public const int CrookNeckDragonThatHerds = 31833038;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        [Contract] public const int DoormanOfTheSnug = 5043010;
        public const int Card30194529 = 30194529;
        [Contract] public const int Card72529749 = 72529749;
        [Contract] public const int BadDreamOfHooves = 38342335;
        public const int BadDreamOfThatch = 2857636;
        public const int StewardOfTheTwoStones = 24094258;
        public const int BadDreamOfDogs = 75452921;
        public const int PianoTunersVan = 50588353;
        public const int MotherOfMolehills = 3987233;
        public const int AerolanceKindling = 63288573;
        public const int SpiderInTheLedger = 98978921;
        public const int CinderlingOnTheCandleEnd = 41999284;
        [Contract] public const int BadDreamOfWings = 65330383;
    }
}
