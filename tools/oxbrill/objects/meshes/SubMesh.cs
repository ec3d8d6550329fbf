/*
 * Reads its fields through initializers, which run in the order of declaration, so moving a field
 * shifts the reads after it.
 */
namespace Oxbrill;

/// <summary>A range of a mesh's indices.</summary>
public sealed class SubMesh(ObjectReader r)
{
    public readonly uint firstByte = r.ReadUInt32();
    public uint indexCount = r.ReadUInt32();
    public readonly GfxPrimitiveType topology = (GfxPrimitiveType)r.ReadInt32();
    public readonly uint triangleCount = r.Below(4) ? r.ReadUInt32() : 0;
    public readonly uint baseVertex = r.From(2017, 3) ? r.ReadUInt32() : 0;
    /// <summary>
    /// Both stay 0, and nothing is read, when the version is below 3.
    /// </summary>
    public readonly uint firstVertex = r.From(3) ? r.ReadUInt32() : 0, vertexCount = r.From(3) ? r.ReadUInt32() : 0;
    public readonly AABB? localAABB = r.From(3) ? new(r) : null;
}
