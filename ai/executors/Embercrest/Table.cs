using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Plays four level 4 monsters that summon themselves and search for one another. Pairs of them become Xyz monsters: first the Warden, who searches, then
/// one that suits the duel, and the Great Beacon, which destroys cards on the opponent's turn.
/// </summary>
[Deck("Embercrest", "AI_Embercrest")]
public sealed partial class EmbercrestExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int Kindler = 8633261;
        public const int TinderGirl = 35844557;
        public const int AshRaker = 72238166;
        public const int Lookout = 34022970;
        public const int WrenBehindTheChimney = 14558127;
        public const int ShyListener = 97268402;
        public const int WillOTheDitch = 59438930;
        public const int WaspInTheJam = 94145021;
        public const int MothAtTheWindow = 23434538;
        public const int OwletCountingVisitors = 42141493;
        public const int CricketCountingCallers = 84192580;
        public const int ToadCountingRisers = 87126721;

        public const int SignalFromTheNextHill = 7477101;
        public const int ThreeWaysToReadSmoke = 25311006;
        public const int ArmfulOfDryGorse = 85106525;
        public const int Rekindling = 60394026;
        public const int ChainOfFires = 6798031;
        public const int WellOfForgetting = 35261759;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int AFingerOnTheLips = 10045474;

        public const int Warden = 7511613;
        public const int GreatBeacon = 34909328;
        public const int TwoHandedBellows = 45852939;
        public const int MagistrateOfSmallHours = 9940036;
        public const int TowerOnTheNextHill = 2061963;
        public const int DrummerWhoWakesTheValley = 1269512;
        public const int DustDevilOnTheDrove = 6983839;
        public const int WindbreakOfOldDoors = 16643334;
        public const int EelThatGuardsTheDrowned = 21044178;
        public const int ReckonerOfTheNightWatch = 66011101;
        public const int HollowVigilBailiff = 46772449;
        public const int BadgerSleepingItOff = 90590303;
        public const int PowderMonkeyOfTheQuarry = 8728498;

        // Cards to watch for.
        public const int SextonOnStrike = 91800273;
        public const int FairSharesAtClosingTime = 15693423;
        public const int KorvathWhoComesUninvited = 68468459;
        public const int MazegildHostess = 81497285;
        public const int Card35480699 = 35480699;
    }

    public EmbercrestExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookActivate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeActivate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsActivate);
        AddExecutor(ExecutorType.Activate, ShyListener, ShyListenerActivate);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, WillOTheDitchActivate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyActivate);
        AddExecutor(ExecutorType.Activate, ChainOfFires, ChainOfFiresActivateCard);
        AddExecutor(ExecutorType.Activate, HollowVigilBailiff, HollowVigilBailiffActivate);
        AddExecutor(ExecutorType.Activate, GreatBeacon, GreatBeaconActivate);
        AddExecutor(ExecutorType.Activate, Warden, WardenActivate);
        AddExecutor(ExecutorType.Activate, TwoHandedBellows, TwoHandedBellowsActivate);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, EelThatGuardsTheDrownedActivate);
        AddExecutor(ExecutorType.Activate, DustDevilOnTheDrove, DustDevilOnTheDroveActivate);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, WaspInTheJamActivate);
        AddExecutor(ExecutorType.Activate, CricketCountingCallers, CricketCountingCallersActivate);
        AddExecutor(ExecutorType.Activate, ToadCountingRisers, ToadCountingRisersActivate);
        AddExecutor(ExecutorType.Activate, OwletCountingVisitors, OwletCountingVisitorsActivate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowActivate);
        AddExecutor(ExecutorType.Activate, ArmfulOfDryGorse, ArmfulOfDryGorseActivate);
        AddExecutor(ExecutorType.Activate, PowderMonkeyOfTheQuarry, PowderMonkeyOfTheQuarryActivate);
        AddExecutor(ExecutorType.Activate, ReckonerOfTheNightWatch, ReckonerOfTheNightWatchActivate);
        AddExecutor(ExecutorType.Activate, ThreeWaysToReadSmoke, ThreeWaysToReadSmokeActivate);
        AddExecutor(ExecutorType.Activate, ArmfulOfDryGorse, ArmfulOfDryGorseActivateToSearchNecessary);
        AddExecutor(ExecutorType.Activate, SignalFromTheNextHill, SignalFromTheNextHillActivate);
        AddExecutor(ExecutorType.Repos, ChangePositionFirst);

        AddExecutor(ExecutorType.SpSummon, HollowVigilBailiff, HollowVigilBailiffSpSummon);
        AddExecutor(ExecutorType.SpSummon, LessSpSummonExtra);
        AddExecutor(ExecutorType.SpSummon, Warden, FirstWardenSpSummon);
        AddExecutor(ExecutorType.SpSummon, SecondXyzSummon);
        AddExecutor(ExecutorType.SpSummon, TwoHandedBellows, TwoHandedBellowsSpSummon);
        AddExecutor(ExecutorType.SpSummon, FinalXyzSummon);
        AddExecutor(ExecutorType.SpSummon, PowderMonkeyOfTheQuarry, PowderMonkeyOfTheQuarrySpSummon);

        AddExecutor(ExecutorType.Activate, WellOfForgetting, WellOfForgettingActivateForContinue);
        AddExecutor(ExecutorType.Activate, Rekindling, RekindlingActivateFirst);
        AddExecutor(ExecutorType.Activate, AshRaker, AshRakerActivateFirst);
        AddExecutor(ExecutorType.Activate, ChainOfFires, ChainOfFiresActivateRecycleFirst);
        AddExecutor(ExecutorType.SpSummon, Kindler, KindlerSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, AshRaker, AshRakerSpSummonFirst);

        AddExecutor(ExecutorType.Summon, Lookout, LookoutSummon);
        AddExecutor(ExecutorType.SpSummon, Lookout, LookoutSpSummon);
        AddExecutor(ExecutorType.SpSummon, TinderGirl, TinderGirlSpSummon);
        AddExecutor(ExecutorType.Summon, Kindler, KindlerSummon);
        AddExecutor(ExecutorType.Summon, TinderGirl, TinderGirlSummon);
        AddExecutor(ExecutorType.SpSummon, AshRaker, AshRakerSpSummon);
        AddExecutor(ExecutorType.Summon, Level4Summon);
        AddExecutor(ExecutorType.Activate, AshRaker, AshRakerActivate);
        AddExecutor(ExecutorType.Activate, Rekindling, RekindlingActivate);
        AddExecutor(ExecutorType.SpSummon, Kindler, KindlerSpSummon);

        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, MagistrateOfSmallHoursActivateFirst);
        AddExecutor(ExecutorType.Activate, Kindler, KindlerActivate);
        AddExecutor(ExecutorType.Activate, TinderGirl, TinderGirlActivate);
        AddExecutor(ExecutorType.Activate, Lookout, LookoutActivate);
        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, MagistrateOfSmallHoursActivateLater);
        AddExecutor(ExecutorType.Activate, ChainOfFires, ChainOfFiresActivateRecycleLater);
        AddExecutor(ExecutorType.Activate, WellOfForgetting, WellOfForgettingActivate);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
