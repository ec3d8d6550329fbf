using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>A control whose handle the user draws along a track: what sliders and scroll bars share.</summary>
public abstract class Bar : Control, IDragBegin, IDrag
{
    private BarDirection direction;
    private RectTransform? handle;
    private float grip;

    public BarDirection Direction
    {
        get => direction;
        set
        {
            direction = value;
            ShowShare();
        }
    }

    /// <summary>The part that is drawn along. Its parent is the track.</summary>
    public RectTransform? Handle
    {
        get => handle;
        set
        {
            handle = value;
            ShowShare();
        }
    }

    /// <summary>Where the bar stands, from 0 to 1, with the length of its handle as a part of the track.</summary>
    private protected abstract float Share { get; }

    private protected abstract float HandleLength { get; }

    /// <summary>Called when the user moves the bar to this share of its length.</summary>
    private protected abstract void TakeShare(float share);

    /// <summary>Moves the value one step towards the low (-1) or high (1) end, for keys and pad.</summary>
    private protected abstract void TakeStep(int way);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!e.IsFinger) Grasp(e);
    }

    /// <summary>A finger that comes down may be about to scroll the list around the bar, and so sets it only when it is lifted.</summary>
    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (e is { IsFinger: true, Clicks: > 0 }) Grasp(e);
    }

    public void OnDragBegin(PointerEvent e)
    {
        if (e.IsFinger) Grasp(e);
    }

    public bool TakesFinger(Vector2 way)
    {
        var along = (int)direction.Axis();
        return MathF.Abs(way[along]) >= MathF.Abs(way[1 - along]);
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button == MouseButton.Left && CanBeUsed && PointOnTrack(e.Position) is { } point) TakePoint(point);
    }

    /// <summary>Handles keys and pad. Along the track a move changes the value, unless a neighbor is named for that side.</summary>
    public override void OnMove(MoveEvent e)
    {
        var isAlong = (direction.Axis() == Axis.Horizontal) == e.Direction is MoveDirection.Left or MoveDirection.Right;
        var leadsOn = Navigation.Mode == NavigationMode.Explicit && Navigation.Named(e.Direction) is not null;
        if (!isAlong || leadsOn || !CanBeUsed)
        {
            base.OnMove(e);
            return;
        }
        var isForward = e.Direction is MoveDirection.Right or MoveDirection.Up;
        TakeStep(isForward == direction.IsReversed() ? -1 : 1);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowShare();
    }

    /// <summary>Puts the handle where the bar stands.</summary>
    private protected virtual void ShowShare()
    {
        if (!handle.Alive()) return;
        var start = Share * (1 - HandleLength);
        Span(handle, start, start + HandleLength);
    }

    /// <summary>Anchors a part of the bar to a stretch of its track.</summary>
    private protected void Span(RectTransform part, float from, float to)
    {
        if (direction.IsReversed()) (from, to) = (1 - to, 1 - from);
        var isFlat = direction.Axis() == Axis.Horizontal;
        part.AnchorMin = isFlat ? new Vector2(from, 0) : new Vector2(0, from);
        part.AnchorMax = isFlat ? new Vector2(to, 1) : new Vector2(1, to);
    }

    /// <summary>Takes the handle where the press began, or brings it there.</summary>
    private void Grasp(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || !CanBeUsed || PointOnTrack(e.Start) is not { } point) return;
        var start = Share * (1 - HandleLength);
        var isOnHandle = point >= start && point <= start + HandleLength && HandleLength > 0;
        grip = isOnHandle ? point - start : HandleLength / 2;
        if (!isOnHandle) TakePoint(point);
    }

    private void TakePoint(float point)
    {
        var room = 1 - HandleLength;
        if (room > 0) TakeShare(Math.Clamp((point - grip) / room, 0, 1));
    }

    /// <summary>How far along the track a pixel lies, in the bar's direction.</summary>
    private float? PointOnTrack(Vector2 pixel)
    {
        var track = handle.Alive() ? handle.Node.Parent?.Rect ?? Rect! : Rect!;
        if (track.FromScreen(pixel) is not { } point) return null;
        var i = (int)direction.Axis();
        var share = (point - track.Area.Min)[i] / MathF.Max(0.001f, track.Size[i]);
        return direction.IsReversed() ? 1 - share : share;
    }
}
