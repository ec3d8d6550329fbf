using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using Oxbrill;
using Oxbrill.Samples;

namespace Corvane3.Tests.Tools.Assets;

public sealed class ObjectReaderTests
{
    private const string MeshVersion = "2019.4.1f1";

    public static TheoryData<ClassIDType> Classes => [.. SampleLayout.Classes];

    [Theory, MemberData(nameof(Classes))]
    public void Each_class_reads_back_what_was_stored_on_both_sides_of_every_version_limit(ClassIDType type)
    {
        foreach (var (index, version) in SampleLayout.Versions.Index())
        {
            var format = index % 5 == 0 && type != ClassIDType.SpriteAtlas ? 13 : 22;
            var file = new SampleFile(version, format, BigEndian: index % 2 == 0, index % 3 == 0 ? BuildTarget.NoTarget : BuildTarget.iOS);
            var sample = new SampleLayout(file, type);
            var read = HeardReport.Read<Oxbrill.Object>(file, sample.Object);
            Assert.True(read.reader.Position == read.reader.byteStart + read.byteSize, $"{version}: {read.reader.Remaining} bytes were not read");

            var values = new Queue<string>(Values(read));
            foreach (var stored in sample.Kept)
                while (true)
                {
                    Assert.True(values.TryDequeue(out var value), $"{version}: the value {stored} was not kept in its place");
                    if (value == stored) break;
                }
        }
    }

    [Theory, InlineData("5.4.1p3", true), InlineData("5.4.1p2", false), InlineData("5.4.1f3", false)]
    public void A_sprite_has_its_pivot_from_one_patch_build_on(string version, bool hasPivot)
    {
        var stored = new SampleLayout(new SampleFile(hasPivot ? "5.4.2f1" : "5.4.0f1"), ClassIDType.Sprite).Object;
        Assert.Equal(hasPivot, HeardReport.Read<Sprite>(new SampleFile(version), stored).m_Pivot.X != 0.5f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Vertex_channels_are_gathered_from_their_streams(bool bigEndian)
    {
        // Positions as halves and colors as bytes in stream 0; bone weights and indices in stream 1.
        byte[] channels = [0, 0, 1, 3, .. new byte[8], 0, 6, 2, 4, .. new byte[32], 1, 0, 0, 1, 1, 4, 8, 1];
        var vertices = new ByteWriter(bigEndian).Put((Half)1, (Half)2, (Half)3).Bytes(255, 0, 0, 255).Put((Half)4, (Half)5, (Half)(-6)).Bytes(0, 255, 0, 0)
            .Align(16).Put(0.25f).Put<ushort>(7).Put(1f).Put<ushort>(300);
        var mesh = ReadMesh(bigEndian, [], [], to => to.Put(2, 14).Bytes(channels).Blob(vertices.ToArray()), to => to.Zeros(4 * 20 + 3 * 12 + 20 + 2 * 12 + 4));

        Assert.Equal([1, 2, 3, 4, 5, -6], mesh.m_Vertices);
        Assert.Equal([1, 0, 0, 1, 0, 1, 0, 0], mesh.m_Colors);
        Assert.Equal([(0.25f, 7), (1f, 300)], mesh.m_Skin.Select(skin => (skin.weight[0], skin.boneIndex[0])));
    }

    [Fact]
    public void Strips_and_quads_become_triangles_and_lines_are_skipped()
    {
        var mesh = ReadMesh(false, [(0, 6, GfxPrimitiveType.TriangleStrip), (0, 2, GfxPrimitiveType.Lines), (12, 4, GfxPrimitiveType.Quads)],
            [0, 1, 2, 3, 3, 4, 5, 6, 7, 8], to => to.Zeros(12), to => to.Zeros(164));
        Assert.Equal([0u, 1, 2, 2, 1, 3, 5, 6, 7, 5, 7, 8], mesh.m_Indices);
        Assert.Equal([6u, 0, 6], mesh.m_SubMeshes.Select(subMesh => subMesh.indexCount));
    }

    [Fact]
    public void A_compressed_mesh_is_unpacked()
    {
        var mesh = ReadMesh(false, [], [], to => to.Zeros(12), to =>
        {
            Floats(6, range: 15, start: -1, bits: 4, 0x10, 0x32, 0xF4); // vertices
            Floats(10, range: 1, start: 0.5f, bits: 0); // texture coordinates
            Floats(4, range: 1, start: 0, bits: 1, 0b1100); // normals
            to.Zeros(20);
            Ints(4, bits: 8, 31, 10, 10, 10); // weights
            Ints(2, bits: 1, 0b10); // signs of the normals
            to.Zeros(12 + 20);
            Ints(5, bits: 4, 0x21, 0x43, 0x05); // bones
            to.Zeros(12).Put(0x56);

            void Floats(int count, float range, float start, byte bits, params byte[] data) => to.Put(count).Put(range, start).Blob(data).Bytes(bits).Align();
            void Ints(int count, byte bits, params byte[] data) => to.Put(count).Blob(data).Bytes(bits).Align();
        });

        Assert.Equal([-1, 0, 1, 2, 3, 14], mesh.m_Vertices);
        Assert.Equal(Enumerable.Repeat(0.5f, 6), mesh.m_UV0);
        Assert.Equal((4, 0), (mesh.m_UV1.Length, mesh.m_UV2.Length));
        Assert.Equal([0, 0, -1, 0.707, 0.707, 0], mesh.m_Normals.Select(value => Math.Round(value, 3)));
        Assert.Equal([1, 0, 0, 0], mesh.m_Skin[0].weight);
        Assert.Equal([2, 3, 4, 5], mesh.m_Skin[1].boneIndex);
        Assert.Equal(1 / 31f, mesh.m_Skin[1].weight[3]);
    }

    [Fact]
    public void Many_small_meshes_of_zero_bit_vertices_share_the_limit_of_their_file()
    {
        var mesh = StoredMesh(false, [], [], to => to.Zeros(12), to => to.Put(300_000).Zeros(160));
        var report = new HeardReport();
        using var manager = report.Load(new SampleFile(MeshVersion).Write([.. Enumerable.Repeat(mesh, 20)]));
        Assert.InRange(manager.assetsFileList[0].Objects.Count, 1, 3);
        Assert.True(report.Said("over the limit"));
    }

    [Fact]
    public void A_streamed_clip_has_in_slopes_between_its_markers()
    {
        var to = new ByteWriter(false);
        foreach (var time in new float[] { 0, 1, 2, 3, 4 }) to.Put(time).Put(1, 0).Put(0, 0, time == 2 ? 0 : 2, 2 * time);
        var frames = new StreamedClip(MemoryMarshal.Cast<byte, uint>(to.ToArray()).ToArray(), 1).ReadData();
        Assert.Equal([0, 0, 2, float.PositiveInfinity, 0], frames.Select(frame => frame.keyList[0].inSlope));
    }

    [Fact]
    public void A_packed_quaternion_gets_its_missing_component()
    {
        // Flags 7: w is left out and negative, so x has nine bits.
        var q = Assert.Single(new PackedQuatVector(1, BitConverter.GetBytes(7u | 409u << 3 | 512u << 12 | 512u << 22)).UnpackQuats());
        Assert.True((q - new Quaternion(0.6f, 0, 0, -0.8f)).Length() < 0.01f, q.ToString());
    }

    [Fact]
    public void Frames_are_found_by_name_and_path()
    {
        ImportedFrame root = new() { Name = "a" }, empty = new() { Name = "b" }, full = new() { Name = "b" }, leaf = new() { Name = "c" };
        root.AddChild(full);
        root.AddChild(empty);
        root.AddChild(full);
        full.AddChild(leaf);
        Assert.Equal((2, full, "a/b/c"), (root.Count, root[1], leaf.Path));
        Assert.Equal([leaf, leaf, leaf], [root.FindRelativeFrameWithPath("b/c"), root.FindFrameByPath("b/c"), root.FindChild("c", recursive: true)]);
        Assert.Null(root.FindFrameByPath("x/c") ?? root.FindChild("c", recursive: false));
    }

    private static Mesh ReadMesh(
        bool bigEndian, (int First, int Count, GfxPrimitiveType Kind)[] subMeshes, ushort[] indices, Action<ByteWriter> vertices, Action<ByteWriter> packed) =>
        HeardReport.Read<Mesh>(new SampleFile(MeshVersion, BigEndian: bigEndian), StoredMesh(bigEndian, subMeshes, indices, vertices, packed));

    private static SampleObject StoredMesh(
        bool bigEndian, (int First, int Count, GfxPrimitiveType Kind)[] subMeshes, ushort[] indices, Action<ByteWriter> vertices, Action<ByteWriter> packed)
    {
        var to = new ByteWriter(bigEndian).Text("mesh").Put(subMeshes.Length);
        foreach (var (first, count, kind) in subMeshes) to.Put(first, count, (int)kind).Zeros(36);
        to.Zeros(16 + 12 + 8 + 4 + 4).Put(indices.Length * 2).Put<ushort>(indices).Align();
        vertices(to);
        packed(to);
        return new SampleObject(ClassIDType.Mesh, to.Zeros(56).ToArray());
    }

    /// <summary>All numbers and texts of a record, in the order of its fields.</summary>
    private static IEnumerable<string> Values(object? value) => value switch
    {
        null or ObjectReader or SerializedFile or ResourceReader or Guid => [],
        Enum number => [Convert.ToInt64(number, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture)],
        IConvertible plain => [plain.ToString(CultureInfo.InvariantCulture)],
        IEnumerable list => list.Cast<object>().SelectMany(Values),
        _ => Fields(value.GetType()).SelectMany(field => Values(field.GetValue(value))),
    };

    private static IEnumerable<FieldInfo> Fields(Type? type) => type == null ? []
        : Fields(type.BaseType).Concat(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
}
