using Corvane3;

namespace Kestrel.Tournament;

/// <summary>The statistics of one duel, from the local player's side.</summary>
public sealed class DuelStatLine
{
    public bool win, draw;
    public string? reason;
    public int turns, seconds;
    [Contract] public string? endedUtc;
    public DuelStatSide you = new(), foe = new();
}
