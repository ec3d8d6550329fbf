namespace Corvane3.UI;

/// <summary>A screen that goes on under those opened over it until it is left for good, such as a room.</summary>
public interface IStanding
{
    bool IsStanding { get; }

    /// <summary>Leaves it for good from a screen above, and then goes on. Asks first wherever its own way out does.</summary>
    void LeaveFrom(Action then);
}
