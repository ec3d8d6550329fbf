/*
 * Makes paths from a handful of points. Smooth goes through its points with cubic curves, Straight
 * joins them with lines, and Limb samples a spine with Along, sets a side point left and right of
 * each sample, and closes the outline through Straight with rounded ends. The caller owns each
 * returned path and disposes it, for instance through Brush.Once. All of them need at least one
 * point.
 */
using System.Numerics;
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>Outlines from a few points: smooth, straight, or as a limb that swells and tapers.</summary>
internal static class Curves
{
    private const int StepsPerBone = 7;

    /// <summary>A smooth closed outline. A point given twice in a row is a corner.</summary>
    public static SKPath Smooth(ReadOnlySpan<Vector2> points)
    {
        var (knots, corners) = ReadCorners(points);
        using var path = new SKPathBuilder();
        path.MoveTo(knots[0].X, knots[0].Y);
        for (var i = 0; i < knots.Count; i++)
        {
            var (before, from, to, after) = (At(i - 1), At(i), At(i + 1), At(i + 2));
            // A sixth of the way between the two neighbors makes the curve pass through the knot
            // without a kink. At a corner the handle points straight at the next knot instead, so
            // an edge between two corners is a straight line.
            var leave = corners[i] ? from + (to - from) / 3 : from + (to - before) / 6;
            var arrive = corners[(i + 1) % knots.Count] ? to - (to - from) / 3 : to - (after - from) / 6;
            path.CubicTo(leave.X, leave.Y, arrive.X, arrive.Y, to.X, to.Y);
        }
        path.Close();
        return path.Detach();

        // Wraps around, so the closed outline takes neighbors across its start: with 4 knots, -1
        // is 3 and 5 is 1.
        Vector2 At(int index) => knots[(index + knots.Count) % knots.Count];
    }

    public static SKPath Straight(ReadOnlySpan<Vector2> points, bool closed = true)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].X, points[0].Y);
        foreach (var point in points[1..]) path.LineTo(point.X, point.Y);
        if (closed) path.Close();
        return path.Detach();
    }

    /// <summary>A closed outline around a smooth spine; Z is half the width there.</summary>
    public static SKPath Limb(ReadOnlySpan<Vector3> bones)
    {
        // Z is smoothed along with X and Y, so the width swells and tapers between the bones.
        // Three bones give 2 * 7 + 1 = 15 samples and 30 side points.
        var spine = Along(bones);
        var sides = new Vector2[spine.Count * 2];
        for (var i = 0; i < spine.Count; i++)
        {
            var (before, after) = (spine[Math.Max(0, i - 1)], spine[Math.Min(spine.Count - 1, i + 1)]);
            var way = new Vector2(after.X - before.X, after.Y - before.Y);
            // A single bone, or neighbors in the same spot, have no direction, and normalizing
            // zero would give NaN; any fixed side will do.
            var side = way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(new Vector2(-way.Y, way.X));
            var middle = new Vector2(spine[i].X, spine[i].Y);
            sides[i] = middle + side * spine[i].Z;
            // Filled from the back, so that the array runs up one side and down the other, and the
            // outline does not cross over at the tip.
            sides[^(i + 1)] = middle - side * spine[i].Z;
        }
        return Straight([.. sides[..spine.Count], .. Cap(sides[spine.Count - 1], sides[spine.Count]), .. sides[spine.Count..], .. Cap(sides[^1], sides[0])]);
    }

    /// <summary>A round end from one side of a limb to the other.</summary>
    private static Vector2[] Cap(Vector2 from, Vector2 to)
    {
        var (middle, radius) = ((from + to) / 2, (from - to) / 2);
        // An end with hardly any width stays a point, which is how leaves and wing tips get
        // theirs.
        if (radius.LengthSquared() < 1e-6f) return [];
        var ahead = new Vector2(radius.Y, -radius.X) * 0.8f;
        // Four points on a half oval that bulges outwards by 0.8 of the half width; the two ends
        // are left out because the sides already hold them.
        return [.. new[] { 0.2f, 0.4f, 0.6f, 0.8f }.Select(share => middle + radius * MathF.Cos(share * MathF.PI) + ahead * MathF.Sin(share * MathF.PI))];
    }

    /// <summary>Points close together on the smooth line through the given ones.</summary>
    public static List<Vector3> Along(ReadOnlySpan<Vector3> points)
    {
        var line = new List<Vector3>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            // At either end the missing neighbor is replaced by the end point itself.
            var (before, from) = (points[Math.Max(0, i - 1)], points[i]);
            var (to, after) = (points[i + 1], points[Math.Min(points.Length - 1, i + 2)]);
            for (var step = 0; step < StepsPerBone; step++) line.Add(Between(before, from, to, after, step / (float)StepsPerBone));
        }
        // Each stretch starts on its first point and stops short of its last, which the next
        // stretch adds; only the final point is left to add here.
        line.Add(points[^1]);
        return line;
    }

    private static Vector3 Between(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float t)
    {
        var (t2, t3) = (t * t, t * t * t);
        // A Catmull-Rom curve: t = 0 gives `from` and t = 1 gives `to`, and the outer two points
        // only shape the bend.
        return 0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t2 + (3 * from - before - 3 * to + after) * t3);
    }

    private static (List<Vector2> Knots, List<bool> Corners) ReadCorners(ReadOnlySpan<Vector2> points)
    {
        var (knots, corners) = (new List<Vector2>(), new List<bool>());
        foreach (var point in points)
        {
            // A repeat marks the knot before it as a corner and adds no knot, so a third copy
            // changes nothing. The last point is not compared with the first.
            if (knots.Count > 0 && knots[^1] == point) corners[^1] = true;
            else
            {
                knots.Add(point);
                corners.Add(false);
            }
        }
        return (knots, corners);
    }
}
