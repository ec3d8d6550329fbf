using Corvane3;

namespace Auton.Game.AI.Decks;

public sealed partial class SpecterlineExecutor
{
    public static class CardId
    {
        public const int PikeOlderThanThePond = 81823360;
        public const int WrenBehindTheChimney = 14558127;
        public const int GargantarEggStillWarm = 63845230;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int DredgingTheDeepEnd = 47325505;
        public const int EverythingOutOfTheLarder = 59750328;
        public const int AskTheWayToTheFair = 73628505;
        public const int ThePedlarsTray = 98645731;
        public const int ARowOfScarecrows = 73915051;
        public const int SpecterlinePond = 2819435;
        public const int SpecterlineToken = 2819436;
        public const int AFingerOnTheLips = 10045474;
        public const int SpecterlineGaff = 34302287;
        public const int FordInSpate = 47475363;
        public const int HecklerInTheBackRow = 58120309;
        public const int SpecterlineLandingNet = 61397885;
        public const int AFloatThatBobsByItself = 89208725;
        public const int SpecterlinePulledTaut = 19089195;
        public const int OneFlockToAFold = 53334471;
        public const int BadLightForReading = 82732705;
        public const int TheFerrymanShakesHisHead = 99188141;
        [Contract] public const int FalcryneEvenfall = 44508094;
        [Contract] public const int BadDreamOfHooves = 38342335;
        [Contract] public const int BadDreamOfThatch = 2857636;
        [Contract] public const int BadDreamOfDogs = 75452921;
        [Contract] public const int PianoTunersVan = 50588353;
        public const int PowderMillDragon = 5821478;
        public const int Card72529749 = 72529749;
        public const int BadDreamOfWings = 65330383;
        public const int WitchWhoTakesPartExchange = 61665245;
        public const int CrookNeckDragonThatHerds = 31833038;
        public const int ScytheTailOfTheLongMeadow = 85289965;
        public const int MotherOfMolehills = 3987233;
        public const int SpiderInTheLedger = 98978921;
        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int GloamrigTurnstile = 94977269;
        public const int AerolanceChaff = 25955749;
        public const int AerolanceBackdraught = 99550630;
        public const int UmbravokeLectern = 48680970;
        public const int VoltwyrmThunderhead = 15291624;
        public const int MournerAtTheGate = 73642296;
        public const int StruckFromTheParishBook = 24224830;
        public const int ShyListener = 97268402;
        public const int WillOTheDitch = 59438930;
    }
}
