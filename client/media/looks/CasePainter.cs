/*
 * Draws a deck case as a slanted box on a 512-unit square, coloured from a Motif. Paint goes from
 * back to front: shadow, right side, then the lid or the open inside with its cards, then the
 * cloth front and last the metal. Each layer hides the loose ends of those before it, so the order
 * of the calls matters. Front and Back fix the box, and the faces, cards and fittings take their
 * places from them, while the shadow has numbers of its own.
 */
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>Deck cases: a small trunk covered with the house's cloth, closed or with the cards looking out.</summary>
internal static class CasePainter
{
    public const int Size = 512;

    /// <summary>
    /// The step from a corner of the front to the same corner at the back, right and up: (396, 140)
    /// goes to (442, 88).
    /// </summary>
    private static readonly SKPoint Back = new(46, -52);
    private static readonly SKRect Front = new(70, 140, 396, 470);

    public static void Paint(SKCanvas canvas, Motif motif, bool open)
    {
        Shadow(canvas);
        Side(canvas, motif.Dark, new(Front.Right, Front.Top), new(Front.Right, Front.Bottom));
        if (open) Inside(canvas, motif);
        else Side(canvas, motif.Cloth.Lighter(0.2f), new(Front.Left, Front.Top), new(Front.Right, Front.Top));
        canvas.Save();
        canvas.ClipRect(Front);
        Cloth.Paint(canvas, Front, motif, 1.6f);
        canvas.Restore();
        Metal(canvas, motif, open);
    }

    private static void Shadow(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
        using var paint = new SKPaint { Color = new SKColor(0, 0, 0, 120), MaskFilter = blur };
        // The oval spans y 456 to 488 and the front ends at 470, so only its lower part and the
        // blur show below the case. Move it by hand if Front moves.
        canvas.DrawOval(262, 472, 200, 16, paint);
    }

    /// <summary>Paints the face between an edge of the front and the same edge at the back.</summary>
    private static void Side(SKCanvas canvas, SKColor color, SKPoint from, SKPoint to)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([from, to, to + Back, from + Back], true);
        using var side = path.Detach();
        // Runs from one corner of the face to the opposite one, so the face darkens towards the
        // back.
        using var shader = SKShader.CreateLinearGradient(from, to + Back, [color.Lighter(0.12f), color, color.Darker(0.3f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(side, paint);
        // The line is centred on the edge, so half of its 7 units laps over the neighbouring face.
        // The front is painted later and covers the half that falls on it.
        using var rim = new SKPaint { Color = Metalwork.Brass.Darker(0.15f), Style = SKPaintStyle.Stroke, StrokeWidth = 7,
            StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };
        canvas.DrawPath(side, rim);
    }

    private static void Inside(SKCanvas canvas, Motif motif)
    {
        Side(canvas, motif.Dark.Darker(0.4f), new(Front.Left, Front.Top), new(Front.Right, Front.Top));
        // Counts down so that the nearest card, i = 0, comes last and overlaps the others. The
        // cards start at (132, 6), (120, 30), (108, 26) and (96, 50), and turn by 1.5, 0.5, -0.5
        // and -1.5 degrees.
        for (var i = 3; i >= 0; i--)
        {
            canvas.Save();
            canvas.Translate(Front.Left + 26 + i * 12, Front.Top - 104 - i * 10 + (i % 2 == 0 ? 14 : 0));
            canvas.RotateDegrees(i - 1.5f, 130, 200);
            // Keeps the top 190 units of a sleeve. The cut edges end at about y 196 to 240, below
            // the front's top at 140, so the cloth front hides them. The clip comes before the
            // scaling and is therefore measured in units of the case.
            canvas.ClipRect(new SKRect(0, 0, 262, 190));
            canvas.Scale(262f / SleevePainter.Width);
            SleevePainter.Paint(canvas, motif);
            canvas.Restore();
        }
    }

    private static void Metal(SKCanvas canvas, Motif motif, bool open)
    {
        Plates.Inlay(canvas, SKRect.Inflate(Front, -4, -4), 3, 9);
        Plates.Inlay(canvas, SKRect.Inflate(Front, -26, -26), 26, 3);
        foreach (var (x, y) in new[] { (Front.Left, Front.Top), (Front.Right, Front.Top), (Front.Left, Front.Bottom),
            (Front.Right, Front.Bottom) }) Corner(canvas, x, y);
        var middle = new SKPoint(Front.MidX, Front.MidY + 8);
        using var plate = new SKPaint { Color = motif.Dark.Fade(0.85f), IsAntialias = true };
        canvas.DrawCircle(middle, 104, plate);
        using var ring = new SKPaint { Color = Metalwork.Brass, Style = SKPaintStyle.Stroke, StrokeWidth = 7, IsAntialias = true };
        canvas.DrawCircle(middle, 104, ring);
        Metalwork.Paint(canvas, motif, middle.X, middle.Y, 78);
        // The clasp reaches from 12 above the front's top edge to 40 below it and so joins lid and
        // front; an open case has no lid to hold.
        if (!open) Plates.Fill(canvas, new SKRect(Front.MidX - 24, Front.Top - 12, Front.MidX + 24, Front.Top + 40),
            10, Plates.BrassLight, Plates.Brass, Plates.BrassDark);
    }

    private static void Corner(SKCanvas canvas, float x, float y)
    {
        // Signs that point from the corner into the front. The exact comparison works because
        // Metal passes Front's own edges. The lower right corner gets (-1, -1), so its arms run to
        // (340, 470) and (396, 414).
        var (inX, inY) = (x == Front.Left ? 1 : -1, y == Front.Top ? 1 : -1);
        using var path = new SKPathBuilder();
        path.AddPoly([new(x, y), new(x + 56 * inX, y), new(x + 40 * inX, y + 14 * inY), new(x + 14 * inX, y + 40 * inY), new(x, y + 56 * inY)], true);
        using var corner = path.Detach();
        // The gradient isn't mirrored with the shape, so the light falls from above on all four
        // corners.
        using var shader = SKShader.CreateLinearGradient(new(x, y - 30), new(x + 20, y + 40),
            [Plates.BrassLight, Plates.Brass, Plates.BrassDark], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(corner, paint);
    }
}
