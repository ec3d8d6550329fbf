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
        AddExecutor(ExecutorType.Activate, CloisteriaChoir, CloisteriaChoirEffectToReplace);
        AddExecutor(ExecutorType.Activate, CloisteriaAbbess, CloisteriaAbbessEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaChoir, CloisteriaChoirEffectToBanish);
        AddExecutor(ExecutorType.Activate, CloisteriaLastOffices, CloisteriaLastOfficesEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaTwoByTwo, CloisteriaTwoByTwoEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, TitheOwl);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, TransformEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaFinalVows, CloisteriaFinalVowsEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);

        AddExecutor(ExecutorType.Activate, PawningTheBestSpoons, PawningTheBestSpoonsEffect);
        AddExecutor(ExecutorType.Activate, PilgrimWithTheMap);
        AddExecutor(ExecutorType.Activate, PowderMonkeyOfTheQuarry, PowderMonkeyOfTheQuarryEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaPrioress, CloisteriaPrioressEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaLibrarian, CloisteriaLibrarianEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaSacristan, CloisteriaSacristanEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaAlmoner, CloisteriaAlmonerEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaCellaress, CloisteriaCellaressEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaPortress, CloisteriaPortressEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaNovice, CloisteriaNoviceEffect);
        AddExecutor(ExecutorType.Activate, PilgrimWithTheSandwiches, PilgrimWithTheSandwichesEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaBellForMatins, CloisteriaBellForMatinsEffect);
        AddExecutor(ExecutorType.Activate, CloisteriaPortress, CloisteriaPortressEffectLater);

        AddExecutor(ExecutorType.SpSummon, TitheOwl);
        AddExecutor(ExecutorType.SpSummon, PowderMonkeyOfTheQuarry, PowderMonkeyOfTheQuarrySpSummon);
        AddExecutor(ExecutorType.SpSummon, CloisteriaAbbess, CloisteriaAbbessSpSummonUnderMoth);
        AddExecutor(ExecutorType.SpSummon, CloisteriaPrioress, CloisteriaPrioressSpSummonUnderMoth);
        AddExecutor(ExecutorType.SpSummon, CloisteriaPrioress, CloisteriaPrioressSpSummon);
        AddExecutor(ExecutorType.SpSummon, CloisteriaAbbess, CloisteriaAbbessSpSummon);
        AddExecutor(ExecutorType.SpSummon, OwletOfTheTitheBarn, OwletOfTheTitheBarnSpSummon);
        AddExecutor(ExecutorType.SpSummon, CloisteriaChoir, CloisteriaChoirSpSummon);
        AddExecutor(ExecutorType.SpSummon, HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, HollowVigilBailiff, DefaultCard46772449Effect);

        AddExecutor(ExecutorType.Summon, CloisteriaPortress, SisterSummonBeforeSchoolmistress);
        AddExecutor(ExecutorType.Summon, CloisteriaAlmoner, SisterSummonBeforeSchoolmistress);
        AddExecutor(ExecutorType.Summon, CloisteriaCellaress, SisterSummonBeforeSchoolmistress);
        AddExecutor(ExecutorType.Summon, CloisteriaNovice, SisterSummonBeforeSchoolmistress);
        AddExecutor(ExecutorType.Activate, CloisteriaSchoolmistress, CloisteriaSchoolmistressEffect);
        AddExecutor(ExecutorType.Summon, CloisteriaPortress, CloisteriaPortressSummon);
        AddExecutor(ExecutorType.Summon, PilgrimWithTheMap, PilgrimWithTheMapSummon);
        AddExecutor(ExecutorType.Summon, SisterSummonForNovice);
        AddExecutor(ExecutorType.Summon, Level4SummonForSandwiches);
        AddExecutor(ExecutorType.Summon, CloisteriaCellaress, CloisteriaCellaressSummon);
        AddExecutor(ExecutorType.Summon, Level4Summon);
        AddExecutor(ExecutorType.Summon, SisterSummonForFinalVows);
        AddExecutor(ExecutorType.Summon, SummonForPowderMonkey);

        AddExecutor(ExecutorType.Activate, CloisteriaBellForMatins, CloisteriaBellForMatinsEffectLater);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
