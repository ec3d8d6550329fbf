using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Layout;

/// <summary>
/// Lays out once a frame what was marked since the last time: first all widths, then the heights that depend on them.
/// </summary>
public sealed class LayoutPass
{
    private const int MaxRounds = 8;
    private List<RectTransform> waiting = [];
    private List<RectTransform> current = [];
    private bool running;

    internal LayoutPass()
    {
    }

    /// <summary>How many groups were arranged so far. An idle scene leaves it as it is.</summary>
    public long Arranged { get; private set; }

    public void Run()
    {
        if (running) return;
        running = true;
        try
        {
            // A group may give another one below it a new size, so that there is more to do afterwards.
            for (var round = 0; waiting.Count > 0 && round < MaxRounds; round++) RunRound();
        }
        finally
        {
            running = false;
        }
        if (waiting.Count == 0) return;
        Log.Warn($"The layout of {waiting[0].Node.Path} does not settle.");
        foreach (var rect in waiting) rect.WaitsForLayout = false;
        waiting.Clear();
    }

    internal void Add(RectTransform rect)
    {
        if (rect.WaitsForLayout) return;
        rect.WaitsForLayout = true;
        waiting.Add(rect);
    }

    private void RunRound()
    {
        (waiting, current) = (current, waiting);
        foreach (var rect in current)
        {
            rect.WaitsForLayout = false;
            rect.Depth = DepthOf(rect.Node);
        }
        current.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var rect in current)
        {
            if (!rect.Alive() || !rect.Node.ActiveInTree) continue;
            Walk(rect, Axis.Horizontal);
            Walk(rect, Axis.Vertical);
        }
        current.Clear();
    }

    private void Walk(RectTransform rect, Axis axis)
    {
        rect.Fitter?.Fit(axis);
        if (rect.Group is not { } group || !group.NeedsArranging(axis)) return;
        Arranged++;
        group.Arrange(axis);
        foreach (var item in group.Items) Walk(item, axis);
    }

    private static int DepthOf(Node node)
    {
        var depth = 0;
        for (var above = node.Parent; above is not null; above = above.Parent) depth++;
        return depth;
    }
}
