using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>
/// Finds the control that somebody who looks at the screen would expect on one side of another: the one with the least effort on the first
/// <see cref="Side"/> that has any. On the way up or down, one that lies aside is taken before that if it is in a row in between and closer,
/// unless it is outside of the column that holds both this one and the next.
/// </summary>
internal static class NeighborSearch
{
    private const float OffCenter = 0.1f, Aside = 2;

    /// <summary>Where a control lies, as seen from another.</summary>
    private enum Side
    {
        Ahead,

        /// <summary>Ahead, but not in the same list: what is left of that is scrolled to first.</summary>
        BeyondList,

        Aside,

        /// <summary>On the other side, for those whose navigation wraps.</summary>
        Behind,
    }

    public static Control? Find(Control from, MoveDirection direction, IReadOnlyList<Control> controls)
    {
        if (Seen(from.Rect!, from.Rect!.Area, direction) is not { } start) return null;
        var scope = (from.Node.GetInParents<IFocusScope>() as Component)?.Node;
        var ways = controls
            .Where(control => control != from && control.Navigation.Mode != NavigationMode.None && control.CanBeUsed)
            .Where(control => scope is null || control.Node.IsInside(scope))
            .Select(control => WayTo(control, from, start, direction)).OfType<Way>().ToList();
        var next = ways.MinBy(way => (way.Side, way.Effort));
        if (next is null or { Side: Side.Aside or Side.Behind } || !IsVertical(direction)) return next?.Control;
        var column = Around(from.Node, next.Control.Node);
        return ways.Where(way => way.Side == Side.Aside && way.Area.Right <= next.Area.Left && way.Control.Node.IsInside(column))
            .Prepend(next).MinBy(way => way.Effort)!.Control;
    }

    /// <summary>Null if no way leads there.</summary>
    private static Way? WayTo(Control control, Control from, Rect start, MoveDirection direction)
    {
        if (Seen(control.Rect!, control.Rect!.Area, direction) is not { } area || IsScrolledAway(control, from)) return null;

        // A list is entered at its nearest row, and there rather at something wide than at a small button beside that.
        var list = ListsToEnter(control, from, direction).FirstOrDefault();
        var (_, bottom, _, height) = list ?? area;
        var apart = MathF.Max(bottom - start.Top, start.Bottom - bottom - height);
        var narrow = MathF.Max(0, start.Height - area.Height);
        var offCenter = (MathF.Abs(area.Center.Y - start.Center.Y) + (list is null ? 0 : narrow)) * OffCenter;

        if (area.Center.X < start.Left && from.Navigation.Wraps)
            return new(control, area, Side.Behind, area.Left - start.Left + MathF.Max(0, apart) * Aside + offCenter);
        if (area.Center.X <= start.Right) return null;
        var effort = MathF.Max(0, area.Left - start.Right) + offCenter;
        if (apart < 0) return new(control, area, ListsToEnter(from, control, direction).Any() ? Side.BeyondList : Side.Ahead, effort);

        // Between a list and what is beside it, the way leads sideways alone, not over the end of the list.
        if (IsVertical(direction) && (IsInListBeside(control, from, start, direction) || IsInListBeside(from, control, area, direction))) return null;

        // In the same list, something as wide goes before a small button that is closer.
        var isInSameList = from.Node.GetInParents<ClipMask>() is { } own && control.Node.GetInParents<ClipMask>() == own;
        return new(control, area, Side.Aside, effort + (apart + (isInSameList ? narrow : 0)) * Aside);
    }

    private static bool IsVertical(MoveDirection direction) => direction is MoveDirection.Up or MoveDirection.Down;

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

    private sealed record Way(Control Control, Rect Area, Side Side, float Effort);
}
