using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>
/// The rows of a list, 100 nodes with the game's own look, as files make them. Wanted: about 1 ms for either way to get them.
/// </summary>
[MemoryDiagnoser]
public class ViewBenchmarks
{
    private readonly FrameLoop loop = new();
    private readonly ViewLibrary views = new(new ClassRegistry());
    private SceneTree tree = null!;
    private Node canvas = null!;
    private Node made = null!;

    [GlobalSetup]
    public void Start()
    {
        Frame.Main = loop;
        tree = new SceneTree(loop);
        canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(tree.Root);
        made = views.Make("lab/hundred");
    }

    /// <summary>Makes a hundred nodes from their template, shows and destroys them.</summary>
    [Benchmark]
    public void MakeHundredNodes() => views.Make("lab/hundred", canvas).DestroyNow();

    [Benchmark]
    public void CloneHundredNodes() => made.Clone(canvas).DestroyNow();
}
