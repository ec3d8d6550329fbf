using System.Numerics;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>Lets the pointer meet its node in space: an upright box in the node's own space.</summary>
public sealed class HitBox : Component
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>How far along the ray the box is met. Null if it is missed.</summary>
    public float? Meet(Ray ray)
    {
        if (!Matrix4x4.Invert(Transform.World, out var back)) return null;
        var (from, way) = (Vector3.Transform(ray.From, back), Vector3.TransformNormal(ray.Way, back));
        var (near, far) = (0f, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var (low, high) = (Center[axis] - MathF.Abs(Size[axis]) / 2, Center[axis] + MathF.Abs(Size[axis]) / 2);
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (from[axis] < low || from[axis] > high) return null;
                continue;
            }
            var (a, b) = ((low - from[axis]) / way[axis], (high - from[axis]) / way[axis]);
            (near, far) = (MathF.Max(near, MathF.Min(a, b)), MathF.Min(far, MathF.Max(a, b)));
            if (near > far) return null;
        }
        return near; // the way was carried over unscaled, so distances are those of the world
    }

    internal Bounds Bounds => new Bounds(Center, Vector3.Abs(Size) / 2).In(Transform.World);

    protected override void OnEnabled() => Node.Tree!.Space.Boxes.Add(this);

    protected override void OnDisabled() => Node.Tree?.Space.Boxes.Remove(this);
}
