using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Elements;

public sealed class ControlTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_button_shows_its_state_and_is_pressed_by_pointer_key_and_pad()
    {
        var button = TestScene.Seen(scene.Top, "button").Add<Button>();
        button.Colors.FadeSeconds = 0;
        var clicks = 0;
        button.Clicked.Add(_ => clicks++);
        var states = new List<ControlState>();
        void Note() => states.Add(button.State);

        Note();
        scene.Point(0, 0);
        Note();
        scene.Mouse(true);
        Note();
        scene.Mouse(false);
        Note();
        scene.Press(Key.Enter);
        scene.User.SetPad(PadButton.South, true);
        scene.Frame();
        Assert.Equal(3, clicks);

        scene.Top.Add<CanvasGroup>().Interactable = false;
        Note();
        scene.Click(0, 0);
        button.Press();
        Assert.Equal(3, clicks);
        Assert.Equal(
            [ControlState.Normal, ControlState.Highlighted, ControlState.Pressed, ControlState.Selected, ControlState.Disabled], states);
        Assert.Equal(button.Colors.Disabled, button.Node.Get<Picture>()!.StateTint);
    }

    [Fact]
    public void At_most_one_toggle_of_a_group_is_on()
    {
        var group = scene.Top.Add<ToggleGroup>();
        var toggles = Enumerable.Range(0, 3).Select(i =>
        {
            var toggle = TestScene.Seen(scene.Top, $"{i}", x: i * 110).Add<Toggle>();
            toggle.Group = group;
            return toggle;
        }).ToList();
        var told = new List<string>();
        foreach (var toggle in toggles) toggle.Changed.Add(on => told.Add($"{toggle.Node.Name} {on}"));

        scene.Click(0, 0);
        scene.Click(110, 0);
        scene.Click(110, 0); // the only one cannot be turned off
        Assert.Equal(toggles[1], group.Chosen);
        Assert.Equal(["0 True", "0 False", "1 True"], told);
        group.AllowsNone = true;
        scene.Click(110, 0);
        Assert.Null(group.Chosen);
        scene.Click(110, 0);
        toggles[1].Node.DestroyNow();
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_the_keys_in_whole_numbers()
    {
        var slider = TestScene.Seen(scene.Top, "slider", 200, 20).Add<Slider>();
        (slider.Min, slider.Max, slider.WholeNumbers) = (10, 20, true);
        var told = new List<float>();
        slider.Changed.Add(told.Add);
        scene.Point(0, 0);
        scene.Mouse(true);
        scene.Point(64, 0);
        scene.Mouse(false);
        scene.Press(Key.Left);
        scene.Press(Key.Up);
        Assert.Equal([15, 18, 17], told);
        slider.Max = 12;
        Assert.Equal(12, slider.Value);
    }

    [Fact]
    public void A_scroll_area_is_dragged_thrown_and_turned_by_the_wheel()
    {
        var (area, content) = ScrollArea();
        scene.Frame();
        Assert.Equal(1, area.VerticalPosition);
        scene.Point(0, 0);
        scene.User.TurnWheel(new Vector2(0, -1));
        scene.Frame();
        Assert.Equal(0.85f, area.VerticalPosition, 0.001f);

        area.HasInertia = false;
        scene.Mouse(true);
        scene.Point(0, 80);
        Assert.Equal(0.75f, area.VerticalPosition, 0.001f);
        scene.Point(0, -400);
        Assert.True(area.VerticalPosition > 1, "it gives way at its end");
        scene.Mouse(false);
        scene.Loop.Advance(2);
        Assert.Equal(1, area.VerticalPosition, 0.001f);

        area.VerticalPosition = 0.25f;
        Assert.Equal(600, content.Rect!.AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void The_usual_wheel_turns_a_list_that_only_goes_sideways()
    {
        var (area, content) = ScrollArea();
        (area.IsHorizontal, area.IsVertical) = (true, false);
        content.Rect!.SizeDelta = new Vector2(1000, 200);
        area.HorizontalPosition = 0;
        scene.Frame();
        scene.Point(0, 0);
        scene.User.TurnWheel(new Vector2(0, -1));
        scene.Frame();
        Assert.Equal(0.15f, area.HorizontalPosition, 0.001f);
    }

    [Fact]
    public void A_button_in_a_list_is_not_pressed_by_dragging_the_list()
    {
        var (area, content) = ScrollArea();
        var button = TestScene.Seen(content, "button", 200, 900).Add<Button>();
        var clicks = 0;
        button.Clicked.Add(_ => clicks++);
        scene.Point(0, 0);
        scene.Mouse(true);
        scene.Point(0, 50);
        scene.Mouse(false);
        Assert.True(area.VerticalPosition < 1);
        Assert.Equal(0, clicks);
        scene.Click(0, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_scroll_bar_and_its_area_follow_each_other()
    {
        var (area, _) = ScrollArea();
        var bar = TestScene.Box(scene.Top, "bar").Add<ScrollBar>();
        area.VerticalBar = bar;
        scene.Frame();
        Assert.Equal((1, 0.2f), (bar.Value, bar.Size));
        bar.Value = 0.5f;
        Assert.Equal(0.5f, area.VerticalPosition, 0.001f);
        area.VerticalPosition = 0;
        scene.Frame();
        Assert.Equal(0, bar.Value);
    }

    /// <summary>A window of 200 units on content of 1000.</summary>
    private (ScrollArea Area, Node Content) ScrollArea()
    {
        var window = TestScene.Seen(scene.Top, "window", 200, 200);
        window.Add<ClipMask>();
        var content = TestScene.Box(window, "content", 200, 1000);
        content.Rect!.AnchorMin = content.Rect.AnchorMax = content.Rect.Pivot = new Vector2(0.5f, 1);
        content.Rect.AnchoredPosition = Vector2.Zero;
        var area = window.Add<ScrollArea>();
        area.Content = content.Rect;
        area.IsHorizontal = false;
        return (area, content);
    }
}
