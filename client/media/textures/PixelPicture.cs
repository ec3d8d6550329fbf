using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>
/// Pixels of four bytes (red, green, blue, alpha) that keep their color even where nothing of it is seen, which a
/// <see cref="Texture"/> does not. The first row is the lowest.
/// </summary>
public sealed class PixelPicture(int width, int height, byte[] bytes)
{
    private const int LargestExact = 2048;

    /// <summary>What a texture was made of, where it cannot say so itself.</summary>
    private static readonly ConditionalWeakTable<Texture, Source> Sources = [];

    public PixelPicture(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    public int Width => width;
    public int Height => height;
    public byte[] Bytes => bytes;

    /// <summary>The pixels of a texture: exactly those that it was made of, where it came from here.</summary>
    public static PixelPicture Of(Texture texture)
    {
        if (Sources.TryGetValue(texture, out var source) && source.Version == texture.Version) return source.Picture;
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var read = new byte[info.BytesSize];
        using var pixels = texture.Pixels.PeekPixels();
        using (var pin = new PinnedBytes(read)) pixels.ReadPixels(info, pin.Address, info.RowBytes);
        return new PixelPicture(texture.Width, texture.Height, UpsideDown(read, info.RowBytes));
    }

    /// <summary>Null if the bytes are no picture. A very large one comes smaller, and as a texture would have it.</summary>
    public static PixelPicture? Decode(string name, byte[] file)
    {
        using var codec = PictureCodec.Open(file);
        if (codec == null) return null;
        if (Math.Max(codec.Info.Width, codec.Info.Height) > LargestExact) return Texture.Decode(name, file) is { } smaller ? Of(smaller) : null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var read = new byte[info.BytesSize];
        using var pin = new PinnedBytes(read);
        return codec.GetPixels(info, pin.Address) is SKCodecResult.Success or SKCodecResult.IncompleteInput
            ? new PixelPicture(info.Width, info.Height, UpsideDown(read, info.RowBytes))
            : null;
    }

    public Texture ToTexture(string name)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var pin = new PinnedBytes(UpsideDown(bytes, info.RowBytes));
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var source = new SKPixmap(info, pin.Address)) source.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        var texture = Texture.FromBitmap(name, pixels);
        if (IsSheer) Sources.Add(texture, new Source(this, texture.Version));
        return texture;
    }

    /// <summary>True if the picture is partly transparent, so that a texture would lose colors.</summary>
    private bool IsSheer
    {
        get
        {
            for (var alpha = 3; alpha < bytes.Length; alpha += 4)
                if (bytes[alpha] < 255) return true;
            return false;
        }
    }

    private static byte[] UpsideDown(byte[] rows, int rowLength)
    {
        var turned = new byte[rows.Length];
        for (int from = 0, to = rows.Length - rowLength; from < rows.Length; from += rowLength, to -= rowLength)
            Buffer.BlockCopy(rows, from, turned, to, rowLength);
        return turned;
    }

    private sealed record Source(PixelPicture Picture, int Version);

    private sealed class PinnedBytes(byte[] bytes) : IDisposable
    {
        private GCHandle handle = GCHandle.Alloc(bytes, GCHandleType.Pinned);

        public nint Address => handle.AddrOfPinnedObject();

        public void Dispose() => handle.Free();
    }
}
