using System.Numerics;

namespace Oxbrill;

public sealed partial class Mesh
{
    private const int FullWeight = 31;

    /// <summary>About what one packed number can grow to, with its share of a vertex's skin and texture coordinates.</summary>
    private const int BytesPerItem = 96;

    private void DecompressCompressedMesh(CompressedMesh packed)
    {
        assetsFile.reader.Budget.Spend(packed.UnstoredItems * BytesPerItem);
        if (packed.m_Vertices.m_NumItems > 0)
        {
            m_Vertices = packed.m_Vertices.UnpackFloats(3);
            m_VertexCount = m_Vertices.Length / 3;
        }
        if (packed.m_UV.m_NumItems > 0) UnpackUVs(packed.m_UV, packed.m_UVInfo);
        if (packed.m_BindPoses?.m_NumItems > 0) m_BindPose = [.. packed.m_BindPoses.UnpackFloats(16).Chunk(16).Select(values => new Matrix4x4(values))];
        if (packed.m_Normals.m_NumItems > 0) m_Normals = UnpackDirections(packed.m_Normals, packed.m_NormalSigns, withHandedness: false);
        if (packed.m_Tangents.m_NumItems > 0) m_Tangents = UnpackDirections(packed.m_Tangents, packed.m_TangentSigns, withHandedness: true);
        if (packed.m_FloatColors?.m_NumItems > 0) m_Colors = packed.m_FloatColors.UnpackFloats(1);
        if (packed.m_Weights.m_NumItems > 0) UnpackSkin(packed.m_Weights.UnpackInts(), new Queue<int>(packed.m_BoneIndices.UnpackInts()));
        if (packed.m_Triangles.m_NumItems > 0) m_IndexBuffer = Array.ConvertAll(packed.m_Triangles.UnpackInts(), index => (uint)index);
        if (packed.m_Colors?.m_NumItems > 0) m_Colors = Array.ConvertAll(packed.m_Colors.UnpackInts(parts: 4), value => value / 255f);
    }

    /// <summary>
    /// Unpacks texture coordinates. Four bits of the info describe a set: whether it is there (4), and its components less one. Without info, one or two sets
    /// of two.
    /// </summary>
    private void UnpackUVs(PackedFloatVector packed, uint info)
    {
        if (info == 0) info = packed.m_NumItems >= 4L * m_VertexCount ? 0x55u : 0x05u;
        for (int uv = 0, start = 0; uv < uvSets.Length; uv++, info >>= 4)
        {
            if ((info & 4) == 0) continue;
            uvSets[uv] = packed.UnpackFloats((int)(info & 3) + 1, start, m_VertexCount);
            start += uvSets[uv].Length;
        }
    }

    /// <summary>Unit vectors, stored as x and y with the sign of z.</summary>
    private static float[] UnpackDirections(PackedFloatVector packed, PackedIntVector packedSigns, bool withHandedness)
    {
        var signs = new Queue<int>(packedSigns.UnpackInts());
        var values = new List<float>();
        foreach (var xy in packed.UnpackFloats(2).Chunk(2))
        {
            var squareOfZ = 1 - xy[0] * xy[0] - xy[1] * xy[1];
            var unit = squareOfZ >= 0 ? new Vector3(xy[0], xy[1], MathF.Sqrt(squareOfZ)) : Vector3.Normalize(new Vector3(xy[0], xy[1], 0));
            values.AddRange(unit.X, unit.Y, Take(signs) == 0 ? -unit.Z : unit.Z);
            if (withHandedness) values.Add(Take(signs) > 0 ? 1 : -1);
        }
        return [.. values];
    }

    /// <summary>Unpacks the weights and bones. A vertex's weights end when they are complete; a fourth is never stored, but is what the three leave.</summary>
    private void UnpackSkin(int[] weights, Queue<int> bones)
    {
        InitMSkin();
        int vertex = 0, slot = 0, sum = 0;
        foreach (var weight in weights)
        {
            Add(weight);
            if (slot == 3 && sum < FullWeight) Add(FullWeight - sum);
            if (sum >= FullWeight) (vertex, slot, sum) = (vertex + 1, 0, 0);
        }

        void Add(int weight)
        {
            if (vertex >= m_Skin.Length) throw new InvalidDataException("There are more bone weights than vertices.");
            m_Skin[vertex].weight[slot] = weight / (float)FullWeight;
            m_Skin[vertex].boneIndex[slot++] = Take(bones);
            sum += weight;
        }
    }

    private static int Take(Queue<int> numbers) => numbers.TryDequeue(out var next) ? next : throw new InvalidDataException("Packed numbers end too early.");
}
