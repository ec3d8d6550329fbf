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
        AddExecutor(ExecutorType.Activate, StoneThatFellOnTheFair, StoneThatFellOnTheFairEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, SextonOnStrike, SextonOnStrikeEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, PawningTheBestSpoons, PawningTheBestSpoonsEffect);
        AddExecutor(ExecutorType.Activate, VeilthornOutrider, VeilthornOutriderEffect);
        AddExecutor(ExecutorType.Activate, VeilthornWolfhound, VeilthornWolfhoundEffect);
        AddExecutor(ExecutorType.Activate, MistOverTheMarches, MistOverTheMarchesEffect);
        AddExecutor(ExecutorType.Activate, VeilthornGapInTheHedge, PlayVeilthornGapInTheHedge);
        AddExecutor(ExecutorType.Activate, CartThatCallsOnQuarterDay, CartThatCallsOnQuarterDayEffect);

        AddExecutor(ExecutorType.SpSummon, VeilthornWolfhound, VeilthornWolfhoundSpSummon);
        AddExecutor(ExecutorType.SpSummon, VeilthornOutrider, RecordedSpSummon);
        AddExecutor(ExecutorType.SpSummon, VeilthornWolfhound, RecordedSpSummon);
        AddExecutor(ExecutorType.Summon, VeilthornOutrider, Level7Summon);
        AddExecutor(ExecutorType.Summon, VeilthornWolfhound, Level7Summon);
        AddExecutor(ExecutorType.Activate, VeilthornMuster, VeilthornMusterEffectAfterLinks);
        AddExecutor(ExecutorType.Activate, VeilthornEelWife, VeilthornEelWifeEffect);
        AddExecutor(ExecutorType.Activate, VeilthornGatepost, VeilthornGatepostEffect);
        AddExecutor(ExecutorType.Activate, VeilthornGapInTheHedge, VeilthornGapInTheHedgeEffectAfterLinks);

        AddExecutor(ExecutorType.Activate, ThistleGoneToSeed);
        AddExecutor(ExecutorType.SpSummon, ThistleGoneToSeed, ThistleGoneToSeedSpSummon);
        AddExecutor(ExecutorType.SpSummon, VeilthornThicket, VeilthornThicketSpSummon);
        AddExecutor(ExecutorType.Activate, VeilthornThicket, VeilthornThicketEffect);
        AddExecutor(ExecutorType.SpSummon, VeilthornReeve, VeilthornReeveSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, CartThatCallsOnQuarterDay, CartThatCallsOnQuarterDaySpSummonFirst);
        AddExecutor(ExecutorType.Activate, VeilthornReeve, VeilthornReeveEffect);
        AddExecutor(ExecutorType.SpSummon, VeilthornReeve, VeilthornReeveSpSummon);
        AddExecutor(ExecutorType.SpSummon, CartThatCallsOnQuarterDay, CartThatCallsOnQuarterDaySpSummon);

        AddExecutor(ExecutorType.SpSummon, RummagerInTheCartShed, RummagerInTheCartShedSpSummon);
        AddExecutor(ExecutorType.SpSummon, CourierBetweenTwoFields, CourierBetweenTwoFieldsSpSummon);
        AddExecutor(ExecutorType.Activate, CourierBetweenTwoFields, CourierBetweenTwoFieldsEffect);
        AddExecutor(ExecutorType.SpSummon, KiteLoftOnTheWing, KiteLoftOnTheWingSpSummon);
        AddExecutor(ExecutorType.Activate, KiteLoftOnTheWing, KiteLoftOnTheWingEffect);
        AddExecutor(ExecutorType.SpSummon, LionOnTheWeathervane, LionOnTheWeathervaneSpSummon);
        AddExecutor(ExecutorType.Activate, LionOnTheWeathervane);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSpSummon);
        AddExecutor(ExecutorType.Activate, SwiftFromTheFarSide, SwiftFromTheFarSideEffect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, CrossroadsConstableSpSummon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, CrossroadsConstableEffect);

        AddExecutor(ExecutorType.Activate, VeilthornBoyOnStilts, VeilthornBoyOnStiltsEffectOnField);
        AddExecutor(ExecutorType.Activate, VeilthornBoyOnStilts, VeilthornBoyOnStiltsEffectInHand);
        AddExecutor(ExecutorType.Activate, VeilthornHeadCount, VeilthornHeadCountEffect);
        AddExecutor(ExecutorType.Activate, VeilthornMuster, VeilthornMusterEffect);
        AddExecutor(ExecutorType.Activate, VeilthornGapInTheHedge, VeilthornGapInTheHedgeEffect);
        AddExecutor(ExecutorType.Summon, VeilthornBoyOnStilts, VeilthornBoyOnStiltsSummon);
        AddExecutor(ExecutorType.Summon, VeilthornEelWife, Level7Summon);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
