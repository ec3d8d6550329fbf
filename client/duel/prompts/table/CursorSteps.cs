using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Where a direction leads from a stop of the cursor.</summary>
internal sealed class CursorSteps(DuelSession session)
{
    private const float ScrollStep = 200;

    private static readonly CardLocation[] NearRows = [CardLocation.Hand, CardLocation.SpellZone, CardLocation.MonsterZone];

    /// <summary>Null if the cursor stays: a list of cards is left only where it ends, and scrolls until then.</summary>
    public Node? Next(Node from, MoveDirection direction, IReadOnlyList<Node> stops)
    {
        var isInList = from.Get<CardListItem>() is not null;
        var next = (isInList ? Nearest(from, direction, stops.Where(stop => stop.Parent == from.Parent)) : null) ?? NextOnTable(from, direction, stops);
        return StaysInList(from, next, direction) ? null : next;
    }

    /// <summary>
    /// Scrolls the list instead of leaving it: the duel log makes its rows only as they come into sight. A direction that is held ends with the list, and
    /// has to be pressed again to leave it.
    /// </summary>
    private static bool StaysInList(Node from, Node? next, MoveDirection direction)
    {
        if (from.GetInParents<ScrollArea>() is not { } list || next?.IsInside(list.Node) == true) return false;
        var before = list.VerticalPosition;
        if (direction is MoveDirection.Up or MoveDirection.Down) list.ScrollBy(new Vector2(0, direction == MoveDirection.Up ? -ScrollStep : ScrollStep));
        return list.VerticalPosition != before || Program.instance.Input.IsRepeating;
    }

    /// <summary>
    /// The near rows lie so close together that a card of another one can be too far aside for a step up or down, such as a scale over a small
    /// hand. It is met all the same, rather than something farther away that is no card of these rows. The decks lie beside the hand.
    /// </summary>
    private Node? NextOnTable(Node from, MoveDirection direction, IReadOnlyList<Node> reachable)
    {
        var stops = reachable.Where(CursorStops.IsInSight).ToList();
        var next = Nearest(from, direction, stops);
        var isDeck = from.Get<PlaceSelector>()?.p is { controller: 0, location: CardLocation.Deck or CardLocation.Extra };
        var row = isDeck ? 0 : Array.FindIndex(NearRows, place => IsMine(from, place));
        if (row < 0 || IsMine(next, CardLocation.Hand | CardLocation.Onfield)) return next;
        var rows = direction switch { MoveDirection.Up => NearRows[(row + 1)..], MoveDirection.Down => NearRows[..row], _ => [] };
        var start = CursorStops.AreaOf(from).Center;
        return stops.Where(stop => stop == next || Array.Exists(rows, place => IsMine(stop, place)))
            .MinBy(stop => Vector2.Distance(CursorStops.AreaOf(stop).Center, start));
    }

    /// <summary>Whether it is a card of the near side there. The field spell lies apart.</summary>
    private bool IsMine(Node? stop, CardLocation where) => session.Controls.CardAt(stop)?.p is { controller: 0 } place
        && place.InLocation(where) && place is not { location: CardLocation.SpellZone, sequence: 5 };

    private static Node? Nearest(Node from, MoveDirection direction, IEnumerable<Node> stops)
    {
        var start = CursorStops.AreaOf(from).Center;
        return stops.Select(stop => (Stop: stop, Effort: Picker.Effort(WayTo(stop, start, direction), direction)))
            .Where(way => way.Effort is not null).OrderBy(way => way.Effort).FirstOrDefault().Stop;
    }

    /// <summary>The way to the center of a stop. A wide button is straight ahead of all that stands over or under it.</summary>
    private static Vector2 WayTo(Node stop, Vector2 start, MoveDirection direction)
    {
        var area = CursorStops.AreaOf(stop);
        var way = area.Center - start;
        var isAcross = direction is MoveDirection.Up or MoveDirection.Down && stop.Get<HitBox>() is null && start.X > area.Left && start.X < area.Right;
        return isAcross ? way with { X = 0 } : way;
    }
}
