using System.Numerics;
using Corvane3.Duel;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>Holds what the table shows against the state behind it.</summary>
internal static class TableComparison
{
    /// <summary>The tolerance in table units; less than the distance between two zones or two cards of a hand.</summary>
    private const float Tolerance = 1.5f;

    /// <summary>The differences in words; none once cards, piles and life points have come to rest where the state says.</summary>
    public static List<string> Differences(DuelSession session, KelCoreUI hud)
    {
        var found = new List<string>();
        foreach (var card in session.Cards.Where(card => !card.IsTemporary)) Compare(found, session.Table, card);
        foreach (var zone in TableZone.All.Concat(TableZone.Graves))
        {
            var count = session.Cards.GetLocationCardCount(zone.Location, zone.Side);
            if (session.Stage.PileOf(zone.Side, zone.Location) is { } pile && pile.Count != count) found.Add($"{zone.Place} shows {pile.Count} of {count}");
        }
        foreach (var (side, plate) in new[] { hud.NearPlate, hud.FarPlate }.Index())
            if (plate.LifeText.Text != PlayerPlate.FormatLifePoints(session.State.Sides[side].Life)) found.Add($"side {side} shows {plate.LifeText.Text} LP");
        return found;
    }

    /// <summary>True for an unknown card that lies face-down. The face that the player has seen stays on the side that lies on the table.</summary>
    private static bool IsTurnedAway(GameCard card) => card.data.Id == 0 && card.p.IsFaceDown;

    private static void Compare(List<string> found, CardTable table, GameCard card)
    {
        var view = table.ViewOf(card);
        var isShown = view.model is { ActiveInTree: true };
        if (isShown != CardGeometry.ThisLocationShouldHaveModel(card.p)) found.Add($"{card} is {(isShown ? "" : "not ")}on the table");
        else if (isShown && Vector3.Distance(view.Position, table.PositionOf(card.p)) > Tolerance) found.Add($"{card} is shown at {view.Position}");
        else if (isShown && view.ShownCode != card.data.Id && !IsTurnedAway(card)) found.Add($"{card} shows the face of {view.ShownCode}");
    }
}
