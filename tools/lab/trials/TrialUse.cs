namespace Corvane3.Tools.Lab;

/// <summary>What became of one effect of a card on one board.</summary>
internal sealed class TrialUse
{
    /// <summary>The last duel in which it did nothing, or what it should not.</summary>
    public uint Seed { get; set; }

    public int Resolved { get; set; }

    /// <summary>How often it was the only link of its chain.</summary>
    public int ResolvedAlone { get; set; }

    /// <summary>How often anything was different afterwards.</summary>
    public int DidSomething { get; set; }

    /// <summary>How often cards were banished as its price.</summary>
    public int PaidByBanishing { get; set; }

    /// <summary>How often cards went elsewhere when it resolved alone, in the duel where that happened least.</summary>
    public int FewestMoves { get; set; } = int.MaxValue;

    /// <summary>A card that it changed or chose, though that was protected; 0 for none.</summary>
    public int Touched { get; set; }
}
