namespace Corvane3.Engine.Drawing;

/// <summary>A picture on the graphics side: in a texture of its own, or (Own is 0) on an atlas page.</summary>
/// <param name="region">In fractions of the page or texture. Its height is negative, since rows of pixels run down.</param>
internal sealed class GlPicture(uint own, int page, Rect region)
{
    public uint Own { get; } = own;
    public int Page { get; } = page;
    public Rect Region { get; } = region;

    /// <summary>The texture's version that was uploaded last.</summary>
    public int Version { get; set; } = -1;

    /// <summary>The frame that showed it last.</summary>
    public int LastFrame { get; set; }
}
