namespace Oxbrill;

/// <summary>Floats stored as fractions of a range, with a fixed number of bits each.</summary>
public sealed class PackedFloatVector(ObjectReader r)
{
    public readonly uint m_NumItems = r.ReadUInt32();
    public readonly float m_Range = r.ReadSingle(), m_Start = r.ReadSingle();
    public readonly byte[] m_Data = r.Aligned(r.ReadUInt8Array());
    public readonly byte m_BitSize = r.Aligned(r.ReadByte());

    /// <param name="start">The first item, not the first chunk.</param>
    /// <param name="numChunks">The number of chunks; by default all whole ones.</param>
    public float[] UnpackFloats(int itemCountInChunk, int start = 0, int numChunks = -1)
    {
        var count = (numChunks == -1 ? m_NumItems / itemCountInChunk : numChunks) * itemCountInChunk;
        var max = (1L << m_BitSize) - 1;
        return new BitReader(m_Data, (long)m_BitSize * start).ReadAll(count, m_BitSize, bits => max == 0 ? m_Start : m_Start + m_Range * bits / max);
    }
}
