/*
 * Reads a local rotation, position and scale, then the links to children and father. Tuple items
 * are evaluated left to right, so their order must stay that of the file, rotation first.
 */
using System.Numerics;

namespace Oxbrill;

public class Transform : Component
{
    public readonly Quaternion m_LocalRotation;
    public readonly Vector3 m_LocalPosition, m_LocalScale;
    public readonly PPtr<Transform>[] m_Children;
    public readonly PPtr<Transform> m_Father;

    public Transform(ObjectReader r) : base(r)
    {
        (m_LocalRotation, m_LocalPosition, m_LocalScale) = (r.ReadQuaternion(), r.ReadVector3(), r.ReadVector3());
        (m_Children, m_Father) = (r.ReadPPtrArray<Transform>(), new(r));
    }
}
