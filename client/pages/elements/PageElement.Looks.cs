using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Pages;

internal abstract partial class PageElement
{
    private ControlState state;
    private PageLook seen = PageStyle.Usual.Look;
    private Tween? change;
    private readonly Ground ground;
    private Shape? border;

    /// <summary>Shows the state of the nearest control, here and in all parts that have none of their own.</summary>
    public void ShowState(ControlState now)
    {
        if (state != now)
        {
            state = now;
            ShowLook(atOnce: !Node.ActiveInTree);
        }
        foreach (var child in Children)
            if (!child.IsLayer && child.Node.Get<Control>() is null) child.ShowState(now);
    }

    /// <summary>The corners of a line around the element, so far outside.</summary>
    public (Vector4 Corners, bool AreRound) RingCorners(float distance)
    {
        if (Style.Radius > 0) return (new Vector4(Style.Radius + distance), true);
        var cut = Style.Cut;
        return (new Vector4(Wider(cut.X), Wider(cut.Y), Wider(cut.Z), Wider(cut.W)), false);

        float Wider(float corner) => corner > 0 ? corner + distance * 0.6f : 0;
    }

    /// <summary>Puts a look on the node. Elements that show more than a ground add to it.</summary>
    protected virtual void Wear(in PageLook look)
    {
        seen = look;
        ground.Tint = Lit(look.Ground, look.Light);
        if (border is not null) border.Tint = look.Border;
        if (look.Opacity != 1 || Node.Get<CanvasGroup>() is not null) Node.GetOrAdd<CanvasGroup>().Opacity = look.Opacity;
        Node.Transform.Scale = new Vector3(look.Scale, look.Scale, 1);
        Node.Transform.Angles = new Vector3(0, 0, look.Turn);
        Node.Rect!.Shift = look.Shift;
    }

    /// <summary>The point of the element that would stand, in this style, where the given one stands now.</summary>
    private Vector2 PointIn(PageStyle style, Vector2 point) =>
        Matrix3x2.Invert(style.Look.Place, out var back) ? Vector2.Transform(point, seen.Place * back) : point;

    /// <summary>What the element shows itself, between ground and border.</summary>
    protected virtual Graphic? Content => null;

    protected static Rgba Lit(Rgba color, float light) => new(color.R * light, color.G * light, color.B * light, color.A);

    private PageStyle StyleNow => state switch
    {
        ControlState.Highlighted => Style.Hovered,
        ControlState.Selected => Style.Focused ?? Style.Hovered,
        ControlState.Pressed => Style.Pressed ?? Style.Hovered,
        ControlState.Disabled => Style.Disabled,
        _ => null,
    } ?? Style;

    private void ShowLook(bool atOnce)
    {
        var look = StyleNow.Look;
        change?.Kill();
        if (look == seen && !atOnce) return;
        if (atOnce || Style.Transition <= 0 || Node.Tree is null) Wear(look);
        else Change(seen, look, Style.Transition);
    }

    private void ComeFrom(PageStyle entering)
    {
        Wear(entering.Look);
        Change(entering.Look, StyleNow.Look, entering.Transition > 0 ? entering.Transition : 0.25f).Delay = entering.Delay;
    }

    private Tween Change(PageLook from, PageLook to, float seconds) =>
        change = Tween.Between(0f, 1f, seconds, share => Wear(PageLook.Mix(from, to, share))).For(Node).OnRealTime().Eased(Ease.OutCubic);

    /// <summary>Applies the style's ground and border. They are two graphics, so that each can change its color without being painted anew.</summary>
    private void TakeGround(PageStyle style)
    {
        if (style.HasGround) ShowGround();
        if (ground.Enabled)
        {
            GiveCorners(ground, style);
            (ground.Top, ground.Bottom) = (style.BackgroundFoot is null ? Rgba.White : style.Background, style.BackgroundFoot ?? Rgba.White);
            (ground.Shadow, ground.ShadowBlur) = (style.Shadow, style.ShadowBlur);
        }
        if (style.HasBorder) border ??= Node.Add<Shape>();
        if (border is null) return;
        GiveCorners(border, style);
        border.Top = Rgba.White.WithAlpha(0);
        border.Bottom = Rgba.White.WithAlpha(0);
        border.Line = Rgba.White;
        border.LineWidth = style.BorderWidth;
        border.CatchesPointer = false;
    }

    /// <summary>Adds a ground, even if it is transparent, since the pointer meets only what has a graphic.</summary>
    private void ShowGround()
    {
        if (ground.Enabled) return;
        ground.Enabled = true;
        Raise(Content);
        Raise(border);
    }

    /// <summary>Graphics of one node lie over one another in the order in which they were switched on.</summary>
    private static void Raise(Graphic? graphic)
    {
        if (graphic is not { Enabled: true }) return;
        graphic.Enabled = false;
        graphic.Enabled = true;
    }

    private static void GiveCorners(Shape shape, PageStyle style)
    {
        shape.IsRound = style.Radius > 0;
        shape.Corners = style.Radius > 0 ? new Vector4(style.Radius) : style.Cut;
    }

    /// <summary>
    /// Below all that the element shows. While the element reacts, the pointer also meets the places from which it moves, resting and hovered: else one at
    /// that edge would let it fall back, and come again, without end, and miss its click.
    /// </summary>
    private sealed class Ground(PageElement element) : Shape
    {
        private const float Rounding = 0.01f;

        public override bool Covers(Vector2 point) => Holds(point) || (element.state != ControlState.Normal
            && (Holds(element.PointIn(element.Style, point)) || Holds(element.PointIn(element.Style.Hovered ?? element.Style, point))));

        /// <summary>With a hair to spare: rounding throws a point on the very edge out.</summary>
        private bool Holds(Vector2 point) => Rect!.Area.Grow(Rounding).Contains(point);
    }
}
