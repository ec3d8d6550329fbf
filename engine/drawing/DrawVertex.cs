using System.Numerics;

namespace Corvane3.Engine.Drawing;

/// <summary>A corner of something flat, in the space of the graphic that drew it.</summary>
/// <param name="Position">The position in units of that space.</param>
/// <param name="Uv">The point of the picture, in fractions from its lower left corner.</param>
/// <param name="Place">The point of the whole graphic, in fractions: materials that run across it use this.</param>
/// <param name="Color">Bytes R, G, B, A from the lowest on, alpha not multiplied in.</param>
public readonly record struct DrawVertex(Vector2 Position, Vector2 Uv, Vector2 Place, uint Color);
