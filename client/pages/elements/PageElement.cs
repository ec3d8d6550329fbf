using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;
using Jint;
using Jint.Native;
using Jint.Runtime;

namespace Corvane3.Pages;

/// <summary>One element of a page: the node that stands for it, and what the page said of it.</summary>
internal abstract partial class PageElement
{
    private readonly string tag;
    private bool isDisabled;
    private JsValue? written;

    protected PageElement(PageStage stage, int id, string tag)
    {
        (Stage, Id, this.tag) = (stage, id, tag);
        Node = Node.Flat(tag);
        Node.Add(ground = new Ground(this) { Enabled = false, Tint = Rgba.Clear });
    }

    public PageStage Stage { get; }

    public int Id { get; }

    public Node Node { get; }

    public List<PageElement> Children { get; } = [];

    public PageElement? Parent { get; private set; }

    /// <summary>Where the children stand.</summary>
    public virtual Node Inside => Node;

    protected PageStyle Style { get; private set; } = PageStyle.Usual;

    /// <summary>Sets an attribute that the page gives beside the style; undefined removes it.</summary>
    public virtual void Set(string name, JsValue value)
    {
        switch (name)
        {
            case "style":
                written = value;
                ReadStyle();
                break;
            case "class": Node.Name = value.IsUndefined() ? tag : $"{tag} {value}"; break;
            case "disabled": Disable(TypeConverter.ToBoolean(value)); break;
            case "modal":
                if (TypeConverter.ToBoolean(value)) Node.GetOrAdd<ModalScope>();
                else Node.Get<ModalScope>()?.DestroyNow();
                break;
            case "meaning": Node.GetOrAdd<WordHint>().Text = value.IsUndefined() ? "" : $"{value}"; break;
            case "autoFocus":
                WantsFocus = TypeConverter.ToBoolean(value);
                if (WantsFocus) Stage.Newcomer = this;
                break;
            case "main": IsMain = TypeConverter.ToBoolean(value); break;
            default:
                if (name.StartsWith("on", StringComparison.Ordinal)) Listen(name, TypeConverter.ToBoolean(value));
                else Stage.ReportError($"a {tag} knows no {name}");
                break;
        }
    }

    /// <summary>Takes its style anew, when it may mean something else than before.</summary>
    public void ReadStyle()
    {
        if (written is not null) TakeStyle(Stage.Styles.Read(written));
    }

    /// <summary>Stands over the whole page, wherever it is written.</summary>
    public virtual bool IsLayer => false;

    /// <summary>Takes a child in, or moves it to another place among the others.</summary>
    public void Insert(PageElement child, int place)
    {
        child.Parent?.Children.Remove(child);
        Children.Insert(Math.Min(place, Children.Count), child);
        child.Parent = this;
        if (child.IsLayer)
        {
            child.Node.SetParent(Stage.Root.Node);
            return;
        }
        var order = Children.Take(place).Count(before => !before.IsLayer);
        if (child.Node.Parent != Inside) child.Node.SetParent(Inside);
        if (Inside.Children.Count <= order || Inside.Children[order] != child.Node) child.Node.Order = order;
    }

    public void Leave() => Parent?.Children.Remove(this);

    /// <summary>What a page does with an element that it holds by a ref.</summary>
    public virtual JsValue Call(string name, JsValue value)
    {
        if (name == "focus") Node.Get<Control>()?.Select();
        return name == "rect" ? Area() : JsValue.Undefined;
    }

    /// <summary>Where it stands on the page, counted from the upper left corner.</summary>
    private JsValue Area()
    {
        var rect = Node.Rect!;
        rect.LayoutNow();
        var page = Stage.Root.Node.Rect!;
        var low = rect.Carry(new Vector3(rect.Area.Min, 0), page);
        var high = rect.Carry(new Vector3(rect.Area.Max, 0), page);
        return Stage.Make(("x", low.X - page.Area.Left), ("y", page.Area.Top - high.Y), ("width", high.X - low.X), ("height", high.Y - low.Y));
    }

    protected virtual void TakeStyle(PageStyle style)
    {
        var isFirst = Style == PageStyle.Usual;
        Style = style;
        TakePlace(style);
        TakeGround(style);
        if (isFirst && style.Entering is { } entering) ComeFrom(entering);
        else ShowLook(atOnce: isFirst);
    }

    private void TakePlace(PageStyle style)
    {
        var item = Node.GetOrAdd<FlexItem>();
        (item.Width, item.Height, item.Basis) = (style.Width, style.Height, style.Basis);
        item.MinWidth = style.MinWidth;
        item.MinHeight = style.MinHeight;
        item.MaxWidth = style.MaxWidth;
        item.MaxHeight = style.MaxHeight;
        item.Grow = style.Grow;
        item.Shrink = style.Shrink;
        item.Margin = style.Margin;
        item.Align = style.AlignSelf;
        item.IsAbsolute = style.Free;
        item.Left = style.Left;
        item.Right = style.Right;
        item.Top = style.Top;
        item.Bottom = style.Bottom;
    }

    /// <summary>Keys and pad stay where they are, also while that cannot be pressed: from nowhere, the next Enter would press the golden button.</summary>
    private void Disable(bool disabled)
    {
        isDisabled = disabled;
        if (Node.Get<Control>() is not { } control) return;
        var isReached = control.IsSelected && Node.Tree!.Events.Focus.Last.Cause == SelectionCause.Move;
        control.Interactable = !disabled;
        if (isReached) control.Select(SelectionCause.Move);
    }
}
