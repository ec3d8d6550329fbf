using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A list that grows at its end and follows it, unless the user has scrolled away. Rows differ in height, and only visible ones have nodes.</summary>
public sealed class FeedView : Component, IFlat
{
    private const float Tolerance = 0.5f, FollowRate = 25;

    private readonly List<Row> rows = [];
    private readonly List<Row> shown = [];
    private float lastOffset;

    /// <summary>The maximum number of rows. Beyond it the oldest are dropped.</summary>
    public int MaxRows { get; set; } = int.MaxValue;

    public bool IsFollowing { get; private set; } = true;

    public int Count => rows.Count;

    public RectTransform Content => Node.Get<ScrollArea>()!.Content!;

    private float WindowHeight => Content.Node.Parent!.Rect!.Height;

    private float MaxOffset => Math.Max(0, FullHeight - WindowHeight);

    private float FullHeight => rows.Count == 0 ? 0 : rows[^1].Bottom;

    private float Offset
    {
        get => Content.AnchoredPosition.Y;
        set => Content.AnchoredPosition = new Vector2(0, lastOffset = value);
    }

    /// <param name="build">Makes the row's node under the given parent, each time the row comes into view.</param>
    public void Add(float height, Func<Node, Node> build)
    {
        rows.Add(new Row(height, build) { Top = FullHeight });
        if (rows.Count > MaxRows) RemoveOldest();
        Content.SizeDelta = Content.SizeDelta with { Y = FullHeight };
    }

    public void Clear()
    {
        foreach (var row in shown) row.Release();
        shown.Clear();
        rows.Clear();
        Content.SizeDelta = Content.SizeDelta with { Y = 0 };
        SnapToLatest();
    }

    public void SnapToLatest()
    {
        Node.Get<ScrollArea>()!.Velocity = Vector2.Zero;
        (IsFollowing, Offset) = (true, MaxOffset);
    }

    protected override void OnLateFrame()
    {
        if (Offset >= MaxOffset - Tolerance) IsFollowing = true;
        else if (Offset < lastOffset - Tolerance) IsFollowing = false;
        lastOffset = Offset;
        if (IsFollowing && Offset < MaxOffset)
            Offset = Math.Min(MaxOffset, Offset + 1 + (MaxOffset - Offset) * Math.Min(1, FollowRate * (float)Frame.Clock.RealDelta));
        ShowRowsBetween(Offset, Offset + WindowHeight);
    }

    private void ShowRowsBetween(float top, float bottom)
    {
        foreach (var row in shown)
            if (row.Bottom <= top || row.Top >= bottom) row.Release();
        shown.RemoveAll(row => row.Node is null);
        for (var i = FirstRowBelow(top); i < rows.Count && rows[i].Top < bottom; i++)
        {
            if (rows[i].Node is not null) continue;
            rows[i].Show(Content.Node);
            shown.Add(rows[i]);
        }
    }

    private int FirstRowBelow(float top)
    {
        var (low, high) = (0, rows.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = rows[middle].Bottom <= top ? (middle + 1, high) : (low, middle);
        }
        return low;
    }

    private void RemoveOldest()
    {
        var oldest = rows[0];
        oldest.Release();
        rows.RemoveAt(0);
        foreach (var row in rows) row.Top -= oldest.Height;
        foreach (var row in shown) row.Place();
        Offset = Math.Max(0, Offset - oldest.Height);
    }

    private sealed class Row(float height, Func<Node, Node> build)
    {
        public float Top { get; set; }

        public float Height => height;

        public float Bottom => Top + height;

        public Node? Node { get; private set; }

        public void Show(Node parent)
        {
            Node = build(parent);
            Place();
        }

        public void Place()
        {
            if (Node?.Rect is not { } rect) return;
            (rect.AnchoredPosition, rect.SizeDelta) = (rect.AnchoredPosition with { Y = -Top }, rect.SizeDelta with { Y = height });
        }

        public void Release()
        {
            Node?.Destroy();
            Node = null;
        }
    }
}
