using BenchmarkDotNet.Attributes;
using Corvane3.Engine;
using Item = Corvane3.Items.ItemType;

namespace Corvane3.Bench;

/// <summary>
/// The start of one duel after the other, each with other looks on both sides. Wanted: the memory that is printed after the last is that after
/// the tenth, when all looks have been seen, and from there on duels start faster.
/// </summary>
[WarmupCount(0), IterationCount(Duels), RunOncePerIteration, MedianColumn]
public class LooksMemoryBenchmarks
{
    private const int Duels = 35, ReportEvery = 5, FramesAtTable = 30;
    private const double Megabyte = 1 << 20;

    private static readonly (string Setting, Item Kind)[] Looks =
        [("Field", Item.Mat), ("Grave", Item.Grave), ("Stand", Item.Stand), ("Mate", Item.Mate), ("Protector", Item.Protector)];

    private BenchDuel duel = null!;
    private int played;

    [GlobalSetup]
    public void Open()
    {
        ProcessMemory.KeepSmall(); // as the game does
        duel = new BenchDuel();
    }

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    [IterationSetup]
    public void Dress()
    {
        foreach (var (setting, kind) in Looks)
        {
            var items = duel.Game.items.ListOf(kind).Where(item => !item.notReady).ToList();
            for (var side = 0; side < 2; side++) Config.Set($"Replay{setting}{side}", $"{items[(played * 2 + side) % items.Count].id}");
        }
    }

    [IterationCleanup]
    public void Leave()
    {
        for (var frame = 0; frame < FramesAtTable; frame++) duel.Step();
        duel.Leave();
        if (++played % ReportEvery != 0) return;
        duel.GoToMenu();
        ProcessMemory.Release();
        Console.WriteLine($"After {played} duels: {GC.GetTotalMemory(false) / Megabyte:0} MB managed, {Environment.WorkingSet / Megabyte:0} MB in all");
    }

    [Benchmark]
    public void Start()
    {
        duel.Show();
        duel.Until(() => duel.Game.kelcore.Session.Stage.loaded);
    }
}
