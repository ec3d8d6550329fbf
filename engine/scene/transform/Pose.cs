using System.Numerics;

namespace Corvane3.Engine.Scene;

/// <summary>A position, rotation and scale.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
