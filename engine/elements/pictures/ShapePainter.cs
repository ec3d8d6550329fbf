using System.Collections.Concurrent;
using System.Numerics;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Engine.Elements;

/// <summary>Paints panels with Skia, once for each look: the picture holds the corners, and its middle stretches to any size.</summary>
internal static class ShapePainter
{
    private const int MaxKept = 512;
    private static readonly ConcurrentDictionary<(ShapeStyle Style, float Scale, int Middle), Sprite> Kept = new();

    public static Sprite Paint(ShapeStyle style, float height, float pixelsPerUnit)
    {
        var scale = MathF.Max(0.25f, pixelsPerUnit);
        var edge = (int)MathF.Ceiling((Corner(style) + Margin(style)) * scale);
        var key = (style, scale, Middle(style, height * scale - 2 * edge));
        if (Kept.TryGetValue(key, out var sprite)) return sprite;
        if (Kept.Count >= MaxKept) Kept.Clear();
        return Kept[key] = PaintAnew(style, scale, edge, key.Item3);
    }

    /// <summary>How far the shadow reaches out.</summary>
    public static float Margin(in ShapeStyle style) => style.Shadow.A > 0 ? style.ShadowBlur * 2 : 0;

    /// <summary>
    /// The rows between the corners. A color that runs through them needs some, but never more than are seen: squeezed, the lines would blur.
    /// </summary>
    private static int Middle(in ShapeStyle style, float seen) =>
        style.Top == style.Bottom ? 2 : (int)BitOperations.RoundUpToPowerOf2((uint)Math.Clamp(seen / 2, 2, 64));

    private static float Corner(in ShapeStyle style) =>
        MathF.Max(MathF.Max(style.UpperLeft, style.UpperRight), MathF.Max(style.LowerLeft, style.LowerRight)) + style.LineWidth + 1;

    private static Sprite PaintAnew(ShapeStyle style, float scale, int edge, int middle)
    {
        var margin = Margin(style);
        var (width, height) = (2 * edge + 2, 2 * edge + middle);
        var texture = Texture.Paint("shape", width, height, canvas =>
        {
            canvas.Scale(scale);
            PaintShape(canvas, style, new SKRect(margin, margin, width / scale - margin, height / scale - margin), edge / scale);
        });
        return new Sprite(texture, Edges.All(edge), scale);
    }

    private static void PaintShape(SKCanvas canvas, in ShapeStyle style, SKRect box, float edge)
    {
        using var outline = Outline(style, box);
        using var paint = new SKPaint { IsAntialias = true };
        if (style.Shadow.A > 0)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.ShadowBlur);
            paint.MaskFilter = blur;
            paint.Color = style.Shadow.ToSkia();
            canvas.DrawPath(outline, paint);
            paint.MaskFilter = null;
        }
        // The color runs through the middle only, since the edges do not stretch.
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, edge), new SKPoint(0, box.Bottom + box.Top - edge), [style.Top.ToSkia(), style.Bottom.ToSkia()], SKShaderTileMode.Clamp);
        paint.Color = SKColors.Black;
        paint.Shader = shader;
        canvas.DrawPath(outline, paint);
        if (style.LineWidth <= 0 || style.Line.A <= 0) return;
        paint.Shader = null;
        paint.Color = style.Line.ToSkia();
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
}
