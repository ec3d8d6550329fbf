using Corvane3.Engine.Drawing;
using Corvane3.Media;
using SkiaSharp;
using static Corvane3.TextureProcessor;

namespace Corvane3.Tests.Client;

public sealed class TextureProcessorTests
{
    [Theory]
    [InlineData(BlendMode.Multiply, 0, false, 200, 128, 100)]
    [InlineData(BlendMode.Replace, 0, false, 200, 128, 128)]
    [InlineData(BlendMode.Additive, 0, false, 200, 128, 255)]
    [InlineData(BlendMode.Subtractive, 0, false, 200, 128, 72)]
    [InlineData(BlendMode.Subtractive, 0, false, 20, 128, 0)]
    [InlineData(BlendMode.Overwrite, 0, false, 1, 128, 128)]
    [InlineData(BlendMode.Overwrite, 0, false, 0, 128, 0)]
    [InlineData(BlendMode.Replace, 0.5f, false, 9, 128, 255)] // the threshold makes it all or nothing
    [InlineData(BlendMode.Replace, 0.5f, false, 9, 127, 0)]
    [InlineData(BlendMode.Replace, 0.5f, true, 9, 128, 0)] // and is inverted afterwards
    [InlineData(BlendMode.Multiply, 0, true, 200, 255, 0)]
    public void Masks_rewrite_alpha(BlendMode mode, float threshold, bool invert, byte alpha, byte mask, byte expected)
    {
        var result = Bytes(ApplyMaskToAlpha(One(10, 20, 30, alpha), One(1, 2, 3, mask), mode, threshold, invert));
        Assert.Equal([10, 20, 30, expected], result); // the color stays, seen or not
    }

    [Fact]
    public void A_mask_of_another_size_is_stretched_from_corner_to_corner()
    {
        var mask = Picture(2, 1, 0, 0, 0, 0, 200, 0, 0, 255);
        Assert.Equal([0, 128, 255], Alphas(ApplyMaskToAlpha(Picture(3, 1, White(3)), mask)));
        Assert.Equal([100], Alphas(ApplyMaskToAlpha(One(0, 0, 0, 255), mask, maskChannel: 0))); // one column takes the middle

        var upright = Picture(1, 2, 0, 0, 0, 0, 0, 0, 0, 200); // from the lowest row up
        Assert.Equal([0, 100, 200], Alphas(ApplyMaskToAlpha(Picture(1, 3, White(3)), upright)));
    }

    [Fact]
    public void Halves_go_to_the_even_number()
    {
        var mask = Picture(2, 1, 0, 0, 0, 128, 0, 0, 0, 129);
        Assert.Equal([128, 128, 129], Alphas(ApplyMaskToAlpha(Picture(3, 1, White(3)), mask)));
    }

    /// <summary>The second column of the square, from below.</summary>
    [Theory]
    [InlineData(0, 0, "0 1 2 0")]
    [InlineData(0, 1, "0 0 1 2")] // up
    [InlineData(0, 2, "0 0 0 1")] // what stands out is dropped
    [InlineData(1, 0, "0 0 0 0")] // right
    public void A_picture_stands_in_the_middle_or_beside_it(int right, int up, string expected)
    {
        var column = Picture(1, 2, 1, 0, 0, 255, 2, 0, 0, 255);
        var reds = Bytes(TextureManager.CreateCenteredTexture(column, 4, right, up)).Where((_, i) => i % 4 == 0).ToList();
        Assert.Equal(expected, string.Join(' ', reds.Where((_, i) => i % 4 == 1)));
    }

    [Fact]
    public void What_was_changed_since_is_read_anew()
    {
        var texture = GetCroppingTex(Picture(2, 1, 9, 9, 9, 0, 0, 0, 255, 255), 0, 0, 2, 1);
        TextureManager.ReplaceTransparentPixelsWithColor(texture, 10, 20, 30, 255);
        Assert.Equal([10, 20, 30, 255, 0, 0, 255, 255], Bytes(SetAlphaToOne(texture)));
    }

    [Fact]
    public void Alpha_is_inverted_blackened_and_filled_without_losing_what_is_hidden()
    {
        var hidden = One(90, 80, 70, 0);
        Assert.Equal([90, 80, 70, 255], Bytes(InvertAlpha(hidden)));
        Assert.Equal([90, 80, 70, 0], Bytes(InvertAlpha(InvertAlpha(hidden))));
        Assert.Equal([255, 255, 255, 255], Bytes(BlackenAlpha(hidden)));
        Assert.Equal([90, 80, 70, 255], Bytes(SetAlphaToOne(hidden)));
    }

    [Fact]
    public void Crops_take_an_end_and_not_a_size_and_count_rows_from_below()
    {
        var crop = GetCroppingTex(Texture.Paint("", 200, 300, canvas => canvas.Clear()), 10, 20, 110, 220);
        Assert.Equal((100, 200), (crop.Width, crop.Height));

        var column = Picture(1, 3, 1, 0, 0, 255, 2, 0, 0, 255, 3, 0, 0, 255); // from the lowest row up
        Assert.Equal([1, 0, 0, 255, 2, 0, 0, 255], Bytes(GetCroppingTex(column, 0, 0, 1, 2)));
        Assert.Equal(3, column.Pixels.GetPixel(0, 0).Red); // the uppermost row of the screen
    }

    [Fact]
    public void Padding_goes_below_the_picture()
    {
        var square = Picture(2, 2, White(4));
        Assert.Same(square, PadBottomToMatchAspect(square, 1));
        Assert.Equal([0, 0, 0, 0, 255, 255, 255, 255], Alphas(PadBottomToMatchAspect(square, 0.5f)!));
        Assert.Equal(4, PadBottomToMatchAspect(square, 0.6f)!.Height); // a part of a row is a row
    }

    [Fact]
    public void Resizing_reads_between_the_pixels()
    {
        var pair = Picture(2, 1, 0, 0, 0, 255, 255, 255, 255, 255);
        Assert.Equal([32, 96, 159, 223], Bytes(ResizeTexture2D(pair, 4, 1)).Where((_, i) => i % 4 == 0));
        var column = Picture(1, 2, 0, 0, 0, 100, 0, 0, 0, 200);
        Assert.Equal([125, 175], Alphas(ResizeTexture2D(column, 1, 2))); // it reads a quarter of the way in, also at the same size
    }

    [Fact]
    public void Of_a_much_larger_picture_every_pixel_counts()
    {
        var stripes = Texture.Paint("stripes", 64, 64, canvas =>
        {
            canvas.Clear(SKColors.Black);
            using var white = new SKPaint { Color = SKColors.White };
            for (var x = 0; x < 64; x += 2) canvas.DrawRect(x, 0, 1, 64, white);
        });
        Assert.Single(Bytes(Scale(stripes, 20, 20)).Where((_, i) => i % 4 == 0).Distinct());
    }

    [Theory]
    [InlineData(4, 4)]
    [InlineData(300, 300)]
    public void One_clear_pixel_is_found(int width, int height)
    {
        var pixels = new PixelPicture(width, height, White(width * height));
        Assert.True(IsFullyOpaque(pixels.ToTexture("")));
        var holed = new PixelPicture(width, height, White(width * height));
        holed.Bytes[^1] = 253;
        Assert.False(IsFullyOpaque(holed.ToTexture("")));
    }

    [Fact]
    public void Pictures_to_draw_into_are_lent_to_one_at_a_time()
    {
        var (first, second) = (RenderTexturePool.Get(37, 41), RenderTexturePool.Get(37, 41));
        Assert.NotSame(first, second);
        RenderTexturePool.Return(second);
        RenderTexturePool.Return(first);
        Assert.NotSame(second, RenderTexturePool.Get(41, 37));
        Assert.Same(second, RenderTexturePool.Get(37, 41));
        Assert.Same(first, RenderTexturePool.Get(37, 41));
    }

    private static Texture One(params byte[] pixel) => Picture(1, 1, pixel);

    private static Texture Picture(int width, int height, params byte[] bytes) => new PixelPicture(width, height, bytes).ToTexture("");

    private static byte[] White(int pixels) => [.. Enumerable.Repeat((byte)255, pixels * 4)];

    private static byte[] Bytes(Texture texture) => PixelPicture.Of(texture).Bytes;

    private static IEnumerable<byte> Alphas(Texture texture) => Bytes(texture).Where((_, i) => i % 4 == 3);
}
