using Corvane3.Engine.Elements;
using Corvane3.UI;
using Jint;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>A drawing of lines on a field of 24 by 24, written as an SVG path, in the color of the text.</summary>
internal sealed class IconElement : PageElement
{
    private readonly Picture picture;
    private string path = "";
    private float weight = LineIcon.DefaultWeight;

    public IconElement(PageStage stage, int id, string tag) : base(stage, id, tag)
    {
        picture = Node.Add<Picture>();
        (picture.KeepsAspect, picture.CatchesPointer, picture.Enabled) = (true, false, false);
    }

    protected override Graphic Content => picture;

    public override void Set(string name, JsValue value)
    {
        if (name == "path") path = value.IsString() ? value.AsString() : "";
        else if (name == "weight") weight = value.IsNumber() ? (float)value.AsNumber() : LineIcon.DefaultWeight;
        else
        {
            base.Set(name, value);
            return;
        }
        picture.Enabled = path.Length > 0;
        if (picture.Enabled) picture.Texture = LineIcon.TextureOf(path, weight);
    }

    protected override void Wear(in PageLook look)
    {
        base.Wear(look);
        picture.Tint = look.Text;
    }
}
