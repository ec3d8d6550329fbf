namespace Corvane3.Engine.Drawing;

/// <summary>Four distances from the edges of a rectangle: a frame's width, a padding.</summary>
public readonly record struct Edges(float Left, float Right, float Top, float Bottom)
{
    public static readonly Edges None;

    public static Edges All(float width) => new(width, width, width, width);

    public float Horizontal => Left + Right;
    public float Vertical => Top + Bottom;
}
