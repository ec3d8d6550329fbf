using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>A value at a time, and how the curve comes to it from the key before. Two keys at one time make a step.</summary>
public readonly record struct CurveKey(float Time, float Value, Ease Ease = Ease.Linear);
