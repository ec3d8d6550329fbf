/*
 * Describes one stream of the vertex buffer, read in one of two layouts by version, and tells
 * which channels its mask holds.
 */
namespace Oxbrill;

/// <summary>A run of interleaved attributes in the vertex buffer.</summary>
public sealed record StreamInfo(uint channelMask, uint offset, uint stride, uint align = 0, byte dividerOp = 0, ushort frequency = 0)
{
    public static StreamInfo Read(ObjectReader r) => r.From(4)
        ? new(r.ReadUInt32(), r.ReadUInt32(), r.ReadByte(), 0, r.ReadByte(), r.ReadUInt16())
        : new(r.ReadUInt32(), r.ReadUInt32(), r.ReadUInt32(), r.ReadUInt32());

    /// <summary>
    /// A uint shift wraps at 32, so without the bound channel 32 would test bit 0.
    /// </summary>
    public bool Has(int channel) => channel < 32 && (channelMask >> channel & 1) != 0;
}
