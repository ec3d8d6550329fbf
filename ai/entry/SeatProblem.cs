namespace Auton;

/// <summary>Why an AI seat cannot play.</summary>
public enum SeatProblem
{
    NoCardDatabase,
    NoDeck,
    NoDialog,

    /// <summary>Any other failure; the log has the details.</summary>
    Other,
}
