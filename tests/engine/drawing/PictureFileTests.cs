using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Tests.Engine;

public sealed class PictureFileTests
{
    /// <summary>The numbers of how a camera was held, and the corner in which what it saw first ends up.</summary>
    [Theory]
    [InlineData(1, 40, 24, 0, 0)]
    [InlineData(2, 40, 24, 1, 0)]
    [InlineData(3, 40, 24, 1, 1)]
    [InlineData(4, 40, 24, 0, 1)]
    [InlineData(5, 24, 40, 0, 0)]
    [InlineData(6, 24, 40, 1, 0)]
    [InlineData(7, 24, 40, 1, 1)]
    [InlineData(8, 24, 40, 0, 1)]
    public void Photos_stand_upright(byte held, int width, int height, int right, int lower)
    {
        byte[] note = [0xFF, 0xE1, 0, 34, .. "Exif\0\0II*\0"u8, 8, 0, 0, 0, 1, 0, 0x12, 1, 3, 0, 1, 0, 0, 0, held, 0, 0, 0, 0, 0, 0, 0];
        var plain = Encode(40, 24, SKEncodedImageFormat.Jpeg);
        var photo = Texture.Decode("photo", [.. plain.AsSpan(0, 2), .. note, .. plain.AsSpan(2)])!;
        Assert.Equal((width, height), (photo.Width, photo.Height));
        Assert.True(photo.Pixels.GetPixel(right * (width - 1), lower * (height - 1)).Red > 200);
        Assert.True(photo.Pixels.GetPixel((1 - right) * (width - 1), (1 - lower) * (height - 1)).Red < 50);
    }

    [Theory]
    [InlineData(8192, 64, SKEncodedImageFormat.Jpeg, 4096, 32)]
    [InlineData(10, 10000, SKEncodedImageFormat.Png, 4, 4096)]
    [InlineData(9000, 1, SKEncodedImageFormat.Png, 4096, 1)]
    [InlineData(5000, 5000, SKEncodedImageFormat.Png, 4096, 4096)]
    public void Very_large_pictures_come_smaller(int width, int height, SKEncodedImageFormat kind, int readWidth, int readHeight)
    {
        var picture = Texture.Decode("large", Encode(width, height, kind))!;
        Assert.Equal((readWidth, readHeight), (picture.Width, picture.Height));
    }

    [Fact]
    public void Of_a_file_that_was_cut_short_the_end_is_clear()
    {
        var whole = Encode(400, 400, SKEncodedImageFormat.Jpeg);
        var picture = Texture.Decode("half", whole.AsSpan(0, whole.Length / 2))!;
        Assert.Equal((255, 0), (picture.Pixels.GetPixel(0, 0).Alpha, picture.Pixels.GetPixel(399, 399).Alpha));
    }

    [Theory]
    [InlineData("")]
    [InlineData("This is no picture.")]
    [InlineData("\0\0\x08\x08")]
    public void Other_files_are_none(string text) => Assert.Null(Texture.Decode("text", System.Text.Encoding.UTF8.GetBytes(text)));

    /// <summary>These few bytes are a whole picture, which would take half a gigabyte.</summary>
    [Fact]
    public void A_picture_beyond_all_measure_is_none() =>
        Assert.Null(Texture.Decode("8193 x 8193", Convert.FromBase64String("UklGRhwAAABXRUJQVlA4TBAAAAAvACAAGIiICAAAAAAAAAAA")));

    /// <summary>The decoder would unpack each text to megabytes, and keep it.</summary>
    [Theory]
    [InlineData("zTXt")]
    [InlineData("iTXt")]
    public void Packed_texts_in_a_picture_are_left_out(string kind)
    {
        var plain = Encode(40, 24, SKEncodedImageFormat.Png);
        const int afterHead = 33;
        byte[] text = [0, 0, 0, 5, .. System.Text.Encoding.ASCII.GetBytes(kind), .. "text\0"u8, 1, 2, 3, 4];
        byte[] file = [.. plain.AsSpan(0, afterHead), .. text, .. text, .. plain.AsSpan(afterHead), .. text, .. "cut"u8];
        Assert.Equal([.. plain, .. "cut"u8], PictureCodec.WithoutTexts(file).ToArray());
    }

    /// <summary>White in the upper left corner, black elsewhere.</summary>
    private static byte[] Encode(int width, int height, SKEncodedImageFormat kind)
    {
        using var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        canvas.DrawRect(0, 0, 8, 8, new SKPaint { Color = SKColors.White });
        return bitmap.Encode(kind, 90).ToArray();
    }
}
