using System.Numerics;

namespace Oxbrill;

/// <summary>How a joint may turn. Its vectors have three floats from 5.4, and four before.</summary>
public sealed class Axes(ObjectReader r)
{
    public readonly Vector4 m_PreQ = r.ReadVector4(), m_PostQ = r.ReadVector4();
    public readonly float[] m_Sgn = Vector(r);
    public readonly Limit m_Limit = new(Vector(r), Vector(r));
    public readonly float m_Length = r.ReadSingle();
    public readonly uint m_Type = r.ReadUInt32();

    private static float[] Vector(ObjectReader r) => r.ReadSingleArray(r.From(5, 4) ? 3 : 4);
}
