/*
 * Skips 16 bytes before the first count, then reads vector and matrix parameters.
 */
namespace Oxbrill;

public sealed class StructParameter(ObjectReader r)
{
    public readonly VectorParameter[] m_VectorParams = r.Skip(16).ReadArray(() => new VectorParameter(r));
    public readonly MatrixParameter[] m_MatrixParams = r.ReadArray(() => new MatrixParameter(r));
}
