using System.Numerics;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>What one pointer does at this moment. Points are pixels from the lower left corner of the screen.</summary>
public sealed class PointerEvent
{
    /// <summary>0 for the mouse, else a number for each finger.</summary>
    public long Pointer { get; init; }

    public bool IsFinger => Pointer > 0;

    /// <summary>A finger counts as the left button.</summary>
    public MouseButton Button { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>Where it was in the step before.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>Where the button went down.</summary>
    public Vector2 Start { get; init; }

    /// <summary>Lines of the wheel: up and right count above 0.</summary>
    public Vector2 Scroll { get; init; }

    /// <summary>1 for the first click at a place, 2 when another one follows quickly, 0 once the press has become something else.</summary>
    public int Clicks { get; init; }

    /// <summary>The press ends, but the user has called it off, or the window has lost them: a drag drops nothing.</summary>
    public bool IsCalledOff { get; init; }

    /// <summary>The topmost node under the pointer.</summary>
    public Node? Over { get; init; }
}
