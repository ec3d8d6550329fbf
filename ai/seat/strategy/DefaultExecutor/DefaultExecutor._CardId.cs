/*
 * Gives names to the numbers that the conditions pass to IsCode, HasInMonstersZone,
 * ChainContainsCard and HasSetcode. A condition called DefaultCard followed by digits belongs to
 * the constant with that value: DefaultCard5318639 serves GustOverTheTor. Card codes and setcodes
 * are both plain ints, so the compiler does not notice when one is passed where the other is
 * meant.
 */
namespace Auton.Game.AI;

public abstract partial class DefaultExecutor
{
    /// <summary>Codes of the cards that the stock conditions and the Lucky bot refer to.</summary>
    protected internal static class _CardId
    {
        /// <summary>
        /// If the last card in the chain is this one or ShyListener, IsWorthDisabling returns
        /// false, which holds back the bot's own copies of both.
        /// </summary>
        public const int AFingerOnTheLips = 10045474; // negates a monster, and a column when it was set
        public const int ANameAcrossTheHeather = 97077563;
        public const int ARowOfScarecrows = 73915051;
        public const int AeonwardDecimaHourOfEmbers = 6616912;
        public const int AeonwardGloamHourOfCrows = 60222213;
        public const int AeonwardLastHourBeforeBread = 92435533;
        public const int AeonwardLoamHourOfRoots = 34137269;
        public const int AeonwardMortaHourOfFrost = 7733560;
        public const int AeonwardNonaHourOfOwls = 33015627;
        public const int AeonwardScaldHourOfKettles = 74530899;
        public const int AeonwardSkirlHourOfGates = 91712985;
        public const int AeonwardTarnHourOfStillWater = 65314286;
        public const int AeonwardWickHourOfCandles = 28929131;
        /// <summary>
        /// IsWorthDisabling refuses to answer it while the opponent holds more than two cards:
        /// three in hand stop the bot, two do not.
        /// </summary>
        public const int AuctioneerOfSmallHours = 46659709;
        public const int BargainAfterDusk = 1475311;
        public const int BarnLiftingSquall = 19613556;
        public const int BogleapMotherOfForty = 46239604;
        /// <summary>
        /// One of four codes that DefaultCard14558127 will not answer when they are last in the
        /// chain; the others are TheBakersThirteenth, MoonInTheMilkPail and WindThatKeepsTheDead.
        /// </summary>
        public const int BorrowedLantern = 70368879;
        public const int BreakwaterOldMan = 95466842;
        public const int ByOrderNoSnares = 51452091; // negates traps
        public const int ByOrderNoSpelling = 61740673; // negates spells
        public const int ChalkCircle = 78474168;
        public const int ChildBehindTheMusicians = 14957440;
        public const int CoachWithNoHorsesThenTooMany = 26593852;
        public const int CreditorFromUnderTheBridge = 6039967;
        public const int CrossroadsBonfire = 67616300; // has two effects, by life points
        public const int CrossroadsConstable = 21887175;
        public const int CrowsErrand = 5133471;
        public const int CurtainsDrawnEarly = 49238328; // is never set for protection
        public const int EggThiefsRegret = 24454387;
        public const int FalcryneOnTheWindowsill = 9666558;
        public const int FirstStoneBuriedSide = 8124921;
        public const int FirstStoneEveningSide = 70903634;
        public const int FirstStoneMorningSide = 7902349;
        public const int FirstStoneMossySide = 44519536;
        public const int FirstStoneTheListeningFace = 33396948;
        /// <summary>
        /// MonsterToDisable falls back on it when its first two searches find nothing, provided it
        /// is battling a monster of the bot's and is not yet disabled.
        /// </summary>
        public const int GargantarEggStillWarm = 63845230; // wins every battle
        public const int GargantarOfGallowsTor = 36956512;
        public const int GargantarOfRattlingScree = 29726552;
        public const int GargantarOfTheBurningLing = 93332803;
        public const int GargantarOfTheDrownedFell = 55063751;
        public const int GargantarOfTheHollowHill = 28674152;
        public const int GargantarOfTheWhiteScar = 63941210;
        public const int GargantarOfThunderHowe = 48770333;
        public const int GargantarTheLowSunOnLegs = 84769941;
        public const int GateThatWasAlwaysShut = 32491822;
        public const int GustOverTheTor = 5318639;
        public const int HayKnifeWidow = 18940556;
        public const int HearthbackDragonOfTheLastSupperBell = 70902743;
        public const int HedgeOnTheWindwardSide = 87294988;
        public const int HighWindOnWashingDay = 18144506;
        public const int HollowVigilBailiff = 46772449;
        public const int HollowVigilLamplighter = 56832966; // grows to 5000 with two materials
        public const int HollowVigilTurnkey = 82633039;
        /// <summary>
        /// Its row in the DefaultExecutor constructor has no condition of its own, unlike the other
        /// four.
        /// </summary>
        public const int HurdleAtTheLychGate = 46565218;
        public const int ImpWithABiggerBrother = 48745395;
        /// <summary>
        /// Needs more than 2000 life points, where TheQuietBell needs more than 1500; at exactly
        /// those totals the conditions fail.
        /// </summary>
        public const int IronFordVerdict = 84749824;
        public const int KeeperOfTheTollBook = 53765052; // makes spells worth setting first
        public const int KnockThatNobodyMade = 34267821;
        /// <summary>
        /// Shares the condition of NightWithoutStars, as TheSkySplits does, so a change to
        /// DefaultCard53129443 moves all three.
        /// </summary>
        public const int LooseScree = 97169186;
        public const int LoudestManAtTheFair = 33652635;
        public const int MoonInTheMilkPail = 64734921;
        public const int MothAtTheWindow = 23434538;
        public const int MournerAtTheGate = 73642296;
        public const int NightWithoutStars = 53129443;
        public const int NoWordsAfterCurfew = 58921041; // spells have to be set first
        public const int OldFriendsWhoDoNotSpeak = 20366274;
        public const int OneOfFiveDoors = 83326048;
        public const int PallidrakeApex = 55410871; // deals battle damage by difference
        public const int PeatTakesTheCareless = 94192409;
        public const int PloughThatWentOnWithoutTheFarmer = 12307878;
        public const int PostmanWithTooManyDoors = 12652643;
        public const int ScarecrowWhoOwnsTheField = 50449881;
        public const int SentHomeByLantern = 14087893;
        public const int SergeantOfTheNarrowLane = 99348756;
        public const int SheriffOfTheUnpaidRoad = 79575620;
        public const int ShyListener = 97268402;
        public const int SlatewingDragonThatAnswersBack = 50954680;
        public const int SparrowInTheSlipstream = 51962254;
        public const int StormWithTwoMouths = 14532163; // removes attack monsters or spells and traps, as its player says
        /// <summary>
        /// Array.Find returns 0 when none of the seven listed codes fits the chain card, so a code
        /// of 0 could not be told from no match.
        /// </summary>
        public const int StruckFromTheParishBook = 24224830; // negates what it banishes, until the next turn ends
        public const int SurveyorOfUnlevelGround = 51788412;
        public const int TheBakersThirteenth = 60600126;
        /// <summary>
        /// Three monsters that would fall justify it while the bot has three or fewer, and each
        /// must be in attack position with more attack than the bot's best value.
        /// </summary>
        public const int TheBeckBurstsItsBanks = 53582587;
        public const int TheHillsChangePlaces = 99330325;
        public const int TheLastWord = 41420027;
        public const int TheMoorAtMidnight = 75952542;
        public const int TheOldDroveRoad = 49568943;
        public const int TheQuietBell = 40605147;
        public const int TheSkySplits = 12580477;
        public const int ThirdInTheQueue = 10375182;
        public const int ThornwickTopiaryBear = 211280;
        public const int TollOfTheNorthWind = 8267140;
        public const int TroubleAtTheFord = 26412047;
        public const int VeilthornGatepost = 78534861;
        public const int WaspInTheJam = 94145021; // stops searching and drawing for the turn
        public const int WeHaveOneOfThoseAtHome = 65681983; // negates what it banishes, for this turn
        public const int WellOfForgetting = 35261759;
        /// <summary>
        /// With no chain card its first test passes, because null is not true, and DefaultTrap
        /// decides alone.
        /// </summary>
        public const int WillOTheDitch = 59438930;
        public const int WindThatKeepsTheDead = 30241314;
        public const int WrenBehindTheChimney = 14558127;

        // A card that the game does not have.
        public const int Card4227096 = 4227096; // stops searching for several turns
    }

    /// <summary>
    /// Protected internal, so that DefenderRules, which does not derive from DefaultExecutor, can
    /// reach these names through its using static.
    /// </summary>
    protected internal static class _Setcode
    {
        public const int Aeonward = 74;
        public const int Set286 = 286;
        public const int Veilthorn = 393;
        /// <summary>
        /// A summon of nothing but these from the graveyard does not trigger TheLastWord,
        /// IronFordVerdict or TheQuietBell; one other monster among them is enough to lift that.
        /// </summary>
        public const int Falcryne = 413;
        public const int Thornwick = 468;
    }
}
