using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class WeepwaterExecutor
{
    public static class CardId
    {
        public const int StrawBeast = 3717252;
        public const int WickerDragon = 77723643;
        public const int Wellspring = 572850;
        public const int ChiefMourner = 73956664;
        public const int AngelWithASpade = 25926710;
        public const int AngelWithARake = 99937011;
        public const int AngelWithABarrow = 62320425;
        public const int AngelWithABroom = 63542003;
        public const int TinOwl = 97518132;
        public const int SuddenShower = 37961969;
        public const int Trickle = 74078255;
        public const int CherubWhoGivesTheNote = 92919429;
        public const int CherubWhoSaysHush = 17266660;
        public const int CherubWhoShutsTheHymnal = 21074344;
        public const int CherubFallenOffTheFont = 40177746;
        public const int DrippingEaves = 6767771;
        public const int WeepwaterVale = 77103950;
        public const int WetBlanket = 74920585;
        public const int WidowerOfTheWeir = 28226490;
        public const int InFullSpate = 84330567;
        public const int Sundew = 69946549;
        public const int BrimmingMere = 92731385;
        public const int Turnstile = 94977269;
        public const int AuntWhoSlamsTheDoor = 80532587;
        public const int DameOfTheGorseHunt = 84815190;
        public const int Dogcart = 33158448;
        public const int EelThatGuardsTheDrowned = 21044178;
        public const int LadyWhoShutsTheMoor = 98127546;
        public const int CrossroadsConstable = 21887175;
        public const int BadDreamOfHooves = 38342335;
        public const int SparkThatFetchesItsFriends = 27381364;
        public const int Courier = 65741786;
    }

    private const int SetcodeWeepwater = 0x181, GloamrigSet = 0x9D;

    /// <summary>The monsters with a fusion effect ("fusers"). The index is the monster's slot in the fusion plan.</summary>
    private static readonly int[] Fusers = [Wellspring, SuddenShower, Trickle];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [Wellspring, SuddenShower, Trickle, AngelWithASpade, AngelWithABarrow, AngelWithARake]),
        (3, [CherubWhoGivesTheNote, CherubWhoSaysHush, CherubWhoShutsTheHymnal]),
        (2, [AngelWithABroom, ChiefMourner, WetBlanket, WeepwaterVale]),
        (1, [StrawBeast, DrippingEaves, CherubFallenOffTheFont, WickerDragon, TinOwl]));

    /// <summary>Monsters that are too good to be link material.</summary>
    private static readonly int[] NotLinkMaterial =
        [InFullSpate, DameOfTheGorseHunt, CrossroadsConstable, EelThatGuardsTheDrowned, Sundew, LadyWhoShutsTheMoor, Dogcart, WidowerOfTheWeir];

    /// <summary>Cards that other decks need in their graveyard.</summary>
    private static readonly int[] GraveyardKeyCards =
    [
        55623480, 86682165, 60461804, 10000090, 28651380, 97565997, 87074380, 80208158, 95440946, 93880808, 16261341, 91749600, 26866984, 5141117,
        50383626, 30576089, 22586618, 7445307, 73478096, 18558867, 51617185, 60880471, 34172284, 88774734, 25451383, 71197066, 24226942, 78077209,
        98787535, 29601381, 83203672, 62383431, 89552119, 92418590, 31042659, 83303851, 17502671, 11366199, 46668237, 64382839, 46290741, 25607552,
        1295442, 5560911, 56174248, 7407724, 1855886, 27198001, 11074235, 48372950, 94142993, 81866673, 34966096, 42006475, 99733359, 20799347,
        71985676, 55787576, 43266605, 3422200, 97962972, 20773176, 84976088, 55151012, 80208323, 98881700, 56677752, 24506253, 6180710, 20056760,
        44928016, 45702014, 60316373, 37683547, 62962630, 20065259, 8571567, 21351206, 35998832, 26077387, 37351133, 94730900, 83682209, 38695361,
        59707204, 12469386, 1833916, 98806751, 82496097, 27182739, 28762303, 74578072, 30303854, 5370235, 50546208, 44818, 67436768, 29169993,
        10286023, 19667590, 47897376, 74891384, 66752837, 43534808, 56815977, 81344070, 59724555, 93708824, 43411796, 7084129, 51993760, 87988305,
        23619206, 86962245, 48144778, 30068120, 9047460, 25538345, 69764158, 70645913, 55702233, 10928224, 79531196, 23893227, 57421866, 94693857,
        78080961, 9742784, 59185998, 93169863, 46576366, 2830693, 68543408, 50820852, 2511, 8972398, 61488417, 71734607, 63180841, 51447164,
        74586817, 28403802, 91575236, 286392, 97584719, 60195675, 24701066, 20665527, 73345237, 23732205, 146746, 72218246, 41999284, 60303245,
    ];

    /// <summary>Enemy graveyard cards that are shuffled into the deck first.</summary>
    private static readonly int[] ShuffledFirst = [.. Fusers, ChiefMourner, 8736823, 98715423, 17484499, .. GraveyardKeyCards];

    /// <summary>Enemy cards that would only be summoned again from the extra deck.</summary>
    private static readonly int[] NeverShuffled = [InFullSpate, 50588353, 44097050];

    /// <summary>Enemy cards that gain from being banished.</summary>
    private static readonly int[] NeverBanished =
        [18743376, 72355272, 81555617, 45960523, 29596581, 56713174, 80280944, 61103515, 28297833, 90020780, 8736823];
}
