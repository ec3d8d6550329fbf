/*
 * Holds a table of white sprites and hands them out by address through Find. Each entry passes a
 * painter to Painted, Square or Large, which set the size and put the origin in the middle. The
 * painters reach the canvas through a few helpers: Stroke makes the white paint for lines and
 * fills, Outlined adds a black edge, and RadialPaint makes fades from the centre. Painters assume
 * a fresh canvas, and some leave it turned or clipped when they finish.
 */
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>White shapes that effects and labels in space tint, by addresses such as "Fx-Glow".</summary>
internal static partial class EffectSprites
{
    /// <summary>Pixels per table unit in the card-shaped sprites, which cover 8.5 by 11 units around a card of 5.5 by 8.</summary>
    private const int Unit = 24;

    /// <summary>
    /// The keys are case-sensitive, and a key written twice would silently replace the earlier
    /// sprite. The table is built once, when the class is first used, so callers share the same
    /// Sprite objects.
    /// </summary>
    private static readonly Dictionary<string, Sprite> Sprites = new()
    {
        ["Fx-Glow"] = Square("glow", Glow),
        ["Fx-Ring"] = Square("ring", Ring),
        ["Fx-Rays"] = Square("rays", Rays),
        ["Fx-Disc"] = Square("disc", canvas => Fill(paint => canvas.DrawCircle(0, 0, 96, paint))),
        ["Fx-Circle"] = Square("circle", canvas => Stroke(14, 0, paint => canvas.DrawCircle(0, 0, 89, paint))),
        ["Fx-Arrow"] = Square("arrow", canvas => Outlined(canvas, "M0 -62 L88 50 L-88 50 Z")),
        ["Fx-Shard"] = Square("shard", canvas => Outlined(canvas, "M-10 -90 L60 10 L10 86 L-56 30 Z")),
        ["Fx-Swords"] = Square("swords", Swords),
        ["Fx-Shield"] = Square("shield", canvas => Outlined(canvas, "M0 -88 Q34 -64 72 -64 Q78 46 0 90 Q-78 46 -72 -64 Q-34 -64 0 -88 Z")),
        ["Fx-Cross"] = Square("cross",
            canvas => Outlined(canvas, "M-62 -84 L0 -22 L62 -84 L84 -62 L22 0 L84 62 L62 84 L0 22 L-62 84 L-84 62 L-22 0 L-84 -62 Z")),
        ["Fx-Sigil"] = Large("sigil", Sigil),
        ["Fx-Spiral"] = Large("spiral", Spiral),
        ["Fx-Gate"] = Large("gate", Gate),
        ["Fx-Stars"] = Large("stars", Stars),
        ["Fx-Star"] = Square("star", canvas => Outlined(canvas, "M0 -92 Q12 -12 92 0 Q12 12 0 92 Q-12 12 -92 0 Q-12 -12 0 -92 Z")),
        ["Fx-Bolt"] = Square("bolt", canvas => Outlined(canvas, "M4 -92 H52 L16 -22 H52 L-34 92 L-8 12 H-44 Z")),
        ["Fx-Flame"] = Square("flame", canvas => Outlined(canvas, "M6 -92 C12 -40 62 -20 58 34 C54 104 -56 104 -58 36 Q-58 4 -34 -24 L-24 6 Q-28 -52 6 -92 Z")),
        ["Fx-Haze"] = Square("haze", canvas => Stroke(0, 9, paint => canvas.DrawRoundRect(-78, -78, 156, 156, 16, 16, paint))),
        ["Fx-Lock"] = Square("lock",
            canvas => Outlined(canvas, "M-60 -10 H-44 V-36 A44 44 0 0 1 44 -36 V-10 H60 V80 H-60 Z M-22 -36 V-10 H22 V-36 A22 22 0 0 0 -22 -36 Z")),
        ["Fx-Tiles"] = Square("tiles",
            canvas => Outlined(canvas, "M-70 -70 H-10 V-10 H-70 Z M10 -70 H70 V-10 H10 Z M-70 10 H-10 V70 H-70 Z M10 10 H70 V70 H10 Z")),
        ["Fx-Beam"] = Painted("beam", 256, 72, Beam),
        ["Fx-Chain"] = Painted("chain", 512, 64, Chain),
        ["Fx-Lightning"] = Painted("lightning", 512, 128, canvas => Glowing(canvas, 9, "M-250 0 L-170 -34 L-130 30 L-40 -40 L10 38 L110 -28 L150 26 L250 0")),
        ["Fx-Plate"] = Painted("plate", 256, 72, Plate),
        ["Fx-Pill"] = Painted("pill", 132, 72, canvas => Fill(paint => canvas.DrawRoundRect(-64, -34, 128, 68, 34, 34, paint))),
        ["Fx-CardFrame"] = Painted("card frame", 17 * Unit / 2, 11 * Unit, CardFrame),
        ["Fx-CardFill"] = Painted("card fill", 17 * Unit / 2, 11 * Unit, canvas => Stroke(0, 5, paint => canvas.DrawRoundRect(CardBox(0), 9, 9, paint))),
    };

    /// <summary>
    /// Gives null for an address that isn't in the table.
    /// </summary>
    public static Sprite? Find(string address) => Sprites.GetValueOrDefault(address);

    /// <summary>
    /// One unit is one pixel here. The painter runs inside the callback given to PaintLater, so it
    /// must not rely on anything that changes after the table is built.
    /// </summary>
    private static Sprite Painted(string name, int width, int height, Action<SKCanvas> paint) => new(Texture.PaintLater(name, width, height, canvas =>
    {
        canvas.Translate(width / 2f, height / 2f);
        paint(canvas);
    }, mipLevels: true));

    /// <summary>Makes a sprite that is painted from -100 to 100 on both axes.</summary>
    private static Sprite Square(string name, Action<SKCanvas> paint) => Painted(name, 200, 200, paint);

    /// <summary>
    /// Margin is in table units and may be negative to shrink the box. CardBox(0) is the card
    /// itself, from (-66, -96) to (66, 96) in pixels; CardBox(-0.1f) ends at 63.6 and 93.6.
    /// </summary>
    private static SKRect CardBox(float margin) => new(-(2.75f + margin) * Unit, -(4 + margin) * Unit, (2.75f + margin) * Unit, (4 + margin) * Unit);

    private static void Glow(SKCanvas canvas) => Radial(canvas, (0, 255), (0.25f, 130), (0.6f, 30), (1, 0));

    /// <summary>
    /// Clear up to 45 percent of the radius, full from 91 to 95, then back to clear at 100, so that
    /// the outer edge is soft as well.
    /// </summary>
    private static void Ring(SKCanvas canvas) => Radial(canvas, (0.45f, 0), (0.82f, 70), (0.91f, 255), (0.95f, 255), (1, 0));

    /// <summary>
    /// At is a share of the radius, from 0 in the middle to 1 at the rim, and must rise from stop
    /// to stop. The circle touches the edges of a Square sprite, so a last alpha above 0 would show
    /// a hard rim.
    /// </summary>
    private static void Radial(SKCanvas canvas, params (float At, byte Alpha)[] stops)
    {
        using var paint = RadialPaint(stops);
        canvas.DrawCircle(0, 0, 100, paint);
    }

    /// <summary>
    /// The caller owns the paint and disposes of it. The shader can be released here because the
    /// paint keeps its own reference to it.
    /// </summary>
    private static SKPaint RadialPaint(params (float At, byte Alpha)[] stops)
    {
        using var shader = SKShader.CreateRadialGradient(
            default, 100, [.. stops.Select(stop => SKColors.White.WithAlpha(stop.Alpha))], [.. stops.Select(stop => stop.At)], SKShaderTileMode.Clamp);
        return new SKPaint { Shader = shader, IsAntialias = true };
    }

    private static void Rays(SKCanvas canvas)
    {
        using var paint = RadialPaint((0, 255), (0.4f, 220), (1, 40));
        using var longRay = SKPath.ParseSvgPathData("M-7 0 L0 -100 L7 0 Z");
        using var shortRay = SKPath.ParseSvgPathData("M-6 0 L0 -62 L6 0 Z");
        // Sixteen turns of 22.5 degrees make a full circle, with eight long rays and eight short
        // ones in turn. The fade is centred on the origin, so turning the canvas doesn't change
        // it.
        for (var ray = 0; ray < 16; ray++)
        {
            canvas.DrawPath(ray % 2 == 0 ? longRay : shortRay, paint);
            canvas.RotateDegrees(22.5f);
        }
    }

    private static void Swords(SKCanvas canvas)
    {
        // Turns add up: the first sword stands at -45 degrees and the second at -45 + 90 = 45.
        foreach (var turn in (ReadOnlySpan<float>)[-45, 90])
        {
            canvas.RotateDegrees(turn);
            // The tip at 118 lies outside the square when upright, but at 45 degrees it is only
            // about 83 from the middle on each axis.
            Outlined(canvas, "M0 -118 L13 -94 L13 48 L32 48 L32 62 L7 62 L7 108 L-7 108 L-7 62 L-32 62 L-32 48 L-13 48 L-13 -94 Z");
        }
    }

    private static void CardFrame(SKCanvas canvas)
    {
        // Must come before the clip, which would cut away the inner part of this line. The line
        // reaches in to about 61 from the middle, the clip to 63.6.
        Stroke(11, 0, paint => canvas.DrawRoundRect(CardBox(0.02f), 8, 8, paint));
        canvas.ClipRect(CardBox(-0.1f), SKClipOperation.Difference); // the glow stays off the face
        // The line and three times its blur end about 91 from the middle across and 121 down,
        // inside the sprite's 102 and 132.
        Stroke(15, 5, paint => canvas.DrawRoundRect(CardBox(0.12f), 12, 12, paint));
    }

    private static void Plate(SKCanvas canvas)
    {
        // Leaves 2 pixels free on each side of the 256 by 72 sprite for smooth edges.
        using var path = Plates.CutCorners(new SKRect(-126, -34, 126, 34), 14);
        Fill(paint => canvas.DrawPath(path, paint));
    }

    /// <summary>Paints a shape with a dark outline, which keeps it readable on any card art.</summary>
    private static void Outlined(SKCanvas canvas, string outline)
    {
        // Under the usual winding rule a hole needs a contour that runs the other way round, as
        // the inner one of "Fx-Lock" does.
        using var path = SKPath.ParseSvgPathData(outline);
        using var edge = new SKPaint { Color = SKColors.Black, IsAntialias = true, IsStroke = true, StrokeWidth = 11, StrokeJoin = SKStrokeJoin.Round };
        // The edge goes first and the white fill covers its inner half, which leaves 5.5 units of
        // black outside the shape. An outline should therefore stay within about 94 of the middle
        // in a Square sprite.
        canvas.DrawPath(path, edge);
        Fill(paint => canvas.DrawPath(path, paint));
    }

    private static void Fill(Action<SKPaint> draw) => Stroke(0, 0, draw);

    /// <summary>Draws with a white line of this width; a width of 0 fills.</summary>
    private static void Stroke(float width, float blur, Action<SKPaint> draw)
    {
        // Stays null without a blur, since a blur of 0 makes no usable filter; using accepts null.
        using var mask = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        // IsStroke has to be off at width 0, because Skia would otherwise draw a hairline. The
        // paint is disposed of after draw returns, so draw must use it at once and not keep it.
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, IsStroke = width > 0, StrokeWidth = width, MaskFilter = mask };
        draw(paint);
    }
}
