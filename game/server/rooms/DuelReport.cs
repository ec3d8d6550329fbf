using Corvane3.Net;

namespace Corvane3.Server;

/// <summary>How a duel in a room went.</summary>
/// <param name="Winner">The side, or <see cref="DuelHost.Draw"/>.</param>
/// <param name="Refused">How many answers the engine did not accept.</param>
public sealed record DuelReport(int Winner, int FirstSide, int Turns, int Refused, ClassicReplay Replay)
{
    /// <summary>Script errors and other problems that the engine reported.</summary>
    public IReadOnlyList<string> Problems { get; init; } = [];

    /// <summary>What has broken the rules engine, for which the duel was ended as a draw; null if nothing has.</summary>
    public string? Failure { get; init; }
}
