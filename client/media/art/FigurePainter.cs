using System.Numerics;
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>Paints a figure in the light of its scene: each part has a lit edge and a shaded one, and the feet fade into the ground.</summary>
internal sealed class FigurePainter : IDisposable
{
    private const float Rim = 0.011f, Shade = 0.1f;

    private readonly Coat coat;
    private readonly Palette palette;
    private readonly Vector2 light;
    private readonly Dictionary<Ink, SKShader> fills = [];
    private readonly SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.03f);
    private readonly SKMaskFilter glow = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.035f);
    private readonly SKPaint paint = new() { IsAntialias = true };

    /// <param name="light">The direction from the figure towards the light.</param>
    public FigurePainter(Coat coat, Palette palette, Vector2 light)
    {
        this.coat = coat;
        this.palette = palette;
        this.light = Vector2.Normalize(light);
    }

    /// <summary>Paints the figure. The canvas is scaled so that the figure's square lies from -1 to 1.</summary>
    public void Paint(SKCanvas canvas, Figure figure)
    {
        var area = figure.Parts.Select(part => part.Outline.Bounds).Aggregate(SKRect.Union);
        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(area, 0.02f, 0.02f));
        canvas.SaveLayer(area, null);
        foreach (var part in figure.Parts) Paint(canvas, part);
        AddBrushStrokes(canvas);
        canvas.Restore();
        canvas.Restore();
        foreach (var part in figure.Parts)
        {
            if (part.Ink == Ink.Glow) Shine(canvas, part.Outline);
            part.Outline.Dispose();
        }
    }

    private void Paint(SKCanvas canvas, FigurePart part)
    {
        paint.Shader = FillOf(part.Ink);
        canvas.DrawPath(part.Outline, paint);
        paint.Shader = null;
        if (part.IsLine || part.Ink == Ink.Glow) return;

        canvas.Save();
        canvas.ClipPath(part.Outline, antialias: true);
        paint.Style = SKPaintStyle.Stroke;
        var reach = MathF.Min(Shade, MathF.Min(part.Outline.Bounds.Width, part.Outline.Bounds.Height) * 0.5f);
        if (reach > 0.055f) paint.MaskFilter = soft;
        Edge(canvas, part.Outline, light * reach * 0.45f, reach, palette.Ground.Fade(0.6f));
        paint.MaskFilter = null;
        Edge(canvas, part.Outline, light * -Rim * 0.62f, Rim * 1.5f, palette.Sun.Fade(0.8f));
        paint.Style = SKPaintStyle.Fill;
        canvas.Restore();
    }

    private void Edge(SKCanvas canvas, SKPath outline, Vector2 shift, float width, SKColor color)
    {
        canvas.Save();
        canvas.Translate(shift.X, shift.Y);
        paint.StrokeWidth = width;
        paint.Color = color;
        canvas.DrawPath(outline, paint);
        canvas.Restore();
        paint.Color = SKColors.Black;
    }

    private void AddBrushStrokes(SKCanvas canvas)
    {
        paint.BlendMode = SKBlendMode.SrcATop;
        canvas.Save();
        canvas.RotateDegrees(-52);
        foreach (var (texture, color) in new[] { (Grain.Clouds, palette.Ground.Fade(0.4f)), (Grain.Brush, palette.Horizon.Fade(0.07f)) })
        {
            using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
            paint.ColorFilter = filter;
            canvas.DrawImage(texture, new SKRect(-2, -2, 2, 2), new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
        canvas.Restore();
        paint.ColorFilter = null;
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    private void Shine(SKCanvas canvas, SKPath outline)
    {
        paint.BlendMode = SKBlendMode.Plus;
        paint.MaskFilter = glow;
        paint.Color = palette.Glow.Fade(outline.Bounds.Width > 0.3f ? 0.4f : 0.8f);
        canvas.DrawPath(outline, paint);
        paint.MaskFilter = null;
        paint.BlendMode = SKBlendMode.SrcOver;
        var area = outline.Bounds;
        if (area.Width > 0.3f && area.Height > 0.3f)
        {
            // A large light is not one flat white: it fades towards its foot.
            paint.Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom),
                [palette.Glow.Lighter(0.7f), palette.Glow, palette.Sky.Mix(palette.Glow, 0.3f)], SKShaderTileMode.Clamp);
        }
        paint.Color = palette.Glow.Lighter(0.55f);
        canvas.DrawPath(outline, paint);
        paint.Shader?.Dispose();
        paint.Shader = null;
        paint.Color = SKColors.Black;
    }

    private SKShader FillOf(Ink ink)
    {
        if (fills.TryGetValue(ink, out var made)) return made;
        var color = coat[ink];
        return fills[ink] = SKShader.CreateLinearGradient(new(light.X * 0.4f, -1), new(-light.X * 0.4f, 1.05f),
            [color.Mix(palette.Sun, 0.2f), color, color.Mix(palette.Ground, 0.62f)], [0, 0.42f, 1], SKShaderTileMode.Clamp);
    }

    public void Dispose()
    {
        foreach (var fill in fills.Values) fill.Dispose();
        soft.Dispose();
        glow.Dispose();
        paint.Dispose();
    }
}
