using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Auton.Game;

/// <summary>Free zones of one kind on one side, with bit n set for zone n. Field and pendulum zones are separate offers.</summary>
internal readonly record struct ZoneOffer(int Player, CardLocation Location, int Available)
{
    private const int FieldSequence = 5;
    private const int BitsOfSide = 16;

    /// <summary>The preferred order of zones: from the middle outwards, and the extra monster zones last.</summary>
    private static readonly int[] Preference = [2, 1, 3, 0, 4, 6, 5];

    /// <summary>The offers of a prompt for a place to put a card. The AI's own side comes first.</summary>
    public static List<ZoneOffer> ForPlace(int free) =>
        OnlyFree([Monsters(0, free), Spells(0, free), .. Others(0, free), Monsters(1, free), Spells(1, free), .. Others(1, free)]);

    /// <summary>The offers of a prompt for zones to disable. The opponent's side comes first.</summary>
    public static List<ZoneOffer> ForDisfield(int free) =>
        OnlyFree([Monsters(1, free), Spells(1, free), Monsters(0, free), Spells(0, free), .. Others(0, free), .. Others(1, free)]);

    public ZoneOffer Only(int zones) => this with { Available = Available & zones };

    /// <summary>The free zones as the rules number them, the preferred one first.</summary>
    public IEnumerable<(int Player, CardLocation Location, int Sequence)> Places()
    {
        var (player, available) = (Player, Available);
        switch (Location)
        {
            case CardLocation.FieldZone:
                return available == 0 ? [] : [(player, CardLocation.SpellZone, FieldSequence)];
            case CardLocation.PendulumZone:
                int[] scales = [1, 0];
                return scales.Where(zone => (available & 1 << zone) != 0).Select(zone => (player, CardLocation.SpellZone, FieldSequence + 1 + zone));
            default:
                var location = Location;
                return Preference.Where(zone => (available & 1 << zone) != 0).Select(zone => (player, location, zone));
        }
    }

    private static List<ZoneOffer> OnlyFree(List<ZoneOffer> offers) => offers.FindAll(offer => offer.Available != 0);

    private static ZoneOffer Monsters(int player, int free) => new(player, CardLocation.MonsterZone, Side(player, free) & Zones.MonsterZones);

    private static ZoneOffer Spells(int player, int free) => new(player, CardLocation.SpellZone, Side(player, free) >> 8 & Zones.SpellZones);

    private static ZoneOffer[] Others(int player, int free) =>
    [
        new(player, CardLocation.FieldZone, Side(player, free) >> 8 & Zones.FieldZone),
        new(player, CardLocation.PendulumZone, Side(player, free) >> 14 & Zones.PendulumZones),
    ];

    private static int Side(int player, int free) => free >> player * BitsOfSide & 0xFFFF;
}
