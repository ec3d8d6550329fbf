using ArcanSharp.KelWrapper.Enums;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>Lets the player pick zones on the table, and answers as soon as there are enough.</summary>
public sealed class ZoneSelection(DuelSession session, KelCoreUI hud, IReadOnlyList<PlaceSelector> places)
{
    private readonly HashSet<GPS> chosen = [];
    private List<GPS> legal = [];
    private string hint = "";
    private int count;

    public bool IsOpen => legal.Count > 0;

    /// <param name="zones">The zones in the table's order, which is that of the answer.</param>
    public void Begin(string question, List<GPS> zones, int wanted)
    {
        (hint, legal, count) = (question, zones, wanted);
        var spellRows = zones.FindAll(zone => zone.location == CardLocation.SpellZone);
        session.Table.HideMyHandCard = spellRows.Exists(zone => zone.InMyControl());
        session.Table.HideOpHandCard = spellRows.Count > 0 && !session.Table.HideMyHandCard;
        Refresh();
    }

    /// <summary>False if the place is not on offer.</summary>
    public bool Toggle(GPS place)
    {
        var index = legal.FindIndex(zone => zone.IsSamePlace(place) || AutoPlace.OtherName(zone).IsSamePlace(place));
        if (index < 0) return false;
        Sounds.PlaySE("SE_DUEL_SELECT");
        if (!chosen.Remove(legal[index])) chosen.Add(legal[index]);
        Refresh();
        if (chosen.Count == count) session.SendReturn(AutoPlace.BuildPlaceResponse(legal.Where(chosen.Contains), session.Setup));
        return true;
    }

    public void End()
    {
        if (!IsOpen) return;
        legal = [];
        chosen.Clear();
        session.Table.HideMyHandCard = session.Table.HideOpHandCard = false;
        foreach (var place in places) place.Show(PlaceSelector.Mark.None);
    }

    private void Refresh()
    {
        hud.SetHint(count > 1 ? $"{hint}  ({chosen.Count}/{count})" : hint);
        foreach (var place in places.Where(place => legal.Exists(place.Covers)))
            place.Show(chosen.Any(place.Covers) ? PlaceSelector.Mark.Chosen : PlaceSelector.Mark.Offered);
    }
}
