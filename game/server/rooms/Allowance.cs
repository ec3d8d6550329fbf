namespace Corvane3.Server;

/// <summary>How much the guests of one address may do together. Whoever leaves and comes back is no new guest.</summary>
internal sealed class Allowance
{
    /// <summary>A household that comes and goes stays far below.</summary>
    public const int FreeVisits = 20;

    /// <summary>Nobody could remove players who hand a seat round any faster, nor sit there.</summary>
    public const int FreeSeatChanges = 20;

    public const int FreeGuesses = 5;

    /// <summary>
    /// A player who clicks as fast as a program can needs 35 packets in one second, 180 in ten and 500 in a minute, and a built-in opponent without any pause
    /// 90 in one second.
    /// </summary>
    public const int FreePackets = 1000;

    public TokenBucket Visits { get; } = new(FreeVisits, perSecond: 0.1);

    public TokenBucket SeatChanges { get; } = new(FreeSeatChanges, perSecond: 0.2);

    /// <summary>Wrong passwords.</summary>
    public TokenBucket Guesses { get; } = new(FreeGuesses, perSecond: 0.5);

    /// <summary>
    /// Most packets make the room speak to everybody, and a client hangs up on a server that says too much: without a limit, any guest could have the host
    /// thrown out of his own room.
    /// </summary>
    public TokenBucket Packets { get; } = new(FreePackets, perSecond: 50);

    public ChatLimit Chat { get; } = new();
}
