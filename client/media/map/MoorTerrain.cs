using System.Numerics;

namespace Corvane3.Media.Map;

/// <summary>The height of the moor at every point of the map, y down. The sea lies below 0, and the highest tors reach about 1.</summary>
internal sealed class MoorTerrain
{
    public const int Width = 2048, Height = 1024;

    public static readonly Vector2 Size = new(Width, Height);

    /// <summary>Map units from one stored height to the next.</summary>
    private const int Step = 2;

    private const int Columns = Width / Step + 2, Rows = Height / Step + 2;

    /// <summary>Hills, islands and bays: center, radius, and the height that each adds.</summary>
    private static readonly (float X, float Y, float Radius, float Rise)[] Swells =
    [
        (1080, 440, 190, 0.26f), (1400, 190, 200, 0.42f), (1750, 190, 170, 0.5f), (1730, 440, 150, 0.36f), (1000, 130, 190, 0.24f), (480, 220, 130, 0.4f),
        (1950, 620, 170, 0.2f), (720, 160, 130, 0.16f), (290, 780, 100, 0.6f), (170, 620, 36, 0.42f), (470, 900, 40, 0.36f), (440, 530, 130, -0.3f),
        (1200, 810, 130, -0.13f), (760, 620, 110, 0.03f), (640, 870, 130, -0.22f), (540, 720, 70, -0.14f),
    ];

    private readonly float[] heights = new float[Columns * Rows];

    public MoorTerrain() => Parallel.For(0, Rows, row =>
    {
        for (var column = 0; column < Columns; column++) heights[row * Columns + column] = Shape(new Vector2(column, row) * Step);
    });

    /// <summary>Returns smooth noise from about -1 to 1, with features of the given size.</summary>
    public static float Noise(Vector2 point, float size, int octaves, int seed)
    {
        var (sum, weight) = (0f, 1f);
        point /= size;
        for (var octave = 0; octave < octaves; octave++, weight /= 2)
        {
            sum += weight * Lattice(point, seed + octave);
            point = new Vector2(point.X * 1.6f - point.Y * 1.2f, point.X * 1.2f + point.Y * 1.6f); // turned, so that no grid shows
        }
        return sum * 0.7f;
    }

    public float At(Vector2 point)
    {
        var cell = Vector2.Clamp(point, Vector2.Zero, Size) / Step;
        var (column, row) = ((int)cell.X, (int)cell.Y);
        var (first, across) = (row * Columns + column, cell.X - column);
        var upper = float.Lerp(heights[first], heights[first + 1], across);
        return float.Lerp(upper, float.Lerp(heights[first + Columns], heights[first + Columns + 1], across), cell.Y - row);
    }

    /// <summary>The rise per map unit.</summary>
    public Vector2 Slope(Vector2 point)
    {
        var (across, down) = (new Vector2(Step, 0), new Vector2(0, Step));
        return new Vector2(At(point + across) - At(point - across), At(point + down) - At(point - down)) / (2 * Step);
    }

    private static float Shape(Vector2 point)
    {
        point += new Vector2(Noise(point, 70, 4, 50), Noise(point, 70, 4, 60)) * 34; // makes coasts and hills ragged
        var coast = 360 + 300 * MathF.Pow(point.Y / Height, 2);
        var height = 0.27f * MathF.Tanh(Math.Min(point.X - coast, (1000 + (point.X - 1000) * 0.12f - point.Y) * 1.5f) / 170);
        foreach (var (x, y, radius, rise) in Swells) height += rise * MathF.Exp(-Vector2.DistanceSquared(point, new(x, y)) / (radius * radius));
        return height + Noise(point, 130, 6, 3) * (0.085f + 0.15f * Math.Max(0, height - 0.2f));
    }

    private static float Lattice(Vector2 point, int seed)
    {
        var (x, y) = ((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));
        var (across, down) = (Ease(point.X - x), Ease(point.Y - y));
        return float.Lerp(float.Lerp(Corner(x, y), Corner(x + 1, y), across), float.Lerp(Corner(x, y + 1), Corner(x + 1, y + 1), across), down);

        static float Ease(float share) => share * share * (3 - 2 * share);

        float Corner(int column, int row)
        {
            var hash = unchecked((uint)(column * 374761393 + row * 668265263 + seed * 1274126177));
            hash = unchecked((hash ^ hash >> 13) * 1103515245);
            return ((hash ^ hash >> 16) & 0xFFFF) / 32767.5f - 1;
        }
    }
}
