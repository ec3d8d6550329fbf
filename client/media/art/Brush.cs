/*
 * Wraps one canvas and one reused paint for all layers of a picture. Each method sets what it
 * needs on the paint and puts back the shader, filter, blend mode or fill style that it changed,
 * since the next call relies on those defaults. Color and stroke width are not put back, so each
 * method that depends on them sets them itself. The canvas stays the caller's; Dispose releases
 * only the paint.
 */
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>The canvas of one picture with everything its layers share. The picture is <see cref="Size"/> units wide and high, y down.</summary>
internal sealed class Brush(SKCanvas canvas, Palette palette, Dice dice, SKPoint sun) : IDisposable
{
    public const float Size = 640;

    private readonly SKPaint paint = new() { IsAntialias = true };

    public SKCanvas Canvas => canvas;

    public Palette Palette => palette;

    public Dice Dice => dice;

    /// <summary>Where the light comes from.</summary>
    public SKPoint Sun => sun;

    public void Fill(SKPath path, SKColor color)
    {
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Takes over the shader and disposes it, so a caller must not use it again.
    /// </summary>
    public void Fill(SKPath path, SKShader shader)
    {
        // A shader supplies the color but the paint's alpha still applies, so an opaque color is
        // needed; otherwise a faded color from an earlier call would thin the gradient.
        paint.Color = SKColors.Black;
        paint.Shader = shader;
        canvas.DrawPath(path, paint);
        paint.Shader = null;
        shader.Dispose();
    }

    /// <summary>Fills and forgets the path.</summary>
    public void Once(SKPath path, SKColor color)
    {
        Fill(path, color);
        path.Dispose();
    }

    public void Shape(SKColor color, params ReadOnlySpan<SKPoint> points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, true);
        // Detach hands over a path of its own, which Once disposes after filling.
        Once(path.Detach(), color);
    }

    public void Dot(float x, float y, float radius, SKColor color, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        paint.Color = color;
        paint.BlendMode = blend;
        canvas.DrawCircle(x, y, radius, paint);
        paint.BlendMode = SKBlendMode.SrcOver;
    }

    public void Line(float x, float y, float toX, float toY, float width, SKColor color)
    {
        paint.Color = color;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawLine(x, y, toX, toY, paint);
    }

    /// <summary>
    /// `flat` scales only the height: radius 10 with flat 0.5 gives an oval 20 wide and 10 high.
    /// </summary>
    public void Ring(float x, float y, float radius, float width, SKColor color, float flat = 1)
    {
        paint.Color = color;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        canvas.DrawOval(x, y, radius, radius * flat, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Paints light that fades out around a point.</summary>
    public void Halo(float x, float y, float radius, SKColor color, SKBlendMode blend = SKBlendMode.Screen)
    {
        paint.Color = SKColors.Black;
        // The middle stop has 35% of the color's own alpha: for alpha 102 that is 0.14, or 35. All
        // stops share one hue, so only the strength falls off.
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.Fade(color.Alpha / 255f * 0.35f), color.Fade(0)],
            [0, 0.4f, 1], SKShaderTileMode.Clamp);
        paint.BlendMode = blend;
        canvas.DrawRect(x - radius, y - radius, radius * 2, radius * 2, paint);
        Reset();
    }

    /// <summary>Bands of color from top to bottom.</summary>
    public void Wash(float top, float bottom, SKColor[] colors, float[]? places = null, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        paint.Color = SKColors.Black;
        paint.Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colors, places, SKShaderTileMode.Clamp);
        paint.BlendMode = blend;
        canvas.DrawRect(0, top, Size, bottom - top, paint);
        Reset();
    }

    /// <summary>Paints a shared texture in one color.</summary>
    public void Texture(SKImage texture, SKRect area, SKColor color, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        // SrcIn keeps the texture's alpha and replaces its color, so the image acts as a stencil.
        // The image is not disposed here, because it is shared.
        using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        paint.Color = SKColors.Black;
        paint.ColorFilter = filter;
        paint.BlendMode = blend;
        canvas.DrawImage(texture, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
        Reset();
    }

    public void Dispose() => paint.Dispose();

    /// <summary>
    /// Disposes the shader, which the methods here create for a single call, but only lets go of
    /// the filter, which Texture disposes itself.
    /// </summary>
    private void Reset()
    {
        paint.Shader?.Dispose();
        paint.Shader = null;
        paint.ColorFilter = null;
        paint.BlendMode = SKBlendMode.SrcOver;
    }
}
