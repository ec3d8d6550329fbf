/*
 * Reads a reference from an object's bytes as a file id and a path id, and resolves it only when
 * asked. TryGet finds the file first, through the owner's m_Externals for ids above 0, then looks
 * the path id up in that file's ObjectsDic, so the target must have been added there before. Set
 * points the reference at another object and may append to m_Externals.
 */
using System.Diagnostics.CodeAnalysis;

namespace Oxbrill;

/// <summary>A reference to an object in the same file or in another loaded one.</summary>
public sealed class PPtr<T>(ObjectReader reader) where T : Object
{
    private readonly SerializedFile assetsFile = reader.assetsFile;

    /// <summary>0 for the same file, n for its n-th external file, negative for none.</summary>
    public int m_FileID { get; private set; } = reader.ReadInt32();

    /// <summary>
    /// Initializers run in source order, so this must stay below m_FileID, whose four bytes come
    /// first in the stream.
    /// </summary>
    public long m_PathID { get; private set; } = reader.m_Version < SerializedFileFormatVersion.Unknown_14 ? reader.ReadInt32() : reader.ReadInt64();

    public bool IsNull => m_PathID == 0 || m_FileID < 0;

    public bool TryGetAssetsFile([NotNullWhen(true)] out SerializedFile? file)
    {
        file = m_FileID == 0 ? assetsFile
            : m_FileID > 0 && m_FileID <= assetsFile.m_Externals.Count ? assetsFile.assetsManager.FindFile(assetsFile.m_Externals[m_FileID - 1].fileName)
            : null;
        return file != null;
    }

    public bool TryGet([NotNullWhen(true)] out T? result)
    {
        // An object of another class fails the cast and gives null, just like a missing one.
        result = TryGetAssetsFile(out var file) ? file.ObjectsDic.GetValueOrDefault(m_PathID) as T : null;
        return result != null;
    }

    public void Set(T target)
    {
        m_FileID = FileId(target.assetsFile.fileName);
        m_PathID = target.m_PathID;
    }

    private int FileId(string name)
    {
        if (name.Equals(assetsFile.fileName, StringComparison.OrdinalIgnoreCase)) return 0;
        var externals = assetsFile.m_Externals;
        var index = externals.FindIndex(external => name.Equals(external.fileName, StringComparison.OrdinalIgnoreCase));
        // Index 0 is id 1, which matches the - 1 in TryGetAssetsFile.
        if (index >= 0) return index + 1;
        externals.Add(new FileIdentifier(Guid.Empty, 0, name));
        return externals.Count;
    }
}
