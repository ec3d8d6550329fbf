using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Corvane3.Bench;

/// <summary>Measures the time from the main menu to the first drawn frame of a screen's transition, on the first visit. Wanted: at most 0.3 s.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 1, iterationCount: 1)]
public class TransitionBenchmarks
{
    private BenchDuel window = null!;

    public static IEnumerable<string> Screens => ScreenVisits.Screens;

    [ParamsSource(nameof(Screens))]
    public string Screen { get; set; } = "";

    [GlobalSetup]
    public void Start() => window = new BenchDuel();

    [GlobalCleanup]
    public void Close() => window.Dispose();

    [IterationSetup]
    public void GoToMenu() => window.GoToMenu();

    [Benchmark]
    public void Open() => window.GoTo(Screen);
}
