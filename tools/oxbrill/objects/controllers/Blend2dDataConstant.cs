/*
 * Reads the data of a two-dimensional blend. The initialisers run from top to bottom, so their
 * order is the order of the bytes.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class Blend2dDataConstant(ObjectReader r)
{
    public readonly Vector2[] m_ChildPositionArray = r.ReadVector2Array();
    public readonly float[] m_ChildMagnitudeArray = r.ReadSingleArray();
    public readonly Vector2[] m_ChildPairVectorArray = r.ReadVector2Array();
    public readonly float[] m_ChildPairAvgMagInvArray = r.ReadSingleArray();
    /// <summary>
    /// Each element is an array of its own, wrapped in a record.
    /// </summary>
    public readonly MotionNeighborList[] m_ChildNeighborListArray = r.ReadArray(() => new MotionNeighborList(r.ReadUInt32Array()));
}
