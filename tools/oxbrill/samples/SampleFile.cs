/*
 * Builds a serialized file, with its type trees, in memory. Write lays out the objects' data
 * first, because Metadata needs their offsets, and then joins header, metadata and data in the
 * order that the format wants. Metadata writes one type per object through WriteType, which picks
 * a flat or a nested tree, and then the object table, a script reference and the externals. The
 * header is big-endian in all formats; BigEndian governs the metadata and the objects.
 */
namespace Oxbrill.Samples;

/// <summary>Writes a serialized file of any format version.</summary>
public sealed record SampleFile(string Version = "2021.3.8f1", int Format = 22, bool BigEndian = false, BuildTarget Platform = BuildTarget.Android)
{
    private const int Padding = 16;

    public string[] Externals { get; init; } = [];

    /// <summary>A table of contents that names one asset.</summary>
    public SampleObject Contents(string containerPath) => new(ClassIDType.AssetBundle,
        new ByteWriter(BigEndian).Text("contents").Put(0, 1).Text(containerPath).Zeros(Format < 14 ? 16 : 20).ToArray());

    /// <summary>
    /// The nodes must describe the bytes in front of them: the Blob is the size, the data and the
    /// padding, which the align flag of m_Script stands for.
    /// </summary>
    public SampleObject TextAsset(string name, byte[] text) => new(ClassIDType.TextAsset, new ByteWriter(BigEndian).Text(name).Blob(text).ToArray(),
        new("TextAsset", "Base", 0), new("string", "m_Name", 1), new("TypelessData", "m_Script", 1, align: true),
        new("int", "size", 2), new("UInt8", "data", 2));

    public byte[] Write(params SampleObject[] objects)
    {
        var data = new ByteWriter(BigEndian);
        var starts = new List<int>();
        foreach (var stored in objects)
        {
            // Offsets are relative to the start of the data, and each object starts at a multiple
            // of 8.
            starts.Add(data.Align(8).Length);
            data.Bytes(stored.Bytes);
        }

        // The header's size is a multiple of four, so the metadata aligns as it would in the file.
        var metadata = Metadata(objects, starts);
        var headerSize = Format >= 22 ? 48 : Format >= 9 ? 20 : 16;
        // Rounds up to a multiple of 16, and the Align before the data below fills the same gap: a
        // header of 20 and metadata of 100 give 120, so the data starts at 128.
        var dataOffset = Format >= 9 ? (headerSize + metadata.Length + Padding - 1) / Padding * Padding : headerSize;
        var size = dataOffset + data.Length + (Format >= 9 ? 0 : 1 + metadata.Length);
        var order = (byte)(BigEndian ? 1 : 0);

        var file = new ByteWriter(bigEndian: true);
        // Below format 9 the metadata comes last, behind its byte-order byte, which the stored
        // metadata size includes.
        if (Format < 9) return file.Put(metadata.Length + 1, size, Format, dataOffset).Bytes(data.ToArray()).Bytes(order).Bytes(metadata).ToArray();
        if (Format < 22) file.Put(metadata.Length, size, Format, dataOffset).Bytes(order, 0, 0, 0);
        else file.Put(0, 0, Format, 0).Bytes(order, 0, 0, 0).Put(metadata.Length).Put<long>(size, dataOffset, 0);
        return file.Bytes(metadata).Align(Padding).Bytes(data.ToArray()).ToArray();
    }

    private byte[] Metadata(SampleObject[] objects, List<int> starts)
    {
        var to = new ByteWriter(BigEndian);
        to.If(Format >= 7, _ => to.TextToNull(Version)).If(Format >= 8, _ => to.Put((int)Platform)).If(Format >= 13, _ => to.Bytes(1));
        to.Put(objects.Length);
        foreach (var stored in objects) WriteType(to, stored);
        to.If(Format is >= 7 and <= 13, _ => to.Put(0)).Put(objects.Length);
        foreach (var (index, stored) in objects.Index())
        {
            // Ids count from 1 in the order of the objects.
            WriteId(to, index + 1);
            _ = Format >= 22 ? to.Put<long>(starts[index]) : to.Put(starts[index]);
            // From format 16 on an object refers to its type by index, which equals its own index,
            // since each object has its own type entry. Older formats store the class number, the
            // second time in 16 bits.
            to.Put(stored.Bytes.Length, Format >= 16 ? index : (int)stored.Type).If(Format < 16, _ => to.Put((ushort)stored.Type));
            to.Zeros(Format switch { < 15 => 2, 15 or 16 => 3, _ => 0 });
        }
        if (Format >= 11) WriteId(to.Put(1, 0), 7);
        to.Put(Externals.Length);
        foreach (var path in Externals) to.Zeros(Format >= 6 ? 21 : Format >= 5 ? 20 : 0).TextToNull(path);
        return to.If(Format >= 20, _ => to.Put(0)).If(Format >= 5, _ => to.TextToNull("sample")).ToArray();
    }

    /// <summary>
    /// Ids are 4 bytes below format 14, and from there 8 bytes behind padding to a multiple of
    /// four.
    /// </summary>
    private void WriteId(ByteWriter to, int id) => _ = Format < 14 ? to.Put(id) : to.Align().Put<long>(id);

    private void WriteType(ByteWriter to, SampleObject stored)
    {
        to.Put((int)stored.Type).If(Format >= 16, _ => to.Zeros(1)).If(Format >= 17, _ => to.Put<short>(-1));
        to.If(Format >= 16 && stored.Type == ClassIDType.MonoBehaviour, _ => to.Zeros(16)).If(Format >= 13, _ => to.Zeros(16));
        // An object without a tree still gets a root node named after its class.
        TypeTreeNode[] nodes = stored.Tree.Length > 0 ? stored.Tree : [new(stored.Type.ToString(), "Base", 0)];
        if (Format is >= 12 or 10) WriteFlatTree(to, nodes);
        else WriteNestedTree(to, nodes);
        if (Format >= 21) to.Put(0);
    }

    private void WriteFlatTree(ByteWriter to, TypeTreeNode[] nodes)
    {
        ByteWriter strings = new(BigEndian), records = new(BigEndian);
        foreach (var node in nodes)
        {
            records.Put<ushort>(1).Bytes((byte)node.m_Level, 0).Put(Offset(node.m_Type), Offset(node.m_Name)).Put(-1, 0, node.m_MetaFlag);
            records.Zeros(Format >= 19 ? 8 : 0);
        }
        // Offset fills strings while the records are written, so both lengths are known only after
        // the loop.
        to.Put(nodes.Length, strings.Length).Bytes(records.ToArray()).Bytes(strings.ToArray());

        uint Offset(string text)
        {
            // A shared name is its CommonString offset with the top bit set: "int" at 222 becomes
            // 0x800000DE. Other names get their place in this type's own strings, and a repeated
            // one is stored again.
            if (CommonString.StringBuffer.FirstOrDefault(entry => entry.Value == text) is { Value: not null } common) return 0x80000000 + common.Key;
            var start = strings.Length;
            strings.TextToNull(text);
            return (uint)start;
        }
    }

    private void WriteNestedTree(ByteWriter to, TypeTreeNode[] nodes)
    {
        foreach (var (index, node) in nodes.Index())
        {
            // The nodes are in depth-first order, so the descendants are the run of deeper nodes
            // that follows, and the direct children are those one level down. For TextAsset's
            // tree, Base counts 2, m_Script 2 and the others 0.
            var children = nodes.Skip(index + 1).TakeWhile(next => next.m_Level > node.m_Level).Count(next => next.m_Level == node.m_Level + 1);
            to.TextToNull(node.m_Type).TextToNull(node.m_Name).Put(-1).Zeros(Format switch { 2 => 16, 3 => 8, _ => 12 });
            to.If(Format != 3, _ => to.Put(node.m_MetaFlag)).Put(children);
        }
    }
}
