/*
 * Loads a type tree into one flat list of nodes, from either of two stored forms. The nested form
 * is read recursively, each node followed by its children; the blob form has fixed-size records
 * first and their texts behind them. Both leave the same pre-order list with levels, which
 * TypeTreeWalk relies on to find subtrees.
 */
using System.Globalization;

namespace Oxbrill;

/// <summary>The layout of a class, as its fields in pre-order: a node's subtree is the run of deeper nodes behind it.</summary>
public sealed class TypeTree
{
    private const int MaxLevel = byte.MaxValue;
    private const uint CommonStringFlag = 0x80000000;

    public readonly List<TypeTreeNode> m_Nodes = [];

    public byte[] m_StringBuffer { get; private set; } = [];

    public static TypeTree Read(FileReader reader, int format)
    {
        var tree = new TypeTree();
        // Format 10 and those from 12 on use the blob; 11 is nested, like the formats before 10.
        if (format is >= 12 or 10) tree.TypeTreeBlobRead(reader, format);
        else tree.ReadTypeTree(reader, format, level: 0);
        return tree;
    }

    private void TypeTreeBlobRead(FileReader r, int format)
    {
        int count = r.ReadCount(), bufferSize = r.ReadCount();
        // The initializers run in the order written, which is the order in the stream. Type and
        // name stay empty for now, since their texts follow the last node.
        m_Nodes.AddRange(r.ReadArray(() => new TypeTreeNode("", "", 0)
        {
            m_Version = r.ReadUInt16(),
            m_Level = r.ReadByte(),
            m_TypeFlags = r.ReadByte(),
            m_TypeStrOffset = r.ReadUInt32(),
            m_NameStrOffset = r.ReadUInt32(),
            m_ByteSize = r.ReadInt32(),
            m_Index = r.ReadInt32(),
            m_MetaFlag = r.ReadInt32(),
            m_RefTypeHash = format >= 19 ? r.ReadUInt64() : 0,
        }, count));
        m_StringBuffer = r.ReadBytes(bufferSize);

        using var strings = new EndianBinaryReader(new MemoryStream(m_StringBuffer), r.Endian);
        foreach (var node in m_Nodes)
        {
            (node.m_Type, node.m_Name) = (TextAt(strings, node.m_TypeStrOffset), TextAt(strings, node.m_NameStrOffset));
            r.Budget.Spend(sizeof(char) * (node.m_Type.Length + node.m_Name.Length)); // every node may point at the same long text
        }
    }

    private static string TextAt(EndianBinaryReader strings, uint offset)
    {
        // With the top bit set, the rest is a key to the common strings: 0x80000005 looks up 5 and
        // gives the text "5" if that key is missing. Without it, the offset is a position in
        // m_StringBuffer.
        var key = offset & ~CommonStringFlag;
        if (key != offset) return CommonString.StringBuffer.GetValueOrDefault(key) ?? key.ToString(CultureInfo.InvariantCulture);
        strings.Position = offset;
        return strings.ReadStringToNull();
    }

    private void ReadTypeTree(EndianBinaryReader r, int format, int level)
    {
        if (level > MaxLevel) throw new InvalidDataException("A type tree is nested too deeply.");
        // Format 2 has four extra bytes before the index; format 3 has neither index nor meta
        // flag.
        m_Nodes.Add(new TypeTreeNode(r.ReadStringToNull(), r.ReadStringToNull(), level)
        {
            m_ByteSize = r.ReadInt32(),
            m_Index = format == 3 ? 0 : r.Skip(format == 2 ? 4 : 0).ReadInt32(),
            m_TypeFlags = r.ReadInt32(),
            m_Version = r.ReadInt32(),
            m_MetaFlag = format == 3 ? 0 : r.ReadInt32(),
        });
        // The node was added before its children, which yields the pre-order.
        for (var children = r.ReadCount(); children > 0; children--) ReadTypeTree(r, format, level + 1);
    }
}
