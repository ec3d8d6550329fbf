/*
 * Finds a puzzle's file, runs it through Puzzle, and returns 1 when the script does not load or a
 * requested solution does not win, otherwise 0.
 */
namespace Corvane3.Tools.Lab;

/// <summary>Loads a puzzle, shows its table, and plays the solution that stands in it.</summary>
public sealed class PuzzleCommand : ILabCommand
{
    public string Name => "puzzle";

    public string Help => $"FILE [--play] {LabData.Option}  shows a puzzle, a file of the data's Puzzle folder or any other; --play plays its solution";

    public int Run(LabArguments arguments)
    {
        // Opened before DataFolder.Current is read, and disposed after the puzzle that uses it.
        using var data = LabData.Open(arguments);
        using var puzzle = new Puzzle(FileOf(arguments.Word(0)), DataFolder.Current, Console.Out);
        if (!puzzle.Load()) return 1;
        puzzle.Show();
        return !arguments.Has("play") || puzzle.PlaySolution() ? 0 : 1;
    }

    private static string FileOf(string name)
    {
        // The first existing file wins, so a path that is valid as given goes before the data
        // folder.
        string[] places = [name, DataFolder.Current.PathOf(name), DataFolder.Current.PathOf($"Puzzle/{name}"), DataFolder.Current.PathOf($"Puzzle/{name}.lua")];
        return Array.Find(places, File.Exists) ?? throw new LabUsageException($"there is no puzzle {name}");
    }
}
