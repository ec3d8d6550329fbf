namespace Auton.Game.AI.Decks;

public sealed partial class KorvathExecutor
{
    public static class CardId
    {
        public const int HollowriftElder = 32731036;
        public const int KorvathsShadow = 25451383;
        public const int HollowriftDitchworm = 60242223;
        public const int MurkcrownFool = 62962630;
        public const int Korvath = 68468459;
        public const int KorvathsStoat = 45484331;
        public const int MurkcrownNurse = 45883110;
        public const int KorvathsFiddler = 95515789;
        public const int KorvathsJackdaw = 19096726;
        public const int MurkcrownUnderstudy = 36577931;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;

        public const int AlmsFromTheCrypt = 1984618;
        public const int OneMoreForSupper = 6498706;
        public const int ScorchveilWake = 34995106;
        public const int ScorchveilWedding = 44362883;
        public const int PutByInTheTeaCaddy = 75500286;
        public const int WhatThePeatKeeps = 81439173;
        public const int ScorchveilToast = 29948294;
        public const int ScorchveilInvitation = 36637374;
        public const int ScorchveilEncore = 82738008;
        public const int ScorchveilGuestBook = 18973184;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int ScorchveilHush = 19271881;
        public const int ScorchveilKennel = 32756828;
        public const int ScorchveilObjection = 17751597;
        public const int AFingerOnTheLips = 10045474;

        public const int ThreeInOneCoat = 11321089;
        public const int KorvathInWhite = 38811586;
        public const int KorvathInFrost = 44146295;
        public const int TwinGatecrasher = 92892239;
        public const int KorvathInLamplight = 70534340;
        public const int KorvathInCompany = 3410461;
        public const int DragonOfTheChoirLoft = 24915933;
        public const int MurkcrownDowager = 72272462;
        public const int KorvathInIron = 1906812;
        public const int KorvathInAshes = 41373230;
        public const int KorvathInFeathers = 51409648;
        public const int KorvathInEmbers = 87746184;
        public const int CreedmarkAbbess = 53971455;

        // Cards of other decks.
        public const int BadLightForReading = 82732705;
        public const int FairSharesAtClosingTime = 15693423;
        public const int SextonOnStrike = 91800273;
        public const int StoneThatFellOnTheFair = 27204311;
        public const int CuckooInTheVestry = 10158145; // is given to the opponent, who is glad to tribute it
        public const int VeilthornReeveOfLostThings = 48626373; // banishes what would go to the graveyard
    }

    private const int SetcodeGhastmail = 219;
    private const int SetcodeDirgewright = 283;
    private const int SetcodeScorchveil = 349;
    private const int SetcodeMurkcrown = 356;
    private const int SetcodeHollowrift = 392;
    private const int SetcodeFalcryne = 413;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [CardId.MurkcrownFool, CardId.WrenBehindTheChimney, CardId.MothAtTheWindow, CardId.AFingerOnTheLips]),
        (2, [CardId.Korvath, CardId.AlmsFromTheCrypt, CardId.OneMoreForSupper, CardId.StruckFromTheParishBook]),
        (1, [
            CardId.HollowriftElder, CardId.KorvathsShadow, CardId.HollowriftDitchworm, CardId.KorvathsStoat, CardId.MurkcrownNurse,
            CardId.KorvathsFiddler, CardId.KorvathsJackdaw, CardId.MurkcrownUnderstudy, CardId.ScorchveilWake, CardId.ScorchveilWedding,
            CardId.PutByInTheTeaCaddy, CardId.WhatThePeatKeeps, CardId.ScorchveilToast, CardId.ScorchveilInvitation, CardId.WeHaveOneOfThoseAtHome,
            CardId.ScorchveilEncore, CardId.ScorchveilGuestBook, CardId.ScorchveilHush, CardId.ScorchveilKennel, CardId.ScorchveilObjection,
        ]));

    /// <summary>The fusion monsters that need Korvath as material.</summary>
    private static readonly int[] FusionsOfKorvath =
    [
        CardId.KorvathInAshes, CardId.KorvathInIron, CardId.KorvathInEmbers, CardId.KorvathInLamplight,
        CardId.KorvathInCompany, CardId.KorvathInFrost, CardId.KorvathInFeathers, CardId.KorvathInWhite,
    ];

    private static readonly int[] NeverFusionMaterial =
    [
        CardId.KorvathInCompany, CardId.KorvathInWhite, 79229522, 65029288, 30864377, 33964637, 87116928, 13735899, 28226490, 80453041,
        63845230, 2992467, 16366810, 40217358, 47346782, 50893987, 71459017, 84433295, 85101097,
    ];

    private static readonly int[] NeverNegated = [58699500, 20343502, CardId.KorvathsShadow, 19403423];

    /// <summary>Dragons that would respond to Korvath's effect. They are taken as material for "Korvath in Company" instead, which starts no chain.</summary>
    private static readonly int[] DangerousDragons =
    [
        27548199, CardId.TwinGatecrasher, 98630720, 9753964, 99585850, 24361622, 27572350,
        69120785, 96402918, 74294676, 42752141, 18511599, 35103106, 26268488,
    ];
}
