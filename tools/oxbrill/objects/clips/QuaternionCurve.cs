/*
 * Reads quaternion keyframes, then the path that they apply to.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class QuaternionCurve(ObjectReader r)
{
    public readonly AnimationCurve<Quaternion> curve = new(r, r.ReadQuaternion);
    public readonly string path = r.ReadAlignedString();
}
