using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>Frames around faces: brass with the house's cloth let in, open in the middle.</summary>
internal static class ProfileFramePainter
{
    public const int Size = 512;

    private const float Cut = 96, Width = 46;

    public static void Paint(SKCanvas canvas, Motif motif)
    {
        var outer = new SKRect(10, 10, Size - 10, Size - 10);
        var inner = SKRect.Inflate(outer, -Width, -Width);
        using (var hole = Plates.CutCorners(inner, Cut - Width * 0.42f))
        {
            canvas.Save();
            canvas.ClipPath(hole, SKClipOperation.Difference, true);
            using var body = Plates.CutCorners(outer, Cut);
            canvas.ClipPath(body, antialias: true);
            Cloth.Paint(canvas, new SKRect(0, 0, Size, Size), motif, 2.4f);
            canvas.Restore();
        }
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        for (var i = 0; i < 24; i++) Sign(brush, motif, i);
        Plates.Inlay(canvas, outer, Cut, 11);
        Plates.Inlay(canvas, inner, Cut - Width * 0.42f, 6);
        foreach (var turn in new[] { 0, 90, 180, 270 })
        {
            canvas.Save();
            canvas.RotateDegrees(turn, Size / 2f, Size / 2f);
            Gem(canvas, motif, Size / 2f, 10 + Width / 2 + 2, turn == 0 ? 30 : 20);
            canvas.Restore();
        }
    }

    private static void Sign(Brush brush, Motif motif, int number)
    {
        var side = number / 6;
        var place = number % 6;
        var x = Size / 2f + (place < 3 ? -1 : 1) * (52 + place % 3 * 34);
        brush.Canvas.Save();
        brush.Canvas.RotateDegrees(side * 90, Size / 2f, Size / 2f);
        Glyphs.Paint(brush, motif.Number * 60 + number, x, 10 + Width / 2, 11, 3, motif.Glow);
        brush.Canvas.Restore();
    }

    private static void Gem(SKCanvas canvas, Motif motif, float x, float y, float size)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([new(x, y - size), new(x + size * 0.8f, y), new(x, y + size), new(x - size * 0.8f, y)], true);
        using var stone = path.Detach();
        using var shader = SKShader.CreateLinearGradient(new(x - size, y - size), new(x + size, y + size),
            [motif.Glow.Lighter(0.7f), motif.Glow, motif.Cloth, motif.Cloth.Lighter(0.3f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        using var rim = new SKPaint { Color = Plates.BrassLight, Style = SKPaintStyle.Stroke, StrokeWidth = 6, IsAntialias = true };
        using var edge = new SKPaint { Color = new SKColor(0, 0, 0, 170), Style = SKPaintStyle.Stroke, StrokeWidth = 10, IsAntialias = true };
        canvas.DrawPath(stone, edge);
        canvas.DrawPath(stone, paint);
        canvas.DrawPath(stone, rim);
    }
}
