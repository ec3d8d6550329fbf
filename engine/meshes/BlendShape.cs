using System.Numerics;

namespace Corvane3.Engine.Meshes;

/// <summary>Another form of a mesh: how far each corner moves and its normal turns when the shape holds fully.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves, Vector3[] Turns);
