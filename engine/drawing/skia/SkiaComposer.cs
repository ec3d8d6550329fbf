using System.Numerics;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Paints a draw list with Skia alone: no window, no OpenGL. Any thread may do so with a list of its own.</summary>
public sealed class SkiaComposer : IDisposable
{
    private readonly SKCanvas canvas;
    private readonly int width, height;
    private readonly float time;
    private readonly SKPaint paint = new();

    private SkiaComposer(SKCanvas canvas, int width, int height, float time)
    {
        this.time = time;
        this.canvas = canvas;
        this.width = width;
        this.height = height;
    }

    /// <summary>The part of the list's space that <paramref name="area"/> names, as a picture of the given size.</summary>
    public static Texture Paint(DrawList list, Rect area, int width, int height, string name = "composed", float time = 0) =>
        Texture.Paint(name, width, height, canvas => Compose(list, Projection.Flat(area), canvas, width, height, time));

    /// <summary>Paints the list over what the canvas already shows. The time is for materials that move.</summary>
    public static void Compose(DrawList list, Matrix4x4 viewProjection, SKCanvas canvas, int width, int height, float time = 0)
    {
        using var composer = new SkiaComposer(canvas, width, height, time);
        composer.Compose(list, viewProjection);
    }

    public void Dispose() => paint.Dispose();

    private void Compose(DrawList list, Matrix4x4 viewProjection)
    {
        var placement = new Placement(viewProjection, width, height);
        var clip = -1;
        canvas.Save();
        foreach (ref readonly var item in list.Items)
        {
            if (item.Clip != clip)
            {
                clip = item.Clip;
                canvas.Restore();
                canvas.Save();
                ApplyClips(list, viewProjection, clip);
            }
            var matrix = ToScreen(placement.For(list, item, out _));
            canvas.SetMatrix(matrix);
            paint.IsAntialias = matrix is not { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0 };
            Draw(list, item);
        }
        canvas.Restore();
    }

    private void ApplyClips(DrawList list, in Matrix4x4 viewProjection, int clip)
    {
        for (; clip >= 0; clip = list.Clips[clip].Outer)
        {
            var (area, world, _) = list.Clips[clip];
            canvas.SetMatrix(ToScreen(list.Worlds[world] * viewProjection));
            canvas.ClipRect(new(area.Left, area.Bottom, area.Right, area.Top));
        }
    }

    private void Draw(DrawList list, in DrawItem item)
    {
        var corners = list.Vertices.Slice(item.First, item.Count);
        using var outline = new SKPathBuilder();
        outline.AddPoly(Points(corners));
        using var path = outline.Detach();
        if (canvas.QuickReject(path)) return;
        var tint = corners[0].Color;
        var color = new SKColor((byte)tint, (byte)(tint >> 8), (byte)(tint >> 16), (byte)(tint >> 24));
        using var picture = item.Texture == Texture.White && item.Material == null ? null : ShaderFor(item.Texture, corners, item.Material != null);
        using var material = item.Material == null ? null : SkiaMaterials.For(item.Material, picture!, item.Texture, corners, time);
        using var filter = picture != null && material == null && (tint & 0xFFFFFF) != 0xFFFFFF
            ? SKColorFilter.CreateBlendMode(color.WithAlpha(255), SKBlendMode.Modulate) : null;
        paint.Shader = material ?? picture;
        paint.ColorFilter = filter;
        paint.Color = material == null ? color : SKColors.White;
        paint.BlendMode = BlendOf(item.Material?.Blend ?? Blend.Alpha);
        canvas.DrawPath(path, paint);
    }

    private static SKPoint[] Points(ReadOnlySpan<DrawVertex> corners)
    {
        var points = new SKPoint[corners.Length];
        for (var i = 0; i < points.Length; i++) points[i] = new(corners[i].Position.X, corners[i].Position.Y);
        return points;
    }

    /// <summary>How a value of the corners follows from the place, which is the same all over the area.</summary>
    internal static Matrix3x2 MapOf(ReadOnlySpan<DrawVertex> corners, Func<DrawVertex, Vector2> value)
    {
        var places = Spanned(corners[0].Position, corners[1].Position, corners[^1].Position);
        return Matrix3x2.Invert(places, out var back) ? back * Spanned(value(corners[0]), value(corners[1]), value(corners[^1])) : default;
    }

    /// <summary>The picture laid so that every corner meets its own point of it; materials read it pixel by pixel instead.</summary>
    private static SKShader ShaderFor(Texture texture, ReadOnlySpan<DrawVertex> corners, bool forMaterial)
    {
        var tile = texture.Repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        var sampling = texture.IsPixelArt ? new SKSamplingOptions(SKFilterMode.Nearest) : SkiaConversions.Smooth;
        if (forMaterial) return texture.Image.ToShader(tile, tile, sampling);
        var toPixels = MapOf(corners, corner => new(corner.Uv.X * texture.Width, (1 - corner.Uv.Y) * texture.Height));
        return Matrix3x2.Invert(toPixels, out var map)
            ? texture.Image.ToShader(tile, tile, sampling, new SKMatrix(map.M11, map.M21, map.M31, map.M12, map.M22, map.M32, 0, 0, 1))
            : SKShader.CreateEmpty();
    }

    /// <summary>Brings (0, 0), (1, 0) and (0, 1) to three points.</summary>
    private static Matrix3x2 Spanned(Vector2 a, Vector2 b, Vector2 c) => new(b.X - a.X, b.Y - a.Y, c.X - a.X, c.Y - a.Y, a.X, a.Y);

    /// <summary>The plane z = 0 of a space as it falls on the screen, y down.</summary>
    private SKMatrix ToScreen(in Matrix4x4 m)
    {
        var (x, y) = (width / 2f, height / 2f);
        return new(
            (m.M11 + m.M14) * x, (m.M21 + m.M24) * x, (m.M41 + m.M44) * x,
            (m.M14 - m.M12) * y, (m.M24 - m.M22) * y, (m.M44 - m.M42) * y,
            m.M14, m.M24, m.M44);
    }

    private static SKBlendMode BlendOf(Blend blend) => blend switch
    {
        Blend.Opaque => SKBlendMode.Src,
        Blend.Add => SKBlendMode.Plus,
        Blend.Multiply => SKBlendMode.Multiply,
        Blend.Screen => SKBlendMode.Screen,
        _ => SKBlendMode.SrcOver,
    };
}
