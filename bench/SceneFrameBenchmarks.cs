using BenchmarkDotNet.Attributes;
using Corvane3.Duel;

namespace Corvane3.Bench;

/// <summary>
/// Each frame at 1280x720 of the scenes of a duel, and of each weather over the whole table. Wanted in software: none above 25 ms.
/// The clock is the main thread's, so other processes do not count; with LP_NUM_THREADS=0 that includes all of the drawing.
/// </summary>
[Config(typeof(EveryFrameOfThread))]
public class SceneFrameBenchmarks
{
    private static readonly Dictionary<string, string[]> Acts = new()
    {
        ["table"] = ["damage:100"],
        ["summons"] = ["fusion:3", "synchro:2", "xyz:2", "link:2", "ritual:2"],
        ["others"] = ["chain:4", "effect:53129443", "attack:89631139", "win:16"],
        ["water"] = ["field:2084239"],
        ["dark"] = ["field:75952542"],
        ["fire"] = ["field:10000010"],
        ["storm"] = ["field:10000020"],
    };

    private BenchDuel duel = null!;
    private int next;

    public static IEnumerable<string> Shows => Acts.Keys;

    [ParamsSource(nameof(Shows))]
    public string Show { get; set; } = "";

    [GlobalSetup]
    public void Open()
    {
        duel = new BenchDuel();
        Config.Set(ClientOptions.FieldVfx, true);
        duel.Show([]);
        duel.Until(() => duel.Game.kelcore.Session.Stage.loaded);
    }

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    /// <summary>
    /// Starts the next scene once the last has ended. Several scenes take turns; a single one plays once, and the table that it leaves is measured.
    /// </summary>
    [IterationSetup]
    public void StartNextSceneWhenIdle()
    {
        var (core, acts) = (duel.Game.kelcore, Acts[Show]);
        if (!core.Session.IsIdle || (acts.Length == 1 && next > 0)) return;
        var script = new ShowScript(acts[next++ % acts.Length]);
        script.Setup.ForEach(core.AddPackage);
        while (!core.Session.IsIdle) duel.Step(0.25);
        script.Scene.ForEach(core.AddPackage);
    }

    [Benchmark]
    public void Frame() => duel.Step();

    private sealed class EveryFrameOfThread() : DuelFrameBenchmarks.EveryFrame(frames: 900, new ThreadClock());
}
