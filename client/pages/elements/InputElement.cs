using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.UI;
using Jint;
using Jint.Native;
using Jint.Runtime;

namespace Corvane3.Pages;

/// <summary>A field for text: the engine's own one, so that caret, clipboard and input methods work as everywhere.</summary>
internal sealed class InputElement : PageElement
{
    private readonly Label typed;
    private readonly Label hint;
    private readonly Node window;
    private readonly TextInput input;
    private Node? cross;

    public InputElement(PageStage stage, int id, string tag) : base(stage, id, tag)
    {
        window = new Node("Window", Node);
        window.Add<ClipMask>();
        hint = MakeText("Hint");
        hint.Tint = stage.Theme.Color("quiet");
        typed = MakeText("Typed");
        input = (TextInput)BeControl();
        input.Navigation.Mode = NavigationMode.Automatic;
        input.Changed.Add(text => Tell("onChange", text));
        input.Submitted.Add(text => Tell("onSubmit", text));
    }

    public override void Set(string name, JsValue value)
    {
        switch (name)
        {
            case "value": input.SetText(value.IsUndefined() ? "" : value.ToString(), tells: false); break;
            case "hint": hint.Text = value.IsUndefined() ? "" : value.ToString(); break;
            case "limit": input.Limit = value.IsUndefined() ? 0 : (int)value.AsNumber(); break;
            case "multiline": input.IsMultiline = TypeConverter.ToBoolean(value); break;
            case "readOnly": input.IsReadOnly = TypeConverter.ToBoolean(value); break;
            case "kind":
                input.Kind = Enum.TryParse<TextKind>(value.ToString(), ignoreCase: true, out var kind) ? kind : default;
                if (input.Kind != TextKind.Search || cross is not null) break;
                cross = new Node(nameof(ClearCross), Node);
                cross.Add<ClearCross>();
                ReadStyle();
                break;
            default: base.Set(name, value); break;
        }
    }

    public override JsValue Call(string name, JsValue value)
    {
        if (name == "focus") input.Edit();
        else if (name == "select") input.SelectAll();
        else return base.Call(name, value);
        return JsValue.Undefined;
    }

    protected override Control MakeControl()
    {
        var made = new TextInput
        {
            Label = typed, Placeholder = hint,
            CaretTint = Stage.Theme.Color("brassLight"), SelectionTint = Stage.Theme.Color("brass").WithAlpha(0.45f),
        };
        Node.Add(made);
        return made;
    }

    protected override void TakeStyle(PageStyle style)
    {
        window.Rect!.Stretch();
        window.Rect.OffsetMin = new Vector2(style.Padding.Left, style.Padding.Bottom);
        window.Rect.OffsetMax = new Vector2(-(cross is null ? style.Padding.Right : Stage.Theme.Number("clearCross")), -style.Padding.Top);
        var letters = TextElement.Letters(style) with { IsPlain = true, IsTyped = true, Overflow = TextOverflow.Overflow, Wraps = input.IsMultiline };
        if (input.IsMultiline) letters = letters with { Anchor = TextAnchor.UpperLeft };
        hint.Style = typed.Style = letters;
        base.TakeStyle(style);
    }

    protected override void Wear(in PageLook look)
    {
        base.Wear(look);
        typed.Tint = look.Text;
    }

    private Label MakeText(string name)
    {
        var node = new Node(name, window);
        node.Rect!.Stretch();
        return node.Add<Label>();
    }
}
