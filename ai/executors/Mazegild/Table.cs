using Corvane3;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Furniture sets traps from the deck, the traps summon Fiends and return one to the hand, and that triggers the effects of the other cards. Spare Fiends
/// become link monsters that use the opponent's monsters as material.
/// </summary>
[Deck("Mazegild", "AI_Mazegild")]
public sealed partial class MazegildExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int MazegildHostess = 81497285;
        public const int MazegildDowager = 2347656;
        public const int MazegildButler = 73602965;
        public const int MazegildFootman = 75730490;
        public const int MazegildMaid = 1225009;
        public const int MazegildChandelier = 37629703;
        public const int MazegildWarmingPan = 74018812;
        public const int MazegildDinnerBell = 2511;
        public const int FetterlessGoat = 41165831;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;

        public const int CurtainsDrawnEarly = 49238328;
        public const int MazegildInvitation = 5380979;
        public const int MazegildChangeOfRooms = 92714517;
        public const int SecondHandSnare = 6351147;
        public const int EverybodyOut = 30748475;
        public const int FetterlessStampede = 53417695;
        public const int AFingerOnTheLips = 10045474;
        public const int OneOfFiveDoors = 83326048;

        public const int TheThirteenthGuest = 22850702;
        public const int StormThatComesForTheProud = 93039339;
        public const int FetterlessWholeYard = 29479265;
        public const int FetterlessRam = 93084621;
        public const int FetterlessHound = 24269961;
        public const int FetterlessBull = 67680512;
        public const int NightPorterOfTheHalt = 29301450;
        public const int RatcatcherBelowStairs = 71607202;
        public const int EyeInTheKnothole = 94259633;

        // Cards to watch for. Those that negate spells and traps are known to Kit/Negation.
        public const int BadLightForReading = 82732705;
        public const int SextonOnStrike = 91800273;
        [Contract] public const int WindThatKeepsTheDead = 30241314;
        public const int LocksmithWithTheLastKey = 86066372;
        public const int FairSharesAtClosingTime = 15693423;
        [Contract] public const int Card81674782 = 81674782;
        [Contract] public const int Card94853057 = 94853057;
        [Contract] public const int Card61528025 = 61528025;
        [Contract] public const int VeilthornReeveOfLostThings = 48626373;
        [Contract] public const int Card52038441 = 52038441;
    }

    public MazegildExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, CurtainsDrawnEarly, Card49238328Activate);
        AddExecutor(ExecutorType.Repos, MazegildDowager, ReposForMazegild);

        AddExecutor(ExecutorType.Activate, TheThirteenthGuest, Card22850702Activate);
        AddExecutor(ExecutorType.Activate, MazegildDowager, Card2347656Activate);
        AddExecutor(ExecutorType.Activate, EyeInTheKnothole, Card94259633Activate);
        AddExecutor(ExecutorType.Activate, MazegildMaid, Card1225009Activate);
        AddExecutor(ExecutorType.Activate, MazegildFootman, Card75730490Activate);
        AddExecutor(ExecutorType.Activate, MazegildChandelier, RecycleActivate);
        AddExecutor(ExecutorType.Activate, MazegildWarmingPan, RecycleActivate);
        AddExecutor(ExecutorType.Activate, MazegildDinnerBell, RecycleActivate);
        AddExecutor(ExecutorType.Activate, FetterlessHound, Card24269961Activate);
        AddExecutor(ExecutorType.Activate, MazegildInvitation, RecycleActivate);
        AddExecutor(ExecutorType.Activate, StormThatComesForTheProud, Card93039339Activate);
        AddExecutor(ExecutorType.Activate, FetterlessWholeYard, Card29479265Activate);
        AddExecutor(ExecutorType.Repos, MazegildFootman, ReposForMazegild);
        AddExecutor(ExecutorType.Repos, MazegildMaid, ReposForMazegild);

        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, MazegildHostess, Card81497285FieldActivate);
        AddExecutor(ExecutorType.Activate, MazegildButler, RecycleActivate);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, Card29301450Activate);
        AddExecutor(ExecutorType.Activate, OneOfFiveDoors, Card83326048Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, RatcatcherBelowStairs, Card71607202Activate);
        AddExecutor(ExecutorType.Activate, FetterlessBull, Card67680512Activate);
        AddExecutor(ExecutorType.Activate, SecondHandSnare, Card6351147Activate);
        AddExecutor(ExecutorType.Activate, EverybodyOut, Card30748475Activate);
        AddExecutor(ExecutorType.Activate, FetterlessStampede, Card53417695Activate);
        AddExecutor(ExecutorType.Activate, MazegildHostess, Card81497285HandActivate);
        AddExecutor(ExecutorType.Activate, MazegildChangeOfRooms, Card92714517BecomeTargetActivate);
        AddExecutor(ExecutorType.Activate, MazegildInvitation, Card5380979Activate);
        AddExecutor(ExecutorType.Activate, MazegildChangeOfRooms, Card92714517Activate);
        AddExecutor(ExecutorType.Activate, MazegildButler, Card73602965Activate);
        AddExecutor(ExecutorType.Activate, MazegildDinnerBell, Card2511Activate);
        AddExecutor(ExecutorType.Activate, MazegildChangeOfRooms, Card92714517GraveActivate);
        AddExecutor(ExecutorType.Activate, FetterlessRam, Card93084621Activate);

        AddExecutor(ExecutorType.SpellSet, SpellSetForCard2511Check);
        AddExecutor(ExecutorType.Summon, MazegildFootman, Card75730490ForCard6351147Summon);
        AddExecutor(ExecutorType.Summon, MazegildMaid, Card1225009Summon);
        AddExecutor(ExecutorType.Summon, MazegildFootman, Card75730490Summon);
        AddExecutor(ExecutorType.Summon, MazegildForCard2511Summon);
        AddExecutor(ExecutorType.Summon, ForLinkSummon);
        AddExecutor(ExecutorType.Summon, ForSynchroSummon);
        AddExecutor(ExecutorType.Summon, MazegildDinnerBell, ForCard94259633Summon);
        AddExecutor(ExecutorType.Activate, MazegildChandelier, FurnitureSetCard5380979Activate);
        AddExecutor(ExecutorType.Activate, MazegildWarmingPan, FurnitureSetCard5380979Activate);

        AddExecutor(ExecutorType.SpSummon, TheThirteenthGuest, Card22850702SpSummonWith2Monster);
        AddExecutor(ExecutorType.SpSummon, EyeInTheKnothole, Card94259633SpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessHound, Card24269961SpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessRam, Card93084621SpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessBull, Card67680512SpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessWholeYard, Card29479265SpSummon);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, Card29301450SpSummon);
        AddExecutor(ExecutorType.SpSummon, TheThirteenthGuest, Card22850702SpSummonWith3Monster);
        AddExecutor(ExecutorType.SpSummon, RatcatcherBelowStairs, Card71607202SpSummon);
        AddExecutor(ExecutorType.Activate, FetterlessGoat, Card41165831Activate);
        AddExecutor(ExecutorType.SpSummon, StormThatComesForTheProud, Card93039339SpSummon);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, SummonForCard93039339Check);
        AddExecutor(ExecutorType.SummonOrSet, ForCard92714517Summon);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
