namespace Corvane3.Loop;

/// <summary>Red, green, blue and opacity. 1 is full; light may go beyond.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1);
