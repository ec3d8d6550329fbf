/*
 * Reads one of two layouts, split at 5.5, and leaves the fields of the other empty, zero or null.
 * In the newer one, the three tables tell for each platform where its pieces lie in compressedBlob
 * and how long they are packed and unpacked.
 */
namespace Oxbrill;

/// <summary>A shader as source text (before 5.5) or in parsed form. Its compiled programs stay packed.</summary>
public sealed class Shader : NamedObject
{
    public readonly byte[] m_Script = [];
    public readonly uint decompressedSize;
    public readonly byte[] m_SubProgramBlob = [];
    public readonly SerializedShader? m_ParsedForm;
    public readonly ShaderCompilerPlatform[] platforms = [];
    /// <summary>
    /// The first index is the position in platforms.
    /// </summary>
    public readonly uint[][] offsets = [], compressedLengths = [], decompressedLengths = [];
    public readonly byte[] compressedBlob = [];

    public Shader(ObjectReader r) : base(r)
    {
        if (r.Below(5, 5))
        {
            (m_Script, _) = (r.Aligned(r.ReadUInt8Array()), r.ReadAlignedString());
            if (r.From(5, 3)) (decompressedSize, m_SubProgramBlob) = (r.ReadUInt32(), r.ReadUInt8Array());
            return;
        }
        m_ParsedForm = new(r);
        platforms = r.ReadArray(() => (ShaderCompilerPlatform)r.ReadInt32());
        (offsets, compressedLengths, decompressedLengths) = (ByPlatform(), ByPlatform(), ByPlatform());
        compressedBlob = r.Aligned(r.ReadUInt8Array());
        r.ReadPPtrArray<Shader>();
        if (r.From(2018)) r.ReadNamed(() => new PPtr<Texture>(r));
        r.Skip(1).Align();

        // Before 2019.3 a platform has a single number, read as an array of one, so both layouts
        // give the same shape: 0 and 500 become [[0], [500]].
        uint[][] ByPlatform() => r.From(2019, 3) ? r.ReadUInt32ArrayArray() : r.ReadArray(() => r.ReadUInt32Array(1));
    }
}
