using BenchmarkDotNet.Attributes;

namespace Corvane3.Bench;

/// <summary>A recorded duel, played to its result fifty times in one window. Wanted: the memory that is printed after fifty is that after five.</summary>
[WarmupCount(0), IterationCount(Duels), RunOncePerIteration, MedianColumn]
public class DuelMemoryBenchmarks
{
    private const int Duels = 50, ReportEvery = 5;
    private const double FrameSeconds = 1, Megabyte = 1 << 20;

    private BenchDuel duel = null!;
    private int played;

    [GlobalSetup]
    public void Open() => duel = new BenchDuel();

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    [IterationCleanup]
    public void Leave()
    {
        duel.Leave();
        if (++played % ReportEvery != 0) return;
        var managed = GC.GetTotalMemory(forceFullCollection: true);
        Console.WriteLine($"After {played} duels: {managed / Megabyte:0.0} MB managed, {Environment.WorkingSet / Megabyte:0} MB in all");
    }

    [Benchmark]
    public void Duel()
    {
        duel.Show();
        duel.Until(() => duel.Game.kelcore.Session.Stage.loaded);
        while (!duel.Hud.Result.Node.Active) duel.Step(FrameSeconds);
    }
}
