using System.Numerics;

namespace Corvane3.Engine.Meshes;

/// <summary>An upright box: its middle, and how far it reaches from there.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Reach)
{
    public Vector3 Min => Center - Reach;

    public Vector3 Max => Center + Reach;

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        var (low, high) = (points[0], points[0]);
        foreach (var point in points) (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        return new((low + high) / 2, (high - low) / 2);
    }

    /// <summary>The upright box around this one in another space.</summary>
    public Bounds In(in Matrix4x4 space)
    {
        var x = Vector3.Abs(new Vector3(space.M11, space.M12, space.M13)) * Reach.X;
        var y = Vector3.Abs(new Vector3(space.M21, space.M22, space.M23)) * Reach.Y;
        var z = Vector3.Abs(new Vector3(space.M31, space.M32, space.M33)) * Reach.Z;
        return new(Vector3.Transform(Center, space), x + y + z);
    }

    public Bounds Union(Bounds other)
    {
        var (low, high) = (Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
        return new((low + high) / 2, (high - low) / 2);
    }
}
