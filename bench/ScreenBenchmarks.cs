using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>What a crowded screen costs a frame, from input to picture. Wanted with drawing in software: 4 ms idle, 12 ms while a list scrolls.</summary>
[WarmupCount(3), IterationCount(10)]
public class ScreenBenchmarks
{
    private BenchWindow window = null!;
    private CrowdedScreen screen = null!;
    private int frame;

    [GlobalSetup]
    public void Open()
    {
        window = new BenchWindow(new FrameLoop());
        screen = new CrowdedScreen(window.Tree);
        window.Loop.Step();
    }

    [GlobalCleanup]
    public void Close() => window.Dispose();

    [Benchmark]
    public void Idle() => window.Loop.Step();

    [Benchmark]
    public void Scrolling()
    {
        screen.Scroll(frame++ % 1000 * 12);
        window.Loop.Step();
        window.Finish();
    }
}
