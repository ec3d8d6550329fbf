namespace Oxbrill;

/// <summary>Whole numbers with a fixed number of bits each.</summary>
public sealed class PackedIntVector(ObjectReader r)
{
    public readonly uint m_NumItems = r.ReadUInt32();
    public readonly byte[] m_Data = r.Aligned(r.ReadUInt8Array());
    public readonly byte m_BitSize = r.Aligned(r.ReadByte());

    /// <param name="parts">Splits each number into so many of equal width.</param>
    public int[] UnpackInts(int parts = 1) => new BitReader(m_Data).ReadAll((long)m_NumItems * parts, m_BitSize / parts, bits => (int)bits);
}
