using System.Numerics;

namespace Corvane3.Engine.Scene;

/// <summary>Rotations as three angles in degrees, turned about z first, then x, then y.</summary>
public static class Euler
{
    private const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    /// <summary>Each angle from 0 up to 360.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        var sinX = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sinX) > 0.9999f) // looking straight up or down, y and z turn the same way
            return Round(MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0);
        return Round(
            MathF.Asin(sinX),
            MathF.Atan2(2 * (q.W * q.Y + q.Z * q.X), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
            MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)));
    }

    private static Vector3 Round(float x, float y, float z) => new(Round(x), Round(y), Round(z));

    private static float Round(float radians)
    {
        var degrees = radians / Degree;
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
