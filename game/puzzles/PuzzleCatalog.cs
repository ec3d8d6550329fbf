using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Rules;
using Kestrel.Sandbox;

namespace Corvane3.Puzzles;

/// <summary>Finds the puzzles of the data folder. Every call reads the files again; one that cannot be read is skipped.</summary>
public static class PuzzleCatalog
{
    public const string Folder = "Puzzle/", Extension = ".lua";

    /// <summary>The sandbox writes its boards under such names.</summary>
    private const string SandboxPrefix = "_kstr-sandbox-";

    /// <summary>Files in the root whose names begin with "card effects" or "victory effects" are no puzzles.</summary>
    private static readonly string[] IgnoredInRoot = ["卡片特效", "胜利特效"];

    /// <summary>The root, then its subfolders by name. The sandbox's boards have nothing to solve.</summary>
    public static List<PuzzleGroup> GetGroups() =>
    [
        PuzzleGroup.Root,
        .. Names(Folder, Directory.GetDirectories).Select(name => new PuzzleGroup(name + "/"))
            .Where(group => Folder + group.pathPrefix != SandboxScenario.ScenarioDirectory),
    ];

    /// <summary>The group's puzzles, ordered by file name.</summary>
    public static List<Puzzle> GetPuzzles(PuzzleGroup group) =>
    [
        .. Names(Folder + group.pathPrefix, folder => Directory.GetFiles(folder, "*" + Extension))
            .Where(file => !file.StartsWith(SandboxPrefix, StringComparison.Ordinal))
            .Where(file => group != PuzzleGroup.Root || !IgnoredInRoot.Any(prefix => file.StartsWith(prefix, StringComparison.Ordinal)))
            .Select(file => Read(group, file[..^Extension.Length])).OfType<Puzzle>(),
    ];

    /// <summary>Tells the author of the group's files that would be puzzles if their names had no hidden ending.</summary>
    public static List<string> GetProblems(PuzzleGroup group) =>
    [
        .. Names(Folder + group.pathPrefix, folder => Directory.GetFiles(folder, "*" + Extension + DataPath.HiddenEnding))
            .Select(DataPath.HiddenEndingMistake),
    ];

    /// <summary>Puzzles that were never started come first, then unsolved ones, then any.</summary>
    public static List<Puzzle> GetRecommendPuzzles(IEnumerable<Puzzle> all, int count) =>
        [.. all.OrderBy(puzzle => puzzle.IsNew ? 0 : puzzle.IsCleared ? 2 : 1).Take(count)];

    /// <summary>The player has not solved a lesson yet.</summary>
    public static bool IsNewcomer => !GetPuzzles(PuzzleGroup.Root).Exists(lesson => lesson.IsCleared);

    /// <summary>How many lessons are solved, and of how many.</summary>
    public static (int Solved, int Count) LessonProgress
    {
        get
        {
            var lessons = GetPuzzles(PuzzleGroup.Root);
            return (lessons.Count(lesson => lesson.IsCleared), lessons.Count);
        }
    }

    /// <summary>The first unsolved puzzle of a list behind this one, or else of the whole list; itself if there is none.</summary>
    public static string NextAfter(string path, IReadOnlyList<Puzzle> list)
    {
        var index = list.ToList().FindIndex(puzzle => puzzle.Path == path);
        return list.Skip(index + 1).Concat(list).FirstOrDefault(puzzle => !puzzle.IsCleared)?.Path ?? path;
    }

    /// <param name="path">The path as in <see cref="Puzzle.Path"/>.</param>
    public static PuzzleGroup GetPuzzleGroupByPath(string path) => path.Split('/') is [_, var folder, _] ? new PuzzleGroup(folder + "/") : PuzzleGroup.Root;

    private static Puzzle? Read(PuzzleGroup group, string name)
    {
        var path = Folder + group.pathPrefix + name + Extension;
        try
        {
            // Nobody could play a longer one, but each line of its description would be looked up in the table of translations.
            return Puzzle.Parse(group, name, DataFile.ReadText(DataFolder.Current.PathOf(path), IScriptSource.MaxLength));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The puzzle {path} cannot be read: {failure.Message}");
            return null;
        }
    }

    private static IEnumerable<string> Names(string folder, Func<string, string[]> list)
    {
        try
        {
            var onDisk = Directory.CreateDirectory(DataFolder.Current.PathOf(folder)).FullName;
            return list(onDisk).Select(path => Path.GetFileName(path)).Order(StringComparer.OrdinalIgnoreCase);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{folder} cannot be listed: {failure.Message}");
            return [];
        }
    }
}
