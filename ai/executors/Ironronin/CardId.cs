namespace Auton.Game.AI.Decks;

public sealed partial class IronroninExecutor
{
    public static class CardId
    {
        public const int OldBoiler = 19510093;
        public const int Oven = 34496660;
        public const int Stovepipe = 90361010;
        public const int Kettle = 82112494;
        public const int CoalScuttle = 78391364;
        public const int SpareLegs = 56727340;
        public const int EggTimer = 83334932;
        public const int Fireguard = 14624296;
        public const int Bellows = 95500396;
        public const int ScrapDray = 10604644;

        public const int MothAtTheWindow = 23434538;
        public const int WrenBehindTheChimney = 14558127;
        public const int WillOTheDitch = 59438930;
        public const int ShyListener = 97268402;
        public const int WaspInTheJam = 94145021;
        public const int MournerAtTheGate = 73642296;
        public const int LampBoy = 38814750;
        public const int SleepingPartner = 49036338;

        public const int GreatRange = 64193046;
        public const int DameOfTheGorseHunt = 84815190;
        public const int TractionEngine = 30983281;
        public const int TackleDragon = 27548199;
        public const int NightRange = 76471944;
        public const int Lodger = 74586817;
        public const int Mangle = 28912357;
        public const int BadDream = 38342335;
        public const int Spark = 27381364;
        public const int Rummager = 22423493;
        public const int Courier = 65741786;
        public const int Tinker = 33918636;
    }
}
