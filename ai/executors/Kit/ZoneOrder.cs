namespace Auton.Game.AI.Decks;

/// <summary>Answers zone prompts by a fixed order of preference.</summary>
internal static class ZoneOrder
{
    /// <summary>The flag of the first of these zones that is available; 0 if none is.</summary>
    public static int First(int available, params int[] zones) => zones.Select(zone => 1 << zone).FirstOrDefault(bit => (available & bit) != 0);

    /// <summary>The side's empty monster zones: the extra monster zones first, and the columns below them last.</summary>
    public static int[] ExtraZonesFirst(ClientField side) =>
        [.. Shuffles.BySwaps([5, 6]).Concat(Shuffles.BySwaps([0, 2, 4])).Concat(Shuffles.BySwaps([1, 3])).Where(zone => side.MonsterZone[zone] == null)];

    /// <summary>The zone of the side's first monster with this code; 0 if there is none.</summary>
    public static int ColumnOf(ClientField side, int code) => side.GetMonsters().Find(card => card.Id == code)?.Sequence ?? 0;
}
