/*
 * Paints the signs of a card's type onto a shared Brush, in two passes. Paint lays circles,
 * wheels, orbits, webs or a pendulum in the palette's glow, and Close reaches in from the four
 * corners with dark thorns or chains. Both pick their helpers by asking card.HasType, and most of
 * the glowing signs are built around the point X, Y. Close, Thorns and Pendulum also draw from
 * brush.Dice, so the order of these calls decides which values each of them gets.
 */
using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>What tells of a card's kind, behind the figure: circles of glyphs, wheels of light, strings between stars.</summary>
internal static class Signs
{
    private const float X = 320, Y = 300;

    /// <summary>
    /// The else chain gives a card one sign at most, the first that matches. The two tests after it
    /// stand apart, so a Synchro that is also a Pendulum gets its wheels and the pendulum.
    /// </summary>
    public static void Paint(Brush brush, Card card)
    {
        var glow = brush.Palette.Glow;
        if (card.HasType(CardType.Synchro)) Wheels(brush, glow);
        else if (card.HasType(CardType.Xyz)) Orbits(brush, card.Level, glow);
        else if (card.HasType(CardType.Link)) Web(brush, card.LinkMarker, glow);
        else if (card.HasType(CardType.Fusion)) Swirl(brush, glow);
        else if (card.HasType(CardType.Ritual)) Circle(brush, card.Id, 250, glow, 0.3f, 560);
        if (card.HasType(CardType.Pendulum)) Pendulum(brush, glow);
        // A flat of 1 keeps this circle round and upright, while the ritual's 0.3 lays it down
        // like a ring on the ground. Ritual is ruled out here so that a ritual spell does not get
        // both.
        if (!card.HasType(CardType.Monster) && !card.HasType(CardType.Field) && !card.HasType(CardType.Ritual)) Circle(brush, card.Id, 226, glow, 1, Y + 10);
    }

    /// <summary>Paints what closes in on the thing of a trap, in front of it.</summary>
    public static void Close(Brush brush, Card card)
    {
        var dark = brush.Palette.Ground;
        var dice = brush.Dice;
        foreach (var (x, y) in new[] { (0f, 0f), (Brush.Size, 0f), (0f, Brush.Size), (Brush.Size, Brush.Size) })
        {
            // These signs point from the corner into the picture: the corner (Brush.Size, 0) gives
            // -1 and 1, so one set of offsets serves four corners.
            var (inX, inY) = (x == 0 ? 1 : -1, y == 0 ? 1 : -1);
            for (var i = 0; i < 3; i++)
            {
                var (a, b) = (dice.Between(150, 330), dice.Between(8, 70));
                // Three chains leave each corner 60 apart. Thorns start 20 outside the edge, one
                // along the side and two along the top or bottom, so their blunt roots stay out of
                // sight.
                if (card.HasType(CardType.Continuous)) Chain(brush, x, y + inY * (i - 1) * 60, x + inX * a * 0.55f, y + inY * a * 0.5f, dark);
                else if (i == 0) Thorns(brush, x + inX * b, y - inY * 20, x + inX * b * 0.7f, y + inY * a, dark);
                else Thorns(brush, x - inX * 20, y + inY * b, x + inX * a, y + inY * b * 0.7f, dark);
            }
        }
    }

    private static void Circle(Brush brush, int code, float radius, SKColor glow, float flat, float y)
    {
        brush.Ring(X, y, radius, 3.5f, glow.Fade(0.85f), flat);
        brush.Ring(X, y, radius * 0.84f, 1.8f, glow.Fade(0.7f), flat);
        brush.Ring(X, y, radius * 0.6f, 1.2f, glow.Fade(0.5f), flat);
        for (var i = 0; i < 14; i++)
        {
            var turn = i * MathF.Tau / 14;
            brush.Canvas.Save();
            brush.Canvas.Translate(X + MathF.Cos(turn) * radius * 0.92f, y + MathF.Sin(turn) * radius * 0.92f * flat);
            // The ring may be squashed to 0.3, but a glyph keeps at least half its height. The
            // scale is set before the rotation, so the turned glyph is squashed along the
            // picture's vertical and not along its own.
            brush.Canvas.Scale(1, MathF.Max(flat, 0.5f));
            brush.Canvas.RotateRadians(turn + MathF.PI / 2);
            Glyphs.Paint(brush, code + i * 31, 0, 0, 11, 2.2f, glow);
            brush.Canvas.Restore();
        }
        brush.Halo(X, y, radius * 1.2f, glow.Fade(0.35f));
    }

    private static void Wheels(Brush brush, SKColor glow)
    {
        for (var i = 0; i < 4; i++)
        {
            brush.Ring(X, Y, 130 + i * 46, 5 - i, glow.Fade(0.75f - i * 0.13f), 1);
            for (var star = 0; star < 3 + i; star++)
            {
                // Adding i turns each wheel one radian further, which keeps the 3, 4, 5 and 6
                // stars from lining up.
                var turn = star * MathF.Tau / (3 + i) + i;
                brush.Dot(X + MathF.Cos(turn) * (130 + i * 46), Y + MathF.Sin(turn) * (130 + i * 46), 7 - i, glow.Lighter(0.5f));
            }
        }
    }

    private static void Orbits(Brush brush, int rank, SKColor glow)
    {
        // The clamp gives a level of 0 one star, and the same clamp below keeps the division from
        // being by zero.
        for (var i = 0; i < Math.Clamp(rank, 1, 13); i++)
        {
            var turn = i * MathF.Tau / Math.Clamp(rank, 1, 13) - 0.5f;
            var (x, y) = (X + MathF.Cos(turn) * 275, Y + MathF.Sin(turn) * 170);
            brush.Halo(x, y, 40, glow);
            brush.Dot(x, y, 7, glow.Lighter(0.7f));
        }
        // The stars lie at 275 across and 170 down, and 170 / 275 is about 0.62, so this ring runs
        // through them.
        brush.Ring(X, Y, 275, 2, glow.Fade(0.6f), 0.62f);
        brush.Ring(X, Y, 292, 1, glow.Fade(0.4f), 0.62f);
    }

    private static void Web(Brush brush, int markers, SKColor glow)
    {
        using var hexagon = new SKPathBuilder();
        for (var x = 0; x < 9; x++)
        {
            for (var y = 0; y < 8; y++)
            {
                // Odd columns drop by 48.5, half the row step of 97, so the hexagons interlock.
                // With a radius of 54 each is about 93.5 high, which leaves a narrow gap.
                var (middleX, middleY) = (x * 84f, y * 97f + x % 2 * 48.5f);
                hexagon.AddPoly(
                    [.. Enumerable.Range(0, 6)
                        .Select(i => new SKPoint(middleX + MathF.Cos(i * MathF.Tau / 6) * 54, middleY + MathF.Sin(i * MathF.Tau / 6) * 54))], true);
            }
        }
        using var net = hexagon.Detach();
        using var paint = new SKPaint { Color = glow.Fade(0.3f), Style = SKPaintStyle.Stroke, StrokeWidth = 1.6f, IsAntialias = true };
        brush.Canvas.DrawPath(net, paint);
        for (var bit = 0; bit < 9; bit++)
        {
            // Bit 4 is the middle of the three by three grid, where the line would have no length.
            if (bit == 4 || (markers >> bit & 1) == 0) continue;
            // Rows count upward from the bottom: bit 0 goes to the lower left, bit 5 to the right,
            // bit 7 straight up.
            var (toX, toY) = (X + (bit % 3 - 1) * 330, Y + (1 - bit / 3) * 330);
            brush.Line(X, Y, toX, toY, 5, glow.Fade(0.7f));
            brush.Line(X, Y, toX, toY, 16, glow.Fade(0.2f));
        }
    }

    private static void Swirl(Brush brush, SKColor glow)
    {
        for (var arm = 0; arm < 6; arm++)
        {
            var start = arm * MathF.Tau / 6;
            var bones = new Vector3[9];
            for (var i = 0; i < 9; i++)
            {
                var (turn, reach) = (start + i * 0.34f, 40 + i * 46f);
                bones[i] = new(X + MathF.Cos(turn) * reach, Y + MathF.Sin(turn) * reach, 3 + i * 3.2f);
            }
            brush.Once(Curves.Limb(bones), (arm % 2 == 0 ? glow : brush.Palette.Sky.Turn(60).Lighter(0.25f)).Fade(0.4f));
        }
    }

    private static void Pendulum(Brush brush, SKColor glow)
    {
        var turn = brush.Dice.Between(-0.6f, 0.6f);
        var (x, y) = (X + MathF.Sin(turn) * 430, -60 + MathF.Cos(turn) * 430);
        using var swing = new SKPathBuilder();
        // The box is the circle of radius 430 around the pivot (X, -60). The arc runs from 40 to
        // 140 degrees with 90 straight down, so the bob, at most 0.6 radians (34 degrees) off,
        // stays on it.
        swing.AddArc(new SKRect(X - 430, -490, X + 430, 370), 40, 100);
        using var way = swing.Detach();
        using var paint = new SKPaint { Color = glow.Fade(0.6f), Style = SKPaintStyle.Stroke, StrokeWidth = 3, IsAntialias = true };
        brush.Canvas.DrawPath(way, paint);
        brush.Line(X, -60, x, y, 3, glow.Fade(0.9f));
        brush.Halo(x, y, 80, glow);
        brush.Shape(glow.Lighter(0.5f), new(x, y - 26), new(x + 15, y), new(x, y + 34), new(x - 15, y));
    }

    private static void Thorns(Brush brush, float x, float y, float toX, float toY, SKColor dark)
    {
        var bend = brush.Dice.Between(-50, 50);
        Vector3[] bones =
        [
            new(x, y, 10), new(x + (toX - x) * 0.4f + bend, y + (toY - y) * 0.3f, 7.5f),
            new(x + (toX - x) * 0.75f, y + (toY - y) * 0.8f + bend * 0.5f, 5), new(toX, toY, 0),
        ];
        var line = Curves.Along(bones);
        for (var i = 1; i < line.Count - 2; i += 2)
        {
            var at = line[i];
            // Giving at the Z of the next point makes the difference in Z zero, so the direction
            // has length 1 in the plane and thickness does not shorten it.
            var way = Vector3.Normalize(line[i + 1] - at with { Z = line[i + 1].Z });
            // i takes odd values, so i / 2 counts 0, 1, 2 and the barbs change sides in turn. They
            // shrink as the stem thins, and the stem is filled after them to cover their roots.
            var side = (i / 2 % 2 == 0 ? 1 : -1) * (at.Z + 13);
            brush.Shape(dark, new(at.X - way.X * 6, at.Y - way.Y * 6), new(at.X + way.X * 6, at.Y + way.Y * 6),
                new(at.X + way.X * 9 - way.Y * side, at.Y + way.Y * 9 + way.X * side));
        }
        using var stem = Curves.Limb(bones);
        brush.Fill(stem, dark);
        brush.Once(Curves.Limb([.. bones.Select(bone => new Vector3(bone.X, bone.Y - bone.Z * 0.4f, bone.Z * 0.2f))]), brush.Palette.Sky.Fade(0.5f));
    }

    private static void Chain(Brush brush, float x, float y, float toX, float toY, SKColor dark)
    {
        for (var i = 0; i < 11; i++)
        {
            var share = i / 10f;
            brush.Ring(x + (toX - x) * share, y + (toY - y) * share + MathF.Sin(share * 3.1f) * 24, i % 2 == 0 ? 13 : 9, 6, dark, i % 2 == 0 ? 0.8f : 1.2f);
        }
    }
}
