/*
 * Carries two values that BlendTreeNodeConstant reads in this order from version 5 on.
 */
namespace Oxbrill;

public sealed record BlendDirectDataConstant(uint[] m_ChildBlendEventIDArray, bool m_NormalizedBlendValues);
