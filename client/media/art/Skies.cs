/*
 * Paints the sky from back to front on a shared Brush: the soft air, stars at night, rays for a
 * higher grandeur, the disc of the sun or moon, and thin clouds across it. Air works on a smaller
 * bitmap with a Brush of its own, which borrows the same palette, dice and sun. The steps draw
 * from one Dice in turn, so adding, dropping or moving a roll changes what the later steps get.
 */
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>What stands above the moor: the colors of the hour, the sun or the moon in several shapes, clouds and stars.</summary>
internal static class Skies
{
    /// <summary>
    /// Each step paints over the one before: the disc hides the middle of the rays, and the veil
    /// must follow the disc to cross it. Grandeur widens the disc, from 100 to 140 at grandeur 1 up
    /// to 152 to 192 at 3.
    /// </summary>
    public static void Paint(Brush brush, int grandeur)
    {
        var palette = brush.Palette;
        Air(brush);
        if (palette.IsNight) Stars(brush);
        if (grandeur > 1) Rays(brush, grandeur > 2 ? 0.3f : 0.18f);
        Disc(brush, 74 + 26 * grandeur + brush.Dice.Between(0, 40));
        Veil(brush);
    }

    /// <summary>Paints the parts of the sky that have no edges, at half the size and so in a quarter of the time.</summary>
    private static void Air(Brush brush)
    {
        var palette = brush.Palette;
        using var pixels = new SKBitmap(new SKImageInfo((int)Brush.Size / 2, (int)Brush.Size / 2, SKColorType.Bgra8888, SKAlphaType.Opaque));
        // The inner block ends before the bitmap is drawn, so the canvas and its Brush are
        // disposed by then, while pixels lives until the method returns.
        using (var canvas = new SKCanvas(pixels))
        using (var air = new Brush(canvas, palette, brush.Dice, brush.Sun))
        {
            // Halving the scale lets the calls below keep full-size coordinates. Linear filtering
            // smooths the picture when it is stretched back.
            canvas.Scale(0.5f);
            air.Wash(0, Brush.Size, [palette.Zenith, palette.Sky, palette.Horizon, palette.Horizon.Mix(palette.Sky, 0.3f)], [0, 0.42f, 0.74f, 1]);
            Clouds(air, 0.6f);
            air.Halo(air.Sun.X, air.Sun.Y, 420, palette.Sun.Fade(0.55f));
        }
        brush.Canvas.DrawBitmap(pixels, new SKRect(0, 0, Brush.Size, Brush.Size), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>Paints a few thin clouds in front of the sun.</summary>
    private static void Veil(Brush brush)
    {
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = (brush.Sun.X + brush.Dice.Between(-190, 190), brush.Sun.Y + brush.Dice.Between(-60, 110));
            // Both ends have a thickness of 0, so each cloud tapers to a point on either side.
            var (length, thick) = (brush.Dice.Between(90, 260), brush.Dice.Between(2.5f, 8));
            brush.Once(
                Curves.Limb([new(x - length, y, 0), new(x - length * 0.3f, y - 4, thick), new(x + length * 0.2f, y + 3, thick * 0.8f), new(x + length, y, 0)]),
                brush.Palette.Horizon.Mix(brush.Palette.Sky, 0.35f).Fade(0.55f));
        }
    }

    private static void Disc(Brush brush, float radius)
    {
        var (x, y) = (brush.Sun.X, brush.Sun.Y);
        var (palette, dice) = (brush.Palette, brush.Dice);
        var pale = palette.Sun.Fade(0.92f);
        switch (dice.Below(6))
        {
            case 0:
                brush.Dot(x, y, radius, pale);
                Haze(brush, radius);
                break;
            case 1:
                using (var moon = new SKPathBuilder())
                {
                    moon.AddCircle(x, y, radius, SKPathDirection.Clockwise);
                    using var full = moon.Detach();
                    // Detach has emptied the builder, so this circle starts a path of its own. The
                    // shadow's centre lies about 0.47 radius to the upper right, and its 0.86
                    // radius reaches past the rim there, which leaves a crescent open on that
                    // side.
                    moon.AddCircle(x + radius * 0.42f, y - radius * 0.2f, radius * 0.86f, SKPathDirection.Clockwise);
                    using var shadow = moon.Detach();
                    brush.Once(full.Op(shadow, SKPathOp.Difference)!, pale);
                }
                break;
            case 2:
                brush.Dot(x, y, radius, palette.Zenith.Mix(palette.Sky, 0.3f)); // eclipsed
                brush.Ring(x, y, radius, 7, pale);
                brush.Ring(x, y, radius + 11, 2, pale.Fade(0.5f));
                break;
            case 3:
                brush.Dot(x, y, radius, pale);
                for (var i = 0; i < 9; i++)
                {
                    // A spot lies at most 0.72 radius out and is at most 0.17 radius wide, so it
                    // ends by 0.89 and stays on the disc.
                    var (turn, reach) = (dice.Between(0, 6.28f), dice.Between(0, radius * 0.72f));
                    brush.Dot(x + MathF.Cos(turn) * reach, y + MathF.Sin(turn) * reach, dice.Between(4, radius * 0.17f),
                        palette.Horizon.Mix(palette.Sky, 0.35f).Fade(0.45f));
                }
                break;
            case 4:
                brush.Dot(x, y, radius, pale);
                brush.Ring(x, y, radius + 16, 3, pale.Fade(0.7f));
                brush.Ring(x, y, radius + 34, 1.5f, pale.Fade(0.45f));
                break;
            // Rolls of 5 land here and give a plain disc.
            default:
                brush.Dot(x, y, radius, pale);
                break;
        }
    }

    /// <summary>Bands across the lower half of the sun.</summary>
    private static void Haze(Brush brush, float radius)
    {
        var (x, y) = (brush.Sun.X, brush.Sun.Y);
        for (var i = 0; i < 6; i++)
        {
            var band = radius * (0.05f + i * 0.17f);
            var foot = band + 2 + i * 2.2f;
            // The width is the chord at the band's lower, narrower edge, so the band does not
            // stick out of the disc. At radius 100 the last band has its foot at 103, past the
            // rim, and Max turns the negative value into a width of 0.
            var half = MathF.Sqrt(MathF.Max(0, radius * radius - foot * foot));
            brush.Shape(brush.Palette.Horizon.Mix(brush.Palette.Sky, 0.4f), new(x - half, y + band), new(x + half, y + band),
                new(x + half, y + foot), new(x - half, y + foot));
        }
    }

    private static void Rays(Brush brush, float strength)
    {
        var count = brush.Dice.Below(6) + 11;
        var start = brush.Dice.Between(0, 6.28f);
        for (var i = 0; i < count; i++)
        {
            // There are 11 to 16 rays. Each spans 3 / count radians of the 6.28 / count between
            // neighbours, so rays and gaps are nearly equal.
            var (turn, half) = (start + i * 6.2832f / count, 1.5f / count);
            brush.Shape(brush.Palette.Sun.Fade(strength), brush.Sun,
                new(brush.Sun.X + MathF.Cos(turn - half) * 950, brush.Sun.Y + MathF.Sin(turn - half) * 950),
                new(brush.Sun.X + MathF.Cos(turn + half) * 950, brush.Sun.Y + MathF.Sin(turn + half) * 950));
        }
    }

    private static void Clouds(Brush brush, float strength)
    {
        var dice = brush.Dice;
        var (left, top) = (dice.Between(-500, 0), dice.Between(-220, 0));
        brush.Texture(Grain.Clouds, SKRect.Create(left, top, 1150, dice.Between(560, 760)), brush.Palette.Horizon.Fade(strength));
        // Negating left moves the second layer against the first: -500 puts it at -100, and 0 puts
        // it at -600. Either way both layers reach from the left edge or beyond it to at least x =
        // 650.
        brush.Texture(Grain.Clouds, SKRect.Create(-left - 600, top + 40, 1250, 700), brush.Palette.Zenith.Fade(strength * 0.7f));
    }

    private static void Stars(Brush brush)
    {
        for (var i = 0; i < 70; i++)
        {
            // Squaring crowds the stars toward the top: a roll of 0.5 lands at 105, not at 210.
            var high = brush.Dice.Next();
            brush.Dot(brush.Dice.Between(0, Brush.Size), high * high * 420, brush.Dice.Between(0.7f, 2.3f),
                brush.Palette.Sun.Fade(brush.Dice.Between(0.3f, 1)));
        }
    }
}
