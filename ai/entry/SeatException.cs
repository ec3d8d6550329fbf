namespace Auton;

/// <summary>Why an AI seat cannot play.</summary>
public enum SeatException
{
    NoCardDatabase,
    NoDeck,
    NoDialog,

    /// <summary>The log says more.</summary>
    Other,
}
