/*
 * Holds the threshold array that BlendTreeNodeConstant reads from version 4.1 on.
 */
namespace Oxbrill;

public sealed record Blend1dDataConstant(float[] m_ChildThresholdArray);
