using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Scrolls the area beside it so that what keys or pad select in it is seen.</summary>
public sealed class FocusFollower : Component
{
    /// <summary>The least distance of the selected thing from the edges of the window.</summary>
    public float Margin { get; set; } = 12;

    protected override void OnEnabled() => Node.Tree!.Events.Focus.Changed.Add(Follow);

    protected override void OnDisabled() => Node.Tree?.Events.Focus.Changed.Remove(Follow);

    private void Follow(SelectionEvent change)
    {
        if (change.Cause == SelectionCause.Pointer || Node.Get<ScrollArea>() is not { Content: { } content } area) return;
        if (Node.Tree?.Events.Focus.Selected is not { Rect: { } chosen } node || !node.IsInside(content.Node)) return;
        content.LayoutNow();
        var window = area.Window.Alive() ? area.Window : content.Node.Parent!.Rect!;
        var low = chosen.Carry(new Vector3(chosen.Area.Min, 0), window);
        var high = chosen.Carry(new Vector3(chosen.Area.Max, 0), window);
        area.ScrollBy(new Vector2(Missing(low.X, high.X, window.Area.Left, window.Area.Right), Missing(low.Y, high.Y, window.Area.Bottom, window.Area.Top)));
    }

    private float Missing(float low, float high, float windowLow, float windowHigh) =>
        low - Margin < windowLow ? windowLow - low + Margin : high + Margin > windowHigh ? windowHigh - high - Margin : 0;
}
