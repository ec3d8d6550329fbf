/*
 * Carries one node from TypeTree, or one built from type, name, level and alignment alone, to
 * TypeTreeWalk.
 */
namespace Oxbrill;

/// <summary>One field of a type tree.</summary>
public sealed class TypeTreeNode(string type, string name, int level, bool align = false)
{
    private const int AlignFlag = 0x4000;

    public string m_Type = type;
    public string m_Name = name;
    public int m_Level = level;
    public int m_MetaFlag = align ? AlignFlag : 0;
    public int m_ByteSize, m_Index, m_TypeFlags, m_Version;
    public uint m_TypeStrOffset, m_NameStrOffset;
    public ulong m_RefTypeHash;

    /// <summary>
    /// Other bits do not matter: 0x4001 aligns, 0x0001 does not.
    /// </summary>
    public bool AlignsAfter => (m_MetaFlag & AlignFlag) != 0;
}
