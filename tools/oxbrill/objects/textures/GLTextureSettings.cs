/*
 * Reads filter and wrap settings. From 2017 three wrap modes are stored, and the first is kept.
 */
namespace Oxbrill;

public sealed class GLTextureSettings(ObjectReader r)
{
    public readonly int m_FilterMode = r.ReadInt32(), m_Aniso = r.ReadInt32();
    public readonly float m_MipBias = r.ReadSingle();
    public readonly int m_WrapMode = r.ReadInt32Array(r.From(2017) ? 3 : 1)[0];
}
