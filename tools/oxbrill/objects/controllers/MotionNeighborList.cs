/*
 * Wraps one inner array of the neighbour lists in Blend2dDataConstant.
 */
namespace Oxbrill;

public sealed record MotionNeighborList(uint[] m_NeighborArray);
