/*
 * Scatters `count` small shapes over the whole picture, with the attribute choosing their kind.
 * Each round draws a place and a `near` value from the brush's dice, and `near` then scales size,
 * length or width, so big shapes read as close ones. The helpers build the leaf, the bird and the
 * star from a centre and a size.
 */
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>What drifts through a picture: sparks, rain, leaves, motes, birds.</summary>
internal static class Atmosphere
{
    public static void Paint(Brush brush, CardAttribute attribute, int count)
    {
        var dice = brush.Dice;
        var glow = brush.Palette.Glow;
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (dice.Between(0, Brush.Size), dice.Between(0, Brush.Size));
            // These three draws come before the switch for all attributes; Leaf takes two more, so
            // the dice move on by a different amount when leaves are drawn.
            var near = dice.Next();
            switch (attribute)
            {
                case CardAttribute.Fire:
                    brush.Dot(x, y, 1 + near * 3.4f, glow.Fade(0.85f));
                    brush.Dot(x, y, 5 + near * 9, glow.Fade(0.16f));
                    break;
                case CardAttribute.Water:
                    // Every third one is a ring and the rest are slanting streaks: a count of 16
                    // gives 6 rings and 10 streaks.
                    if (i % 3 == 0) brush.Ring(x, y, 3 + near * 9, 1.3f, brush.Palette.Sun.Fade(0.55f));
                    else brush.Line(x, y, x - 7 - near * 6, y + 24 + near * 26, 1 + near, brush.Palette.Sun.Fade(0.32f));
                    break;
                case CardAttribute.Wind:
                    var flow = 30 + near * 90;
                    brush.Once(Curves.Limb([new(x - flow, y + 8, 0), new(x, y - 5, 0.8f + near * 1.4f), new(x + flow, y + 6, 0)]),
                        brush.Palette.Sun.Fade(0.42f));
                    if (i % 2 == 0) Leaf(brush, x, y, 4 + near * 8, glow);
                    break;
                case CardAttribute.Earth:
                    if (i % 2 == 0) Leaf(brush, x, y, 4 + near * 9, brush.Palette.Sky.Mix(glow, near));
                    else brush.Dot(x, y, 1 + near * 2.4f, brush.Palette.Sun.Fade(0.5f));
                    break;
                case CardAttribute.Dark:
                    // Birds need both a sixth turn and a place in the upper part, so a count of 16
                    // gives at most three (0, 6, 12); a turn that fails the height test becomes a
                    // dot.
                    if (i % 6 == 0 && y < 330) Crow(brush, x, y, 6 + near * 11);
                    else brush.Dot(x, y, 1 + near * 2.4f, glow.Fade(0.6f));
                    break;
                default:
                    brush.Dot(x, y, 0.8f + near * 2.6f, brush.Palette.Sun.Fade(0.9f));
                    if (near > 0.7f) Star(brush, x, y, 5 + near * 10);
                    break;
            }
        }
    }

    private static void Leaf(Brush brush, float x, float y, float size, SKColor color)
    {
        // The two ends lie opposite each other around the centre, so one random offset sets both
        // the length and the slant.
        var (dx, dy) = (brush.Dice.Between(-1, 1) * size, brush.Dice.Between(-1, 1) * size);
        brush.Once(Curves.Limb([new(x - dx, y - dy, 0), new(x, y, size * 0.36f), new(x + dx, y + dy, 0)]), color);
    }

    private static void Crow(Brush brush, float x, float y, float size) =>
        brush.Once(
            Curves.Limb(
                [new(x - size * 1.6f, y - size * 0.4f, 0), new(x - size * 0.6f, y - size * 0.5f, size * 0.16f),
                 new(x, y, size * 0.3f), new(x + size * 0.6f, y - size * 0.6f, size * 0.16f), new(x + size * 1.6f, y - size * 0.3f, 0)]), brush.Palette.Ground);

    private static void Star(Brush brush, float x, float y, float size)
    {
        // The notches sit at 0.12 of the size: a star of size 10 has tips 10 units out and notches
        // only 1.2 out, which makes the rays thin.
        var thin = size * 0.12f;
        brush.Shape(brush.Palette.Sun.Fade(0.8f), new(x, y - size), new(x + thin, y - thin), new(x + size, y),
            new(x + thin, y + thin), new(x, y + size), new(x - thin, y + thin), new(x - size, y), new(x - thin, y - thin));
    }
}
