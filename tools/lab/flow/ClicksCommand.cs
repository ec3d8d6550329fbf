using System.Diagnostics;
using System.Numerics;

namespace Corvane3.Tools.Lab;

/// <summary>Plays duels by clicks, with one player deck after another, going first and second.</summary>
public sealed class ClicksCommand : ILabCommand
{
    public string Name => "clicks";

    public string Help =>
        "[--count N] [--seed S] [--threads N] [--lp N] [--size 1280x720] [--language zh-CN] [--out FOLDER] [--window]  plays duels by clicks "
        + "with every player deck; the seed decides decks, first turn and settings; --out takes a picture of each situation";

    public int Run(LabArguments arguments)
    {
        var (first, count, failed) = (arguments.Number("seed", 1), arguments.Number("count", 1), 0);
        var decks = PlayerDecks();
        Vector2? window = arguments.Has("window") ? LabSizes.Read(arguments.Option("size") ?? "1280x720") : null;
        var threads = window is null ? arguments.Threads(2) : new ParallelOptions { MaxDegreeOfParallelism = 1 };
        var output = Console.Out;
        LabData.Quietly(() => Parallel.For(first, first + count, threads, seed =>
        {
            var (watch, start) = (Stopwatch.StartNew(), StartLine(seed, decks, arguments));
            try
            {
                Flow.Play($"seed {seed}", [start, $"play {seed}{(arguments.Has("out") ? " shots" : "")}"], arguments.Option("out") ?? "", window);
                output.WriteLine($"fine in {watch.Elapsed.TotalSeconds:0} s: {start}");
            }
            catch (FlowException problem)
            {
                Interlocked.Increment(ref failed);
                output.WriteLine($"FAILED {start}\n  {problem.Message}");
            }
        }));
        Console.WriteLine($"{count - failed} of {count} duels reached their result.");
        return failed == 0 ? 0 : 1;
    }

    private static string[] PlayerDecks()
    {
        var root = Engine.Content.PathOf("data/Deck");
        var names = Directory.GetFiles(root, "*.deck", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'));
        return [.. names.Where(name => !name.StartsWith("Opponents/", StringComparison.Ordinal)).Select(name => Path.ChangeExtension(name, null)).Order()];
    }

    /// <summary>Two seeds in a row play one deck first and second. Some place by hand, and some are asked at every chance to chain.</summary>
    private static string StartLine(int seed, string[] decks, LabArguments arguments) =>
        $"start duel {arguments.Option("size") ?? "1280x720"} \"deck={decks[seed / 2 % decks.Length]}\" \"against={decks[seed * 7 / 3 % decks.Length]}\" "
        + $"seed={seed} first={seed % 2} lp={arguments.Number("lp", 8000)} AutoPlace={(seed % 3 == 0 ? 0 : 1)} Timing={(seed % 5 == 0 ? 1 : 0)} "
        + $"language={arguments.Option("language") ?? "en-US"}";
}
