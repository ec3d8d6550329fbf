/*
 * Pairs lower and upper bounds; Axes fills each with three or four floats.
 */
namespace Oxbrill;

public sealed record Limit(float[] m_Min, float[] m_Max);
