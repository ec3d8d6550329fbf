using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>The sky of a backdrop.</summary>
internal static class SkyPainter
{
    private const float Horizon = BackdropPainter.Horizon, Top = -580, Left = -1000, Width = 2000;

    public static void Paint(SKCanvas canvas, Backdrop view)
    {
        var light = view.Light;
        var dice = new Dice(view.Number, 3);
        var sun = new SKPoint(330, view.Heaven is Heaven.Moon ? -300 : view.Heaven is Heaven.Sun ? -30 : Horizon - 20);
        using var brush = new Brush(canvas, light, dice, sun);
        Wash(canvas, view);
        Stars(brush, view.Heaven == Heaven.Sun ? 40 : 320);
        if (view.Heaven == Heaven.Constellations) Constellations(brush);
        if (view.Heaven == Heaven.Veils) Veils(canvas, view);
        Clouds(canvas, view, -560, 420, light.Zenith.Mix(light.Sky, 0.5f).Fade(0.55f), 1);
        brush.Halo(sun.X, sun.Y, 900, view.Warm.Lighter(0.2f).Fade(0.55f));
        brush.Halo(sun.X, sun.Y, 480, light.Sun.Fade(0.5f));
        if (view.Heaven is Heaven.Moon or Heaven.Sun) Disc(brush, view.Heaven == Heaven.Moon);
        Clouds(canvas, view, -250, 330, light.Horizon.Fade(0.6f), -1);
        Clouds(canvas, view, -60, 190, light.Horizon.Mix(light.Sun, 0.4f).Fade(0.75f), 1);
        if (view.Heaven == Heaven.Lanterns) Lanterns(brush);
    }

    private static void Wash(SKCanvas canvas, Backdrop view)
    {
        var light = view.Light;
        using var shader = SKShader.CreateLinearGradient(new(0, Top), new(0, Horizon + 20),
            [light.Zenith, light.Zenith.Mix(light.Sky, 0.6f), light.Sky, view.Warm.Mix(light.Sky, 0.35f), view.Warm.Mix(light.Horizon, 0.5f), light.Horizon],
            [0, 0.3f, 0.55f, 0.74f, 0.88f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(Left, Top, Width, 900, paint);
    }

    private static void Clouds(SKCanvas canvas, Backdrop view, float top, float height, SKColor color, int flip)
    {
        using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        var area = new SKRect(Left, top, Left + Width, top + height);
        using var edge = SKShader.CreateLinearGradient(new(0, top), new(0, top + height),
            [SKColors.Transparent, SKColors.White, SKColors.White, SKColors.Transparent], [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp);
        using var fade = new SKPaint { Shader = edge, BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(area, null);
        canvas.Save();
        canvas.Scale(flip, 1);
        canvas.RotateDegrees(-2.5f);
        canvas.DrawImage(Grain.Clouds, SKRect.Create(Left - 160 - view.Number * 37 % 260, top - height * 0.3f, Width + 620, height * 1.7f),
            new SKSamplingOptions(SKFilterMode.Linear), paint);
        canvas.Restore();
        canvas.DrawRect(area, fade);
        canvas.Restore();
    }

    private static void Stars(Brush brush, int count)
    {
        var dice = brush.Dice;
        for (var i = 0; i < count; i++)
        {
            var high = dice.Next();
            var bright = dice.Next();
            var (x, y) = (Left + dice.Next() * Width, Top + high * high * 560);
            brush.Dot(x, y, 0.8f + bright * bright * 1.9f, brush.Palette.Sun.Fade((0.35f + 0.65f * bright) * (1 - high * 0.8f)));
            if (bright > 0.97f) brush.Halo(x, y, 16, brush.Palette.Sun.Fade(0.6f));
        }
    }

    private static void Disc(Brush brush, bool moon)
    {
        var (x, y) = (brush.Sun.X, brush.Sun.Y);
        var radius = moon ? 62 : 84;
        brush.Dot(x, y, radius, brush.Palette.Sun.Fade(0.95f));
        if (!moon) return;
        for (var i = 0; i < 9; i++)
        {
            var (turn, reach) = (brush.Dice.Between(0, 6.28f), brush.Dice.Between(0, radius * 0.7f));
            brush.Dot(x + MathF.Cos(turn) * reach, y + MathF.Sin(turn) * reach, brush.Dice.Between(4, 13), brush.Palette.Horizon.Fade(0.4f));
        }
        brush.Ring(x, y, radius * 1.5f, 1.5f, brush.Palette.Sun.Fade(0.35f));
    }

    /// <summary>Paints stars joined by straight lines.</summary>
    private static void Constellations(Brush brush)
    {
        for (var group = 0; group < 7; group++)
        {
            var (x, y) = (-850 + group * 270 + brush.Dice.Between(-60, 60), brush.Dice.Between(-480, -190));
            for (var i = 0; i < 5; i++)
            {
                var (nextX, nextY) = (x + brush.Dice.Between(-90, 110), y + brush.Dice.Between(-80, 90));
                brush.Line(x, y, nextX, nextY, 1.6f, brush.Palette.Glow.Fade(0.42f));
                brush.Halo(nextX, nextY, 20, brush.Palette.Glow.Fade(0.7f));
                brush.Dot(nextX, nextY, 3.2f, brush.Palette.Sun);
                (x, y) = (nextX, nextY);
            }
        }
        for (var ring = 1; ring < 5; ring++) brush.Ring(330, Horizon, ring * 270, 1.2f, brush.Palette.Glow.Fade(0.2f));
    }

    private static void Veils(SKCanvas canvas, Backdrop view)
    {
        var dice = new Dice(view.Number, 8);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 13);
        for (var veil = 0; veil < 46; veil++)
        {
            var x = -900 + veil * 40 + dice.Between(-10, 10);
            var foot = -120 + MathF.Sin(veil * 0.32f) * 90;
            using var shader = SKShader.CreateLinearGradient(new(0, foot - 330), new(0, foot),
                [view.Light.Glow.Fade(0), view.Light.Glow.Fade(dice.Between(0.1f, 0.26f)), view.Light.Glow.Fade(0)], [0, 0.8f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Plus, MaskFilter = soft };
            canvas.DrawRect(x, foot - 330, 54, 330, paint);
        }
    }

    private static void Lanterns(Brush brush)
    {
        for (var i = 0; i < 34; i++)
        {
            var near = brush.Dice.Next();
            var (x, y) = (brush.Dice.Between(-950, 950), brush.Dice.Between(-520, 60));
            var size = 5 + near * near * 15;
            brush.Halo(x, y, size * 5, brush.Palette.Glow.Fade(0.6f));
            brush.Shape(brush.Palette.Glow.Lighter(0.3f), new(x - size * 0.6f, y + size), new(x - size * 0.8f, y - size * 0.4f),
                new(x, y - size), new(x + size * 0.8f, y - size * 0.4f), new(x + size * 0.6f, y + size));
        }
    }
}
