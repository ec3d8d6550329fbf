using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Level 7 riders search for each other and pay by banishing. Two of them make an Xyz monster that summons more, or a link monster whose tokens lead to a
/// synchro monster.
/// </summary>
[Deck("Veilthorn", "AI_Veilthorn")]
public sealed partial class VeilthornExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int VeilthornOutrider = 68304193;
        public const int VeilthornWolfhound = 32909498;
        public const int VeilthornEelWife = 4928565;
        public const int VeilthornGatepost = 78534861;
        public const int VeilthornBoyOnStilts = 31149212;
        public const int StoneThatFellOnTheFair = 27204311;
        public const int SextonOnStrike = 91800273;
        public const int SwiftFromTheFarSide = 72090076;
        public const int MothAtTheWindow = 23434538;
        public const int WrenBehindTheChimney = 14558127;
        public const int ReedPipeOnAKiteString = 31480215;

        public const int AskTheWayToTheFair = 73628505;
        public const int PawningTheBestSpoons = 84211599;
        public const int VeilthornMuster = 34447918;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int VeilthornGapInTheHedge = 69540484;
        public const int MistOverTheMarches = 71832012;
        public const int VeilthornHeadCount = 33925864;
        public const int AFingerOnTheLips = 10045474;

        public const int VoltwyrmThunderhead = 15291624;
        public const int TackleDragon = 27548199;
        public const int LionOnTheWeathervane = 21915012;
        public const int VeilthornReeve = 48626373;
        public const int CartThatCallsOnQuarterDay = 95474755;
        public const int VeilthornThicket = 73542331;
        public const int ThistleGoneToSeed = 10389142;
        public const int BadgerSleepingItOff = 90590303;
        public const int CrossroadsConstable = 21887175;
        public const int KiteLoftOnTheWing = 44097050;
        public const int RummagerInTheCartShed = 22423493;
        public const int CourierBetweenTwoFields = 65741786;

        public const int ThistledownToken = 10389143;
        public const int PaperKiteToken = 44097051;
        public const int CraterToken = 27204312;
    }

    public VeilthornExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, VoltwyrmThunderhead);
        AddExecutor(ExecutorType.SpSummon, VoltwyrmThunderhead);
        AddExecutor(ExecutorType.Activate, StoneThatFellOnTheFair, Card27204311Effect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474_activate);
        AddExecutor(ExecutorType.Activate, SextonOnStrike, Card91800273Effect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Effect);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Effect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Effect);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, Card73628505Effect);
        AddExecutor(ExecutorType.Activate, PawningTheBestSpoons, Card84211599Effect);
        AddExecutor(ExecutorType.Activate, VeilthornOutrider, Card68304193Effect);
        AddExecutor(ExecutorType.Activate, VeilthornWolfhound, Card32909498Effect);
        AddExecutor(ExecutorType.Activate, MistOverTheMarches, Card71832012Effect);
        AddExecutor(ExecutorType.Activate, VeilthornGapInTheHedge, Card69540484Effect);
        AddExecutor(ExecutorType.Activate, CartThatCallsOnQuarterDay, Card95474755Effect);

        AddExecutor(ExecutorType.SpSummon, VeilthornWolfhound, Card32909498Summon);
        AddExecutor(ExecutorType.SpSummon, VeilthornOutrider, NoteSummon);
        AddExecutor(ExecutorType.SpSummon, VeilthornWolfhound, NoteSummon);
        AddExecutor(ExecutorType.Summon, VeilthornOutrider, DefaultSummon);
        AddExecutor(ExecutorType.Summon, VeilthornWolfhound, DefaultSummon);
        AddExecutor(ExecutorType.Activate, VeilthornMuster, Card34447918Effect);
        AddExecutor(ExecutorType.Activate, VeilthornEelWife, Card4928565Effect);
        AddExecutor(ExecutorType.Activate, VeilthornGatepost, Card78534861Effect);
        AddExecutor(ExecutorType.Activate, VeilthornGapInTheHedge, Card69540484Effect_2);

        AddExecutor(ExecutorType.Activate, ThistleGoneToSeed);
        AddExecutor(ExecutorType.SpSummon, ThistleGoneToSeed, Card10389142Summon);
        AddExecutor(ExecutorType.SpSummon, VeilthornThicket, Card73542331Summon);
        AddExecutor(ExecutorType.Activate, VeilthornThicket, Card73542331Effect);
        AddExecutor(ExecutorType.SpSummon, VeilthornReeve, Card48626373Summon_2);
        AddExecutor(ExecutorType.SpSummon, CartThatCallsOnQuarterDay, Card95474755Summon_2);
        AddExecutor(ExecutorType.Activate, VeilthornReeve, Card48626373Effect);
        AddExecutor(ExecutorType.SpSummon, VeilthornReeve, Card48626373Summon);
        AddExecutor(ExecutorType.SpSummon, CartThatCallsOnQuarterDay, Card95474755Summon);

        AddExecutor(ExecutorType.SpSummon, RummagerInTheCartShed, Card22423493Summon);
        AddExecutor(ExecutorType.SpSummon, CourierBetweenTwoFields, Card65741786Summon);
        AddExecutor(ExecutorType.Activate, CourierBetweenTwoFields, Card65741786Effect);
        AddExecutor(ExecutorType.SpSummon, KiteLoftOnTheWing, Card44097050Summon);
        AddExecutor(ExecutorType.Activate, KiteLoftOnTheWing, Card44097050Effect);
        AddExecutor(ExecutorType.SpSummon, LionOnTheWeathervane, Card21915012Summon);
        AddExecutor(ExecutorType.Activate, LionOnTheWeathervane);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Card27548199Summon);
        AddExecutor(ExecutorType.Activate, SwiftFromTheFarSide, Card72090076Effect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, Card21887175Summon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, Card21887175Effect);

        AddExecutor(ExecutorType.Activate, VeilthornBoyOnStilts, Card31149212Effect_2);
        AddExecutor(ExecutorType.Activate, VeilthornBoyOnStilts, Card31149212Effect);
        AddExecutor(ExecutorType.Activate, VeilthornHeadCount, Card33925864Effect);
        AddExecutor(ExecutorType.Activate, VeilthornMuster, Card34447918Effect_2);
        AddExecutor(ExecutorType.Activate, VeilthornGapInTheHedge, Card69540484Effect_3);
        AddExecutor(ExecutorType.Summon, VeilthornBoyOnStilts, Card31149212Summon);
        AddExecutor(ExecutorType.Summon, VeilthornEelWife, DefaultSummon);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Repos, DefaultRepos);
    }
}
