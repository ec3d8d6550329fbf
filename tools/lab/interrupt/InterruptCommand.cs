using System.Diagnostics;
using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Replays the written duels with something in between: an effect is about to resolve, and a card that it is about leaves or is turned.</summary>
public sealed class InterruptCommand : ILabCommand
{
    public string Name => "interrupt";

    public string Help =>
        "[WORDS...] [--threads N] [--show]  replays the duels of tests/cards/duels, or those with such words in their name or place (\"tidebell.txt:14\"), "
        + "and does one thing more just before a link resolves, monsters fight or a phase begins; names what cannot be right then, --show tells the duel for "
        + "each fault";

    public int Run(LabArguments arguments)
    {
        using var interruptions = new Interruptions(new WrittenCards(Places.Content, "guide/example"));
        var duels = WrittenDuels().Where(duel => arguments.Words.All(word => duel.ToString().Contains(word, StringComparison.OrdinalIgnoreCase))).ToList();
        if (duels.Count == 0) throw new LabUsageException($"no duel is called \"{string.Join(' ', arguments.Words)}\"");
        var watch = Stopwatch.StartNew();
        var count = 0;
        var found = duels.AsParallel().AsOrdered().WithDegreeOfParallelism(arguments.Threads().MaxDegreeOfParallelism)
            .SelectMany(duel => interruptions.FaultsOf(duel).Select(fault => (duel, fault)));
        foreach (var (duel, fault) in found)
        {
            count++;
            Console.WriteLine($"{duel}: {fault.Text}");
            if (arguments.Has("show")) Console.WriteLine($"    {string.Join("\n    ", fault.Account!().Lines())}");
        }
        Console.WriteLine($"{duels.Count} duels, {count} faults, in {watch.Elapsed.TotalSeconds:0.0} s");
        return count == 0 ? 0 : 1;
    }

    internal static IEnumerable<DuelText> WrittenDuels() =>
        Directory.EnumerateFiles(Path.Combine(Places.Root, "tests/cards/duels"), "*.txt").Order().SelectMany(DuelText.ReadAll);
}
