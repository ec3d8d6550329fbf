using System.Numerics;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Paints a draw list with Skia alone: no window, no OpenGL. Any thread may do so with a list of its own.</summary>
public sealed class SkiaComposer : IDisposable
{
    private readonly SKCanvas canvas;
    private readonly int width, height;
    private readonly SKPaint paint = new() { IsAntialias = false };

    private SkiaComposer(SKCanvas canvas, int width, int height)
    {
        this.canvas = canvas;
        this.width = width;
        this.height = height;
    }

    /// <summary>The part of the list's space that <paramref name="area"/> names, as a picture of the given size.</summary>
    public static Texture Paint(DrawList list, Rect area, int width, int height, string name = "composed") =>
        Texture.Paint(name, width, height, canvas => Compose(list, Projection.Flat(area), canvas, width, height));

    /// <summary>Paints the list over what the canvas already shows.</summary>
    public static void Compose(DrawList list, Matrix4x4 viewProjection, SKCanvas canvas, int width, int height)
    {
        using var composer = new SkiaComposer(canvas, width, height);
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
            canvas.SetMatrix(ToScreen(placement.For(list, item, out _)));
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
        var tint = corners[0].Colour;
        var colour = new SKColor((byte)tint, (byte)(tint >> 8), (byte)(tint >> 16), (byte)(tint >> 24));
        using var shader = item.Texture == Texture.White ? null : ShaderFor(item.Texture, corners);
        using var filter = shader != null && (tint & 0xFFFFFF) != 0xFFFFFF
            ? SKColorFilter.CreateBlendMode(colour.WithAlpha(255), SKBlendMode.Modulate) : null;
        paint.Shader = shader;
        paint.ColorFilter = filter;
        paint.Color = colour;
        paint.BlendMode = BlendOf(item.Material?.Blend ?? Blend.Alpha);
        using var outline = new SKPathBuilder();
        outline.AddPoly([.. Points(corners)]);
        using var path = outline.Detach();
        canvas.DrawPath(path, paint);
    }

    private static IEnumerable<SKPoint> Points(ReadOnlySpan<DrawVertex> corners)
    {
        var points = new SKPoint[corners.Length];
        for (var i = 0; i < points.Length; i++) points[i] = new(corners[i].Position.X, corners[i].Position.Y);
        return points;
    }

    /// <summary>The picture laid so that every corner meets its own point of it.</summary>
    private static SKShader ShaderFor(Texture texture, ReadOnlySpan<DrawVertex> corners)
    {
        var tile = texture.Repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        var sampling = texture.IsPixelArt ? new SKSamplingOptions(SKFilterMode.Nearest) : SkiaHelp.Smooth;
        return texture.Image.ToShader(tile, tile, sampling, PictureToLocal(texture, corners));
    }

    private static SKMatrix PictureToLocal(Texture texture, ReadOnlySpan<DrawVertex> corners)
    {
        var (a, b, c) = (corners[0], corners[1], corners[^1]);
        var uvs = new Matrix3x2(b.Uv.X - a.Uv.X, b.Uv.Y - a.Uv.Y, c.Uv.X - a.Uv.X, c.Uv.Y - a.Uv.Y, a.Uv.X, a.Uv.Y);
        var places = new Matrix3x2(
            b.Position.X - a.Position.X, b.Position.Y - a.Position.Y, c.Position.X - a.Position.X, c.Position.Y - a.Position.Y, a.Position.X, a.Position.Y);
        if (!Matrix3x2.Invert(uvs, out var back)) return SKMatrix.Identity;
        var pixels = new Matrix3x2(1f / texture.Width, 0, 0, -1f / texture.Height, 0, 1);
        var map = pixels * back * places;
        return new(map.M11, map.M21, map.M31, map.M12, map.M22, map.M32, 0, 0, 1);
    }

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
