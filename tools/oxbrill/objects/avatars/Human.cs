/*
 * Reads the humanoid part of an avatar, from root transform and skeleton to scalar settings and
 * flags, in field order. Handles and colliders are read only before 2018.2 and are empty arrays
 * from then on, not null.
 */
namespace Oxbrill;

public sealed class Human(ObjectReader r)
{
    public readonly @xform m_RootX = new(r);
    public readonly Skeleton m_Skeleton = new(r);
    public readonly SkeletonPose m_SkeletonPose = new(r);
    public readonly Hand m_LeftHand = new(r.ReadInt32Array()), m_RightHand = new(r.ReadInt32Array());
    public readonly Handle[] m_Handles = r.Below(2018, 2) ? r.ReadArray(() => new Handle(new(r), r.ReadUInt32(), r.ReadUInt32())) : [];
    public readonly Collider[] m_ColliderArray = r.Below(2018, 2) ? r.ReadArray(() => new Collider(r)) : [];
    public readonly int[] m_HumanBoneIndex = r.ReadInt32Array();
    public readonly float[] m_HumanBoneMass = r.ReadSingleArray();
    /// <summary>
    /// Ends with the same version as m_ColliderArray, but is stored after the bone masses and so
    /// can't be read beside it.
    /// </summary>
    public readonly int[] m_ColliderIndex = r.Below(2018, 2) ? r.ReadInt32Array() : [];
    public readonly float m_Scale = r.ReadSingle(), m_ArmTwist = r.ReadSingle(), m_ForeArmTwist = r.ReadSingle(), m_UpperLegTwist = r.ReadSingle();
    public readonly float m_LegTwist = r.ReadSingle(), m_ArmStretch = r.ReadSingle(), m_LegStretch = r.ReadSingle(), m_FeetSpacing = r.ReadSingle();
    /// <summary>
    /// Before 5.2 the third flag isn't read, yet Aligned still runs, so the padding is passed after
    /// two flag bytes as after three.
    /// </summary>
    public readonly bool m_HasLeftHand = r.ReadBoolean(), m_HasRightHand = r.ReadBoolean(), m_HasTDoF = r.Aligned(r.From(5, 2) && r.ReadBoolean());
}
