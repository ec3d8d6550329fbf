/*
 * Reads a muscle clip in stored order: poses and transforms, average speed, the curves in m_Clip,
 * timing, value arrays and loop flags. The initializers run from top to bottom on one reader, so
 * the field order is the file layout. Transforms absent from a version are null, and absent flags
 * false, with nothing consumed.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class ClipMuscleConstant(ObjectReader r)
{
    public readonly HumanPose m_DeltaPose = new(r);
    public readonly @xform m_StartX = new(r);
    public readonly @xform? m_StopX = r.From(5, 5) ? new(r) : null;
    public readonly @xform m_LeftFootStartX = new(r), m_RightFootStartX = new(r);
    public readonly @xform? m_MotionStartX = r.Below(5) ? new(r) : null, m_MotionStopX = r.Below(5) ? new(r) : null;
    public readonly Vector3 m_AverageSpeed = r.ReadShortVector();
    public readonly Clip m_Clip = new(r);
    public readonly float m_StartTime = r.ReadSingle(), m_StopTime = r.ReadSingle(), m_OrientationOffsetY = r.ReadSingle();
    public readonly float m_Level = r.ReadSingle(), m_CycleOffset = r.ReadSingle(), m_AverageAngularSpeed = r.ReadSingle();
    public readonly int[] m_IndexArray = r.ReadInt32Array();
    /// <summary>
    /// Before 4.3 another array of 4-byte elements comes first; SkipArray passes it and returns the
    /// reader for the chained call.
    /// </summary>
    public readonly ValueDelta[] m_ValueArrayDelta = (r.Below(4, 3) ? r.SkipArray(4) : r).ReadArray(() => new ValueDelta(r.ReadSingle(), r.ReadSingle()));
    public readonly float[] m_ValueArrayReferencePose = r.From(5, 3) ? r.ReadSingleArray() : [];
    public readonly bool m_Mirror = r.ReadBoolean(), m_LoopTime = r.From(4, 3) && r.ReadBoolean();
    public readonly bool m_LoopBlend = r.ReadBoolean(), m_LoopBlendOrientation = r.ReadBoolean();
    public readonly bool m_LoopBlendPositionY = r.ReadBoolean(), m_LoopBlendPositionXZ = r.ReadBoolean();
    public readonly bool m_StartAtOrigin = r.From(5, 5) && r.ReadBoolean();
    public readonly bool m_KeepOriginalOrientation = r.ReadBoolean(), m_KeepOriginalPositionY = r.ReadBoolean(), m_KeepOriginalPositionXZ = r.ReadBoolean();
    /// <summary>
    /// Alignment waits for the last flag byte, which is the ninth before 4.3, the tenth from 4.3
    /// and the eleventh from 5.5.
    /// </summary>
    public readonly bool m_HeightFromFeet = r.Aligned(r.ReadBoolean());
}
