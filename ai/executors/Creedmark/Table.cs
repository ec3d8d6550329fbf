using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Sends its own extra deck to the graveyard for the effects that trigger there, and ritual summons a level 12 monster.</summary>
[Deck("Creedmark", "AI_Creedmark")]
public sealed partial class CreedmarkExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int CreedmarkSaint = 51522296;
        public const int CreedmarkChurchwarden = 62849088;
        public const int CreedmarkVerger = 69680031;
        public const int CreedmarkParson = 95679145;
        public const int CreedmarkNovice = 60303688;
        public const int HedgePriestOfNoParish = 72270339;
        public const int CuckooInTheVestry = 10158145;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;

        public const int CreedmarkUnveiling = 31002402;
        public const int CreedmarkRollOfTheDeparted = 60921537;
        public const int CreedmarkJumbleSale = 35569555;
        public const int CreedmarkPenance = 82956214;
        public const int AlmsFromTheCrypt = 1984618;
        public const int SermonThatEmptiesThePews = 16240772;
        public const int NoticeOnTheChurchDoor = 80845034;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int AFingerOnTheLips = 10045474;

        public const int DragonOfTheChoirLoft = 24915933;
        public const int KorvathInAshes = 41373230;
        public const int BrassEagleFlown = 11765832;
        public const int AuntWhoSlamsTheDoor = 80532587;
        public const int CreedmarkAbbess = 53971455;
        public const int LodgerWhoIsNeverIn = 74586817;
        public const int CrierWithACrackedBell = 79606837;
        public const int StormThatComesForTheProud = 93039339;
        public const int NightPorterOfTheHalt = 29301450;
        public const int BeetleInThePoorBox = 2220237;
        public const int MouseThatKnowsTheTrap = 24842059;
        public const int HareInTheHearth = 60303245;

        // The opponent's cards.
        public const int WaspInTheJam = 94145021;
        public const int SextonOnStrike = 91800273;
        public const int BadLightForReading = 82732705;
        public const int Card52038441 = 52038441;
    }

    public CreedmarkExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, NoticeOnTheChurchDoor, NoticeOnTheChurchDoorActivate);
        AddExecutor(ExecutorType.Activate, HareInTheHearth, HareInTheHearthActivate);
        AddExecutor(ExecutorType.Activate, LodgerWhoIsNeverIn, LodgerWhoIsNeverInActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkSaint, CreedmarkSaintActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkParson, CreedmarkParsonActivate);
        AddExecutor(ExecutorType.Activate, HedgePriestOfNoParish, HedgePriestOfNoParishActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkChurchwarden, CreedmarkChurchwardenActivate);

        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookActivate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeActivate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyActivate);
        AddExecutor(ExecutorType.Activate, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkPenance, CreedmarkPenanceActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkVerger, CreedmarkVergerActivate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsActivate);
        AddExecutor(ExecutorType.Activate, SermonThatEmptiesThePews, SermonThatEmptiesThePewsActivate);
        AddExecutor(ExecutorType.Activate, ClearCreedmarkChurchwardenFlag);

        AddExecutor(ExecutorType.Activate, CrierWithACrackedBell, CrierWithACrackedBellActivate);
        AddExecutor(ExecutorType.Activate, AuntWhoSlamsTheDoor, AuntWhoSlamsTheDoorActivate);
        AddExecutor(ExecutorType.Activate, DragonOfTheChoirLoft, DragonOfTheChoirLoftActivate);
        AddExecutor(ExecutorType.Activate, BrassEagleFlown, BrassEagleFlownActivate);
        AddExecutor(ExecutorType.Activate, CuckooInTheVestry, CuckooInTheVestryActivate);
        AddExecutor(ExecutorType.Activate, KorvathInAshes, KorvathInAshesActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkAbbess, CreedmarkAbbessActivate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowActivate);
        AddExecutor(ExecutorType.Activate, StormThatComesForTheProud, StormThatComesForTheProudActivate);

        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapSpSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.SpSummon, BeetleInThePoorBox, BeetleInThePoorBoxSpSummon);
        AddExecutor(ExecutorType.Summon, CuckooInTheVestry, CuckooInTheVestrySummon);
        AddExecutor(ExecutorType.Activate, AlmsFromTheCrypt, AlmsFromTheCryptActivate);
        AddExecutor(ExecutorType.Summon, CreedmarkNovice, CreedmarkNoviceSummon);
        AddExecutor(ExecutorType.Activate, CreedmarkNovice, CreedmarkNoviceActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkJumbleSale, CreedmarkJumbleSaleActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkUnveiling, CreedmarkUnveilingActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkRollOfTheDeparted, CreedmarkRollOfTheDepartedActivate);
        AddExecutor(ExecutorType.Activate, CreedmarkVerger, CreedmarkVergerDelayActivate);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, SummonForStormThatComesForTheProudCheck);
        AddExecutor(ExecutorType.SpSummon, HedgePriestOfNoParish, HedgePriestOfNoParishSpSummon);
        AddExecutor(ExecutorType.Activate, CreedmarkUnveiling, CreedmarkUnveilingDelayActivate);
        AddExecutor(ExecutorType.SpSummon, StormThatComesForTheProud, StormThatComesForTheProudSpSummon);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
