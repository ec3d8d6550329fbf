namespace Auton;

/// <summary>The settings of one AI seat.</summary>
public sealed class AutonInfo
{
    public string? Name { get; set; } = "Auton";

    /// <summary>The name of the registered deck whose executor plays. If null or unknown, a random one is taken.</summary>
    public string? Deck { get; set; }

    /// <summary>The deck file to play; null for the executor's own.</summary>
    public string? DeckFile { get; set; }

    public string Dialog { get; set; } = "default";
    public string? Host { get; set; } = "127.0.0.1";
    public int Port { get; set; } = 7911;

    /// <summary>The password of the room.</summary>
    public string HostInfo { get; set; } = "";

    /// <summary>The protocol version; its low 16 bits are sent.</summary>
    public int Version { get; set; } = 4962;

    /// <summary>The hand to play in rock, paper, scissors: 1 to 3, or 0 to leave it to the executor.</summary>
    public int Hand { get; set; }

    /// <summary>True to write the events of the duel to the log.</summary>
    public bool Debug { get; set; }

    public bool Chat { get; set; } = true;

    /// <summary>
    /// The seed of the seat's random numbers; null for a random one. The two seats of a duel need different seeds: with equal hands they would never find
    /// out who begins.
    /// </summary>
    public int? Seed { get; set; }
}
