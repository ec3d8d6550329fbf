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
        AddExecutor(ExecutorType.Activate, CurtainsDrawnEarly, CurtainsDrawnEarlyEffect);
        AddExecutor(ExecutorType.SpellSet, SpellSetAgainstEmptyBackRow);
        AddExecutor(ExecutorType.Activate, NotAnotherWord, NotAnotherWordEffect);
        AddExecutor(ExecutorType.Activate, StormWithTwoMouths, StormWithTwoMouthsEffect);
        AddExecutor(ExecutorType.Activate, EyeInTheKnothole);

        AddExecutor(ExecutorType.Activate, HexworkTinsmith, ApprenticeEffect);
        AddExecutor(ExecutorType.Activate, HexworkDarner, ApprenticeEffect);
        AddExecutor(ExecutorType.Activate, HexworkCrockmender, ApprenticeEffect);
        AddExecutor(ExecutorType.Activate, HexworkErrandGirl, ApprenticeEffect);

        AddExecutor(ExecutorType.Activate, LampBoyOnCall, LampBoyOnCallEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, HexworkInspector, HexworkInspectorEffect);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, SaltAlongTheSill, SpellEffectWithDiscardsLeft);
        AddExecutor(ExecutorType.Activate, HorseshoeOverTheDoor, SpellEffectWithDiscardsLeft);
        AddExecutor(ExecutorType.Activate, HexworkRushOrder, HexworkRushOrderEffect);
        AddExecutor(ExecutorType.Activate, HexworkUnpicking, HexworkUnpickingEffect);
        AddExecutor(ExecutorType.Activate, LodgerWhoIsNeverIn, LodgerWhoIsNeverInEffect);
        AddExecutor(ExecutorType.Activate, IceEaterUnderTheTarn, IceEaterUnderTheTarnEffect);
        AddExecutor(ExecutorType.Activate, HexworkOldMistress, HexworkOldMistressEffect);
        AddExecutor(ExecutorType.Activate, HexworkForewoman, HexworkForewomanEffect);
        AddExecutor(ExecutorType.Activate, HareInTheHearth, HareInTheHearthEffect);
        AddExecutor(ExecutorType.Activate, LandladyOfTheLampHouse);

        AddExecutor(ExecutorType.SpSummon, LandladyOfTheLampHouse, LandladyOfTheLampHouseSpSummon);
        AddExecutor(ExecutorType.SpSummon, LodgerWhoIsNeverIn, Level8SpSummon);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSpSummon);
        AddExecutor(ExecutorType.SpSummon, IceEaterUnderTheTarn, Level8SpSummon);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Level8SpSummon);

        AddExecutor(ExecutorType.Activate, HexworkRagbag, RecycleEffect);
        AddExecutor(ExecutorType.Activate, RecycleEffect);
        AddExecutor(ExecutorType.Activate, BadPenny);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, ConjurorAtTheBackDoorEffect);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, BadDreamOfHoovesEffect);
        AddExecutor(ExecutorType.Activate, BadDreamOfThatch, BadDreamOfThatchEffect);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.Activate, MowingToMatchNextDoor, SpellEffectWithAnswer);
        AddExecutor(ExecutorType.Activate, DiggingTillSomethingMoves, SpellEffectWithAnswer);
        AddExecutor(ExecutorType.Activate, HexworkPrenticePiece, HexworkPrenticePieceEffect);
        AddExecutor(ExecutorType.Activate, HexworkStandingOrder, HexworkStandingOrderEffect);
        AddExecutor(ExecutorType.Activate, LoosePageOfCharms, LoosePageOfCharmsEffect);
        AddExecutor(ExecutorType.Activate, HexworkMorningBell, HexworkMorningBellEffect);

        AddExecutor(ExecutorType.Summon, HexworkTinsmith, ApprenticeSummon);
        AddExecutor(ExecutorType.Summon, HexworkDarner, ApprenticeSummon);
        AddExecutor(ExecutorType.Summon, HexworkCrockmender, ApprenticeSummon);
        AddExecutor(ExecutorType.Summon, HexworkErrandGirl, ApprenticeSummon);
        AddExecutor(ExecutorType.Activate, HexworkSituationVacant, HexworkSituationVacantEffect);
        AddExecutor(ExecutorType.Activate, HexworkDarner, HexworkDarnerEffect);
        AddExecutor(ExecutorType.Activate, HexworkTinsmith, HexworkTinsmithEffect);
        AddExecutor(ExecutorType.Activate, HexworkErrandGirl, HexworkErrandGirlEffect);
        AddExecutor(ExecutorType.Activate, HexworkCrockmender, HexworkCrockmenderEffect);

        AddExecutor(ExecutorType.SpSummon, BadDreamOfThatch, BadDreamOfThatchSpSummon);
        AddExecutor(ExecutorType.SpSummon, EyeInTheKnothole, EyeInTheKnotholeSpSummon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.SpSummon, ScytheTail, ScytheTailSpSummon);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, BadDreamOfHoovesSpSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.Summon, SummonForLink);

        AddExecutor(ExecutorType.Activate, MowingToMatchNextDoor, SpellEffect);
        AddExecutor(ExecutorType.Activate, DiggingTillSomethingMoves, SpellEffect);
        AddExecutor(ExecutorType.Activate, SaltAlongTheSill, SpellEffect);
        AddExecutor(ExecutorType.Activate, HorseshoeOverTheDoor, SpellEffect);
        AddExecutor(ExecutorType.Summon, HexworkSummonToRecycle);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Activate, HexworkRagbag, HexworkRagbagEffect);
        AddExecutor(ExecutorType.Activate, HexworkPatternBook, HexworkPatternBookEffect);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
