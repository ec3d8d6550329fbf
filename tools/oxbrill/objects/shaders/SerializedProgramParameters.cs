/*
 * Lists the resources and constants that shader programs use, as a run of counted arrays.
 * SerializedSubProgram reads one for each variant, and SerializedProgram reads one shared by its
 * variants in some versions.
 */
namespace Oxbrill;

public sealed class SerializedProgramParameters(ObjectReader r)
{
    public readonly VectorParameter[] m_VectorParams = r.ReadArray(() => new VectorParameter(r));
    public readonly MatrixParameter[] m_MatrixParams = r.ReadArray(() => new MatrixParameter(r));
    public readonly TextureParameter[] m_TextureParams = r.ReadArray(() => new TextureParameter(r));
    public readonly BufferBinding[] m_BufferParams = r.ReadArray(() => new BufferBinding(r));
    public readonly ConstantBuffer[] m_ConstantBuffers = r.ReadArray(() => new ConstantBuffer(r));
    public readonly BufferBinding[] m_ConstantBufferBindings = r.ReadArray(() => new BufferBinding(r));
    /// <summary>
    /// Arguments are evaluated left to right, so the numbers arrive as name index, index and
    /// original index.
    /// </summary>
    public readonly UAVParameter[] m_UAVParams = r.ReadArray(() => new UAVParameter(r.ReadInt32(), r.ReadInt32(), r.ReadInt32()));
    public readonly SamplerParameter[] m_Samplers = r.From(2017) ? r.ReadArray(() => new SamplerParameter(r.ReadUInt32(), r.ReadInt32())) : [];
}
