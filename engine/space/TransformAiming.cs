using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>Places that turn towards something.</summary>
public static class TransformAiming
{
    /// <summary>Turns the z axis to a point of the world, with y as far up as that allows.</summary>
    public static void LookAt(this Transform place, Vector3 point)
    {
        var way = point - place.WorldPosition;
        if (way.LengthSquared() > 1e-10f) place.WorldRotation = Along(way);
    }

    /// <summary>The rotation that turns the z axis into a way.</summary>
    public static Quaternion Along(Vector3 way)
    {
        way = Vector3.Normalize(way);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Asin(Math.Clamp(way.Y, -1, 1)), 0);
    }
}
