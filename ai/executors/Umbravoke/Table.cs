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
        AddExecutor(ExecutorType.Activate, TheQuietBell, Card40605147eff);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, ChainEnemy);
        AddExecutor(ExecutorType.Activate, Slatewing, Card50954680eff);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538eff);

        AddExecutor(ExecutorType.Activate, BorrowedLantern, Card70368879eff);
        AddExecutor(ExecutorType.Activate, UmbravokeReadingCircle, Card47222536eff);
        AddExecutor(ExecutorType.Activate, AlmanacIndex, Card89739383eff);
        AddExecutor(ExecutorType.Activate, UmbravokeMarginalia, Card41735184eff);
        AddExecutor(ExecutorType.Activate, UmbravokeRedInk, Card2314238eff);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell);
        AddExecutor(ExecutorType.SpellSet, UmbravokeRollCall, Card7922915set);
        AddExecutor(ExecutorType.SpellSet, UmbravokeLectern, Card48680970set);

        AddExecutor(ExecutorType.Activate, GalewispIcicleChime, Card43722862eff);
        AddExecutor(ExecutorType.Activate, GalewispWindowChime, Card71007216eff);
        AddExecutor(ExecutorType.Activate, GalewispSleetChime, Card70117860sp);
        AddExecutor(ExecutorType.SpSummon, GalewispWinterPeal, Card14577226sp);
        AddExecutor(ExecutorType.Activate, GalewispWinterPeal, Card14577226eff);
        AddExecutor(ExecutorType.SpSummon, Slatewing, Card50954680sp);
        AddExecutor(ExecutorType.SpSummon, Glasswing, Card90036274sp);
        AddExecutor(ExecutorType.Activate, Glasswing, Card90036274eff);
        AddExecutor(ExecutorType.SpSummon, Frostjaw, Card16691074sp);
        AddExecutor(ExecutorType.Activate, Frostjaw, Card16691074eff);
        AddExecutor(ExecutorType.Activate, Emberjaw);

        AddExecutor(ExecutorType.Summon, GalewispWindowChime, Card71007216summonfirst);
        AddExecutor(ExecutorType.Summon, AlmanacBoy, Card14824019summon);
        AddExecutor(ExecutorType.Activate, AlmanacBoy, Card14824019eff);
        AddExecutor(ExecutorType.Summon, UmbravokePageTurner, Card7084129summon);
        AddExecutor(ExecutorType.Activate, UmbravokePageTurner, Card7084129eff);
        AddExecutor(ExecutorType.Summon, GalewispWindowChime, Card71007216summon);

        AddExecutor(ExecutorType.Activate, UmbravokeSecondEdition, Card73616671eff);
        AddExecutor(ExecutorType.SpellSet, UmbravokeSecondEdition, Card73616671set);
        AddExecutor(ExecutorType.Activate, AlmanacForecast, Card23314220eff);
        AddExecutor(ExecutorType.Activate, PointerOfRowanWood, Card67775894eff);
        AddExecutor(ExecutorType.Activate, UmbravokeFairCopy, Card1784686eff);
        AddExecutor(ExecutorType.SpSummon, UmbravokePrompter, Card30603688sp);
        AddExecutor(ExecutorType.Activate, UmbravokePrompter, Card30603688eff);
        AddExecutor(ExecutorType.Activate, UmbravokeUnderstudy);
        AddExecutor(ExecutorType.Activate, UmbravokeRollCall, Card7922915eff);
        AddExecutor(ExecutorType.Activate, UmbravokeLectern, Card48680970eff);

        AddExecutor(ExecutorType.SpSummon, UmbravokeProofreader, Card80117527sp);
        AddExecutor(ExecutorType.Activate, UmbravokeProofreader, Card80117527eff);
        AddExecutor(ExecutorType.SpSummon, PaperMillGoneAloft, Card22110647sp);
        AddExecutor(ExecutorType.Activate, PaperMillGoneAloft, Card22110647eff);
        AddExecutor(ExecutorType.SpSummon, UmbravokeLibrarian, Card71384012sp);
        AddExecutor(ExecutorType.Activate, UmbravokeLibrarian, Card71384012eff);
        AddExecutor(ExecutorType.SpSummon, UmbravokeBookworm, Card1482001sp);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }
}
