using System.Diagnostics;

namespace Corvane3.Tools.Lab;

/// <summary>Lays out random sandbox boards and plays them to their end with random answers and edits.</summary>
public sealed class BoardsCommand : ILabCommand
{
    public string Name => "boards";

    public string Help => $"[--count N] [--seed S] {LabData.Option}  checks that random sandbox boards load as saved, and plays them out with random edits";

    public int Run(LabArguments arguments)
    {
        var (first, count) = (arguments.Number("seed", 1), arguments.Number("count", 1000));
        using var copy = new FlowData(); // boards and their scripts are written into the data folder
        CopyFiles(LabData.FolderOf(arguments), DataFolder.Current.Root);
        LabData.Load(Language.English);
        Console.SetError(TextWriter.Null); // most random edits are refused, each with a warning
        var watch = Stopwatch.StartNew();
        var (failures, edits) = (0, 0);
        foreach (var seed in Enumerable.Range(first, count))
        {
            using var board = new RandomBoard(seed);
            string? fault = null;
            LabData.Quietly(() => fault = board.Play());
            edits += board.Edits;
            if (fault is null) continue;
            failures++;
            Console.WriteLine($"seed {seed}: {fault}");
        }
        Console.WriteLine($"{count - failures} boards passed, {failures} failed, with {edits} edits, in {watch.Elapsed.TotalSeconds:0.0} s");
        return failures == 0 ? 0 : 1;
    }

    private static void CopyFiles(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
            SafeFile.WriteBytes(Path.Combine(to, Path.GetRelativePath(from, file)), File.ReadAllBytes(file));
    }
}
