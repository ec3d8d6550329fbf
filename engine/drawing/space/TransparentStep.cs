namespace Corvane3.Engine.Drawing;

/// <summary>Something that lets shine through what is behind it: flat things, or so many items of the list's sheer ones.</summary>
public readonly record struct TransparentStep(DrawList? Flat, int First, int Count);
