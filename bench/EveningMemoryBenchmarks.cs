using BenchmarkDotNet.Attributes;
using Corvane3.Engine;

namespace Corvane3.Bench;

/// <summary>
/// Every screen of the game and then a recorded duel, several times in one window. Wanted: the memory that is printed after the last
/// round is that after the second.
/// </summary>
[WarmupCount(0), IterationCount(Rounds), RunOncePerIteration, MedianColumn]
public class EveningMemoryBenchmarks
{
    private const int Rounds = 3, FramesOnScreen = 60;
    private const double DuelFrameSeconds = 0.25, Megabyte = 1 << 20;

    private BenchDuel duel = null!;

    [GlobalSetup]
    public void Open()
    {
        ProcessMemory.KeepSmall(); // as the game does
        duel = new BenchDuel();
        duel.AddSound();
        Report("the start");
    }

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    [Benchmark]
    public void Evening()
    {
        foreach (var screen in ScreenVisits.Screens)
        {
            duel.GoTo(screen);
            Stay();
            duel.GoToMenu();
            Report(screen);
        }
        duel.Show();
        duel.Until(() => duel.Game.kelcore.Session.Stage.loaded);
        while (!duel.Hud.Result.Node.Active) duel.Step(DuelFrameSeconds);
        Report("a duel, still at the table");
        duel.Leave();
        duel.GoToMenu();
        Stay();
        Report("the duel");
    }

    private void Stay()
    {
        for (var frame = 0; frame < FramesOnScreen; frame++)
        {
            Thread.Sleep(5); // workers load pictures
            duel.Step();
        }
    }

    private static void Report(string place) =>
        Console.WriteLine($"After {place}: {GC.GetTotalMemory(false) / Megabyte:0} MB managed, {Environment.WorkingSet / Megabyte:0} MB in all");
}
