namespace Oxbrill;

public readonly record struct Color(float R, float G, float B, float A);
