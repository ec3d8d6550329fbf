/*
 * Reads the vertex range and flags of one shape, in two layouts split at 4.3.
 */
namespace Oxbrill;

public sealed class MeshBlendShape
{
    public readonly uint firstVertex, vertexCount;
    public readonly bool hasNormals, hasTangents;

    public MeshBlendShape(ObjectReader r)
    {
        var old = r.Below(4, 3);
        if (old) r.ReadAlignedString();
        (firstVertex, vertexCount) = (r.ReadUInt32(), r.ReadUInt32());
        (hasNormals, hasTangents) = (r.SkipIf(old, 24).ReadBoolean(), r.ReadBoolean());
        // Old shapes follow each other without padding, so BlendShapeData aligns after the last
        // one.
        if (!old) r.Align();
    }
}
