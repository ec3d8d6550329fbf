/*
 * Paints a landscape from Seed into the Picture on the same node. Paint works from back to front,
 * with sky, glowing disc, four hills and three to six stones, each layer covering what lies
 * beneath. One Random runs through the steps, so a seed gives the same picture again, and a draw
 * added or moved changes what follows it. The helpers also share one paint and must leave it
 * without a shader.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Gives the picture beside it an evening on the moor: hills, standing stones, and what glows among them.</summary>
public sealed class MoorArt : Component
{
    private const int Width = 500, Height = 400;

    public int Seed { get; set; }

    /// <summary>
    /// Seed counts only when Paint runs; setting it later does not repaint the picture.
    /// </summary>
    protected override void OnCreated() => Node.Get<Picture>()!.Texture = Texture.Paint("moor", Width, Height, Paint);

    private void Paint(SKCanvas canvas)
    {
        var random = new Random(Seed * 7919 + 5);
        var hue = Seed * 47 % 360;
        using var paint = new SKPaint { IsAntialias = true };
        using (var sky = SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [Tone(hue + 40, 55, 18), Tone(hue, 60, 55), Tone(hue - 30, 50, 92)], [0, 0.5f, 0.85f], SKShaderTileMode.Clamp))
        {
            paint.Shader = sky;
            canvas.DrawRect(0, 0, Width, Height, paint);
            // The shader is disposed at the end of this block and would hide the plain colours
            // used next, so it is taken off the paint.
            paint.Shader = null;
        }
        Disc(canvas, paint, random.Next(120, 380), random.Next(90, 170), random.Next(34, 60), Tone(hue + 180, 15, 100));
        // Tops go from 190 down to 340 while brightness falls from 46 to 13, so the nearer hills
        // are lower and darker.
        for (var hill = 0; hill < 4; hill++) Hill(canvas, paint, random, 190 + hill * 50, Tone(hue + hill * 12, 55, 46 - hill * 11));
        for (var stone = random.Next(3, 7); stone > 0; stone--) Stone(canvas, paint, random, Tone(hue + 180, 70, 100));
    }

    /// <summary>
    /// A remainder keeps its sign in C#, hence the added 360: hue -30 becomes 330.
    /// </summary>
    private static SKColor Tone(int hue, float saturation, float value) => SKColor.FromHsv((hue % 360 + 360) % 360, saturation, value);

    private static void Disc(SKCanvas canvas, SKPaint paint, float x, float y, float radius, SKColor color)
    {
        using var glow = SKShader.CreateRadialGradient(new(x, y), radius * 4, [color.WithAlpha(150), color.WithAlpha(0)], SKShaderTileMode.Clamp);
        paint.Shader = glow;
        canvas.DrawCircle(x, y, radius * 4, paint);
        paint.Shader = null;
        paint.Color = color;
        canvas.DrawCircle(x, y, radius, paint);
    }

    private static void Hill(SKCanvas canvas, SKPaint paint, Random random, float top, SKColor color)
    {
        using var builder = new SKPathBuilder();
        // The outline begins and ends in the bottom corners, so the fill reaches the lower edge
        // whatever the waves do.
        builder.MoveTo(0, Height);
        var (phase, length) = (random.NextSingle() * 6, 60 + random.NextSingle() * 90);
        for (var x = 0; x <= Width; x += 10) builder.LineTo(x, top + MathF.Sin(x / length + phase) * 22 + MathF.Sin(x / 23f + phase) * 4);
        builder.LineTo(Width, Height);
        using var path = builder.Detach();
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }

    private static void Stone(SKCanvas canvas, SKPaint paint, Random random, SKColor glyph)
    {
        var (x, foot, wide, high) = (random.Next(40, 460), random.Next(290, 380), random.Next(18, 44), random.Next(80, 190));
        using var builder = new SKPathBuilder();
        // Y grows downwards, so heights are subtracted from the foot; the tip stands at 1.1 times
        // high.
        builder.AddPoly(
            [new(x - wide, foot), new(x - wide * 0.7f, foot - high), new(x + wide * 0.3f, foot - high * 1.1f),
             new(x + wide * 0.8f, foot - high * 0.85f), new(x + wide, foot)]);
        using var path = builder.Detach();
        paint.Color = new SKColor(0x12, 0x12, 0x1C);
        canvas.DrawPath(path, paint);
        // The glyph has its own paint, so that stroke and blur do not carry over to the next
        // stone.
        using var mark = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 4, Color = glyph,
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, 5) };
        var middle = foot - high * 0.55f;
        canvas.DrawLine(x, middle - high * 0.2f, x, middle + high * 0.15f, mark);
        canvas.DrawLine(x - wide * 0.35f, middle, x + wide * 0.4f, middle - high * 0.12f, mark);
    }
}
