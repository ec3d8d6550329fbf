using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Hears of sideways swipes over its rectangle, whatever lies on it, while no panel above it has the input.</summary>
[Contract]
public sealed class SwipeArea : Component, IFlat
{
    private Vector2 startTouchPosition;
    private bool clickIn;

    public Signal<SwipeArea> OnSwipeLeft { get; } = new();
    public Signal<SwipeArea> OnSwipeRight { get; } = new();

    /// <summary>Pixels that make a swipe.</summary>
    public float swipeRange { get; set; } = 50;

    /// <summary>If true, a drag by mouse is no swipe.</summary>
    public bool NeedsFinger { get; set; }

    protected override void OnFrame()
    {
        if (Program.Current?.ui_.Holders.Top is { } panel && !Node.IsInside(panel.Node)) return;
        if (UserInput.MouseLeftDown) (clickIn, startTouchPosition) = (IsBegun(), UserInput.MousePos);
        else if (clickIn && UserInput.MouseLeftUp) DetectSwipe();
    }

    protected override void OnDisabled() => clickIn = false;

    private bool IsBegun() => (!NeedsFinger || Node.Tree!.Events.Input.Finger is not null)
        && Rect!.FromScreen(UserInput.MousePos) is { } point && Rect.Area.Contains(point);

    private void DetectSwipe()
    {
        clickIn = false;
        var way = UserInput.MousePos - startTouchPosition;
        if (way.Length() <= swipeRange || MathF.Abs(way.X) <= MathF.Abs(way.Y)) return;
        (way.X > 0 ? OnSwipeRight : OnSwipeLeft).Raise(this);
    }
}
