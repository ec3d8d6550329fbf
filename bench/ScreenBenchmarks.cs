using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>What a crowded screen costs a frame, from input to picture. Wanted with drawing in software: 4 ms idle, 12 ms while a list scrolls.</summary>
[InProcess, WarmupCount(3), IterationCount(10)]
public class ScreenBenchmarks
{
    private readonly FrameLoop loop = new();
    private SceneTree tree = null!;
    private GameHost host = null!;
    private CrowdedScreen screen = null!;
    private int frame;

    [GlobalSetup]
    public void Open()
    {
        Frame.Main = loop;
        tree = new SceneTree(loop);
        host = new GameHost(tree, "Benchmark", new WindowSettings(WaitsForScreen: false));
        screen = new CrowdedScreen(tree);
        loop.Step();
    }

    [GlobalCleanup]
    public void Close()
    {
        host.Dispose();
        tree.Dispose();
    }

    [Benchmark]
    public void Idle() => loop.Step();

    [Benchmark]
    public void Scrolling()
    {
        screen.Scroll(frame++ % 1000 * 12);
        loop.Step();
        host.Window.Gl.Finish();
    }
}
