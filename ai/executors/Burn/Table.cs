namespace Auton.Game.AI.Decks;

/// <summary>Defends behind walls, and wins by effect damage.</summary>
[Deck("Burn", "AI_Burn", DeckAttribute.Easy)]
public sealed class BurnExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int SparkInTheThatch = 85562745;
        public const int KilnFever = 19523799;
        public const int EmbersByPost = 45311864;
        public const int BeaconOnTheLongRidge = 46918794;
        public const int RingOfColdStones = 72302403;
        public const int EveningTheScales = 98380593;
        public const int TwoSidesOfAWarmCoin = 8842266;
        public const int CrowdedHearth = 20264508;
        public const int CinderlingColossusInACage = 102380;
        public const int CinderlingDoorstop = 31305911;
        public const int PatientCinderling = 23205979;
        public const int CinderlingInAWarmingPan = 26302522;
        public const int BellowsCinderling = 97396380;
        public const int CinderlingHerald = 2851070;
        public const int CinderlingUnderTheFloor = 44789585;
        public const int MirrorOfTheForge = 62279055;
        public const int EveryonePaysForTheFire = 36468556;
        public const int SmokeChildren = 29843091;
        public const int HotCoalsForTheGuests = 1918087;
        public const int SlowMatch = 48276469;
        public const int AshInTheDraught = 98139712;
        public const int TheHearthRemembers = 79323590;
    }

    public BurnExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.SparkInTheThatch);
        AddExecutor(ExecutorType.Activate, CardId.KilnFever);
        AddExecutor(ExecutorType.Activate, CardId.EmbersByPost);
        AddExecutor(ExecutorType.Activate, CardId.BeaconOnTheLongRidge);
        AddExecutor(ExecutorType.Activate, CardId.RingOfColdStones, RingOfColdStonesEffect);
        AddExecutor(ExecutorType.Activate, CardId.EveningTheScales, EveningTheScalesEffect);
        AddExecutor(ExecutorType.Activate, CardId.TwoSidesOfAWarmCoin, TwoSidesOfAWarmCoinEffect);
        AddExecutor(ExecutorType.Activate, CardId.CrowdedHearth, CrowdedHearthEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingColossusInACage, CinderlingColossusInACageSpSummon);
        AddExecutor(ExecutorType.MonsterSet, CardId.CinderlingDoorstop, InvincibleMonsterSet);
        AddExecutor(ExecutorType.MonsterSet, CardId.PatientCinderling, InvincibleMonsterSet);
        AddExecutor(ExecutorType.MonsterSet, CardId.CinderlingInAWarmingPan);
        AddExecutor(ExecutorType.SummonOrSet, CardId.BellowsCinderling);
        AddExecutor(ExecutorType.Summon, CardId.CinderlingHerald);
        AddExecutor(ExecutorType.MonsterSet, CardId.CinderlingUnderTheFloor);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Activate, CardId.MirrorOfTheForge, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.EveryonePaysForTheFire, EveryonePaysForTheFireEffect);
        AddExecutor(ExecutorType.Activate, CardId.SmokeChildren);
        AddExecutor(ExecutorType.Activate, CardId.HotCoalsForTheGuests);
        AddExecutor(ExecutorType.Activate, CardId.SlowMatch);
        AddExecutor(ExecutorType.Activate, CardId.AshInTheDraught);
        AddExecutor(ExecutorType.Activate, CardId.TheHearthRemembers);
    }

    public override bool OnSelectHand() => true;

    private bool RingOfColdStonesEffect() => Bot.SpellZone.GetCardCount(CardId.RingOfColdStones) == 0;

    private bool EveningTheScalesEffect() => Bot.LifePoints < Enemy.LifePoints;

    private bool TwoSidesOfAWarmCoinEffect()
    {
        AI.SelectOption(1);
        return true;
    }

    private bool CrowdedHearthEffect() => Enemy.GetMonsterCount() > 2;

    private bool InvincibleMonsterSet() => !Bot.GetMonsters().Any(card => card.IsCode(CardId.CinderlingDoorstop, CardId.PatientCinderling));

    private bool CinderlingColossusInACageSpSummon() => Enemy.GetMonsters().Any(card => card.Attack > 2000);

    private bool EveryonePaysForTheFireEffect() => Bot.GetMonsterCount() + Enemy.GetMonsterCount() > 2;

    /// <summary>Turns Cinderling Herald to attack, where its effect works, and nearly all others to defense.</summary>
    private bool MonsterRepos() => Card.Id switch
    {
        CardId.CinderlingHerald => Card.IsDefense(),
        CardId.BellowsCinderling => DefaultMonsterRepos(),
        _ => Card.IsAttack(),
    };
}
