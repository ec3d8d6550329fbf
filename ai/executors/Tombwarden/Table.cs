using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Activates its field spell, summons Tombwarden monsters that fetch one another, and uses its traps at the first chance.</summary>
[Deck("Tombwarden", "AI_Tombwarden", DeckAttribute.NotFinished)]
public sealed class TombwardenExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int TombwardenDean = 25524823;
        public const int SittingTenantOfTheBarrow = 36521459;
        public const int TombwardenRollCaller = 3825890;
        public const int TombwardenTreasurer = 62473983;
        public const int CustomsManOfTheStorm = 71564252;
        public const int TombwardenGuide = 17393207;
        public const int TombwardenWhoTurnsTheSleepers = 25262697;
        public const int TombwardenUsher = 30213599;
        public const int TombwardenBehindTheSlab = 24317029;
        public const int TombwardensBoy = 93023479;
        public const int BargainAfterDusk = 1475311;
        public const int NightWithoutStars = 53129443;
        public const int ChangeOfTheBarrowWatch = 72405967;
        public const int BuriedByMistake = 99523325;
        public const int GustOverTheTor = 5318639;
        public const int SentHomeByLantern = 14087893;
        public const int AdmissionOnePenny = 70000776;
        public const int TheLongBarrow = 47355498;
        public const int BogWithNoBottom = 29401950;
        public const int OnlyResting = 30450531;
        public const int TheBeckBurstsItsBanks = 53582587;
        public const int EverybodyBehindTheCart = 70342110;
        public const int IronFordVerdict = 84749824;
        public const int SilenceInThePassageGrave = 90434657;
    }

    public TombwardenExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.BargainAfterDusk);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.ChangeOfTheBarrowWatch);
        AddExecutor(ExecutorType.Activate, CardId.BuriedByMistake);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.SentHomeByLantern, DefaultCard14087893);
        AddExecutor(ExecutorType.Activate, CardId.AdmissionOnePenny, AdmissionOnePennyEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheLongBarrow, TheLongBarrowEffect);

        AddExecutor(ExecutorType.Activate, CardId.BogWithNoBottom, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.EverybodyBehindTheCart, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.OnlyResting, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.SilenceInThePassageGrave, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheBeckBurstsItsBanks, DefaultCard53582587);

        AddExecutor(ExecutorType.Summon, CardId.TombwardenDean);
        AddExecutor(ExecutorType.SpSummon, CardId.SittingTenantOfTheBarrow, SittingTenantOfTheBarrowSpSummon);
        AddExecutor(ExecutorType.Summon, CardId.TombwardenRollCaller);
        AddExecutor(ExecutorType.Summon, CardId.TombwardenTreasurer);
        AddExecutor(ExecutorType.Summon, CardId.CustomsManOfTheStorm);
        AddExecutor(ExecutorType.Summon, CardId.TombwardenGuide, TombwardenGuideSummon);
        AddExecutor(ExecutorType.Summon, CardId.TombwardenWhoTurnsTheSleepers);
        AddExecutor(ExecutorType.Summon, CardId.TombwardenUsher);
        AddExecutor(ExecutorType.MonsterSet, CardId.TombwardenBehindTheSlab);
        AddExecutor(ExecutorType.MonsterSet, CardId.TombwardensBoy);

        AddExecutor(ExecutorType.Activate, CardId.TombwardenDean);
        AddExecutor(ExecutorType.Activate, CardId.TombwardenRollCaller);
        AddExecutor(ExecutorType.Activate, CardId.TombwardenTreasurer);
        AddExecutor(ExecutorType.Activate, CardId.TombwardenGuide, TombwardenGuideEffect);
        AddExecutor(ExecutorType.Activate, CardId.TombwardenWhoTurnsTheSleepers, TombwardenWhoTurnsTheSleepersEffect);
        AddExecutor(ExecutorType.Activate, CardId.TombwardenUsher, TombwardenUsherEffect);
        AddExecutor(ExecutorType.Activate, CardId.TombwardenBehindTheSlab, UsherSearchEffect);
        AddExecutor(ExecutorType.Activate, CardId.TombwardensBoy, UsherSearchEffect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    /// <summary>Activates the card, but no second copy from the hand.</summary>
    private bool AdmissionOnePennyEffect() => Card.Location != CardLocation.Hand || !Bot.HasInSpellZone(Card.Id);

    /// <summary>Activates the Barrow if the field zone is empty.</summary>
    private bool TheLongBarrowEffect() => DefaultField();

    /// <summary>Summons the Tenant if there is a field spell.</summary>
    private bool SittingTenantOfTheBarrowSpSummon() => !DefaultField();

    /// <summary>Summons the Guide if the Barrow need not be searched for.</summary>
    private bool TombwardenGuideSummon() => !TombwardenGuideEffect();

    /// <summary>Discards the Guide to search for the Barrow if there is none.</summary>
    private bool TombwardenGuideEffect() => !Bot.HasInHandOrInSpellZone(CardId.TheLongBarrow);

    /// <summary>Activates if an enemy monster would be weaker in its other battle position.</summary>
    private bool TombwardenWhoTurnsTheSleepersEffect() => Card.IsAttack() && Enemy.GetMonsters().Exists(card =>
        (card.IsDefense() && card.Defense > 1500 && card.Attack < 1500) || (card.Attack > 1500 && card.Defense < 1500));

    /// <summary>Activates the Usher against an attacker that is stronger than all of the bot's monsters.</summary>
    private bool TombwardenUsherEffect() => Bot.GetMonsters().GetHighestAttackMonster() is { } best && Choose(TargetAbove(best.Attack, onlyATK: true));

    /// <summary>Always activates: searches for the Usher first.</summary>
    private bool UsherSearchEffect() => ChooseIds(CardId.TombwardenUsher);
}
