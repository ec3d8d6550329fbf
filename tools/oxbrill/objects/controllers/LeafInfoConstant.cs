/*
 * Holds an array and an offset that StateConstant reads below 5.2.
 */
namespace Oxbrill;

public sealed record LeafInfoConstant(uint[] m_IDArray, uint m_IndexOffset);
