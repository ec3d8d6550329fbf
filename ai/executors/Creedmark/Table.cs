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
        AddExecutor(ExecutorType.Activate, NoticeOnTheChurchDoor, Card80845034Activate);
        AddExecutor(ExecutorType.Activate, HareInTheHearth, Card60303245Activate);
        AddExecutor(ExecutorType.Activate, LodgerWhoIsNeverIn, Card74586817Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkSaint, Card51522296Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkParson, Card95679145Activate);
        AddExecutor(ExecutorType.Activate, HedgePriestOfNoParish, Card72270339Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkChurchwarden, Card62849088Activate);

        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, MouseThatKnowsTheTrap, Card24842059Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkPenance, Card82956214Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkVerger, Card69680031Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, SermonThatEmptiesThePews, Card16240772Activate);
        AddExecutor(ExecutorType.Activate, ClearCard62849088Flag);

        AddExecutor(ExecutorType.Activate, CrierWithACrackedBell, Card79606837Activate);
        AddExecutor(ExecutorType.Activate, AuntWhoSlamsTheDoor, Card80532587Activate);
        AddExecutor(ExecutorType.Activate, DragonOfTheChoirLoft, Card24915933Activate);
        AddExecutor(ExecutorType.Activate, BrassEagleFlown, Card11765832Activate);
        AddExecutor(ExecutorType.Activate, CuckooInTheVestry, Card10158145Activate);
        AddExecutor(ExecutorType.Activate, KorvathInAshes, Card41373230Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkAbbess, Card53971455Activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, StormThatComesForTheProud, Card93039339Activate);

        AddExecutor(ExecutorType.SpSummon, MouseThatKnowsTheTrap, Card24842059SpSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Card60303245SpSummon);
        AddExecutor(ExecutorType.SpSummon, BeetleInThePoorBox, Card2220237SpSummon);
        AddExecutor(ExecutorType.Summon, CuckooInTheVestry, Card10158145Summon);
        AddExecutor(ExecutorType.Activate, AlmsFromTheCrypt, Card1984618Activate);
        AddExecutor(ExecutorType.Summon, CreedmarkNovice, Card60303688Summon);
        AddExecutor(ExecutorType.Activate, CreedmarkNovice, Card60303688Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkJumbleSale, Card35569555Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkUnveiling, Card31002402Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkRollOfTheDeparted, Card60921537Activate);
        AddExecutor(ExecutorType.Activate, CreedmarkVerger, Card69680031DelayActivate);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, SummonForCard93039339Check);
        AddExecutor(ExecutorType.SpSummon, HedgePriestOfNoParish, Card72270339SpSummon);
        AddExecutor(ExecutorType.Activate, CreedmarkUnveiling, Card31002402DelayActivate);
        AddExecutor(ExecutorType.SpSummon, StormThatComesForTheProud, Card93039339SpSummon);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
