/*
 * Reads pairs of signed bytes, then aligns before the 32-bit source map.
 */
namespace Oxbrill;

public sealed class ParserBindChannels(ObjectReader r)
{
    public readonly ShaderBindChannel[] m_Channels = r.ReadArray(() => new ShaderBindChannel(r.ReadSByte(), r.ReadSByte()));
    public readonly uint m_SourceMap = r.Align().ReadUInt32();
}
