using BenchmarkDotNet.Attributes;
using Corvane3.Duel;

namespace Corvane3.Bench;

/// <summary>Each frame at 1280x720 while the scenes of a duel play one after another. Wanted in software: none above 25 ms.</summary>
[Config(typeof(DuelFrameBenchmarks.EveryFrame))]
public class SceneFrameBenchmarks
{
    private static readonly string[] Acts =
        ["fusion:3", "synchro:2", "xyz:2", "link:2", "ritual:2", "chain:4", "effect:53129443", "attack:89631139", "win:16"];

    private BenchDuel duel = null!;
    private int next;

    [GlobalSetup]
    public void Open()
    {
        duel = new BenchDuel();
        duel.Show([]);
        duel.Until(() => duel.Game.kelcore.Session.Stage.loaded);
    }

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    [IterationSetup]
    public void StartNextSceneWhenIdle()
    {
        var core = duel.Game.kelcore;
        if (!core.Session.IsIdle) return;
        var script = new ShowScript(Acts[next++ % Acts.Length]);
        script.Setup.ForEach(core.AddPackage);
        while (!core.Session.IsIdle) duel.Step(0.25);
        script.Scene.ForEach(core.AddPackage);
    }

    [Benchmark]
    public void Frame() => duel.Step();
}
