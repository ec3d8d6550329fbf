using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>An emblem as relief in one metal, such as a smith would put on a box.</summary>
internal static class Metalwork
{
    public static readonly SKColor Brass = new(0xD9, 0xAE, 0x62);

    private static readonly Dictionary<Ink, float> Lightness = new()
    {
        [Ink.Body] = 0, [Ink.Deep] = -0.42f, [Ink.Pale] = 0.34f, [Ink.Trim] = -0.16f, [Ink.Metal] = 0.16f, [Ink.Bone] = 0.42f,
    };

    /// <summary>Paints the emblem around a point; the size is half its height.</summary>
    public static void Paint(SKCanvas canvas, Motif motif, float x, float y, float size, SKColor? metal = null)
    {
        var figure = new Figure();
        motif.Emblem(figure, new Dice(motif.Number));
        var color = metal ?? Brass;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        Shadow(canvas, figure);
        foreach (var part in figure.Parts) Part(canvas, part, color, motif.Glow);
        canvas.Restore();
    }

    private static void Shadow(SKCanvas canvas, Figure figure)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.05f);
        using var paint = new SKPaint { Color = new SKColor(0, 0, 0, 150), MaskFilter = blur, IsAntialias = true };
        canvas.Save();
        canvas.Translate(0.02f, 0.06f);
        foreach (var part in figure.Parts) canvas.DrawPath(part.Outline, paint);
        canvas.Restore();
    }

    private static void Part(SKCanvas canvas, FigurePart part, SKColor metal, SKColor glow)
    {
        using var paint = new SKPaint { IsAntialias = true };
        if (part.Ink == Ink.Glow)
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.07f);
            paint.Color = glow.Fade(0.8f);
            paint.MaskFilter = soft;
            canvas.DrawPath(part.Outline, paint);
            paint.MaskFilter = null;
            paint.Color = glow.Lighter(0.6f);
            canvas.DrawPath(part.Outline, paint);
        }
        else
        {
            var light = Lightness[part.Ink];
            var color = light < 0 ? metal.Darker(-light) : metal.Lighter(light);
            using var shine = SKShader.CreateLinearGradient(new(-0.5f, -1), new(0.5f, 1),
                [color.Lighter(0.45f), color, color.Darker(0.42f), color.Darker(0.1f)], [0, 0.35f, 0.8f, 1], SKShaderTileMode.Clamp);
            paint.Shader = shine;
            canvas.DrawPath(part.Outline, paint);
            paint.Shader = null;
            if (!part.IsLine) Edge(canvas, part.Outline, paint, metal);
        }
        part.Outline.Dispose();
    }

    private static void Edge(SKCanvas canvas, SKPath outline, SKPaint paint, SKColor metal)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 0.035f;
        paint.Color = metal.Darker(0.8f);
        canvas.DrawPath(outline, paint);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        canvas.Translate(0.012f, 0.016f);
        paint.StrokeWidth = 0.03f;
        paint.Color = metal.Lighter(0.75f).Fade(0.75f);
        canvas.DrawPath(outline, paint);
        canvas.Restore();
    }
}
