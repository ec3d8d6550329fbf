/*
 * Wraps the hash and weight pairs that LayerConstant reads for a layer.
 */
namespace Oxbrill;

public sealed record SkeletonMask(SkeletonMaskElement[] m_Data);
