namespace Corvane3.Engine.Drawing;

/// <summary>A transparent part of the picture: flat things, or a number of items of the list's transparent ones.</summary>
public readonly record struct TransparentStep(DrawList? Flat, int First, int Count);
