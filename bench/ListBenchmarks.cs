using System.Numerics;
using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Bench;

/// <summary>A list of ten thousand rows with the game's own look. Wanted: printed in 20 ms, and scrolled in 2 ms a frame.</summary>
[WarmupCount(3), IterationCount(10), MemoryDiagnoser]
public class ListBenchmarks
{
    private readonly FrameLoop loop = new();
    private readonly List<string[]> rows = [.. Enumerable.Range(1, 10_000).Select(n => new[] { $"Row {n}" })];
    private SceneTree tree = null!;
    private ScenePasses passes = null!;
    private ScrollArea area = null!;
    private SuperScrollView list = null!;
    private int frame;

    [GlobalSetup]
    public void Start()
    {
        Frame.Main = loop;
        tree = new SceneTree(loop);
        passes = new ScenePasses(tree);
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(tree.Root);
        var views = new ViewLibrary(new ClassRegistry(typeof(SuperScrollView).Assembly));
        var place = views.Make("pieces/rows", canvas);
        place.Rect!.SizeDelta = new Vector2(1400, 900);
        area = place.Get<ScrollArea>()!;
        var row = views.Make("pieces/navRow");
        row.Add<SelectionToggle_ScrollRectItem>();
        list = new SuperScrollView(1, 1200, 84, 0, 0, row, (args, node) => node.Get<SelectionButton>()!.SetButtonText(args[0]), area);
        list.Print(rows);
        loop.Step();
    }

    [GlobalCleanup]
    public void End() => tree.Dispose();

    [Benchmark]
    public void Print()
    {
        list.Print(rows);
        loop.Step();
    }

    /// <summary>Scrolls so that in every frame two rows leave and two come in.</summary>
    [Benchmark]
    public void Scroll()
    {
        area.ScrollBy(new Vector2(0, frame++ % 4000 < 2000 ? 168 : -168));
        loop.Step();
        passes.Collect();
    }
}
