using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Tests.Engine.Space;

public sealed class PickerTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly Picker picker;

    public PickerTests()
    {
        var node = new Node("Camera", scene.Tree.Root);
        node.Transform.Position = new Vector3(0, 0, -50);
        node.Add<Camera>().Angle = 60;
        picker = node.Add<Picker>();
        Box("middle", 0, 0, 0);
        Box("behind", 0, 0, 5);
        Box("left", -10, 1, 0);
        Box("far left", -20, 0, 0);
        Box("above", 1, 10, 0).Transform.Scale = new Vector3(-1, 1, 1); // mirrored boxes are met too
    }

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(0, 0, "middle")]
    [InlineData(-104, 10, "left")]
    [InlineData(10, 104, "above")]
    [InlineData(-104, 200, null)]
    public void The_nearest_box_under_the_pointer_is_hovered(float x, float y, string? expected)
    {
        scene.Point(x, y);
        Assert.Equal(expected, picker.Hovered?.Name);
    }

    [Fact]
    public void Nothing_is_met_behind_the_interface()
    {
        TestScene.Seen(scene.Top, "Panel", 60, 60);
        scene.Point(0, 0);
        Assert.Null(picker.Hovered);
        scene.Point(-104, 10);
        Assert.Equal("left", picker.Hovered?.Name);
    }

    [Fact]
    public void A_pointer_that_leaves_the_window_hovers_over_nothing()
    {
        TestScene.Seen(scene.Top, "Panel", 60, 60);
        scene.Point(0, 0);
        scene.User.MovePointer(new Vector2(510, 300)); // the window tells of both at once
        scene.User.LeavePointer();
        scene.Frame();
        Assert.Null(picker.Hovered);
    }

    [Theory]
    [InlineData(10, 1)]
    [InlineData(25, 0)]
    public void A_finger_that_only_passes_does_not_click(float way, int expected)
    {
        var clicks = 0;
        scene.Tree.Space.Boxes.First(box => box.Node.Name == "middle").Node.Add(new Clicks(() => clicks++));
        foreach (var (x, isDown) in ((float, bool)[])[(0, true), (way, true), (0, true), (0, false)])
        {
            scene.User.Touch(0, new Vector2(500 + x, 300), isDown);
            scene.Frame();
        }
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void A_canvas_that_lies_on_the_ground_hears_the_pointer_too()
    {
        var board = Node.Flat("Board");
        board.Rect!.SizeDelta = new Vector2(200, 100);
        board.Transform.Scale = new Vector3(0.05f);
        board.Transform.Angles = new Vector3(50, 20, 0);
        board.Add<Canvas>().IsInSpace = true;
        board.SetParent(scene.Tree.Root);
        var clicks = 0;
        TestScene.Seen(board, "Button", 40, 20, 70, 30).Add(new Clicks(() => clicks++));
        scene.Frame();
        Assert.Equal(new Vector2(200, 100), board.Rect!.Size);

        var at = picker.Node.Get<Camera>()!.ToScreen(board.Transform.ToWorld(new Vector3(70, 30, 0)))!.Value - new Vector2(500, 300);
        scene.Click(at.X, at.Y);
        scene.Click(at.X, at.Y + 60);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("Left", "left")]
    [InlineData("Left Left", "far left")]
    [InlineData("Left Left Right", "left")]
    [InlineData("Up", "above")]
    [InlineData("Right", "middle")] // nobody there: it stays
    public void Code_moves_the_hover_over_the_screen(string moves, string expected)
    {
        picker.Hover(picker.NodeAt(new Vector2(500, 300)));
        foreach (var move in moves.Split(' ')) picker.Move(Enum.Parse<MoveDirection>(move));
        scene.Frame(); // a resting pointer takes nothing back
        Assert.Equal(expected, picker.Hovered?.Name);
    }

    [Fact]
    public void A_press_by_code_is_a_click_unless_the_hover_moved_on()
    {
        var clicks = 0;
        picker.Hover(scene.Tree.Root.Find("left"));
        picker.Hovered!.Add(new Clicks(() => clicks++));
        picker.Press();
        picker.Release();
        Assert.Equal(1, clicks);
        picker.Press();
        picker.Move(MoveDirection.Right);
        picker.Release();
        Assert.Equal(1, clicks);
        picker.Hover(scene.Tree.Root.Find("left"));
        picker.Hovered.DestroyNow();
        scene.Frame();
        Assert.Null(picker.Hovered);
    }

    [Theory]
    [InlineData(-104, 10)] // over another box
    [InlineData(-200, -200)] // over the interface
    public void A_finger_clicks_wherever_the_mouse_rests(float mouseX, float mouseY)
    {
        var clicks = 0;
        TestScene.Seen(scene.Top, "Panel", x: -200, y: -200);
        scene.Tree.Root.Find("middle")!.Add(new Clicks(() => clicks++));
        scene.Point(mouseX, mouseY);
        foreach (var isDown in (bool[])[true, false])
        {
            scene.User.Touch(0, new Vector2(500, 300), isDown);
            scene.Frame();
        }
        Assert.Equal((1, null), (clicks, picker.Hovered));
    }

    [Fact]
    public void A_finger_clicks_where_the_system_moves_the_mouse_along()
    {
        var clicks = 0;
        scene.Tree.Root.Find("middle")!.Add(new Clicks(() => clicks++));
        foreach (var (x, isDown) in ((float, bool)[])[(500, true), (501, false)])
        {
            scene.User.MovePointer(new Vector2(x, 300));
            scene.User.Touch(0, new Vector2(x, 300), isDown);
            scene.Frame();
        }
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(-104, 10)] // on another box
    [InlineData(-200, -200)] // on the interface
    public void A_finger_clicks_while_a_thumb_rests_on_the_screen(float thumbX, float thumbY)
    {
        var clicks = "";
        TestScene.Seen(scene.Top, "Panel", x: -200, y: -200);
        foreach (var name in (string[])["middle", "left"]) scene.Tree.Root.Find(name)!.Add(new Clicks(() => clicks += name));
        var (thumb, finger) = (new TouchPoint(3, new Vector2(500 + thumbX, 300 + thumbY), true), new TouchPoint(4, new Vector2(500, 300), true));
        foreach (var touch in (TouchPoint[])[thumb, finger, finger with { IsDown = false }, thumb with { IsDown = false }])
        {
            scene.User.Touch(touch.Id, touch.Position, touch.IsDown);
            scene.Frame();
        }
        Assert.Equal(("middle", null), (clicks, picker.Hovered));
    }

    private Node Box(string name, float x, float y, float z)
    {
        var node = new Node(name, scene.Tree.Root);
        node.Transform.Position = new Vector3(x, y, z);
        node.Add<HitBox>().Size = new Vector3(4, 4, 0.5f);
        return node;
    }

    private sealed class Clicks(Action clicked) : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => clicked();
    }
}
