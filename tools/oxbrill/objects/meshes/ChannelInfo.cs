namespace Oxbrill;

/// <summary>Where one attribute lies in a vertex, and its format.</summary>
public sealed record ChannelInfo(byte stream = 0, byte offset = 0, byte format = 0, byte dimension = 0)
{
    public ChannelInfo(ObjectReader r) : this(r.ReadByte(), r.ReadByte(), r.ReadByte(), (byte)(r.ReadByte() & 0xF)) { }
}
