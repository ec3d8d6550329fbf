using System.Numerics;

namespace Corvane3.Engine.Drawing;

/// <summary>A light as shaders use it.</summary>
/// <param name="Position">Where a lamp stands, or the way from which a sun shines.</param>
/// <param name="Color">Multiplied with its strength.</param>
/// <param name="Range">Where a lamp has lost most of its light.</param>
public readonly record struct SpaceLight(LightKind Kind, Vector3 Position, Vector3 Color, float Range, bool CastsShadows);
