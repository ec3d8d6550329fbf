/*
 * Reads three indices and a dimension, which has one skipped byte before it from 2017.3.
 */
namespace Oxbrill;

public sealed class TextureParameter(ObjectReader r)
{
    public readonly int m_NameIndex = r.ReadInt32(), m_Index = r.ReadInt32(), m_SamplerIndex = r.ReadInt32();
    public readonly sbyte m_Dim = r.Aligned(r.SkipIf(r.From(2017, 3), 1).ReadSByte());
}
