using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Where keys and pad lead from a control.</summary>
public sealed record Navigation : IOwned
{
    public NavigationMode Mode { get; set; } = NavigationMode.Automatic;

    /// <summary>If true, the last control in a direction leads to the farthest one on the other side.</summary>
    public bool Wraps { get; set; }

    public Control? Up { get; set; }
    public Control? Down { get; set; }
    public Control? Left { get; set; }
    public Control? Right { get; set; }

    /// <summary>The neighbor that was named: the only one in the explicit mode, and in the automatic one before the nearest.</summary>
    public Control? Named(MoveDirection direction) => direction switch
    {
        MoveDirection.Up => Up,
        MoveDirection.Down => Down,
        MoveDirection.Left => Left,
        _ => Right,
    };

    /// <summary>Whether the nearest control is looked for on this side.</summary>
    public bool Searches(MoveDirection direction) => Mode switch
    {
        NavigationMode.Automatic => true,
        NavigationMode.Horizontal => direction is MoveDirection.Left or MoveDirection.Right,
        NavigationMode.Vertical => direction is MoveDirection.Up or MoveDirection.Down,
        _ => false,
    };
}
