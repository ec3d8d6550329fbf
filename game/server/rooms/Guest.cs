using System.Net;
using Corvane3.Net.FromServer;

namespace Corvane3.Server;

/// <summary>Somebody connected to a room: on a seat, watching, or not yet let in.</summary>
public sealed class Guest(IPeer peer)
{
    private const int Outside = -1;

    internal IPeer Peer { get; } = peer;

    /// <summary>
    /// Where the guest calls from; null on the host's own machine. The host, the AIs and other programs there share one address, and nobody needs to be
    /// protected from them.
    /// </summary>
    internal IPAddress? FarAddress => Peer.Address is { } address && !IPAddress.IsLoopback(address) ? address : null;

    public string Name { get; internal set; } = "";

    /// <summary>The name before the room has numbered it.</summary>
    internal string ChosenName { get; set; } = "";

    public int Seat { get; internal set; } = Outside;

    public bool IsIn => Seat != Outside;

    public bool IsDuelist => IsIn && Seat != TypeChange.Observer;

    /// <summary>Came to play, and watches because there was no seat.</summary>
    internal bool WantsSeat { get; set; }

    public bool IsReady { get; internal set; }

    /// <summary>For a guest whom the host has removed: those who watched from the same place.</summary>
    internal Guest[]? Spares { get; set; }

    public DuelDeck? Deck { get; internal set; }

    /// <summary>The hidden chat line in which the guest last showed their looks, as the game does for people, but not for AIs.</summary>
    internal string? Look { get; set; }

    /// <summary>What the guest may do. Those of one address share it, but for the host's own machine.</summary>
    internal Allowance Allowance { get; set; } = new();

    internal bool HasSurrendered { get; set; }

    /// <summary>Came when all was played, and has no duel on screen.</summary>
    internal bool HasMissedDuel { get; set; }

    internal bool HasLeft { get; set; }

    /// <summary>Has sent something at the wrong time.</summary>
    internal bool HasErred { get; set; }

    public override string ToString() => IsIn ? $"{Name} on seat {Seat}" : "a stranger";
}
