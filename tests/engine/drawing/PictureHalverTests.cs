using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Tests.Engine.Drawing;

public sealed class PictureHalverTests
{
    /// <summary>Each row is four pixels that become one; the largest values must not run into their neighbours.</summary>
    [Theory]
    [InlineData(0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF, 0xFFFFFFFF)]
    [InlineData(0xFF00FF00, 0x00FF00FF, 0xFF00FF00, 0x00FF00FF, 0x80808080)]
    [InlineData(0x80402010, 0x00000000, 0x00000000, 0x00000000, 0x20100804)]
    public void Four_pixels_become_their_mean(uint a, uint b, uint c, uint d, uint expected)
    {
        using var picture = new SKBitmap(new SKImageInfo(5, 3, SKColorType.Bgra8888, SKAlphaType.Premul)); // a column and a row too much
        picture.Erase(SKColors.Red);
        Write(picture, 2, 0, a);
        Write(picture, 3, 0, b);
        Write(picture, 2, 1, c);
        Write(picture, 3, 1, d);
        using var half = PictureHalver.Halve(picture);
        Assert.Equal((2, 1), (half.Width, half.Height));
        Assert.Equal(expected, BitConverter.ToUInt32(half.GetPixelSpan()[4..]));
    }

    private static void Write(SKBitmap picture, int x, int y, uint pixel) => BitConverter.TryWriteBytes(picture.GetPixelSpan()[(y * picture.RowBytes + x * 4)..], pixel);
}
