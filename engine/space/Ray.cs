using System.Numerics;

namespace Corvane3.Engine.Space;

/// <summary>A straight way from a point on. The way is one unit long.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;

    /// <summary>Where the ray meets a plane, from whichever side. Null if it runs along it or away from it.</summary>
    public Vector3? Meet(Vector3 onPlane, Vector3 normal)
    {
        var toward = Vector3.Dot(Way, normal);
        if (MathF.Abs(toward) < 1e-6f) return null;
        var distance = Vector3.Dot(onPlane - From, normal) / toward;
        return distance >= 0 ? At(distance) : null;
    }
}
