namespace Auton;

/// <summary>Why an AI seat cannot play.</summary>
public enum SeatProblem
{
    NoCardDatabase,
    NoDeck,
    NoDialog,

    /// <summary>The log says more.</summary>
    Other,
}
