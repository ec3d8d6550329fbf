using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>A copy of the letters behind them, moved (y up) and blurred by so many units. Unmoved it is a glow.</summary>
public readonly record struct TextShadow(Rgba Color, Vector2 Offset, float Blur);
