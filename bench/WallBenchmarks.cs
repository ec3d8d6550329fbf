using System.Numerics;
using BenchmarkDotNet.Attributes;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Bench;

/// <summary>
/// Frames in which a wall of cards gets its pictures, each measured alone: the longest one counts. Wanted: never more than
/// 4 ms of the main thread. Threads that paint cards, and those that draw where there is no graphics card, work beside it.
/// </summary>
[Config(typeof(SingleFrames)), MedianColumn, MaxColumn]
public class WallBenchmarks
{
    private const int Columns = 12, Rows = 5;
    private const double FrameSeconds = 1 / 60.0;

    private readonly List<int> codes = [];
    private IDisposable visit = null!;
    private BenchWindow window = null!;
    private Node? wall;
    private int next;

    [GlobalSetup]
    public void Open()
    {
        visit = BuiltContent.Load().Enter();
        codes.AddRange(CardsManager.GetAllCardCodes().Order());
        window = new BenchWindow(new FrameLoop());
    }

    [GlobalCleanup]
    public void Close()
    {
        window.Dispose();
        visit.Dispose();
    }

    /// <summary>Gives the pictures time to be made, as they are between two frames.</summary>
    [IterationSetup]
    public void Wait()
    {
        if (wall is null || wall.GetInChildren<CardRawImageHandler>().All(card => card.Refreshed)) Build();
        window.Finish();
        Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds));
    }

    [Benchmark]
    public void Loading() => window.Loop.Step(FrameSeconds);

    private void Build()
    {
        using var here = window.Loop.Enter();
        wall?.Destroy();
        wall = Node.Flat("Wall");
        wall.Add<Canvas>();
        for (var place = 0; place < Columns * Rows; place++)
        {
            var card = Node.Flat("Card");
            card.Rect!.SizeDelta = new Vector2(130, 190);
            card.Rect.AnchoredPosition = new Vector2((place % Columns - Columns / 2) * 140, (place / Columns - Rows / 2) * 200);
            card.SetParent(wall);
            card.Add<CardRawImageHandler>().SetCard(codes[next++ % codes.Count]);
        }
        wall.SetParent(window.Tree.Root);
    }
}
