/*
 * Paints cloth into a rectangle in three layers: a pool of light, a line pattern chosen by the
 * motif's Weave, and two dark grains over both. Paint works in the canvas's coordinates, but moves
 * the origin to the middle of the area for Weft and moves it back before Grained. Weft gathers the
 * whole pattern in one path and strokes it once, so lines that cross don't add up to brighter
 * spots. Rows supplies the staggered grid for the patterns made of repeated shapes.
 */
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>Felt under lamplight with a pattern woven into it: the ground of sleeves, mats and cases.</summary>
internal static class Cloth
{
    public static void Paint(SKCanvas canvas, SKRect area, Motif motif, float strength = 1)
    {
        // For a case front of 326 by 330 the reach is about 224, while the lower corners lie about
        // 232 from the light's centre. Clamp fills whatever is beyond the reach with motif.Dark.
        var reach = MathF.Max(area.Width, area.Height) * 0.68f;
        using var light = SKShader.CreateRadialGradient(new(area.MidX, area.MidY - area.Height * 0.04f), reach,
            [motif.Cloth.Mix(motif.Glow, 0.2f), motif.Cloth, motif.Cloth.Darker(0.5f), motif.Dark], [0, 0.35f, 0.75f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsDither = true };
        canvas.DrawRect(area, paint);
        canvas.Save();
        // Weft draws past the area on purpose, so that no pattern stops short of the edge. Other
        // callers of Weft need a clip of their own if the overhang matters.
        canvas.ClipRect(area);
        canvas.Translate(area.MidX, area.MidY);
        Weft(canvas, motif, area.Width / 2, area.Height / 2, strength);
        canvas.Restore();
        Grained(canvas, area, motif);
    }

    /// <summary>Paints the woven pattern alone, about the origin.</summary>
    public static void Weft(SKCanvas canvas, Motif motif, float wide, float high, float strength)
    {
        // wide and high are half the width and half the height. A strength of 1.6 gives the lines
        // an opacity of 0.272.
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = motif.Glow.Fade(0.17f * strength) };
        using var path = new SKPathBuilder();
        // Half the diagonal, the distance from the origin to a corner.
        var far = MathF.Sqrt(wide * wide + high * high);
        switch (motif.Weave)
        {
            case Weave.Rays:
                for (var i = 0; i < 72; i++)
                {
                    var (x, y) = (MathF.Cos(i * MathF.Tau / 72), MathF.Sin(i * MathF.Tau / 72));
                    path.MoveTo(x * 40, y * 40);
                    path.LineTo(x * far, y * far);
                }
                for (var i = 1; i < 9; i++) path.AddCircle(0, 0, i * far / 9);
                break;
            case Weave.Feathers:
                Rows(64, 44, wide, high, (x, y) =>
                {
                    // Y grows downwards, so 0 to 180 degrees is the lower half of the oval. At 64
                    // wide it touches its neighbours in the row.
                    path.AddArc(new SKRect(x - 32, y - 40, x + 32, y + 40), 0, 180);
                    path.MoveTo(x, y);
                    path.LineTo(x, y + 36);
                });
                break;
            case Weave.Leaves:
                Rows(76, 62, wide, high, (x, y) =>
                {
                    path.MoveTo(x, y + 26);
                    path.QuadTo(x - 24, y, x, y - 28);
                    path.QuadTo(x + 24, y, x, y + 26);
                    path.LineTo(x, y - 14);
                });
                break;
            case Weave.Panes:
                // The two slanted lines hold the points where x - y = at and x + y = at. Within
                // the area neither sum exceeds wide + high, at most 1.42 times far, so a range of
                // twice far reaches the corners.
                for (var at = -far * 2; at < far * 2; at += 64)
                {
                    path.MoveTo(at - far, -far);
                    path.LineTo(at + far, far);
                    path.MoveTo(at + far, -far);
                    path.LineTo(at - far, far);
                }
                Rows(64, 32, wide, high, (x, y) => path.AddCircle(x, y, 5));
                break;
            case Weave.Waves:
                for (var y = -high; y < high + 30; y += 26)
                {
                    path.MoveTo(-wide - 40, y);
                    // Each curve starts where the last one ended, which makes a row one unbroken
                    // wave that ends at or past the right edge.
                    for (var x = -wide - 40; x < wide; x += 40) path.CubicTo(x + 12, y - 16, x + 28, y + 16, x + 40, y);
                }
                break;
            case Weave.Orbits:
                for (var i = 1; i < 10; i++)
                {
                    path.AddOval(new SKRect(-i * far / 8, -i * far / 14, i * far / 8, i * far / 14));
                    path.AddOval(new SKRect(-i * far / 14, -i * far / 8, i * far / 14, i * far / 8));
                }
                break;
            case Weave.Slates:
                // Slates of 88 by 44 on steps of 92 by 48 leave joints of 4.
                Rows(92, 48, wide, high, (x, y) => path.AddRect(new SKRect(x - 44, y - 22, x + 44, y + 22)));
                break;
            default:
                var dice = new Dice(motif.Number);
                for (var i = 0; i < 120; i++)
                {
                    // Diamonds from 10 to 36 tall and three tenths as wide. The order of the three
                    // draws is part of the picture: swapping them gives other places and sizes for
                    // the same number.
                    var (x, y, size) = (dice.Between(-wide, wide), dice.Between(-high, high), dice.Between(5, 18));
                    path.AddPoly([new(x, y - size), new(x + size * 0.3f, y), new(x, y + size), new(x - size * 0.3f, y)], true);
                }
                break;
        }
        using var weft = path.Detach();
        canvas.DrawPath(weft, paint);
    }

    private static void Rows(float stepX, float stepY, float wide, float high, Action<float, float> put)
    {
        var row = 0;
        // Starts on a whole step at or before the edge and goes up to one step beyond the other.
        // With stepX 64 and wide 163, even rows run from -192 to 192 and odd ones, shifted by half
        // a step, from -160 to 224.
        for (var y = -MathF.Ceiling(high / stepY) * stepY; y <= high + stepY; y += stepY, row++)
            for (var x = -MathF.Ceiling(wide / stepX) * stepX; x <= wide + stepX; x += stepX)
                put(x + (row % 2 == 0 ? 0 : stepX / 2), y);
    }

    private static void Grained(SKCanvas canvas, SKRect area, Motif motif)
    {
        foreach (var (texture, color) in new[] { (Grain.Clouds, motif.Dark.Fade(0.5f)), (Grain.Paper, motif.Dark.Fade(0.45f)) })
        {
            // SrcIn keeps the given colour and takes only the alpha from the texture, so the grain
            // acts as a stencil, stretched over the whole area.
            using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
            using var paint = new SKPaint { ColorFilter = filter };
            canvas.DrawImage(texture, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
    }
}
