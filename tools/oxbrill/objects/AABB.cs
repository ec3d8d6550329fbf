/*
 * Reads a box as centre, then extent; field order is read order.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class AABB(ObjectReader r)
{
    public readonly Vector3 m_Center = r.ReadVector3(), m_Extent = r.ReadVector3();
}
