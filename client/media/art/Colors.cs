/*
 * Small color helpers that the painters chain together. Mix blends all four channels, alpha
 * included, and Darker and Lighter build on it with a black or white of the same alpha, so
 * transparency stays as it was.
 */
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>What a painter does with colors.</summary>
internal static class Colors
{
    public static SKColor Mix(this SKColor from, SKColor to, float share) => new(
        Channel(from.Red, to.Red, share), Channel(from.Green, to.Green, share), Channel(from.Blue, to.Blue, share), Channel(from.Alpha, to.Alpha, share));

    /// <summary>
    /// Replaces the alpha instead of multiplying it: a half-clear color faded to 0.9 becomes more
    /// solid.
    /// </summary>
    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255));

    public static SKColor Darker(this SKColor color, float share) => color.Mix(SKColors.Black.WithAlpha(color.Alpha), share);

    public static SKColor Lighter(this SKColor color, float share) => color.Mix(SKColors.White.WithAlpha(color.Alpha), share);

    /// <summary>Turns the hue by degrees.</summary>
    public static SKColor Turn(this SKColor color, float degrees)
    {
        color.ToHsl(out var hue, out var saturation, out var light);
        // Adding 360 keeps the sum positive for turns down to -360: hue 10 turned by -30 gives
        // 340.
        return SKColor.FromHsl((hue + degrees + 360) % 360, saturation, light, color.Alpha);
    }

    /// <summary>
    /// The added half rounds to the nearest value, as the cast cuts off: 0 to 255 at 0.5 gives 128.
    /// Shares outside 0 to 1 run past the ends and are held to a byte.
    /// </summary>
    private static byte Channel(byte from, byte to, float share) => (byte)Math.Clamp(from + (to - from) * share + 0.5f, 0, 255);
}
