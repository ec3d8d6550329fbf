namespace Auton.Game.AI.Decks;

/// <summary>Summons and activates everything that it can, behind three counter traps.</summary>
[Deck("Hivemire", "AI_Hivemire", DeckAttribute.NotFinished)]
public sealed class HivemireExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int NightWithoutStars = 53129443;
        public const int TollOfTheNorthWind = 8267140;
        public const int PrickedFinger = 27541267;
        public const int TheLastWord = 41420027;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
    }

    public HivemireExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TollOfTheNorthWind, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.SpellSet, CardId.PrickedFinger);
        AddExecutor(ExecutorType.Activate, DefaultDontChainMyself);
        AddExecutor(ExecutorType.Summon);
        AddExecutor(ExecutorType.SpSummon);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet);
    }
}
