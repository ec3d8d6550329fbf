using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The backs of cards.</summary>
internal static class SleevePainter
{
    public const int Width = 704, Height = 1024;

    public static void Paint(SKCanvas canvas, Motif motif)
    {
        var whole = new SKRect(0, 0, Width, Height);
        Cloth.Paint(canvas, whole, motif);
        using var dark = new SKPaint { Color = motif.Dark.Fade(0.85f), Style = SKPaintStyle.Stroke, StrokeWidth = 56, IsAntialias = true };
        canvas.DrawRect(whole, dark);
        Plates.Inlay(canvas, new SKRect(24, 24, Width - 24, Height - 24), 44, 7);
        Plates.Inlay(canvas, new SKRect(48, 48, Width - 48, Height - 48), 58, 3);
        Medallion(canvas, motif);
        foreach (var turn in new[] { 0, 180 })
        {
            canvas.Save();
            canvas.RotateDegrees(turn, Width / 2f, Height / 2f);
            Head(canvas, motif);
            canvas.Restore();
        }
        Shine(canvas, whole);
    }

    private static void Medallion(SKCanvas canvas, Motif motif)
    {
        var (x, y) = (Width / 2f, Height / 2f);
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), new SKPoint(x, 0));
        brush.Halo(x, y, 380, motif.Glow.Fade(0.5f));
        brush.Dot(x, y, 236, motif.Dark.Fade(0.88f));
        Ring(canvas, x, y, 236, 9);
        Ring(canvas, x, y, 182, 4);
        for (var i = 0; i < 16; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 22.5f, x, y);
            Glyphs.Paint(brush, motif.Number * 40 + i, x, y - 209, 15, 3.4f, motif.Glow.Fade(0.92f));
            canvas.Restore();
        }
        brush.Halo(x, y, 190, motif.Glow.Fade(0.42f));
        Metalwork.Paint(canvas, motif, x, y, 150);
    }

    private static void Head(SKCanvas canvas, Motif motif)
    {
        var x = Width / 2f;
        using var path = new SKPathBuilder();
        path.AddPoly([new(x, 84), new(x + 30, 132), new(x, 180), new(x - 30, 132)], true);
        using var stone = path.Detach();
        using var shader = SKShader.CreateLinearGradient(new(x - 30, 90), new(x + 30, 170),
            [motif.Glow.Lighter(0.6f), motif.Glow, motif.Cloth], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(stone, paint);
        using var rim = new SKPaint { Color = Metalwork.Brass, Style = SKPaintStyle.Stroke, StrokeWidth = 5, IsAntialias = true };
        canvas.DrawPath(stone, rim);
        for (var side = -1; side <= 1; side += 2)
        {
            for (var i = 0; i < 3; i++)
            {
                using var wing = new SKPathBuilder();
                wing.MoveTo(x + side * 42, 132 + i * 13);
                wing.CubicTo(x + side * (100 + i * 10), 96 + i * 22, x + side * (170 - i * 20), 116 + i * 26, x + side * (232 - i * 52), 84 + i * 24);
                using var line = wing.Detach();
                using var stroke = new SKPaint { Color = Metalwork.Brass.Darker(i * 0.16f), Style = SKPaintStyle.Stroke,
                    StrokeWidth = 6 - i * 1.4f, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
                canvas.DrawPath(line, stroke);
            }
        }
    }

    private static void Ring(SKCanvas canvas, float x, float y, float radius, float width)
    {
        using var shader = SKShader.CreateSweepGradient(new(x, y),
            [Plates.BrassLight, Plates.Brass, Plates.BrassDark, Plates.Brass, Plates.BrassLight, Plates.BrassDark, Plates.BrassLight]);
        using var under = new SKPaint { Color = new SKColor(0, 0, 0, 140), Style = SKPaintStyle.Stroke, StrokeWidth = width + 4, IsAntialias = true };
        using var paint = new SKPaint { Shader = shader, Style = SKPaintStyle.Stroke, StrokeWidth = width, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, under);
        canvas.DrawCircle(x, y, radius, paint);
    }

    private static void Shine(SKCanvas canvas, SKRect whole)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(whole.Right, whole.Bottom),
            [new SKColor(255, 255, 255, 34), new SKColor(255, 255, 255, 0), new SKColor(255, 255, 255, 14), new SKColor(0, 0, 0, 60)],
            [0, 0.36f, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(whole, paint);
    }
}
