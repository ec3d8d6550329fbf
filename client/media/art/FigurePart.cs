using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>One outline of a figure. A line is too thin for light and shade.</summary>
internal readonly record struct FigurePart(SKPath Outline, Ink Ink, bool IsLine);
