using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Searches for Japeling monsters that replace one another in battle, and finishes a weakened opponent with link monsters.</summary>
[Deck("Japeling", "AI_Japeling")]
public sealed partial class JapelingExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int JapelingUnderstudy = 98169343;
        public const int RookWithAFollowing = 9929398;
        public const int JapelingBarker = 61283655;
        public const int JapelingHeckler = 35199656;
        public const int WrenBehindTheChimney = 14558127;
        public const int WillOTheDitch = 59438930;
        public const int JapelingFireEater = 98700941;
        public const int MothAtTheWindow = 23434538;
        public const int OnionThatCameUpAgain = 67441435;
        public const int GargantarEggStillWarm = 63845230;
        public const int WaspInTheJam = 94145021;

        public const int HighWindOnWashingDay = 18144506;
        public const int CrowsErrand = 5133471;
        public const int WellOfForgetting = 35261759;
        public const int AskTheWayToTheFair = 73628505;
        public const int ARowOfScarecrows = 73915051;
        public const int JapelingEncore = 22159429;
        public const int JapelingFootlights = 35371948;
        public const int StruckFromTheParishBook = 24224830;
        public const int NightWithoutStars = 53129443;
        public const int JapelingChangeOfProgramme = 21076084;
        public const int BringYourOwnFireworks = 83555666;
        public const int TheQuietBell = 40605147;
        public const int IronFordVerdict = 84749824;
        public const int LetSleepingThingsLie = 10813327;

        public const int CinderlingOnTheCandleEnd = 41999284;
        public const int SpiderInTheLedger = 98978921;
        public const int UsherWithALongHook = 99111753;
        public const int PianoTunersVan = 50588353;
        public const int BadDreamOfThatch = 2857636;
        public const int BadDreamOfHooves = 38342335;
        public const int FourRoadsWyvern = 74997493;
        public const int CrookNeck = 31833038;
        public const int ConjurorAtTheBackDoor = 98558751;
        public const int BearWhoWillNotLeaveTheStage = 34408491;
        public const int DragonInThePromptBox = 9753964;
        public const int OldManOfTheMoss = 99916754;
        public const int KestrelAboveTheWeather = 86221741;
        public const int CriticInTheFrontRow = 87460579;
        public const int MotherOfMolehills = 3987233;

        public const int FledglingToken = 9929399;
        public const int ScarecrowToken = 73915052;
        public const int Card19619755 = 19619755;
        public const int Card71650854 = 71650854;
        public const int Card78082039 = 78082039;
    }

    public JapelingExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, LetSleepingThingsLie, LetSleepingThingsLieEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, NegatingTunerEffect);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, NegatingTunerEffect);
        AddExecutor(ExecutorType.Activate, BringYourOwnFireworks, BringYourOwnFireworksEffect);
        AddExecutor(ExecutorType.Activate, DragonInThePromptBox, DragonInThePromptBoxEffect);
        AddExecutor(ExecutorType.Activate, OldManOfTheMoss, OldManOfTheMossEffect);
        AddExecutor(ExecutorType.Activate, CriticInTheFrontRow);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);

        AddExecutor(ExecutorType.Activate, NightWithoutStars, NightWithoutStarsEffect);
        AddExecutor(ExecutorType.Activate, FieldSpellEffect);
        AddExecutor(ExecutorType.Activate, JapelingFootlights, JapelingFootlightsEffectToLock);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay, HighWindOnWashingDayEffect);
        AddExecutor(ExecutorType.Activate, JapelingFootlights, JapelingFootlightsEffect);
        AddExecutor(ExecutorType.Activate, CrowsErrand, CrowsErrandEffect);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, ConjurorAtTheBackDoorEffect);
        AddExecutor(ExecutorType.Activate, OnionThatCameUpAgain, OnionThatCameUpAgainEffect);
        AddExecutor(ExecutorType.SpellSet, SpellSetAgainstEmptyBackRow);

        AddExecutor(ExecutorType.SpSummon, CrookNeck, CrookNeckSpSummon);
        AddExecutor(ExecutorType.SpSummon, MotherOfMolehills, MotherOfMolehillsSpSummon);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfThatch, BadDreamOfThatchSpSummon);
        AddExecutor(ExecutorType.SpSummon, FourRoadsWyvern, FourRoadsWyvernSpSummon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.SpSummon, UsherWithALongHook, UsherWithALongHookSpSummon);
        AddExecutor(ExecutorType.Activate, UsherWithALongHook, DefaultCard94192409);
        AddExecutor(ExecutorType.Activate, CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, BadDreamOfHoovesSpSummon);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger);

        AddExecutor(ExecutorType.Activate, BearWhoWillNotLeaveTheStage);
        AddExecutor(ExecutorType.Activate, MotherOfMolehills, MotherOfMolehillsEffect);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.Activate, BadDreamOfThatch, BadDreamOfThatchEffect);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, BadDreamOfHoovesEffect);
        AddExecutor(ExecutorType.Activate, FourRoadsWyvern, FourRoadsWyvernEffect);
        AddExecutor(ExecutorType.Activate, CrookNeck, CrookNeckEffect);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair);
        AddExecutor(ExecutorType.SpSummon, RookWithAFollowing, RookInDefense);
        AddExecutor(ExecutorType.Activate, RookWithAFollowing, RookInDefense);
        AddExecutor(ExecutorType.Activate, ARowOfScarecrows, ARowOfScarecrowsEffect);
        AddExecutor(ExecutorType.Activate, GargantarEggStillWarm, GargantarEggStillWarmEffect);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, WaspInTheJamEffect);
        AddExecutor(ExecutorType.Activate, JapelingFireEater, JapelingFireEaterEffect);
        AddExecutor(ExecutorType.Activate, JapelingChangeOfProgramme, JapelingChangeOfProgrammeEffect);
        AddExecutor(ExecutorType.Activate, JapelingHeckler, JapelingHecklerEffect);
        AddExecutor(ExecutorType.Activate, JapelingBarker, JapelingBarkerEffect);
        AddExecutor(ExecutorType.Activate, JapelingUnderstudy, JapelingUnderstudyEffect);
        AddExecutor(ExecutorType.Activate, JapelingEncore, JapelingEncoreEffect);

        AddExecutor(ExecutorType.Summon, JapelingBarker, JapelingBarkerSummon);
        AddExecutor(ExecutorType.Summon, JapelingHeckler, JapelingHecklerSummon);
        AddExecutor(ExecutorType.Summon, JapelingFireEater, JapelingFireEaterSummon);
        AddExecutor(ExecutorType.SpSummon, GargantarEggStillWarm, GargantarEggStillWarmSpSummon);
        AddExecutor(ExecutorType.Summon, OnionThatCameUpAgain, TunerSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, TunerSummon);
        AddExecutor(ExecutorType.Summon, WillOTheDitch, TunerSummon);

        AddExecutor(ExecutorType.Activate, WellOfForgetting, WellOfForgettingEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SummonOrSet, JapelingHeckler);
        AddExecutor(ExecutorType.SummonOrSet, JapelingFireEater);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
