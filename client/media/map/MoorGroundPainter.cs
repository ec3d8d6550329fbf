using System.Numerics;
using System.Runtime.InteropServices;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Map;

/// <summary>Paints land and sea pixel by pixel: colors by height, shade from a low moon, contour lines, and ripples along the coast.</summary>
internal static class MoorGroundPainter
{
    private const float ContourStep = 0.06f, RippleStep = 0.035f;

    private static readonly SKColor Shallows = new(0xFF2A6478), Deep = new(0xFF0B1B3C), Foam = new(0xFFA8D8DC), Shore = new(0xFFE8CF98);
    private static readonly SKColor Heather = new(0xFF6C4C76), Shadow = new(0xFF111634), Moonlight = new(0xFFFFE6B8);

    /// <summary>The colors of the land from the beach to the tops, in equal steps of height.</summary>
    private static readonly SKColor[] Land =
        [new(0xFF55704E), new(0xFF3C5E48), new(0xFF4A6446), new(0xFF6A6848), new(0xFF75604F), new(0xFF6C5A66), new(0xFF74708A), new(0xFFA5A0B0)];

    /// <param name="resolution">Pixels per map unit.</param>
    public static SKBitmap Paint(MoorTerrain terrain, int resolution)
    {
        var info = new SKImageInfo(MoorTerrain.Width * resolution, MoorTerrain.Height * resolution, SKColorType.Bgra8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        Parallel.For(0, info.Height, y =>
        {
            var row = MemoryMarshal.Cast<byte, SKColor>(bitmap.GetPixelSpan(0, y));
            for (var x = 0; x < info.Width; x++) row[x] = ColorAt(terrain, new Vector2(x, y) / resolution);
        });
        return bitmap;
    }

    private static SKColor ColorAt(MoorTerrain terrain, Vector2 point)
    {
        var (height, slope) = (terrain.At(point), terrain.Slope(point));
        var steepness = slope.Length() + 1e-5f;
        var color = height < 0 ? Sea(-height, steepness) : Ground(point, height, slope, steepness);
        return color.Mix(Shore, Line(Math.Abs(height) / steepness, 1.5f) * 0.9f);
    }

    private static SKColor Sea(float depth, float steepness)
    {
        var ripple = Line(OffStep(depth, RippleStep) / steepness, 0.9f) * Math.Max(0, 1 - depth / 0.17f);
        return Shallows.Mix(Deep, Math.Min(1, MathF.Sqrt(depth / 0.3f))).Mix(Foam, ripple * 0.4f);
    }

    private static SKColor Ground(Vector2 point, float height, Vector2 slope, float steepness)
    {
        var band = Math.Min(height / 0.13f, Land.Length - 1.001f);
        var color = Land[(int)band].Mix(Land[(int)band + 1], band - (int)band);
        var heather = Math.Clamp(MoorTerrain.Noise(point, 120, 2, 40) * 1.6f + 0.2f, 0, 0.75f) * Math.Clamp((height - 0.18f) * 7, 0, 1);
        color = color.Mix(Heather, heather).Mix(Shore, Math.Max(0, 0.5f - height * 22));
        var light = Math.Clamp((slope.X + slope.Y) * 60, -0.62f, 0.5f);
        color = light > 0 ? color.Mix(Moonlight, light * 0.5f) : color.Mix(Shadow, -light);
        return color.Mix(Shadow, 0.14f + Line(OffStep(height, ContourStep) / steepness, 0.7f) * 0.26f);
    }

    /// <summary>The distance to the nearest multiple of the step.</summary>
    private static float OffStep(float value, float step) => Math.Abs(value - MathF.Round(value / step) * step);

    /// <summary>How much of a line covers a point at this distance from its middle.</summary>
    private static float Line(float distance, float width) => Math.Max(0, 1 - distance / width);
}
