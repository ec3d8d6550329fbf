/*
 * Reads vector keyframes, then the path; AnimationClip uses it for Euler, position and scale
 * curves.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class Vector3Curve(ObjectReader r)
{
    public readonly AnimationCurve<Vector3> curve = new(r, r.ReadVector3);
    public readonly string path = r.ReadAlignedString();
}
