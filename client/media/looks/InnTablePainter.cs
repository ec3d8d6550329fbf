/*
 * Paints a table and its lantern on a transparent canvas of 2400 by 760. Paint lays the wooden top
 * first, then a smaller felt top over it, so that the wood remains as a rim, then the brass inlays
 * and finally the lantern. The constants tie these together: the ovals share one centre, and the
 * light on both tops spreads from the spot where the lantern stands.
 */
using System.Numerics;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The far half of a round card table with a lantern on it, without a background: people sit down behind it.</summary>
internal static class InnTablePainter
{
    public const int Width = 2400, Height = 760;

    /// <summary>
    /// CenterY equals Height, so the lower half of each oval falls off the canvas. The wood runs
    /// from x 10 to 2390 and its far edge lies at y 290.
    /// </summary>
    private const float CenterX = Width / 2f, CenterY = 760, RadiusX = 1190, RadiusY = 470, Rim = 46, LampY = 400;
    private static readonly SKColor Wood = new(0xFF5A3620), Felt = new(0xFF16305C), Flame = new(0xFFFFC26A);

    public static void Paint(SKCanvas canvas)
    {
        using var brush = new Brush(canvas, Motif.Of(1).Palette, new Dice(1), SKPoint.Empty);
        Top(brush, 0, Wood, Grain.Brush);
        brush.Ring(CenterX, CenterY, RadiusX - 1, 3, Flame.Fade(0.45f), RadiusY / RadiusX);
        Top(brush, Rim, Felt, Grain.Paper);
        Inlay(brush, Rim, 5, 0.9f);
        Inlay(brush, Rim + 30, 2, 0.45f);
        Lantern(brush);
    }

    private static void Top(Brush brush, float inset, SKColor color, SKImage grain)
    {
        var canvas = brush.Canvas;
        using var outline = new SKPathBuilder();
        // Insets count only 0.6 in height, since the table is seen at a slant: the rim of 46 gives
        // radii of 1144 and 442.4.
        outline.AddOval(SKRect.Inflate(new SKRect(CenterX, CenterY, CenterX, CenterY), RadiusX - inset, RadiusY - inset * 0.6f));
        using var path = outline.Detach();
        SKColor[] light = [color.Mix(Flame, 0.5f), color.Mix(Flame, 0.12f), color, color.Darker(0.66f)];
        // Squashes the round light about the lamp into an oval of 1250 by 575.
        var flatten = SKMatrix.CreateScale(1, 0.46f, CenterX, LampY);
        brush.Fill(path, SKShader.CreateRadialGradient(new SKPoint(CenterX, LampY), 1250, light, [0, 0.24f, 0.5f, 1], SKShaderTileMode.Clamp, flatten));
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        // Four tiles cover the width, and y 260 to 760 covers the visible table. The clip keeps
        // their corners off the empty background.
        for (var x = 0; x < Width; x += 600) brush.Texture(grain, SKRect.Create(x, 260, 600, 500), SKColors.Black.Fade(0.2f));
        canvas.Restore();
    }

    /// <summary>
    /// The ratio is worked out anew for each inset. At 46 it is 0.387; the wood's 0.395 would put
    /// the ring about 9 pixels above the felt's edge.
    /// </summary>
    private static void Inlay(Brush brush, float inset, float width, float strength) =>
        brush.Ring(CenterX, CenterY, RadiusX - inset, width, Metalwork.Brass.Fade(strength), (RadiusY - inset * 0.6f) / (RadiusX - inset));

    private static void Lantern(Brush brush)
    {
        var canvas = brush.Canvas;
        brush.Ring(CenterX, LampY + 4, 150, 2, Metalwork.Brass.Fade(0.5f), 0.26f);
        brush.Ring(CenterX, LampY + 2, 52, 22, SKColors.Black.Fade(0.3f), 0.2f);
        var f = new Figure();
        f.Line(Ink.Metal, 0.04f, -0.12f, -0.68f, -0.2f, -0.88f, 0, -1.02f, 0.2f, -0.88f, 0.12f, -0.68f);
        f.Flat(Ink.Pale, -0.36f, -0.36f, -0.36f, -0.36f, 0.36f, -0.36f, 0.36f, -0.36f, 0.29f, 0.72f, 0.29f, 0.72f, -0.29f, 0.72f, -0.29f, 0.72f);
        f.Limb(Ink.Bone, 0, 0.72f, 0.07f, 0, 0.36f, 0.065f);
        f.Flat(Ink.Glow, 0, 0.29f, -0.075f, 0.16f, 0, -0.12f, 0, -0.12f, 0.075f, 0.16f);
        f.Both(() => f.Limb(Ink.Metal, 0.39f, -0.38f, 0.035f, 0.31f, 0.74f, 0.035f));
        f.Cut(Ink.Metal, -0.52f, -0.32f, -0.14f, -0.66f, -0.14f, -0.76f, 0.14f, -0.76f, 0.14f, -0.66f, 0.52f, -0.32f);
        f.Cut(Ink.Metal, -0.36f, 0.7f, 0.36f, 0.7f, 0.36f, 0.82f, 0.48f, 1, -0.48f, 1, -0.36f, 0.82f);
        // Comes before the figure, so that the glow lies behind the lantern.
        brush.Halo(CenterX, LampY - 110, 285, Flame.Fade(0.62f), SKBlendMode.SrcOver);
        canvas.Save();
        // With 130 pixels to a unit, the foot at y = 1 lands on 270 + 130 = 400, exactly LampY.
        // Change the shift and the scale together, or the lantern leaves the table.
        canvas.Translate(CenterX, LampY - 130);
        canvas.Scale(130);
        // Recolours Pale, used here for the glass alone, to amber; the other inks keep the coat's
        // colours.
        var coat = new Coat(1, brush.Palette) { [Ink.Pale] = new SKColor(0xFFFFA640) };
        using var painter = new FigurePainter(coat, brush.Palette, new Vector2(0, -1));
        painter.Paint(canvas, f);
        canvas.Restore();
    }
}
