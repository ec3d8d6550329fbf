/*
 * Reads the passes of a subshader, then its tags and LOD number.
 */
namespace Oxbrill;

public sealed class SerializedSubShader(ObjectReader r)
{
    public readonly SerializedPass[] m_Passes = r.ReadArray(() => new SerializedPass(r));
    public readonly SerializedTagMap m_Tags = new(r);
    public readonly int m_LOD = r.ReadInt32();
}
