using System.Diagnostics;

namespace Corvane3.Tools.Lab;

/// <summary>Lets AI play against AI in rooms of the duel server.</summary>
public sealed class DuelCommand : ILabCommand
{
    public string Name => "duel";

    public string Help =>
        $"[--a AI] [--b AI] [--count N] [--seed S] [--threads N] [--show] {LabData.Option}  plays AI against AI, such as Lucky or Lucky:AI_Burn, "
        + $"who takes another deck; --show tells one duel in words";

    public int Run(LabArguments arguments)
    {
        var seed = arguments.Number("seed", 1);
        var threads = new ParallelOptions { MaxDegreeOfParallelism = arguments.Number("threads", Environment.ProcessorCount) };

        using var data = LabData.Open(arguments);
        LabData.Quietly(() => Auton.Program.InitDatas("cards.cdb"));
        using var table = new DuelTable([Contestant.Parse(arguments.Option("a") ?? "Test"), Contestant.Parse(arguments.Option("b") ?? "Lucky")]);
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
}
