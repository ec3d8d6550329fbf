using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>
/// Finds the control that somebody who looks at the screen would expect on one side of another: the next one straight ahead.
/// One that lies aside is taken where nothing is ahead, and on the way up or down where it is in a row in between and close by,
/// unless it is outside of the column that holds both this one and the next.
/// Between a list and what is beside it, the way leads sideways alone, not over the end of the list.
/// A list that is ahead is entered at its nearest row, and there rather at something wide than at a small button beside that.
/// What is ahead in the same list is scrolled to, and goes before what lies beyond the list's edge.
/// Aside in the same list, above or below, something as wide goes before a small button that is closer.
/// </summary>
internal static class NeighborSearch
{
    private const float OffCenter = 0.1f, Aside = 2;

    public static Control? Find(Control from, MoveDirection direction, IReadOnlyList<Control> controls)
    {
        if (Seen(from.Rect!, from.Rect!.Area, direction) is not { } start) return null;
        var scope = (from.Node.GetInParents<IFocusScope>() as Component)?.Node;
        var ownList = from.Node.GetInParents<ClipMask>();
        var straight = new Nearest();
        var beyond = new Nearest();
        var aside = new Nearest();
        var between = new Nearest();
        var behind = new Nearest();
        var isUpOrDown = direction is MoveDirection.Up or MoveDirection.Down;
        foreach (var control in controls)
        {
            if (control == from || control.Navigation.Mode == NavigationMode.None || !control.CanBeUsed) continue;
            if (scope is not null && !control.Node.IsInside(scope)) continue;
            if (Seen(control.Rect!, control.Rect!.Area, direction) is not { } area || IsScrolledAway(control, from)) continue;
            var gap = MathF.Max(0, area.Left - start.Right);
            var list = ListsToEnter(control, from, direction).FirstOrDefault();
            var (_, bottom, _, height) = list ?? area;
            var apart = MathF.Max(bottom - start.Top, start.Bottom - bottom - height);
            var narrow = list is null ? 0 : MathF.Max(0, start.Height - area.Height);
            var offCenter = (MathF.Abs(area.Center.Y - start.Center.Y) + narrow) * OffCenter;
            if (area.Center.X < start.Left) behind.Offer(control, area, area.Left - start.Left + MathF.Max(0, apart) * Aside + offCenter);
            if (area.Center.X <= start.Right) continue;
            if (apart < 0)
            {
                if (ListsToEnter(from, control, direction).Any()) beyond.Offer(control, area, gap + offCenter);
                else straight.Offer(control, area, gap + offCenter);
                continue;
            }
            var small = isUpOrDown && ownList is not null && control.Node.GetInParents<ClipMask>() == ownList ? MathF.Max(0, start.Height - area.Height) : 0;
            var effort = gap + (apart + small) * Aside + offCenter;
            if (isUpOrDown && IsInListBeside(control, from, start, direction)) continue;
            if (isUpOrDown) between.Offer(control, area, effort);
            if (!isUpOrDown || !IsInListBeside(from, control, area, direction)) aside.Offer(control, area, effort);
        }
        if (straight.Control is null) straight = beyond;
        if (straight.Control is null) return aside.Control ?? (from.Navigation.Wraps ? behind.Control : null);
        var isInBetween = between.Control is not null && between.Area.Right <= straight.Area.Left && between.Effort < straight.Effort
            && between.Control.Node.IsInside(Around(from.Node, straight.Control.Node));
        return isInBetween ? between.Control : straight.Control;
    }

    /// <summary>The innermost node that holds both.</summary>
    private static Node Around(Node one, Node other)
    {
        while (!other.IsInside(one)) one = one.Parent!;
        return one;
    }

    private static bool IsInListBeside(Control control, Control other, Rect place, MoveDirection direction) =>
        ListsToEnter(control, other, direction).Any(window => window?.Left < place.Center.X && window?.Right > place.Center.X);

    /// <summary>Lies in a list that shows other rows now. From within the list it can be reached, and is scrolled to.</summary>
    private static bool IsScrolledAway(Control control, Control from)
    {
        var center = Seen(control.Rect!, control.Rect!.Area, MoveDirection.Right)!.Value.Center;
        return ListsToEnter(control, from, MoveDirection.Right).Any(window => window?.Contains(center) != true);
    }

    /// <summary>The windows of the lists around a control that do not hold the other one.</summary>
    private static IEnumerable<Rect?> ListsToEnter(Control control, Control from, MoveDirection ahead)
    {
        for (var above = control.Node.Parent; above is not null; above = above.Parent)
        {
            if (above.Rect?.Clip is { } clip && !from.Node.IsInside(above)) yield return Seen(above.Rect, clip.Window, ahead);
        }
    }

    /// <summary>The part of the screen that an area covers, turned so that the way ahead leads to the right.</summary>
    private static Rect? Seen(RectTransform place, Rect area, MoveDirection ahead)
    {
        Rect? seen = null;
        foreach (var corner in (ReadOnlySpan<Vector2>)[area.Min, new(area.Right, area.Bottom), area.Max, new(area.Left, area.Top)])
        {
            if (place.ToScreen(corner) is not { } pixel) return null;
            var point = new Rect(pixel.X, pixel.Y, 0, 0);
            seen = seen?.Union(point) ?? point;
        }
        var (left, bottom, width, height) = seen!.Value;
        return ahead switch
        {
            MoveDirection.Left => new Rect(-left - width, bottom, width, height),
            MoveDirection.Up => new Rect(bottom, left, height, width),
            MoveDirection.Down => new Rect(-bottom - height, left, height, width),
            _ => seen,
        };
    }

    /// <summary>The one with the least effort so far.</summary>
    private struct Nearest
    {
        public Control? Control;
        public Rect Area;
        public float Effort;

        public void Offer(Control control, Rect area, float effort)
        {
            if (Control is null || effort < Effort) (Control, Area, Effort) = (control, area, effort);
        }
    }
}
