using System.Text.RegularExpressions;

namespace Corvane3.Tools.Lab.Rooms;

/// <summary>
/// The table in a floor's README that says which rooms each room uses. Its rows begin with the room that knows most: a room uses only those
/// below it. What it uses from above until that has been untangled stands behind the word "still".
/// </summary>
public sealed partial class RoomPlan
{
    private readonly List<(string Room, string Below, string Above)> rows;

    private RoomPlan(string text) =>
        rows = [.. Row().Matches(text).Select(row => (row.Groups["room"].Value, row.Groups["below"].Value, row.Groups["above"].Value))];

    /// <summary>Null where the README has no such table.</summary>
    public static RoomPlan? Of(string floor)
    {
        var path = Path.Combine(Places.Root, floor, "README.md");
        return File.Exists(path) && File.ReadAllText(path).Split("| uses |\n") is [_, var table, ..] ? new(table.Split("\n\n")[0]) : null;
    }

    /// <summary>Where the source and the table differ, and where the table names a room above without "still".</summary>
    public IEnumerable<string> Problems(IReadOnlyCollection<RoomUse> uses)
    {
        var arrows = new HashSet<(string, string)>();
        foreach (var (index, (room, below, above)) in rows.Index())
        {
            var lower = rows.Skip(index + 1).Select(row => row.Room).ToHashSet();
            foreach (var name in NamesIn(below).Where(name => !lower.Contains(name))) yield return $"{room} uses {name}, which is not below it in the table";
            foreach (var name in NamesIn(above).Where(lower.Contains)) yield return $"{room} still uses {name}, but that is below it in the table";
            arrows.UnionWith(NamesIn(below + above).Select(name => (room, name)));
        }
        var missing = uses.Where(use => !arrows.Contains((use.From, use.To))).DistinctBy(use => (use.From, use.To, use.Name));
        foreach (var use in missing) yield return $"{use}, which is not in the table";
        foreach (var (from, to) in arrows.Except(uses.Select(use => (use.From, use.To)))) yield return $"{from} no longer uses {to}, which is in the table";
    }

    private static IEnumerable<string> NamesIn(string cell) => Name().Matches(cell).Select(match => match.Value);

    [GeneratedRegex(@"^\| `(?<room>\w+)/` \|.*\|(?<below>[^|]*?)(still(?<above>[^|]*))?\|$", RegexOptions.Multiline)]
    private static partial Regex Row();

    [GeneratedRegex(@"(?<=`)\w+(?=`)")]
    private static partial Regex Name();
}
