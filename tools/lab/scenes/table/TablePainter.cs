/*
 * Paints a table top and its relief in table units, with the origin in the middle. The order is
 * that of layers: boards, felt and shaded fields go on the painter's Ground, then the brass is
 * inlaid, and Wear draws hem and seam last. Cut shapes the mat, its rim and hem and the fields,
 * whose places come from Zones. Halo and Paper are separate textures that Paint does not use.
 */
using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Paints the table top: boards, the mat of night-blue felt with its worn hem, and the brass let into it.</summary>
internal static class TablePainter
{
    public static readonly Vector2 Size = new(124, 70);
    private const float Fineness = 20;
    private static readonly Rgba Brass = Rgba.Parse("#B08642"), Dull = Rgba.Parse("#7C6234");
    /// <summary>
    /// Turns coloured noise into grey by weighing red, green and blue 0.6, 0.3 and 0.1. The last
    /// row fixes alpha at 1, since the noise varies that too.
    /// </summary>
    private static readonly SKColorFilter Gray =
        SKColorFilter.CreateColorMatrix([0.6f, 0.3f, 0.1f, 0, 0, 0.6f, 0.3f, 0.1f, 0, 0, 0.6f, 0.3f, 0.1f, 0, 0, 0, 0, 0, 0, 1]);
    /// <summary>
    /// Leaves 27 units of board at the left and right and 10.4 at the other two edges.
    /// </summary>
    private static readonly SKRect Mat = new(-35, -24.6f, 35, 24.6f);

    public static (Texture Picture, Texture Relief) Paint()
    {
        using var painter = new ReliefPainter(Size, Fineness);
        Boards(painter.Ground);
        Felt(painter.Ground);
        foreach (var zone in Zones.All) Field(painter.Ground, zone);
        using var rim = Cut(new SKRect(Mat.Left + 1, Mat.Top + 1, Mat.Right - 1, Mat.Bottom - 1), 3);
        painter.Inlay(rim, 0.42f, Brass);
        foreach (var zone in Zones.All)
        {
            // The cut of 0.9 is the one Field uses, so the brass follows the edge of the shade;
            // change both together.
            using var frame = Frame(zone, 0.9f);
            painter.Inlay(frame, 0.2f, Brass);
        }
        Middle(painter);
        Wear(painter.Ground);
        return painter.Finish();
    }

    /// <summary>The outline of a field, with two cut corners.</summary>
    public static SKPath Frame(Vector2 middle, float cut) => Cut(
        new SKRect(middle.X - Zones.Width / 2, middle.Y - Zones.Height / 2, middle.X + Zones.Width / 2, middle.Y + Zones.Height / 2), cut);

    private static SKPath Cut(SKRect area, float cut)
    {
        // Only the bottom left and top right corners are cut. They lie opposite each other, so the
        // outline stays the same after half a turn, as the far side's fields need.
        using var builder = new SKPathBuilder();
        builder.AddPoly(
        [
            new(area.Left + cut, area.Bottom), new(area.Right, area.Bottom), new(area.Right, area.Top + cut),
            new(area.Right - cut, area.Top), new(area.Left, area.Top), new(area.Left, area.Bottom - cut),
        ]);
        return builder.Detach();
    }

    private static void Boards(SKCanvas canvas)
    {
        using var grain = SKShader.CreatePerlinNoiseFractalNoise(0.03f, 0.9f, 4, 7);
        using var paint = new SKPaint { Color = new SKColor(0x2A, 0x1B, 0x14) };
        canvas.DrawRect(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y, paint);
        using var veins = new SKPaint { Shader = grain, ColorFilter = Gray, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(200) };
        canvas.DrawRect(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y, veins);
        paint.Color = SKColors.Black.WithAlpha(150);
        // Gaps between boards: 70 / 8.75 gives eight lines, from -35 to 26.25.
        for (var y = -Size.Y / 2; y < Size.Y / 2; y += 8.75f) canvas.DrawRect(-Size.X / 2, y, Size.X, 0.16f, paint);
    }

    private static void Felt(SKCanvas canvas)
    {
        using var outline = Cut(Mat, 3.4f);
        // Drawn before the felt, which covers its middle and leaves just the blurred edge showing
        // on the boards.
        using var shadow = new SKPaint { Color = SKColors.Black.WithAlpha(170), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.9f) };
        canvas.DrawPath(outline, shadow);
        using var light = SKShader.CreateRadialGradient(new(0, 3), 44, [new(0x34, 0x50, 0x92), new(0x1D, 0x31, 0x68), new(0x0E, 0x19, 0x3B)],
            [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using var felt = new SKPaint { Shader = light, IsAntialias = true };
        canvas.DrawPath(outline, felt);
        canvas.Save();
        // The fluff is a plain rectangle, so the clip keeps it out of the two cut corners. Restore
        // must follow, or later drawing on this canvas would be clipped as well.
        canvas.ClipPath(outline, antialias: true);
        using var fibres = SKShader.CreatePerlinNoiseTurbulence(6.5f, 5.5f, 2, 3);
        using var fluff = new SKPaint { Shader = fibres, ColorFilter = Gray, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(60) };
        canvas.DrawRect(Mat, fluff);
        canvas.Restore();
    }

    private static void Field(SKCanvas canvas, Vector2 middle)
    {
        using var outline = Frame(middle, 0.9f);
        // The shade deepens from alpha 30 in the middle to 150 at 6 units; the corners of an uncut
        // field would lie about 5.5 away.
        using var shade = SKShader.CreateRadialGradient(new(middle.X, middle.Y), 6, [new(0x06, 0x0C, 0x20, 30), new(0x06, 0x0C, 0x20, 150)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, IsAntialias = true };
        canvas.DrawPath(outline, paint);
    }

    /// <summary>A standing stone's ring between the two sides, with one mark for each hour of the night.</summary>
    private static void Middle(ReliefPainter painter)
    {
        using var rings = new SKPathBuilder();
        rings.AddCircle(0, 0, 4.1f);
        rings.AddCircle(0, 0, 2.2f);
        using var circles = rings.Detach();
        painter.Inlay(circles, 0.14f, Brass);
        using var lines = new SKPathBuilder();
        for (var hour = 0; hour < 12; hour++)
        {
            // SinCos returns the sine first, so hour 0 points along y and hour 3 along x.
            var (x, y) = MathF.SinCos(hour * MathF.Tau / 12);
            // Hours 0, 3, 6 and 9 reach in to the inner ring, the others are short ticks at the
            // outer one.
            var inner = hour % 3 == 0 ? 2.2f : 3.5f;
            lines.MoveTo(x * inner, y * inner);
            lines.LineTo(x * 4.1f, y * 4.1f);
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            lines.MoveTo(side * 4.1f, 0);
            // Ends half a unit short of the rim, which runs at 34.
            lines.LineTo(side * 33.5f, 0);
        }
        using var marks = lines.Detach();
        painter.Inlay(marks, 0.12f, Dull);
    }

    /// <summary>A seam in brass thread, and years of sleeves and elbows on the hem.</summary>
    private static void Wear(SKCanvas canvas)
    {
        // Follows the mat 0.3 inside its edge; the worn stroke, 0.35 to either side, just covers
        // that edge.
        using var hem = Cut(new SKRect(Mat.Left + 0.3f, Mat.Top + 0.3f, Mat.Right - 0.3f, Mat.Bottom - 0.3f), 3.3f);
        using var worn = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.7f,
            Color = new SKColor(0x8C, 0xA2, 0xD6, 46), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.12f) };
        canvas.DrawPath(hem, worn);
        using var thread = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.13f,
            Color = new SKColor(0xC7, 0xA0, 0x5C, 190), PathEffect = SKPathEffect.CreateDash([0.55f, 0.4f], 0) };
        canvas.DrawPath(hem, thread);
    }

    /// <summary>Soft light around a card.</summary>
    public static Texture Halo { get; } = Texture.PaintLater("halo", 188, 238, canvas =>
    {
        // The 36 pixels left free on each side give the blur of 13 room to fade before the texture
        // ends.
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 13) };
        canvas.DrawRoundRect(new SKRect(36, 36, 152, 202), 8, 8, paint);
    });

    /// <summary>The edge of paper, a little soiled.</summary>
    public static Texture Paper { get; } = Texture.PaintLater("paper", 4, 4, canvas => canvas.Clear(new SKColor(0x9A, 0x8C, 0x74)));
}
