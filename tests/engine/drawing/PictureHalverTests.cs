using System.Runtime.InteropServices;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Tests.Engine.Drawing;

public sealed class PictureHalverTests
{
    /// <summary>Each row is four pixels that become one, anywhere between others; the largest values must not run into their neighbors.</summary>
    [Theory]
    [InlineData(0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF)]
    [InlineData(0xFF00FF00, 0x00FF00FF, 0xFF00FF00, 0x00FF00FF, 0x80808080)]
    [InlineData(0x80402010, 0x00000000, 0x00000000, 0x00000000, 0x20100804)]
    public void Four_pixels_become_their_mean(uint a, uint b, uint c, uint d, uint expected)
    {
        const int Width = 11;
        const uint Red = 0xFFFF0000;
        for (var x = 0; x < Width; x++)
        {
            using var picture = new SKBitmap(new SKImageInfo(2 * Width + 1, 3, SKColorType.Bgra8888, SKAlphaType.Premul)); // a column and a row too much
            picture.Erase(SKColors.Red);
            Write(picture, 2 * x, 0, a);
            Write(picture, 2 * x + 1, 0, b);
            Write(picture, 2 * x, 1, c);
            Write(picture, 2 * x + 1, 1, d);
            using var half = Downsampler.Halve(picture);
            Assert.Equal(Enumerable.Range(0, Width).Select(i => i == x ? expected : Red), MemoryMarshal.Cast<byte, uint>(half.GetPixelSpan()).ToArray());
        }
    }

    private static void Write(SKBitmap picture, int x, int y, uint pixel) =>
        BitConverter.TryWriteBytes(picture.GetPixelSpan()[(y * picture.RowBytes + x * 4)..], pixel);
}
