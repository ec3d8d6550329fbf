/*
 * Measures idle frames, scrolling frames and cloning on one scene that the setup builds: a canvas
 * under the root, holding a clipped, scrolling grid of cards. A frame is a step of the loop and
 * then a refresh of the canvas picture. The tree, the loop and the scroll direction carry over
 * from call to call, so every benchmark must leave the scene fit for its next call.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>
/// A screen like a deck editor: 140 cards in a scrolling grid, 2,800 nodes, of which 700 are in sight. Composing is not counted.
/// Wanted: a clone of 100 nodes in at most 1 ms, and next to nothing for an idle frame.
/// </summary>
[MemoryDiagnoser]
public class SceneBenchmarks
{
    private const int Cards = 140;
    private readonly FrameLoop loop = new();
    private readonly InputCollector user = new();
    private SceneTree tree = null!;
    private ScrollArea list = null!;
    private CanvasPicture picture = null!;
    /// <summary>
    /// Has no parent, so frames do not include it. Its clones go under the root and are destroyed
    /// in the same call, which keeps the tree from growing.
    /// </summary>
    private Node hundredNodes = null!;
    private float way = 6;

    [GlobalSetup]
    public void Start()
    {
        Frame.Main = loop;
        tree = new SceneTree(loop) { ScreenSize = new Vector2(1280, 720) };
        tree.Events.Source = user.NextFrame;
        user.MovePointer(new Vector2(640, 360));
        var top = Node.Flat("Top");
        top.Add<Canvas>();
        top.SetParent(tree.Root);
        list = NewList(top);
        hundredNodes = Node.Flat("Hundred");
        for (var i = 0; i < 5; i++) NewCard(hundredNodes);
        picture = new CanvasPicture(top.Get<Canvas>()!);
        // Runs one scrolling frame during the setup, so the first frame of the new scene is not
        // measured.
        ScrollingFrame();
    }

    [Benchmark]
    public void IdleFrame()
    {
        loop.Step();
        picture.Refresh();
    }

    [Benchmark]
    public void ScrollingFrame()
    {
        // Turns round at either end, so the list keeps moving however many frames are run.
        if (list.VerticalPosition is <= 0 or >= 1) way = -way;
        list.ScrollBy(new Vector2(0, way));
        loop.Step();
        picture.Refresh();
    }

    /// <summary>Clones, shows and destroys a hundred nodes.</summary>
    [Benchmark]
    public void CloneHundredNodes() => hundredNodes.Clone(tree.Root).DestroyNow();

    private static ScrollArea NewList(Node top)
    {
        var window = new Node("Window", top);
        window.Rect!.Stretch();
        window.Add<ClipMask>();
        // Both anchors lie on the window's upper edge and the pivot is at the top, so the content
        // is as wide as the window and grows downwards when the fitter sets its height.
        var content = new Node("Content", window);
        (content.Rect!.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        var grid = content.Add<Grid>();
        (grid.CellSize, grid.Limit, grid.LimitCount) = (new Vector2(260, 260), GridLimit.Columns, 7);
        content.Add<ContentFitter>().Height = FitMode.Preferred;
        for (var i = 0; i < Cards; i++) NewCard(content);
        var list = window.Add<ScrollArea>();
        (list.Content, list.IsHorizontal, list.AtEnds) = (content.Rect, false, ScrollLimit.Clamped);
        return list;
    }

    /// <summary>Builds a button of 20 nodes: pictures, a text, and groups around them.</summary>
    private static void NewCard(Node parent)
    {
        var card = new Node("Card", parent);
        card.Add<Picture>().Texture = Texture.White;
        card.Add<Button>();
        // Nine groups with one part each make 18 nodes; with the card itself and the last picture
        // that is 20, so five cards give the hundred nodes to clone.
        for (var i = 0; i < 9; i++)
        {
            var group = new Node("Group", card);
            group.Add<CanvasGroup>();
            var part = new Node("Part", group);
            if (i == 0) part.Add<Label>().Text = "3";
            else part.Add<Picture>().Texture = Texture.White;
        }
        new Node("Last", card).Add<Picture>();
    }
}
