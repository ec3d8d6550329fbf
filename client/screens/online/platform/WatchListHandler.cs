using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The grid of the platform's running duels. The feed is open while the grid is shown.</summary>
public sealed class WatchListHandler : Component, IFlat
{
    private const float Padding = 12;
    private SuperScrollView? superScrollView;
    private WatchFeed feed = null!;
    private bool isDirty;

    public ScrollArea scrollRect { get; set; } = null!;

    public TextInput inputSearch { get; set; } = null!;

    public Node template { get; set; } = null!;

    /// <summary>Says why the grid is empty or out of date.</summary>
    public Label note { get; set; } = null!;

    /// <summary>The size of a tile with its gap.</summary>
    public Vector2 cell { get; set; }

    /// <summary>Brings the grid up to date at the end of the frame.</summary>
    public void Print() => isDirty = true;

    protected override void OnEnabled()
    {
        feed = Program.instance.Quillnet.Watch;
        feed.Changed += Print;
        feed.Open();
        Print();
    }

    protected override void OnDisabled()
    {
        feed.Changed -= Print;
        feed.Close();
        superScrollView?.Clear();
    }

    protected override void OnLateFrame()
    {
        if (!isDirty) return;
        isDirty = false;
        ShowRows(feed.IsCurrent ? GetSearchedTasks() : []); // nobody knows whether the old ones still run
        note.Text = superScrollView!.items.Count > 0 ? ""
            : !feed.IsOpen ? Loc.Text("The list of running duels can't be reached.")
            : !feed.IsCurrent ? Loc.Text("Connecting…")
            : feed.Rooms.Count > 0 ? Loc.Text("No duelist of that name is playing.")
            : Loc.Text("No duels are running right now.");
    }

    /// <summary>A row is the room's id and the names of its two duelists.</summary>
    private List<string[]> GetSearchedTasks() =>
    [
        .. from room in feed.Rooms
        let row = new[] { room.id ?? "", room.PlayerName(0), room.PlayerName(1) }
        where row[1..].Any(name => name.Contains(inputSearch.Text, StringComparison.OrdinalIgnoreCase))
        select row,
    ];

    private void ShowRows(List<string[]> rows)
    {
        var grid = superScrollView ??= new SuperScrollView(-1, cell.X, cell.Y, Padding, Padding, template, ItemOnListRefresh, scrollRect);
        if (grid.items.Count == 0)
        {
            Rect!.LayoutNow();
            grid.SetItemSize(cell.X, cell.Y);
        }
        grid.Update(rows);
    }

    private static void ItemOnListRefresh(string[] row, Node item)
    {
        var tile = item.Get<SelectionToggle_Watch>()!;
        (tile.roomId, tile.player0Name, tile.player1Name) = (row[0], row[1], row[2]);
        tile.Refresh();
    }
}
