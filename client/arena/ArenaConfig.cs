using Corvane3;

namespace Kestrel.Bot;

/// <summary>The settings of one run of the arena.</summary>
public sealed class ArenaConfig
{
    /// <summary>Paths below "Deck/".</summary>
    public string? deckA, deckB;

    /// <summary>Blank or "Auto" keeps the executor of the deck's owner.</summary>
    public string? executorA, executorB;

    public int n = 10;

    /// <summary>The base of the scoring bots' seeds, or 0 for none. It does not fix the shuffle.</summary>
    public int seed;

    public int timeoutSeconds = 300;
    public bool verboseBots;

    /// <summary>A second place for the report, and a folder for the bots' journals.</summary>
    public string? outPath, journalDir;

    /// <summary>Values that are only carried into the report.</summary>
    [Contract] public string? insightA, insightB, hostMode;
}
