/*
 * Reads one array per kind of value. Fields that a version does not store keep their empty arrays,
 * so callers never meet null.
 */
using System.Numerics;

namespace Oxbrill;

/// <summary>The default values of a controller's parameters.</summary>
public sealed class ValueArray
{
    public readonly bool[] m_BoolValues = [];
    public readonly int[] m_IntValues = [];
    public readonly float[] m_FloatValues = [];
    public readonly Vector4[] m_VectorValues = [], m_QuaternionValues = [];
    public readonly Vector3[] m_PositionValues = [], m_ScaleValues = [];

    public ValueArray(ObjectReader r)
    {
        // Below 5.5 these three arrays come before the vectors. The booleans take a byte each, so
        // alignment is needed before the integers.
        if (r.Below(5, 5)) (m_BoolValues, m_IntValues, m_FloatValues) = (r.Aligned(r.ReadBooleanArray()), r.ReadInt32Array(), r.ReadSingleArray());
        // Below 4.3 there is a single vector array; later, positions, quaternions and scales are
        // stored apart.
        if (r.Below(4, 3)) m_VectorValues = r.ReadVector4Array();
        else (m_PositionValues, m_QuaternionValues, m_ScaleValues) = (r.ReadArray(r.ReadShortVector), r.ReadVector4Array(), r.ReadArray(r.ReadShortVector));
        // The same three arrays, now after the vectors and in reverse order; this runs exactly
        // when the first line did not.
        if (r.From(5, 5)) (m_FloatValues, m_IntValues, m_BoolValues) = (r.ReadSingleArray(), r.ReadInt32Array(), r.Aligned(r.ReadBooleanArray()));
    }
}
