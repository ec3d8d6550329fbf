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
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, CurtainsDrawnEarly, CurtainsDrawnEarlyEffect);
        AddExecutor(ExecutorType.Repos, MazegildDowager, MazegildReposFirst);

        AddExecutor(ExecutorType.Activate, TheThirteenthGuest, TheThirteenthGuestEffect);
        AddExecutor(ExecutorType.Activate, MazegildDowager, MazegildDowagerEffect);
        AddExecutor(ExecutorType.Activate, EyeInTheKnothole, EyeInTheKnotholeEffect);
        AddExecutor(ExecutorType.Activate, MazegildMaid, MazegildMaidEffect);
        AddExecutor(ExecutorType.Activate, MazegildFootman, MazegildFootmanEffect);
        AddExecutor(ExecutorType.Activate, MazegildChandelier, GraveyardEffect);
        AddExecutor(ExecutorType.Activate, MazegildWarmingPan, GraveyardEffect);
        AddExecutor(ExecutorType.Activate, MazegildDinnerBell, GraveyardEffect);
        AddExecutor(ExecutorType.Activate, FetterlessHound, FetterlessHoundEffect);
        AddExecutor(ExecutorType.Activate, MazegildInvitation, GraveyardEffect);
        AddExecutor(ExecutorType.Activate, StormThatComesForTheProud, StormThatComesForTheProudEffect);
        AddExecutor(ExecutorType.Activate, FetterlessWholeYard, FetterlessWholeYardEffect);
        AddExecutor(ExecutorType.Repos, MazegildFootman, MazegildReposFirst);
        AddExecutor(ExecutorType.Repos, MazegildMaid, MazegildReposFirst);

        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, MazegildHostess, MazegildHostessEffectOnField);
        AddExecutor(ExecutorType.Activate, MazegildButler, GraveyardEffect);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, NightPorterOfTheHaltEffect);
        AddExecutor(ExecutorType.Activate, OneOfFiveDoors, OneOfFiveDoorsEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, RatcatcherBelowStairs, RatcatcherBelowStairsEffect);
        AddExecutor(ExecutorType.Activate, FetterlessBull, FetterlessBullEffect);
        AddExecutor(ExecutorType.Activate, SecondHandSnare, SecondHandSnareEffect);
        AddExecutor(ExecutorType.Activate, EverybodyOut, EverybodyOutEffect);
        AddExecutor(ExecutorType.Activate, FetterlessStampede, FetterlessStampedeEffect);
        AddExecutor(ExecutorType.Activate, MazegildHostess, MazegildHostessEffectInHand);
        AddExecutor(ExecutorType.Activate, MazegildChangeOfRooms, MazegildChangeOfRoomsEffectToRescue);
        AddExecutor(ExecutorType.Activate, MazegildInvitation, MazegildInvitationEffect);
        AddExecutor(ExecutorType.Activate, MazegildChangeOfRooms, MazegildChangeOfRoomsEffect);
        AddExecutor(ExecutorType.Activate, MazegildButler, MazegildButlerEffect);
        AddExecutor(ExecutorType.Activate, MazegildDinnerBell, MazegildDinnerBellEffect);
        AddExecutor(ExecutorType.Activate, MazegildChangeOfRooms, MazegildChangeOfRoomsEffectInGrave);
        AddExecutor(ExecutorType.Activate, FetterlessRam, FetterlessRamEffect);

        AddExecutor(ExecutorType.SpellSet, SpellSetFirst);
        AddExecutor(ExecutorType.Summon, MazegildFootman, MazegildFootmanSummonForSnare);
        AddExecutor(ExecutorType.Summon, MazegildMaid, MazegildMaidSummon);
        AddExecutor(ExecutorType.Summon, MazegildFootman, MazegildFootmanSummon);
        AddExecutor(ExecutorType.Summon, MazegildSummonForDinnerBell);
        AddExecutor(ExecutorType.Summon, FiendSummonForLink);
        AddExecutor(ExecutorType.Summon, SummonForGuest);
        AddExecutor(ExecutorType.Summon, MazegildDinnerBell, MazegildDinnerBellSummonForEye);
        AddExecutor(ExecutorType.Activate, MazegildChandelier, FurnitureEffect);
        AddExecutor(ExecutorType.Activate, MazegildWarmingPan, FurnitureEffect);

        AddExecutor(ExecutorType.SpSummon, TheThirteenthGuest, TheThirteenthGuestSpSummonFromTwo);
        AddExecutor(ExecutorType.SpSummon, EyeInTheKnothole, EyeInTheKnotholeSpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessHound, FetterlessHoundSpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessRam, FetterlessRamSpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessBull, FetterlessBullSpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessWholeYard, FetterlessWholeYardSpSummon);
        AddExecutor(ExecutorType.SpSummon, NightPorterOfTheHalt, NightPorterOfTheHaltSpSummon);
        AddExecutor(ExecutorType.SpSummon, TheThirteenthGuest, TheThirteenthGuestSpSummonFromThree);
        AddExecutor(ExecutorType.SpSummon, RatcatcherBelowStairs, RatcatcherBelowStairsSpSummon);
        AddExecutor(ExecutorType.Activate, FetterlessGoat, FetterlessGoatEffect);
        AddExecutor(ExecutorType.SpSummon, StormThatComesForTheProud, StormThatComesForTheProudSpSummon);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, SummonForStorm);
        AddExecutor(ExecutorType.SummonOrSet, SummonForChangeOfRooms);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
