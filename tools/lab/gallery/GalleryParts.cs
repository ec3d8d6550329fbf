using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Makes the controls that the gallery shows, each from its graphics up.</summary>
internal static class GalleryParts
{
    private const float MobileScale = 1.25f;
    private static readonly Rgba Ground = Rgba.Parse("#16233F");
    private static readonly Rgba Raised = Rgba.Parse("#22365E");
    private static readonly Rgba Brass = Rgba.Parse("#D8B26A");
    private static readonly Rgba Ivory = Rgba.Parse("#F3EDDC");

    public static Node Panel(Node parent, string title)
    {
        var node = new Node(title, parent);
        var shape = node.Add<Shape>();
        (shape.Top, shape.Bottom, shape.Corners) = ((Raised * 0.8f).WithAlpha(1), Ground, new Vector4(18, 0, 18, 0));
        (shape.Line, shape.LineWidth) = (Brass.WithAlpha(0.45f), 1.5f);
        var column = node.Add<Column>();
        (column.Padding, column.Spacing) = (Edges.All(24), 16);
        column.SetsWidth = column.SetsHeight = column.StretchesWidth = true;
        var heading = Text(node, title, 30, Brass);
        heading.Font = "Title";
        return node;
    }

    public static Label Text(Node parent, string text, float size, Rgba? tint = null)
    {
        var label = new Node($"Text {text}", parent).Add<Label>();
        (label.Text, label.FontSize, label.Tint) = (text, size, tint ?? Ivory);
        return label;
    }

    public static Node Line(Node parent, float spacing = 12)
    {
        var row = new Node("Line", parent).Add<Row>();
        row.Spacing = spacing;
        row.Alignment = TextAnchor.MiddleLeft;
        row.SetsWidth = row.SetsHeight = true;
        return row.Node;
    }

    public static Button Button(Node parent, string text)
    {
        var node = Box(parent, text, 190, 56);
        Plate(node, Brass, 12);
        Caption(node, text, Ground);
        return node.Add<Button>();
    }

    public static Toggle Toggle(Node parent, string text, ToggleGroup? group = null)
    {
        var node = Box(parent, text, 190, 44);
        node.Add<Picture>().Tint = Rgba.Clear;
        var box = Part(node, "Box", new Vector2(0, 0.5f), new Vector2(22, 0), new Vector2(32, 32));
        var frame = Plate(box, Ground, 6);
        (frame.Line, frame.LineWidth) = (Brass, 2);
        var mark = Part(box, "Mark", new Vector2(0.5f), Vector2.Zero, new Vector2(18, 18)).Add<Shape>();
        (mark.Tint, mark.Corners) = (Brass, new Vector4(4));
        var caption = Caption(node, text, Ivory);
        caption.Anchor = TextAnchor.MiddleLeft;
        caption.Rect!.OffsetMin = new Vector2(52, 0);
        var toggle = node.Add<Toggle>();
        (toggle.Mark, toggle.Target, toggle.Group) = (mark, frame, group);
        return toggle;
    }

    public static Slider Slider(Node parent, float max, bool wholeNumbers)
    {
        var node = Box(parent, "Slider", 400, 40);
        node.Add<Picture>().Tint = Rgba.Clear;
        var track = new Node("Track", node);
        track.Rect!.AnchorMin = new Vector2(0, 0.5f);
        track.Rect.AnchorMax = new Vector2(1, 0.5f);
        track.Rect.SizeDelta = new Vector2(-24, 8);
        track.Add<Picture>().Tint = Ground;
        var fill = new Node("Fill", track);
        fill.Rect!.SizeDelta = Vector2.Zero;
        fill.Add<Picture>().Tint = Brass;
        var handle = new Node("Handle", track);
        handle.Rect!.SizeDelta = new Vector2(24, 24);
        var knob = Plate(handle, Ivory, 7);
        var slider = node.Add<Slider>();
        (slider.Max, slider.WholeNumbers, slider.Target) = (max, wholeNumbers, knob);
        (slider.Fill, slider.Handle, slider.Value) = (fill.Rect, handle.Rect, max * 0.6f);
        return slider;
    }

    public static TextInput Field(Node parent, string hint, TextKind kind = TextKind.Any)
    {
        var node = Box(parent, hint, 400, 56);
        var frame = Plate(node, Ground, 8);
        (frame.Line, frame.LineWidth) = (Ivory.WithAlpha(0.4f), 1.5f);
        var window = new Node("Window", node);
        window.Rect!.Stretch(12);
        window.Add<ClipMask>();
        var field = node.Add<TextInput>();
        field.Placeholder = Caption(window, hint, Ivory.WithAlpha(0.5f));
        field.Label = Caption(window, "", Ivory);
        field.Label.Anchor = ((Label)field.Placeholder).Anchor = TextAnchor.MiddleLeft;
        field.Kind = kind;
        return field;
    }

    public static ScrollArea List(Node parent, int rows)
    {
        var node = Box(parent, "List", 400, 230, flexibleHeight: 1);
        Plate(node, Ground, 8);
        var window = new Node("Window", node);
        window.Rect!.Stretch(8);
        window.Rect.OffsetMax = new Vector2(-28, -8);
        window.Add<ClipMask>();
        var content = new Node("Content", window);
        (content.Rect!.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (content.Rect.SizeDelta, content.Rect.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
        var column = content.Add<Column>();
        (column.Spacing, column.SetsWidth, column.SetsHeight, column.StretchesWidth) = (6, true, true, true);
        content.Add<ContentFitter>().Height = FitMode.Preferred;
        for (var i = 1; i <= rows; i++)
        {
            var row = Box(content, $"Row {i}", 100, 46);
            Plate(row, Raised, 6);
            Caption(row, $"Row {i} of {rows}", Ivory);
            row.Add<Button>();
        }
        var area = node.Add<ScrollArea>();
        (area.Content, area.IsHorizontal, area.VerticalBar) = (content.Rect, false, Bar(node));
        return area;
    }

    /// <summary>A node of a size that fingers get a quarter larger.</summary>
    public static Node Box(Node parent, string name, float width, float height, float flexibleHeight = -1)
    {
        var node = new Node(name, parent);
        node.Add<LayoutElement>();
        var sizes = node.Add<PropertyOverrider_LayoutElement>();
        foreach (var mobile in new[] { false, true })
        {
            var scale = mobile ? MobileScale : 1;
            foreach (var size in new[] { sizes.m_MinWidth, sizes.m_FlexibleWidth }) size.SetPlatformValue(mobile, -1);
            sizes.m_PreferredWidth.SetPlatformValue(mobile, width * scale);
            sizes.m_MinHeight.SetPlatformValue(mobile, height * scale);
            sizes.m_PreferredHeight.SetPlatformValue(mobile, height * scale);
            sizes.m_FlexibleHeight.SetPlatformValue(mobile, flexibleHeight);
        }
        return node;
    }

    public static Shape Plate(Node node, Rgba tint, float cut)
    {
        var shape = node.Add<Shape>();
        (shape.Top, shape.Bottom, shape.Corners) = (tint, (tint * 0.86f).WithAlpha(tint.A), new Vector4(cut, 0, cut, 0));
        return shape;
    }

    private static Label Caption(Node parent, string text, Rgba tint)
    {
        var label = Text(parent, text, 26, tint);
        label.Rect!.Stretch();
        label.Anchor = TextAnchor.MiddleCenter;
        return label;
    }

    private static ScrollBar Bar(Node parent)
    {
        var track = new Node("Bar", parent);
        (track.Rect!.AnchorMin, track.Rect.AnchorMax) = (new Vector2(1, 0), Vector2.One);
        (track.Rect.SizeDelta, track.Rect.AnchoredPosition) = (new Vector2(10, -16), new Vector2(-14, 0));
        track.Add<Picture>().Tint = Raised;
        var handle = new Node("Handle", track);
        handle.Rect!.SizeDelta = Vector2.Zero;
        handle.Add<Picture>().Tint = Brass;
        var bar = track.Add<ScrollBar>();
        (bar.Direction, bar.Handle, bar.Target) = (BarDirection.BottomToTop, handle.Rect, handle.Get<Picture>());
        bar.Navigation = new Navigation { Mode = NavigationMode.None };
        return bar;
    }

    private static Node Part(Node parent, string name, Vector2 anchor, Vector2 position, Vector2 size)
    {
        var node = new Node(name, parent);
        node.Rect!.AnchorMin = node.Rect.AnchorMax = anchor;
        (node.Rect.AnchoredPosition, node.Rect.SizeDelta) = (position, size);
        return node;
    }
}
