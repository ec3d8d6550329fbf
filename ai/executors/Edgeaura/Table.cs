using Corvane3;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Plays Wyrm monsters that make their own tuner tokens, for synchro summons of levels 7 to 12.</summary>
[Deck("Edgeaura", "AI_Edgeaura")]
public sealed partial class EdgeauraExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int EdgeauraWhetter = 20001443;
        public const int EdgeauraGlint = 20001444;
        public const int EdgeauraGrinder = 56495147;
        public const int EdgeauraSteward = 93490856;
        public const int GirlWithTheOilstone = 55273560;
        public const int MorvastNoonHaze = 87052196;
        public const int MorvastHillFog = 23431858;
        public const int MorvastFirstBreath = 98159737;
        public const int StoneThatFellOnTheFair = 27204311;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;
        public const int ShyListener = 97268402;

        public const int EdgeauraUnsheathing = 56465981;
        public const int EdgeauraGivenBack = 93850690;
        public const int EdgeauraSnapped = 14821890;
        public const int WellOfForgetting = 35261759;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int AFingerOnTheLips = 10045474;

        public const int CalcurionProof = 42632209;
        public const int DebtorWhoKeepsCount = 60465049;
        public const int EdgeauraReeve = 96633955;
        public const int EdgeauraTollmaster = 47710198;
        public const int DameOfTheGorseHunt = 84815190;
        public const int DowserOfTheScree = 9464441;
        public const int IceEaterUnderTheTarn = 5041348;
        public const int EdgeauraMasterCutler = 69248256;
        public const int QuellithThaw = 83755611;
        public const int QuellithBlackIce = 43202238;
        public const int MorvastWeatherwife = 78917791;
        public const int MorvastHermit = 32519092;

        // The opponent's cards.
        public const int WaspInTheJam = 94145021;
        public const int FairSharesAtClosingTime = 15693423;
        [Contract] public const int NoWordsAfterCurfew = 58921041;
        public const int ChalkCircle = 78474168;
        public const int TackleDragon = 27548199;
        public const int ShepherdessOfHush = 4280258;
        public const int Card53262004 = 53262004;
        public const int Card58699500 = 58699500;
    }

    public EdgeauraExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, QuellithThaw, Card83755611Activate);
        AddExecutor(ExecutorType.Activate, QuellithBlackIce, Card43202238Activate);
        AddExecutor(ExecutorType.Activate, GirlWithTheOilstone, Card55273560Activate);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Activate);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Activate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraMasterCutler, Card69248256Activate);
        AddExecutor(ExecutorType.Activate, ShyListener, Card97268402Activate);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraTollmaster, Card47710198Activate);
        AddExecutor(ExecutorType.Activate, IceEaterUnderTheTarn, Card5041348Activate);
        AddExecutor(ExecutorType.Activate, DowserOfTheScree, Card9464441Activate);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, Card84815190Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraReeve, Card96633955Activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Activate);
        AddExecutor(ExecutorType.Activate, StoneThatFellOnTheFair, Card27204311Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraUnsheathing, Card56465981Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraSnapped, Card14821890Activate);

        AddExecutor(ExecutorType.SpSummon, QuellithBlackIce, Card43202238SpSummon);
        AddExecutor(ExecutorType.SpSummon, QuellithThaw, Card83755611SpSummon);
        AddExecutor(ExecutorType.SpSummon, EdgeauraMasterCutler, Card69248256SpSummon);
        AddExecutor(ExecutorType.SpSummon, DowserOfTheScree, Card9464441SpSummon);
        AddExecutor(ExecutorType.SpSummon, IceEaterUnderTheTarn, Card5041348SpSummon);
        AddExecutor(ExecutorType.SpSummon, Level10SpSummonCheckInit);
        AddExecutor(ExecutorType.SpSummon, Level10SpSummonCheckCount);
        AddExecutor(ExecutorType.SpSummon, Level10SpSummonCheckDecide);
        AddExecutor(ExecutorType.SpSummon, Level10SpSummonCheckFinal);

        AddExecutor(ExecutorType.Activate, EdgeauraWhetter, Card20001443Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraGrinder, Card56495147Activate);
        AddExecutor(ExecutorType.Activate, MorvastForCard78917791SpSummon);
        AddExecutor(ExecutorType.SpSummon, GirlWithTheOilstone, Card55273560SpSummon);
        AddExecutor(ExecutorType.Summon, EdgeauraWhetter, Card20001443Summon);
        AddExecutor(ExecutorType.Summon, GirlWithTheOilstone, Card55273560Summon);
        AddExecutor(ExecutorType.Summon, EdgeauraGrinder, Card56495147Summon);
        AddExecutor(ExecutorType.Activate, EdgeauraSteward, Card93490856Activate);
        AddExecutor(ExecutorType.Activate, WellOfForgetting, Card35261759Activate);
        AddExecutor(ExecutorType.Activate, MorvastWeatherwife, Card78917791Activate);
        AddExecutor(ExecutorType.Activate, EdgeauraGivenBack, Card93850690Activate);
        AddExecutor(ExecutorType.Activate, MorvastHillFog, Card23431858Activate);
        AddExecutor(ExecutorType.Activate, MorvastNoonHaze, Card87052196Activate);
        AddExecutor(ExecutorType.Activate, MorvastFirstBreath, Card98159737Activate);
        AddExecutor(ExecutorType.Activate, MorvastForCard14821890SpSummon);

        AddExecutor(ExecutorType.SpSummon, CalcurionProof, Card42632209SpSummon);
        AddExecutor(ExecutorType.SpSummon, DebtorWhoKeepsCount, Card60465049SpSummon);
        AddExecutor(ExecutorType.Summon, TunerForSynchroSummon);
        AddExecutor(ExecutorType.Summon, WyrmForCard14821890Summon);
        AddExecutor(ExecutorType.SpSummon, MorvastWeatherwife, Card78917791SpSummon);
        AddExecutor(ExecutorType.SpSummon, MorvastHermit, Card32519092SpSummon);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, DebtorWhoKeepsCount, Card60465049Activate);
        AddExecutor(ExecutorType.SpellSet, SpellSetCheck);
    }
}
