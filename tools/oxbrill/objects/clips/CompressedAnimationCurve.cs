/*
 * Reads a rotation curve whose times, values and slopes stay packed until a caller unpacks them.
 */
namespace Oxbrill;

public sealed class CompressedAnimationCurve(ObjectReader r)
{
    public readonly string m_Path = r.ReadAlignedString();
    public readonly PackedIntVector m_Times = new(r);
    /// <summary>
    /// The count precedes the bytes, and Aligned passes their padding so that m_Slopes starts in
    /// the right place.
    /// </summary>
    public readonly PackedQuatVector m_Values = new(r.ReadUInt32(), r.Aligned(r.ReadUInt8Array()));
    public readonly PackedFloatVector m_Slopes = new(r);
    public readonly int m_PreInfinity = r.ReadInt32(), m_PostInfinity = r.ReadInt32();
}
