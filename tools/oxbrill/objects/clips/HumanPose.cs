/*
 * Reads a body pose in field order: root, look-at data, goals, left hand before right, then the
 * float array.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class HumanPose(ObjectReader r)
{
    public readonly @xform m_RootX = new(r);
    public readonly Vector3 m_LookAtPosition = r.ReadShortVector();
    public readonly Vector4 m_LookAtWeight = r.ReadVector4();
    public readonly HumanGoal[] m_GoalArray = r.ReadArray(() => new HumanGoal(r));
    public readonly HandPose m_LeftHandPose = new(r), m_RightHandPose = new(r);
    public readonly float[] m_DoFArray = r.ReadSingleArray();
    /// <summary>
    /// ReadShortVector runs once per element; before 5.2 the array is empty and nothing is
    /// consumed.
    /// </summary>
    public readonly Vector3[] m_TDoFArray = r.From(5, 2) ? r.ReadArray(r.ReadShortVector) : [];
}
