using System.Numerics;

namespace Corvane3.Engine.Meshes;

/// <summary>The up to four bones that hold a corner, and how strongly each does. The shares add up to 1.</summary>
public readonly record struct BoneWeights(int First, int Second, int Third, int Fourth, Vector4 Shares);
