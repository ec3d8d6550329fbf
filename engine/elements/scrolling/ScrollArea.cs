using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>
/// Shows a part of something larger, which the user drags, throws or turns by the wheel. Scrolling only moves the content;
/// nothing in it is laid out or painted anew.
/// </summary>
public sealed partial class ScrollArea : Component, IFlat, IDragBegin, IDrag, IDragEnd, IScroll
{
    private ScrollBar? horizontalBar;
    private ScrollBar? verticalBar;

    /// <summary>What is moved: a child of the window.</summary>
    public RectTransform? Content { get; set; }

    /// <summary>The window through which the content is seen. Null for the parent of the content.</summary>
    public RectTransform? Window { get; set; }

    public bool IsHorizontal { get; set; } = true;

    public bool IsVertical { get; set; } = true;

    public ScrollLimit AtEnds { get; set; } = ScrollLimit.Elastic;

    /// <summary>Goes on by itself when it is let go in motion.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>The part of its speed that remains after a second.</summary>
    public float Glide { get; set; } = 0.135f;

    /// <summary>Units for one step of the wheel.</summary>
    public float WheelStep { get; set; } = 120;

    public ScrollBar? HorizontalBar
    {
        get => horizontalBar;
        set => SetBar(ref horizontalBar, value, TakeHorizontal);
    }

    public ScrollBar? VerticalBar
    {
        get => verticalBar;
        set => SetBar(ref verticalBar, value, TakeVertical);
    }

    /// <summary>Which part is seen: 0 is the left and the lower end, 1 the right and the upper one.</summary>
    [NotCopied]
    public Vector2 Position
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    [NotCopied]
    public float HorizontalPosition
    {
        get => GetPosition(Axis.Horizontal);
        set => SetPosition(Axis.Horizontal, value);
    }

    [NotCopied]
    public float VerticalPosition
    {
        get => GetPosition(Axis.Vertical);
        set => SetPosition(Axis.Vertical, value);
    }

    /// <summary>The content stands elsewhere, whoever moved it. The value is <see cref="Position"/>.</summary>
    public Signal<Vector2> Moved { get; } = new();

    /// <summary>The user drags the content.</summary>
    public Signal<Vector2> Dragged { get; } = new();

    public bool IsDragging { get; private set; }

    /// <summary>Units a second.</summary>
    [NotCopied]
    public Vector2 Velocity { get; set; }

    private RectTransform? Seen => Window.Alive() ? Window : Content.Alive() ? Content.Node.Parent?.Rect : null;

    /// <summary>Moves the content by units and stops at its ends.</summary>
    public void ScrollBy(Vector2 way)
    {
        if (!Content.Alive()) return;
        way = Allowed(way);
        MoveContent(way + Excess(way));
    }

    private Vector2 Allowed(Vector2 way) => new(IsHorizontal ? way.X : 0, IsVertical ? way.Y : 0);

    private float GetPosition(Axis axis)
    {
        if (Reach(axis) is not { } reach || reach.Length <= 0) return axis == Axis.Vertical ? 1 : 0;
        return reach.Hidden / reach.Length;
    }

    private void SetPosition(Axis axis, float position)
    {
        Content?.LayoutNow();
        if (Reach(axis) is not { } reach || reach.Length <= 0) return;
        Velocity = Vector2.Zero;
        var way = Vector2.Zero;
        way[(int)axis] = reach.Hidden - position * reach.Length;
        MoveContent(way);
    }

    /// <summary>How much longer the content is than the window, and how much of it is hidden at the low end.</summary>
    private (float Length, float Hidden)? Reach(Axis axis)
    {
        if (!Content.Alive() || Seen is not { } seen) return null;
        var i = (int)axis;
        var (content, window) = (ContentArea(), seen.Area);
        return (content.Size[i] - window.Size[i], window.Min[i] - content.Min[i]);
    }

    private void SetBar(ref ScrollBar? field, ScrollBar? bar, Action<float> take)
    {
        if (field.Alive()) field.Changed.Remove(take);
        field = bar;
        if (bar.Alive() && IsActive) bar.Changed.Add(take);
    }

    private void TakeHorizontal(float value)
    {
        if (followsBars) HorizontalPosition = value;
    }

    private void TakeVertical(float value)
    {
        if (followsBars) VerticalPosition = value;
    }
}
