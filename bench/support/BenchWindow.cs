using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>A scene in a window, as the game has it, whose frames a benchmark steps.</summary>
internal sealed class BenchWindow : IDisposable
{
    private readonly GameHost host;

    public BenchWindow(FrameLoop loop)
    {
        Frame.Main = Loop = loop;
        Tree = new SceneTree(loop);
        host = new GameHost(Tree, "Benchmark", new WindowSettings(WaitsForScreen: false));
    }

    public FrameLoop Loop { get; }

    public SceneTree Tree { get; }

    public InputCollector Input => host.Input;

    /// <summary>Waits until all that was asked for is drawn.</summary>
    public void Finish() => host.Window.Gl.Finish();

    public void Dispose()
    {
        host.Dispose();
        Tree.Dispose();
        Loop.Dispose();
    }
}
