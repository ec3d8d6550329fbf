namespace Corvane3.Puzzles;

/// <summary>What the lists show of a puzzle script, and its marks in the configuration.</summary>
/// <param name="name">The file's name without its extension.</param>
/// <param name="firstCard">The code of the first card that the script adds; null if that is no number.</param>
public sealed record Puzzle(PuzzleGroup group, string name, int? firstCard, IReadOnlyList<string> description, IReadOnlyList<string> solution)
{
    private const string AddCard = "Debug.AddCard(";

    /// <summary>The puzzle's file in the data folder, without the extension.</summary>
    public string Path => PuzzleCatalog.Folder + group.pathPrefix + name;

    public string Title => group.TitleOf(name);

    public bool IsNew => !Config.Get(Entered(Path));

    public bool IsCleared => Config.Get(Cleared(Path));

    /// <summary>Whether the puzzle of that path was ever started.</summary>
    public static Option<bool> Entered(string path) => new(path + "_Enter", false);

    public static Option<bool> Cleared(string path) => new(path + "_Clear", false);

    /// <summary>The description is the block "--[[message" up to the first "]]"; the solution runs from "Solution:" to the last later one.</summary>
    public static Puzzle Parse(PuzzleGroup group, string name, string script)
    {
        var lines = script.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var (messageEnd, solutionEnd) = (Array.FindIndex(lines, Starts("]]")), Array.FindLastIndex(lines, Starts("]]")));
        var (message, solution) = (Array.FindLastIndex(lines, Starts("--[[message")), Array.FindLastIndex(lines, Starts("Solution:")));
        var card = Array.FindAll(lines, Starts(AddCard)).Select(line => line[AddCard.Length..].Split(',')[0].Trim()).FirstOrDefault(code => code != "0");
        return new Puzzle(group, name, int.TryParse(card, out var number) ? number : null,
            message >= 0 && message < messageEnd ? lines[(message + 1)..messageEnd] : [],
            solution >= 0 && solution < solutionEnd && solutionEnd > messageEnd ? lines[solution..solutionEnd] : []);

        static Predicate<string> Starts(string text) => line => line.StartsWith(text, StringComparison.Ordinal);
    }
}
