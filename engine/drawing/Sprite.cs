namespace Corvane3.Engine.Drawing;

/// <summary>A part of a picture with the frame that keeps its width when the sprite is stretched.</summary>
/// <param name="Region">The part of the picture, in fractions from its lower left corner.</param>
/// <param name="Border">The edges that do not stretch, in pixels of the picture; 0 if the sprite stretches as a whole.</param>
/// <param name="PixelsPerUnit">How many pixels of the picture make one unit of the canvas.</param>
public sealed record Sprite(Texture Texture, Rect Region, Edges Border = default, float PixelsPerUnit = 1)
{
    /// <summary>The whole picture.</summary>
    public Sprite(Texture texture, Edges border = default, float pixelsPerUnit = 1) : this(texture, Rect.Unit, border, pixelsPerUnit) { }

    /// <summary>Its natural size in units.</summary>
    public float Width => Texture.Width * Region.Width / PixelsPerUnit;

    public float Height => Texture.Height * Region.Height / PixelsPerUnit;

    public bool IsSliced => Border != Edges.None;
}
