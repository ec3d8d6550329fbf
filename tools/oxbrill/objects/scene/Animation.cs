namespace Oxbrill;

/// <summary>The older component that plays clips without a controller.</summary>
public sealed class Animation : Behaviour
{
    public readonly PPtr<AnimationClip>[] m_Animations;

    public Animation(ObjectReader r) : base(r) => m_Animations = r.SkipPPtrs(1).ReadPPtrArray<AnimationClip>();
}
