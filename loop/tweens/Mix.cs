using System.Numerics;

namespace Corvane3.Loop;

/// <summary>The value that lies at a share of the way between two others.</summary>
public delegate T Mix<T>(T from, T to, float share);

/// <summary>The ways between values that tweens know by themselves, and those that one has to ask for.</summary>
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

    /// <summary>The usual way for a kind of value.</summary>
    public static Mix<T> For<T>() => Known.TryGetValue(typeof(T), out var mix)
        ? (Mix<T>)mix
        : throw new NotSupportedException($"A tween of {typeof(T).Name} has to say how its values mix.");

    /// <summary>Turns by degrees, the short way round on each axis.</summary>
    public static Vector3 Angles(Vector3 from, Vector3 to, float share) =>
        share == 1 ? to : new(Angle(from.X, to.X, share), Angle(from.Y, to.Y, share), Angle(from.Z, to.Z, share));

    /// <summary>Turns by degrees, the short way round.</summary>
    public static float Angle(float from, float to, float share) =>
        share == 1 ? to : from + MathF.IEEERemainder(to - from, 360) * share;

    private static float Number(float from, float to, float share) => from + (to - from) * share;
}
