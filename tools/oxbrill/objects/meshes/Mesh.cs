/*
 * Reads a mesh of any supported version and brings it into one form. The constructor first reads
 * the object strictly in stored order, keeping vertex buffer, packed mesh and streaming details
 * aside. Only then does it fill the arrays: from the vertex data, then from the packed form, and
 * last GetTriangles builds the triangle list. The steps share m_VertexCount, m_Skin and the index
 * buffer, so their order matters.
 */
namespace Oxbrill;

/// <summary>A mesh as plain arrays and one triangle list, whatever form the file stores it in.</summary>
public sealed partial class Mesh : NamedObject
{
    private readonly float[][] uvSets = [[], [], [], [], [], [], [], []];
    /// <summary>
    /// Holds for versions that store no index width.
    /// </summary>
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
        // Here a positive number means 16 bits, whereas in ReadIndices 0 does.
        if (r.Below(3, 5)) m_Use16BitIndices = r.ReadInt32() > 0;
        // These versions store the index buffer before the sub-meshes, later ones after them.
        if (r.Within(2) && r.Below(2, 6)) ReadIndexBuffer(r);
        m_SubMeshes = r.ReadArray(() => new SubMesh(r));
        if (r.From(4, 1)) m_Shapes = new(r);
        // The last number is read only to move past it.
        if (r.From(4, 3)) (m_BindPose, m_BoneNameHashes, _) = (r.ReadMatrixArray(), r.ReadUInt32Array(), r.ReadUInt32());
        if (r.From(2, 6)) ReadIndices(r);

        var vertexData = r.From(3, 5) ? ReadVertexBuffer(r) : null;
        if (vertexData == null) ReadPlainVertices(r);
        // Read now to keep the reader in step, but unpacked only after the tail.
        var compressed = r.From(2, 6) ? new CompressedMesh(r) : null;
        var streamData = ReadTail(r);

        // Vertex bytes kept in another file must be fetched before ReadVertexData, which returns
        // at once when there are none.
        if (streamData is { path.Length: > 0 } && vertexData is { m_VertexCount: > 0 })
            vertexData.m_DataSize = new ResourceReader(streamData.path, assetsFile, streamData.offset, streamData.size).GetData();
        if (vertexData != null) ReadVertexData(vertexData);
        // Packed parts that hold anything replace what the vertex data gave. Unpacking texture
        // sets relies on m_VertexCount, which may come from either form.
        if (compressed != null) DecompressCompressedMesh(compressed);
        // Comes last because the packed form may have supplied the index buffer.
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

    /// <summary>
    /// Returns the slot itself, so that SetUV can assign through it. The cast turns a negative
    /// number into a huge one, so one comparison covers both ends.
    /// </summary>
    private ref float[] UVSet(int uv) => ref uvSets[(uint)uv < uvSets.Length ? uv : throw new ArgumentOutOfRangeException(nameof(uv))];

    /// <summary>
    /// Makes a new, empty skin for each vertex. m_VertexCount must be set by then, and any earlier
    /// skin is lost.
    /// </summary>
    private void InitMSkin() => m_Skin = [.. Enumerable.Range(0, m_VertexCount).Select(_ => new BoneWeights4())];

    /// <summary>
    /// Reads the compression byte, the index width if stored, and the index buffer.
    /// </summary>
    private void ReadIndices(ObjectReader r)
    {
        if (r.From(2019))
        {
            r.ReadArray(() => new MinMaxAABB(r));
            r.SkipArray(4);
        }
        var compression = r.ReadByte();
        // Passes over four more bytes in 4.x and three from version 5, then aligns.
        r.SkipIf(r.Within(4), 1).SkipIf(r.From(4), 3).Align();
        // From 2017.4 on the width is always stored. In 2017.3 it is there only for uncompressed
        // meshes or in patch builds of 2017.3.1; reading it elsewhere would swallow the buffer's
        // size.
        if (r.From(2017, 4) || (r.From(2017, 3) && (compression == 0 || (version[2] == 1 && r.IsPatch)))) m_Use16BitIndices = r.ReadInt32() == 0;
        ReadIndexBuffer(r);
    }

    private void ReadIndexBuffer(ObjectReader r)
    {
        // The size is in bytes: 12 means six 16-bit indices or three 32-bit ones. An odd number of
        // 16-bit indices ends off alignment, hence Aligned.
        var size = r.ReadCount();
        m_IndexBuffer = m_Use16BitIndices ? r.Aligned(r.ReadArray(() => (uint)r.ReadUInt16(), size / 2)) : r.ReadUInt32Array(size / 4);
    }

    private VertexData ReadVertexBuffer(ObjectReader r)
    {
        if (r.Below(2018, 2)) m_Skin = r.ReadArray(() => new BoneWeights4(r));
        // From 4.3 on the constructor has already read the bind poses.
        if (r.Below(4, 3)) m_BindPose = r.ReadMatrixArray();
        return new VertexData(r);
    }

    /// <summary>
    /// Reads the form used before 3.5, where each attribute is a counted array of its own.
    /// </summary>
    private void ReadPlainVertices(ObjectReader r)
    {
        m_Vertices = Floats(3);
        m_VertexCount = m_Vertices.Length / 3;
        m_Skin = r.ReadArray(() => new BoneWeights4(r));
        m_BindPose = r.ReadMatrixArray();
        (uvSets[0], uvSets[1]) = (Floats(2), Floats(2));
        if (r.Within(2) && r.Below(2, 6))
        {
            // These versions interleave seven floats per vertex: three for the normal, then four
            // for the tangent. Later ones store two arrays, tangents first.
            var both = Floats(7).Chunk(7).ToList();
            (m_Normals, m_Tangents) = ([.. both.SelectMany(vertex => vertex[..3])], [.. both.SelectMany(vertex => vertex[3..])]);
        }
        else (m_Tangents, m_Normals) = (Floats(4), Floats(3));

        // The count is in vertices; the long factor keeps the product from overflowing.
        float[] Floats(long perVertex) => r.ReadSingleArray(r.ReadInt32() * perVertex);
    }

    /// <summary>
    /// Passes over the rest of the object, picking up the colours of versions below 3.5 and, from
    /// 2018.3 on, where streamed vertex data lies. Null means that no such details are stored.
    /// </summary>
    private StreamingInfo? ReadTail(ObjectReader r)
    {
        r.Skip(24);
        if (r.Below(3, 5))
        {
            // Four bytes per vertex become four floats from 0 to 1.
            m_Colors = MeshHelper.BytesToFloatArray(r.ReadBytes(r.ReadInt32() * 4L), VertexFormat.UNorm8);
            r.SkipArray(4).Skip(4);
        }
        r.Skip(r.From(2022, 1) ? 8 : 4);
        // Byte arrays can end off alignment, so each is aligned by itself.
        if (r.From(5)) r.SkipArray(1).Align().SkipArray(1).Align();
        r.SkipIf(r.From(2018, 2), 8);
        return r.From(2018, 3) ? new StreamingInfo(r.Align()) : null;
    }
}
