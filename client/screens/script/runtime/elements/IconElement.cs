using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Jint;
using Jint.Native;
using SkiaSharp;

namespace Corvane3.Pages;

/// <summary>A drawing of lines on a field of 24 by 24, written as an SVG path, in the colour of the text.</summary>
internal sealed class IconElement : PageElement
{
    private const int Pixels = 96;
    private static readonly ConcurrentDictionary<string, Texture> Painted = new(StringComparer.Ordinal);
    private readonly Picture picture;

    public IconElement(PageStage stage, int id, string tag) : base(stage, id, tag)
    {
        picture = Node.Add<Picture>();
        (picture.KeepsAspect, picture.CatchesPointer, picture.Enabled) = (true, false, false);
    }

    protected override Graphic Content => picture;

    public override void Set(string name, JsValue value)
    {
        if (name != "path")
        {
            base.Set(name, value);
            return;
        }
        picture.Enabled = value.IsString();
        if (picture.Enabled) picture.Texture = Painted.GetOrAdd(value.AsString(), Paint);
    }

    protected override void Wear(in PageLook look)
    {
        base.Wear(look);
        picture.Tint = look.Text;
    }

    private static Texture Paint(string lines) => Texture.Paint("icon", Pixels, Pixels, canvas =>
    {
        using var path = SKPath.ParseSvgPathData(lines);
        if (path is null) return;
        canvas.Scale(Pixels / 24f);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = 1.7f,
            StrokeCap = SKStrokeCap.Square, StrokeJoin = SKStrokeJoin.Miter,
        };
        canvas.DrawPath(path, paint);
    });
}
