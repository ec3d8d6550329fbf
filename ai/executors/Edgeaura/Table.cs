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
        AddExecutor(ExecutorType.Activate, QuellithThaw, QuellithThawEffect);
        AddExecutor(ExecutorType.Activate, QuellithBlackIce, QuellithBlackIceEffect);
        AddExecutor(ExecutorType.Activate, GirlWithTheOilstone, GirlWithTheOilstoneEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraMasterCutler, EdgeauraMasterCutlerEffect);
        AddExecutor(ExecutorType.Activate, ShyListener, ShyListenerEffect);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraTollmaster, EdgeauraTollmasterEffect);
        AddExecutor(ExecutorType.Activate, IceEaterUnderTheTarn, IceEaterUnderTheTarnEffect);
        AddExecutor(ExecutorType.Activate, DowserOfTheScree, DowserOfTheScreeEffect);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, DameOfTheGorseHuntEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraReeve, EdgeauraReeveEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, StoneThatFellOnTheFair, StoneThatFellOnTheFairEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraUnsheathing, EdgeauraUnsheathingEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraSnapped, EdgeauraSnappedEffect);

        AddExecutor(ExecutorType.SpSummon, QuellithBlackIce, QuellithBlackIceSpSummon);
        AddExecutor(ExecutorType.SpSummon, QuellithThaw, QuellithThawSpSummon);
        AddExecutor(ExecutorType.SpSummon, EdgeauraMasterCutler, EdgeauraMasterCutlerSpSummon);
        AddExecutor(ExecutorType.SpSummon, DowserOfTheScree, DowserOfTheScreeSpSummon);
        AddExecutor(ExecutorType.SpSummon, IceEaterUnderTheTarn, IceEaterUnderTheTarnSpSummon);
        AddExecutor(ExecutorType.SpSummon, StartLevel10Choice);
        AddExecutor(ExecutorType.SpSummon, AddToLevel10Choice);
        AddExecutor(ExecutorType.SpSummon, DecideLevel10Choice);
        AddExecutor(ExecutorType.SpSummon, Level10SpSummon);

        AddExecutor(ExecutorType.Activate, EdgeauraWhetter, EdgeauraWhetterEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraGrinder, EdgeauraGrinderEffect);
        AddExecutor(ExecutorType.Activate, MorvastEffectForWeatherwife);
        AddExecutor(ExecutorType.SpSummon, GirlWithTheOilstone, GirlWithTheOilstoneSpSummon);
        AddExecutor(ExecutorType.Summon, EdgeauraWhetter, EdgeauraWhetterSummon);
        AddExecutor(ExecutorType.Summon, GirlWithTheOilstone, GirlWithTheOilstoneSummon);
        AddExecutor(ExecutorType.Summon, EdgeauraGrinder, EdgeauraGrinderSummon);
        AddExecutor(ExecutorType.Activate, EdgeauraSteward, EdgeauraStewardEffect);
        AddExecutor(ExecutorType.Activate, WellOfForgetting, WellOfForgettingEffect);
        AddExecutor(ExecutorType.Activate, MorvastWeatherwife, MorvastWeatherwifeEffect);
        AddExecutor(ExecutorType.Activate, EdgeauraGivenBack, EdgeauraGivenBackEffect);
        AddExecutor(ExecutorType.Activate, MorvastHillFog, MorvastHillFogEffect);
        AddExecutor(ExecutorType.Activate, MorvastNoonHaze, MorvastNoonHazeEffect);
        AddExecutor(ExecutorType.Activate, MorvastFirstBreath, MorvastFirstBreathEffect);
        AddExecutor(ExecutorType.Activate, MorvastEffectForSnapped);

        AddExecutor(ExecutorType.SpSummon, CalcurionProof, CalcurionProofSpSummon);
        AddExecutor(ExecutorType.SpSummon, DebtorWhoKeepsCount, DebtorWhoKeepsCountSpSummon);
        AddExecutor(ExecutorType.Summon, TunerSummonForSynchro);
        AddExecutor(ExecutorType.Summon, WyrmSummonForSnapped);
        AddExecutor(ExecutorType.SpSummon, MorvastWeatherwife, MorvastWeatherwifeSpSummon);
        AddExecutor(ExecutorType.SpSummon, MorvastHermit, MorvastHermitSpSummon);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, DebtorWhoKeepsCount, DebtorWhoKeepsCountEffect);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
