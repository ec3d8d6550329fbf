namespace Auton;

/// <summary>Why an AI seat cannot play.</summary>
public enum SeatProblem
{
    NoCardDatabase,
    NoDeck,
    NoDialog,

    /// <summary>The server does not allow the deck.</summary>
    DeckRefused,

    /// <summary>Others took the last seat first.</summary>
    RoomFull,

    /// <summary>Any other failure; the log has the details.</summary>
    Other,
}
