/*
 * Holds two floats, which ClipMuscleConstant reads start first.
 */
namespace Oxbrill;

public sealed record ValueDelta(float m_Start, float m_Stop);
