using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class VoltwyrmExecutor
{
    public static class CardId
    {
        public const int OakSplitter = 5206415;
        public const int HollowriftElder = 32731036;
        public const int DrakeOfBothTwilights = 90488465;
        public const int SinkholeWyrm = 6637331;
        public const int CulvertDrake = 33854624;
        public const int LongRumble = 29596581;
        public const int SteeplePercher = 83107873;
        public const int ForkedThrice = 31786629;
        public const int LampSnuffer = 56713174;
        public const int DrakeAfterSundown = 61901281;
        public const int DrakeBeforeSunup = 99234526;
        public const int BoyWhoCountsTheSeconds = 92998610;
        public const int AmberRubbedOnWool = 44586426;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;
        public const int WhelpOnTheWeathervane = 76218313;
        public const int Elver = 20318029;
        public const int BargainAfterDusk = 1475311;
        public const int PutByInTheTeaCaddy = 75500286;
        public const int WeatherFront = 95238394;
        public const int BetweenFlashAndBang = 99266988;
        public const int StruckFromTheParishBook = 24224830;
        public const int CellarHatch = 34090915;
        public const int AFingerOnTheLips = 10045474;
        public const int CrackleToken = 44586427;
        public const int RightOverhead = 41685633;
        public const int Thunderhead = 15291624;
        public const int EelThatGuardsTheDrowned = 21044178;
        public const int LadyWhoShutsTheMoor = 98127546;
        public const int CrossroadsConstable = 21887175;
        public const int Locksmith = 86066372;
        public const int ShepherdessOfHush = 4280258;
        public const int BadDreamOfHooves = 38342335;
        public const int Carter = 83152482;
        public const int Courier = 65741786;
        public const int RamAtTheSheepGate = 50277355;
        public const int BindweedGoBetween = 70369116;
        public const int DrakeCurledInTheFlue = 73539069;
        public const int CinderlingOnTheCandleEnd = 41999284;
    }

    private const int VoltwyrmSet = 0x11C;

    /// <summary>How many Thunder monsters the main deck is assumed to hold, and how many of them are Voltwyrms.</summary>
    private const int ThundersInDeck = 18, VoltwyrmsInDeck = 14;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [BargainAfterDusk, Elver, MothAtTheWindow, ForkedThrice, AmberRubbedOnWool, LampSnuffer, BetweenFlashAndBang]),
        (2, [SinkholeWyrm, AFingerOnTheLips, WrenBehindTheChimney, StruckFromTheParishBook, LongRumble, HollowriftElder]),
        (2, [CulvertDrake, DrakeAfterSundown, SteeplePercher, BoyWhoCountsTheSeconds, WeatherFront, DrakeBeforeSunup]),
        (1, [OakSplitter, CellarHatch, PutByInTheTeaCaddy, WhelpOnTheWeathervane, DrakeOfBothTwilights]));

    /// <summary>The monsters that the Ram can revive.</summary>
    private static readonly int[] RevivableByRam =
        [Elver, AmberRubbedOnWool, WrenBehindTheChimney, MothAtTheWindow, WhelpOnTheWeathervane, BoyWhoCountsTheSeconds];

    /// <summary>Monsters that cannot be normal summoned.</summary>
    private static readonly int[] NotNormalSummonable = [OakSplitter, HollowriftElder, DrakeOfBothTwilights, DrakeAfterSundown, DrakeBeforeSunup];

    private static readonly int[] Fusions = [Thunderhead, RightOverhead];

    private static readonly int[] HollowriftDragons = [CulvertDrake, SinkholeWyrm];

    /// <summary>The Voltwyrms that are worth banishing or using as material, the best first.</summary>
    private static readonly int[] Fetchers = [LongRumble, LampSnuffer, Elver];

    /// <summary>Material for the Carter, the most expendable first.</summary>
    private static readonly int[] CarterMaterials =
    [
        DrakeCurledInTheFlue, CrackleToken, AmberRubbedOnWool, Elver, ForkedThrice, DrakeBeforeSunup, SteeplePercher, MothAtTheWindow,
        BoyWhoCountsTheSeconds, RamAtTheSheepGate, LongRumble, LampSnuffer, DrakeAfterSundown, WhelpOnTheWeathervane, CulvertDrake, SinkholeWyrm,
        DrakeOfBothTwilights, CinderlingOnTheCandleEnd, HollowriftElder, OakSplitter, BindweedGoBetween, Courier,
    ];
}
