using System.Globalization;
using System.Numerics;

namespace Corvane3.Engine.Meshes;

/// <summary>
/// Bodies by measure. They stand upright like everything flat: x right, y up, their front towards the viewer, who looks
/// along z. Turned by 90 degrees about x they lie on the ground, front up.
/// </summary>
public static partial class Shapes
{
    /// <summary>The sides of <see cref="Slab"/>, which are its parts.</summary>
    public const int Front = 0, Back = 1, Edge = 2;

    /// <summary>An area cut into squares, so that light that is worked out at corners still runs smoothly.</summary>
    public static Mesh Plane(Vector2 size, int columns = 1, int rows = 1)
    {
        var builder = new MeshBuilder();
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                var uv = new Vector2((float)column / columns, (float)row / rows);
                builder.Corner(new((uv - new Vector2(0.5f)) * size, 0), -Vector3.UnitZ, uv);
            }
        for (uint row = 0; row < rows; row++)
            for (uint column = 0; column < columns; column++)
            {
                var first = row * ((uint)columns + 1) + column;
                builder.Quad(0, first, first + (uint)columns + 1, first + (uint)columns + 2, first + 1);
            }
        return builder.Build("plane");
    }

    public static Mesh Disc(float radius, int sides = 48) => Arc(0, radius, 0, 360, sides);

    public static Mesh Ring(float inner, float outer, int sides = 48) => Arc(inner, outer, 0, 360, sides);

    /// <summary>
    /// A part of a ring, in degrees clockwise from the top. Its picture lies over the whole circle; the second set of
    /// points runs along the arc (x) and outwards (y).
    /// </summary>
    public static Mesh Arc(float inner, float outer, float from, float degrees, int sides = 48)
    {
        var builder = new MeshBuilder();
        var along = new List<Vector2>();
        for (var i = 0; i <= sides; i++)
        {
            var (x, y) = MathF.SinCos((from + degrees * i / sides) * MathF.PI / 180);
            var way = new Vector2(x, y);
            foreach (var radius in (ReadOnlySpan<float>)[inner, outer])
            {
                builder.Corner(new(way * radius, 0), -Vector3.UnitZ, new Vector2(0.5f) + way * radius / outer / 2);
                along.Add(new((float)i / sides, radius == outer ? 1 : 0));
            }
            if (i == 0) continue;
            var next = (uint)i * 2;
            builder.Quad(0, next - 2, next - 1, next + 1, next);
        }
        var mesh = builder.Build("arc");
        mesh.Uvs = [mesh.Uvs[0], [.. along]];
        return mesh;
    }

    /// <summary>A round bowl that opens upwards, seen from inside: the ground below a table, a sky when it is turned over.</summary>
    public static Mesh Bowl(float radius, float depth, int sides = 48, int rings = 8)
    {
        var builder = new MeshBuilder();
        for (var ring = 0; ring <= rings; ring++)
        {
            var (wide, down) = MathF.SinCos(ring * MathF.PI / 2 / rings);
            for (var side = 0; side <= sides; side++)
            {
                var (x, z) = MathF.SinCos(side * MathF.Tau / sides);
                var point = new Vector3(x * wide * radius, -down * depth, z * wide * radius);
                builder.Corner(point, new Vector3(-x * wide / radius, down / depth, -z * wide / radius), new((float)side / sides, (float)ring / rings));
                if (ring == 0 || side == 0) continue;
                var corner = (uint)(ring * (sides + 1) + side);
                var below = corner - (uint)sides - 1;
                builder.Quad(0, below - 1, corner - 1, corner, below);
            }
        }
        return builder.Build("bowl");
    }

    /// <summary>
    /// Reads "slab 5.9 8.6 0.2 0.4", "plane 40 30", "disc 2", "ring 2 3", "arc 2 3 0 90" or "bowl 4 2", with the measures in the order of the methods.
    /// </summary>
    public static Mesh Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var n = Array.ConvertAll(words[1..], word => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture));
        return (words[0], n.Length) switch
        {
            ("slab", 4) => Slab(new(n[0], n[1]), n[2], n[3]),
            ("plane", 2) => Plane(new(n[0], n[1]), 8, 8),
            ("disc", 1) => Disc(n[0]),
            ("disc", 2) => Disc(n[0], (int)n[1]),
            ("ring", 2) => Ring(n[0], n[1]),
            ("arc", 4) => Arc(n[0], n[1], n[2], n[3]),
            ("bowl", 2) => Bowl(n[0], n[1]),
            _ => throw new FormatException($"\"{text}\" is no shape."),
        };
    }
}
