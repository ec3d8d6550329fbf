/*
 * Reads a clip in stored order, with fields switched on and off by version: flags, keyframe
 * curves, sample settings, muscle clip and bindings, then events. Nested constructors advance the
 * same reader, so no read may be reordered. Curve lists absent from a version become empty arrays,
 * while absent bounds, muscle clip or bindings stay null.
 */
namespace Oxbrill;

/// <summary>An animation: keyframe curves in the older form, and from version 4 the packed muscle clip with its bindings.</summary>
public sealed class AnimationClip : NamedObject
{
    public readonly AnimationType m_AnimationType;
    public readonly bool m_Legacy, m_Compressed, m_UseHighQualityCurve;
    public readonly QuaternionCurve[] m_RotationCurves;
    public readonly CompressedAnimationCurve[] m_CompressedRotationCurves;
    public readonly Vector3Curve[] m_EulerCurves, m_PositionCurves, m_ScaleCurves;
    public readonly FloatCurve[] m_FloatCurves;
    public readonly PPtrCurve[] m_PPtrCurves;
    public readonly float m_SampleRate;
    public readonly int m_WrapMode;
    public readonly AABB? m_Bounds;
    public readonly uint m_MuscleClipSize;
    public readonly ClipMuscleConstant? m_MuscleClip;
    public readonly AnimationClipBindingConstant? m_ClipBindingConstant;
    public readonly AnimationEvent[] m_Events;

    public AnimationClip(ObjectReader r) : base(r)
    {
        // Outside version 4 nothing is read and the field keeps 0, which is no named
        // AnimationType.
        if (r.Within(4)) m_AnimationType = (AnimationType)r.ReadInt32();
        // Version 5 stores the flag. Version 4 derives it from the type, so Generic gives false,
        // and older clips are legacy without a read.
        m_Legacy = r.From(5) ? r.ReadBoolean() : r.Below(4) || m_AnimationType == AnimationType.Legacy;
        m_Compressed = r.ReadBoolean();
        m_UseHighQualityCurve = r.From(4, 3) && r.ReadBoolean();

        // Passes the padding after the one-byte flags, of which 4.0 has one, 4.3 two and 5.0
        // three.
        m_RotationCurves = r.Align().ReadArray(() => new QuaternionCurve(r));
        m_CompressedRotationCurves = r.ReadArray(() => new CompressedAnimationCurve(r));
        m_EulerCurves = r.From(5, 3) ? r.ReadArray(() => new Vector3Curve(r)) : [];
        m_PositionCurves = r.ReadArray(() => new Vector3Curve(r));
        m_ScaleCurves = r.ReadArray(() => new Vector3Curve(r));
        m_FloatCurves = r.ReadArray(() => new FloatCurve(r));
        m_PPtrCurves = r.From(4, 3) ? r.ReadArray(() => new PPtrCurve(r)) : [];

        (m_SampleRate, m_WrapMode) = (r.ReadSingle(), r.ReadInt32());
        if (r.From(3, 4)) m_Bounds = new(r);
        if (r.From(4)) (m_MuscleClipSize, m_MuscleClip) = (r.ReadUInt32(), new(r));
        // Versions 4.0 to 4.2 have a muscle clip but no bindings;
        // Clip.ConvertValueArrayToGenericBinding can build them from its values.
        if (r.From(4, 3)) m_ClipBindingConstant = new(r);
        if (r.From(2018, 3)) r.Skip(2).Align();
        m_Events = r.ReadArray(() => new AnimationEvent(r));
        if (r.From(2017)) r.Align();
    }
}
