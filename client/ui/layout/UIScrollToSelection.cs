using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Scrolls the area beside it so that what keys or pad have selected in it is seen. Those with a mouse scroll by themselves.</summary>
public sealed class UIScrollToSelection : Component, IFlat
{
    private const float Seconds = 0.1f;
    private Node? lastSelected;
    private Tween? verticalTween, horizontalTween;

    public enum ScrollType { VERTICAL, HORIZONTAL, BOTH }

    public ScrollType scrollDirection { get; set; }
    public float topPadding { get; set; }
    public float bottomPadding { get; set; }
    public float leftPadding { get; set; }
    public float rightPadding { get; set; }

    private ScrollArea? Area => Node.Get<ScrollArea>();

    /// <summary>Scrolls to a place at once, no matter what selected it.</summary>
    public void VerticalScrollTo(RectTransform target) => ScrollTo(target, Axis.Vertical, 0);

    protected override void OnFrame()
    {
        var focus = Node.Tree!.Events.Focus;
        if (focus.Selected == lastSelected) return;
        lastSelected = focus.Selected;
        if (!UserInput.IsCursorLocked && focus.Last.Cause != SelectionCause.Move) return;
        if (lastSelected?.Rect is not { } target || Area?.Content is not { } content || !lastSelected.IsInside(content.Node)) return;
        if (scrollDirection != ScrollType.HORIZONTAL) ScrollTo(target, Axis.Vertical, Seconds);
        if (scrollDirection != ScrollType.VERTICAL) ScrollTo(target, Axis.Horizontal, Seconds);
    }

    protected override void OnDisabled()
    {
        Kill(ref verticalTween);
        Kill(ref horizontalTween);
        TweenLifecycle.KillTarget(Area?.Content);
    }

    private void ScrollTo(RectTransform target, Axis axis, float seconds)
    {
        if (Area is not { Content: { } content } area) return;
        content.LayoutNow();
        var window = area.Window.Alive() ? area.Window : content.Node.Parent!.Rect!;
        var low = target.Carry(new Vector3(target.Area.Min, 0), window);
        var high = target.Carry(new Vector3(target.Area.Max, 0), window);
        var way = axis == Axis.Vertical
            ? Missing(low.Y, high.Y, window.Area.Bottom + bottomPadding, window.Area.Top - topPadding)
            : Missing(low.X, high.X, window.Area.Left + leftPadding, window.Area.Right - rightPadding);
        var reach = content.Size[(int)axis] - window.Size[(int)axis];
        if (reach <= 0) return;
        var end = Math.Clamp(area.Position[(int)axis] - way / reach, 0, 1);
        if (axis == Axis.Vertical) Lead(ref verticalTween, area, static a => a.VerticalPosition, static (a, value) => a.VerticalPosition = value, end, seconds);
        else Lead(ref horizontalTween, area, static a => a.HorizontalPosition, static (a, value) => a.HorizontalPosition = value, end, seconds);
    }

    private static void Lead(ref Tween? running, ScrollArea area, Func<ScrollArea, float> get, Action<ScrollArea, float> set, float end, float seconds)
    {
        Kill(ref running);
        if (seconds <= 0) set(area, end);
        else running = Tween.To(area, get, set, end, seconds).OnRealTime();
    }

    private static void Kill(ref Tween? tween)
    {
        TweenLifecycle.Kill(tween);
        tween = null;
    }

    private static float Missing(float low, float high, float windowLow, float windowHigh) =>
        high > windowHigh ? windowHigh - high : low < windowLow ? windowLow - low : 0;
}
