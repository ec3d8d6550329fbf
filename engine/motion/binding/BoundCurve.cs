namespace Corvane3.Engine.Motion;

/// <summary>A curve and the property that it moves here: its number among all that the player moves.</summary>
internal readonly record struct BoundCurve(Curve Curve, int Property, int Mask);
