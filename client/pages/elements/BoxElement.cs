using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Pages;

/// <summary>An area that lays out its children.</summary>
internal class BoxElement : PageElement
{
    public BoxElement(PageStage stage, int id, string tag) : base(stage, id, tag)
    {
        Room(PageStyle.Usual);
    }

    protected override void TakeStyle(PageStyle style)
    {
        base.TakeStyle(style);
        Room(style);
        if (style.Clip || Node.Get<ClipMask>() is not null) Node.GetOrAdd<ClipMask>().Enabled = style.Clip;
    }

    protected void Room(PageStyle style)
    {
        var box = Inside.GetOrAdd<FlexBox>();
        box.Direction = style.Direction;
        box.Justify = style.Justify;
        box.Align = style.Align;
        box.Wraps = style.Wrap;
        (box.Gap, box.Padding) = (style.Gap, style.Padding);
    }
}
