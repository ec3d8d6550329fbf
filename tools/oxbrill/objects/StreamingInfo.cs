namespace Oxbrill;

/// <summary>A range of bytes in a resource file.</summary>
public sealed class StreamingInfo(ObjectReader r)
{
    public readonly long offset = r.From(2020) ? r.ReadInt64() : r.ReadUInt32();
    public readonly uint size = r.ReadUInt32();
    public readonly string path = r.ReadAlignedString();
}
