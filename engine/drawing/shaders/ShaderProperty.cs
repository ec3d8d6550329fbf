using System.Numerics;

namespace Corvane3.Engine.Drawing;

/// <summary>A value that a material may set, and what holds when it does not. Textures start white.</summary>
public sealed record ShaderProperty(string Name, PropertyKind Kind, Vector4 Default);
