namespace Corvane3.Engine.Drawing;

/// <summary>A rectangle that hides what lies outside it, inside the clip it was pushed in (-1: none).</summary>
public readonly record struct DrawClip(Rect Area, int World, int Outer);
