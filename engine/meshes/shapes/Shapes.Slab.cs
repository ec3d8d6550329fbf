using System.Numerics;

namespace Corvane3.Engine.Meshes;

public static partial class Shapes
{
    /// <summary>
    /// A flat stone with round corners. Front, back and edge are parts of their own; each picture is seen upright from its
    /// side. The edge is lit as if it were rounded, so that its rim catches the light.
    /// </summary>
    public static Mesh Slab(Vector2 size, float depth, float corner, int steps = 5)
    {
        var builder = new MeshBuilder(3);
        var outline = RoundOutline(size, corner, steps);
        Face(builder, Front, outline, size, -depth / 2);
        Face(builder, Back, outline, size, depth / 2);
        Rim(builder, outline, depth);
        return builder.Build("slab");
    }

    /// <summary>Returns the outline clockwise from the upper right corner, each point with its outward direction.</summary>
    private static List<(Vector2 Point, Vector2 Out)> RoundOutline(Vector2 size, float corner, int steps)
    {
        var outline = new List<(Vector2, Vector2)>();
        for (var quarter = 0; quarter < 4; quarter++)
        {
            var side = quarter switch { 0 => new Vector2(1, 1), 1 => new(1, -1), 2 => new(-1, -1), _ => new(-1, 1) };
            var center = side * (size / 2 - new Vector2(corner));
            for (var step = 0; step <= steps; step++)
            {
                var (x, y) = MathF.SinCos((quarter + (float)step / steps) * MathF.PI / 2);
                outline.Add((center + new Vector2(x, y) * corner, new(x, y)));
            }
        }
        return outline;
    }

    private static void Face(MeshBuilder builder, int part, List<(Vector2 Point, Vector2 Out)> outline, Vector2 size, float z)
    {
        var isFront = part == Front;
        var normal = new Vector3(0, 0, isFront ? -1 : 1);
        var corners = outline.ConvertAll(edge =>
        {
            var uv = edge.Point / size + new Vector2(0.5f);
            return builder.Corner(new(edge.Point, z), normal, isFront ? uv : new(1 - uv.X, uv.Y), isFront ? Vector3.UnitX : -Vector3.UnitX);
        });
        // The round corners come apart from what lies between them. One fan over all would be slivers, which take long to draw.
        var middle = new List<uint>();
        foreach (var quarter in corners.Chunk(corners.Count / 4))
        {
            Fan(quarter);
            middle.AddRange([quarter[0], quarter[^1]]);
        }
        Fan(middle);

        void Fan(IReadOnlyList<uint> ring)
        {
            for (var i = 2; i < ring.Count; i++)
            {
                if (isFront) builder.Triangle(part, ring[0], ring[i - 1], ring[i]);
                else builder.Triangle(part, ring[0], ring[i], ring[i - 1]);
            }
        }
    }

    private static void Rim(MeshBuilder builder, List<(Vector2 Point, Vector2 Out)> outline, float depth)
    {
        const float Rounding = 0.8f;
        for (var i = 0; i <= outline.Count; i++)
        {
            var (point, way) = outline[i % outline.Count];
            var along = new Vector3(way.Y, -way.X, 0);
            var share = (float)i / outline.Count;
            builder.Corner(new(point, -depth / 2), new(way, -Rounding), new(share, 1), along);
            var corner = builder.Corner(new(point, depth / 2), new(way, Rounding), new(share, 0), along);
            if (i > 0) builder.Quad(Edge, corner - 3, corner - 2, corner, corner - 1);
        }
    }
}
