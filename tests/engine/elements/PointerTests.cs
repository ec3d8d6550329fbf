using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Events;

public sealed class PointerTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly List<string> lines = [];

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Enter_and_exit_reach_all_parents_once()
    {
        var outer = Heard(TestScene.Seen(scene.Top, "outer", 300, 300));
        Heard(TestScene.Seen(outer, "left", 100, 100, -100));
        Heard(TestScene.Seen(outer, "right", 100, 100, 100));
        scene.Point(-100, 0);
        scene.Point(100, 0);
        scene.Point(400, 0);
        Assert.Equal(["outer enter", "left enter", "left exit", "right enter", "right exit", "outer exit"], lines);
    }

    [Fact]
    public void Things_that_move_or_hide_under_a_resting_pointer_are_left()
    {
        var box = Heard(TestScene.Seen(scene.Top, "box"));
        scene.Point(0, 0);
        box.Rect!.AnchoredPosition = new Vector2(300, 0);
        scene.Frame();
        box.Rect.AnchoredPosition = Vector2.Zero;
        scene.Frame();
        box.Active = false;
        scene.Frame();
        Assert.Equal(["box enter", "box exit", "box enter", "box exit"], lines);
    }

    [Fact]
    public void A_click_goes_to_the_nearest_node_above_that_handles_clicks()
    {
        var button = Heard(TestScene.Seen(scene.Top, "button"));
        TestScene.Seen(button, "icon", 50, 50);
        scene.Click(0, 0);
        scene.Click(0, 0);
        Assert.Equal(["button enter", "button down", "button up", "button click", "button down", "button up", "button click 2"], lines);
    }

    [Fact]
    public void Quick_clicks_on_two_buttons_are_no_double_click()
    {
        Heard(TestScene.Seen(scene.Top, "left", x: -100));
        Heard(TestScene.Seen(scene.Top, "right", x: 100));
        scene.Click(-100, 0);
        scene.Click(100, 0);
        Assert.Equal("right click", lines[^1]);
    }

    /// <summary>A screen that opens at the first click may have a button of its own in that place.</summary>
    [Theory]
    [InlineData(false, 0.3)]
    [InlineData(true, 0.5)]
    public void The_second_click_of_a_double_click_does_not_meet_what_the_first_one_has_brought_up(bool isDialog, double seconds)
    {
        Heard(TestScene.Seen(scene.Top, "below"));
        scene.Click(0, 0);
        var above = Heard(TestScene.Seen(scene.Top, "above"));
        if (isDialog) above.Add<Dialog>();
        var ground = TestScene.Seen(above, "ground").Add<Ground>();
        scene.Frame(seconds - 0.1);
        scene.Click(2, 0);
        Assert.False(ground.IsPressed); // a dialog closes as soon as a button goes down beside it
        Assert.DoesNotContain("above click", lines);
        scene.Frame(0.1);
        scene.Click(2, 0);
        Assert.Equal("above click", lines[^1]);
    }

    [Theory]
    [InlineData(true)] // beside a dialog, which closes it
    [InlineData(false)] // on "Back", and the next screen has its own in that place
    public void After_a_click_that_leads_back_the_next_one_soon_counts(bool isDialog)
    {
        var below = Heard(TestScene.Seen(scene.Top, "below"));
        below.Add<Screen>();
        below.Active = isDialog;
        var left = Heard(TestScene.Seen(scene.Top, "left"));
        left.Add<Dialog>();
        scene.Click(0, 0);
        if (isDialog) left.Active = false;
        else left.Destroy();
        below.Active = true;
        scene.Frame(0.3);
        scene.Click(0, 0);
        Assert.Equal("below click", lines[^1]);
    }

    [Fact]
    public void The_second_tap_of_a_double_tap_does_not_meet_what_the_first_one_has_brought_up()
    {
        Heard(TestScene.Seen(scene.Top, "below"));
        Tap(1);
        Tap(2);
        Assert.Contains("below click 2", lines);
        Heard(TestScene.Seen(scene.Top, "above"));
        Tap(3);
        Assert.DoesNotContain("above click", lines);
        scene.Frame(0.3);
        Tap(4);
        Assert.Contains("above click", lines);
    }

    [Fact]
    public void A_quick_tap_within_one_frame_is_a_click()
    {
        Heard(TestScene.Seen(scene.Top, "box"));
        scene.Point(0, 0);
        scene.User.SetMouse(MouseButton.Left, true);
        scene.User.SetMouse(MouseButton.Left, false);
        scene.Frame();
        Assert.Equal(["box enter", "box down", "box up", "box click"], lines);
    }

    [Fact]
    public void A_drag_begins_after_some_way_and_ends_after_the_click()
    {
        Heard(TestScene.Seen(scene.Top, "box"));
        Heard(TestScene.Seen(scene.Top, "other", x: 200));
        scene.Point(0, 0);
        scene.Mouse(true);
        scene.Point(5, 0);
        scene.Point(20, 0);
        scene.Mouse(false);
        Assert.Equal(["box enter", "box down", "box begin", "box drag 20", "box up", "box click", "box end"], lines);

        lines.Clear();
        scene.Mouse(true);
        scene.Point(200, 0);
        scene.Mouse(false);
        Assert.Equal(["box down", "box exit", "other enter", "box begin", "box drag 180", "box up", "box end"], lines);
    }

    [Theory]
    [InlineData("Escape")]
    [InlineData("the right button")]
    [InlineData("another window")]
    public void A_drag_that_is_called_off_is_over_and_nothing_else_happens(string by)
    {
        Heard(TestScene.Seen(scene.Top, "box"));
        scene.Point(0, 0);
        scene.Mouse(true);
        scene.Point(20, 0);
        lines.Clear();
        if (by == "Escape") scene.User.SetKey(Key.Escape, true);
        else if (by == "the right button") scene.User.SetMouse(MouseButton.Right, true);
        else scene.User.ReleaseAll();
        scene.Frame();
        Assert.False(scene.Tree.Events.Back.IsOpen);
        scene.Mouse(false, MouseButton.Right);
        scene.Point(40, 0);
        scene.Mouse(false);
        Assert.Equal(["box up", "box end called off"], lines);
    }

    [Fact]
    public void A_drag_whose_source_is_hidden_ends()
    {
        var box = Heard(TestScene.Seen(scene.Top, "box"));
        scene.Point(0, 0);
        scene.Mouse(true);
        scene.Point(20, 0);
        Assert.True(scene.Tree.Events.IsDragging);
        box.Active = false;
        scene.Point(40, 0);
        Assert.Equal(["box exit", "box end"], lines[^2..]);
        Assert.False(scene.Tree.Events.IsDragging);
        box.Active = true;
        scene.Point(60, 0);
        Assert.DoesNotContain("box drag 60", lines);
    }

    [Fact]
    public void Catching_the_pointer_has_nothing_to_do_with_being_seen()
    {
        var below = TestScene.Seen(scene.Top, "below");
        var above = TestScene.Seen(scene.Top, "above");
        var picture = above.Get<Picture>()!;
        picture.Tint = picture.Tint.WithAlpha(0);
        Assert.Equal([above, below], At(0, 0));
        picture.CatchesPointer = false;
        Assert.Equal([below], At(0, 0));
        scene.Top.Add<CanvasGroup>().CatchesPointer = false;
        Assert.Empty(At(0, 0));
        below.Add<CanvasGroup>().IgnoresParents = true;
        Assert.Equal([below], At(0, 0));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 15, 0)] // a view that swings
    [InlineData(0, 60, 0)]
    [InlineData(30, -40, 200)]
    public void What_is_turned_is_met_where_it_is_seen(float x, float y, float z)
    {
        var view = TestScene.Box(scene.Top, "view", 800, 400);
        view.Transform.Angles = new Vector3(x, y, z);
        var clip = TestScene.Box(view, "clip", 200, 100, 100, 50);
        clip.Add<ClipMask>();
        var wide = TestScene.Seen(clip, "wide", 600, 100);

        var onScreen = clip.Rect!.ToScreen(new Vector2(90, 40))!.Value;
        Assert.True((clip.Rect.FromScreen(onScreen)!.Value - new Vector2(90, 40)).Length() < 0.01f);
        Assert.Equal([wide], scene.Tree.Events.NodesAt(onScreen));
        Assert.Empty(scene.Tree.Events.NodesAt(clip.Rect.ToScreen(new Vector2(110, 40))!.Value));
    }

    [Fact]
    public void A_turned_view_is_seen_in_perspective()
    {
        var view = TestScene.Box(scene.Top, "view", 800, 400);
        view.Transform.Angles = new Vector3(0, 15, 0);
        Vector2 Seen(float x, float y) => view.Rect!.ToScreen(new Vector2(x, y))!.Value;
        var left = Seen(-400, 200).Y - Seen(-400, -200).Y;
        var right = Seen(400, 200).Y - Seen(400, -200).Y;
        Assert.True(right > 400 && left < 400, $"left {left}, right {right}: the right edge comes nearer");
    }

    [Fact]
    public void Fingers_are_pointers_of_their_own()
    {
        Heard(TestScene.Seen(scene.Top, "a", x: -200));
        Heard(TestScene.Seen(scene.Top, "b", x: 200));
        scene.User.Touch(0, new Vector2(300, 300), true);
        scene.User.Touch(1, new Vector2(700, 300), true);
        scene.Frame();
        scene.User.Touch(0, new Vector2(300, 300), false);
        scene.Frame();
        Assert.Equal(["a enter", "a down", "b enter", "b down", "a up", "a click", "a exit"], lines);
    }

    [Fact]
    public void A_double_tap_does_not_count_for_another_finger()
    {
        Heard(TestScene.Seen(scene.Top, "a", x: -200));
        Heard(TestScene.Seen(scene.Top, "b", x: 200));
        scene.User.Touch(1, new Vector2(300, 300), true);
        scene.Frame();
        Tap(2, 700);
        Tap(3, 700);
        scene.User.Touch(1, new Vector2(300, 300), false);
        scene.Frame();
        Assert.Equal(["b click", "b click 2", "a click"], lines.FindAll(line => line.Contains("click")));
    }

    [Fact]
    public void A_finger_that_comes_and_goes_in_one_frame_clicks_and_is_there_until_the_next()
    {
        Heard(TestScene.Seen(scene.Top, "a"));
        scene.User.Touch(0, new Vector2(500, 300), true);
        scene.User.Touch(0, new Vector2(500, 300), false);
        scene.Frame();
        Assert.Equal(["a enter", "a down", "a up", "a click", "a exit"], lines);
        Assert.True(scene.Tree.Events.IsPointerOver);
        scene.Frame();
        Assert.False(scene.Tree.Events.IsPointerOver);
    }

    private void Tap(long finger, float x = 500)
    {
        foreach (var isDown in (bool[])[true, false])
        {
            scene.User.Touch(finger, new Vector2(x, 300), isDown);
            scene.Frame();
        }
    }

    private IReadOnlyList<Node> At(float x, float y) => scene.Tree.Events.NodesAt(new Vector2(500 + x, 300 + y));

    private Node Heard(Node node)
    {
        node.Add<Listener>().Lines = lines;
        return node;
    }

    private sealed class Dialog : Component, IFocusScope;

    private sealed class Screen : Component, IFocusScope
    {
        bool IFocusScope.IsDialog => false;
    }

    private sealed class Ground : Component, IPointerDown
    {
        public bool IsPressed { get; private set; }

        public void OnPointerDown(PointerEvent e) => IsPressed = true;
    }
}
