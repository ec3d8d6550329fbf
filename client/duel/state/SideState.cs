namespace Corvane3.Duel;

/// <summary>The life points of one side and what it did in this turn.</summary>
public sealed class SideState
{
    public int Life { get; internal set; }

    /// <summary>What the side began with.</summary>
    public int FullLife { get; internal set; }

    public int SummonCount { get; internal set; }

    public int SpSummonCount { get; internal set; }

    /// <summary>The codes of the cards that it activated.</summary>
    public HashSet<int> Activated { get; } = [];

    internal void BeginTurn()
    {
        SummonCount = SpSummonCount = 0;
        Activated.Clear();
    }
}
