using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Pages;

/// <summary>Shows the states of the control beside it on its element, and a light around it when keys or pad have reached it.</summary>
internal sealed class PageStates : Component, IControlAnimation
{
    private const float RingWidth = 5;
    private Shape? ring;

    public PageElement? Element { get; set; }

    /// <summary>Shows a state. The ring around the selected element appears only with keys and pad, not after a click.</summary>
    public void Show(ControlState state)
    {
        if (Element is not { } element) return;
        var control = Node.Get<Control>();
        var isReached = state is ControlState.Selected or ControlState.Disabled && control is { IsSelected: true }
            && Node.Tree?.Events.Focus.Last.Cause != SelectionCause.Pointer;
        if (state == ControlState.Selected && !isReached) state = control is { IsHovered: true } ? ControlState.Highlighted : ControlState.Normal;
        element.ShowState(state);
        if (isReached && ring is null) ring = MakeRing(element);
        if (ring is not null) ring.Enabled = isReached;
    }

    private Shape MakeRing(PageElement element)
    {
        var node = new Node("Focus", Node);
        node.Add<LayoutElement>().IgnoresLayout = true;
        node.Rect!.Stretch(-RingWidth);
        var shape = node.Add<Shape>();
        (shape.Top, shape.Bottom) = (Rgba.White.WithAlpha(0), Rgba.White.WithAlpha(0));
        (shape.Line, shape.LineWidth) = (element.Stage.Theme.Color("ivory"), 3);
        (shape.Corners, shape.IsRound) = element.RingCorners(RingWidth);
        shape.CatchesPointer = false;
        return shape;
    }
}
