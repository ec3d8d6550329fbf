namespace Auton.Game.AI.Decks;

/// <summary>Summons all monsters that it can, and never activates anything.</summary>
[Deck("Blobbin", "AI_Blobbin", DeckAttribute.Easy)]
public sealed class BlobbinExecutor : DefaultExecutor
{
    private const int Rock = 2;

    private int RockCount;

    public BlobbinExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Summon);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet);
    }

    public override int OnRockPaperScissors() => ++RockCount < 4 ? Rock : base.OnRockPaperScissors();
}
