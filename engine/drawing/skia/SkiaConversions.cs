using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Our colors and sprites in Skia's terms.</summary>
public static class SkiaConversions
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static SKColor ToSkia(this Rgba color) =>
        new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    /// <summary>Paints the sprite's region over the area, y down.</summary>
    public static void DrawSprite(this SKCanvas canvas, Sprite sprite, SKRect area) => canvas.DrawSprite(sprite, area, Smooth);

    /// <summary>Draws a sprite with a chosen sampling, for callers who need less quality, such as for a picture in its own size.</summary>
    public static void DrawSprite(this SKCanvas canvas, Sprite sprite, SKRect area, SKSamplingOptions sampling, SKPaint? paint = null)
    {
        var (width, height) = (sprite.Texture.Width, sprite.Texture.Height);
        var region = sprite.Region;
        var source = new SKRect(region.Left * width, (1 - region.Top) * height, region.Right * width, (1 - region.Bottom) * height);
        canvas.DrawImage(sprite.Texture.Image, source, area, sampling, paint);
        GC.KeepAlive(sprite.Texture); // the image only borrows its pixels
    }

    private static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
