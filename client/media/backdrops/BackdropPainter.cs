using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>Paints a backdrop sheet by sheet, from the sky to the heather.</summary>
internal static class BackdropPainter
{
    /// <summary>Where the sky meets the land.</summary>
    public const float Horizon = 150;

    private const float Left = -1100, Right = 1100, Bottom = 640;

    public static BackdropLayer[] Layers(Backdrop view) =>
    [
        new("Sky", new SKRect(-1000, -580, 1000, 260), 0, 0.6f, canvas => SkyPainter.Paint(canvas, view)),
        new("Far", new SKRect(Left, -60, Right, Bottom), 0.12f, 0.6f, canvas => LandPainter.Ridge(canvas, view, 0.12f, 96, 70, 1)),
        new("Hills", new SKRect(Left, 20, Right, Bottom), 0.28f, 0.75f, canvas => LandPainter.Hills(canvas, view)),
        new("Stones", new SKRect(Left, -330, Right, Bottom), 0.55f, 1, canvas => SceneryPainter.Paint(canvas, view)),
        new("Glyphs", new SKRect(Left, -330, Right, 420), 0.55f, 0.75f, canvas => SceneryPainter.PaintLights(canvas, view), true),
        new("Heather", new SKRect(Left - 100, 330, Right + 100, Bottom), 1, 0.75f, canvas => LandPainter.Heather(canvas, view)),
    ];

    /// <summary>A bank of fog that goes on without a seam when it drifts.</summary>
    public static SKBitmap Fog(Backdrop view)
    {
        var pixels = new SKBitmap(new SKImageInfo(1024, 128, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.Transparent);
        using var filter = SKColorFilter.CreateBlendMode(view.Light.Horizon.Mix(view.Light.Sun, 0.3f), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.DrawImage(Grain.Clouds, new SKRect(0, -60, 1024, 190), new SKSamplingOptions(SKFilterMode.Linear), paint);
        using var edge = SKShader.CreateLinearGradient(new(0, 0), new(0, 128), [SKColors.Transparent, SKColors.White, SKColors.Transparent],
            SKShaderTileMode.Clamp);
        using var fade = new SKPaint { Shader = edge, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(0, 0, 1024, 128, fade);
        return pixels;
    }

    /// <summary>Fills a canvas of 96 by 54.</summary>
    public static void PaintShade(SKCanvas canvas, Backdrop view)
    {
        var dark = view.Light.Ground.Mix(view.Light.Zenith, 0.4f);
        using var side = SKShader.CreateLinearGradient(new(0, 0), new(52, 0), [dark.Fade(0.74f), dark.Fade(0.5f), dark.Fade(0)],
            [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var edge = SKShader.CreateRadialGradient(new(48, 26), 62, [dark.Fade(0), dark.Fade(0.06f), dark.Fade(0.6f)],
            [0, 0.55f, 1], SKShaderTileMode.Clamp);
        foreach (var shader in (ReadOnlySpan<SKShader>)[side, edge])
        {
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(0, 0, 96, 54, paint);
        }
    }

    /// <summary>Paints the whole view as one picture, for thumbnails and for slow machines.</summary>
    public static void PaintAll(SKCanvas canvas, Backdrop view, int width, int height)
    {
        canvas.Save();
        canvas.Translate(width / 2f, height / 2f);
        canvas.Scale(MathF.Max(width / 1920f, height / 1080f));
        using var adding = new SKPaint { BlendMode = SKBlendMode.Plus };
        foreach (var layer in Layers(view))
        {
            using var picture = layer.Picture();
            canvas.DrawBitmap(picture, layer.Bounds, new SKSamplingOptions(SKFilterMode.Linear), layer.Shines ? adding : null);
            if (layer.Name is not ("Hills" or "Glyphs")) continue;
            using var fog = Fog(view);
            using var thin = new SKPaint { Color = SKColors.White.Fade(0.5f) };
            canvas.DrawBitmap(fog, SKRect.Create(-1100, layer.Near > 0.3f ? 300 : 130, 2200, 230), new SKSamplingOptions(SKFilterMode.Linear), thin);
        }
        canvas.Restore();
    }
}
