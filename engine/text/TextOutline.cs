using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>A line around every letter. Its width is in units.</summary>
public readonly record struct TextOutline(Rgba Color, float Width);
