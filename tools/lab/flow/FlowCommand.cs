namespace Corvane3.Tools.Lab;

/// <summary>Plays scenes, and the game itself, by text files.</summary>
public sealed class FlowCommand : ILabCommand
{
    public string Name => "flow";

    public string Help => "FILE... [--out FOLDER]  plays the user as the files say, side by side; pictures go into the folder";

    public int Run(LabArguments arguments)
    {
        var failed = 0;
        if (arguments.Words.Count == 0) throw new LabUsageException("a flow is a text file");
        foreach (var file in arguments.Words) LabUsageException.ThrowIfNoFile(file);
        Parallel.ForEach(arguments.Words, file =>
        {
            try
            {
                Flow.Play(file, arguments.Option("out") ?? "build/pictures");
                Console.WriteLine($"{file}: fine");
            }
            catch (FlowException problem)
            {
                Interlocked.Increment(ref failed);
                Console.Error.WriteLine(problem.Message);
            }
        });
        return failed == 0 ? 0 : 1;
    }
}
