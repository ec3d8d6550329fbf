using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The cloths on which duels take place. Each side of the table has its own half, seen from the player who sits there.</summary>
internal static class MatPainter
{
    public const int Width = 2048, Height = 1024;

    /// <summary>One half, its upper edge being the middle of the table.</summary>
    public static void Paint(SKCanvas canvas, Motif motif)
    {
        var whole = new SKRect(0, 0, Width, Height);
        Cloth.Paint(canvas, whole, motif, 0.8f);
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        var (x, y) = (Width / 2f, Height * 0.47f);
        brush.Halo(x, y, 700, motif.Glow.Fade(0.2f));
        for (var ring = 0; ring < 3; ring++) brush.Ring(x, y, 330 + ring * 46, 5 - ring, motif.Glow.Fade(0.24f - ring * 0.05f));
        for (var i = 0; i < 32; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 11.25f, x, y);
            Glyphs.Paint(brush, motif.Number * 90 + i, x, y - 353, 13, 3, motif.Glow.Fade(0.34f));
            canvas.Restore();
        }
        using (var faint = new SKPaint { Color = SKColors.White.Fade(0.26f) })
        {
            canvas.SaveLayer(faint);
            Metalwork.Paint(canvas, motif, x, y, 250, motif.Glow.Mix(motif.Cloth, 0.35f));
            canvas.Restore();
        }
        Hem(canvas, motif, whole);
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
        Paint(canvas, motif);
        canvas.RotateDegrees(180, Width / 2f, 0);
        Paint(canvas, motif);
        canvas.Restore();
        for (var row = 0; row < 4; row++)
            for (var zone = 0; zone < 5; zone++)
                Plates.Inlay(canvas, SKRect.Create(98 + zone * 66, 104 + row * 78 + (row > 1 ? 12 : 0), 50, 62), 8, 2.4f);
        Plates.Inlay(canvas, area, 34, 9);
    }

    private static void Hem(SKCanvas canvas, Motif motif, SKRect whole)
    {
        using var shade = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), [motif.Dark.Fade(0.5f), motif.Dark.Fade(0), motif.Dark.Fade(0), motif.Dark.Fade(0.8f)], [0, 0.12f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(whole, paint);
        Plates.Inlay(canvas, new SKRect(26, -60, Width - 26, Height - 26), 70, 9);
        Plates.Inlay(canvas, new SKRect(50, -60, Width - 50, Height - 50), 62, 3);
    }
}
