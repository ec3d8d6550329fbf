namespace Auton.Game.AI.Decks;

/// <summary>Sets every monster and activates whatever it can, behind three counter traps.</summary>
[Deck("Oozeling", "AI_Oozeling", DeckAttribute.NotFinished)]
public sealed class OozelingExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int NightWithoutStars = 53129443;
        public const int TollOfTheNorthWind = 8267140;
        public const int TheLastWord = 41420027;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
    }

    public OozelingExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TollOfTheNorthWind, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, DefaultDontChainMyself);
        AddExecutor(ExecutorType.MonsterSet);
        AddExecutor(ExecutorType.SpSummon);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet);
    }
}
