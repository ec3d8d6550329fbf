using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Reads picture files as people have them: straight from a camera, turned, far too large, or cut short.</summary>
public static class PictureFile
{
    /// <summary>The maximum side in pixels, since many graphics cards take no larger ones.</summary>
    internal const int MaxSide = 4096;

    /// <summary>
    /// The maximum number of pixels, to limit the memory for a picture to a gigabyte. Phones take photos of 108 million, which need up to 8 bytes a pixel until
    /// they have been made smaller. Other kinds of files can need 13.
    /// </summary>
    private const long MaxPhotoPixels = 110_000_000, MaxPixels = 8192 * 8192;

    /// <summary>Held while a picture larger than any texture is decoded: a few small files at once could need all memory.</summary>
    private static readonly Lock LargePicture = new();

    /// <summary>True if the bytes are a complete picture, and not one that is too large to be shown.</summary>
    public static bool IsSound(ReadOnlySpan<byte> file)
    {
        using var codec = PictureCodec.Open(file);
        return IsReadable(codec) && codec.GetPixels(out _) == SKCodecResult.Success;
    }

    /// <summary>Null if the bytes are no picture, or one beyond all measure.</summary>
    internal static SKBitmap? Read(ReadOnlySpan<byte> file, int maxSide = MaxSide)
    {
        using var codec = PictureCodec.Open(file);
        return IsReadable(codec) && Decode(codec, maxSide) is { } picture ? Upright(picture, codec.EncodedOrigin) : null;
    }

    private static bool IsReadable([NotNullWhen(true)] SKCodec? codec) =>
        codec != null && PixelsOf(codec) <= (codec.EncodedFormat == SKEncodedImageFormat.Jpeg ? MaxPhotoPixels : MaxPixels);

    private static long PixelsOf(SKCodec codec) => (long)codec.Info.Width * codec.Info.Height;

    private static SKBitmap? Decode(SKCodec codec, int maxSide)
    {
        var share = Math.Min(1, (float)maxSide / Math.Max(codec.Info.Width, codec.Info.Height));
        var nearest = share < 1 ? codec.GetScaledDimensions(share) : codec.Info.Size; // some kinds of files can be read smaller
        if (PixelsOf(codec) <= MaxSide * MaxSide) return Shrunk(); // a file that is read smaller may still need the memory for all its pixels
        lock (LargePicture) return Shrunk();

        SKBitmap? Shrunk()
        {
            if (SKBitmap.Decode(codec, InfoOf(nearest.Width, nearest.Height)) is not { } read) return null;
            if (Math.Max(read.Width, read.Height) <= maxSide) return read;
            using (read) return read.Resize(InfoOf(Math.Max(1, (int)(codec.Info.Width * share)), Math.Max(1, (int)(codec.Info.Height * share))),
                SkiaConversions.Smooth);
        }
    }

    /// <summary>Returns the format to decode to. It always has alpha, since the end of a file that was cut short is transparent.</summary>
    private static SKImageInfo InfoOf(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>Cameras leave a picture as it fell on the film, and note how they were held.</summary>
    private static SKBitmap Upright(SKBitmap picture, SKEncodedOrigin origin)
    {
        if (origin is SKEncodedOrigin.TopLeft or SKEncodedOrigin.Default) return picture;
        var isOnItsSide = origin >= SKEncodedOrigin.LeftTop;
        var (width, height) = isOnItsSide ? (picture.Height, picture.Width) : (picture.Width, picture.Height);
        var upright = new SKBitmap(InfoOf(width, height));
        using var canvas = new SKCanvas(upright);
        var fromRight = origin is SKEncodedOrigin.TopRight or SKEncodedOrigin.BottomRight or SKEncodedOrigin.RightTop or SKEncodedOrigin.RightBottom;
        var fromBelow = origin is SKEncodedOrigin.BottomRight or SKEncodedOrigin.BottomLeft or SKEncodedOrigin.RightBottom or SKEncodedOrigin.LeftBottom;
        if (fromRight) canvas.Scale(-1, 1, width / 2f, 0);
        if (fromBelow) canvas.Scale(1, -1, 0, height / 2f);
        if (isOnItsSide) canvas.Concat(new SKMatrix(0, 1, 0, 1, 0, 0, 0, 0, 1)); // columns become rows
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default);
        picture.Dispose();
        return upright;
    }
}
