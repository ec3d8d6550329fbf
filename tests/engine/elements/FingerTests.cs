using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Events;

/// <summary>A finger covers what it touches, trembles, and scrolls by whatever lies under it.</summary>
public sealed class FingerTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(1, 10, true)] // more than the mouse may
    [InlineData(1, 30, false)]
    [InlineData(2, 10, true)]
    [InlineData(2, 20, true)] // a sharper screen has smaller pixels
    [InlineData(2, 30, false)]
    public void A_finger_clicks_where_it_stays(int sharpness, float way, bool clicks)
    {
        scene.Tree.ScreenSize *= sharpness;
        var button = TestScene.Seen(scene.Top, "button", 400, 400).Add<Button>();
        var count = 0;
        button.Clicked.Add(_ => count++);
        Swipe(scene.Tree.ScreenSize / 2, new Vector2(way, 0), Vector2.Zero);
        Assert.Equal(clicks ? 1 : 0, count);
    }

    [Fact]
    public void A_finger_that_the_system_takes_for_its_own_gesture_clicks_nothing()
    {
        var button = TestScene.Seen(scene.Top, "button", 400, 400).Add<Button>();
        var count = 0;
        button.Clicked.Add(_ => count++);
        scene.User.Touch(0, scene.Tree.ScreenSize / 2, true);
        scene.Frame();
        scene.User.CancelTouch(0);
        scene.Frame();
        Assert.Equal((0, ControlState.Selected), (count, button.State));
    }

    [Theory]
    [InlineData(0, 0, 0.75f, 0)] // a tap sets it
    [InlineData(20, 0, 0.85f, 0)]
    [InlineData(20, 10, 0.85f, 0)]
    [InlineData(10, 60, 0.2f, 60)] // across, the list is meant
    public void A_slider_in_a_list_is_set_only_by_a_finger_that_means_it(float x, float y, float value, float scrolled)
    {
        var window = TestScene.Seen(scene.Top, "window", 400, 200);
        var content = TestScene.Box(window, "content", 400, 1000, y: -400);
        var list = window.Add<ScrollArea>();
        (list.Content, list.IsHorizontal, list.HasInertia) = (content.Rect, false, false);
        var slider = TestScene.Seen(content, "slider", 200, 40, y: 400).Add<Slider>();
        slider.Handle = TestScene.Box(slider.Node, "handle", 0, 0).Rect;
        slider.Value = 0.2f;
        scene.Frame();
        var start = new Vector2(550, 300);
        scene.User.Touch(0, start, true);
        scene.Frame();
        Assert.Equal(0.2f, slider.Value);
        Swipe(start, new Vector2(x, y));
        Assert.Equal(value, slider.Value, 0.001f);
        Assert.Equal(scrolled, content.Rect!.AnchoredPosition.Y + 400, 0.1f);
    }

    [Fact]
    public void A_field_in_a_list_is_edited_after_a_tap_and_not_while_the_list_scrolls()
    {
        var field = TestScene.Seen(scene.Top, "field", 400, 100).Add<TextInput>();
        Swipe(new Vector2(500, 300), new Vector2(0, 40));
        Assert.False(field.IsEditing);
        Swipe(new Vector2(500, 300), Vector2.Zero);
        Assert.True(field.IsEditing);
    }

    private void Swipe(Vector2 start, params ReadOnlySpan<Vector2> ways)
    {
        scene.User.Touch(0, start, true);
        scene.Frame();
        foreach (var way in ways)
        {
            scene.User.Touch(0, start + way, true);
            scene.Frame();
        }
        scene.User.Touch(0, start + ways[^1], false);
        scene.Frame();
    }
}
