using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;
using Jint;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>A window onto children that may be longer than it is, with the bar that native lists have.</summary>
internal sealed class ScrollElement : BoxElement
{
    private const float BarWidth = 14;
    private const float FrameInset = 14;
    private ScrollArea? area;
    private RectTransform? bar;
    private Node? content;

    public ScrollElement(PageStage stage, int id, string tag) : base(stage, id, tag) => TakeStyle(PageStyle.Usual);

    public override Node Inside => content ??= MakeInside();

    public override JsValue Call(string name, JsValue value)
    {
        if (name != "scrollTo") return base.Call(name, value);
        Node.Rect!.LayoutNow();
        var hidden = content!.Rect!.Height - content.Parent!.Rect!.Height;
        area!.VerticalPosition = hidden > 0 ? 1 - Math.Clamp((float)value.AsNumber() / hidden, 0, 1) : 1;
        return JsValue.Undefined;
    }

    /// <summary>Applies a style. With a ground or border the rows keep a distance from the frame, as in native lists.</summary>
    protected override void TakeStyle(PageStyle style)
    {
        base.TakeStyle(style);
        var inset = style.HasGround || style.HasBorder ? FrameInset : 0;
        var window = Inside.Parent!.Rect!;
        window.OffsetMin = new Vector2(inset);
        window.OffsetMax = new Vector2(-BarWidth - 8 - inset * 0.75f, -inset);
        bar!.OffsetMin = new Vector2(-BarWidth - inset * 0.75f, inset);
        bar.OffsetMax = new Vector2(-inset * 0.75f, -inset);
    }

    private Node MakeInside()
    {
        area = Node.Add<ScrollArea>();
        Node.Add<FocusFollower>();
        var window = Apart("Window", Node);
        window.Rect!.Stretch();
        window.Add<ClipMask>().Padding = Edges.All(-6); // room for the light around what is selected
        var catcher = window.Add<Picture>(); // the wheel turns between the children too
        catcher.Tint = Rgba.Clear;
        var inside = new Node("Content", window);
        inside.Rect!.Pivot = new Vector2(0.5f, 1);
        (inside.Rect.AnchorMin, inside.Rect.AnchorMax) = (new Vector2(0, 1), Vector2.One);
        inside.Rect.SizeDelta = inside.Rect.AnchoredPosition = Vector2.Zero;
        inside.Add<ContentFitter>().Height = FitMode.Preferred;
        (area.Content, area.Window, area.IsHorizontal) = (inside.Rect, window.Rect, false);
        area.VerticalBar = MakeBar();
        return inside;
    }

    private ScrollBar MakeBar()
    {
        var theme = Stage.Theme;
        var node = Apart("Bar", Node);
        (bar, node.Rect!.AnchorMin, node.Rect.AnchorMax) = (node.Rect, new Vector2(1, 0), Vector2.One);
        var groove = node.Add<Shape>();
        (groove.Corners, groove.Tint) = (new Vector4(4, 0, 4, 0), theme.Color("well"));
        var handle = new Node("Handle", node);
        handle.Rect!.Stretch();
        var grip = handle.Add<Shape>();
        grip.Corners = new Vector4(4, 0, 4, 0);
        var colors = handle.Add<StateColor>();
        (colors.Normal, colors.Highlighted, colors.Pressed) = (theme.Color("brassFoot"), theme.Color("brass"), theme.Color("brassLight"));
        node.Add<PartStates>();
        var control = new ScrollBar { Direction = BarDirection.BottomToTop, Handle = handle.Rect, Look = ControlLook.Animation };
        control.Navigation.Mode = NavigationMode.None;
        node.Add(control);
        node.Add<CanvasGroup>();
        node.Add<AutoHideScrollBar>();
        return control;
    }

    private static Node Apart(string name, Node parent)
    {
        var node = new Node(name, parent);
        node.Add<LayoutElement>().IgnoresLayout = true;
        return node;
    }
}
