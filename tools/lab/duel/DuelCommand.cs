using System.Diagnostics;
using Auton.Game.AI;

namespace Corvane3.Tools.Lab;

/// <summary>Lets AI play against AI in rooms of the duel server.</summary>
public sealed class DuelCommand : ILabCommand
{
    public string Name => "duel";

    public string Help =>
        $"[--a DECK] [--b DECK] [--count N] [--seed S] [--threads N] [--show] {LabData.Option}  plays AI against AI; --show tells one duel in words";

    public int Run(LabArguments arguments)
    {
        string[] decks = [DeckOf(arguments, "a", "Test"), DeckOf(arguments, "b", "Lucky")];
        var seed = arguments.Number("seed", 1);
        var threads = new ParallelOptions { MaxDegreeOfParallelism = arguments.Number("threads", Environment.ProcessorCount) };

        using var data = LabData.Open(arguments);
        LabData.Quietly(() => Auton.Program.InitDatas("cards.cdb"));
        using var table = new DuelTable(decks);
        if (arguments.Has("show"))
        {
            Console.WriteLine(table.Tell(seed));
            return 0;
        }
        var watch = Stopwatch.StartNew();
        Parallel.For(0, arguments.Number("count", 1), threads, i => table.Play(seed + i));
        Console.WriteLine(table.Tally.Summary(watch.Elapsed));
        return table.Tally.IsClean ? 0 : 1;
    }

    private static string DeckOf(LabArguments arguments, string option, string otherwise)
    {
        var deck = arguments.Option(option) ?? otherwise;
        return DecksManager.Names.Contains(deck)
            ? deck
            : throw new LabUsageException($"no AI plays \"{deck}\"; there are {string.Join(", ", DecksManager.Names.Order())}");
    }
}
