namespace Oxbrill;

/// <summary>A font file. The metrics and glyph tables before it are passed over.</summary>
public sealed class Font : NamedObject
{
    public readonly byte[] m_FontData;

    public Font(ObjectReader r) : base(r)
    {
        if (r.From(5, 5)) r.Skip(4).SkipPPtrs(1).Skip(4).SkipPPtrs(1).Skip(20).SkipArray(44).SkipArray(8).Skip(4);
        else if (r.From(4)) r.Skip(24).SkipPPtrs(1).SkipArray(44).SkipPPtrs(1).SkipArray(8).Skip(4);
        else r.Skip(20).SkipArray(8).Skip(4).SkipPPtrs(1).SkipArray(40).SkipPPtrs(1).SkipArray(8).Skip(1).Align();
        m_FontData = r.ReadBytes(Math.Max(r.ReadInt32(), 0));
    }
}
