namespace Corvane3.Tools.Lab;

/// <summary>Measures how long a player waits for the opponent's first turn.</summary>
public sealed class PaceCommand : ILabCommand
{
    private const int DefaultCount = 3;

    public string Name => "pace";

    public string Help => "EXECUTOR... [--count N] [--seed S]  how long the first turn of an AI player takes on the table, at normal speed";

    public int Run(LabArguments arguments)
    {
        arguments.Word(0);
        var first = arguments.Number("seed", 1);
        foreach (var executor in arguments.Words)
            for (var seed = first; seed < first + arguments.Number("count", DefaultCount); seed++)
                Console.WriteLine($"{executor} {seed}: {Flow.TimeFirstTurn($"start duel ai={executor} seed={seed} first=1")}");
        return 0;
    }
}
