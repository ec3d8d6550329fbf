namespace Auton.Game.AI;

public sealed partial class AIUtil
{
    private const int LeftExtraZone = 5;
    private const int RightExtraZone = 6;

    public int GetBotAvailZonesFromExtraDeck() => GetBotAvailZonesFromExtraDeck([]);

    public int GetBotAvailZonesFromExtraDeck(ClientCard remove) => GetBotAvailZonesFromExtraDeck([remove]);

    /// <summary>
    /// The bot's zones that can take a monster from the extra deck once these cards have left the field. Only the rules between 2017 and 2020 restrict
    /// them, to the extra monster zones and where links point.
    /// </summary>
    public int GetBotAvailZonesFromExtraDeck(IList<ClientCard> remove)
    {
        if (!Duel.IsNewRule || Duel.IsNewRule2020) return Zones.MainMonsterZones;

        var own = Without(Bot.MonsterZone, remove);
        var others = Without(Enemy.MonsterZone, remove);

        var linked = LinkedZones(own) | LinkedZones(others) >> 16;
        var zones = 0;
        for (var zone = 0; zone < LeftExtraZone; zone++)
            if (own[zone] == null) zones |= linked & 1 << zone;

        if (own[LeftExtraZone] != null || own[RightExtraZone] != null) return zones;
        // The left extra zone of one side is the right one of the other.
        if (others[RightExtraZone] == null) zones |= Zones.z5;
        if (others[LeftExtraZone] == null) zones |= Zones.z6;
        return zones;
    }

    private static ClientCard?[] Without(ClientCard?[] zones, IList<ClientCard> remove) =>
        [.. zones.Select(card => card != null && remove.Contains(card) ? null : card)];

    private static int LinkedZones(ClientCard?[] zones)
    {
        var linked = 0;
        for (var zone = 0; zone < zones.Length; zone++)
            if (zones[zone] is { } card) linked |= LinkArrows.ZonesFrom(zone, card.LinkMarker);
        return linked;
    }
}
