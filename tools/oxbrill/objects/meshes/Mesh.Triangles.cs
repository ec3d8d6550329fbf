/*
 * Builds m_Indices from the index buffer, one sub-mesh after another. GetTriangles checks each
 * range and copies triangle lists as they are, while AddStrip and AddQuads split the other shapes
 * into triangles. It needs the final index buffer and may run only once, since it overwrites the
 * counts it starts from.
 */
namespace Oxbrill;

public sealed partial class Mesh
{
    /// <summary>Sub-meshes may share indices, but not without limit.</summary>
    private const int MaxIndexReuse = 16;

    /// <summary>Afterwards each sub-mesh's count is its share of the triangle list: none for lines and points.</summary>
    private void GetTriangles()
    {
        if (m_SubMeshes.Sum(subMesh => subMesh.indexCount) > MaxIndexReuse * (long)m_IndexBuffer.Length)
            throw new InvalidDataException("The sub-meshes have more indices than the mesh.");

        foreach (var subMesh in m_SubMeshes)
        {
            // The start is stored in bytes: 12 means index 6 with 16-bit indices and 3 with 32-bit
            // ones. Long arithmetic keeps the sum below from overflowing, and the check makes the
            // casts to int fit.
            var first = subMesh.firstByte / (m_Use16BitIndices ? 2L : 4L);
            if (first + subMesh.indexCount > m_IndexBuffer.Length) throw new InvalidDataException("A sub-mesh reaches beyond the index buffer.");
            var indices = m_IndexBuffer.AsSpan((int)first, (int)subMesh.indexCount);
            var before = m_Indices.Count;

            // One or two left-over indices are dropped, so 8 give 6. Below version 4, anything but
            // a triangle list is treated as a strip.
            if (subMesh.topology == GfxPrimitiveType.Triangles) m_Indices.AddRange(indices[..(indices.Length / 3 * 3)]);
            else if (subMesh.topology == GfxPrimitiveType.TriangleStrip || reader.Below(4)) AddStrip(indices);
            else if (subMesh.topology == GfxPrimitiveType.Quads) AddQuads(indices);
            else assetsFile.assetsManager.Log.Warning($"{m_Name}: Failed getting triangles. Submesh topology is lines or points.");
            // A single quad, for example, turns a count of 4 into 6.
            subMesh.indexCount = (uint)(m_Indices.Count - before);
        }
    }

    private void AddStrip(ReadOnlySpan<uint> indices)
    {
        // Each index with the two after it forms a triangle; fewer than three indices give none.
        for (var i = 0; i < indices.Length - 2; i++)
        {
            var (a, b, c) = (indices[i], indices[i + 1], indices[i + 2]);
            // Triangles that repeat a corner have no area. They are skipped, but still count
            // towards i, on which the winding depends.
            if (a == b || b == c || a == c) continue;
            // Every second triangle of a strip runs the other way round, so its first two corners
            // are swapped: 0 1 2 3 gives 0 1 2 and 2 1 3.
            if (i % 2 == 0) m_Indices.AddRange(a, b, c);
            else m_Indices.AddRange(b, a, c);
        }
    }

    private void AddQuads(ReadOnlySpan<uint> indices)
    {
        // The pattern needs four indices, so an incomplete quad at the end is ignored.
        for (; indices is [var a, var b, var c, var d, ..]; indices = indices[4..]) m_Indices.AddRange(a, b, c, a, c, d);
    }
}
