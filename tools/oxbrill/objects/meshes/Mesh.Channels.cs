using System.Numerics;

namespace Oxbrill;

/// <summary>A mesh as plain arrays and one triangle list, whatever form the file stores it in.</summary>
public sealed partial class Mesh : NamedObject
{
    private readonly float[][] uvSets = [[], [], [], [], [], [], [], []];
    private bool m_Use16BitIndices = true;
    private uint[] m_IndexBuffer = [];

    public readonly SubMesh[] m_SubMeshes;
    public readonly BlendShapeData? m_Shapes;
    public Matrix4x4[] m_BindPose = [];
    public readonly uint[] m_BoneNameHashes = [];
    public int m_VertexCount;
    public float[] m_Vertices = [], m_Normals = [], m_Tangents = [], m_Colors = [];
    public BoneWeights4[] m_Skin = [];
    public readonly List<uint> m_Indices = [];

    public Mesh(ObjectReader r) : base(r)
    {
        if (r.Below(3, 5)) m_Use16BitIndices = r.ReadInt32() > 0;
        if (r.Within(2) && r.Below(2, 6)) ReadIndexBuffer(r);
        m_SubMeshes = r.ReadArray(() => new SubMesh(r));
        if (r.From(4, 1)) m_Shapes = new(r);
        if (r.From(4, 3)) (m_BindPose, m_BoneNameHashes, _) = (r.ReadMatrixArray(), r.ReadUInt32Array(), r.ReadUInt32());
        if (r.From(2, 6)) ReadIndices(r);

        var vertexData = r.From(3, 5) ? ReadVertexBuffer(r) : null;
        if (vertexData == null) ReadPlainVertices(r);
        var compressed = r.From(2, 6) ? new CompressedMesh(r) : null;
        var streamData = ReadTail(r);

        if (streamData is { path.Length: > 0 } && vertexData is { m_VertexCount: > 0 })
            vertexData.m_DataSize = new ResourceReader(streamData.path, assetsFile, streamData.offset, streamData.size).GetData();
        if (vertexData != null) ReadVertexData(vertexData);
        if (compressed != null) DecompressCompressedMesh(compressed);
        GetTriangles();
    }

    public float[] m_UV0 => uvSets[0];
    public float[] m_UV1 => uvSets[1];
    public float[] m_UV2 => uvSets[2];
    public float[] m_UV3 => uvSets[3];
    public float[] m_UV4 => uvSets[4];
    public float[] m_UV5 => uvSets[5];
    public float[] m_UV6 => uvSets[6];
    public float[] m_UV7 => uvSets[7];

    public float[] GetUV(int uv) => UVSet(uv);

    public void SetUV(int uv, float[] values) => UVSet(uv) = values;

    private ref float[] UVSet(int uv) => ref uvSets[(uint)uv < uvSets.Length ? uv : throw new ArgumentOutOfRangeException(nameof(uv))];

    private void InitMSkin() => m_Skin = [.. Enumerable.Range(0, m_VertexCount).Select(_ => new BoneWeights4())];

    private void ReadIndices(ObjectReader r)
    {
        if (r.From(2019))
        {
            r.ReadArray(() => new MinMaxAABB(r));
            r.SkipArray(4);
        }
        var compression = r.ReadByte();
        r.SkipIf(r.Within(4), 1).SkipIf(r.From(4), 3).Align();
        if (r.From(2017, 4) || (r.From(2017, 3) && (compression == 0 || (version[2] == 1 && r.IsPatch)))) m_Use16BitIndices = r.ReadInt32() == 0;
        ReadIndexBuffer(r);
    }

    private void ReadIndexBuffer(ObjectReader r)
    {
        var size = r.ReadCount();
        m_IndexBuffer = m_Use16BitIndices ? r.Aligned(r.ReadArray(() => (uint)r.ReadUInt16(), size / 2)) : r.ReadUInt32Array(size / 4);
    }

    private VertexData ReadVertexBuffer(ObjectReader r)
    {
        if (r.Below(2018, 2)) m_Skin = r.ReadArray(() => new BoneWeights4(r));
        if (r.Below(4, 3)) m_BindPose = r.ReadMatrixArray();
        return new VertexData(r);
    }

    private void ReadPlainVertices(ObjectReader r)
    {
        m_Vertices = Floats(3);
        m_VertexCount = m_Vertices.Length / 3;
        m_Skin = r.ReadArray(() => new BoneWeights4(r));
        m_BindPose = r.ReadMatrixArray();
        (uvSets[0], uvSets[1]) = (Floats(2), Floats(2));
        if (r.Within(2) && r.Below(2, 6))
        {
            var both = Floats(7).Chunk(7).ToList();
            (m_Normals, m_Tangents) = ([.. both.SelectMany(vertex => vertex[..3])], [.. both.SelectMany(vertex => vertex[3..])]);
        }
        else (m_Tangents, m_Normals) = (Floats(4), Floats(3));

        float[] Floats(long perVertex) => r.ReadSingleArray(r.ReadInt32() * perVertex);
    }

    private StreamingInfo? ReadTail(ObjectReader r)
    {
        r.Skip(24);
        if (r.Below(3, 5))
        {
            m_Colors = MeshHelper.BytesToFloatArray(r.ReadBytes(r.ReadInt32() * 4L), VertexFormat.UNorm8);
            r.SkipArray(4).Skip(4);
        }
        r.Skip(r.From(2022, 1) ? 8 : 4);
        if (r.From(5)) r.SkipArray(1).Align().SkipArray(1).Align();
        r.SkipIf(r.From(2018, 2), 8);
        return r.From(2018, 3) ? new StreamingInfo(r.Align()) : null;
    }
}

public sealed partial class Mesh
{
    private const int WeightChannel = 12, BoneChannel = 13;

    private void ReadVertexData(VertexData data)
    {
        m_VertexCount = data.m_VertexCount <= data.m_DataSize.Length ? (int)data.m_VertexCount : throw new InvalidDataException("Too many vertices.");
        foreach (var (index, stored) in data.m_Channels.Index())
        {
            if (stored.dimension == 0 || data.m_Streams.ElementAtOrDefault(stored.stream)?.Has(index) != true) continue;
            var channel = index == 2 && reader.Below(2018) && stored.format == 2 ? stored with { dimension = 4 } : stored;
            var format = MeshHelper.ToVertexFormat(channel.format, version);
            var bytes = data.Gather(channel, MeshHelper.GetFormatSize(format), reader.Endian);

            if (reader.Below(2018)) AssignOldChannel(index, MeshHelper.BytesToFloatArray(bytes, format));
            else if (index == BoneChannel) FillSkin(MeshHelper.BytesToIntArray(bytes, format), channel.dimension, skin => skin.boneIndex);
            else if (index == WeightChannel) FillSkin(MeshHelper.BytesToFloatArray(bytes, format), channel.dimension, skin => skin.weight);
            else AssignChannel(index, MeshHelper.BytesToFloatArray(bytes, format));
        }
    }

    private void AssignChannel(int index, float[] values)
    {
        switch (index)
        {
            case 0: m_Vertices = values; break;
            case 1: m_Normals = values; break;
            case 2: m_Tangents = values; break;
            case 3: m_Colors = values; break;
            case < WeightChannel: SetUV(index - 4, values); break;
        }
    }

    /// <summary>Before 2018 the tangents came last: in channel 5, and from version 5 in channel 7.</summary>
    private void AssignOldChannel(int index, float[] values)
    {
        if (index == 7 || (index == 5 && reader.Below(5))) m_Tangents = values;
        else if (index < 7) AssignChannel(index < 2 ? index : index + 1, values);
    }

    private void FillSkin<T>(T[] values, int dimension, Func<BoneWeights4, T[]> slots)
    {
        if (dimension > 4) throw new InvalidDataException("A vertex has more than four bones.");
        if (m_Skin.Length < m_VertexCount) InitMSkin();
        for (var vertex = 0; vertex < m_VertexCount; vertex++) values.AsSpan(vertex * dimension, dimension).CopyTo(slots(m_Skin[vertex]));
    }
}

// file: Mesh.Compressed
public sealed partial class Mesh
{
    private const int FullWeight = 31;

    private void DecompressCompressedMesh(CompressedMesh packed)
    {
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

    /// <summary>Four bits of the info describe a set: whether it is there (4), and its components less one. Without info, one or two sets of two.</summary>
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

    /// <summary>A vertex's weights end when they are complete; a fourth is never stored, but is what the three leave.</summary>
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

// file: Mesh.Triangles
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
            var first = subMesh.firstByte / (m_Use16BitIndices ? 2L : 4L);
            if (first + subMesh.indexCount > m_IndexBuffer.Length) throw new InvalidDataException("A sub-mesh reaches beyond the index buffer.");
            var indices = m_IndexBuffer.AsSpan((int)first, (int)subMesh.indexCount);
            var before = m_Indices.Count;

            if (subMesh.topology == GfxPrimitiveType.Triangles) m_Indices.AddRange(indices[..(indices.Length / 3 * 3)]);
            else if (subMesh.topology == GfxPrimitiveType.TriangleStrip || reader.Below(4)) AddStrip(indices);
            else if (subMesh.topology == GfxPrimitiveType.Quads) AddQuads(indices);
            else assetsFile.assetsManager.Log.Warning($"{m_Name}: Failed getting triangles. Submesh topology is lines or points.");
            subMesh.indexCount = (uint)(m_Indices.Count - before);
        }
    }

    private void AddStrip(ReadOnlySpan<uint> indices)
    {
        for (var i = 0; i < indices.Length - 2; i++)
        {
            var (a, b, c) = (indices[i], indices[i + 1], indices[i + 2]);
            if (a == b || b == c || a == c) continue;
            if (i % 2 == 0) m_Indices.AddRange(a, b, c);
            else m_Indices.AddRange(b, a, c);
        }
    }

    private void AddQuads(ReadOnlySpan<uint> indices)
    {
        for (; indices is [var a, var b, var c, var d, ..]; indices = indices[4..]) m_Indices.AddRange(a, b, c, a, c, d);
    }
}
