namespace Corvane3.Engine.Drawing;

/// <summary>An atlas page and the small pictures that share it.</summary>
internal sealed class GlAtlasPage(uint texture, int width, int height)
{
    public uint Texture { get; } = texture;

    public ShelfPacker Packer { get; } = new(width, height);

    public List<GlTextureEntry> Pictures { get; } = [];

    /// <summary>How much of it was shown from that frame on, 1 for all.</summary>
    public float SeenSince(int frame)
    {
        var seen = 0f;
        foreach (var picture in Pictures)
            if (picture.LastFrame >= frame) seen -= picture.Region.Width * picture.Region.Height;
        return seen;
    }
}
