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
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, ShyListener, ShyListenerEffect);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, WillOTheDitchEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, ChainOfFires, ChainOfFiresEffectToNegate);
        AddExecutor(ExecutorType.Activate, HollowVigilBailiff, HollowVigilBailiffEffect);
        AddExecutor(ExecutorType.Activate, GreatBeacon, GreatBeaconEffect);
        AddExecutor(ExecutorType.Activate, Warden, WardenEffect);
        AddExecutor(ExecutorType.Activate, TwoHandedBellows, TwoHandedBellowsEffect);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, EelThatGuardsTheDrownedEffect);
        AddExecutor(ExecutorType.Activate, DustDevilOnTheDrove, DustDevilOnTheDroveEffect);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, WaspInTheJamEffect);
        AddExecutor(ExecutorType.Activate, CricketCountingCallers, CricketCountingCallersEffect);
        AddExecutor(ExecutorType.Activate, ToadCountingRisers, ToadCountingRisersEffect);
        AddExecutor(ExecutorType.Activate, OwletCountingVisitors, OwletCountingVisitorsEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, ArmfulOfDryGorse, ArmfulOfDryGorseEffectBeforeReckoner);
        AddExecutor(ExecutorType.Activate, PowderMonkeyOfTheQuarry, PowderMonkeyOfTheQuarryEffect);
        AddExecutor(ExecutorType.Activate, ReckonerOfTheNightWatch, ReckonerOfTheNightWatchEffect);
        AddExecutor(ExecutorType.Activate, ThreeWaysToReadSmoke, ThreeWaysToReadSmokeEffect);
        AddExecutor(ExecutorType.Activate, ArmfulOfDryGorse, ArmfulOfDryGorseEffectToSearch);
        AddExecutor(ExecutorType.Activate, SignalFromTheNextHill, SignalFromTheNextHillEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);

        AddExecutor(ExecutorType.SpSummon, HollowVigilBailiff, HollowVigilBailiffSpSummon);
        AddExecutor(ExecutorType.SpSummon, OnlyXyzSpSummon);
        AddExecutor(ExecutorType.SpSummon, Warden, WardenSpSummon);
        AddExecutor(ExecutorType.SpSummon, SecondXyzSpSummon);
        AddExecutor(ExecutorType.SpSummon, TwoHandedBellows, TwoHandedBellowsSpSummon);
        AddExecutor(ExecutorType.SpSummon, FinalXyzSpSummon);
        AddExecutor(ExecutorType.SpSummon, PowderMonkeyOfTheQuarry, PowderMonkeyOfTheQuarrySpSummon);

        AddExecutor(ExecutorType.Activate, WellOfForgetting, WellOfForgettingEffectFirst);
        AddExecutor(ExecutorType.Activate, Rekindling, RekindlingEffectFirst);
        AddExecutor(ExecutorType.Activate, AshRaker, AshRakerEffectFirst);
        AddExecutor(ExecutorType.Activate, ChainOfFires, ChainOfFiresEffectToRecycleFirst);
        AddExecutor(ExecutorType.SpSummon, Kindler, KindlerSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, AshRaker, AshRakerSpSummonFirst);

        AddExecutor(ExecutorType.Summon, Lookout, LookoutSummon);
        AddExecutor(ExecutorType.SpSummon, Lookout, LookoutSpSummon);
        AddExecutor(ExecutorType.SpSummon, TinderGirl, TinderGirlSpSummon);
        AddExecutor(ExecutorType.Summon, Kindler, KindlerSummon);
        AddExecutor(ExecutorType.Summon, TinderGirl, TinderGirlSummon);
        AddExecutor(ExecutorType.SpSummon, AshRaker, AshRakerSpSummon);
        AddExecutor(ExecutorType.Summon, Level4Summon);
        AddExecutor(ExecutorType.Activate, AshRaker, AshRakerEffect);
        AddExecutor(ExecutorType.Activate, Rekindling, RekindlingEffect);
        AddExecutor(ExecutorType.SpSummon, Kindler, KindlerSpSummon);

        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, MagistrateOfSmallHoursEffectFirst);
        AddExecutor(ExecutorType.Activate, Kindler, KindlerEffect);
        AddExecutor(ExecutorType.Activate, TinderGirl, TinderGirlEffect);
        AddExecutor(ExecutorType.Activate, Lookout, LookoutEffect);
        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, MagistrateOfSmallHoursEffect);
        AddExecutor(ExecutorType.Activate, ChainOfFires, ChainOfFiresEffectToRecycle);
        AddExecutor(ExecutorType.Activate, WellOfForgetting, WellOfForgettingEffect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
