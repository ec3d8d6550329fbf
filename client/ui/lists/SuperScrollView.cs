using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>
/// A list or grid of any length in a scroll area. Only the rows in sight, and a few around them, have an object; rows that
/// come into sight take over those of rows that leave.
/// </summary>
public sealed partial class SuperScrollView
{
    private readonly int columnCount;
    private readonly float topPadding, bottomPadding;
    private readonly Node itemObject;
    private readonly Action<string[], Node> itemOnListRefresh;
    private readonly ScrollArea scrollRect;
    private readonly int extraShow;
    private float itemWidth, itemHeight;

    /// <param name="columnCount">Below 1: as many as there is room for.</param>
    /// <param name="itemObject">What is cloned for a row. It hangs at the top of its parent, by the middle of its upper edge.</param>
    /// <param name="itemOnListRefresh">Fills a row's object with what the row says.</param>
    /// <param name="extraShow">Lines that have objects although they are out of sight.</param>
    public SuperScrollView(
        int columnCount, float itemWidth, float itemHeight, float topPadding, float bottomPadding, Node itemObject,
        Action<string[], Node> itemOnListRefresh, ScrollArea scrollRect, int extraShow = 2)
    {
        this.columnCount = columnCount;
        this.itemWidth = itemWidth;
        this.itemHeight = itemHeight;
        this.topPadding = topPadding;
        this.bottomPadding = bottomPadding;
        this.itemObject = itemObject;
        this.itemOnListRefresh = itemOnListRefresh;
        this.scrollRect = scrollRect;
        this.extraShow = extraShow;
        Install();
    }

    public List<Item> items { get; } = [];

    /// <summary>The objects of all rows that have one.</summary>
    public List<Node> gameObjects { get; } = [];

    /// <summary>How many rows have an object at a time.</summary>
    public int maxShow { get; private set; }

    /// <summary>The row that is shown as on.</summary>
    public int selected { get; set; } = -1;

    private RectTransform Content => scrollRect.Content!;

    private RectTransform Window => scrollRect.Window ?? Content.Node.Parent!.Rect!;

    public void Install()
    {
        scrollRect.VerticalPosition = 1;
        scrollRect.Moved.Add(_ => OnScroll());
    }

    /// <summary>Sets the size of the rows when the layout changes. The rows in sight stay in sight.</summary>
    public void SetItemSize(float width, float height)
    {
        var first = (int)MathF.Round((1 - scrollRect.VerticalPosition) * (Content.SizeDelta.Y - Window.Height) / itemHeight) * GetColumnCount();
        (itemWidth, itemHeight) = (width, height);
        if (items.Count == 0) return;
        Refit();
        scrollRect.VerticalPosition = 0; // so that the row comes to the upper edge
        EnsureIndexVisible(Math.Clamp(first, 0, items.Count - 1));
    }

    /// <summary>Shows other rows, from the top.</summary>
    public void Print(IReadOnlyList<string[]> tasks)
    {
        Clear();
        foreach (var args in tasks) items.Add(new Item(args));
        Measure();
        ToTop();
        RefreshLayout();
    }

    /// <summary>Shows other rows without scrolling. The focus stays with the entry that it is on, which its first text names.</summary>
    public void Update(IReadOnlyList<string[]> tasks)
    {
        if (items.Count == 0)
        {
            Print(tasks);
            return;
        }
        var focus = Content.Node.Tree!.Events.Focus;
        var focused = focus.Selected is { } row ? items.Find(item => item.gameObject == row)?.args[0] : null;
        while (items.Count > tasks.Count) RemoveAt(items.Count - 1);
        foreach (var (index, args) in tasks.Index())
        {
            if (index == items.Count) Add(args);
            else if (!items[index].args.SequenceEqual(args)) UpdateAt(index, args);
        }
        if (focused is not null) focus.Select(items.Find(item => item.args[0] == focused)?.gameObject);
    }

    public void Add(string[] args)
    {
        items.Add(new Item(args));
        Measure();
        RefreshLayout();
    }

    /// <summary>Removes a row; those behind it move up. <see cref="selected"/> keeps its number.</summary>
    public void RemoveAt(int removed)
    {
        if (removed < 0 || removed >= items.Count) return;
        var pool = new Queue<Node>();
        for (var i = removed; i < items.Count; i++) Take(items[i], pool);
        items.RemoveAt(removed);
        Measure();
        RefreshLayout(pool);
    }

    public void UpdateAt(int id, string[] args)
    {
        items[id].args = args;
        if (items[id].gameObject is { } row) itemOnListRefresh(args, row);
    }

    /// <summary>The control of a row, or of the nearest one before it that has an object.</summary>
    public SelectionToggle_ScrollRectItem? GetItemByIndex(int index)
    {
        for (var i = Math.Min(index, items.Count - 1); i >= 0; i--)
            if (items[i].gameObject is { } row) return row.Get<SelectionToggle_ScrollRectItem>();
        return null;
    }

    public void Clear()
    {
        foreach (var row in gameObjects)
        {
            if (row.Get<SelectionToggle_ScrollRectItem>() is { } toggle) toggle.Dispose();
            else row.Destroy();
        }
        items.Clear();
        gameObjects.Clear();
        Content.SizeDelta = default;
        (automaticColumns, windowSize) = (-1, Window.Size);
        (shownFrom, shownTo) = (0, 0);
    }

    public void ToTop() => scrollRect.VerticalPosition = 1;

    /// <summary>A row: what it says, and its object while it has one.</summary>
    public sealed class Item(string[] args)
    {
        public string[] args { get; internal set; } = args;

        public Node? gameObject { get; internal set; }
    }
}
