/*
 * Keeps the content after the name as raw bytes; decoding is left to callers.
 */
namespace Oxbrill;

public sealed class TextAsset : NamedObject
{
    public readonly byte[] m_Script;

    public TextAsset(ObjectReader r) : base(r) => m_Script = r.ReadUInt8Array();
}
