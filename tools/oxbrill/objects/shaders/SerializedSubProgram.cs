/*
 * Reads where a variant lies in the blob, its channels, keywords, tier and program type, then its
 * parameters.
 */
namespace Oxbrill;

/// <summary>One compiled variant of a stage. Older files store its parameters inline, in the same order.</summary>
public sealed class SerializedSubProgram
{
    public readonly uint m_BlobIndex;
    public readonly ParserBindChannels m_Channels;
    public readonly ushort[] m_KeywordIndices = [];
    public readonly sbyte m_ShaderHardwareTier;
    public readonly ShaderGpuProgramType m_GpuProgramType;
    public readonly SerializedProgramParameters m_Parameters;

    public SerializedSubProgram(ObjectReader r)
    {
        (m_BlobIndex, m_Channels) = (r.ReadUInt32(), new(r));
        // From 2019 to 2021.1 two arrays are skipped here and m_KeywordIndices stays empty.
        if (r.From(2019) && r.Below(2021, 2)) r.SkipArray(2).Align().SkipArray(2);
        else m_KeywordIndices = r.ReadUInt16Array();
        if (r.From(2017)) r.Align();
        (m_ShaderHardwareTier, m_GpuProgramType) = (r.ReadSByte(), (ShaderGpuProgramType)r.ReadSByte());
        // The two single bytes before this leave the reader unaligned.
        m_Parameters = new(r.Align());
        // These trailing bytes must be passed, or the next variant in the array starts too early.
        r.SkipIf(r.From(2017, 2), r.From(2021) ? 8 : 4);
    }
}
