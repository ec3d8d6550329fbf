/*
 * Holds the three numbers that describe one UAV parameter.
 */
namespace Oxbrill;

public sealed record UAVParameter(int m_NameIndex, int m_Index, int m_OriginalIndex);
