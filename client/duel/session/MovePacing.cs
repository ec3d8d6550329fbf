namespace Corvane3.Duel;

/// <summary>How the picture of a move relates to that of the next one.</summary>
public enum MovePacing
{
    /// <summary>The next message waits until the card has arrived.</summary>
    Alone,

    /// <summary>Both cards fly at once.</summary>
    Together,

    /// <summary>The next card follows after a short gap.</summary>
    Staggered,
}
