/*
 * Runs a range of seeds in parallel through one shared Storm, which makes a duel of each. Threads
 * share only the failure count and the digest, both changed by interlocked operations, and print
 * their results as they finish. The totals are read after the loop has ended, and the exit code is
 * 0 only if no duel failed.
 */
using System.Diagnostics;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Plays duels with random decks and random answers, and reports every one in which something goes wrong.</summary>
public sealed class StormCommand : ILabCommand
{
    private const int MaxAccounts = 10;

    public string Name => "storm";

    public string Help =>
        "[FILE...] [--count N] [--seed S] [--threads N] [--show]  plays random duels with the cards of .deck or cards files (default: all cards "
        + "and each family in turn) and checks every step; --show prints the whole account of one duel. "
        + "The digest at the end changes if any duel goes differently";

    public int Run(LabArguments arguments)
    {
        var cards = new WrittenCards(Places.Content);
        // Showing a duel limits the run to the first seed, whatever count is given.
        var (first, count) = (arguments.Number("seed", 1), arguments.Has("show") ? 1 : arguments.Number("count", 200));
        using var storm = new Storm(cards, arguments.Words.Count == 0 ? StormPool.Standard(cards) : [.. arguments.Words.Select(file => PoolOf(cards, file))]);

        var watch = Stopwatch.StartNew();
        var (failures, digest) = (0, 0ul);
        // The upper bound is exclusive: seed 1 and count 200 play seeds 1 to 200.
        Parallel.For(first, first + count, arguments.Threads(1), seed =>
        {
            var result = storm.Play(seed);
            // A sum that wraps around is the same in any order, so the digest does not depend on
            // which thread finishes first.
            Interlocked.Add(ref digest, result.Account.Digest);
            // Increment gives each failure its own number, and 0 marks a duel that passed.
            var number = result.Fault is null ? 0 : Interlocked.Increment(ref failures);
            if (arguments.Has("show")) Console.WriteLine(result.Describe(int.MaxValue));
            else if (number > 0) Console.WriteLine(result.Describe(number <= MaxAccounts ? StormResult.ShortAccount : 0));
        });
        Console.WriteLine($"{count - failures} duels passed, {failures} failed, in {watch.Elapsed.TotalSeconds:0.0} s, digest {digest:X16}");
        if (failures > 0) Console.WriteLine("To see one again, name the same files and add --seed S --show.");
        return failures == 0 ? 0 : 1;
    }

    private static StormPool PoolOf(WrittenCards cards, string file)
    {
        LabUsageException.ThrowIfNoFile(file);
        // A file that cannot be used becomes a usage error that names it.
        try { return StormPool.OfFile(cards, file); }
        catch (FormatException problem) { throw new LabUsageException($"{file}: {problem.Message}"); }
    }
}
