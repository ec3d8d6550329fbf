using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Zone masks, the answer to a place prompt, and the automatic choice of zones. Masks have the near side in their low half.</summary>
public static class AutoPlace
{
    private const int SideBits = 16, SpellRowBit = 8, FirstSharedZone = 5, LastSharedZone = 6;

    private static readonly int[] PriorityBySequence = [4, 2, 0, 1, 3];

    public static bool Enabled => Config.Get(ClientOptions.AutoPlace);

    /// <summary>Whether the zone's bit is set.</summary>
    public static bool IsZoneLegal(GPS zone, int mask) =>
        zone.IsOnField && (mask >> (zone.controller * SideBits + (zone.location == CardLocation.SpellZone ? SpellRowBit : 0) + zone.sequence) & 1) != 0;

    /// <summary>The same place as the other side names it, for a shared monster zone; any other zone stays as it is.</summary>
    public static GPS OtherName(GPS zone) =>
        zone.IsShared ? new GPS(1 - zone.controller, zone.location, FirstSharedZone + LastSharedZone - zone.sequence) : zone;

    /// <summary>The zones of the table that the mask allows, in the table's order.</summary>
    public static List<GPS> LegalZones(int mask) =>
        [.. TableZone.All.Select(zone => IsZoneLegal(zone.Place, mask) ? zone.Place : OtherName(zone.Place)).Where(zone => IsZoneLegal(zone, mask))];

    /// <summary>Returns the order in which zones are filled, the lowest first: from the middle of a row outward.</summary>
    public static int FillPriority(GPS zone) => zone.sequence < PriorityBySequence.Length ? PriorityBySequence[zone.sequence] : zone.sequence + 10;

    /// <summary>Null if the player wants to choose, or too few zones are legal. Those that an effect has marked are filled last.</summary>
    public static byte[]? TryBuildResponse(IReadOnlyList<GPS> legal, int count, DuelState state) => Enabled && legal.Count >= count
        ? BuildPlaceResponse(legal.OrderBy(zone => IsZoneLegal(zone, state.MarkedZones)).ThenBy(FillPriority).Take(count), state.Setup)
        : null;

    /// <summary>
    /// Answers a prompt that the table cannot show with the first zones of the mask, also those without a selector, filled up with "nowhere".
    /// </summary>
    public static byte[] BuildDefaultResponse(int mask, int count, DuelSetup setup)
    {
        var zones =
            from bit in Enumerable.Range(0, 2 * SideBits)
            where (mask >> bit & 1) != 0
            select new GPS(bit / SideBits, bit % SideBits < SpellRowBit ? CardLocation.MonsterZone : CardLocation.SpellZone, bit % SpellRowBit);
        return BuildPlaceResponse(zones.Concat(Enumerable.Repeat(default(GPS), count)).Take(count), setup);
    }

    public static byte[] BuildPlaceResponse(IEnumerable<GPS> zones, DuelSetup setup)
    {
        var answer = new MessageWriter();
        new PlacesAnswer([.. zones.Select(zone => new ShortPlace(setup.LocalPlayer(zone.controller), zone.location, zone.sequence))]).Write(ref answer);
        return answer.Written.ToArray();
    }
}
