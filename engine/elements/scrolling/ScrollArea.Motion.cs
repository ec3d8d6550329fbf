using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

public sealed partial class ScrollArea
{
    private const float SpringSeconds = 0.1f;
    private const float SlowEnough = 5;
    private bool followsBars = true;
    private Vector2 grip;
    private Vector2 start;
    private Vector2 lastPlace;
    private (Rect Content, Rect Window) shown;

    public void OnDragBegin(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || !IsActive || !Content.Alive()) return;
        if (Seen?.FromScreen(e.Start) is not { } point) return;
        IsDragging = true;
        Velocity = Vector2.Zero;
        (grip, start) = (point, Content.AnchoredPosition);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsDragging || !Content.Alive() || Seen is not { } seen || seen.FromScreen(e.Position) is not { } point) return;
        var way = start + Allowed(point - grip) - Content.AnchoredPosition;
        var excess = Excess(way);
        MoveContent(way + excess - (AtEnds == ScrollLimit.Elastic ? GiveWay(excess, seen.Size) : Vector2.Zero));
        Dragged.Raise(Position);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) IsDragging = false;
    }

    public void OnScroll(PointerEvent e)
    {
        // Where there is only one way to go, every wheel leads there.
        var way = IsVertical ? e.Scroll : new Vector2(e.Scroll.X != 0 ? e.Scroll.X : -e.Scroll.Y, 0);
        Velocity = Vector2.Zero;
        ScrollBy(-way * WheelStep);
    }

    protected override void OnEnabled()
    {
        if (horizontalBar.Alive()) horizontalBar.Changed.Add(TakeHorizontal);
        if (verticalBar.Alive()) verticalBar.Changed.Add(TakeVertical);
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        Velocity = Vector2.Zero;
        if (horizontalBar.Alive()) horizontalBar.Changed.Remove(TakeHorizontal);
        if (verticalBar.Alive()) verticalBar.Changed.Remove(TakeVertical);
    }

    protected override void OnLateFrame()
    {
        if (!Content.Alive() || Seen is not { } seen) return;
        var seconds = (float)Node.Tree!.Loop.Clock.RealDelta;
        if (IsDragging) MeasureVelocity(seconds);
        else if (seconds > 0) Resume(seconds);
        lastPlace = Content.AnchoredPosition;
        var now = (ContentArea(), seen.Area);
        if (now == shown) return;
        shown = now;
        ShowBars();
        Moved.Raise(Position);
    }

    private void MeasureVelocity(float seconds)
    {
        if (HasInertia && seconds > 0)
            Velocity = Vector2.Lerp(Velocity, (Content!.AnchoredPosition - lastPlace) / seconds, MathF.Min(1, seconds * 10));
    }

    /// <summary>Springs back from beyond an end, and else glides until it is slow enough.</summary>
    private void Resume(float seconds)
    {
        var excess = Excess(Vector2.Zero);
        if (excess != Vector2.Zero)
        {
            Velocity = Vector2.Zero;
            var isNear = excess.Length() < 0.5f || AtEnds == ScrollLimit.Clamped;
            MoveContent(isNear ? excess : excess * (1 - MathF.Exp(-seconds / SpringSeconds)));
            return;
        }
        if (Velocity == Vector2.Zero) return;
        Velocity *= MathF.Pow(Glide, seconds);
        if (Velocity.Length() < SlowEnough) Velocity = Vector2.Zero;
        var way = Velocity * seconds;
        MoveContent(AtEnds == ScrollLimit.Clamped ? way + Excess(way) : way);
    }

    private void MoveContent(Vector2 way)
    {
        if (way != Vector2.Zero) Content!.AnchoredPosition += way;
    }

    /// <summary>The way back into the window from where the content would stand after a move. Short content keeps to the upper left.</summary>
    private Vector2 Excess(Vector2 way)
    {
        if (Seen is not { } seen) return Vector2.Zero;
        var (content, window) = (ContentArea().Offset(way), seen.Area);
        var x = content.Left > window.Left || content.Width <= window.Width ? window.Left - content.Left : MathF.Max(0, window.Right - content.Right);
        var y = content.Top < window.Top || content.Height <= window.Height ? window.Top - content.Top : MathF.Min(0, window.Bottom - content.Bottom);
        return Allowed(new Vector2(x, y));
    }

    /// <summary>The further it is drawn beyond an end, the less it follows.</summary>
    private static Vector2 GiveWay(Vector2 excess, Vector2 window)
    {
        return new Vector2(Follow(excess.X, window.X), Follow(excess.Y, window.Y));

        static float Follow(float beyond, float length) =>
            length <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * 0.55f / length + 1)) * length * MathF.Sign(beyond);
    }

    /// <summary>The content's rectangle in the space of the window.</summary>
    private Rect ContentArea()
    {
        var (area, scale, place) = (Content!.Area, Content.Scale, Content.Position);
        return new Rect(area.X * scale.X + place.X, area.Y * scale.Y + place.Y, area.Width * scale.X, area.Height * scale.Y);
    }

    private void ShowBars()
    {
        ShowBar(horizontalBar, Axis.Horizontal);
        ShowBar(verticalBar, Axis.Vertical);
    }

    private void ShowBar(ScrollBar? bar, Axis axis)
    {
        if (!bar.Alive() || Reach(axis) is not { } reach) return;
        var window = Seen!.Size[(int)axis];
        bar.Size = reach.Length > 0 ? window / (window + reach.Length) : 1;
        followsBars = false;
        bar.Value = GetPosition(axis);
        followsBars = true;
    }
}
