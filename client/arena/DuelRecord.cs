using Corvane3;

namespace Kestrel.Bot;

/// <summary>One duel of a run.</summary>
public sealed class DuelRecord
{
    public int index;

    /// <summary>"A", "B", "draw" or "error".</summary>
    public string winner = "error";

    public string? winnerName;
    public int turns;
    public float durationSeconds;
    public string? error;
    public BotVerdict? verdictA, verdictB;
    [Contract] public int seedA, seedB, coreMs;
}
