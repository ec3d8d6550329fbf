namespace Auton.Game.AI.Decks;

public sealed partial class AuralithExecutor
{
    public static class CardId
    {
        public const int SleepingPartner = 49036338;
        public const int PitchStone = 29432356;
        public const int FirstFiddle = 3611830;
        public const int Latecomer = 76794549;
        public const int BogDragon = 5560911;
        public const int AuntInTheFrontRow = 96227613;
        public const int RosinwoodHound = 27354732;
        public const int QuellithFalls = 58990362;
        public const int WhistleHoleWyrm = 20773176;
        public const int Descant = 22617205;
        public const int Dragonet = 69610326;
        public const int DovecoteHomer = 14785765;
        public const int Precentor = 95401059;
        public const int DovecoteSquab = 31314549;
        public const int Drone = 96223501;
        public const int DovecoteTumbler = 52159691;
        public const int QuellithSpring = 21495657;
        public const int Echo = 57777714;
        public const int PageTurner = 92559258;
        public const int LampBoy = 38814750;
        public const int KiteFlyersSpool = 72291078;
        public const int MothAtTheWindow = 23434538;
        public const int Bobbin = 94693857;
        public const int MilkChurnRocket = 9742784;
        public const int BailiffsCat = 19580308;
        public const int OfficeBoy = 11609969;
        public const int Icicle = 61488417;

        public const int AllTheDovesAtOnce = 23581825;
        public const int CallForTheBand = 38943357;
        public const int BarrowOfTheLongDragons = 41620959;
        public const int AskTheWayToTheFair = 73628505;
        public const int Evensong = 74580251;
        public const int WhatThePeatKeeps = 81439173;
        public const int StruckFromTheParishBook = 24224830;
        public const int SmallPrint = 46372010;
        public const int AuralithRing = 32354768;
        public const int BarsRest = 96073342;
        public const int Discord = 35561352;
        public const int UnderQuellithIce = 57831349;
        public const int RuntOfTheLitter = 2295440;

        public const int TackleDragon = 27548199;
        public const int Usher = 80696379;
        public const int Dogcart = 33158448;
        public const int IceHarper = 65536818;
        public const int Crier = 79606837;
        public const int DovecoteFlock = 88581108;
        public const int DovecoteKeeper = 96157835;
        public const int DovecoteFantail = 73347079;
        public const int FourRoadsWyvern = 74997493;
        public const int KiteLoft = 44097050;
        public const int Steward = 24094258;
        public const int PianoTunersVan = 50588353;
        public const int LandingBoard = 36429703;
        public const int CandleEnd = 41999284;
        public const int Lodger = 74586817;
        public const int PaperKiteToken = 44097051;
    }
}
