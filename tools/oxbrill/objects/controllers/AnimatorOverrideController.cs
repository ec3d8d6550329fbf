/*
 * Reads the base controller's reference, then the clip pairs. The reference is typed as
 * RuntimeAnimatorController, so the base may itself be an override controller.
 */
namespace Oxbrill;

/// <summary>Another controller with some of its clips swapped.</summary>
public sealed class AnimatorOverrideController : RuntimeAnimatorController
{
    public readonly PPtr<RuntimeAnimatorController> m_Controller;
    public readonly AnimationClipOverride[] m_Clips;

    public AnimatorOverrideController(ObjectReader r) : base(r) =>
        (m_Controller, m_Clips) = (new(r), r.ReadArray(() => new AnimationClipOverride(new(r), new(r))));
}
