/*
 * Reads the packed vectors of a mesh and leaves them packed; Mesh unpacks them later. Which
 * vectors are stored depends on the version, and their order is the order of the bytes. Before
 * unpacking, Mesh charges UnstoredItems to its budget.
 */
namespace Oxbrill;

/// <summary>The bit-packed form of a mesh.</summary>
public sealed class CompressedMesh(ObjectReader r)
{
    public readonly PackedFloatVector m_Vertices = new(r), m_UV = new(r);
    public readonly PackedFloatVector? m_BindPoses = r.Below(5) ? new(r) : null;
    public readonly PackedFloatVector m_Normals = new(r), m_Tangents = new(r);
    public readonly PackedIntVector m_Weights = new(r), m_NormalSigns = new(r), m_TangentSigns = new(r);
    public readonly PackedFloatVector? m_FloatColors = r.From(5) ? new(r) : null;
    public readonly PackedIntVector m_BoneIndices = new(r), m_Triangles = new(r);
    public readonly uint m_UVInfo = r.From(5) ? r.ReadUInt32() : 0;
    /// <summary>
    /// Packed integer colours exist from 3.5 until version 5, which stores m_FloatColors instead.
    /// </summary>
    public readonly PackedIntVector? m_Colors = r.From(3, 5) && r.Below(5) ? new(r) : null;

    /// <summary>How many numbers have no bit in the file, so that its size does not bound them.</summary>
    internal long UnstoredItems =>
        new[] { m_Vertices, m_UV, m_BindPoses, m_Normals, m_Tangents, m_FloatColors }.Sum(floats => Unstored(floats?.m_NumItems, floats?.m_Data))
        + new[] { m_Weights, m_NormalSigns, m_TangentSigns, m_BoneIndices, m_Triangles, m_Colors }.Sum(ints => Unstored(ints?.m_NumItems, ints?.m_Data));

    /// <summary>
    /// Counts the numbers beyond one per stored bit: 100 numbers in 10 bytes give 100 - 80 = 20. A
    /// surplus of bits gives 0, as does an absent vector, whose null passes through the subtraction
    /// to the fallback.
    /// </summary>
    private static long Unstored(uint? count, byte[]? data) => Math.Max(0, count - 8L * data?.Length ?? 0);
}
