/*
 * Turns values of the listed types into four floats and back, so that code handling curves can
 * treat them alike. One table holds, for each type, the letters of its numbers and both
 * conversions. Callers can ask Knows before the two lookups, which throw KeyNotFoundException for
 * a type outside the table.
 */
using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>The kinds of value that curves can write.</summary>
internal static class ValueNumbers
{
    /// <summary>
    /// Reading back can lose something: a double passes through float, an int rounds halves to the
    /// even neighbour (2.5 gives 2), and a bool is true from 0.5. Four zeros become the identity
    /// rotation, because normalizing them would divide by zero.
    /// </summary>
    private static readonly Dictionary<Type, NumberedValue> Known = new()
    {
        [typeof(float)] = new NumberedValue<float>("", value => new(value, 0, 0, 0), numbers => numbers.X),
        [typeof(double)] = new NumberedValue<double>("", value => new((float)value, 0, 0, 0), numbers => numbers.X),
        [typeof(int)] = new NumberedValue<int>("", value => new(value, 0, 0, 0), numbers => (int)MathF.Round(numbers.X)),
        [typeof(bool)] = new NumberedValue<bool>("", value => new(value ? 1 : 0, 0, 0, 0), numbers => numbers.X >= 0.5f),
        [typeof(Vector2)] = new NumberedValue<Vector2>("XY", value => new(value, 0, 0), numbers => new(numbers.X, numbers.Y)),
        [typeof(Vector3)] = new NumberedValue<Vector3>("XYZ", value => new(value, 0), numbers => new(numbers.X, numbers.Y, numbers.Z)),
        [typeof(Vector4)] = new NumberedValue<Vector4>("XYZW", value => value, numbers => numbers),
        [typeof(Rgba)] = new NumberedValue<Rgba>("RGBA", value => new(value.R, value.G, value.B, value.A), numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W)),
        [typeof(Quaternion)] = new NumberedValue<Quaternion>("XYZW", value => new(value.X, value.Y, value.Z, value.W),
            numbers => numbers == default ? Quaternion.Identity : Quaternion.Normalize(new(numbers.X, numbers.Y, numbers.Z, numbers.W))),
    };

    public static bool Knows(Type type) => Known.ContainsKey(type);

    public static NumberedValue<T> Of<T>() => (NumberedValue<T>)Known[typeof(T)];

    public static string LettersOf(Type type) => Known[type].Letters;
}
