/*
 * Reads a texture's fields in stored order, after the base constructors have read theirs. Fields
 * that are not kept must still be skipped by their exact size for the version, or the later reads
 * go astray. The pixels are not read into a field here, only wrapped in a ResourceReader.
 */
namespace Oxbrill;

/// <summary>A picture's description, and a handle on its undecoded pixels.</summary>
public sealed class Texture2D : Texture
{
    public readonly int m_Width, m_Height;
    public readonly TextureFormat m_TextureFormat;
    public readonly bool m_MipMap;
    public readonly int m_MipCount;
    public readonly GLTextureSettings m_TextureSettings;
    public readonly StreamingInfo? m_StreamData;
    public readonly ResourceReader image_data;

    public Texture2D(ObjectReader r) : base(r)
    {
        (m_Width, m_Height) = (r.ReadInt32(), r.ReadInt32());
        m_TextureFormat = (TextureFormat)r.Skip(r.From(2020) ? 8 : 4).ReadInt32();
        // Only one of the two is stored, so the other keeps its default: m_MipCount is 0 below
        // 5.2, m_MipMap is false from 5.2 on.
        if (r.Below(5, 2)) m_MipMap = r.ReadBoolean();
        else m_MipCount = r.ReadInt32();
        r.SkipIf(r.From(2, 6), 1).SkipIf(r.From(3) && r.Below(5, 5), 1).SkipIf(r.From(2018, 2), 1).SkipIf(r.From(2019, 3), 1).SkipIf(r.From(2020), 1);
        m_TextureSettings = new(r.Align().Skip(r.From(2018, 2) ? 12 : 8));
        r.SkipIf(r.From(3), 4).SkipIf(r.From(3, 5), 4);
        if (r.From(2020, 2)) r.SkipArray(1).Align();

        var size = r.ReadInt32();
        if (size == 0 && r.From(5, 3)) m_StreamData = new(r);
        // A streaming path that is not empty sends image_data to that resource; otherwise the
        // pixels are the next size bytes of this object.
        image_data = m_StreamData is { path.Length: > 0 } outside ? new(outside.path, assetsFile, outside.offset, outside.size) : new(r, size);
    }
}
