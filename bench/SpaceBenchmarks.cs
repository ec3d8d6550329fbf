using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>What a full table costs a frame at 1280x720, from input to picture. Wanted with drawing in software: 16 ms.</summary>
[WarmupCount(3), IterationCount(20), MinColumn, MedianColumn]
public class SpaceBenchmarks
{
    private BenchWindow window = null!;
    private FullTable table = null!;
    private int frame;

    [GlobalSetup]
    public void Open()
    {
        window = new BenchWindow(FrameLoop.CreateManual());
        table = new FullTable(window.Tree);
        for (var i = 0; i < 90; i++) window.Loop.Step(1 / 60.0);
    }

    [GlobalCleanup]
    public void Close() => window.Dispose();

    [Benchmark]
    public void Duel()
    {
        table.Play(frame++);
        Show();
    }

    [Benchmark]
    public void CameraShakes()
    {
        table.Shake(frame++);
        Show();
    }

    /// <summary>Draws a table on which everything moves, so that nothing can be kept from the frame before.</summary>
    [Benchmark]
    public void AllMoves()
    {
        table.MoveAll(frame++);
        Show();
    }

    private void Show()
    {
        window.Loop.Step(1 / 60.0);
        window.Finish();
    }
}
