using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Duel;

/// <summary>A card can be worth more in one zone than in another: link arrows point at some, and some texts speak of Extra Monster Zones or columns.</summary>
public static class ZoneWorth
{
    private const int LastColumn = 4, FirstSharedZone = 5, ExtraMonsterZone = 1081, Column = 1082;

    /// <summary>
    /// True if the card brings arrows of its own, or names the Extra Monster Zone where it could also go to another, or some of these zones lie at an arrow and
    /// others don't, or it names its column, and the opponent has Spells and Traps in some of them: then the choice is the player's.
    /// </summary>
    /// <param name="card">The card to place, if it is known.</param>
    public static bool Differs(Card? card, IReadOnlyCollection<GPS> zones, DuelState state) =>
        card?.HasType(CardType.Link) == true || (Names(ExtraMonsterZone, card) && zones.Select(zone => zone.IsShared).Distinct().Count() > 1)
        || (IsSetting(state) && Names(Column, card) && zones.Select(zone => FacesSpell(zone, state)).Distinct().Count() > 1) || Divide(zones, state);

    private static bool Names(int place, Card? card) => card?.Desc?.Contains(StringHelper.Get(place), StringComparison.Ordinal) == true;

    /// <summary>A trap that answers from the hand has no use for its column.</summary>
    private static bool IsSetting(DuelState state) => state.myTurn && state.Chain.Count == 0;

    private static bool FacesSpell(GPS zone, DuelState state) => zone.location == CardLocation.SpellZone
        && state.Cards.GCS_GetLocationCards(1 - (int)zone.controller, CardLocation.SpellZone).Exists(card => card.p.sequence == LastColumn - zone.sequence);

    private static bool Divide(IReadOnlyCollection<GPS> zones, DuelState state)
    {
        var pointed = state.Cards.GCS_GetLocationCards(0, CardLocation.MonsterZone)
            .Where(card => card.p.IsFaceUp && card.data.HasType(CardType.Link)).SelectMany(ZonesOf).ToHashSet();
        var atArrows = zones.Count(zone => zone.InMyControl() && zone.location == CardLocation.MonsterZone && pointed.Contains(zone.sequence));
        return atArrows > 0 && atArrows < zones.Count;
    }

    private static IEnumerable<int> ZonesOf(GameCard card)
    {
        var arrows = (CardLinkMarker)card.data.LinkMarker;
        var isShared = card.p.IsShared;
        var column = isShared ? ColumnOf(card.p.sequence) : card.p.sequence;
        (CardLinkMarker Arrow, int Step)[] steps = isShared
            ? [(CardLinkMarker.BottomLeft, -1), (CardLinkMarker.Bottom, 0), (CardLinkMarker.BottomRight, 1)]
            : [(CardLinkMarker.Left, -1), (CardLinkMarker.Right, 1)];
        foreach (var (arrow, step) in steps)
            if ((arrows & arrow) != 0 && column + step is >= 0 and < FirstSharedZone and var zone) yield return zone;
        if (isShared) yield break;
        foreach (var (arrow, step) in ((CardLinkMarker, int)[])[(CardLinkMarker.TopLeft, -1), (CardLinkMarker.Top, 0), (CardLinkMarker.TopRight, 1)])
            for (var zone = FirstSharedZone; zone <= FirstSharedZone + 1; zone++)
                if ((arrows & arrow) != 0 && ColumnOf(zone) == column + step) yield return zone;
    }

    /// <summary>The shared zones stand in front of the second and the fourth column.</summary>
    private static int ColumnOf(int sharedZone) => sharedZone == FirstSharedZone ? 1 : 3;
}
