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
        AddExecutor(ExecutorType.Activate, NoticeOnTheChurchDoor, NoticeOnTheChurchDoorEffect);
        AddExecutor(ExecutorType.Activate, HareInTheHearth, HareInTheHearthEffect);
        AddExecutor(ExecutorType.Activate, LodgerWhoIsNeverIn, LodgerWhoIsNeverInEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkSaint, CreedmarkSaintEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkParson, CreedmarkParsonEffect);
        AddExecutor(ExecutorType.Activate, HedgePriestOfNoParish, HedgePriestOfNoParishEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkChurchwarden, CreedmarkChurchwardenEffect);

        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkPenance, CreedmarkPenanceEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkVerger, CreedmarkVergerEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, SermonThatEmptiesThePews, SermonThatEmptiesThePewsEffect);
        AddExecutor(ExecutorType.Activate, ForgetEnemySummons);

        AddExecutor(ExecutorType.Activate, CrierWithACrackedBell, CrierWithACrackedBellEffect);
        AddExecutor(ExecutorType.Activate, AuntWhoSlamsTheDoor, AuntWhoSlamsTheDoorEffect);
        AddExecutor(ExecutorType.Activate, DragonOfTheChoirLoft, DragonOfTheChoirLoftEffect);
        AddExecutor(ExecutorType.Activate, BrassEagleFlown, BrassEagleFlownEffect);
        AddExecutor(ExecutorType.Activate, CuckooInTheVestry, CuckooInTheVestryEffect);
        AddExecutor(ExecutorType.Activate, KorvathInAshes, KorvathInAshesEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkAbbess, CreedmarkAbbessEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, StormThatComesForTheProud, StormThatComesForTheProudEffect);

        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, MouseThatKnowsTheTrapSpSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.SpSummon, BeetleInThePoorBox, BeetleInThePoorBoxSpSummon);
        AddExecutor(ExecutorType.Summon, CuckooInTheVestry, CuckooInTheVestrySummon);
        AddExecutor(ExecutorType.Activate, AlmsFromTheCrypt, AlmsFromTheCryptEffect);
        AddExecutor(ExecutorType.Summon, CreedmarkNovice, CreedmarkNoviceSummon);
        AddExecutor(ExecutorType.Activate, CreedmarkNovice, CreedmarkNoviceEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkJumbleSale, CreedmarkJumbleSaleEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkUnveiling, CreedmarkUnveilingEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkRollOfTheDeparted, CreedmarkRollOfTheDepartedEffect);
        AddExecutor(ExecutorType.Activate, CreedmarkVerger, CreedmarkVergerEffectLater);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, SummonForStorm);
        AddExecutor(ExecutorType.SpSummon, HedgePriestOfNoParish, HedgePriestOfNoParishSpSummon);
        AddExecutor(ExecutorType.Activate, CreedmarkUnveiling, CreedmarkUnveilingEffectLater);
        AddExecutor(ExecutorType.SpSummon, StormThatComesForTheProud, StormThatComesForTheProudSpSummon);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
