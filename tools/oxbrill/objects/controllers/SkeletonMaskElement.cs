/*
 * Pairs a path hash with its weight, in stored order.
 */
namespace Oxbrill;

public sealed record SkeletonMaskElement(uint m_PathHash, float m_Weight);
