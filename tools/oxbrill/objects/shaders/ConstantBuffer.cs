/*
 * Describes a constant buffer by its name index, its parameters and its size, read in that order.
 */
namespace Oxbrill;

public sealed class ConstantBuffer(ObjectReader r)
{
    public readonly int m_NameIndex = r.ReadInt32();
    public readonly MatrixParameter[] m_MatrixParams = r.ReadArray(() => new MatrixParameter(r));
    public readonly VectorParameter[] m_VectorParams = r.ReadArray(() => new VectorParameter(r));
    public readonly StructParameter[] m_StructParams = r.From(2017, 3) ? r.ReadArray(() => new StructParameter(r)) : [];
    public readonly int m_Size = r.ReadInt32();
    /// <summary>
    /// Where the version lacks this flag, &amp;&amp; stops before the read and the value is false.
    /// </summary>
    public readonly bool m_IsPartialCB = (r.Within(2020, 3, 2) || r.From(2021, 1, 4)) && r.Aligned(r.ReadBoolean());
}
