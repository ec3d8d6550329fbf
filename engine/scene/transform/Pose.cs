using System.Numerics;

namespace Corvane3.Engine.Scene;

/// <summary>Where something is, how it is turned and how large it is.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
