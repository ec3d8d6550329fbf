/*
 * Reads a transform, four unsigned integers and four floats. X has both a minimum and a maximum
 * limit, Y and Z only a maximum.
 */
namespace Oxbrill;

public sealed class Collider(ObjectReader r)
{
    public readonly @xform m_X = new(r);
    public readonly uint m_Type = r.ReadUInt32(), m_XMotionType = r.ReadUInt32(), m_YMotionType = r.ReadUInt32(), m_ZMotionType = r.ReadUInt32();
    public readonly float m_MinLimitX = r.ReadSingle(), m_MaxLimitX = r.ReadSingle(), m_MaxLimitY = r.ReadSingle(), m_MaxLimitZ = r.ReadSingle();
}
