/*
 * Reads an avatar's skeletons, poses and index arrays through field initializers, which run in
 * declaration order, so moving a field would shift the reads after it. Parts that exist only from
 * 4.3 are null or empty before it and consume nothing.
 */
namespace Oxbrill;

public sealed class AvatarConstant(ObjectReader r)
{
    public readonly Skeleton m_AvatarSkeleton = new(r);
    public readonly SkeletonPose m_AvatarSkeletonPose = new(r);
    public readonly SkeletonPose? m_DefaultPose = r.From(4, 3) ? new(r) : null;
    public readonly uint[] m_SkeletonNameIDArray = r.From(4, 3) ? r.ReadUInt32Array() : [];
    public readonly Human m_Human = new(r);
    /// <summary>
    /// The reverse array is stored only from 4.3; in earlier data m_RootMotionBoneIndex directly
    /// follows the forward one.
    /// </summary>
    public readonly int[] m_HumanSkeletonIndexArray = r.ReadInt32Array(), m_HumanSkeletonReverseIndexArray = r.From(4, 3) ? r.ReadInt32Array() : [];
    public readonly int m_RootMotionBoneIndex = r.ReadInt32();
    public readonly @xform m_RootMotionBoneX = new(r);
    public readonly Skeleton? m_RootMotionSkeleton = r.From(4, 3) ? new(r) : null;
    public readonly SkeletonPose? m_RootMotionSkeletonPose = r.From(4, 3) ? new(r) : null;
    public readonly int[] m_RootMotionSkeletonIndexArray = r.From(4, 3) ? r.ReadInt32Array() : [];
}
