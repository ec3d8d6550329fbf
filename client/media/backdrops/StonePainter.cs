using System.Numerics;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>Paints standing stones against the light, and what is written on them.</summary>
internal static class StonePainter
{
    public static void Paint(Brush brush, Backdrop view, StandingStone stone)
    {
        using var outline = Outline(stone);
        Paint(brush, view, outline, NearnessOf(stone));
        Grass(brush, view, stone);
    }

    /// <summary>Paints the stone that lies on two others.</summary>
    public static void Lintel(Brush brush, Backdrop view, StandingStone left, StandingStone right)
    {
        var (from, to, top) = (left.X - left.Half * 1.5f, right.X + right.Half * 1.4f, left.Foot - left.Height);
        using var outline =
            Curves.Smooth(
                [new(from, top + 4), new(from, top + 4), new(from + 6, top - 28), new(from + 6, top - 28),
                 new((from + to) / 2, top - 35), new(to - 10, top - 30), new(to - 10, top - 30), new(to, top + 3), new(to, top + 3)]);
        Paint(brush, view, outline, NearnessOf(left));
    }

    /// <summary>Paints glyphs on a stone, one below the other, as many as there is room for.</summary>
    public static void Write(Brush brush, StandingStone stone, int number)
    {
        var size = stone.Half * 0.34f;
        var count = Math.Clamp((int)(stone.Height * 0.62f / (size * 2.8f)), 0, 6);
        for (var i = 0; i < count; i++)
        {
            var y = stone.Foot - stone.Height * 0.8f + i * size * 2.8f;
            var x = stone.X + stone.Lean * (stone.Foot - y) / stone.Height;
            var fades = 1 - 0.12f * i;
            brush.Halo(x, y, size * 5, brush.Palette.Glow.Fade(0.3f * fades));
            Glyphs.Paint(brush, number + i, x, y, size, size * 0.4f, brush.Palette.Glow.Fade(0.4f * fades));
            Glyphs.Paint(brush, number + i, x, y, size, size * 0.17f, brush.Palette.Glow.Lighter(0.55f).Fade(fades));
        }
    }

    private static float NearnessOf(StandingStone stone) => Math.Clamp(0.56f + stone.Half / 165, 0, 0.98f);

    private static void Paint(Brush brush, Backdrop view, SKPath outline, float near)
    {
        var color = view.Land(near);
        var area = outline.Bounds;
        brush.Fill(outline,
            SKShader.CreateLinearGradient(new(area.Left, area.Top), new(area.MidX, area.Bottom),
                [color.Mix(view.Light.Sky, 0.16f), color, color.Mix(view.Light.Ground, 0.7f)], SKShaderTileMode.Clamp));
        brush.Canvas.Save();
        brush.Canvas.ClipPath(outline, antialias: true);
        Weather(brush, view, area);
        var (width, away) = (MathF.Min(area.Width, area.Height) * 0.07f, area.MidX < brush.Sun.X ? -1 : 1);
        using var fade = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Top + area.Height * 0.75f),
            [view.Light.Horizon.Mix(view.Light.Sun, 0.4f).Fade(0.95f), view.Light.Horizon.Fade(0)], SKShaderTileMode.Clamp);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width * 0.32f);
        using var rim = new SKPaint { Shader = fade, Style = SKPaintStyle.Stroke, StrokeWidth = width, MaskFilter = soft, IsAntialias = true };
        brush.Canvas.Translate(away * width * 0.36f, width * 0.1f);
        brush.Canvas.DrawPath(outline, rim);
        brush.Canvas.Restore();
    }

    /// <summary>Cracks and lichen, from top to bottom as the rain runs.</summary>
    private static void Weather(Brush brush, Backdrop view, SKRect area)
    {
        var reach = MathF.Max(area.Width, area.Height) * 0.75f;
        brush.Canvas.Save();
        brush.Canvas.RotateDegrees(84, area.MidX, area.MidY);
        var sheet = SKRect.Create(area.MidX - reach, area.MidY - reach, reach * 2, reach * 2);
        brush.Texture(Grain.Brush, sheet, view.Light.Ground.Fade(0.8f));
        brush.Texture(Grain.Clouds, SKRect.Inflate(sheet, reach, reach), view.Light.Sky.Fade(0.28f));
        brush.Canvas.Restore();
    }

    private static SKPath Outline(StandingStone stone)
    {
        var (x, foot, half, height, lean, broken) = stone;
        var (top, tip) = (foot - height, x + lean);
        Vector2[] head = broken switch
        {
            0 =>
            [
                new(tip - half * 0.84f, top + half * 0.9f), new(tip - half * 0.5f, top + half * 0.16f), new(tip - half * 0.5f, top + half * 0.16f),
                new(tip + half * 0.2f, top), new(tip + half * 0.76f, top + half * 0.6f), new(tip + half * 0.76f, top + half * 0.6f),
            ],
            1 =>
            [
                new(tip - half * 0.88f, top + half * 1.2f), new(tip - half * 0.88f, top + half * 1.2f), new(tip - half * 0.1f, top),
                new(tip + half * 0.34f, top + half * 0.12f), new(tip + half * 0.34f, top + half * 0.12f), new(tip + half * 0.84f, top + half * 0.9f),
            ],
            2 =>
            [
                new(tip - half * 0.9f, top + half * 0.2f), new(tip - half * 0.7f, top), new(tip - half * 0.7f, top),
                new(tip + half * 0.5f, top + half * 0.5f), new(tip + half * 0.5f, top + half * 0.5f), new(tip + half * 0.9f, top + half * 0.8f),
            ],
            _ => [new(tip - half * 0.86f, top), new(tip - half * 0.86f, top), new(tip + half * 0.86f, top), new(tip + half * 0.86f, top)],
        };
        return Curves.Smooth(
            [new(x - half * 1.1f, foot + 14), new(x - half * 1.1f, foot + 14), new(x - half * 1.02f, foot - height * 0.32f),
             .. head, new(x + half * 0.98f, foot - height * 0.38f), new(x + half * 1.14f, foot + 14), new(x + half * 1.14f, foot + 14)]);
    }

    /// <summary>Paints grass around a stone's foot, so that it stands in the moor, not on it.</summary>
    private static void Grass(Brush brush, Backdrop view, StandingStone stone)
    {
        var (x, foot, half) = (stone.X, stone.Foot, stone.Half);
        var dark = view.Land(NearnessOf(stone)).Mix(view.Light.Ground, 0.6f);
        brush.Canvas.Save();
        brush.Canvas.Translate(x, foot + half * 0.3f);
        brush.Canvas.Scale(1, 0.2f);
        brush.Halo(0, 0, half * 2.6f, dark.Fade(0.95f), SKBlendMode.SrcOver);
        brush.Canvas.Restore();
        for (var i = 0; i < 34; i++)
        {
            var at = brush.Dice.Between(-1.35f, 1.35f);
            var tall = half * brush.Dice.Between(0.25f, 0.8f) * (1.2f - MathF.Abs(at) * 0.4f);
            var lean = brush.Dice.Between(-0.2f, 0.2f) * half;
            brush.Shape(dark.Mix(view.Warm, brush.Dice.Between(0, 0.14f)), new(x + at * half - half * 0.045f, foot + half * 0.4f),
                new(x + at * half + lean, foot + half * 0.3f - tall), new(x + at * half + half * 0.045f, foot + half * 0.4f));
        }
    }
}
