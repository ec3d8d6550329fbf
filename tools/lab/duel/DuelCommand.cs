using System.Diagnostics;

namespace Corvane3.Tools.Lab;

/// <summary>Lets AI play against AI in rooms of the duel server.</summary>
public sealed class DuelCommand : ILabCommand
{
    public string Name => "duel";

    public string Help =>
        $"[--a AI] [--b AI] [--count N] [--seed S] [--threads N] [--show] [--rows] {LabData.Option}  plays AI against AI, such as Lucky, "
        + "Lucky:AI_Burn (with another deck) or \"Good Boots\" (a player's deck); --show tells one duel in words, --rows what the action tables did";

    public int Run(LabArguments arguments)
    {
        var (seed, count) = (arguments.Number("seed", 1), arguments.Number("count", 1));
        if (count < 1) throw new LabUsageException("--count takes 1 or more");

        using var data = LabData.Open(arguments);
        LabData.LoadOpponents();
        using var table = new DuelTable([Contestant.Parse(arguments.Option("a") ?? "Test"), Contestant.Parse(arguments.Option("b") ?? "Lucky")]);
        if (arguments.Has("show"))
        {
            Console.WriteLine(table.Tell(seed));
            return table.Tally.IsClean ? 0 : 1;
        }
        var watch = Stopwatch.StartNew();
        Parallel.For(0, count, arguments.Threads(), i => table.Play(seed + i));
        if (arguments.Has("rows"))
            foreach (var rows in table.Tally.Rows) Console.WriteLine(rows);
        Console.WriteLine(table.Tally.Summary(watch.Elapsed));
        return table.Tally.IsClean ? 0 : 1;
    }
}
