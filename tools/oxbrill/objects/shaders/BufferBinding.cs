/*
 * Reads two indices and, from 2020, an array size, otherwise 0.
 */
namespace Oxbrill;

public sealed class BufferBinding(ObjectReader r)
{
    public readonly int m_NameIndex = r.ReadInt32(), m_Index = r.ReadInt32();
    public readonly int m_ArraySize = r.From(2020) ? r.ReadInt32() : 0;
}
