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
        AddExecutor(ExecutorType.Activate, Bower, BowerEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, Posy, PosyEffectInGrave);
        AddExecutor(ExecutorType.Activate, ThornvowBride);
        AddExecutor(ExecutorType.Activate, FetterlessWholeYard, FetterlessWholeYardEffect);
        AddExecutor(ExecutorType.Activate, ThornvowReflection, NotAgainstOwnEffect);
        AddExecutor(ExecutorType.Activate, FetterlessAgainByMorning, FetterlessAgainByMorningEffect);
        AddExecutor(ExecutorType.Activate, NightPorterOfTheHalt, NightPorterOfTheHaltEffect);
        AddExecutor(ExecutorType.Activate, ParsonWhoObjects, NotAgainstOwnEffect);
        AddExecutor(ExecutorType.Activate, ChandlersGreatTaper, ChandlersGreatTaperEffect);
        AddExecutor(ExecutorType.Activate, JustCauseOrImpediment, JustCauseOrImpedimentEffect);
        AddExecutor(ExecutorType.Activate, FetterlessBull, FetterlessBullEffect);

        AddExecutor(ExecutorType.Activate, ChandlersLastOrders, ChandlersLastOrdersEffect);
        AddExecutor(ExecutorType.Activate, MasterChandler, MasterChandlerEffectInHand);
        AddExecutor(ExecutorType.Activate, ChandlersOrderBook, ChandlersOrderBookEffect);
        AddExecutor(ExecutorType.SpSummon, ChandlersStub);
        AddExecutor(ExecutorType.SpSummon, ChandlersSnuffer, ChandlersSnufferSpSummon);
        AddExecutor(ExecutorType.Activate, ChandlersSnuffer, ChandlersSnufferEffectOnField);
        AddExecutor(ExecutorType.Activate, ChandlersDaughter, ChandlersDaughterEffect);
        AddExecutor(ExecutorType.Activate, ChandlersSnuffer, EquipChandlersSnuffer);
        AddExecutor(ExecutorType.SpSummon, ChandlersTallowMan, ChandlersTallowManSpSummon);
        AddExecutor(ExecutorType.Activate, MasterChandler, MasterChandlerEffectInGrave);
        AddExecutor(ExecutorType.SpSummon, ParsonWhoObjects);
        AddExecutor(ExecutorType.Activate, ChandlersDaughter, ChandlersDaughterEffectInGrave);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, Bower, BowerEffectToReplace);
        AddExecutor(ExecutorType.Summon, Usher, UsherSummon);
        AddExecutor(ExecutorType.Activate, Usher, UsherEffect);
        AddExecutor(ExecutorType.Activate, LychGate, LychGateEffectToSearch);
        AddExecutor(ExecutorType.Activate, LychGate, LychGateEffectToRecycle);
        AddExecutor(ExecutorType.Summon, Posy, PosySummon);
        AddExecutor(ExecutorType.Activate, Posy, PosyEffect);
        AddExecutor(ExecutorType.SpSummon, ThornvowBetrothed);
        AddExecutor(ExecutorType.Activate, ThornvowBetrothed);
        AddExecutor(ExecutorType.Activate, ThornvowBanns, PlayThornvowBanns);
        AddExecutor(ExecutorType.Activate, ThornvowBanns, ThornvowBannsEffect);
        AddExecutor(ExecutorType.Activate, BestMan, BestManEffectInHand);
        AddExecutor(ExecutorType.Activate, BestMan, BestManEffectInGrave);

        AddExecutor(ExecutorType.SpSummon, MoonInTheVestryWindow, MoonInTheVestryWindowSpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessHound, FetterlessHoundSpSummon);
        AddExecutor(ExecutorType.Activate, FetterlessHound, FetterlessHoundEffectOnField);
        AddExecutor(ExecutorType.Activate, FetterlessHound, FetterlessHoundEffectInGrave);
        AddExecutor(ExecutorType.SpSummon, FetterlessBull, FetterlessBullSpSummon);
        AddExecutor(ExecutorType.SpSummon, FetterlessWholeYard, FetterlessWholeYardSpSummon);
        AddExecutor(ExecutorType.Activate, FetterlessGoat, FetterlessGoatEffectInHand);
        AddExecutor(ExecutorType.Activate, FetterlessGoat, FetterlessGoatEffectInGrave);
        AddExecutor(ExecutorType.SpSummon, JustCauseOrImpediment);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.Activate, LychGate, LychGateEffectToRevive);
        AddExecutor(ExecutorType.SpSummon, ThornvowReflection, ThornvowReflectionSpSummon);
        AddExecutor(ExecutorType.SpSummon, WeddingCannon);
        AddExecutor(ExecutorType.Activate, WeddingCannon);
        AddExecutor(ExecutorType.SpSummon, SteamPloughOfTenParishes);
        AddExecutor(ExecutorType.Activate, SteamPloughOfTenParishes);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
