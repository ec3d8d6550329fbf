using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <content>Zones that effects keep empty.</content>
internal sealed partial class Actions
{
    private readonly List<(int Player, int Zones, Card? Holder)> closures = [];

    /// <summary>
    /// Closes zones until the holder leaves the field, and while it is not negated; without one, for the rest of the duel.
    /// They are bits of the player's own half, see <see cref="Zones"/>.
    /// </summary>
    public void CloseZones(int player, int zones, Card? holder)
    {
        if (holder is { IsOnField: false }) return;
        closures.Add((player, zones, holder));
        UpdateClosedZones();
    }

    private void ReopenZonesOf(Card holder)
    {
        var count = closures.Count;
        for (var i = count - 1; i >= 0; i--)
            if (closures[i].Holder == holder) closures.RemoveAt(i);
        if (closures.Count < count) UpdateClosedZones();
    }

    /// <summary>Looks again which zones are closed, and tells of it if that has changed.</summary>
    public void UpdateClosedZones()
    {
        var (first, second) = (0, 0);
        foreach (var (player, zones, holder) in closures)
        {
            if (holder is not null && duel.Values.IsNegated(holder)) continue;
            if (player == 0) first |= zones;
            else second |= zones;
        }
        if ((first, second) == (Table[0].ClosedZones, Table[1].ClosedZones)) return;
        (Table[0].ClosedZones, Table[1].ClosedZones) = (first, second);
        Messages.Send(new FieldDisabled(Table[0].ClosedZones | Table[1].ClosedZones << Zones.OtherSide));
    }
}
