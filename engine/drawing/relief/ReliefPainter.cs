using System.Numerics;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// Paints a surface with metal let into it: its picture, and a relief for the shader "Inlay" to light. The picture has a
/// little of that light painted in, for machines that work out no light of their own. Units run right and up from the middle.
/// </summary>
public sealed class ReliefPainter : IDisposable
{
    private readonly SKBitmap colors, heights, metal;
    private readonly SKCanvas color, height, mask;
    private readonly float pixelsPerUnit;

    /// <param name="center">The point that lies in the middle of the picture.</param>
    public ReliefPainter(Vector2 size, float pixelsPerUnit, Vector2 center = default)
    {
        this.pixelsPerUnit = pixelsPerUnit;
        var (width, rows) = ((int)(size.X * pixelsPerUnit), (int)(size.Y * pixelsPerUnit));
        (colors, color) = Make(width, rows, SKColorType.Bgra8888);
        (heights, height) = Make(width, rows, SKColorType.Gray8);
        (metal, mask) = Make(width, rows, SKColorType.Gray8);
        foreach (var canvas in (ReadOnlySpan<SKCanvas>)[color, height, mask]) canvas.Translate(-center.X, -center.Y);
    }

    /// <summary>The picture, to paint cloth and wood on before anything is let in.</summary>
    public SKCanvas Ground => color;

    /// <summary>Paints a line of metal with a rounded back, in a narrow dark groove.</summary>
    public void Inlay(SKPath path, float width, Rgba tint)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Miter };
        paint.Color = SKColors.Black.WithAlpha(90);
        paint.StrokeWidth = width * 2.1f;
        color.DrawPath(path, paint);
        paint.StrokeWidth = width;
        paint.Color = tint.ToSkia();
        color.DrawPath(path, paint);
        paint.Color = SKColors.White;
        mask.DrawPath(path, paint);
        foreach (var (share, level) in (ReadOnlySpan<(float, byte)>)[(1, 90), (0.75f, 150), (0.5f, 200), (0.25f, 230)])
        {
            paint.StrokeWidth = width * share;
            paint.Color = new SKColor(level, level, level);
            height.DrawPath(path, paint);
        }
    }

    /// <summary>The finished picture, or the relief with the slopes in red and green and the metal in blue. It lives as long as the painter.</summary>
    public SKBitmap Finish(bool asRelief = false)
    {
        Parallel.For(0, colors.Height, row => Carve(row, asRelief));
        return colors;
    }

    public void Dispose()
    {
        foreach (var canvas in (ReadOnlySpan<SKCanvas>)[color, height, mask]) canvas.Dispose();
        foreach (var bitmap in (ReadOnlySpan<SKBitmap>)[colors, heights, metal]) bitmap.Dispose();
    }

    private void Carve(int row, bool asRelief)
    {
        var above = Row<byte>(heights, Math.Max(0, row - 1));
        var below = Row<byte>(heights, Math.Min(heights.Height - 1, row + 1));
        var here = Row<byte>(heights, row);
        var shiny = Row<byte>(metal, row);
        var seen = Row<uint>(colors, row);
        for (var x = 0; x < seen.Length; x++)
        {
            if (!asRelief && shiny[x] == 0) continue;
            var across = (here[Math.Min(seen.Length - 1, x + 1)] - here[Math.Max(0, x - 1)]) / 255f;
            var up = (above[x] - below[x]) / 255f;
            seen[x] = asRelief
                ? 0xFF000000 | Byte(across) << 16 | Byte(up) << 8 | shiny[x]
                : Lit(seen[x], 1 + (-0.7f * across - 1.1f * up) * shiny[x] / 255f); // the lamp stands behind, to the left
        }
    }

    private static uint Byte(float slope) => (uint)(Math.Clamp(slope * 0.5f + 0.5f, 0, 1) * 255 + 0.5f);

    private static uint Lit(uint pixel, float light)
    {
        var lit = 0xFF000000;
        for (var shift = 0; shift < 24; shift += 8) lit |= (uint)Math.Clamp((pixel >> shift & 255) * light, 0, 255) << shift;
        return lit;
    }

    private static unsafe Span<T> Row<T>(SKBitmap bitmap, int row) where T : unmanaged =>
        new((byte*)bitmap.GetPixels() + row * bitmap.RowBytes, bitmap.Width);

    private (SKBitmap, SKCanvas) Make(int width, int rows, SKColorType kind)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, rows, kind, SKAlphaType.Opaque));
        var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        canvas.Translate(width / 2f, rows / 2f);
        canvas.Scale(pixelsPerUnit, -pixelsPerUnit);
        return (bitmap, canvas);
    }
}
