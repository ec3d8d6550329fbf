using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Paints card frames. They lie on top of the picture, so its window is left open. Any change here raises <see cref="CardBuilder.Version"/>.</summary>
internal sealed class FramePainter(SKCanvas canvas, FrameLook look, FrameKind kind)
{
    public static readonly SKColor Edge = new(0x0B, 0x10, 0x1E), Parchment = new(0xF8, 0xF0, 0xDC), ParchmentFoot = new(0xE6, 0xD6, 0xB4);

    private static readonly FrameLook Scale = FrameLook.Of(FrameKind.Spell);

    public void PaintStandard(bool pendulum)
    {
        var window = pendulum ? FaceMap.PendulumArt : FaceMap.Art;
        Ground(16, 20, pendulum);
        NamePlate(FaceMap.NamePlate);
        Open(window, 14);
        if (pendulum) ScalePlates(FaceMap.PendulumPlate, FaceMap.LeftScale, FaceMap.RightScale);
        TextPlate(FaceMap.TextPlate);
    }

    public void PaintSpeed(bool pendulum)
    {
        Ground(12, FaceMap.SpeedCut - 8, pendulum);
        Open(FaceMap.SpeedArt, 26);
        NamePlate(FaceMap.SpeedNamePlate);
        if (pendulum) ScalePlates(FaceMap.SpeedPendulumPlate, FaceMap.SpeedLeftScale, FaceMap.SpeedRightScale);
        TextPlate(FaceMap.SpeedTextPlate);
    }

    private void Ground(float border, float cut, bool pendulum)
    {
        Plates.Fill(canvas, FaceMap.Card, cut + 8, Edge, Edge);
        var inner = SKRect.Inflate(FaceMap.Card, -border, -border);
        using var outline = Plates.CutCorners(inner, cut);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        SKColor[] colors = pendulum ? [look.Top, look.Top, Scale.Top, Scale.Foot] : [look.Top, look.Top, look.Foot, look.Foot];
        using (var shader = SKShader.CreateLinearGradient(new(0, 0), new(pendulum ? 0 : 190, FaceMap.Height), colors,
            [0, pendulum ? 0.4f : 0.12f, pendulum ? 0.72f : 0.9f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader }) canvas.DrawRect(inner, paint);
        Contours();
        Lamplight();
        canvas.Restore();
        Plates.Inlay(canvas, inner, cut, 3.2f, look.Metal);
    }

    /// <summary>Paints the moor as a map engraves it: fine lines of one height.</summary>
    private void Contours()
    {
        using var dark = new SKPaint { Color = Plates.Blend(look.Foot, SKColors.Black, 0.35f).WithAlpha(46),
            Style = SKPaintStyle.Stroke, StrokeWidth = 1.1f, IsAntialias = true };
        using var pale = new SKPaint { Color = Plates.Blend(look.Top, SKColors.White, 0.5f).WithAlpha(52),
            Style = SKPaintStyle.Stroke, StrokeWidth = 1.1f, IsAntialias = true };
        for (var line = 0; line < 66; line++)
        {
            using var path = new SKPathBuilder();
            for (var x = 0f; x <= FaceMap.Width; x += 16)
            {
                var y = line * 17 - 30 + 19 * MathF.Sin(x / 83 + line * 0.13f + (int)kind) + 11 * MathF.Sin(x / 37 - line * 0.21f);
                if (x == 0) path.MoveTo(x, y);
                else path.LineTo(x, y);
            }
            using var contour = path.Detach();
            canvas.DrawPath(contour, dark);
            canvas.Translate(0, 1.2f);
            canvas.DrawPath(contour, pale);
            canvas.Translate(0, -1.2f);
        }
    }

    private void Lamplight()
    {
        using var shader = SKShader.CreateRadialGradient(new(150, 60), 900,
            [new SKColor(255, 240, 205, 92), new SKColor(255, 240, 205, 0), new SKColor(4, 6, 20, 96)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(FaceMap.Card, paint);
    }

    private void NamePlate(SKRect plate)
    {
        Plates.Fill(canvas, plate, 13, Plates.Blend(look.Plate, SKColors.White, 0.14f), look.Plate, Plates.Blend(look.Plate, look.Foot, 0.34f));
        Plates.Sink(canvas, plate, 13, 6);
        Plates.Inlay(canvas, plate, 13, 3, look.Metal);
    }

    private void Open(SKRect window, float cut)
    {
        var rim = SKRect.Inflate(window, 5, 5);
        Plates.Fill(canvas, rim, cut + 2, Edge, Edge);
        using var hole = Plates.CutCorners(window, cut);
        using var clear = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true };
        canvas.DrawPath(hole, clear);
        Plates.Sink(canvas, window, cut, 9);
        Plates.Inlay(canvas, rim, cut + 2, 4, look.Metal);
        Plates.Inlay(canvas, SKRect.Inflate(window, 0.5f, 0.5f), cut, 1.4f, look.Metal);
    }

    private void TextPlate(SKRect plate)
    {
        Plates.Fill(canvas, plate, 15, Parchment, Parchment, ParchmentFoot);
        using (var inside = Plates.CutCorners(plate, 15))
        using (var filter = SKColorFilter.CreateBlendMode(new SKColor(0x8A, 0x6A, 0x3A, 26), SKBlendMode.SrcIn))
        using (var paint = new SKPaint { ColorFilter = filter })
        {
            canvas.Save();
            canvas.ClipPath(inside, antialias: true);
            canvas.DrawImage(Art.Grain.Clouds, plate, new SKSamplingOptions(SKFilterMode.Linear), paint);
            canvas.Restore();
        }
        Plates.Inlay(canvas, plate, 15, 3.6f, look.Metal);
        Plates.Inlay(canvas, SKRect.Inflate(plate, -6, -6), 11, 1.1f, look.Metal);
    }

    private void ScalePlates(SKRect text, SKRect left, SKRect right)
    {
        Plates.Fill(canvas, text, 9, new SKColor(0xF4, 0xF8, 0xEE, 236), new SKColor(0xDC, 0xEA, 0xDC, 236));
        Plates.Inlay(canvas, text, 9, 2.4f, look.Metal);
        foreach (var (plate, color) in new[] { (left, new SKColor(0x2A, 0x62, 0xB0)), (right, new SKColor(0xB4, 0x3C, 0x34)) })
        {
            Plates.Fill(canvas, plate, 9, new SKColor(0xF4, 0xF8, 0xEE, 240), new SKColor(0xDC, 0xEA, 0xDC, 240));
            Plates.Inlay(canvas, plate, 9, 2.4f, look.Metal);
            var (x, y) = (plate.MidX, plate.Top + 27);
            using var path = new SKPathBuilder();
            path.AddPoly([new(x, y - 15), new(x + 12, y), new(x, y + 15), new(x - 12, y)], true);
            using var gem = path.Detach();
            using var shader = SKShader.CreateLinearGradient(new(x - 10, y - 14), new(x + 8, y + 14),
                [Plates.Blend(color, SKColors.White, 0.6f), color, Plates.Blend(color, SKColors.Black, 0.4f)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, IsAntialias = true };
            canvas.DrawPath(gem, paint);
        }
    }
}
