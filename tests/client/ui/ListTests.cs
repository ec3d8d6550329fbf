using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

public class ListTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Node window;
    private readonly ScrollArea area;

    public ListTests()
    {
        window = new Node("Window", game.Stage);
        window.Rect!.SizeDelta = new Vector2(1000, 450);
        var content = new Node("Content", window).Rect!;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        area = window.Add<ScrollArea>();
        area.AtEnds = ScrollLimit.Clamped;
        area.Content = content;
    }

    public void Dispose() => game.Dispose();

    public sealed class Row : SelectionToggle_ScrollRectItem
    {
        public override int GetButtonsCount() => list!.items.Count;
    }

    private SuperScrollView List(int columns = 1, float width = 330)
    {
        var row = Node.Flat("Row");
        row.Rect!.AnchorMin = row.Rect.AnchorMax = row.Rect.Pivot = new Vector2(0.5f, 1);
        row.Add<Button>();
        row.Add<Row>();
        return new SuperScrollView(columns, width, 100, 0, 0, row, (args, node) => node.Name = args[0], area);
    }

    private static List<string[]> Rows(int count, string prefix = "") => [.. Enumerable.Range(0, count).Select(n => new[] { prefix + n })];

    private static string Shown(SuperScrollView list)
    {
        var shown = Enumerable.Range(0, list.items.Count).Where(i => list.items[i].gameObject is not null).ToList();
        Assert.All(shown, i => Assert.Equal(list.items[i].args[0], list.items[i].gameObject!.Name));
        return shown.Count == 0 ? "" : $"{shown[0]}-{shown[^1]}:{shown.Count}";
    }

    [Fact]
    public void Rows_out_of_sight_hand_on_their_objects()
    {
        var list = List();
        list.Print(Rows(100));
        Assert.Equal("0-6:7", Shown(list));
        var objects = list.gameObjects.ToHashSet();
        area.ScrollBy(new Vector2(0, 300));
        game.Loop.Step();
        Assert.Equal("2-8:7", Shown(list));
        area.VerticalPosition = 0;
        game.Loop.Step();
        Assert.Equal("93-99:7", Shown(list));
        Assert.True(objects.SetEquals(list.gameObjects));
        Assert.All(list.gameObjects, row => Assert.False(row.IsDestroyed));
    }

    [Theory]
    [InlineData(-1, 1000, 330, 3)]
    [InlineData(-1, 200, 330, 1)] // too narrow for one
    [InlineData(2, 1000, 330, 2)]
    public void A_grid_has_as_many_columns_as_there_is_room_for(int columns, float room, float width, int expected)
    {
        window.Rect!.SizeDelta = new Vector2(room, 450);
        var list = List(columns, width);
        list.Print(Rows(7));
        Assert.Equal(expected, list.GetColumnCount());
        Assert.Equal((expected - 1) * -width / 2, list.GetChildPosition(0).X);
        Assert.Equal(7, list.gameObjects.Count);
    }

    [Fact]
    public void Another_window_has_other_rows()
    {
        var list = List(-1);
        list.Print(Rows(100));
        Assert.Equal((3, 21), (list.GetColumnCount(), list.gameObjects.Count));
        window.Rect!.SizeDelta = new Vector2(1000, 950);
        Assert.NotNull(list.EnsureIndexVisible(23));
        window.Rect.SizeDelta = new Vector2(700, 950);
        list.RemoveAt(99);
        game.Loop.Step();
        Assert.Equal((2, 24), (list.GetColumnCount(), list.gameObjects.Count));
        Assert.Equal(5000, area.Content!.SizeDelta.Y);
    }

    [Fact]
    public void Rows_of_another_size_keep_the_place()
    {
        var list = List();
        list.Print(Rows(100));
        area.ScrollBy(new Vector2(0, 3000));
        game.Loop.Step();
        list.SetItemSize(330, 150);
        game.Loop.Step();
        Assert.Equal(4500, area.Content!.AnchoredPosition.Y, 0.5f);
        Assert.Equal("29-33:5", Shown(list));
    }

    [Fact]
    public void Rows_come_and_go()
    {
        var list = List();
        list.Print(Rows(2));
        list.selected = 1;
        list.Add(["new"]);
        Assert.Equal("0-2:3", Shown(list));
        list.RemoveAt(0);
        list.RemoveAt(5);
        Assert.Equal("0-1:2", Shown(list));
        Assert.Equal(2, list.gameObjects.Count);
        Assert.True(list.GetItemByIndex(1)!.isOn); // the number stays, and names the next row now
        list.UpdateAt(0, ["other"]);
        Assert.Equal("other", list.items[0].gameObject!.Name);
    }

    [Theory]
    [InlineData(3, "12")] // the rows behind it move up
    [InlineData(12, null)]
    [InlineData(99, "12")]
    public void Without_an_entry_the_list_stays_in_its_place_and_the_focus_on_its_own(int gone, string? focused)
    {
        var list = List();
        list.Print(Rows(100));
        list.EnsureIndexVisible(12)!.Get<SelectionToggle>()!.Selectable!.Select();
        game.Loop.Step();
        var place = area.Content!.AnchoredPosition;
        list.Update(Rows(100).FindAll(row => row[0] != $"{gone}"));
        game.Loop.Step();
        Assert.Equal((place, focused), (area.Content.AnchoredPosition, game.Selected?.Name));
    }

    [Fact]
    public void Keys_go_on_from_a_tile_that_the_wheel_has_moved_out_of_sight()
    {
        var list = List();
        list.Print(Rows(100));
        var last = list.gameObjects[^1].Get<SelectionToggle_ScrollRectItem>()!;
        last.simpleMove = last.manuallySetNavigation = false;
        last.Selectable!.Select();
        last.OnNavigation(MoveDirection.Down);
        Assert.Equal("7", game.Selected?.Name);
    }

    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(0, 6, 250)]
    [InlineData(1000, 3, 300)]
    [InlineData(1000, 99, 9550)]
    public void A_row_is_brought_into_sight(float scrolled, int row, float expected)
    {
        var list = List();
        list.Print(Rows(100));
        area.ScrollBy(new Vector2(0, scrolled));
        game.Loop.Step();
        Assert.Equal(row.ToString(), list.EnsureIndexVisible(row)!.Name);
        Assert.Equal(expected, area.Content!.AnchoredPosition.Y, 0.5f);
    }

    [Fact]
    public void Keys_run_through_the_list_however_fast()
    {
        var list = List();
        list.Print(Rows(100));
        window.Add<UIScrollToSelection>();
        list.GetItemByIndex(0)!.Selectable!.Select();
        UserInput.SetMoveRepeatSpeed(6);
        game.User.SetKey(Engine.Input.Key.Down, true);
        game.Wait(3);
        var reached = int.Parse(game.Selected!.Name);
        Assert.InRange(reached, 90, 99);
        Assert.True(list.items[reached].gameObject!.Get<SelectionToggle>()!.isOn);
        Assert.Single(list.gameObjects, row => row.Get<SelectionToggle>()!.isOn);
        Assert.Equal(7, list.gameObjects.Count);
    }

    [Fact]
    public void A_selected_row_that_leaves_takes_the_selection_along()
    {
        var list = List();
        list.Print(Rows(100));
        list.GetItemByIndex(0)!.Selectable!.Select();
        area.VerticalPosition = 0.5f;
        game.Loop.Step();
        Assert.Null(game.Selected);
    }
}
