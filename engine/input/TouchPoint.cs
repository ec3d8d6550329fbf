using System.Numerics;

namespace Corvane3.Engine.Input;

/// <summary>A finger on the screen, in window pixels, y up. It is told once more, with IsDown false, when it leaves.</summary>
public readonly record struct TouchPoint(long Id, Vector2 Position, bool IsDown);
