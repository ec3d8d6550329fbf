/*
 * Supplies the large figures of the sprite table, along with the beam and the chain, as painters
 * that draw about the origin. Large enlarges their units to fill 640 pixels, while Beam and Chain
 * use pixels. Around repeats a drawing in a circle by turning the canvas, and Glowing turns an SVG
 * outline into a sharp line over a blurred one. Both rest on the Stroke helper in the other half
 * of the class.
 */
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <content>The sigils and emblems of the duel's scenes.</content>
internal static partial class EffectSprites
{
    /// <summary>Makes a sprite for shapes that fill the screen. It is painted from -100 to 100 on both axes.</summary>
    private static Sprite Large(string name, Action<SKCanvas> paint) => Painted(name, 640, 640, canvas =>
    {
        // 640 pixels over 200 units. Line widths and blurs grow too: a width of 5 becomes 16
        // pixels.
        canvas.Scale(3.2f);
        paint(canvas);
    });

    /// <summary>Paints two circles with a band of glyphs between them, around two crossed squares.</summary>
    private static void Sigil(SKCanvas canvas)
    {
        // Each glyph stands at the top of the circle, between the radii 76 and 96 that bound the
        // band.
        string[] glyphs = ["M-4 -82 Q0 -98 4 -82", "M-4 -90 H4 M-4 -86 H2 M-4 -82 H4", "M0 -90 A4 4 0 1 0 4 -86 H0", "M0 -91 L4 -86 L0 -81 L-4 -86 Z",
            "M-4 -90 Q4 -90 0 -86 Q-4 -82 4 -82"];
        // Each circle consists of two half arcs, since an SVG arc that ends where it starts draws
        // nothing.
        Glowing(canvas, 1.8f, "M0 -96 A96 96 0 1 1 0 96 A96 96 0 1 1 0 -96 M0 -76 A76 76 0 1 1 0 76 A76 76 0 1 1 0 -76");
        // 53.7 is 76 divided by the root of 2, so the corners of both squares touch the inner
        // circle.
        Glowing(canvas, 1.1f, "M0 -76 L76 0 L0 76 L-76 0 Z M-53.7 -53.7 H53.7 V53.7 H-53.7 Z");
        // Steps of two through five glyphs give the order 0, 2, 4, 1, 3, which runs six times
        // round the band.
        Around(canvas, 30, index => Glowing(canvas, 1.1f, glyphs[index * 2 % glyphs.Length]));
    }

    private static void Spiral(SKCanvas canvas)
    {
        using var paint = RadialPaint((0, 255), (0.6f, 210), (1, 0));
        using var arm = SKPath.ParseSvgPathData("M0 0 C30 -6 40 34 10 54 C-24 76 -74 54 -96 10 C-68 50 -24 66 6 48 C30 32 26 0 0 0 Z");
        Around(canvas, 6, _ => canvas.DrawPath(arm, paint));
    }

    /// <summary>Paints a square frame with cut corners and circuit lines.</summary>
    private static void Gate(SKCanvas canvas)
    {
        Glowing(canvas, 5, "M-60 -90 H60 L90 -60 V60 L60 90 H-60 L-90 60 V-60 Z");
        Around(canvas, 4, _ => Glowing(canvas, 1.6f, "M-52 -74 H52 L74 -52 M0 -74 V-44 M-30 -74 V-58 L-16 -44 M30 -74 V-58 L16 -44 M-30 -44 H30 L44 -30"));
    }

    private static void Stars(SKCanvas canvas)
    {
        using var star = SKPath.ParseSvgPathData("M0 -6 Q1 -1 6 0 Q1 1 0 6 Q-1 1 -6 0 Q-1 -1 0 -6 Z");
        Around(canvas, 34, index =>
        {
            using var saved = new SKAutoCanvasRestore(canvas);
            // The distance is 40 plus the remainder: stars 0 to 3 stand at 40, 63, 86 and 57. It
            // stays at or below 91, so the biggest star, 7.2 in reach, still fits within 100.
            canvas.Translate(0, 40 + index * 23 % 52);
            canvas.Scale(0.5f + index % 3 * 0.35f);
            Fill(paint => canvas.DrawPath(star, paint));
        });
    }

    private static void Beam(SKCanvas canvas) => Stroke(0, 9, paint => canvas.DrawRoundRect(-112, -14, 224, 28, 14, 14, paint));

    private static void Chain(SKCanvas canvas)
    {
        // Six links, from -248 to 172. A bar ends at x + 104 and the next link begins at x + 88,
        // so they overlap by 16. The last bar runs past the sprite's edge at 256 and is cut there.
        for (var x = -248; x < 240; x += 84)
        {
            Stroke(9, 0, paint => canvas.DrawRoundRect(x + 4, -20, 60, 40, 20, 20, paint));
            Stroke(11, 0, paint => canvas.DrawLine(x + 48, 0, x + 104, 0, paint));
        }
    }

    private static void Around(SKCanvas canvas, int count, Action<int> draw)
    {
        for (var index = 0; index < count; index++)
        {
            draw(index);
            // Turns add up to a full circle. draw has to leave the canvas as it found it, or its
            // own moves would carry over into the next turn.
            canvas.RotateDegrees(360f / count);
        }
    }

    private static void Glowing(SKCanvas canvas, float width, string outline)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The wide blurred line goes first, so the sharp one lies on top. A width of 0 would fill
        // the outline instead.
        Stroke(width * 1.5f, width, paint => canvas.DrawPath(path, paint));
        Stroke(width, 0, paint => canvas.DrawPath(path, paint));
    }
}
