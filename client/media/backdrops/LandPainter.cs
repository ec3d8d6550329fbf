using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>The hills of a backdrop and what grows on them.</summary>
internal static class LandPainter
{
    public static void Hills(SKCanvas canvas, Backdrop view)
    {
        Ridge(canvas, view, 0.24f, 168, 54, 2);
        Ridge(canvas, view, 0.42f, 232, 46, 3);
    }

    /// <summary>Paints a line of hills, lit along its top by the sky behind it.</summary>
    public static void Ridge(SKCanvas canvas, Backdrop view, float near, float level, float steep, int use)
    {
        var dice = new Dice(view.Number, use);
        var (a, b, c) = (dice.Between(0, 6), dice.Between(0, 6), dice.Between(0, 6));
        using var path = new SKPathBuilder();
        path.MoveTo(-1220, 700);
        for (var x = -1220f; x <= 1220; x += 12)
        {
            var rise = MathF.Sin(x / 420 + a) * 0.7f + MathF.Sin(x / 170 + b) * 0.28f + MathF.Sin(x / 61 + c) * 0.07f;
            if (use == 1) rise += MathF.Round(MathF.Max(0, MathF.Sin(x / 240 + c)) * 4) / 4 * 0.5f; // tors stand on the far ones
            path.LineTo(x, level - rise * steep);
        }
        path.LineTo(1220, 700);
        path.Close();
        using var hill = path.Detach();
        var color = view.Land(near);
        using var shader = SKShader.CreateLinearGradient(new(0, level - steep), new(0, level + 240),
            [color.Mix(view.Light.Horizon, 0.22f), color, color.Mix(view.Light.Ground, 0.6f)], [0, 0.25f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true, IsDither = true };
        canvas.DrawPath(hill, paint);
        canvas.Save();
        canvas.ClipPath(hill, antialias: true);
        using var filter = SKColorFilter.CreateBlendMode(view.Light.Ground.Fade(0.3f), SKBlendMode.SrcIn);
        using var mottled = new SKPaint { ColorFilter = filter };
        canvas.DrawImage(Grain.Clouds, new SKRect(-1220, level - steep, 1220, level + 420), new SKSamplingOptions(SKFilterMode.Linear), mottled);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var rim = new SKPaint { Color = view.Light.Horizon.Mix(view.Light.Sun, 0.4f).Fade(0.34f * (1 - near)),
            Style = SKPaintStyle.Stroke, StrokeWidth = 14, MaskFilter = soft, IsAntialias = true };
        canvas.DrawPath(hill, rim);
        canvas.Restore();
    }

    /// <summary>Stalks and bells of heather before the viewer's feet, out of focus.</summary>
    public static void Heather(SKCanvas canvas, Backdrop view)
    {
        var dark = view.Light.Ground;
        var dice = new Dice(view.Number, 9);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.6f);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = soft, StrokeCap = SKStrokeCap.Round };
        using (var shader = SKShader.CreateLinearGradient(new(0, 440), new(0, 560), [dark.Fade(0), dark.Fade(0.96f)], SKShaderTileMode.Clamp))
        {
            using var ground = new SKPaint { Shader = shader };
            canvas.DrawRect(-1220, 440, 2440, 220, ground);
        }
        for (var i = 0; i < 520; i++)
        {
            var x = dice.Between(-1210, 1210);
            var edge = MathF.Min(1, MathF.Abs(x) / 1000);
            var height = (40 + 120 * edge * edge) * dice.Between(0.5f, 1.25f);
            var lean = dice.Between(-26, 26);
            paint.Color = dark.Mix(view.Warm, dice.Between(0, 0.2f));
            paint.StrokeWidth = dice.Between(2, 4.5f);
            canvas.DrawLine(x, 610, x + lean, 600 - height, paint);
            if (i % 2 != 0) continue;
            paint.Color = view.Warm.Mix(dark, dice.Between(0.35f, 0.75f));
            for (var bell = 0; bell < 5; bell++)
                canvas.DrawCircle(x + lean * (1 - bell * 0.07f) + (bell % 2 == 0 ? 4 : -4), 600 - height + bell * 8, 3.4f, paint);
        }
    }

    /// <summary>Tufts all over the ground, smaller and closer together the further away they are.</summary>
    public static void Turf(SKCanvas canvas, Backdrop view, float from, float to)
    {
        var dice = new Dice(view.Number, 13);
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (var i = 0; i < 1500; i++)
        {
            var near = dice.Next() * dice.Next();
            var (x, y) = (dice.Between(-1100, 1100), from + near * (to - from));
            var size = 3 + near * 22;
            paint.StrokeWidth = 0.8f + near * 2;
            paint.Color = (i % 3 == 0 ? view.Warm.Mix(view.Light.Horizon, 0.3f) : view.Light.Ground).Fade(0.12f + near * 0.2f);
            for (var blade = -2; blade <= 2; blade++)
                canvas.DrawLine(x + blade * size * 0.08f, y, x + (blade + dice.Between(-0.5f, 0.5f)) * size * 0.26f, y - size * dice.Between(0.5f, 1), paint);
        }
    }
}
