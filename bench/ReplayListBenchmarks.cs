using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Kestrel.Screens;

namespace Corvane3.Bench;

/// <summary>Measures listing 1,000 replays and building the visible rows; the files are read afterwards on the thread pool. Wanted: at most 0.3 s.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 1, iterationCount: 5)]
[MaxColumn]
public class ReplayListBenchmarks
{
    private BenchGame game = null!;
    private int round;

    [GlobalSetup]
    public void Start()
    {
        game = new BenchGame();
        Nav.ToReplays();
        game.Loop.Await(game.Loop.Until(game.Program.replay.NeedResponseInput));
    }

    /// <summary>Files of a new length, so that no summary is cached.</summary>
    [IterationSetup]
    public void WriteFiles()
    {
        var record = new byte[++round];
        for (var i = 0; i < 1000; i++) File.WriteAllBytes(DataFolder.Current.PathOf($"Replay/Duel {i}.zrp3d"), record);
    }

    [Benchmark]
    public void ListThousand()
    {
        game.Program.replay.GetUI<ReplayScreenUI>()!.Print();
        game.Loop.Step();
    }

    [GlobalCleanup]
    public void Quit() => game.Dispose();
}
