namespace Auton.Game.AI.Decks;

public sealed partial class CroakmireExecutor
{
    public static class CardId
    {
        public const int BogleapAlderman = 23950192;
        public const int BogleapMessenger = 90311614;
        public const int BogleapWithASuitcase = 9126351;
        public const int BogleapPlusOne = 50088247;
        public const int BogleapThirdTimeLucky = 1357146;
        public const int BogleapMotherOfForty = 46239604;
        public const int BogleapTheOtherTwin = 80250319;
        public const int QuorumOfTheDitch = 84206435;
        public const int WhatThePeatKeeps = 81439173;
        public const int DredgingDay = 96947648;
        public const int OnlyRestingInTheMud = 33057951;
        public const int WhoeverAnswersFirst = 83764718;
        public const int ANameAcrossTheHeather = 97077563;
        public const int DuckweedWallToWall = 29047353;
        public const int StirringUpTheBottom = 72892473;
        public const int HighWindOnWashingDay = 18144506;
        public const int CrowsErrand = 5133471;
        public const int NightWithoutStars = 53129443;
        public const int GustOverTheTor = 5318639;
        public const int SentHomeByLantern = 14087893;
        public const int TheBeckBurstsItsBanks = 53582587;
        public const int CroakmireLordMayor = 90809975;
        public const int CroakmireToastmaster = 84224627;
        public const int CroakmireBeadlePuffedUp = 36776089;
        public const int CroakmireChoirmaster = 2766877;
        public const int CrierWithACrackedBell = 79606837;
    }
}
