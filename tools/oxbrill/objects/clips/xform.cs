/*
 * Field order is read order; the two vectors use ReadShortVector, the rotation between them
 * ReadQuaternion.
 */
using System.Numerics;

namespace Oxbrill;

/// <summary>Translation, rotation and scale.</summary>
public sealed class @xform(ObjectReader r)
{
    public readonly Vector3 t = r.ReadShortVector();
    public readonly Quaternion q = r.ReadQuaternion();
    public readonly Vector3 s = r.ReadShortVector();
}
