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
        using var disc = Outline(motif, new(middle, middle), 250, 250);
        canvas.Save();
        canvas.ClipPath(disc, antialias: true);
        Cloth.Paint(canvas, new SKRect(0, 0, Size, Size), motif, 1.4f);
        canvas.Restore();
        brush.Halo(middle, middle, 200, motif.Glow.Fade(0.4f));
        using (var rim = Outline(motif, new(middle, middle), 244, 244))
            Plates.Inlay(canvas, rim, 13);
        foreach (var (radius, width) in new[] { (176f, 5f), (112f, 4f) }) brush.Ring(middle, middle, radius, width, Metalwork.Brass);
        for (var i = 0; i < 18; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 20, middle, middle);
            Glyphs.Paint(brush, motif.Number * 30 + i, middle, middle - 196, 12, 3.4f, motif.Glow);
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
        var stone = motif.Cloth.Mix(new SKColor(0x7A, 0x78, 0x74), 0.55f);
        using var shader = SKShader.CreateLinearGradient(new(256 - half, 0), new(256 + half, 0),
            [stone.Darker(0.5f), stone.Lighter(0.25f), stone, stone.Darker(0.6f)], [0, 0.3f, 0.6f, 1], SKShaderTileMode.Clamp);
        using var side = new SKPaint { Shader = shader, IsAntialias = true };
        using var rim = new SKPaint { Color = Metalwork.Brass.Darker(0.2f), Style = SKPaintStyle.Stroke, StrokeWidth = 4, IsAntialias = true };
        for (var down = 36; down >= 0; down -= 2)
        {
            using var outline = Outline(motif, new(256, top + down), half, half * 0.36f);
            brush.Canvas.DrawPath(outline, side);
            if (down is 0 or 36) brush.Canvas.DrawPath(outline, rim);
        }
    }

    /// <summary>Returns a circle or the polygon that the stand's view has, with a corner at the top.</summary>
    private static SKPath Outline(Motif motif, SKPoint middle, float wide, float high)
    {
        var corners = (motif.Number % 4) switch { 1 => 60, 2 => 8, 3 => 6, _ => 5 };
        using var path = new SKPathBuilder();
        path.AddPoly([.. Enumerable.Range(0, corners).Select(i => i * MathF.Tau / corners)
            .Select(turn => new SKPoint(middle.X + MathF.Sin(turn) * wide, middle.Y - MathF.Cos(turn) * high))], true);
        return path.Detach();
    }
}
