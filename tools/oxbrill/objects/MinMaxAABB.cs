/*
 * Reads a box as its two corners, the minimum before the maximum.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class MinMaxAABB(ObjectReader r)
{
    public readonly Vector3 m_Min = r.ReadVector3(), m_Max = r.ReadVector3();
}
