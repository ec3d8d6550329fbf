/*
 * Reads a texture reference, then the scale and offset applied to it.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class UnityTexEnv(ObjectReader r)
{
    public readonly PPtr<Texture> m_Texture = new(r);
    public readonly Vector2 m_Scale = r.ReadVector2(), m_Offset = r.ReadVector2();
}
