using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Elements;

/// <summary>
/// Paints panels with Skia, once for each look: the picture holds the corners, and its middle stretches. Only a panel whose
/// colour runs from top to bottom needs a picture of its own height.
/// </summary>
internal static class ShapePainter
{
    private const int MostKept = 512;
    private static readonly ConcurrentDictionary<(ShapeStyle Style, float Scale, int Height), Sprite> Kept = new();

    public static Sprite Paint(ShapeStyle style, float height, float pixelsPerUnit)
    {
        var scale = MathF.Max(0.25f, pixelsPerUnit);
        var corner = Corner(style);
        var pixels = style.Top == style.Bottom ? 0 : (int)MathF.Ceiling(height * scale);
        var key = (style, scale, pixels);
        if (Kept.TryGetValue(key, out var sprite)) return sprite;
        if (Kept.Count >= MostKept) Kept.Clear();
        return Kept[key] = Paint(style, corner, scale, pixels);
    }

    /// <summary>How far the shadow reaches out.</summary>
    public static float Margin(in ShapeStyle style) => style.Shadow.A > 0 ? style.ShadowBlur * 2 : 0;

    private static float Corner(in ShapeStyle style) =>
        MathF.Max(MathF.Max(style.UpperLeft, style.UpperRight), MathF.Max(style.LowerLeft, style.LowerRight)) + style.LineWidth + 1;

    private static Sprite Paint(ShapeStyle style, float corner, float scale, int innerHeight)
    {
        var margin = Margin(style);
        var edge = (int)MathF.Ceiling((corner + margin) * scale);
        var width = 2 * edge + 2;
        var height = innerHeight > 0 ? innerHeight + (int)MathF.Ceiling(2 * margin * scale) : width;
        var texture = Texture.Paint("shape", width, height, canvas =>
        {
            canvas.Scale(scale);
            PaintShape(canvas, style, new SKRect(margin, margin, width / scale - margin, height / scale - margin));
        });
        var upright = innerHeight > 0 ? 0 : edge;
        return new Sprite(texture, new Edges(edge, edge, upright, upright), scale);
    }

    private static void PaintShape(SKCanvas canvas, in ShapeStyle style, SKRect box)
    {
        using var outline = Outline(style, box);
        using var paint = new SKPaint { IsAntialias = true };
        if (style.Shadow.A > 0)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.ShadowBlur);
            paint.MaskFilter = blur;
            paint.Color = Colour(style.Shadow);
            canvas.DrawPath(outline, paint);
            paint.MaskFilter = null;
        }
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, box.Top), new SKPoint(0, box.Bottom), [Colour(style.Top), Colour(style.Bottom)], SKShaderTileMode.Clamp);
        paint.Color = SKColors.Black;
        paint.Shader = shader;
        canvas.DrawPath(outline, paint);
        if (style.LineWidth <= 0 || style.Line.A <= 0) return;
        paint.Shader = null;
        paint.Color = Colour(style.Line);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = style.LineWidth * 2; // the outer half is clipped away
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        canvas.DrawPath(outline, paint);
        canvas.Restore();
    }

    private static SKPath Outline(in ShapeStyle style, SKRect box)
    {
        var (a, b, c, d) = (style.UpperLeft, style.UpperRight, style.LowerRight, style.LowerLeft);
        using var path = new SKPathBuilder();
        if (style.IsRound)
        {
            using var round = new SKRoundRect();
            round.SetRectRadii(box, [new(a, a), new(b, b), new(c, c), new(d, d)]);
            path.AddRoundRect(round);
            return path.Detach();
        }
        path.AddPoly(
        [
            new(box.Left, box.Top + a), new(box.Left + a, box.Top), new(box.Right - b, box.Top), new(box.Right, box.Top + b),
            new(box.Right, box.Bottom - c), new(box.Right - c, box.Bottom), new(box.Left + d, box.Bottom), new(box.Left, box.Bottom - d),
        ]);
        return path.Detach();
    }

    private static SKColor Colour(Rgba colour) => new(Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A));

    private static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
