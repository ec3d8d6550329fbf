/*
 * Turns the points of a ribbon into a strip of triangles. Build walks the points once and adds up
 * the distance gone, AddPair puts a corner on each side of a point into four lists that grow in
 * step, and Indices joins neighbouring pairs. It needs two points or more, which Ribbon.Collect
 * checks, and a new builder for each build, since the lists are not emptied.
 */
using System.Numerics;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Space;

/// <summary>Builds the mesh of a ribbon: pairs of corners along the way, wider where the arrow head begins.</summary>
internal sealed class RibbonMeshBuilder(Ribbon ribbon, Vector3 eye)
{
    private readonly List<Vector3> positions = [], normals = [];
    private readonly List<Vector2> repeated = [], whole = [];
    private readonly float length = Length(ribbon.Points);

    public void Build(Mesh mesh)
    {
        var bodyEnd = ribbon.HeadLength > 0 ? MathF.Max(0, length - ribbon.HeadLength) : length;
        var points = ribbon.Points;
        var gone = 0f;
        AddPair(points[0], points[1] - points[0], 0, ribbon.Width);
        for (var i = 1; i < points.Count; i++)
        {
            var way = points[i] - points[i - 1];
            var step = way.Length();
            if (step < 1e-6f) continue;
            // The neck gets two pairs in one place, so that the width jumps there. With a length
            // of 10, a head of 2 and a step from 6 to 10, it lies at (8 - 6) / 4, halfway.
            if (gone <= bodyEnd && gone + step > bodyEnd && ribbon.HeadLength > 0)
            {
                var neck = points[i - 1] + way * ((bodyEnd - gone) / step);
                AddPair(neck, way, bodyEnd, ribbon.Width);
                AddPair(neck, way, bodyEnd, ribbon.HeadWidth);
            }
            gone += step;
            // The bit of way matters when the next point equals this one: without it Normalize
            // would get a zero vector and return NaN.
            var smooth = i + 1 < points.Count ? Vector3.Normalize(way) + Vector3.Normalize(points[i + 1] - points[i] + way * 1e-4f) : way;
            // In a head of 2, a point 1 before the tip gets half of HeadWidth, and the tip gets 0.
            AddPair(points[i], smooth, gone, gone <= bodyEnd ? ribbon.Width : ribbon.HeadWidth * MathF.Max(0, length - gone) / ribbon.HeadLength);
        }
        (mesh.Positions, mesh.Normals, mesh.Uvs) = ([.. positions], [.. normals], [[.. repeated], [.. whole]]);
        mesh.Parts = [Indices(positions.Count / 2)];
        mesh.Touch();
    }

    private void AddPair(Vector3 point, Vector3 way, float at, float width)
    {
        var face = Vector3.Normalize(ribbon.Face == default ? eye - point : ribbon.Face);
        var side = Vector3.Normalize(Vector3.Cross(way, face)) * width / 2;
        positions.AddRange([point + side, point - side]);
        normals.AddRange([face, face]);
        var (along, share) = (at / MathF.Max(1e-6f, ribbon.Width), at / MathF.Max(1e-6f, length));
        repeated.AddRange([new(along, 1), new(along, 0)]);
        whole.AddRange([new(share, 1), new(share, 0)]);
    }

    private static uint[] Indices(int pairs)
    {
        var indices = new List<uint>();
        for (var i = 0u; i + 1 < pairs; i++)
        {
            var first = i * 2;
            indices.AddRange([first, first + 2, first + 3, first, first + 3, first + 1]);
        }
        return [.. indices];
    }

    private static float Length(List<Vector3> points)
    {
        var length = 0f;
        for (var i = 1; i < points.Count; i++) length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }
}
