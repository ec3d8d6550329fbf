using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The stones on which companions stand.</summary>
internal static class StandPainter
{
    public const int Size = 512;

    /// <summary>Paints the stand from above: the disc that the companion's feet are on.</summary>
    public static void PaintTop(SKCanvas canvas, Motif motif)
    {
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        const float middle = Size / 2f;
        using var round = new SKPathBuilder();
        round.AddCircle(middle, middle, 250);
        using var disc = round.Detach();
        canvas.Save();
        canvas.ClipPath(disc, antialias: true);
        Cloth.Paint(canvas, new SKRect(0, 0, Size, Size), motif, 1.4f);
        canvas.Restore();
        brush.Halo(middle, middle, 200, motif.Glow.Fade(0.4f));
        foreach (var (radius, width) in new[] { (240f, 14f), (186f, 5f), (112f, 4f) }) brush.Ring(middle, middle, radius, width, Metalwork.Brass);
        brush.Ring(middle, middle, 246, 2, Plates.BrassLight);
        for (var i = 0; i < 18; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 20, middle, middle);
            Glyphs.Paint(brush, motif.Number * 30 + i, middle, middle - 213, 13, 3.4f, motif.Glow);
            canvas.Restore();
        }
    }

    public static void PaintIcon(SKCanvas canvas, Motif motif)
    {
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        brush.Canvas.Save();
        canvas.Translate(256, 372);
        canvas.Scale(1, 0.34f);
        brush.Halo(0, 60, 290, SKColors.Black.Fade(0.6f), SKBlendMode.SrcOver);
        canvas.Restore();
        for (var step = 2; step >= 0; step--) Step(brush, motif, step);
        canvas.Save();
        canvas.Translate(0, 196);
        canvas.Scale(1, 0.36f);
        canvas.Translate(256, 256);
        canvas.Scale(0.78f);
        canvas.Translate(-256, -256);
        PaintTop(canvas, motif);
        canvas.Restore();
        brush.Halo(256, 250, 180, motif.Glow.Fade(0.35f));
    }

    private static void Step(Brush brush, Motif motif, int step)
    {
        var (half, top) = (200f + step * 20, 288f + step * 36);
        using var side = new SKPathBuilder();
        side.MoveTo(256 - half, top);
        side.ArcTo(new SKRect(256 - half, top - half * 0.36f, 256 + half, top + half * 0.36f), 180, -180, false);
        side.LineTo(256 + half, top + 36);
        side.ArcTo(new SKRect(256 - half, top + 36 - half * 0.36f, 256 + half, top + 36 + half * 0.36f), 0, 180, false);
        side.Close();
        using var outline = side.Detach();
        var stone = motif.Cloth.Mix(new SKColor(0x7A, 0x78, 0x74), 0.55f);
        brush.Fill(outline,
            SKShader.CreateLinearGradient(new(256 - half, 0), new(256 + half, 0),
                [stone.Darker(0.5f), stone.Lighter(0.25f), stone, stone.Darker(0.6f)], [0, 0.3f, 0.6f, 1], SKShaderTileMode.Clamp));
        using var rim = new SKPaint { Color = Metalwork.Brass.Darker(0.2f), Style = SKPaintStyle.Stroke, StrokeWidth = 4, IsAntialias = true };
        brush.Canvas.DrawPath(outline, rim);
    }
}
