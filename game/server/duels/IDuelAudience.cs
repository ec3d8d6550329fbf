namespace Corvane3.Server;

/// <summary>The players and observers of a running duel.</summary>
public interface IDuelAudience
{
    /// <summary>The engine player whom observers see on the near side.</summary>
    int ObservedPlayer => 0;

    /// <summary>Whether anybody looks through these eyes. Nothing is prepared for those who are not there.</summary>
    bool Has(int viewer);

    /// <summary>
    /// Sends a packet to everyone who sees the duel as this viewer: the engine's player 0 or 1, or a <see cref="Rules.Messages.Viewer"/>. The packet is valid
    /// only during the call.
    /// </summary>
    void Send(int viewer, ReadOnlySpan<byte> packet);

    /// <summary>Called before the engine's player hears a prompt.</summary>
    void BeforeAsking(int player);

    /// <summary>Called before the player hears that their answer was refused. The others have heard of the prompt already.</summary>
    void BeforeAskingAgain(int player) => BeforeAsking(player);

    /// <summary>Called with each problem that the engine reports, such as an error in a card script.</summary>
    void Report(string problem) { }
}
