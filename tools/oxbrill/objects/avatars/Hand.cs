/*
 * Holds one hand's bone indices; Human reads the left array before the right.
 */
namespace Oxbrill;

public sealed record Hand(int[] m_HandBoneIndex);
