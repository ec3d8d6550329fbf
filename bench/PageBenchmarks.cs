using System.Numerics;
using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Pages;

namespace Corvane3.Bench;

/// <summary>
/// Measures script pages with the game's own components. Wanted: a page mounts in at most 100 ms, and a frame in which a list of 5,000 rows scrolls takes at
/// most 4 ms.
/// </summary>
[MemoryDiagnoser]
public class PageBenchmarks
{
    private const string LargePage = """
        const dot = { width: 8, height: 8, background: "brass" };
        const cell = { direction: "row", padding: 4, background: "raised", cut: "cutSmall" };
        mount(() => h("box", { style: { direction: "row", wrap: true } },
          Array.from({ length: 350 }, (_, i) => h("box", { key: i, style: cell }, h("box", { style: dot }), h("text", null, i), h("box", { style: dot })))));
        """;

    private const string LongList = """
        mount(() => h(List, { class: "rows", count: 5000, pitch: 68, row: i => h(Entry, { text: "Row " + i, note: "No. " + i, onClick: () => {} }) }));
        """;

    private readonly FrameLoop loop = new();
    private readonly string folder = Directory.CreateTempSubdirectory("glyphmoor-").FullName;
    private PageFiles files = null!;
    private SceneTree tree = null!;
    private Node canvas = null!;
    private PageRenderer list = null!;
    private int row;

    [GlobalSetup]
    public void Start()
    {
        Frame.Main = loop;
        tree = new SceneTree(loop) { ScreenSize = new Vector2(1920, 1080) };
        canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(tree.Root);
        File.WriteAllText(Path.Combine(folder, "large.js"), LargePage);
        File.WriteAllText(Path.Combine(folder, "list.js"), LongList);
        files = new PageFiles(folder);
        list = Show("list", files);
    }

    [GlobalCleanup]
    public void End() => Directory.Delete(folder, recursive: true);

    /// <summary>Mounts and destroys a page of 1,400 elements, with its script engine, components and layout.</summary>
    [Benchmark]
    public void MountLargePage() => Show("large", files).Node.DestroyNow();

    [Benchmark]
    public void MountWarmUpPage() => Show("warm-up", PageFiles.Own).Node.DestroyNow();

    /// <summary>Scrolls so that in every frame another row comes into sight.</summary>
    [Benchmark]
    public void ScrollList()
    {
        list.Globals["scroll:rows"] = $"{row = (row + 1) % 4900},14";
        loop.Step();
    }

    private PageRenderer Show(string page, PageFiles from)
    {
        var node = new Node("Page", canvas);
        node.Rect!.Stretch();
        var renderer = new PageRenderer { Page = page, Files = from };
        node.Add(renderer);
        loop.Step();
        return renderer;
    }
}
