using System.Numerics;

namespace Corvane3.Engine.Input;

/// <summary>
/// A finger on the screen, in window pixels, y up. It is told once more, with IsDown false, when it leaves, or when the system has taken it for a gesture of
/// its own: then it is canceled, and clicks nothing.
/// </summary>
public readonly record struct TouchPoint(long Id, Vector2 Position, bool IsDown, bool IsCanceled = false);
