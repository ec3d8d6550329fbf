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
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, ShyListener, Card97268402Activate);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, Card59438930Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, ChainOfFires, Card6798031ActivateCard);
        AddExecutor(ExecutorType.Activate, HollowVigilBailiff, Card46772449Activate);
        AddExecutor(ExecutorType.Activate, GreatBeacon, Card34909328Activate);
        AddExecutor(ExecutorType.Activate, Warden, Card7511613Activate);
        AddExecutor(ExecutorType.Activate, TwoHandedBellows, Card45852939Activate);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, Card21044178Activate);
        AddExecutor(ExecutorType.Activate, DustDevilOnTheDrove, Card6983839Activate);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, Card94145021Activate);
        AddExecutor(ExecutorType.Activate, CricketCountingCallers, Card84192580Activate);
        AddExecutor(ExecutorType.Activate, ToadCountingRisers, Card87126721Activate);
        AddExecutor(ExecutorType.Activate, OwletCountingVisitors, Card42141493Activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, ArmfulOfDryGorse, Card85106525Activate);
        AddExecutor(ExecutorType.Activate, PowderMonkeyOfTheQuarry, Card8728498Activate);
        AddExecutor(ExecutorType.Activate, ReckonerOfTheNightWatch, Card66011101Activate);
        AddExecutor(ExecutorType.Activate, ThreeWaysToReadSmoke, Card25311006Activate);
        AddExecutor(ExecutorType.Activate, ArmfulOfDryGorse, Card85106525ActivateToSearchNecessary);
        AddExecutor(ExecutorType.Activate, SignalFromTheNextHill, Card7477101Activate);
        AddExecutor(ExecutorType.Repos, ChangePositionFirst);

        AddExecutor(ExecutorType.SpSummon, HollowVigilBailiff, Card46772449SpSummon);
        AddExecutor(ExecutorType.SpSummon, LessSpSummonExtra);
        AddExecutor(ExecutorType.SpSummon, Warden, FirstCard7511613SpSummon);
        AddExecutor(ExecutorType.SpSummon, SecondXyzSummon);
        AddExecutor(ExecutorType.SpSummon, TwoHandedBellows, Card45852939SpSummon);
        AddExecutor(ExecutorType.SpSummon, FinalXyzSummon);
        AddExecutor(ExecutorType.SpSummon, PowderMonkeyOfTheQuarry, Card8728498SpSummon);

        AddExecutor(ExecutorType.Activate, WellOfForgetting, Card35261759ActivateForContinue);
        AddExecutor(ExecutorType.Activate, Rekindling, Card60394026ActivateFirst);
        AddExecutor(ExecutorType.Activate, AshRaker, Card72238166ActivateFirst);
        AddExecutor(ExecutorType.Activate, ChainOfFires, Card6798031ActivateRecycleFirst);
        AddExecutor(ExecutorType.SpSummon, Kindler, Card8633261SpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, AshRaker, Card72238166SpSummonFirst);

        AddExecutor(ExecutorType.Summon, Lookout, Card34022970Summon);
        AddExecutor(ExecutorType.SpSummon, Lookout, Card34022970SpSummon);
        AddExecutor(ExecutorType.SpSummon, TinderGirl, Card35844557SpSummon);
        AddExecutor(ExecutorType.Summon, Kindler, Card8633261Summon);
        AddExecutor(ExecutorType.Summon, TinderGirl, Card35844557Summon);
        AddExecutor(ExecutorType.SpSummon, AshRaker, Card72238166SpSummon);
        AddExecutor(ExecutorType.Summon, Level4Summon);
        AddExecutor(ExecutorType.Activate, AshRaker, Card72238166Activate);
        AddExecutor(ExecutorType.Activate, Rekindling, Card60394026Activate);
        AddExecutor(ExecutorType.SpSummon, Kindler, Card8633261SpSummon);

        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, Card9940036ActivateFirst);
        AddExecutor(ExecutorType.Activate, Kindler, Card8633261Activate);
        AddExecutor(ExecutorType.Activate, TinderGirl, Card35844557Activate);
        AddExecutor(ExecutorType.Activate, Lookout, Card34022970Activate);
        AddExecutor(ExecutorType.Activate, MagistrateOfSmallHours, Card9940036ActivateLater);
        AddExecutor(ExecutorType.Activate, ChainOfFires, Card6798031ActivateRecycleLater);
        AddExecutor(ExecutorType.Activate, WellOfForgetting, Card35261759Activate);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
