/*
 * Feeds built sample files to the asset reader and checks what it reads, refuses or limits.
 * SampleFile, SampleBundle and ByteWriter make the bytes in memory; HeardReport loads them and
 * keeps the errors, so a bad file shows up as a message there and not as an exception. Other tests
 * call Dump or TypeTree.Read directly, and those do throw.
 */
using Oxbrill;
using Oxbrill.Samples;

namespace Corvane3.Tests.Tools.Assets;

public sealed class ContainerTests
{
    private static readonly SampleFile Modern = new();
    private static readonly byte[] Plain = Modern.Write(Modern.TextAsset("note", SampleSet.Note));

    /// <summary>
    /// xUnit makes a new instance for each case, so Errors starts without messages from another
    /// case.
    /// </summary>
    private readonly HeardReport report = new();

    /// <summary>
    /// Only the key travels as test data; the test looks the bytes up again by that key.
    /// </summary>
    public static TheoryData<string> Forms => [.. SampleSet.Containers().Keys];

    [Theory, MemberData(nameof(Forms))]
    public void Every_container_form_gives_up_its_objects(string form)
    {
        using var manager = report.Load(SampleSet.Containers()[form]);
        Assert.Empty(report.Errors);
        var file = Assert.Single(manager.assetsFileList);
        Assert.Equal(SampleSet.Note, ((TextAsset)file.ObjectsDic[1]).m_Script);
        // Containers below Unknown_7 must give the old version text, and later ones the new.
        Assert.Equal(file.header.m_Version < SerializedFileFormatVersion.Unknown_7 ? "3.4.1f1" : "2021.3.8f1", file.unityVersion);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Every_format_version_is_read_with_its_type_tree(bool bigEndian)
    {
        // The second argument of Range is a count, so this runs formats 2 to 22.
        foreach (var format in Enumerable.Range(2, 21))
        {
            var file = new SampleFile(Format: format, BigEndian: bigEndian) { Externals = ["Data/Other.assets"] };
            var text = HeardReport.Read<TextAsset>(file, file.TextAsset("note", [1, 2, 3, 4, 5]));
            // The size line gives 5 for the five bytes put in, while the bytes themselves are not
            // printed.
            Assert.Equal("TextAsset Base\r\n\tstring m_Name = \"note\"\r\n\tTypelessData m_Script\r\n\tint size = 5\r\n", text.Dump());
            // The external was written as Data/Other.assets; its file name comes back without the
            // folder.
            Assert.Equal("Other.assets", Assert.Single(text.assetsFile.m_Externals).fileName);
            Assert.Equal(format >= 5 ? "sample" : "", text.assetsFile.userInformation);
        }
    }

    [Fact]
    public void Maps_and_arrays_are_read_by_their_tree_and_align_as_it_says()
    {
        // The count 3 and the bytes 7, 8, 9 take seven bytes, so Align adds one. The first Array
        // node has align set to match; without it the map's count would be read from the padding.
        var bytes = new ByteWriter(false).Put(3).Bytes(7, 8, 9).Align().Put(1).Text("k").Put(42).ToArray();
        var read = HeardReport.Read<Oxbrill.Object>(Modern, new SampleObject((ClassIDType)9000, bytes,
            new("Thing", "Base", 0),
            new("vector", "m_List", 1), new("Array", "Array", 2, align: true), new("int", "size", 3), new("UInt8", "data", 3),
            new("map", "m_Map", 1), new("Array", "Array", 2), new("int", "size", 3), new("pair", "data", 3),
            new("string", "first", 4), new("Array", "Array", 5), new("int", "second", 4)));

        var fields = read.ToType()!;
        Assert.Equal([(byte)7, (byte)8, (byte)9], (List<object>)fields["m_List"]);
        Assert.Equal([new("k", 42)], (List<KeyValuePair<object, object>>)fields["m_Map"]);
        Assert.EndsWith("\t\tint size = 1\r\n\t\t\t[0]\r\n\t\t\tpair data\r\n\t\t\t\tstring first = \"k\"\r\n\t\t\t\tint second = 42\r\n", read.Dump());
    }

    /// <summary>
    /// Pairs a part of the expected message with the bytes that cause it. The cut bundle lacks its
    /// last nine bytes, Aggregate wraps the plain file in twelve gzip layers, and the last object
    /// claims a script of 2,147,483,647 bytes with none behind it.
    /// </summary>
    public static TheoryData<string, byte[]> Refusals => new()
    {
        { "Unsupported compression type Lzham", new SampleBundle(Compression: CompressionType.Lzham).Write(("a", Plain)) },
        { "cannot be read", new SampleBundle("UnityArchive", 6).Write(("a", Plain)) },
        { "are needed", new SampleBundle().Write(("a", Plain))[..^9] },
        { "nested too deeply", Enumerable.Range(0, 12).Aggregate(Plain, (inner, _) => SampleWrappers.GZip(inner)) },
        { "has been stripped", new SampleFile("0.0.0").Write() },
        { "Unable to load object", Modern.Write(new SampleObject(ClassIDType.TextAsset, new ByteWriter(false).Put(0, int.MaxValue).ToArray())) },
    };

    [Theory, MemberData(nameof(Refusals))]
    public void Bad_files_are_refused_with_a_message(string message, byte[] bytes)
    {
        using var manager = report.Load(bytes);
        Assert.Contains(message, Assert.Single(report.Errors));
    }

    [Fact]
    public void A_file_cannot_decode_without_limit()
    {
        // 80 << 20 is 83,886,080 zero bytes, which gzip makes very small. Three layers are far
        // fewer than the twelve refused for depth, so it is the size that must be refused.
        using var manager = report.Load(SampleWrappers.GZip(SampleWrappers.GZip(SampleWrappers.GZip(new byte[80 << 20]))));
        Assert.Contains("over the limit", Assert.Single(report.Errors));
    }

    [Fact]
    public void A_long_name_cannot_be_repeated_without_limit()
    {
        var name = new string('n', 32000);
        // Two thousand entries, each printed with a name of 32,000 letters, would make a dump of
        // 64 million characters from a small file.
        var list = HeardReport.Read<Oxbrill.Object>(Modern, new SampleObject((ClassIDType)9000, new ByteWriter(false).Blob(new byte[2000]).ToArray(),
            new("Thing", "Base", 0), new("vector", "m_List", 1), new("Array", "Array", 2), new("int", "size", 3), new("UInt8", name, 3)));
        Assert.Contains("over the limit", Assert.Throws<InvalidDataException>(() => list.Dump()).Message);

        // Type and name offsets of zero point every node at the one name.
        var tree = new ByteWriter(false).Put(2000, name.Length).Zeros(2000 * 32).Bytes([.. name.Select(letter => (byte)letter)]);
        // The input is about 96,000 bytes, but 2000 nodes with a type and a name of 32,000 letters
        // each would come to 128 million characters.
        using var reader = new FileReader("tree", new MemoryStream(tree.ToArray())) { Endian = EndianType.LittleEndian };
        Assert.Contains("over the limit", Assert.Throws<InvalidDataException>(() => TypeTree.Read(reader, format: 22)).Message);
    }

    [Fact]
    public void Two_unreadable_files_of_one_name_do_not_lose_the_rest()
    {
        var stripped = new SampleFile("0.0.0").Write();
        // The folder part of the third name is dropped, so it is loaded as "good".
        using var manager = report.Load(new SampleBundle().Write(("bad", stripped), ("bad", stripped), ("../../good", Plain)));
        Assert.Equal("good", Assert.Single(manager.assetsFileList).fileName);
    }

    [Fact]
    public void References_and_resources_are_found_across_files_and_loads()
    {
        using var folder = new TestFolder();
        // Holds one component, a reference with file 1 and path 1. File 1 is the first external,
        // Data/ABC.assets, which is not loaded yet.
        var node = new ByteWriter(false).Put(1, 1).Put(1L).Put(0).Text("lamp").ToArray();
        var audio = new ByteWriter(false).Text("bell").Zeros(32).Text("archive:/x/bell.resS").Put(1L, 2L).Put(1).ToArray();
        var first = (Modern with { Externals = ["Data/ABC.assets"] }).Write(new(ClassIDType.Scenenode, node), new(ClassIDType.AudioClip, audio));
        SafeFile.WriteBytes(folder.PathOf("first.split0"), first.AsMemory(0, 30));
        SafeFile.WriteBytes(folder.PathOf("first.split1"), first.AsMemory(30));
        folder.Write("a/b/bell.resS", "1234");

        using var manager = new AssetsManager(report);
        // Naming one part is enough to load both, and the joined file must not be left on disk.
        manager.LoadFiles(folder.PathOf("first.split1"));
        var objects = manager.assetsFileList[0].Objects;
        // The clip names offset 1 and size 2, which in "1234" is "23". The resource is found by
        // its file name in a subfolder.
        Assert.Equal("23"u8, ((AudioClip)objects[1]).m_AudioData.GetData());
        Assert.Null(((Scenenode)objects[0]).m_Transform);
        Assert.False(File.Exists(folder.PathOf("first")));

        // The later load must complete objects read earlier. The name matches the external without
        // its folder and in another case.
        manager.LoadStream("abc.assets", new MemoryStream(Modern.Write(new SampleLayout(Modern, ClassIDType.RectTransform).Object)));
        Assert.IsType<RectTransform>(((Scenenode)objects[0]).m_Transform);
    }

    [Fact]
    public void Damaged_files_are_read_or_refused_in_bounded_memory()
    {
        var fuzzer = new SampleFuzzer();
        // Tries seeds 1 to 1500; Assert.All goes through them all and then reports each that
        // failed.
        Assert.All(Enumerable.Range(1, 1500), seed => Assert.InRange(fuzzer.Run(seed).Allocated, 0, SampleFuzzer.MaxAllocated));
    }
}
