using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>What a painted panel looks like. Lengths are units; the cuts go round from the upper left corner.</summary>
internal readonly record struct ShapeStyle(
    float UpperLeft, float UpperRight, float LowerRight, float LowerLeft, bool IsRound,
    Rgba Top, Rgba Bottom, Rgba Line, float LineWidth, Rgba Shadow, float ShadowBlur);
