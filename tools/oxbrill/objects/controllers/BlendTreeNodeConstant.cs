/*
 * Reads one node of a blend tree in declaration order, which is the order of the bytes. Version
 * checks decide which fields are stored; an absent one moves the reader nowhere and becomes 0,
 * false, null or empty.
 */
namespace Oxbrill;

public sealed class BlendTreeNodeConstant(ObjectReader r)
{
    public readonly uint m_BlendType = r.From(4, 1) ? r.ReadUInt32() : 0, m_BlendEventID = r.ReadUInt32();
    public readonly uint m_BlendEventYID = r.From(4, 1) ? r.ReadUInt32() : 0;
    public readonly uint[] m_ChildIndices = r.ReadUInt32Array();
    /// <summary>
    /// From 4.1 on the thresholds are in m_Blend1dData instead.
    /// </summary>
    public readonly float[] m_ChildThresholdArray = r.Below(4, 1) ? r.ReadSingleArray() : [];
    public readonly Blend1dDataConstant? m_Blend1dData = r.From(4, 1) ? new(r.ReadSingleArray()) : null;
    public readonly Blend2dDataConstant? m_Blend2dData = r.From(4, 1) ? new(r) : null;
    public readonly BlendDirectDataConstant? m_BlendDirectData = r.From(5) ? new(r.ReadUInt32Array(), r.Aligned(r.ReadBoolean())) : null;
    /// <summary>
    /// Only 4.5 stores m_ClipIndex; versions on either side go straight on to the duration.
    /// </summary>
    public readonly uint m_ClipID = r.ReadUInt32(), m_ClipIndex = r.Within(4, 5) ? r.ReadUInt32() : 0;
    public readonly float m_Duration = r.ReadSingle(), m_CycleOffset = r.From(4, 1, 3) ? r.ReadSingle() : 0;
    public readonly bool m_Mirror = r.From(4, 1, 3) && r.Aligned(r.ReadBoolean());
}
