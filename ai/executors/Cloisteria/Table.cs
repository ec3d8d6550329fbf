using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>
/// Xyz summons Rank 4 monsters that search and banish with pairs of level 4 sisters. A single sister can be transformed too, when the opponent moves a
/// card out of a graveyard.
/// </summary>
[Deck("Cloisteria", "AI_Cloisteria")]
public sealed partial class CloisteriaExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int CloisteriaNovice = 16474916;
        public const int CloisteriaPortress = 43863925;
        public const int CloisteriaCellaress = 79858629;
        public const int CloisteriaAlmoner = 5352328;
        public const int CloisteriaSchoolmistress = 37343995;
        public const int PilgrimWithTheMap = 16889337;
        public const int PilgrimWithTheSandwiches = 67972302;
        public const int MothAtTheWindow = 23434538;
        public const int WrenBehindTheChimney = 14558127;

        public const int CloisteriaBellForMatins = 77913594;
        public const int CloisteriaFinalVows = 4408198;
        public const int PawningTheBestSpoons = 84211599;
        public const int StruckFromTheParishBook = 24224830;
        public const int CloisteriaTwoByTwo = 77891946;
        public const int CloisteriaLastOffices = 197042;
        public const int AFingerOnTheLips = 10045474;

        public const int CloisteriaAbbess = 42741437;
        public const int CloisteriaPrioress = 78135071;
        public const int CloisteriaLibrarian = 5530780;
        public const int CloisteriaSacristan = 41524885;
        public const int CloisteriaChoir = 59242457;
        public const int OwletOfTheTitheBarn = 58858807;
        public const int TitheOwl = 9272381;
        public const int SluiceAtTheTopOfTheDale = 90448279;
        public const int PowderMonkeyOfTheQuarry = 8728498;
        public const int HollowVigilBailiff = 46772449;

        // Cards to watch for. Those that negate are known to Kit/Negation.
        public const int InspectorOfWeightsAndMeasures = 15397015;
        public const int SextonOnStrike = 91800273;
        public const int WaspInTheJam = 94145021;
        public const int FairSharesAtClosingTime = 15693423;
    }

    public CloisteriaExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CloisteriaChoir, Card59242457ActivateTrigger);
        AddExecutor(ExecutorType.Activate, CloisteriaAbbess, Card42741437Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaChoir, Card59242457ActivateBanish);
        AddExecutor(ExecutorType.Activate, CloisteriaLastOffices, Card197042Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaTwoByTwo, Card77891946Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, TitheOwl);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, DefaultCloisteriaTransform);
        AddExecutor(ExecutorType.Activate, CloisteriaFinalVows, Card4408198Activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);

        AddExecutor(ExecutorType.Activate, PawningTheBestSpoons, Card84211599Activate);
        AddExecutor(ExecutorType.Activate, PilgrimWithTheMap);
        AddExecutor(ExecutorType.Activate, PowderMonkeyOfTheQuarry, Card8728498Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaPrioress, Card78135071Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaLibrarian, Card5530780Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaSacristan, Card41524885Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaAlmoner, Card5352328Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaCellaress, Card79858629Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaPortress, Card43863925Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaNovice, Card16474916Activate);
        AddExecutor(ExecutorType.Activate, PilgrimWithTheSandwiches, Card67972302Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaBellForMatins, Card77913594Activate);
        AddExecutor(ExecutorType.Activate, CloisteriaPortress, Card43863925SecondActivate);

        AddExecutor(ExecutorType.SpSummon, TitheOwl);
        AddExecutor(ExecutorType.SpSummon, PowderMonkeyOfTheQuarry, Card8728498SpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, CloisteriaAbbess, Card42741437AdvancedSpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, CloisteriaPrioress, Card78135071AdvancedSpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, CloisteriaPrioress, Card78135071SpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, CloisteriaAbbess, Card42741437SpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, OwletOfTheTitheBarn, Card58858807SpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, CloisteriaChoir, Card59242457SpSummonCheck);
        AddExecutor(ExecutorType.SpSummon, HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, HollowVigilBailiff, DefaultCard46772449Effect);

        AddExecutor(ExecutorType.Summon, CloisteriaPortress, CloisteriaAvoidCard23434538SummonCheck);
        AddExecutor(ExecutorType.Summon, CloisteriaAlmoner, CloisteriaAvoidCard23434538SummonCheck);
        AddExecutor(ExecutorType.Summon, CloisteriaCellaress, CloisteriaAvoidCard23434538SummonCheck);
        AddExecutor(ExecutorType.Summon, CloisteriaNovice, CloisteriaAvoidCard23434538SummonCheck);
        AddExecutor(ExecutorType.Activate, CloisteriaSchoolmistress, Card37343995Activate);
        AddExecutor(ExecutorType.Summon, CloisteriaPortress, Card43863925SummonCheck);
        AddExecutor(ExecutorType.Summon, PilgrimWithTheMap, Card16889337SummonCheck);
        AddExecutor(ExecutorType.Summon, CloisteriaForCard16474916SummonCheck);
        AddExecutor(ExecutorType.Summon, ForCard67972302SummonCheck);
        AddExecutor(ExecutorType.Summon, CloisteriaCellaress, Card79858629SummonCheck);
        AddExecutor(ExecutorType.Summon, Level4SummonCheck);
        AddExecutor(ExecutorType.Summon, CloisteriaForCard4408198SummonCheck);
        AddExecutor(ExecutorType.Summon, ForCard8728498SummonCheck);

        AddExecutor(ExecutorType.Activate, CloisteriaBellForMatins, Card77913594ActivateForEndSearch);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
