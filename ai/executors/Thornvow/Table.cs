using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// The Bower (called the throne in the code) and the Lych Gate fetch and revive Fiends without attack, whose large forms return damage. The small ones become
/// link monsters, and the Chandlers lead from a single LIGHT Fiend to an Xyz monster that negates.
/// </summary>
[Deck("Thornvow", "AI_Thornvow")]
public sealed partial class ThornvowExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int ThornvowBride = 78371393;
        public const int ThornvowWidow = 4779091;
        public const int ThornvowBetrothed = 90829280;
        public const int Posy = 62318994;
        public const int Usher = 81034083;
        public const int RingBearer = 27439792;
        public const int BestMan = 24215921;
        public const int FetterlessGoat = 41165831;
        public const int ChandlersStub = 97651498;
        public const int MasterChandler = 60764609;
        public const int ChandlersDaughter = 28803166;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;

        public const int Bower = 93729896;
        public const int AskTheWayToTheFair = 73628505;
        public const int LychGate = 80312545;
        public const int ThornvowBanns = 65261141;
        public const int ChandlersOrderBook = 98567237;
        public const int ChandlersLastOrders = 99989863;
        public const int FetterlessAgainByMorning = 80801743;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int AFingerOnTheLips = 10045474;

        public const int ThornvowReflection = 80453041;
        public const int ChandlersGreatTaper = 82135803;
        public const int ChandlersSnuffer = 2463794;
        public const int ChandlersTallowMan = 93860227;
        public const int MoonInTheVestryWindow = 71818935;
        public const int FetterlessHound = 24269961;
        public const int FetterlessBull = 67680512;
        public const int FetterlessWholeYard = 29479265;
        public const int NightPorterOfTheHalt = 29301450;
        public const int HareInTheHearth = 60303245;
        public const int GargoyleOnTheRidge = 12067160;
        public const int JustCauseOrImpediment = 70636044;
        public const int ParsonWhoObjects = 79559912;
        public const int WeddingCannon = 56910167;
        public const int SteamPloughOfTenParishes = 26096328;

        public const int FairSharesAtClosingTime = 15693423;
    }

    public ThornvowExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, Bower, ActCard93729896Search);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, Posy, ActCard62318994GY);
        AddExecutor(ExecutorType.Activate, ThornvowBride);
        AddExecutor(ExecutorType.Activate, FetterlessWholeYard, Card29479265Activate);
        AddExecutor(ExecutorType.Activate, ThornvowReflection, DontSelfNG);
        AddExecutor(ExecutorType.Activate, FetterlessAgainByMorning, ActCard80801743);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, ActCard29301450);
        AddExecutor(ExecutorType.Activate, ParsonWhoObjects, DontSelfNG);
        AddExecutor(ExecutorType.Activate, ChandlersGreatTaper, ActCard82135803);
        AddExecutor(ExecutorType.Activate, JustCauseOrImpediment, ActCard70636044);
        AddExecutor(ExecutorType.Activate, FetterlessBull, ActCard67680512QuickLink);

        AddExecutor(ExecutorType.Activate, ChandlersLastOrders, ActCard99989863);
        AddExecutor(ExecutorType.Activate, MasterChandler, ActCard60764609Hand);
        AddExecutor(ExecutorType.Activate, ChandlersOrderBook, ActCard98567237);
        AddExecutor(ExecutorType.SpSummon, ChandlersStub);
        AddExecutor(ExecutorType.SpSummon, ChandlersSnuffer, SSCard2463794);
        AddExecutor(ExecutorType.Activate, ChandlersSnuffer, ActCard2463794MZ);
        AddExecutor(ExecutorType.Activate, ChandlersDaughter, ActCard28803166);
        AddExecutor(ExecutorType.Activate, ChandlersSnuffer, ActCard2463794EQ);
        AddExecutor(ExecutorType.SpSummon, ChandlersTallowMan, SSCard93860227);
        AddExecutor(ExecutorType.Activate, MasterChandler, ActCard60764609GY);
        AddExecutor(ExecutorType.SpSummon, ParsonWhoObjects);
        AddExecutor(ExecutorType.Activate, ChandlersDaughter, ActCard28803166GY);

        AddExecutor(ExecutorType.Activate, S1_ActivateCard73628505ForThrone);
        AddExecutor(ExecutorType.Activate, Bower, S6_ChainThroneFollowUp);
        AddExecutor(ExecutorType.Summon, Usher, NSCard81034083);
        AddExecutor(ExecutorType.Activate, Usher, ActCard81034083);
        AddExecutor(ExecutorType.Activate, LychGate, S4_ActivateCard80312545);
        AddExecutor(ExecutorType.Activate, LychGate, Gate_RecycleContinuous);
        AddExecutor(ExecutorType.Summon, Posy, NSCard62318994);
        AddExecutor(ExecutorType.Activate, Posy, ActCard62318994);
        AddExecutor(ExecutorType.SpSummon, ThornvowBetrothed);
        AddExecutor(ExecutorType.Activate, ThornvowBetrothed);
        AddExecutor(ExecutorType.Activate, ThornvowBanns, ActCard65261141Hand);
        AddExecutor(ExecutorType.Activate, ThornvowBanns, ActCard65261141Effect);
        AddExecutor(ExecutorType.Activate, BestMan, SSCard24215921);
        AddExecutor(ExecutorType.Activate, BestMan, ActCard24215921GY);

        AddExecutor(ExecutorType.SpSummon, MoonInTheVestryWindow, SSCard71818935);
        AddExecutor(ExecutorType.SpSummon, FetterlessHound, L2Card24269961Setup);
        AddExecutor(ExecutorType.Activate, FetterlessHound, ActCard24269961MZ);
        AddExecutor(ExecutorType.Activate, FetterlessHound, ActCard24269961GY);
        AddExecutor(ExecutorType.SpSummon, FetterlessBull, L2Card67680512KeepCard24269961);
        AddExecutor(ExecutorType.SpSummon, FetterlessWholeYard, L4Card29479265Boss);
        AddExecutor(ExecutorType.Activate, FetterlessGoat, ActCard41165831);
        AddExecutor(ExecutorType.Activate, FetterlessGoat, ActCard41165831GY);
        AddExecutor(ExecutorType.SpSummon, JustCauseOrImpediment);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Card60303245Summon);
        AddExecutor(ExecutorType.Activate, LychGate, Gate_Revive00Fiend);
        AddExecutor(ExecutorType.SpSummon, ThornvowReflection, SSCard80453041);
        AddExecutor(ExecutorType.SpSummon, WeddingCannon);
        AddExecutor(ExecutorType.Activate, WeddingCannon);
        AddExecutor(ExecutorType.SpSummon, SteamPloughOfTenParishes);
        AddExecutor(ExecutorType.Activate, SteamPloughOfTenParishes);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
