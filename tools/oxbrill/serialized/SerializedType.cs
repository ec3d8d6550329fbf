/*
 * Reads one type entry of a SerializedFile. Its fields depend on the format, on whether type trees
 * are stored and on whether it is a reference type. Objects share the entries of m_Types, so a
 * change to one shows in all its objects.
 */
namespace Oxbrill;

/// <summary>A class that objects of a serialized file have.</summary>
public sealed class SerializedType
{
    public readonly int classID;
    public readonly bool m_IsStrippedType;
    public readonly byte[]? m_ScriptID, m_OldTypeHash;
    public readonly TypeTree? m_Type;
    public readonly int[] m_TypeDependencies = [];
    public readonly string? m_KlassName, m_NameSpace, m_AsmName;
    /// <summary>
    /// Stored here only from format 17 on; in formats 11 to 16 SerializedFile sets it while reading
    /// the objects.
    /// </summary>
    public short m_ScriptTypeIndex = -1;

    public SerializedType(FileReader r, int format, bool hasTypeTree, bool isRefType)
    {
        classID = r.ReadInt32();
        m_IsStrippedType = format >= 16 && r.ReadBoolean();
        if (format >= 17) m_ScriptTypeIndex = r.ReadInt16();
        if (format >= 13)
        {
            var isScript = format < 16 ? classID < 0 : classID == (int)ClassIDType.MonoBehaviour;
            // The script id stands before the hash, so a wrong choice here would shift the reads
            // that follow.
            if (isScript || (isRefType && m_ScriptTypeIndex >= 0)) m_ScriptID = r.ReadBytes(16);
            m_OldTypeHash = r.ReadBytes(16);
        }
        // Without a type tree the entry ends here, so the names stay null and the dependencies
        // empty even from format 21 on.
        if (!hasTypeTree) return;

        m_Type = TypeTree.Read(r, format);
        if (format < 21) return;
        if (isRefType) (m_KlassName, m_NameSpace, m_AsmName) = (r.ReadStringToNull(), r.ReadStringToNull(), r.ReadStringToNull());
        else m_TypeDependencies = r.ReadInt32Array();
    }
}
