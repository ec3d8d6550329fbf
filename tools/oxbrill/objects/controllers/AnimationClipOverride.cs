/*
 * Pairs a clip with its replacement; AnimatorOverrideController reads the original first.
 */
namespace Oxbrill;

public sealed record AnimationClipOverride(PPtr<AnimationClip> m_OriginalClip, PPtr<AnimationClip> m_OverrideClip);
