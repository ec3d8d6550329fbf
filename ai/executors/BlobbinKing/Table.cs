namespace Auton.Game.AI.Decks;

/// <summary>Makes every summon that it can, and plays a field spell when it has none.</summary>
[Deck("BlobbinKing", "AI_BlobbinKing", DeckAttribute.Easy)]
public sealed class BlobbinKingExecutor : DefaultExecutor
{
    private const int Rock = 2;

    private int RockCount;

    public BlobbinKingExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpSummon);
        AddExecutor(ExecutorType.SummonOrSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.Activate, DefaultField);
    }

    public override int OnRockPaperScissors() => ++RockCount < 4 ? Rock : base.OnRockPaperScissors();
}
