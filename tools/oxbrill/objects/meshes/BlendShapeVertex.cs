/*
 * Reads one record of three vectors and an index, in declaration order.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class BlendShapeVertex(ObjectReader r)
{
    public readonly Vector3 vertex = r.ReadVector3(), normal = r.ReadVector3(), tangent = r.ReadVector3();
    public readonly uint index = r.ReadUInt32();
}
