/*
 * Turns a player's points into a rank and paints the badge for it. Of picks the rank from a table,
 * and TierOf splits the 500 points above its start into thirds in whole numbers: 1700 points are
 * Brass, and 200 × 3 / 500 + 1 gives tier 2. Ground, Sign and Tier are separate pictures in the
 * same space around 0, 0, so that they fit when laid over each other.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Media.Art;
using Corvane3.Media.Looks;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>What a player's rating is worth on the moor: a name of a metal or stone, and in most of them three tiers.</summary>
internal sealed record RankBadge(string Name, int From, bool HasTiers, SKColor Metal, int Motif)
{
    /// <summary>
    /// Must stay in rising order of From, since Of takes the last rank that matches, and must keep
    /// one that starts at 0.
    /// </summary>
    public static readonly RankBadge[] All =
    [
        new("Chalk", 0, false, new(0xC8, 0xC4, 0xB8), 15),
        new("Copper", 500, true, new(0xC4, 0x7A, 0x4A), 12),
        new("Pewter", 1000, true, new(0x9C, 0xA8, 0xB4), 8),
        new("Brass", 1500, true, new(0xE0, 0xB0, 0x5C), 10),
        new("Bell Silver", 2000, true, new(0xD8, 0xEA, 0xF2), 6),
        new("Amber", 2500, true, new(0xFF, 0x9A, 0x3C), 9),
        new("First Stone", 3000, false, new(0xE0, 0xA8, 0xFF), 1),
    ];

    /// <summary>
    /// The second condition lets Chalk match any number, so points below 0 also give Chalk, where
    /// Last would otherwise find nothing and throw.
    /// </summary>
    public static RankBadge Of(int points) => All.Last(rank => points >= rank.From || rank.From == 0);

    /// <summary>1 to 3, or 0 where there are none.</summary>
    public int TierOf(int points) => HasTiers ? Math.Clamp((points - From) * 3 / 500 + 1, 1, 3) : 0;

    /// <summary>
    /// Made once for each rank when the record is constructed. Motif means the number here, which
    /// is why the type is written as Looks.Motif.
    /// </summary>
    public Sprite Ground { get; } = Icons.Round($"ground of {Name}", canvas =>
    {
        var cloth = Looks.Motif.Of(Motif).Cloth;
        // Slightly smaller than 1, so that the outer half of the rim's stroke still fits into the
        // picture.
        using var shield = Shield(0.98f);
        using var shader = SKShader.CreateRadialGradient(new(0, -0.2f), 1.2f, [cloth.Lighter(0.3f), cloth, cloth.Darker(0.6f)], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(shield, fill);
        using var shine = SKShader.CreateLinearGradient(new(-0.7f, -0.9f), new(0.7f, 0.9f),
            [Metal.Lighter(0.6f), Metal, Metal.Darker(0.5f), Metal.Lighter(0.2f)], SKShaderTileMode.Clamp);
        using var rim = new SKPaint { Shader = shine, Style = SKPaintStyle.Stroke, StrokeWidth = 0.11f, IsAntialias = true };
        canvas.DrawPath(shield, rim);
    });

    public Sprite Sign { get; } = Icons.Round($"sign of {Name}", canvas => Metalwork.Paint(canvas, Looks.Motif.Of(Motif), 0, -0.1f, 0.5f, Metal));

    /// <summary>One of the small marks below the sign.</summary>
    public Sprite Tier(int number) => Icons.Round($"tier {number} of {Name}", canvas =>
    {
        // Tiers 1, 2 and 3 stand at -0.3, 0 and 0.3. The move comes before the turn; the other way
        // round, the row would run aslant.
        canvas.Translate((number - 2) * 0.3f, 0.62f);
        // Sets the square on its corner, which makes it about 0.127 wide to each side and leaves a
        // gap between neighbors.
        canvas.RotateDegrees(45);
        using var fill = new SKPaint { Color = Metal.Lighter(0.45f), IsAntialias = true };
        using var edge = new SKPaint { Color = Metal.Darker(0.7f), Style = SKPaintStyle.Stroke, StrokeWidth = 0.05f, IsAntialias = true };
        canvas.DrawRect(new SKRect(-0.09f, -0.09f, 0.09f, 0.09f), fill);
        canvas.DrawRect(new SKRect(-0.09f, -0.09f, 0.09f, 0.09f), edge);
    });

    /// <summary>
    /// Seven corners, clockwise from the upper left down to the point at the foot and back. The
    /// caller owns the detached path and has to dispose of it.
    /// </summary>
    private static SKPath Shield(float size)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(
            [new(-0.62f * size, -0.9f * size), new(0.62f * size, -0.9f * size), new(0.86f * size, -0.6f * size),
             new(0.78f * size, 0.3f * size), new(0, 0.94f * size), new(-0.78f * size, 0.3f * size), new(-0.86f * size, -0.6f * size)], true);
        return path.Detach();
    }
}
