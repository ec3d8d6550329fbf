using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>Textures that every picture shares: white, with their pattern in the alpha. Made once.</summary>
internal static class Grain
{
    private const int Size = 512;

    private static readonly Lazy<SKImage> CloudsMade = new(() => Noise(0.006f, 0.014f, 5, 3.1f, -1.25f));
    private static readonly Lazy<SKImage> PaperMade = new(() => Noise(0.55f, 0.62f, 2, 2.2f, -0.85f));
    private static readonly Lazy<SKImage> BrushMade = new(() => Noise(0.012f, 0.16f, 3, 3.4f, -1.45f));

    public static SKImage Clouds => CloudsMade.Value;

    public static SKImage Paper => PaperMade.Value;

    /// <summary>Dry strokes from side to side.</summary>
    public static SKImage Brush => BrushMade.Value;

    private static SKImage Noise(float across, float down, int octaves, float contrast, float offset)
    {
        using var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(pixels))
        {
            using var noise = SKShader.CreatePerlinNoiseFractalNoise(across, down, octaves, 7, new SKSizeI(Size, Size));
            using var toAlpha = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, contrast, 0, 0, 0, offset]);
            using var paint = new SKPaint { Shader = noise, ColorFilter = toAlpha, BlendMode = SKBlendMode.Src };
            canvas.DrawRect(0, 0, Size, Size, paint);
        }
        pixels.SetImmutable();
        return SKImage.FromBitmap(pixels);
    }
}
