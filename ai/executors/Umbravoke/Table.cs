using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Summons Ildreth with traps so that the Reading Circle banishes a card each time; three Chimes make a synchro monster as well.</summary>
[Deck("Umbravoke", "AI_Umbravoke")]
public sealed partial class UmbravokeExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int Ildreth = 46986414;
        public const int UmbravokePageTurner = 7084129;
        public const int UmbravokePrompter = 30603688;
        public const int UmbravokeUnderstudy = 35191415;
        public const int AlmanacBoy = 14824019;
        public const int GalewispIcicleChime = 43722862;
        public const int GalewispWindowChime = 71007216;
        public const int GalewispSleetChime = 70117860;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;

        public const int UmbravokeReadingCircle = 47222536;
        public const int UmbravokeSecondEdition = 73616671;
        public const int UmbravokeMarginalia = 41735184;
        public const int UmbravokeRedInk = 2314238;
        public const int UmbravokeFairCopy = 1784686;
        public const int AlmanacIndex = 89739383;
        public const int AlmanacForecast = 23314220;
        public const int PointerOfRowanWood = 67775894;
        public const int BorrowedLantern = 70368879;
        public const int UmbravokeLectern = 48680970;
        public const int UmbravokeRollCall = 7922915;
        public const int TheQuietBell = 40605147;

        public const int UmbravokeReaderOnDragonback = 41721210;
        public const int Emberjaw = 58074177;
        public const int Slatewing = 50954680;
        public const int Glasswing = 90036274;
        public const int GalewispWinterPeal = 14577226;
        public const int Frostjaw = 16691074;
        public const int UmbravokeProofreader = 80117527;
        public const int PaperMillGoneAloft = 22110647;
        public const int LooseLeafToken = 22110648;
        public const int UmbravokeLibrarian = 71384012;
        public const int UmbravokeBookworm = 1482001;

        // The opponent's cards.
        public const int WaspInTheJam = 94145021;
        public const int WillOTheDitch = 59438930;
        public const int GloamrigTurnstile = 94977269;
        public const int HighWindOnWashingDay = 18144506;
        public const int NightWithoutStars = 53129443;
        public const int WitchWhoTakesPartExchange = 61665245;
        public const int DoormanOfTheSnug = 5043010;
    }

    public UmbravokeExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, TheQuietBell, TheQuietBellEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, Slatewing, SlatewingEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);

        AddExecutor(ExecutorType.Activate, BorrowedLantern, BorrowedLanternEffect);
        AddExecutor(ExecutorType.Activate, UmbravokeReadingCircle, UmbravokeReadingCircleEffect);
        AddExecutor(ExecutorType.Activate, AlmanacIndex, AlmanacIndexEffect);
        AddExecutor(ExecutorType.Activate, UmbravokeMarginalia, UmbravokeMarginaliaEffect);
        AddExecutor(ExecutorType.Activate, UmbravokeRedInk, UmbravokeRedInkEffect);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell);
        AddExecutor(ExecutorType.SpellSet, UmbravokeRollCall, UmbravokeRollCallSet);
        AddExecutor(ExecutorType.SpellSet, UmbravokeLectern, UmbravokeLecternSet);

        AddExecutor(ExecutorType.Activate, GalewispIcicleChime, GalewispIcicleChimeEffect);
        AddExecutor(ExecutorType.Activate, GalewispWindowChime, GalewispWindowChimeEffect);
        AddExecutor(ExecutorType.Activate, GalewispSleetChime, GalewispSleetChimeEffect);
        AddExecutor(ExecutorType.SpSummon, GalewispWinterPeal, GalewispWinterPealSpSummon);
        AddExecutor(ExecutorType.Activate, GalewispWinterPeal, GalewispWinterPealEffect);
        AddExecutor(ExecutorType.SpSummon, Slatewing, SlatewingSpSummon);
        AddExecutor(ExecutorType.SpSummon, Glasswing, GlasswingSpSummon);
        AddExecutor(ExecutorType.Activate, Glasswing, GlasswingEffect);
        AddExecutor(ExecutorType.SpSummon, Frostjaw, FrostjawSpSummon);
        AddExecutor(ExecutorType.Activate, Frostjaw, FrostjawEffect);
        AddExecutor(ExecutorType.Activate, Emberjaw);

        AddExecutor(ExecutorType.Summon, GalewispWindowChime, GalewispWindowChimeSummonFirst);
        AddExecutor(ExecutorType.Summon, AlmanacBoy, AlmanacBoySummon);
        AddExecutor(ExecutorType.Activate, AlmanacBoy, AlmanacBoyEffect);
        AddExecutor(ExecutorType.Summon, UmbravokePageTurner, UmbravokePageTurnerSummon);
        AddExecutor(ExecutorType.Activate, UmbravokePageTurner, UmbravokePageTurnerEffect);
        AddExecutor(ExecutorType.Summon, GalewispWindowChime, GalewispWindowChimeSummon);

        AddExecutor(ExecutorType.Activate, UmbravokeSecondEdition, UmbravokeSecondEditionEffect);
        AddExecutor(ExecutorType.SpellSet, UmbravokeSecondEdition, UmbravokeSecondEditionSet);
        AddExecutor(ExecutorType.Activate, AlmanacForecast, AlmanacForecastEffect);
        AddExecutor(ExecutorType.Activate, PointerOfRowanWood, PointerOfRowanWoodEffect);
        AddExecutor(ExecutorType.Activate, UmbravokeFairCopy, UmbravokeFairCopyEffect);
        AddExecutor(ExecutorType.SpSummon, UmbravokePrompter, UmbravokePrompterSpSummon);
        AddExecutor(ExecutorType.Activate, UmbravokePrompter, UmbravokePrompterEffect);
        AddExecutor(ExecutorType.Activate, UmbravokeUnderstudy);
        AddExecutor(ExecutorType.Activate, UmbravokeRollCall, UmbravokeRollCallEffect);
        AddExecutor(ExecutorType.Activate, UmbravokeLectern, UmbravokeLecternEffect);

        AddExecutor(ExecutorType.SpSummon, UmbravokeProofreader, UmbravokeProofreaderSpSummon);
        AddExecutor(ExecutorType.Activate, UmbravokeProofreader, UmbravokeProofreaderEffect);
        AddExecutor(ExecutorType.SpSummon, PaperMillGoneAloft, PaperMillGoneAloftSpSummon);
        AddExecutor(ExecutorType.Activate, PaperMillGoneAloft, PaperMillGoneAloftEffect);
        AddExecutor(ExecutorType.SpSummon, UmbravokeLibrarian, UmbravokeLibrarianSpSummon);
        AddExecutor(ExecutorType.Activate, UmbravokeLibrarian, UmbravokeLibrarianEffect);
        AddExecutor(ExecutorType.SpSummon, UmbravokeBookworm, UmbravokeBookwormSpSummon);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
