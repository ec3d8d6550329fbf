/*
 * Builds a picture in layers from back to front: sky, land, signs, figure, drifting things,
 * foreground, and a closing layer for traps. One Dice seeded with the card's code runs through
 * them all, so the order of calls is part of the result: an added or moved draw changes everything
 * after it. The layers work in units of Brush.Size, and the canvas scale fits them to the pixels
 * asked for. All painting state is local to a call; only the constant color matrix and shared
 * textures outlive it.
 */
using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>
/// Paints the picture of a card from its code, kind, attribute, race and level. The same card gives the same picture,
/// and cards that stand side by side in a list look unlike.
/// </summary>
public static class CardArt
{
    /// <summary>Grows whenever the pictures change, so that kept ones are made anew.</summary>
    private const int Version = 11;

    /// <summary>Deeper darks and fuller colors.</summary>
    private static readonly float[] Varnish = Strengthen(saturation: 1.24f, contrast: 1.2f, lift: -0.085f);

    /// <summary>A number for everything that the card's picture is made from.</summary>
    public static long NumberOf(Card card) =>
        PictureDiskCache.NumberOf(
            $"{Version}|{card.Id}|{card.Type}|{card.Attribute}|{card.Race}|{card.Level}|{card.LinkMarker}|{card.Category}|{Casting.NameOf(card.Id)}");

    /// <summary>Any thread may ask.</summary>
    public static SKBitmap Paint(Card card, int size)
    {
        var pixels = new SKBitmap(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(pixels);
        // Layers draw on a square of 640 units whatever the size: at 320 pixels one unit is half a
        // pixel.
        canvas.Scale(size / Brush.Size);
        using var varnish = SKColorFilter.CreateColorMatrix(Varnish);
        using var last = new SKPaint { ColorFilter = varnish };
        // Everything is drawn into a layer, and Restore puts it down through the varnish. The
        // filter thus works once on the finished picture instead of on each overlapping shape.
        canvas.SaveLayer(last);
        Paint(card, canvas);
        canvas.Restore();
        return pixels;
    }

    private static void Paint(Card card, SKCanvas canvas)
    {
        var dice = new Dice(card.Id);
        var grandeur = Grandeur(card);
        // Spread works from the code and not from the dice, so it leaves the sequence alone; the
        // height is the first number drawn.
        var sun = new SKPoint(90 + 460 * Dice.Spread(card.Id, 0.3247180f), dice.Between(120, 250));
        using var brush = new Brush(canvas, Palette.Of(card), dice, sun);
        var land = Scenes.LandOf(card);
        Skies.Paint(brush, grandeur);
        Lands.Paint(brush, land);
        Signs.Paint(brush, card);
        PaintFigure(brush, card, grandeur);
        // Grandeur 0 to 3 gives 16, 26, 36 or 46 drifting things.
        Atmosphere.Paint(brush, Scenes.AirOf(card), 16 + grandeur * 10);
        Lands.Foreground(brush, land);
        if (card.HasType(CardType.Trap)) Signs.Close(brush, card);
        Finish(brush);
    }

    /// <summary>Rates how grand a card's picture is, from 0 for a small thing to 3 for the greatest monsters.</summary>
    private static int Grandeur(Card card)
    {
        if (!card.HasType(CardType.Monster)) return card.HasType(CardType.Counter) || card.HasType(CardType.Ritual) ? 2 : 1;
        // Links and Xyz are brought onto the scale of levels: three links count as 7 and give 2,
        // four count as 9 and give 3, and an Xyz of 4 counts as 6 and gives 2.
        var level = card.HasType(CardType.Link) ? card.GetLinkCount() * 2 + 1 : card.HasType(CardType.Xyz) ? card.Level + 2 : card.Level;
        return level switch { <= 2 => 0, <= 4 => 1, <= 7 => 2, _ => 3 };
    }

    private static void PaintFigure(Brush brush, Card card, int grandeur)
    {
        var dice = brush.Dice;
        var figure = FigureOf(card, dice);
        var (x, y, size) = PlaceOf(card, figure, grandeur);
        x += dice.Between(-26, 26);
        // Painted before the figure so that the light lies behind it.
        brush.Halo(x, y, size * 1.5f, brush.Palette.Horizon.Fade(0.4f));
        var canvas = brush.Canvas;
        if (card.HasType(CardType.Monster)) PaintShadow(brush, x, y + size * 0.98f, size);
        canvas.Save();
        // From here the figure's own units apply: its origin lies at (x, y) and one unit is `size`
        // wide. Restore must follow, or the later layers would be moved and scaled too.
        canvas.Translate(x, y);
        canvas.RotateDegrees(dice.Between(-3, 3));
        canvas.Scale(size);
        // Points from the figure to the sun in picture units, with 120 more upwards because y runs
        // down.
        var light = new Vector2(brush.Sun.X - x, brush.Sun.Y - y - 120);
        using var painter = new FigurePainter(Coat.Of(figure, card.Id, brush.Palette), brush.Palette, light);
        painter.Paint(canvas, figure);
        canvas.Restore();
    }

    private static void PaintShadow(Brush brush, float x, float y, float size)
    {
        // A figure seen from close by can have its feet below the picture, and then there is no
        // ground to shade.
        if (y > Brush.Size) return;
        brush.Canvas.Save();
        brush.Canvas.Translate(x, y);
        brush.Canvas.Scale(1, 0.16f);
        // Squeezing the canvas turns the round halo into a flat oval. SrcOver is needed because
        // Halo's default, Screen, can only lighten.
        brush.Halo(0, 0, size * 0.95f, brush.Palette.Ground.Fade(0.85f), SKBlendMode.SrcOver);
        brush.Canvas.Restore();
    }

    private static Figure FigureOf(Card card, Dice dice)
    {
        var figure = new Figure();
        figure.Facing(dice.Luck(0.5f), () =>
        {
            // The casting list comes first and overrides the card's kind; only cards without an
            // entry are drawn by race, as a place or as a thing.
            if (Casting.Of(card.Id) is { } cast) cast(figure, dice);
            else if (card.HasType(CardType.Monster)) Scenes.FigureOf(card)(figure, dice);
            else if (card.HasType(CardType.Field)) Places.Draw(figure, dice);
            else Things.Draw(figure, dice, card.Category);
        });
        return figure;
    }

    /// <summary>Things float in the middle, the others stand on the ground; about half of these are seen from closer by.</summary>
    private static (float X, float Y, float Size) PlaceOf(Card card, Figure figure, int grandeur)
    {
        if (!card.HasType(CardType.Monster) && !card.HasType(CardType.Field)) return (320, 308, 218);
        var size = 238 + grandeur * 20f;
        // Width in figure units. Max and Min throw on an empty sequence, so a monster or field
        // figure needs at least one part.
        var wide = figure.Parts.Max(part => part.Outline.Bounds.Right) - figure.Parts.Min(part => part.Outline.Bounds.Left);
        // Keeps the point one unit below the origin at 604 + 10 per grandeur. For grandeur 2 the
        // size is 278 and y is 346, so that point is at 624. Wide figures stay here, since 1.7
        // units at the closer size for grandeur 3 (381) would already span 648.
        if (wide > 1.7f || Dice.Spread(card.Id, 0.2451223f) < 0.45f) return (320, 604 + grandeur * 10 - size, size);
        size *= 1.28f;
        // Puts the highest point at 44. With size 355.84 and a top of -1, y becomes about 400, and
        // the feet fall below the edge.
        return (320, 44 - figure.Parts.Min(part => part.Outline.Bounds.Top) * size, size); // the head is seen whole
    }

    private static void Finish(Brush brush)
    {
        var palette = brush.Palette;
        brush.Texture(Grain.Paper, new SKRect(0, 0, Brush.Size, Brush.Size), palette.Ground.Fade(0.16f));
        // The first two stops are both clear, so nothing darkens within 278 units of the centre
        // (0.58 of 480); the corners, up to about 467 away, get nearly the full 0.62.
        using var edge = SKShader.CreateRadialGradient(new(320, 300), 480, [palette.Ground.Fade(0), palette.Ground.Fade(0), palette.Ground.Fade(0.62f)],
            [0, 0.58f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = edge };
        brush.Canvas.DrawRect(0, 0, Brush.Size, Brush.Size, paint);
    }

    private static float[] Strengthen(float saturation, float contrast, float lift)
    {
        // The three weights add up to 1, so greys stay grey and only contrast and lift move them:
        // 0.5 becomes 0.5 * 1.2 - 0.085 = 0.515, while 0 falls below zero and stays black. The
        // last row leaves alpha as it is.
        var (red, green, blue) = (0.2126f * (1 - saturation) * contrast, 0.7152f * (1 - saturation) * contrast, 0.0722f * (1 - saturation) * contrast);
        var own = saturation * contrast;
        return [red + own, green, blue, 0, lift, red, green + own, blue, 0, lift, red, green, blue + own, 0, lift, 0, 0, 0, 1, 0];
    }
}
