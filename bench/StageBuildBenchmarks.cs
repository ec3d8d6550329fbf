using BenchmarkDotNet.Attributes;

namespace Corvane3.Bench;

/// <summary>
/// Measures the time from showing the duel screen until its first message may run. Wanted: at most 1 s beyond the two curtain waits of 0.4 s.
/// </summary>
[WarmupCount(0), IterationCount(5), RunOncePerIteration, MaxColumn, MedianColumn]
public class StageBuildBenchmarks
{
    private BenchDuel duel = null!;

    [GlobalSetup]
    public void Open() => duel = new BenchDuel();

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    /// <summary>Leaves the duel and collects the garbage, which drops the mats' pictures, so every build paints them.</summary>
    [IterationCleanup]
    public void Leave()
    {
        duel.Leave();
        GC.Collect();
    }

    [Benchmark]
    public void Build()
    {
        duel.Show();
        duel.Until(() => duel.Game.kelcore.Session.Stage.loaded);
    }
}
