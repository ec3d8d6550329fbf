using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// The rows of a picture, its pixels as numbers with alpha on top. Asks the bitmap only once for where they lie, since
/// each question waits for the threads that paint. It does not hold the bitmap: whoever made it has to.
/// </summary>
internal readonly unsafe ref struct PixelRows
{
    private const uint Opaque = 0xFF000000;

    public PixelRows(SKBitmap pixels)
    {
        var info = pixels.Info;
        First = (byte*)pixels.GetPixels();
        (RowBytes, Width, Height) = (pixels.RowBytes, info.Width, info.Height);
    }

    public byte* First { get; }

    public int RowBytes { get; }

    public int Width { get; }

    public int Height { get; }

    public bool AreOpaque
    {
        get
        {
            for (var row = 0; row < Height; row++)
                if (this[row].ContainsAnyInRange(0u, Opaque - 1)) return false;
            return true;
        }
    }

    public Span<uint> this[int row] => new(First + row * RowBytes, Width);
}
