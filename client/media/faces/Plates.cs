using SkiaSharp;

namespace Corvane3.Media;

/// <summary>What frames are built from: plates with cut corners, brass lines, engraved ground.</summary>
internal static class Plates
{
    public static readonly SKColor Brass = new(0xD9, 0xAE, 0x62), BrassLight = new(0xF8, 0xDF, 0xA6), BrassDark = new(0x7A, 0x55, 0x22);

    public static SKPath CutCorners(SKRect box, float cut)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(
        [
            new(box.Left + cut, box.Top), new(box.Right - cut, box.Top), new(box.Right, box.Top + cut), new(box.Right, box.Bottom - cut),
            new(box.Right - cut, box.Bottom), new(box.Left + cut, box.Bottom), new(box.Left, box.Bottom - cut), new(box.Left, box.Top + cut),
        ], true);
        return path.Detach();
    }

    public static void Fill(SKCanvas canvas, SKRect box, float cut, params SKColor[] downwards)
    {
        using var path = CutCorners(box, cut);
        using var shader = SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), downwards, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Paints a line of brass with a lit and a dark edge on the box's outline.</summary>
    public static void Inlay(SKCanvas canvas, SKRect box, float cut, float width, SKColor? metal = null)
    {
        using var path = CutCorners(box, cut);
        Inlay(canvas, path, width, metal);
    }

    public static void Inlay(SKCanvas canvas, SKPath path, float width, SKColor? metal = null)
    {
        var box = path.Bounds;
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, IsAntialias = true, StrokeWidth = width + 2.4f, Color = new SKColor(0, 0, 0, 150) };
        canvas.DrawPath(path, paint);
        var color = metal ?? Brass;
        using var shader = SKShader.CreateLinearGradient(new(box.Left, box.Top), new(box.Right, box.Bottom),
            [Blend(color, SKColors.White, 0.55f), color, Blend(color, SKColors.Black, 0.4f), color, Blend(color, SKColors.White, 0.35f)],
            [0, 0.22f, 0.52f, 0.78f, 1], SKShaderTileMode.Clamp);
        paint.StrokeWidth = width;
        paint.Color = SKColors.Black;
        paint.Shader = shader;
        canvas.DrawPath(path, paint);
    }

    /// <summary>Paints a shadow inside the upper and left edge, as if the plate lay deeper.</summary>
    public static void Sink(SKCanvas canvas, SKRect box, float cut, float depth)
    {
        using var path = CutCorners(box, cut);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, depth / 2);
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = depth, Color = new SKColor(0, 0, 0, 130),
            MaskFilter = blur, IsAntialias = true };
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        canvas.Translate(0, depth * 0.3f);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    public static SKColor Blend(SKColor from, SKColor to, float share) => Art.Colors.Mix(from, to, share);
}
