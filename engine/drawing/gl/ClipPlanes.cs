using System.Numerics;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// The edges of all clips around an item, as planes through the eye. Cutting against them works in any perspective and
/// needs no change of state on the GPU, so clipped lists stay in the same draw call as everything else.
/// </summary>
internal sealed class ClipPlanes
{
    private readonly List<Vector3> planes = [];

    public ClipPlanes(DrawList list, int clip, in Matrix4x4 view)
    {
        for (; clip >= 0; clip = list.Clips[clip].Outer)
        {
            var (area, world, _) = list.Clips[clip];
            var matrix = list.Worlds[world] * view;
            ReadOnlySpan<Vector3> corners =
            [
                Seen(area.Min, matrix), Seen(new(area.Right, area.Bottom), matrix), Seen(area.Max, matrix), Seen(new(area.Left, area.Top), matrix),
            ];
            var inside = Seen(area.Center, matrix);
            for (var i = 0; i < 4; i++)
            {
                var plane = Vector3.Cross(corners[i], corners[(i + 1) % 4]);
                planes.Add(Vector3.Dot(plane, inside) < 0 ? -plane : plane);
            }
        }
    }

    /// <summary>Cuts a convex polygon. False when nothing of it is left.</summary>
    public bool Cut(List<GlVertex> polygon, List<GlVertex> spare)
    {
        foreach (var plane in planes)
        {
            var outside = 0;
            foreach (ref readonly var corner in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(polygon))
                if (Distance(plane, corner) < 0) outside++;
            if (outside == 0) continue;
            if (outside == polygon.Count) return false;
            CutAt(plane, polygon, spare);
        }
        return polygon.Count >= 3;
    }

    private static void CutAt(Vector3 plane, List<GlVertex> polygon, List<GlVertex> spare)
    {
        spare.Clear();
        var before = polygon[^1];
        var distanceBefore = Distance(plane, before);
        foreach (var corner in polygon)
        {
            var distance = Distance(plane, corner);
            if (distance < 0 != distanceBefore < 0) spare.Add(Between(before, corner, distanceBefore / (distanceBefore - distance)));
            if (distance >= 0) spare.Add(corner);
            (before, distanceBefore) = (corner, distance);
        }
        polygon.Clear();
        polygon.AddRange(spare);
    }

    private static GlVertex Between(in GlVertex a, in GlVertex b, float share) => a with
    {
        Position = Vector4.Lerp(a.Position, b.Position, share),
        Uv = Vector2.Lerp(a.Uv, b.Uv, share),
        Place = Vector2.Lerp(a.Place, b.Place, share),
    };

    private static float Distance(Vector3 plane, in GlVertex corner) =>
        plane.X * corner.Position.X + plane.Y * corner.Position.Y + plane.Z * corner.Position.W;

    private static Vector3 Seen(Vector2 point, in Matrix4x4 matrix)
    {
        var seen = Vector4.Transform(point, matrix);
        return new(seen.X, seen.Y, seen.W);
    }
}
