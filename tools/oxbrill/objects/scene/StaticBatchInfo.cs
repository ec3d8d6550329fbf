/*
 * Reads a first submesh and a count, both 16-bit.
 */
namespace Oxbrill;

public sealed class StaticBatchInfo(ObjectReader r)
{
    public readonly ushort firstSubMesh = r.ReadUInt16(), subMeshCount = r.ReadUInt16();
}
