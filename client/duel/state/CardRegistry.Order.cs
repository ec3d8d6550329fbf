using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <content>Moving cards and keeping the piles numbered.</content>
public sealed partial class CardRegistry
{
    /// <summary>Sorts the cards by place and closes the gaps in piles and in stacks of material.</summary>
    public void ArrangeCards()
    {
        cards.Sort(static (a, b) => SortKey(a).CompareTo(SortKey(b)));
        GPS? previous = null;
        var (sequence, index) = (0, 0);
        foreach (var card in cards)
        {
            if (card.IsTemporary) continue;
            var place = card.p;
            var isSamePile = previous is { } last && last.controller == place.controller && last.HostLocation == place.HostLocation;
            if (!isSamePile) sequence = 0;
            if (!isSamePile || previous!.Value.sequence != place.sequence) index = 0;
            previous = place;
            if (!place.InLocation(CardLocation.Onfield)) place = place with { sequence = sequence };
            if (place.IsOverlay) place = place with { position = (CardPosition)index++ };
            else sequence++;
            card.p = place;
        }
    }

    /// <summary>
    /// Returns where a hand card stands on the table: in the order in which the cards came. Their numbers change whenever the rules shuffle the hand, so
    /// that the opponent cannot tell which card is played.
    /// </summary>
    public int SlotInHand(GPS place)
    {
        if (GCS_Get(place) is not { IsTemporary: false } card) return place.sequence;
        var slot = 0;
        foreach (var other in cards)
            if (!other.IsTemporary && other.p.location == place.location && other.p.controller == place.controller && other.Arrival < card.Arrival) slot++;
        return slot;
    }

    /// <summary>Adds face-down cards on top of a pile.</summary>
    internal void GCS_CreateBundle(int count, int controller, CardLocation location, CardPosition position = CardPosition.FaceDownAttack)
    {
        var size = GetLocationCardCount(location, controller);
        for (var i = size; i < Math.Min(size + count, MaxTogether); i++) GCS_Create(new GPS(controller, location, i, position));
    }

    /// <summary>Makes a pile exactly so many unknown face-down cards.</summary>
    internal List<GameCard> GCS_ResizeBundle(int count, int controller, CardLocation location)
    {
        var pile = GCS_GetLocationCards(controller, location);
        RemoveAll(pile.Skip(count).Contains);
        GCS_CreateBundle(count - pile.Count, controller, location);
        pile = GCS_GetLocationCards(controller, location);
        foreach (var card in pile)
        {
            card.EraseData();
            card.p = card.p with { position = CardPosition.FaceDownAttack };
        }
        return pile;
    }

    /// <summary>Takes all the cards up, then puts each down with its material. In a pile a card is inserted at its sequence.</summary>
    internal void Move(IReadOnlyList<(GameCard Card, GPS To)> moves)
    {
        var arrivals = moves.Where(move => !move.To.IsNowhere && AreaOf(move.To) != AreaOf(move.Card.p));
        foreach (var (area, count) in arrivals.CountBy(move => AreaOf(move.To))) ExpectRoom(area, count);
        var stacks = moves.Select(move => GCS_GetOverlays(move.Card)).ToList();
        foreach (var (card, _) in moves) card.cacheP = card.p;
        foreach (var card in moves.Select(move => move.Card).Concat(stacks.SelectMany(stack => stack))) card.p = default;
        ArrangeCards();
        foreach (var ((card, to), stack) in moves.Zip(stacks))
        {
            MakeRoomAt(to);
            card.p = to;
            if (to.location == CardLocation.Hand && (card.cacheP.location, card.cacheP.controller) != (to.location, to.controller)) card.Arrival = created++;
            for (var i = 0; i < stack.Count; i++) stack[i].p = to.IsNowhere ? default : to.Under(i);
        }
        ArrangeCards();
    }

    private void MakeRoomAt(GPS to)
    {
        if (to.IsNowhere || to.IsOnField) return;
        foreach (var card in cards)
        {
            var place = card.p;
            if (card.IsTemporary || place.controller != to.controller || place.HostLocation != to.HostLocation) continue;
            if (!to.IsOverlay && place.sequence >= to.sequence) card.p = place with { sequence = place.sequence + 1 };
            else if (to.IsOverlay && place.IsOverlay && place.sequence == to.sequence && place.OverlayIndex >= to.OverlayIndex)
                card.p = place with { position = place.position + 1 };
        }
    }

    /// <summary>Returns the sort key of a card: by side; the hand first, then the locations downwards; material before its host.</summary>
    private static (int, bool, int, int, bool, int, int) SortKey(GameCard card)
    {
        var place = card.p;
        return (place.controller, place.location != CardLocation.Hand, -(int)place.HostLocation,
            place.sequence, !place.IsOverlay, (int)place.position, card.Serial);
    }
}
