using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>The kinds of value that curves can write.</summary>
internal static class AnimatableValues
{
    private static readonly Dictionary<Type, AnimatableValue> Known = new()
    {
        [typeof(float)] = new AnimatableValue<float>("", value => new(value, 0, 0, 0), numbers => numbers.X),
        [typeof(double)] = new AnimatableValue<double>("", value => new((float)value, 0, 0, 0), numbers => numbers.X),
        [typeof(int)] = new AnimatableValue<int>("", value => new(value, 0, 0, 0), numbers => (int)MathF.Round(numbers.X)),
        [typeof(bool)] = new AnimatableValue<bool>("", value => new(value ? 1 : 0, 0, 0, 0), numbers => numbers.X >= 0.5f),
        [typeof(Vector2)] = new AnimatableValue<Vector2>("XY", value => new(value, 0, 0), numbers => new(numbers.X, numbers.Y)),
        [typeof(Vector3)] = new AnimatableValue<Vector3>("XYZ", value => new(value, 0), numbers => new(numbers.X, numbers.Y, numbers.Z)),
        [typeof(Vector4)] = new AnimatableValue<Vector4>("XYZW", value => value, numbers => numbers),
        [typeof(Rgba)] = new AnimatableValue<Rgba>("RGBA", value => new(value.R, value.G, value.B, value.A),
            numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W)),
        [typeof(Quaternion)] = new AnimatableValue<Quaternion>("XYZW", value => new(value.X, value.Y, value.Z, value.W),
            numbers => numbers == default ? Quaternion.Identity : Quaternion.Normalize(new(numbers.X, numbers.Y, numbers.Z, numbers.W))),
    };

    public static bool Knows(Type type) => Known.ContainsKey(type);

    public static AnimatableValue Of(Type type) => Known[type];
}
