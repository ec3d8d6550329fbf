using System.Numerics;
using Corvane3.Engine.Meshes;

namespace Corvane3.Duel;

/// <summary>The outline of one player's mat as the near player has it: a wing for each deck, and between them a recess for the hand.</summary>
internal static class MatShape
{
    public const float Width = 70, Depth = 30;

    /// <summary>The hem as (x, z) from the left end of the center line to its right end.</summary>
    public static IReadOnlyList<Vector2> Hem { get; } =
    [
        new(-35, 0), new(-35, -26.4f), new(-31.4f, -30), new(-23.2f, -30), new(-17.8f, -24.6f),
        new(17.8f, -24.6f), new(23.2f, -30), new(31.4f, -30), new(35, -26.4f), new(35, 0),
    ];

    /// <summary>A line that follows the hem at a distance inside it.</summary>
    public static List<Vector2> Inset(float distance) => [.. Hem.Select((point, i) =>
    {
        var before = Inward(Math.Max(0, i - 1));
        var after = Inward(Math.Min(i, Hem.Count - 2));
        return point + (before + after) * (distance / (1 + Vector2.Dot(before, after)));
    })];

    /// <summary>The cloth lying on the ground, as a grid fine enough for per-vertex light.</summary>
    public static Mesh BuildMesh()
    {
        const int rows = 8;
        var edge = Columns().ToList();
        var builder = new MeshBuilder();
        foreach (var foot in edge)
            for (var row = 0; row <= rows; row++)
            {
                var z = foot.Y * (rows - row) / rows;
                builder.Corner(new(foot.X, 0, z), Vector3.UnitY, new(foot.X / Width + 0.5f, z / Depth + 1));
            }
        for (uint column = 0; column + 1 < edge.Count; column++)
            for (uint row = 0; row < rows; row++)
            {
                var first = column * (rows + 1) + row;
                builder.Quad(0, first, first + 1, first + rows + 2, first + rows + 1);
            }
        return builder.Build("mat");
    }

    private static Vector2 Inward(int segment)
    {
        var way = Vector2.Normalize(Hem[segment + 1] - Hem[segment]);
        return new(-way.Y, way.X);
    }

    private static IEnumerable<Vector2> Columns()
    {
        const float maxWidth = 4.5f;
        for (var i = 1; i < Hem.Count - 2; i++)
        {
            var steps = (int)MathF.Ceiling((Hem[i + 1].X - Hem[i].X) / maxWidth);
            for (var step = 0; step < steps; step++) yield return Vector2.Lerp(Hem[i], Hem[i + 1], (float)step / steps);
        }
        yield return Hem[^2];
    }
}
