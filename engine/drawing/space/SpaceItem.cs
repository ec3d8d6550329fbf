using System.Numerics;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Drawing;

/// <summary>One part of a mesh in the world.</summary>
/// <param name="Picture">Null for plain white.</param>
/// <param name="Tint">Values above 1 shine.</param>
/// <param name="UvRect">Scale and offset of the picture.</param>
/// <param name="Overrides">What differs from the material here; none in most cases, so that things alike are drawn at once.</param>
public readonly record struct SpaceItem(
    Mesh Mesh, int Part, Material Material, Texture? Picture, Matrix4x4 World, Vector4 Tint, Vector4 UvRect,
    MaterialValues? Overrides, bool CastsShadow);
