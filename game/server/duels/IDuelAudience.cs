namespace Corvane3.Server;

/// <summary>The players and observers of a running duel.</summary>
public interface IDuelAudience
{
    /// <summary>The engine player whom observers see on the near side.</summary>
    int ObservedPlayer => 0;

    /// <summary>Whether anybody looks through these eyes. Nothing is prepared for those who are not there.</summary>
    bool Has(int viewer);

    /// <summary>
    /// A packet for everyone who sees the duel through these eyes: the engine's player 0 or 1, or a
    /// <see cref="Rules.Messages.Viewer"/>. It holds only during the call.
    /// </summary>
    void Send(int viewer, ReadOnlySpan<byte> packet);

    /// <summary>The engine's player is about to hear a prompt.</summary>
    void BeforeAsking(int player);
}
