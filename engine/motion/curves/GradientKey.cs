/*
 * Pairs a color with the time at which a Gradient reaches it.
 */
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

public readonly record struct GradientKey(float Time, Rgba Color);
