/*
 * Reads one value; from 5.5 m_TypeID isn't stored and is 0.
 */
namespace Oxbrill;

public sealed class ValueConstant(ObjectReader r)
{
    public readonly uint m_ID = r.ReadUInt32(), m_TypeID = r.Below(5, 5) ? r.ReadUInt32() : 0, m_Type = r.ReadUInt32(), m_Index = r.ReadUInt32();
}
