namespace Kestrel.Bot;

/// <summary>Estimates how an answer to the open idle prompt would turn out. The game has none; a host may bring one.</summary>
public interface ILookaheadOracle
{
    bool Available { get; }

    /// <summary>A remark on the last estimate, for the log.</summary>
    string? LastNote { get; }

    /// <summary>The chance of winning, from 0 to 1, or NaN for no estimate. A budget of 0 is no limit.</summary>
    float Evaluate(int idleAnswer, int rollouts, int horizonTurns, int budgetMs);
}
