using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using Corvane3.Engine;
using Perfolizer.Horology;
using Perfolizer.Mathematics.OutlierDetection;

namespace Corvane3.Bench;

/// <summary>Each frame of a real duel at 1280x720, from input to picture. Wanted in software: a median of 4 ms, 10 ms at the 99th percentile.</summary>
[Config(typeof(EveryFrame))]
public class DuelFrameBenchmarks
{
    private BenchDuel duel = null!;

    /// <summary>The deck of the near side. That from the library summons with scenes.</summary>
    [Params(null, "Nine Fathoms")]
    public string? Deck { get; set; }

    [GlobalSetup]
    public void Open()
    {
        ProcessMemory.KeepSmall(); // as the game does
        duel = new BenchDuel(Deck);
        duel.Show();
        duel.Until(() => duel.Game.kelcore.Session.State.turns > 0);
    }

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    [Benchmark]
    public void Frame() => duel.Step();

    /// <summary>Runs forty seconds of the duel. No slow frame is dropped as an outlier, since those are what is measured.</summary>
    internal class EveryFrame : ManualConfig
    {
        public EveryFrame() : this(frames: 2400, Chronometer.BestClock)
        {
        }

        protected EveryFrame(int frames, IClock clock)
        {
            AddJob(Job.Default.WithStrategy(RunStrategy.Monitoring).WithGcForce(false).WithClock(clock)
                .WithWarmupCount(0).WithIterationCount(frames).WithInvocationCount(1).WithUnrollFactor(1).WithOutlierMode(OutlierMode.DontRemove));
            AddColumn(StatisticColumn.Median, StatisticColumn.P95, new PercentileColumn(99), StatisticColumn.Max);
        }
    }
}
