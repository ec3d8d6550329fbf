using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>A kind of value that curves can write, as up to four numbers.</summary>
internal sealed record ValueNumbers<T>(string Letters, Func<T, Vector4> Read, Func<Vector4, T> Make);

/// <summary>The kinds of value that curves can write.</summary>
internal static class ValueNumbers
{
    private static readonly Dictionary<Type, object> Known = new()
    {
        [typeof(float)] = new ValueNumbers<float>("", value => new(value, 0, 0, 0), numbers => numbers.X),
        [typeof(double)] = new ValueNumbers<double>("", value => new((float)value, 0, 0, 0), numbers => numbers.X),
        [typeof(int)] = new ValueNumbers<int>("", value => new(value, 0, 0, 0), numbers => (int)MathF.Round(numbers.X)),
        [typeof(bool)] = new ValueNumbers<bool>("", value => new(value ? 1 : 0, 0, 0, 0), numbers => numbers.X >= 0.5f),
        [typeof(Vector2)] = new ValueNumbers<Vector2>("XY", value => new(value, 0, 0), numbers => new(numbers.X, numbers.Y)),
        [typeof(Vector3)] = new ValueNumbers<Vector3>("XYZ", value => new(value, 0), numbers => new(numbers.X, numbers.Y, numbers.Z)),
        [typeof(Vector4)] = new ValueNumbers<Vector4>("XYZW", value => value, numbers => numbers),
        [typeof(Rgba)] = new ValueNumbers<Rgba>("RGBA", value => new(value.R, value.G, value.B, value.A), numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W)),
        [typeof(Quaternion)] = new ValueNumbers<Quaternion>("XYZW", value => new(value.X, value.Y, value.Z, value.W),
            numbers => numbers == default ? Quaternion.Identity : Quaternion.Normalize(new(numbers.X, numbers.Y, numbers.Z, numbers.W))),
    };

    public static bool Knows(Type type) => Known.ContainsKey(type);

    public static ValueNumbers<T> Of<T>() => (ValueNumbers<T>)Known[typeof(T)];

    public static string LettersOf(Type type) => type == typeof(Rgba) ? "RGBA" : type == typeof(Vector2) ? "XY" : type == typeof(Vector3) ? "XYZ"
        : type == typeof(Vector4) || type == typeof(Quaternion) ? "XYZW" : "";
}
