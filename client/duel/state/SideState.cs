namespace Corvane3.Duel;

/// <summary>The life points of one side and what it did in this turn.</summary>
public sealed class SideState
{
    public int Life { get; internal set; }

    /// <summary>What the side began with.</summary>
    public int FullLife { get; internal set; }

    public int SummonCount { get; internal set; }

    public int SpSummonCount { get; internal set; }

    /// <summary>The cards that it activated, each with the description of the effect; null where the card only took its place.</summary>
    public HashSet<(int Code, int? Effect)> Activated { get; } = [];

    internal void BeginTurn()
    {
        SummonCount = SpSummonCount = 0;
        Activated.Clear();
    }
}
