/*
 * Reads one layer; initialisers and constructor arguments run in written order, which is the order
 * of the bytes.
 */
namespace Oxbrill;

public sealed class LayerConstant(ObjectReader r)
{
    public readonly uint m_StateMachineIndex = r.ReadUInt32(), m_StateMachineMotionSetIndex = r.ReadUInt32();
    public readonly HumanPoseMask m_BodyMask = new(r.ReadUInt32(), r.ReadUInt32(), r.From(5, 2) ? r.ReadUInt32() : 0);
    public readonly SkeletonMask m_SkeletonMask = new(r.ReadArray(() => new SkeletonMaskElement(r.ReadUInt32(), r.ReadSingle())));
    public readonly uint m_Binding = r.ReadUInt32();
    public readonly int m_LayerBlendingMode = r.ReadInt32();
    public readonly float m_DefaultWeight = r.From(4, 2) ? r.ReadSingle() : 0;
    /// <summary>
    /// The booleans lie side by side, so padding is passed only after the second, even below 4.2,
    /// where the second is not stored.
    /// </summary>
    public readonly bool m_IKPass = r.ReadBoolean(), m_SyncedLayerAffectsTiming = r.Aligned(r.From(4, 2) && r.ReadBoolean());
}
