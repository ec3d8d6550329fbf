/*
 * Reads three 32-bit numbers and two signed bytes, aligning only after the second byte.
 */
namespace Oxbrill;

public sealed class MatrixParameter(ObjectReader r)
{
    public readonly int m_NameIndex = r.ReadInt32(), m_Index = r.ReadInt32(), m_ArraySize = r.ReadInt32();
    public readonly sbyte m_Type = r.ReadSByte(), m_RowCount = r.Aligned(r.ReadSByte());
}
