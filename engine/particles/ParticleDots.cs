using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Engine.Particles;

/// <summary>The picture of particles that name none: white, and softer towards the edge.</summary>
internal static class ParticleDots
{
    private const int Size = 64;

    public static Texture Soft { get; } = Make();

    private static Texture Make()
    {
        var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul));
        var rows = new PixelRows(pixels);
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var way = MathF.Sqrt(Square(x) + Square(y));
                var light = MathF.Max(0, 1 - way);
                rows[y][x] = (byte)(255 * light * light) * 0x01010101u; // white, with the alpha multiplied in
            }
        }
        return Texture.FromBitmap("soft dot", pixels);
    }

    private static float Square(int pixel) => MathF.Pow((pixel + 0.5f - Size / 2) / (Size / 2), 2);
}
