using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Jint;
using Jint.Native;
using SkiaSharp;

namespace Corvane3.Pages;

/// <summary>A drawing of lines on a field of 24 by 24, written as an SVG path, in the color of the text.</summary>
internal sealed class IconElement : PageElement
{
    private const int SmallPixels = 96, LargePixels = 384;
    private const float UsualWeight = 1.7f;
    private static readonly ConcurrentDictionary<(string Path, float Weight), Texture> Painted = new();
    private readonly Picture picture;
    private string path = "";
    private float weight = UsualWeight;

    public IconElement(PageStage stage, int id, string tag) : base(stage, id, tag)
    {
        picture = Node.Add<Picture>();
        (picture.KeepsAspect, picture.CatchesPointer, picture.Enabled) = (true, false, false);
    }

    protected override Graphic Content => picture;

    public override void Set(string name, JsValue value)
    {
        if (name == "path") path = value.IsString() ? value.AsString() : "";
        else if (name == "weight") weight = value.IsNumber() ? (float)value.AsNumber() : UsualWeight;
        else
        {
            base.Set(name, value);
            return;
        }
        picture.Enabled = path.Length > 0;
        if (picture.Enabled) picture.Texture = Painted.GetOrAdd((path, weight), static look => Paint(look.Path, look.Weight));
    }

    protected override void Wear(in PageLook look)
    {
        base.Wear(look);
        picture.Tint = look.Text;
    }

    /// <summary>Fine lines are for large drawings.</summary>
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
