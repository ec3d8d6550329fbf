using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The cloths on which duels take place. Each side of the table has its own half, seen from the player who sits there.</summary>
internal static class MatPainter
{
    private const float WideOnTable = 96, HighOnTable = 35;

    public const int Width = 2048, Height = (int)(Width * HighOnTable / WideOnTable);

    /// <summary>Where cards lie, in units of the table from the middle of its front edge, with the size of the place.</summary>
    private static readonly (float X, float Z, float Wide, float High)[] Zones =
    [
        .. Row(9.48f), .. Row(18),
        (-8.6f, 0, 7.9f, 7.9f), (8.6f, 0, 7.9f, 7.9f), // between the players: each mat has half of them
        (-25.6f, 10, 6.4f, 8), (-26.6f, 23.5f, 6.4f, 8), (26.6f, 23.5f, 6.4f, 8),
    ];

    /// <summary>One half, its upper edge being the middle of the table.</summary>
    /// <param name="brass">How wide the brass around each place is.</param>
    public static void Paint(SKCanvas canvas, Motif motif, float brass = 3.2f)
    {
        var whole = new SKRect(0, 0, Width, Height);
        Cloth.Paint(canvas, whole, motif, 0.8f);
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        var (x, y) = (Width / 2f, Height * 0.5f);
        brush.Halo(x, y, 560, motif.Glow.Fade(0.2f));
        for (var ring = 0; ring < 3; ring++) brush.Ring(x, y, 260 + ring * 38, 5 - ring, motif.Glow.Fade(0.24f - ring * 0.05f));
        for (var i = 0; i < 32; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 11.25f, x, y);
            Glyphs.Paint(brush, motif.Number * 90 + i, x, y - 279, 11, 3, motif.Glow.Fade(0.34f));
            canvas.Restore();
        }
        using (var faint = new SKPaint { Color = SKColors.White.Fade(0.26f) })
        {
            canvas.SaveLayer(faint);
            Metalwork.Paint(canvas, motif, x, y, 200, motif.Glow.Mix(motif.Cloth, 0.35f));
            canvas.Restore();
        }
        Hem(canvas, motif, whole);
        foreach (var (left, down, wide, high) in Zones) Zone(canvas, motif, left, down, wide, high, brass);
    }

    private static IEnumerable<(float, float, float, float)> Row(float z) => Enumerable.Range(-2, 5).Select(zone => (zone * 8.6f, z, 7.9f, 7.9f));

    /// <summary>A place worn dark by cards, with brass let in around it.</summary>
    private static void Zone(SKCanvas canvas, Motif motif, float x, float z, float wide, float high, float brass)
    {
        const float unit = Width / WideOnTable;
        var box = SKRect.Create(Width / 2f + (x - wide / 2) * unit, (z - high / 2) * unit, wide * unit, high * unit);
        Plates.Fill(canvas, box, 20, motif.Dark.Fade(0.4f), motif.Dark.Fade(0.26f));
        Plates.Inlay(canvas, box, 20, brass, Metalwork.Brass.Mix(motif.Cloth, 0.25f));
    }

    /// <summary>Both halves in a small square, with a few zones to tell what it is.</summary>
    public static void PaintIcon(SKCanvas canvas, Motif motif)
    {
        var area = new SKRect(16, 76, 496, 436);
        using var edge = Plates.CutCorners(area, 34);
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        canvas.Translate(area.Left, area.MidY);
        canvas.Scale(area.Width / Width, area.Height / 2 / Height);
        Paint(canvas, motif, 11);
        canvas.RotateDegrees(180, Width / 2f, 0);
        Paint(canvas, motif, 11);
        canvas.Restore();
        Plates.Inlay(canvas, area, 34, 9);
    }

    private static void Hem(SKCanvas canvas, Motif motif, SKRect whole)
    {
        using var shade = SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [motif.Dark.Fade(0.5f), motif.Dark.Fade(0), motif.Dark.Fade(0), motif.Dark.Fade(0.8f)], [0, 0.12f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(whole, paint);
        Plates.Inlay(canvas, new SKRect(26, -60, Width - 26, Height - 26), 70, 9);
        Plates.Inlay(canvas, new SKRect(50, -60, Width - 50, Height - 50), 62, 3);
    }
}
