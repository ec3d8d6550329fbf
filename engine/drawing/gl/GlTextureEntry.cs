namespace Corvane3.Engine.Drawing;

/// <summary>A picture on the GPU, on an atlas page or in a texture of its own.</summary>
/// <param name="key">Number and halvings of the texture that it shows.</param>
/// <param name="region">The part of the texture in fractions. Its height is negative, since rows of pixels run down.</param>
internal sealed class GlTextureEntry((int Texture, int Level) key, uint texture, bool isOnPage, Rect region)
{
    public (int Texture, int Level) Key { get; } = key;
    public uint Texture { get; } = texture;
    public bool IsOnPage { get; } = isOnPage;
    public Rect Region { get; } = region;

    /// <summary>True if no pixel is transparent.</summary>
    public bool IsOpaque { get; set; }

    /// <summary>The version of the pixels that was uploaded last.</summary>
    public int Version { get; set; } = -1;

    /// <summary>How often the finest copy that it holds was halved.</summary>
    public int Finest { get; set; }

    /// <summary>The finest copy that anybody has asked for since <see cref="GlTextureCache"/> last looked.</summary>
    public int Wanted { get; set; }

    /// <summary>The frame that showed it last.</summary>
    public int LastFrame { get; set; }
}
