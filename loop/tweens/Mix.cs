using System.Numerics;

namespace Corvane3.Loop;

/// <summary>Interpolates between two values.</summary>
public delegate T Mix<T>(T from, T to, float share);

/// <summary>Interpolation functions for tweens.</summary>
public static class Mix
{
    private static readonly Dictionary<Type, Delegate> Known = new Delegate[]
    {
        new Mix<float>(Number),
        new Mix<double>((from, to, share) => from + (to - from) * share),
        new Mix<int>((from, to, share) => (int)Math.Round(from + ((double)to - from) * share)),
        new Mix<Vector2>(Vector2.Lerp),
        new Mix<Vector3>(Vector3.Lerp),
        new Mix<Vector4>(Vector4.Lerp),
        new Mix<Quaternion>(Quaternion.Slerp),
        new Mix<Rgba>(Rgba.Lerp),
    }.ToDictionary(mix => mix.GetType().GenericTypeArguments[0]);

    /// <summary>The default interpolation for a value type.</summary>
    public static Mix<T> For<T>() => Known.TryGetValue(typeof(T), out var mix)
        ? (Mix<T>)mix
        : throw new NotSupportedException($"A tween of {typeof(T).Name} has to say how its values mix.");

    /// <summary>Interpolates angles in degrees along the shortest arc on each axis.</summary>
    public static Vector3 Angles(Vector3 from, Vector3 to, float share) =>
        share == 1 ? to : new(Angle(from.X, to.X, share), Angle(from.Y, to.Y, share), Angle(from.Z, to.Z, share));

    /// <summary>Interpolates an angle in degrees along the shortest arc.</summary>
    public static float Angle(float from, float to, float share) =>
        share == 1 ? to : from + MathF.IEEERemainder(to - from, 360) * share;

    private static float Number(float from, float to, float share) => from + (to - from) * share;
}
