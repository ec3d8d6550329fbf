/*
 * Reads a pose as an array of transforms, each by xform's constructor.
 */
namespace Oxbrill;

public sealed class SkeletonPose(ObjectReader r)
{
    public readonly @xform[] m_X = r.ReadArray(() => new @xform(r));
}
