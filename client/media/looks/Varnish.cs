/*
 * Paints through a layer whose color matrix strengthens saturation and contrast and darkens
 * slightly, so the change reaches the finished picture once instead of each stroke.
 */
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The last coat of a painting: deeper darks and fuller colors.</summary>
internal static class Varnish
{
    private static readonly float[] Coat = Strengthen(saturation: 1.25f, contrast: 1.18f, lift: -0.05f);

    /// <summary>Paints under varnish.</summary>
    public static void Over(SKCanvas canvas, Action paint)
    {
        using var filter = SKColorFilter.CreateColorMatrix(Coat);
        using var last = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(last);
        paint();
        canvas.Restore();
    }

    private static float[] Strengthen(float saturation, float contrast, float lift)
    {
        // Each row's color weights add up to the contrast, so grays stay gray: 0.5 becomes 0.5 *
        // 1.18 - 0.05 = 0.54.
        var (red, green, blue) = (0.2126f * (1 - saturation) * contrast, 0.7152f * (1 - saturation) * contrast, 0.0722f * (1 - saturation) * contrast);
        var own = saturation * contrast;
        return [red + own, green, blue, 0, lift, red, green + own, blue, 0, lift, red, green, blue + own, 0, lift, 0, 0, 0, 1, 0];
    }
}
