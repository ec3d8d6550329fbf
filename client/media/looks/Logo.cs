using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>The game's name in brass, with the lantern of the moor over it.</summary>
internal static class Logo
{
    private const string Name = "GLYPHMOOR";
    private const int Width = 1100, Height = 300;

    public static Texture Picture { get; } = Texture.PaintLater("logo", Width, Height, Paint);

    private static void Paint(SKCanvas canvas)
    {
        using var face = SKTypeface.FromFile(Content.PathOf("fonts/Title-Bold.ttf"));
        using var font = new SKFont(face, 150) { Subpixel = true };
        using var brass = SKShader.CreateLinearGradient(
            new(0, 120), new(0, 250), [new(0xFF, 0xF3, 0xD2), new(0xF2, 0xD0, 0x8C), new(0xB8, 0x83, 0x36), new(0xE3, 0xB8, 0x6A)],
            [0, 0.4f, 0.72f, 1], SKShaderTileMode.Clamp);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0, 0, 0, 190), MaskFilter = soft };
        canvas.DrawText(Name, Width / 2f, 236, SKTextAlign.Center, font, paint);
        (paint.MaskFilter, paint.Shader, paint.Color) = (null, brass, SKColors.Black);
        canvas.DrawText(Name, Width / 2f, 230, SKTextAlign.Center, font, paint);
        paint.Shader = null;
        PaintLantern(canvas, paint);
    }

    /// <summary>Paints a cut stone that shines to both sides.</summary>
    private static void PaintLantern(SKCanvas canvas, SKPaint paint)
    {
        canvas.Translate(Width / 2f, 58);
        foreach (var side in new[] { -1, 1 })
        {
            using var ray = SKShader.CreateLinearGradient(new(side * 40, 0), new(side * 430, 0),
                [new(0xF2, 0xD0, 0x8C), new(0xF2, 0xD0, 0x8C, 0)], SKShaderTileMode.Clamp);
            paint.Shader = ray;
            canvas.DrawRect(side < 0 ? -430 : 44, -1.5f, 386, 3, paint);
            paint.Shader = null;
        }
        Facet(canvas, paint, new(0xFF, 0xF3, 0xD2), new(0, -36), new(22, 0), new(0, 0));
        Facet(canvas, paint, new(0xF2, 0xD0, 0x8C), new(0, -36), new(-22, 0), new(0, 0));
        Facet(canvas, paint, new(0xD9, 0xAE, 0x62), new(0, 36), new(-22, 0), new(0, 0));
        Facet(canvas, paint, new(0xA8, 0x76, 0x2E), new(0, 36), new(22, 0), new(0, 0));
    }

    private static void Facet(SKCanvas canvas, SKPaint paint, SKColor color, params SKPoint[] points)
    {
        paint.Color = color;
        using var outline = new SKPathBuilder();
        outline.AddPoly(points);
        using var path = outline.Detach();
        canvas.DrawPath(path, paint);
    }
}
