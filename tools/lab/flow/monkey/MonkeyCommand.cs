namespace Corvane3.Tools.Lab;

/// <summary>Lets a <see cref="Monkey"/> loose on a new installation, and watches the memory.</summary>
public sealed class MonkeyCommand : ILabCommand
{
    private const int Megabyte = 1 << 20;

    /// <summary>How much higher the last quarter of a run may be than the quarter before it. Caches fill in the first half.</summary>
    private const double MaxGrowth = 1.15;

    /// <summary>A shorter run is over before the caches are full.</summary>
    private const int StepsToJudgeMemory = 50_000;

    public string Name => "monkey";

    public string Help => "[--steps N] [--seed S] [--platform] [--mobile] [--out FOLDER]  uses the whole game at random; fails on a logged error, a screen "
        + "without a way out, a damaged file or growing memory";

    public int Run(LabArguments arguments)
    {
        Engine.ProcessMemory.KeepSmall(); // as the game does
        var (count, seed, output) = (arguments.Number("steps", 5000), arguments.Number("seed", 1), Console.Out);
        var start = $"start {(arguments.Has("platform") ? "platform" : "game")}{(arguments.Has("mobile") ? " mobile" : "")} seed={seed}";
        List<(long Managed, long Process)> samples = [];
        try
        {
            LabData.Quietly(() => Flow.PlayMonkey(start, count, seed, arguments.Option("out") ?? "build/pictures", Sample));
        }
        catch (FlowException problem)
        {
            output.WriteLine($"FAILED {problem.Message}");
            return 1;
        }
        var isLevel = count < StepsToJudgeMemory || IsLevel(samples.ConvertAll(at => at.Managed)) && IsLevel(samples.ConvertAll(at => at.Process));
        output.WriteLine(isLevel ? $"{count} steps passed." : "FAILED: the memory grows.");
        return isLevel ? 0 : 1;

        void Sample(Monkey monkey)
        {
            samples.Add((GC.GetTotalMemory(forceFullCollection: true) / Megabyte, Environment.WorkingSet / Megabyte));
            var (managed, process) = samples[^1];
            output.WriteLine($"step {monkey.Steps}: {managed} MB managed, {process} MB in all, {Monkey.HeldPictures} card pictures held");
            if (monkey.Steps < count) return;
            foreach (var (view, steps) in monkey.Visits) output.WriteLine($"{steps,8} {view}");
        }
    }

    private static bool IsLevel(List<long> samples)
    {
        var quarter = samples.Count / 4;
        return samples[^quarter..].Average() <= MaxGrowth * samples[^(2 * quarter)..^quarter].Average();
    }
}
