using System.Text.RegularExpressions;

namespace Corvane3.Tools.Lab.Folders;

/// <summary>The table in a floor's README that says which others each folder uses: only those below it, so the first row has the one that knows most.</summary>
public sealed partial class FolderPlan
{
    private readonly List<(string Folder, IEnumerable<string> Used)> rows;

    private FolderPlan(string text) =>
        rows = [.. Row().Matches(text).Select(row => (row.Groups["folder"].Value, Name().Matches(row.Groups["used"].Value).Select(name => name.Value)))];

    /// <summary>Null where the README has no such table.</summary>
    public static FolderPlan? Of(string floor)
    {
        var path = Path.Combine(Places.Root, floor, "README.md");
        return File.Exists(path) && File.ReadAllText(path).Split("| uses |\n") is [_, var table, ..] ? new(table.Split("\n\n")[0]) : null;
    }

    /// <summary>Where the source and the table differ, and where a row names a folder above it.</summary>
    public IEnumerable<string> Problems(IReadOnlyCollection<FolderUse> uses)
    {
        var arrows = new HashSet<(string, string)>();
        foreach (var (index, (folder, used)) in rows.Index())
        {
            var upward = used.Except(rows.Skip(index + 1).Select(row => row.Folder));
            foreach (var name in upward) yield return $"{folder} uses {name}, which is not below it in the table";
            arrows.UnionWith(used.Select(name => (folder, name)));
        }
        var missing = uses.Where(use => !arrows.Contains((use.From, use.To))).DistinctBy(use => (use.From, use.To, use.Name));
        foreach (var use in missing) yield return $"{use}, which is not in the table";
        foreach (var (from, to) in arrows.Except(uses.Select(use => (use.From, use.To)))) yield return $"{from} no longer uses {to}, which is in the table";
    }

    [GeneratedRegex(@"^\| `(?<folder>\w+)/` \|.*\|(?<used>[^|]*)\|$", RegexOptions.Multiline)]
    private static partial Regex Row();

    [GeneratedRegex(@"(?<=`)\w+(?=`)")]
    private static partial Regex Name();
}
