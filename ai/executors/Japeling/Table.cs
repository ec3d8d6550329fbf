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
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538_act);
        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, LetSleepingThingsLie, Card10813327_ss);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, BringYourOwnFireworks, Card83555666_act);
        AddExecutor(ExecutorType.Activate, DragonInThePromptBox, Card9753964_eff);
        AddExecutor(ExecutorType.Activate, OldManOfTheMoss, Card99916754_counter);
        AddExecutor(ExecutorType.Activate, CriticInTheFrontRow);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830_eff);

        AddExecutor(ExecutorType.Activate, NightWithoutStars, Card53129443_eff);
        AddExecutor(ExecutorType.Activate, field_activate);
        AddExecutor(ExecutorType.Activate, JapelingFootlights, Card35371948_Lock);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay, Card18144506_Act);
        AddExecutor(ExecutorType.Activate, JapelingFootlights, Card35371948_act);
        AddExecutor(ExecutorType.Activate, CrowsErrand, Card5133471);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, Card98558751_eff);
        AddExecutor(ExecutorType.Activate, OnionThatCameUpAgain, Tuner_eff);
        AddExecutor(ExecutorType.SpellSet, Card19619755);

        AddExecutor(ExecutorType.SpSummon, CrookNeck, Card31833038_ss);
        AddExecutor(ExecutorType.SpSummon, MotherOfMolehills, Card3987233_ss);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfThatch, Card2857636_ss);
        AddExecutor(ExecutorType.SpSummon, FourRoadsWyvern, Card74997493_ss);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353_ss);
        AddExecutor(ExecutorType.SpSummon, UsherWithALongHook, Card99111753_ss);
        AddExecutor(ExecutorType.Activate, UsherWithALongHook, DefaultCard94192409);
        AddExecutor(ExecutorType.Activate, CinderlingOnTheCandleEnd, Card41999284_eff);
        AddExecutor(ExecutorType.SpSummon, CinderlingOnTheCandleEnd, Card41999284_ss);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, Card38342335_ss);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger);

        AddExecutor(ExecutorType.Activate, BearWhoWillNotLeaveTheStage);
        AddExecutor(ExecutorType.Activate, MotherOfMolehills, Card3987233_eff);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, Card50588353_eff);
        AddExecutor(ExecutorType.Activate, BadDreamOfThatch, Card2857636_eff);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, Card38342335_eff);
        AddExecutor(ExecutorType.Activate, FourRoadsWyvern, Card74997493_eff);
        AddExecutor(ExecutorType.Activate, CrookNeck, Card31833038_eff);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair);
        AddExecutor(ExecutorType.SpSummon, RookWithAFollowing, Card9929398_pos);
        AddExecutor(ExecutorType.Activate, RookWithAFollowing, Card9929398_pos);
        AddExecutor(ExecutorType.Activate, ARowOfScarecrows, Card73915051_Act);
        AddExecutor(ExecutorType.Activate, GargantarEggStillWarm, Card63845230_eff);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, Card94145021_act);
        AddExecutor(ExecutorType.Activate, JapelingFireEater, Card98700941_eff);
        AddExecutor(ExecutorType.Activate, JapelingChangeOfProgramme, Card21076084);
        AddExecutor(ExecutorType.Activate, JapelingHeckler, Card35199656_ss);
        AddExecutor(ExecutorType.Activate, JapelingBarker, Card61283655_eff);
        AddExecutor(ExecutorType.Activate, JapelingUnderstudy, Card98169343_eff);
        AddExecutor(ExecutorType.Activate, JapelingEncore, Card22159429_eff);

        AddExecutor(ExecutorType.Summon, JapelingBarker, Card61283655_sum);
        AddExecutor(ExecutorType.Summon, JapelingHeckler, Card35199656_sum);
        AddExecutor(ExecutorType.Summon, JapelingFireEater, Card98700941_sum);
        AddExecutor(ExecutorType.SpSummon, GargantarEggStillWarm, Card63845230_ss);
        AddExecutor(ExecutorType.Summon, OnionThatCameUpAgain, Tuner_ns);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, Tuner_ns);
        AddExecutor(ExecutorType.Summon, WillOTheDitch, Tuner_ns);

        AddExecutor(ExecutorType.Activate, WellOfForgetting, Card35261759_Act);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SummonOrSet, JapelingHeckler);
        AddExecutor(ExecutorType.SummonOrSet, JapelingFireEater);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }
}
