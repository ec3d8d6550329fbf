using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Events;

public sealed class FocusTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    private Focus Focus => scene.Tree.Events.Focus;

    [Fact]
    public void A_selection_knows_its_cause()
    {
        var left = Button("left", -200, 0);
        var right = Button("right", 200, 0);
        scene.Click(-200, 0);
        Assert.Equal((left.Node, SelectionCause.Pointer), (Focus.Selected, Focus.Last.Cause));
        scene.Press(Key.Right);
        Assert.Equal((right.Node, SelectionCause.Move, MoveDirection.Right), (Focus.Selected, Focus.Last.Cause, Focus.Last.Direction));
        left.Select();
        Assert.Equal((left.Node, SelectionCause.Code), (Focus.Selected, Focus.Last.Cause));
        scene.Click(0, 250);
        Assert.Equal((null, SelectionCause.Pointer), (Focus.Selected, Focus.Last.Cause));
    }

    [Theory]
    [InlineData(Key.Right, "east")]
    [InlineData(Key.Up, "north")]
    [InlineData(Key.Left, "middle")] // nothing there
    [InlineData(Key.Down, "middle")] // locked
    public void Keys_lead_to_the_nearest_control_that_can_be_used(Key key, string expected)
    {
        Button("east", 150, 20);
        Button("far east", 300, 0);
        Button("north", 0, 150);
        Button("south", 0, -150).Interactable = false;
        Button("middle", 0, 0).Select();
        scene.Press(key);
        Assert.Equal(expected, Focus.Selected?.Name);
    }

    /// <summary>As on a screen with a column at the left, rows of buttons, and a last row that is not full.</summary>
    [Theory]
    [InlineData("menu", Key.Right, "a1")]
    [InlineData("a1", Key.Right, "a3")] // not to "note", which is nearer but lower
    [InlineData("a3", Key.Left, "a1")]
    [InlineData("a3", Key.Down, "b2")] // not over the last row to "ok"
    [InlineData("b2", Key.Down, "ok")]
    [InlineData("ok", Key.Up, "b2")]
    [InlineData("ok", Key.Left, "quit")]
    public void Keys_lead_straight_ahead(string from, Key key, string expected)
    {
        (string Name, float X, float Y)[] all =
            [("menu", -400, 100), ("quit", -400, -250), ("a1", -200, 100), ("note", -90, 50), ("a3", 200, 100), ("b2", 85, -60), ("ok", 200, -250)];
        foreach (var (name, x, y) in all) TestScene.Seen(scene.Top, name, 100, 40, x, y).Add<Button>();
        scene.Tree.Events.Controls.Single(control => control.Node.Name == from).Select();
        scene.Press(key);
        Assert.Equal(expected, Focus.Selected?.Name);
    }

    [Fact]
    public void Rows_that_are_scrolled_away_are_reached_from_their_list_alone()
    {
        var list = TestScene.Seen(scene.Top, "list");
        list.Rect!.SizeDelta = new(100, 200);
        list.Add<ClipMask>();
        for (var i = 0; i < 4; i++) TestScene.Seen(list, $"row {i}", y: 50 - i * 120).Add<Button>();
        Button("below", 0, -170).Select();
        scene.Press(Key.Up);
        Assert.Equal("row 1", Focus.Selected?.Name);
        scene.Press(Key.Down);
        Assert.Equal("row 2", Focus.Selected?.Name);
    }

    /// <summary>As in a library with many groups and few decks.</summary>
    [Theory]
    [InlineData("deck", Key.Down, "deck")] // neither to "group 1" nor to "start"
    [InlineData("deck", Key.Left, "group 0")]
    [InlineData("deck", Key.Up, "search")]
    public void The_end_of_a_list_does_not_lead_to_what_is_beside_it(string from, Key key, string expected)
    {
        (string Name, float X, string[] Rows)[] lists = [("groups", -200, ["group 0", "group 1", "group 2"]), ("decks", 0, ["deck"])];
        foreach (var (name, x, rows) in lists)
        {
            var list = TestScene.Seen(scene.Top, name, 100, 300, x);
            list.Add<ClipMask>();
            for (var i = 0; i < rows.Length; i++) TestScene.Seen(list, rows[i], y: 100 - i * 100).Add<Button>();
        }
        Button("start", 200, -50);
        Button("search", 200, 220);
        scene.Tree.Events.Controls.Single(control => control.Node.Name == from).Select();
        scene.Press(key);
        Assert.Equal(expected, Focus.Selected?.Name);
    }

    /// <summary>As from a search to the deck that it has found, with a narrow button beside it.</summary>
    [Theory]
    [InlineData(227)]
    [InlineData(427)] // nothing is straight below
    public void The_way_into_a_list_leads_to_what_is_wide(float searchX)
    {
        var list = TestScene.Seen(scene.Top, "list", 600, 100);
        list.Add<ClipMask>();
        TestScene.Seen(list, "deck", 380, x: -50).Add<Button>();
        TestScene.Seen(list, "look", 56, x: 172).Add<Button>();
        TestScene.Seen(scene.Top, "search", 400, 60, searchX, 100).Add<Button>().Select();
        scene.Press(Key.Down);
        Assert.Equal("deck", Focus.Selected?.Name);
    }

    /// <summary>As in two columns of decks, each with a narrow button beside it, where the last row has only one.</summary>
    [Theory]
    [InlineData("deck 1", "deck 2")]
    [InlineData("look 1", "look 2")]
    public void The_way_to_a_shorter_row_leads_to_its_like(string from, string expected)
    {
        var list = TestScene.Seen(scene.Top, "list", 900, 300);
        list.Add<ClipMask>();
        for (var i = 0; i < 3; i++)
        {
            var (x, y) = (i % 2 * 450 - 250, 60 - i / 2 * 120);
            TestScene.Seen(list, $"deck {i}", 380, 100, x, y).Add<Button>();
            TestScene.Seen(list, $"look {i}", 56, 100, x + 222, y).Add<Button>();
        }
        scene.Tree.Events.Controls.Single(control => control.Node.Name == from).Select();
        scene.Press(Key.Down);
        Assert.Equal(expected, Focus.Selected?.Name);
    }

    [Fact]
    public void Named_neighbors_go_before_near_ones()
    {
        var near = Button("near", 150, 0);
        var far = Button("far", 300, 0);
        var start = Button("start", 0, 0);
        start.Navigation = new Navigation { Mode = NavigationMode.Explicit, Right = far };
        start.Select();
        scene.Press(Key.Right);
        Assert.Equal(far.Node, Focus.Selected);
        far.Navigation.Wraps = true;
        near.Node.Active = false;
        scene.Press(Key.Right);
        Assert.Equal(start.Node, Focus.Selected);
    }

    [Fact]
    public void A_held_direction_repeats_itself()
    {
        var row = Enumerable.Range(0, 8).Select(i => Button($"{i}", -400 + i * 110, 0)).ToList();
        row[0].Select();
        scene.User.SetKey(Key.Right, true);
        scene.Loop.Advance(0.39);
        Assert.Equal("1", Focus.Selected!.Name);
        scene.Loop.Advance(0.35);
        Assert.Equal("4", Focus.Selected!.Name);
    }

    [Fact]
    public void Hiding_or_locking_the_selected_control_ends_the_selection()
    {
        var button = Button("a", 0, 0);
        button.Select();
        button.Interactable = false;
        Assert.Null(Focus.Selected);
        button.Interactable = true;
        button.Select();
        scene.Top.Active = false;
        Assert.Null(Focus.Selected);
    }

    [Fact]
    public void One_holder_reacts_to_a_back_press()
    {
        scene.User.SetKey(Key.Escape, true);
        scene.Frame();
        Assert.Equal((true, false), (scene.Tree.Events.Back.Take(), scene.Tree.Events.Back.Take()));
        scene.Frame();
        Assert.False(scene.Tree.Events.Back.IsOpen);
    }

    private Button Button(string name, float x, float y) => TestScene.Seen(scene.Top, name, x: x, y: y).Add<Button>();
}
