using Corvane3.Server;

namespace Corvane3;

/// <summary>The settings of a duel against the AI.</summary>
public sealed record SoloOptions
{
    /// <summary>Null for the launcher's own.</summary>
    public int? Port { get; init; }

    /// <summary>The AI always throws scissors and the player is asked for a hand, so the player decides who wins the throw.</summary>
    public bool LockHand { get; init; }

    public RoomOptions Room { get; init; } = new();

    /// <summary>Null for the launcher's own.</summary>
    public ServerOptions? Server { get; init; }
}
