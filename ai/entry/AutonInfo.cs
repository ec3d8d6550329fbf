namespace Auton;

/// <summary>The settings of one AI seat.</summary>
public sealed class AutonInfo
{
    public string? Name { get; set; } = "Auton";

    /// <summary>The registered deck whose executor plays. None, or one that nobody knows, leaves it to chance.</summary>
    public string? Deck { get; set; }

    /// <summary>The deck list to play; none for the executor's own.</summary>
    public string? DeckFile { get; set; }

    public string Dialog { get; set; } = "default";
    public string? Host { get; set; } = "127.0.0.1";
    public int Port { get; set; } = 7911;

    /// <summary>The password of the room.</summary>
    public string HostInfo { get; set; } = "";

    /// <summary>The version of the protocol; its low 16 bits are sent.</summary>
    public int Version { get; set; } = 4962;

    /// <summary>1 to 3 always plays that hand; 0 leaves it to the executor.</summary>
    public int Hand { get; set; }

    /// <summary>Tells the log what happens in the duel.</summary>
    public bool Debug { get; set; }

    public bool Chat { get; set; } = true;

    /// <summary>
    /// With the same seed the seat does the same in the same duel. None for another one each time. The two seats of a duel
    /// need different ones: with equal hands they would never find out who begins.
    /// </summary>
    public int? Seed { get; set; }
}
