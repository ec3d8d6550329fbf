using Corvane3;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Plays Spellcasters that pay for their effects with spells, which return from the graveyard in the end phase.</summary>
[Deck("Hexwork", "AI_Hexwork")]
public sealed partial class HexworkExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int HexworkTinsmith = 21744288;
        public const int HexworkDarner = 95245544;
        public const int HexworkCrockmender = 59851535;
        public const int HexworkErrandGirl = 64756282;
        public const int HexworkForewoman = 84523092;
        public const int HexworkOldMistress = 21522601;
        public const int HexworkInspector = 71074418;
        public const int LampBoyOnCall = 38814750;
        public const int SleepingPartner = 49036338;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;

        public const int HexworkMorningBell = 83301414;
        public const int HexworkSituationVacant = 57916305;
        public const int HexworkUnpicking = 56894757;
        public const int HexworkRushOrder = 70226289;
        public const int HexworkOvertime = 10805153;
        public const int HexworkRagbag = 83289866;
        public const int HexworkPatternBook = 19673561;
        public const int HexworkPrenticePiece = 55072170;
        public const int HexworkStandingOrder = 94553671;
        public const int LoosePageOfCharms = 40252269;
        public const int SaltAlongTheSill = 87769556;
        public const int HorseshoeOverTheDoor = 13758665;
        public const int NotAnotherWord = 54693926;
        public const int MowingToMatchNextDoor = 11110587;
        public const int DiggingTillSomethingMoves = 58577036;
        public const int CurtainsDrawnEarly = 49238328;
        public const int BadPenny = 73594093;
        public const int StormWithTwoMouths = 14532163;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int AFingerOnTheLips = 10045474;
        public const int CrossroadsBonfire = 67616300;

        public const int LodgerWhoIsNeverIn = 74586817;
        public const int IceEaterUnderTheTarn = 5041348;
        public const int TackleDragon = 27548199;
        public const int ConjurorAtTheBackDoor = 98558751;
        public const int LandladyOfTheLampHouse = 8802510;
        public const int ScytheTail = 85289965;
        public const int BadDreamOfHooves = 38342335;
        public const int BadDreamOfThatch = 2857636;
        public const int PianoTunersVan = 50588353;
        public const int HareInTheHearth = 60303245;
        public const int EyeInTheKnothole = 94259633;

        // The opponent's cards.
        public const int SextonOnStrike = 91800273;
        [Contract] public const int NoWordsAfterCurfew = 58921041;
        public const int Card19619755 = 19619755;
        public const int PallidrakeApex = 55410871;
    }

    public HexworkExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CurtainsDrawnEarly, Card49238328Activate);
        AddExecutor(ExecutorType.SpellSet, SpellSetForCard19619755);
        AddExecutor(ExecutorType.Activate, NotAnotherWord, Card54693926Activate);
        AddExecutor(ExecutorType.Activate, StormWithTwoMouths, Card14532163Activate);
        AddExecutor(ExecutorType.Activate, EyeInTheKnothole);

        AddExecutor(ExecutorType.Activate, HexworkTinsmith, DeckSSHexwork);
        AddExecutor(ExecutorType.Activate, HexworkDarner, DeckSSHexwork);
        AddExecutor(ExecutorType.Activate, HexworkCrockmender, DeckSSHexwork);
        AddExecutor(ExecutorType.Activate, HexworkErrandGirl, DeckSSHexwork);

        AddExecutor(ExecutorType.Activate, LampBoyOnCall, Card38814750Activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, HexworkInspector, Card71074418Activate);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, SaltAlongTheSill, SpellsActivate);
        AddExecutor(ExecutorType.Activate, HorseshoeOverTheDoor, SpellsActivate);
        AddExecutor(ExecutorType.Activate, HexworkRushOrder, Card70226289Activate);
        AddExecutor(ExecutorType.Activate, HexworkUnpicking, Card56894757Activate);
        AddExecutor(ExecutorType.Activate, LodgerWhoIsNeverIn, Card74586817Activate);
        AddExecutor(ExecutorType.Activate, IceEaterUnderTheTarn, Card5041348Activate);
        AddExecutor(ExecutorType.Activate, HexworkOldMistress, Card21522601Activate);
        AddExecutor(ExecutorType.Activate, HexworkForewoman, Card84523092Activate);
        AddExecutor(ExecutorType.Activate, HareInTheHearth, Card60303245Activate);
        AddExecutor(ExecutorType.Activate, LandladyOfTheLampHouse);

        AddExecutor(ExecutorType.SpSummon, LandladyOfTheLampHouse, Card8802510Summon);
        AddExecutor(ExecutorType.SpSummon, LodgerWhoIsNeverIn, Lv8Summon);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Card27548199Summon);
        AddExecutor(ExecutorType.SpSummon, IceEaterUnderTheTarn, Lv8Summon);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Lv8Summon);

        AddExecutor(ExecutorType.Activate, HexworkRagbag, HexworkRecycle);
        AddExecutor(ExecutorType.Activate, HexworkRecycle);
        AddExecutor(ExecutorType.Activate, BadPenny);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, Card98558751Activate);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, Card38342335Activate);
        AddExecutor(ExecutorType.Activate, BadDreamOfThatch, Card2857636Activate);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, Card50588353Activate);
        AddExecutor(ExecutorType.Activate, MowingToMatchNextDoor, SpellsActivatewithCounter);
        AddExecutor(ExecutorType.Activate, DiggingTillSomethingMoves, SpellsActivatewithCounter);
        AddExecutor(ExecutorType.Activate, HexworkPrenticePiece, Card55072170Activate);
        AddExecutor(ExecutorType.Activate, HexworkStandingOrder, Card94553671Activate);
        AddExecutor(ExecutorType.Activate, LoosePageOfCharms, Card40252269Activate);
        AddExecutor(ExecutorType.Activate, HexworkMorningBell, Card83301414Activate);

        AddExecutor(ExecutorType.Summon, HexworkTinsmith, HexworkSummon);
        AddExecutor(ExecutorType.Summon, HexworkDarner, HexworkSummon);
        AddExecutor(ExecutorType.Summon, HexworkCrockmender, HexworkSummon);
        AddExecutor(ExecutorType.Summon, HexworkErrandGirl, HexworkSummon);
        AddExecutor(ExecutorType.Activate, HexworkSituationVacant, Card57916305Activate);
        AddExecutor(ExecutorType.Activate, HexworkDarner, Card95245544Activate);
        AddExecutor(ExecutorType.Activate, HexworkTinsmith, Card21744288Activate);
        AddExecutor(ExecutorType.Activate, HexworkErrandGirl, Card64756282Activate);
        AddExecutor(ExecutorType.Activate, HexworkCrockmender, Card59851535Activate);

        AddExecutor(ExecutorType.SpSummon, BadDreamOfThatch, Card2857636Summon);
        AddExecutor(ExecutorType.SpSummon, EyeInTheKnothole, Card94259633Summon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353Summon);
        AddExecutor(ExecutorType.SpSummon, ScytheTail, Card85289965Summon);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, Card38342335Summon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Card60303245Summon);
        AddExecutor(ExecutorType.Summon, SummonForLink);

        AddExecutor(ExecutorType.Activate, MowingToMatchNextDoor, SpellsActivateNoCost);
        AddExecutor(ExecutorType.Activate, DiggingTillSomethingMoves, SpellsActivateNoCost);
        AddExecutor(ExecutorType.Activate, SaltAlongTheSill, SpellsActivateNoCost);
        AddExecutor(ExecutorType.Activate, HorseshoeOverTheDoor, SpellsActivateNoCost);
        AddExecutor(ExecutorType.Summon, HexworkSummonForRecycle);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Activate, HexworkRagbag, Card83289866Activate);
        AddExecutor(ExecutorType.Activate, HexworkPatternBook, Card19673561Activate);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
