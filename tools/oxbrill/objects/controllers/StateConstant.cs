/*
 * Reads one state with its transitions and blend trees. Everything is read by initialisers in
 * declaration order, so moving a field, or changing a version check, shifts all that is read after
 * it.
 */
namespace Oxbrill;

public sealed class StateConstant(ObjectReader r)
{
    public readonly TransitionConstant[] m_TransitionConstantArray = r.ReadArray(() => new TransitionConstant(r));
    public readonly int[] m_BlendTreeConstantIndexArray = r.ReadInt32Array();
    /// <summary>
    /// From 5.2 on nothing is stored here, and the blend trees follow the index array directly.
    /// </summary>
    public readonly LeafInfoConstant[] m_LeafInfoArray = r.Below(5, 2) ? r.ReadArray(() => new LeafInfoConstant(r.ReadUInt32Array(), r.ReadUInt32())) : [];
    public readonly BlendTreeConstant[] m_BlendTreeConstantArray = r.ReadArray(() => new BlendTreeConstant(r));
    public readonly uint m_NameID = r.ReadUInt32(), m_PathID = r.From(4, 3) ? r.ReadUInt32() : 0, m_FullPathID = r.From(5) ? r.ReadUInt32() : 0;
    public readonly uint m_TagID = r.ReadUInt32();
    public readonly uint m_SpeedParamID = ParameterId(r), m_MirrorParamID = ParameterId(r), m_CycleOffsetParamID = ParameterId(r);
    /// <summary>
    /// From 2017.2 on, four bytes before the speed are passed over.
    /// </summary>
    public readonly float m_Speed = r.SkipIf(r.From(2017, 2), 4).ReadSingle(), m_CycleOffset = r.From(4, 1) ? r.ReadSingle() : 0;
    public readonly bool m_IKOnFeet = r.ReadBoolean(), m_WriteDefaultValues = r.From(5) && r.ReadBoolean(), m_Loop = r.ReadBoolean();
    /// <summary>
    /// Alignment waits for the last boolean: two bytes come before it below 4.1, three from 4.1,
    /// four from version 5.
    /// </summary>
    public readonly bool m_Mirror = r.Aligned(r.From(4, 1) && r.ReadBoolean());

    private static uint ParameterId(ObjectReader r) => r.From(5, 1) ? r.ReadUInt32() : 0;
}
