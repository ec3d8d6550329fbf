using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using SkiaSharp;

namespace Corvane3.UI;

/// <summary>Fills the picture beside it with a white line drawing: an SVG path on a field of 24 by 24.</summary>
public sealed class LineIcon : Component
{
    public const float DefaultWeight = 1.7f;
    private const int SmallPixels = 96, LargePixels = 384;
    private static readonly ConcurrentDictionary<(string Path, float Weight), Texture> Cache = new();

    public string Path { get; set; } = "";

    public static Texture TextureOf(string path, float weight) => Cache.GetOrAdd((path, weight), static look => Paint(look.Path, look.Weight));

    protected override void OnCreated() => Node.Get<Picture>()!.Texture = TextureOf(Path, DefaultWeight);

    /// <summary>Paints an icon of lines. Fine ones are for large drawings.</summary>
    private static Texture Paint(string lines, float weight)
    {
        var pixels = weight < 1 ? LargePixels : SmallPixels;
        return Texture.PaintLater("icon", pixels, pixels, canvas =>
        {
            using var path = SKPath.ParseSvgPathData(lines);
            if (path is null) return;
            canvas.Scale(pixels / 24f);
            using var paint = new SKPaint
            {
                IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = weight,
                StrokeCap = SKStrokeCap.Square, StrokeJoin = SKStrokeJoin.Miter,
            };
            canvas.DrawPath(path, paint);
        });
    }
}
