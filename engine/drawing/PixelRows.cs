using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Pixels of four bytes as numbers, alpha on top.</summary>
internal static class PixelRows
{
    private const uint Opaque = 0xFF000000;

    public static unsafe Span<uint> Row(this SKBitmap pixels, int row) => new((byte*)pixels.GetPixels() + row * pixels.RowBytes, pixels.Width);

    public static bool IsFullyOpaque(this SKBitmap pixels)
    {
        for (var row = 0; row < pixels.Height; row++)
            if (pixels.Row(row).ContainsAnyInRange(0u, Opaque - 1)) return false;
        return true;
    }
}
