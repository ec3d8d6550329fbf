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
        using var hole = Window(motif.Number % 5, SKRect.Inflate(outer, -Width, -Width));
        canvas.Save();
        canvas.ClipPath(hole, SKClipOperation.Difference, true);
        using var body = Plates.CutCorners(outer, Cut);
        canvas.ClipPath(body, antialias: true);
        Cloth.Paint(canvas, new SKRect(0, 0, Size, Size), motif, 2.4f);
        canvas.Restore();
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        for (var i = 0; i < 24; i++) Sign(brush, motif, i);
        Plates.Inlay(canvas, outer, Cut, 11);
        Plates.Inlay(canvas, hole, 6);
        foreach (var turn in new[] { 0, 90, 180, 270 })
        {
            canvas.Save();
            canvas.RotateDegrees(turn, Size / 2f, Size / 2f);
            Gem(canvas, motif, Size / 2f, 10 + Width / 2 + 2, turn == 0 ? 30 : 20);
            canvas.Restore();
        }
    }

    /// <summary>Returns the opening for the face: cut corners, a circle, an arch, a flower of four leaves or a shield.</summary>
    private static SKPath Window(int kind, SKRect box)
    {
        const float cut = Cut - Width * 0.42f;
        if (kind == 1) return Plates.CutCorners(box, cut);
        using var path = new SKPathBuilder();
        switch (kind)
        {
            case 2:
                path.AddOval(box);
                break;
            case 3: // an arch
                path.MoveTo(box.Left + 14, box.Bottom - cut);
                path.CubicTo(box.Left + 14, box.Top + 130, box.MidX - 90, box.Top + 50, box.MidX, box.Top);
                path.CubicTo(box.MidX + 90, box.Top + 50, box.Right - 14, box.Top + 130, box.Right - 14, box.Bottom - cut);
                path.LineTo(box.Right - cut, box.Bottom);
                path.LineTo(box.Left + cut, box.Bottom);
                break;
            case 4: // four leaves
                path.AddPoly([.. Enumerable.Range(0, 96).Select(i => i * MathF.Tau / 96).Select(turn =>
                {
                    var reach = box.Width / 2 * (0.84f + 0.16f * MathF.Sqrt(MathF.Abs(MathF.Cos(turn * 2))));
                    return new SKPoint(box.MidX + MathF.Cos(turn) * reach, box.MidY + MathF.Sin(turn) * reach);
                })], false);
                break;
            default: // a shield
                path.MoveTo(box.Left + cut, box.Top + 8);
                path.LineTo(box.Right - cut, box.Top + 8);
                path.LineTo(box.Right - 4, box.Top + cut);
                path.CubicTo(box.Right - 4, box.Bottom - 130, box.Right - 110, box.Bottom - 30, box.MidX, box.Bottom);
                path.CubicTo(box.Left + 110, box.Bottom - 30, box.Left + 4, box.Bottom - 130, box.Left + 4, box.Top + cut);
                break;
        }
        path.Close();
        return path.Detach();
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
