/*
 * Paints signs straight onto the caller's canvas, which must already be moved and scaled so that
 * the mark lies around 0, 0. Solid marks are built from nested layers, the largest first, each
 * covering the middle of the one before. Attribute puts a sign from the table of outlines on such
 * layers and adds a gloss; Star and Arrow build their own polygons. The signs are vector outlines
 * filled with whatever paint is handed in, so the same outline serves for both the shadow and the
 * light face.
 */
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>The small signs of the game, each painted around 0, 0 with a radius of 1: attributes, stars, arrows, kinds of spells.</summary>
internal static class Marks
{
    private static readonly SKColor Ivory = new(0xFF, 0xF6, 0xDE);

    /// <summary>Paints a stone set in brass with the attribute's sign cut into it.</summary>
    /// <param name="isCut">A stone with cut corners, as the speed format has it, in place of a round one.</param>
    /// <param name="isRead">Something is written across its foot, so the sign keeps above that.</param>
    public static void Attribute(SKCanvas canvas, Sign sign, bool isCut = false, bool isRead = false)
    {
        var color = ColorOf(sign);
        // Both methods take the same arguments, so the shape is chosen once and the three layers
        // below cannot differ in it.
        Action<SKCanvas, float, SKColor, SKColor> stone = isCut ? Stone : Disc;
        // Brass shows from 1 to 0.9, a dark groove from 0.9 to 0.83, and the colored face fills
        // the rest. In another order the larger layers would hide the smaller ones.
        stone(canvas, 1, Plates.BrassLight, Plates.BrassDark);
        stone(canvas, 0.9f, Plates.Blend(color, SKColors.Black, 0.62f), Plates.Blend(color, SKColors.Black, 0.4f));
        stone(canvas, 0.83f, Plates.Blend(color, SKColors.White, 0.42f), Plates.Blend(color, SKColors.Black, 0.34f));
        // Saved so that the shift for isRead moves only the sign; the gloss further down is
        // painted in the units of the whole stone again.
        canvas.Save();
        if (isRead)
        {
            // Moved before it is scaled, so the 0.16 is in units of the stone. A point of the sign
            // at y 0.76 then lands at 0.76 × 0.86 - 0.16, about 0.49, which frees the foot.
            canvas.Translate(0, -0.16f);
            canvas.Scale(0.86f);
        }
        using var shade = new SKPaint { Color = new SKColor(0, 0, 0, 110), IsAntialias = true };
        using var light = new SKPaint { Color = Ivory, IsAntialias = true };
        canvas.Save();
        // The shadow is the same sign a little lower. The light one covers it except for a thin
        // dark edge below, which gives the sign its depth. The inner save and restore keep this
        // shift from reaching the light sign.
        canvas.Translate(0, 0.045f);
        Sign(canvas, sign, shade);
        canvas.Restore();
        Sign(canvas, sign, light);
        canvas.Restore();
        // The gloss comes last and so lies over the sign too. Its oval spans y -0.78 to 0.02,
        // where the gradient has nearly faded out, so no lower edge shows.
        using var shine = SKShader.CreateLinearGradient(new(0, -0.8f), new(0, 0.1f), [new SKColor(255, 255, 255, 90), new SKColor(255, 255, 255, 0)], SKShaderTileMode.Clamp);
        using var gloss = new SKPaint { Shader = shine, IsAntialias = true };
        canvas.DrawOval(0, -0.38f, 0.66f, 0.4f, gloss);
    }

    /// <summary>Paints the sign alone, in the paint's color.</summary>
    public static void Sign(SKCanvas canvas, Sign sign, SKPaint paint)
    {
        // The parser gives null for text it cannot read, and the exclamation mark only quiets the
        // compiler: each string in OutlineOf has to be valid path data. The path is parsed anew on
        // each call and released at the end.
        using var path = SKPath.ParseSvgPathData(OutlineOf(sign))!;
        // With even-odd filling a contour inside another one becomes a hole, whichever way round
        // it is drawn, so the stone shows through there.
        path.FillType = SKPathFillType.EvenOdd;
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// The flag only picks the color of the disc, dark blue for a rank and orange red otherwise;
    /// the star itself is the same.
    /// </summary>
    public static void Star(SKCanvas canvas, bool rank)
    {
        var color = rank ? new SKColor(0x1C, 0x1C, 0x30) : new SKColor(0xC8, 0x44, 0x22);
        Disc(canvas, 1, Plates.BrassLight, Plates.BrassDark);
        Disc(canvas, 0.88f, Plates.Blend(color, SKColors.White, 0.36f), Plates.Blend(color, SKColors.Black, 0.3f));
        using var path = new SKPathBuilder();
        // Sixteen corners, 22.5 degrees apart, make eight rays. Numbers 0, 4, 8 and 12 are the
        // long rays up, right, down and left, 2, 6, 10 and 14 the shorter diagonal ones, and the
        // odd numbers are the notches between them.
        path.AddPoly([.. Enumerable.Range(0, 16).Select(i => Ray(i * 22.5f, i % 4 == 0 ? 0.8f : i % 2 == 0 ? 0.56f : 0.26f))], true);
        using var star = path.Detach();
        using var shader = SKShader.CreateLinearGradient(new(-0.5f, -0.7f), new(0.4f, 0.7f), [SKColors.White, new SKColor(0xFF, 0xDC, 0x7E)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(star, paint);
    }

    /// <summary>Paints an arrow that points up; turn the canvas for the others.</summary>
    public static void Arrow(SKCanvas canvas, bool lit)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([new(0, -0.62f), new(0.95f, 0.46f), new(0, 0.22f), new(-0.95f, 0.46f)], true);
        using var arrow = path.Detach();
        // Stroked before the fill, which then hides the inner half, so 0.13 of the rim is left
        // outside. The side tips at 0.95 reach beyond the radius of 1 with it, so an arrow needs
        // some room around it.
        using var rim = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 0.26f, StrokeJoin = SKStrokeJoin.Miter, Color = new SKColor(0x0B, 0x10, 0x1E), IsAntialias = true };
        canvas.DrawPath(arrow, rim);
        // The two lists differ in length, which works because the gradient is given no positions
        // and spreads its colors evenly.
        SKColor[] colors = lit ? [new(0xFF, 0xE0, 0x8A), new(0xF2, 0x6A, 0x2A), new(0xB4, 0x26, 0x14)] : [new(0x4A, 0x5A, 0x70), new(0x26, 0x32, 0x46)];
        using var shader = SKShader.CreateLinearGradient(new(0, -0.6f), new(0, 0.5f), colors, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(arrow, paint);
    }

    /// <summary>
    /// Kinds without a line of their own, such as Equip or Field, share the last color, and so
    /// would a value newly added to the enum. The prefix Media is needed because Sign alone means
    /// the method of this class in an expression.
    /// </summary>
    public static SKColor ColorOf(Sign sign) => sign switch
    {
        Media.Sign.Light => new(0xE0, 0xAE, 0x2C),
        Media.Sign.Dark => new(0x6A, 0x3A, 0x96),
        Media.Sign.Water => new(0x22, 0x7E, 0xC4),
        Media.Sign.Fire => new(0xD2, 0x3E, 0x22),
        Media.Sign.Earth => new(0x8A, 0x66, 0x38),
        Media.Sign.Wind => new(0x2E, 0x9E, 0x62),
        Media.Sign.Divine => new(0xC8, 0x8A, 0x2E),
        Media.Sign.Spell => new(0x14, 0x8A, 0x7C),
        Media.Sign.Trap => new(0xAE, 0x36, 0x7C),
        _ => new(0x3A, 0x4C, 0x78),
    };

    /// <summary>
    /// Outlines are SVG path data, centered on 0, 0 and kept a little inside the radius of 1, with
    /// y down. Counter has no line of its own and takes the last one, as would a new value, so a
    /// new sign needs its line here to be told apart.
    /// </summary>
    private static string OutlineOf(Sign sign) => sign switch
    {
        Media.Sign.Light => "M0-.72 .12-.36 .1-.34-.1-.34-.12-.36ZM0 .72 .12 .36-.12 .36ZM-.72 0-.36-.12-.36 .12ZM.72 0 .36-.12 .36 .12ZM-.51-.51-.34-.17-.17-.34ZM.51-.51 .34-.17 .17-.34ZM-.51 .51-.34 .17-.17 .34ZM.51 .51 .34 .17 .17 .34ZM.28 0A.28 .28 0 1 1-.28 0 .28 .28 0 1 1 .28 0Z",
        Media.Sign.Dark => "M.2-.62A.62 .62 0 1 0 .56 .34 .52 .52 0 1 1 .2-.62ZM.42-.34 .49-.16 .67-.12 .49-.05 .42 .14 .35-.05 .17-.12 .35-.16Z",
        Media.Sign.Water => "M0-.74C.16-.4 .48-.12 .48 .2A.48 .48 0 0 1-.48 .2C-.48-.12-.16-.4 0-.74ZM-.3 .2C-.28 .38-.12 .52 .08 .5-.08 .42-.18 .32-.18 .14Z",
        Media.Sign.Fire => "M.06-.76C.1-.44 .5-.28 .48 .16 .46 .5 .22 .68 0 .68-.26 .68-.5 .48-.48 .14-.46-.08-.34-.2-.28-.36-.2-.26-.16-.2-.14-.1 0-.26 .06-.5 .06-.76ZM.02 .06C-.08 .22-.2 .28-.18 .42-.16 .54-.08 .58 .02 .58 .14 .58 .22 .5 .22 .38 .2 .26 .06 .22 .02 .06Z",
        Media.Sign.Earth => "M-.68 .5-.24-.42-.02-.04 .2-.6 .68 .5ZM-.24-.16-.34 .08-.2 .02-.12 .1ZM.2-.3 .08 0 .22-.08 .34 .02Z",
        Media.Sign.Wind => "M-.66-.2H.16A.2 .2 0 1 0-.02-.42L-.16-.44A.34 .34 0 1 1 .16-.06H-.66ZM-.66 .08H.4A.24 .24 0 1 1 .18 .42L.3 .34A.1 .1 0 1 0 .4 .22H-.66ZM-.5 .36H-.06A.16 .16 0 1 1-.2 .6L-.1 .54A.04 .04 0 1 0-.06 .48H-.5Z",
        Media.Sign.Divine => "M0-.76 .16-.24 .6-.5 .34-.08 .74 .1 .28 .2 .36 .66 0 .34-.36 .66-.28 .2-.74 .1-.34-.08-.6-.5-.16-.24ZM.13 .04A.13 .13 0 1 0-.13 .04 .13 .13 0 1 0 .13 .04Z",
        Media.Sign.Spell => "M-.07-.72H.07V-.34L.42-.5V-.34L.07-.18V.1L.42 .26V.42L.07 .26V.72H-.07V.26L-.42 .42V.26L-.07 .1V-.18L-.42-.34V-.5L-.07-.34Z",
        Media.Sign.Trap => "M-.6-.5-.44-.58-.3-.2-.16-.56 0-.18 .16-.56 .3-.2 .44-.58 .6-.5 .5 0H-.5ZM-.5 .12H.5L.6 .5 .44 .58 .3 .3 .16 .58 0 .3-.16 .58-.3 .3-.44 .58-.6 .5Z",
        Media.Sign.Equip => "M-.1-.74H.1V-.12H.52V.1H.1V.74H-.1V.1H-.52V-.12H-.1Z",
        Media.Sign.QuickPlay => "M.14-.76-.42 .12H-.06L-.16 .76 .42-.16H.06Z",
        Media.Sign.Field => "M0-.74 .16-.16 .74 0 .16 .16 0 .74-.16 .16-.74 0-.16-.16Z",
        Media.Sign.Ritual => "M0-.76C.12-.5 .3-.4 .26-.16 .4-.2 .42-.32 .42-.32 .66 .1 .42 .38 .16 .42V.58H.4V.72H-.4V.58H-.16V.42C-.42 .38-.66 .1-.42-.32-.42-.32-.4-.2-.26-.16-.3-.4-.12-.5 0-.76Z",
        Media.Sign.Continuous => "M-.36-.3A.3 .3 0 1 0-.36 .3C-.1 .3 .1-.3 .36-.3A.3 .3 0 1 1 .36 .3C.1 .3-.1-.3-.36-.3ZM-.36-.14C-.2-.14-.1 .14-.36 .14A.14 .14 0 1 1-.36-.14ZM.36-.14A.14 .14 0 1 1 .36 .14C.1 .14 .2-.14 .36-.14Z",
        _ => "M-.5-.62H.1C.5-.62 .7-.3 .6 0L.76 .02 .46 .4 .2 0 .38 .02C.42-.22 .3-.4 .06-.4H-.5ZM.5 .62H-.1C-.5 .62-.7 .3-.6 0L-.76-.02-.46-.4-.2 0-.38-.02C-.42 .22-.3 .4-.06 .4H.5Z",
    };

    /// <summary>
    /// The gradient's ends grow with the radius, so each nested disc runs through its full range
    /// from top to foot, lit from the upper left.
    /// </summary>
    private static void Disc(SKCanvas canvas, float radius, SKColor top, SKColor foot)
    {
        using var shader = SKShader.CreateLinearGradient(new(-radius * 0.5f, -radius), new(radius * 0.5f, radius), [top, foot], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawCircle(0, 0, radius, paint);
    }

    /// <summary>
    /// The third argument grows with the radius as well, 0.5 at radius 1 and 0.415 at 0.83, which
    /// keeps nested stones in proportion.
    /// </summary>
    private static void Stone(SKCanvas canvas, float radius, SKColor top, SKColor foot) =>
        Plates.Fill(canvas, new SKRect(-radius, -radius, radius, radius), radius * 0.5f, top, foot);

    /// <summary>
    /// Measures degrees clockwise from straight up; the cosine is negated because y runs down.
    /// Ray(90, 0.8) gives 0.8, 0, and Ray(0, 0.8) gives 0, -0.8.
    /// </summary>
    private static SKPoint Ray(float degrees, float length) =>
        new(MathF.Sin(degrees * MathF.PI / 180) * length, -MathF.Cos(degrees * MathF.PI / 180) * length);
}
