using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

public class InputTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    private sealed class Cursor : ICursor
    {
        public bool IsVisible { get; set; } = true;
        public Vector2 Place { get; private set; }
        public void MoveTo(Vector2 pixel) => Place = pixel;
    }

    [Fact]
    public void The_cursor_hides_from_the_pad_and_comes_back_where_it_was()
    {
        var cursor = new Cursor();
        game.Program.Input.Cursor = cursor;
        game.User.MovePointer(new Vector2(300, 200));
        game.Loop.Step();
        game.Press(PadButton.Down);
        Assert.Equal((false, true), (cursor.IsVisible, UserInput.NeedDefaultSelect()));
        game.User.MovePointer(new Vector2(300, 200)); // as the wheel does
        game.Loop.Step();
        Assert.True(game.Program.Input.Now.IsPointerInside);
        game.Press(PadButton.Down);
        game.Loop.Step();
        Assert.False(game.Program.Input.Now.IsPointerInside);
        game.User.MovePointer(new Vector2(305, 200));
        game.Loop.Step();
        Assert.False(cursor.IsVisible); // a push against the table
        game.User.MovePointer(new Vector2(320, 200));
        game.Loop.Step();
        Assert.Equal((true, new Vector2(300, 200), false), (cursor.IsVisible, cursor.Place, UserInput.NeedDefaultSelect()));
        game.Press(PadButton.Down);
        game.User.Touch(1, new Vector2(300, 200), down: true);
        game.Loop.Step();
        Assert.False(UserInput.NeedDefaultSelect()); // or a list would jump back to its first row below the finger
    }

    [Fact]
    public void The_first_key_after_the_mouse_leads_already_for_what_it_presses()
    {
        var leads = false;
        var button = game.Control<SelectionButton>("Chosen by the mouse");
        game.Click(button.Node);
        Assert.False(UserInput.NeedDefaultSelect());
        button.SetClickEvent(() => leads = UserInput.NeedDefaultSelect());
        game.Press(Key.Enter);
        Assert.True(leads);
    }

    [Theory]
    [InlineData(ValidationType.Path, 0, "a:b", "ab")]
    [InlineData(ValidationType.Path, 5, "ab:cdefg", "abcd")]
    [InlineData(ValidationType.NoSpace, 0, "a b:c", "ab:c")]
    [InlineData(ValidationType.None, 3, "a b c", "a b")]
    public void A_field_takes_out_what_must_not_stand_in_it(ValidationType type, int most, string pasted, string expected)
    {
        var node = new Node("Field", game.Stage);
        var input = node.Add<TextInput>();
        var validation = node.Add<InputValidation>();
        (validation.type, validation.maxLenght) = (type, most);
        input.Text = pasted;
        Assert.Equal(expected, input.Text);
    }

    [Theory]
    [InlineData(60, 0, "right")]
    [InlineData(-60, 10, "left")]
    [InlineData(50, 0, "")]
    [InlineData(60, 80, "")]
    [InlineData(700, 0, "right")] // it ends outside
    public void A_sideways_drag_is_a_swipe(float x, float y, string expected)
    {
        var heard = "";
        var swipes = new Node("Area", game.Stage).Add<SwipeArea>();
        swipes.Rect!.SizeDelta = new Vector2(900);
        swipes.OnSwipeLeft.Add(_ => heard += "left");
        swipes.OnSwipeRight.Add(_ => heard += "right");
        game.Point(swipes.Node);
        game.User.SetMouse(MouseButton.Left, true);
        game.Loop.Step();
        game.User.MovePointer(game.User.Current.Pointer + new Vector2(x, y));
        game.User.SetMouse(MouseButton.Left, false);
        game.Loop.Step();
        Assert.Equal(expected, heard);
    }

    [Theory]
    [InlineData(SafeAreaAdapter.Mode.SafeArea, 104.3f, 0)]
    [InlineData(SafeAreaAdapter.Mode.MinOutside, -104.3f, 0)]
    [InlineData(SafeAreaAdapter.Mode.MaxOnly, 0, 0)]
    public void A_panel_keeps_out_of_the_notch(SafeAreaAdapter.Mode mode, float left, float right)
    {
        var adapter = new SafeAreaAdapter { horizontalMode = mode };
        var node = new Node("Panel", game.Stage);
        node.Rect!.Stretch();
        node.Add(adapter);
        game.Tree.ScreenSize = new Vector2(2400, 1080);
        game.Program.Screen.SafeAreaSource = () => new Rect(100, 0, 2300, 1080);
        game.Loop.Step();
        Assert.Equal(left, node.Rect.OffsetMin.X, 0.1f);
        Assert.Equal(right, node.Rect.OffsetMax.X, 0.1f);
    }

    [Fact]
    public void A_panel_fills_a_window_whose_new_size_the_screen_learns_a_frame_later()
    {
        var node = new Node("Panel", game.Stage);
        node.Rect!.Stretch();
        node.Add<SafeAreaAdapter>();
        game.Program.Screen.SafeAreaSource = () => new Rect(0, 0, 1600, 900);
        game.Loop.Step();
        game.Tree.ScreenSize = new Vector2(1600, 900);
        game.Loop.Step();
        Assert.Equal((Vector2.Zero, Vector2.Zero), (node.Rect.OffsetMin, node.Rect.OffsetMax));
    }

    [Fact]
    public void A_sound_event_is_remembered()
    {
        Assert.False(EventSEPlayer.HasRecentEvent("", -1000));
        game.Wait(10);
        EventSEPlayer.RegisterEvent("SE_MENU_SELECT_01");
        game.Wait(1);
        Assert.True(EventSEPlayer.HasRecentEvent("se_menu", 10));
        Assert.False(EventSEPlayer.HasRecentEvent("se_menu", 10.5));
    }
}
