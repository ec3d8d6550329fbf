using System.Numerics;

namespace Corvane3.Engine.Elements;

/// <summary>Cuts the part of the unit square that a clock's hand has passed since the top into convex pieces.</summary>
internal static class RadialFill
{
    /// <summary>The outline from the top middle on, clockwise, with the share of a round at which the hand meets each corner.</summary>
    private static readonly (float At, Vector2 Corner)[] Outline =
    [
        (0.125f, new(1, 1)), (0.375f, new(1, 0)), (0.625f, new(0, 0)), (0.875f, new(0, 1)),
    ];

    public static IEnumerable<Vector2[]> Pieces(float amount, bool clockwise)
    {
        // Half a round at most, since a wider piece would not be convex.
        yield return Piece(0, MathF.Min(amount, 0.5f), clockwise);
        if (amount > 0.5f) yield return Piece(0.5f, amount, clockwise);
    }

    private static Vector2[] Piece(float from, float to, bool clockwise)
    {
        var corners = new List<Vector2> { OnOutline(from) };
        foreach (var (at, corner) in Outline)
            if (at > from && at < to) corners.Add(corner);
        corners.Add(OnOutline(to));
        corners.Add(new Vector2(0.5f));
        return [.. clockwise ? corners : corners.Select(corner => new Vector2(1 - corner.X, corner.Y))];
    }

    private static Vector2 OnOutline(float share)
    {
        var (x, y) = MathF.SinCos(share * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(x, y) * (0.5f / MathF.Max(MathF.Abs(x), MathF.Abs(y)));
    }
}
