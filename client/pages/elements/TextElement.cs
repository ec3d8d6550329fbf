using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Text;
using Jint;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>A line or paragraph. Its text is shown as it is: pages build marked-up text from elements.</summary>
internal sealed class TextElement : PageElement
{
    private readonly Label label;

    public TextElement(PageStage stage, int id, string tag) : base(stage, id, tag)
    {
        label = Node.Add<Label>();
        TakeStyle(PageStyle.Usual);
    }

    protected override Graphic Content => label;

    public override void Set(string name, JsValue value)
    {
        if (name == "text") label.Text = value.IsUndefined() ? "" : value.ToString();
        else base.Set(name, value);
    }

    protected override void TakeStyle(PageStyle style)
    {
        label.Style = Letters(style) with { IsPlain = true };
        base.TakeStyle(style);
    }

    protected override void Wear(in PageLook look)
    {
        base.Wear(look);
        label.Tint = look.Text;
    }

    public static TextStyle Letters(PageStyle style) => new()
    {
        Font = style.Font,
        Size = style.FontSize,
        MinSize = style.FontSizeMin,
        Bold = style.Bold,
        Anchor = style.TextAlign switch { TextSide.Center => TextAnchor.MiddleCenter, TextSide.Right => TextAnchor.MiddleRight, _ => TextAnchor.MiddleLeft },
        MaxLines = style.Lines,
        Wraps = style.Lines != 1,
        Overflow = style.Ellipsis || style.Lines > 0 ? TextOverflow.Ellipsis : TextOverflow.Overflow,
        LineSpacing = style.LineHeight,
        CharacterSpacing = style.LetterSpacing,
        Shadow = style.TextShadow.A > 0 ? new TextShadow(style.TextShadow, new Vector2(0, -2), 5) : null,
    };
}
