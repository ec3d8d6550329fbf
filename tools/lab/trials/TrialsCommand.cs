/*
 * Runs all trials on the named cards, or on all that can be dealt, and prints the faults. Cards
 * are tried in parallel on one shared Trials object, and the faults gather in a concurrent bag
 * until all are done. The exit code is 0 without faults and 1 with any.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Tries each card on the same boards, and names what cannot be right whatever its text says.</summary>
public sealed class TrialsCommand : ILabCommand
{
    public string Name => "trials";

    public string Help =>
        "[CARD...] [--count N] [--threads N] [--show]  lays each card, or those named, on the same few boards and names what cannot be right; "
        + "--count is the number of duels on each board, --show tells one for each fault";

    public int Run(LabArguments arguments)
    {
        var cards = new TrialCards(new WrittenCards(Places.Content));
        var tested = arguments.Words.Count == 0 ? cards.All : [.. arguments.Words.Select(CodeOf)];
        var trials = new Trials(cards, arguments.Number("count", 4));
        var watch = Stopwatch.StartNew();
        var faults = new ConcurrentBag<(string Card, Fault Fault)>();
        Parallel.ForEach(tested, arguments.Threads(), card =>
        {
            foreach (var fault in trials.FaultsOf(card)) faults.Add((cards.NameOf(card), fault));
        });
        // The threads finish in no fixed order, so sorting keeps the output comparable between
        // runs.
        foreach (var (card, fault) in faults.OrderBy(found => found.Card, StringComparer.Ordinal).ThenBy(found => found.Fault.Text, StringComparer.Ordinal))
        {
            Console.WriteLine($"{card}: {fault.Text}");
            // The account is a function, called only when it is to be shown.
            if (arguments.Has("show") && fault.Account is { } account) Console.WriteLine($"    {string.Join("\n    ", account().Lines())}");
        }
        Console.WriteLine($"{tested.Length} cards, {faults.Count} faults, in {watch.Elapsed.TotalSeconds:0.0} s");
        return faults.IsEmpty ? 0 : 1;

        // Turns an unknown name into a usage error, and refuses tokens, which TrialCards leaves
        // out of its families and kinds.
        int CodeOf(string card)
        {
            try
            {
                var code = cards.CodeOf(card);
                return cards[code].Is(CardType.Token) ? throw new LabUsageException($"\"{card}\" is a token, which lies in no deck") : code;
            }
            catch (FormatException problem) { throw new LabUsageException(problem.Message); }
        }
    }
}
