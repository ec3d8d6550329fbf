namespace Oxbrill;

/// <summary>A state machine of animations. Only the list of its clips is kept.</summary>
public sealed class AnimatorController : RuntimeAnimatorController
{
    public readonly PPtr<AnimationClip>[] m_AnimationClips;

    public AnimatorController(ObjectReader r) : base(r)
    {
        _ = new ControllerConstant(r.Skip(4));
        r.ReadArray(() => r.Skip(4).ReadAlignedString());
        m_AnimationClips = r.ReadPPtrArray<AnimationClip>();
    }
}
