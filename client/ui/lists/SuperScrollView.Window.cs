using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Which rows have objects, and where they stand.</summary>
public sealed partial class SuperScrollView
{
    /// <summary>What rounding may cost a line.</summary>
    private const float Tolerance = 0.001f;

    private int automaticColumns = -1;
    private int shownFrom, shownTo;
    private Vector2 windowSize;

    public int GetColumnCount()
    {
        if (columnCount > 0) return columnCount;
        if (automaticColumns < 0) automaticColumns = Math.Max(1, (int)(GetContentRectWidth() / itemWidth + Tolerance));
        return automaticColumns;
    }

    public int GetRowsCount() => (items.Count + GetColumnCount() - 1) / GetColumnCount();

    /// <summary>The width that the rows can have. A bar that lies over the window takes its part.</summary>
    public float GetContentRectWidth()
    {
        var bar = scrollRect.VerticalBar;
        return Window.Width - (bar.Alive() && bar.Node.Parent == Window.Node ? bar.Rect!.Width : 0);
    }

    /// <summary>Scrolls until the whole row is seen, and answers its object. Null if there is no such row.</summary>
    public Node? EnsureIndexVisible(int index)
    {
        if (index < 0 || index >= items.Count) return null;
        if (windowSize != Window.Size) Refit();
        var top = topPadding + itemHeight * (index / GetColumnCount());
        var range = MathF.Max(Content.SizeDelta.Y - Window.Height, 0);
        var view = range * (1 - scrollRect.VerticalPosition);
        var target = top < view ? top
            : top + itemHeight > Window.Height + view ? top + itemHeight - Window.Height
            : view;
        if (range > 0 && target != view) scrollRect.VerticalPosition = 1 - Math.Clamp(target, 0, range) / range;
        RefreshLayout();
        return items[index].gameObject;
    }

    /// <summary>The middle of the row's upper edge, from the middle of the content's.</summary>
    public Vector2 GetChildPosition(int index)
    {
        var columns = GetColumnCount();
        return new Vector2((index % columns + 0.5f - columns * 0.5f) * itemWidth, -itemHeight * (index / columns) - topPadding);
    }

    private void Measure()
    {
        Content.SizeDelta = new Vector2(0, itemHeight * GetRowsCount() + topPadding + bottomPadding);
        maxShow = Math.Min(items.Count, GetColumnCount() * (extraShow + (int)MathF.Ceiling(Window.Height / itemHeight - Tolerance)));
    }

    private void OnScroll()
    {
        if (items.Count == 0) return;
        if (windowSize != Window.Size) Refit();
        else RefreshLayout();
    }

    /// <summary>Lays out the list again, since another size of the window may hold more lines and columns.</summary>
    private void Refit()
    {
        (automaticColumns, windowSize) = (-1, Window.Size);
        var pool = new Queue<Node>();
        foreach (var item in items) Take(item, pool);
        Measure();
        RefreshLayout(pool);
    }

    /// <summary>Hands the objects of rows that left to those that came. The line above the window keeps its own.</summary>
    private void RefreshLayout(Queue<Node>? pool = null)
    {
        var hidden = (int)MathF.Floor((1 - scrollRect.VerticalPosition) * (Content.SizeDelta.Y - Window.Height) / itemHeight + Tolerance);
        var from = Math.Max(0, hidden - 1) * GetColumnCount();
        var to = Math.Min(items.Count, from + maxShow);
        from = Math.Max(0, to - maxShow);
        if (pool is null && from == shownFrom && to == shownTo) return;

        pool ??= new Queue<Node>();
        for (var i = shownFrom; i < Math.Min(shownTo, items.Count); i++)
            if (i < from || i >= to) Take(items[i], pool);
        (shownFrom, shownTo) = (from, to);
        for (var i = from; i < to; i++)
            if (items[i].gameObject is null) Place(i, pool.Count > 0 ? pool.Dequeue() : MakeRow());
        foreach (var spare in pool)
        {
            gameObjects.Remove(spare);
            spare.Destroy();
        }
    }

    /// <summary>Returns a row to the pool. If it has the focus, it loses it, so that the focus does not move to another entry unnoticed.</summary>
    private static void Take(Item item, Queue<Node> pool)
    {
        if (item.gameObject is not { } row) return;
        item.gameObject = null;
        pool.Enqueue(row);
        if (row.Tree?.Events.Focus is { } focus && focus.Selected == row) focus.Select(null);
    }

    private Node MakeRow()
    {
        var row = itemObject.Clone();
        row.Active = true;
        row.SetParent(Content.Node);
        gameObjects.Add(row);
        return row;
    }

    private void Place(int index, Node row)
    {
        items[index].gameObject = row;
        row.Rect!.AnchoredPosition = GetChildPosition(index);
        if (row.Get<SelectionToggle_ScrollRectItem>() is { } toggle)
        {
            if (index == selected) toggle.ToggleOnNow();
            else toggle.ToggleOffNow();
            toggle.index = index;
            toggle.list = this;
        }
        else if (row.Get<SelectionButton>() is { } button)
        {
            button.index = index;
        }
        else if (row.Get<SuperScrollViewItem>() is { } item)
        {
            (item.id, item.handler) = (index, this);
        }
        itemOnListRefresh(items[index].args, row);
    }
}
