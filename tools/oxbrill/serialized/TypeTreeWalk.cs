/*
 * Decodes an object by following the tree's nodes while the reader moves through its bytes.
 * ReadRoot starts at node 0, and ReadValue treats each further node as a primitive, a map, raw
 * bytes, a list or a composite; maps, lists and composites call back into it for their parts. The
 * reader's position, the field limit and the text budget are shared by the whole walk and the
 * limits are not reset, so an instance is meant for one ReadRoot.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Oxbrill;

/// <summary>One walk over an object along its type tree. It builds the values and, if given a text, writes the dump.</summary>
internal sealed class TypeTreeWalk(TypeTree tree, ObjectReader reader, StringBuilder? text)
{
    private readonly List<TypeTreeNode> nodes = tree.m_Nodes;
    private readonly DecodeBudget textBudget = new(reader.byteSize);

    // Fields without bytes cost nothing to read, so their number needs a limit of its own.
    private long fieldsLeft = tree.m_Nodes.Count + 32L * reader.byteSize;

    /// <summary>
    /// Starts with ReadComposite rather than ReadValue, so the root uses up no field and its own
    /// align flag is not applied. A length that differs from byteSize is only logged, and the
    /// fields are still returned.
    /// </summary>
    public OrderedDictionary<string, object> ReadRoot()
    {
        reader.Reset();
        var fields = ReadComposite(0);
        var read = reader.Position - reader.byteStart;
        if (read != reader.byteSize)
            reader.assetsFile.assetsManager.Log.Info($"Error while read type, read {read} bytes but expected {reader.byteSize} bytes");
        return fields;
    }

    private object ReadValue(int index)
    {
        // With 10 nodes and 100 bytes the limit is 10 + 32 * 100, so 3210 values pass and the next
        // one throws.
        if (--fieldsLeft < 0) throw new InvalidDataException("The type tree has more fields than the object can hold.");
        var node = Node(index);
        // Null from ReadPrimitive means that the type name is not a primitive. "map" must be
        // tested before IsArray, because a map also has an Array node below it and its elements
        // need ReadPair. The element of a plain list is the node at index + 3; the two between are
        // passed over, as ReadList reads the count itself.
        var value = ReadPrimitive(node) ?? node.m_Type switch
        {
            "map" => ReadList(index, () => ReadPair(index)),
            "TypelessData" => ReadBytes(node),
            _ when IsArray(index) => ReadList(index, () => ReadValue(Child(index, index + 3))),
            _ => (object)ReadComposite(index),
        };
        if (node.AlignsAfter) reader.AlignStream();
        return value;
    }

    private object? ReadPrimitive(TypeTreeNode node)
    {
        // "char" takes two bytes, read as little-endian whatever the file's byte order.
        object? value = node.m_Type switch
        {
            "SInt8" => reader.ReadSByte(),
            "UInt8" => reader.ReadByte(),
            "char" => (char)BinaryPrimitives.ReadUInt16LittleEndian(reader.ReadBytes(2)),
            "short" or "SInt16" => reader.ReadInt16(),
            "UInt16" or "unsigned short" => reader.ReadUInt16(),
            "int" or "SInt32" => reader.ReadInt32(),
            "UInt32" or "unsigned int" or "Type*" => reader.ReadUInt32(),
            "long long" or "SInt64" => reader.ReadInt64(),
            "UInt64" or "unsigned long long" or "FileSize" => reader.ReadUInt64(),
            "float" => reader.ReadSingle(),
            "double" => reader.ReadDouble(),
            "bool" => reader.ReadBoolean(),
            "string" => reader.ReadAlignedString(),
            _ => null,
        };
        if (value == null || text == null) return value;
        var shown = value is string ? $"\"{value}\"" : Convert.ToString(value, CultureInfo.InvariantCulture);
        Line(node.m_Level, $"{node.m_Type} {node.m_Name} = {shown}");
        return value;
    }

    /// <summary>
    /// The bytes are taken in one go and the nodes below are not visited; the dump shows only their
    /// number.
    /// </summary>
    private byte[] ReadBytes(TypeTreeNode node)
    {
        var bytes = reader.ReadUInt8Array();
        Heading(node);
        Line(node.m_Level, $"int size = {bytes.Length}");
        return bytes;
    }

    /// <summary>
    /// Reads the count, then calls readOne that many times; each call walks the same element nodes
    /// again at a new stream position.
    /// </summary>
    private List<T> ReadList<T>(int index, Func<T> readOne)
    {
        var level = Heading(Node(index));
        var count = reader.ReadCount();
        Line(level + 1, "Array Array");
        Line(level + 1, $"int size = {count}");
        var items = new List<T>();
        while (items.Count < count)
        {
            if (text != null) Line(level + 2, $"[{items.Count}]");
            items.Add(readOne());
        }
        // This is the align flag of the inner Array node; that of the list's own node is applied
        // by ReadValue afterwards.
        if (Node(index + 1).AlignsAfter) reader.AlignStream();
        return items;
    }

    private KeyValuePair<object, object> ReadPair(int map)
    {
        Line(Node(map).m_Level + 2, "pair data");
        // The pair's node is at map + 3, its key at map + 4, and its value right behind the key's
        // subtree, whose length varies. The key must be read first, as it comes first in the
        // stream.
        var key = Child(map, map + 4);
        return new(ReadValue(key), ReadValue(Child(map, SubtreeEnd(key))));
    }

    private OrderedDictionary<string, object> ReadComposite(int index)
    {
        Heading(Node(index));
        var fields = new OrderedDictionary<string, object>();
        var end = SubtreeEnd(index);
        // Steps from sibling to sibling, so nodes below a string or a list are not taken for
        // fields of this one. If a name occurs twice, both values are read and the later one is
        // kept.
        for (var child = index + 1; child < end; child = SubtreeEnd(child)) fields[nodes[child].m_Name] = ReadValue(child);
        return fields;
    }

    private bool IsArray(int index) => index + 1 < nodes.Count && nodes[index + 1].m_Type == "Array";

    private TypeTreeNode Node(int index) => index < nodes.Count ? nodes[index] : throw new InvalidDataException("The type tree ends too early.");

    /// <summary>Checks that a node lies below another, which also bounds the depth of the walk.</summary>
    private int Child(int parent, int index) =>
        Node(index).m_Level > nodes[parent].m_Level ? index : throw new InvalidDataException($"The list {nodes[parent].m_Name} has no element type.");

    /// <summary>
    /// For the levels 0, 1, 2, 2, 1 the subtree of node 1 ends at 4, the first node that is not
    /// deeper; at the end of the list it is nodes.Count.
    /// </summary>
    private int SubtreeEnd(int index)
    {
        var end = index + 1;
        while (end < nodes.Count && nodes[end].m_Level > nodes[index].m_Level) end++;
        return end;
    }

    private int Heading(TypeTreeNode node)
    {
        if (text != null) Line(node.m_Level, $"{node.m_Type} {node.m_Name}");
        return node.m_Level;
    }

    private void Line(int level, string line)
    {
        if (text == null) return;
        // Each indenting tab counts as a character too, so deep nesting uses up the budget as well
        // as long text.
        textBudget.Spend(sizeof(char) * (level + line.Length));
        text.Append('\t', level).Append(line).Append("\r\n");
    }
}
