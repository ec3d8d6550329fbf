/*
 * Reads keyframes through the given delegate, then the infinity modes; the rotation order is 0
 * before 5.3, which stores none.
 */
namespace Oxbrill;

public sealed class AnimationCurve<T>(ObjectReader r, Func<T> read) where T : struct
{
    public readonly Keyframe<T>[] m_Curve = r.ReadArray(() => new Keyframe<T>(r, read));
    public readonly int m_PreInfinity = r.ReadInt32(), m_PostInfinity = r.ReadInt32();
    public readonly int m_RotationOrder = r.From(5, 3) ? r.ReadInt32() : 0;
}
