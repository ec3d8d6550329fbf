namespace Corvane3.Rules;

/// <summary>Why a duel was won. Numbers from 16 on belong to single cards; the texts stand in the string table under the same numbers.</summary>
public enum WinReason
{
    Surrender = 0,
    LifePoints = 1,
    EmptyDeck = 2,
    TimeUp = 3,
    ConnectionLost = 4,

    /// <summary>A card's effect says so, and names no reason of its own.</summary>
    Effect = 15,
}
