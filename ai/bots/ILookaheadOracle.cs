namespace Kestrel.Bot;

/// <summary>Estimates how the duel would go after an answer to the open main phase prompt. The game has no implementation; a host may supply one.</summary>
public interface ILookaheadOracle
{
    bool Available { get; }

    /// <summary>A remark on the last estimate, for the log.</summary>
    string? LastNote { get; }

    /// <summary>Estimates the chance of winning, from 0 to 1, or NaN if there is no estimate. A budget of 0 means no time limit.</summary>
    float Evaluate(int idleAnswer, int rollouts, int horizonTurns, int budgetMs);
}
