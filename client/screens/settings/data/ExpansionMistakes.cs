using Corvane3.Server;

namespace Corvane3.UI;

/// <summary>Tells the authors of expansions what is wrong with them.</summary>
internal static class ExpansionMistakes
{
    /// <param name="only">The names of the files to look at; null for all.</param>
    public static Task<List<ExpansionReport>> FindAsync(IReadOnlyCollection<string>? only = null)
    {
        var folder = DataFolder.Current;
        return Task.Run(() => new ExpansionCheck(folder).Run(only));
    }

    /// <summary>One line for each mistake in these files of the expansion folder.</summary>
    public static async Task<List<string>> FindInAsync(IReadOnlyCollection<string> files) =>
        [.. LinesOf(await FindAsync(files))];

    /// <summary>Warns after files were changed by hand, of the latest one first. The page of the expansions has the whole list.</summary>
    public static async Task WarnAsync()
    {
        var folder = DataFolder.Current;
        var latest = (await FindAsync()).OrderByDescending(report => FileTime.Of(folder.PathOf(Program.PATH_EXPANSIONS + report.File)));
        var lines = LinesOf(latest).ToList();
        if (lines.Count > 0) Notify.Warn(lines.Count == 1 ? lines[0] : $"{lines[0]} (+{lines.Count - 1})");
    }

    private static IEnumerable<string> LinesOf(IEnumerable<ExpansionReport> reports) =>
        reports.SelectMany(report => report.Problems.Select(problem => $"{report.File}: {problem}"));
}
