using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

/// <summary>Every control as the game's views make it, used with one device alone.</summary>
public class DeviceTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> diary = [];
    private readonly Node button, toggle, field, slider;

    public DeviceTests()
    {
        game.Program.Views = new TestViews { IsQuick = true };
        var screen = game.Program.AddServant<TestScreen>();
        game.Program.ShiftToServant(screen);
        game.Wait();
        var column = new Node("Column", screen.servantUI!.Root!.Node);
        column.Rect!.SizeDelta = new System.Numerics.Vector2(500, 600);
        column.Add<Column>().Spacing = 20;
        button = Add(column, "navButton");
        toggle = Add(column, "navToggle");
        field = Add(column, "navInput");
        slider = Add(column, "slider");
        screen.servantUI.defaultSelectable = button.Get<Control>();
        button.Get<SelectionButton>()!.SetClickEvent(() => diary.Add("pressed"));
        toggle.Get<SelectionToggle>()!.SetToggleOnEvent(() => diary.Add("on"));
        field.Get<TextInput>()!.Ended.Add(text => diary.Add($"typed {text}"));
        slider.Get<Slider>()!.Changed.Add(value => diary.Add($"{value:0.0}"));
        game.Tree.Events.Focus.Changed.Add(change => diary.Add("to " + (change.Now?.Name ?? "nobody")));
        game.Loop.Step();
        game.Heard.Take();
    }

    public void Dispose() => game.Dispose();

    private Node Add(Node column, string piece)
    {
        var node = game.Program.Library.Make("pieces/" + piece, column);
        node.Name = piece;
        return node;
    }

    private string Diary => string.Join(", ", diary);

    [Fact]
    public void The_mouse_is_enough()
    {
        game.Click(button);
        game.Click(toggle);
        game.Click(field);
        game.User.Type("Vera");
        game.Click(slider);
        Assert.Equal("to navButton, pressed, to nobody, to navToggle, on, to nobody, to navInput, typed Vera, to nobody, to slider, 0.5", Diary);
        Assert.Equal("SE_MENU_DECIDE SE_MENU_S_DECIDE_01", game.Heard.Take());
    }

    [Fact]
    public void The_keyboard_is_enough()
    {
        game.Press(Key.Down);
        game.Press(Key.Enter);
        game.Press(Key.Down);
        game.Press(Key.Enter);
        game.Press(Key.Down);
        game.Press(Key.Enter);
        game.User.Type("Vera");
        game.Press(Key.Enter);
        game.Press(Key.Down);
        game.Press(Key.Right);
        Assert.Equal("to navButton, pressed, to navToggle, on, to navInput, typed Vera, to slider, 0.1", Diary);
        Assert.Equal("SE_MENU_DECIDE SE_MENU_SELECT_01 SE_MENU_S_DECIDE_01 SE_MENU_SELECT_01", game.Heard.Take());
    }

    [Fact]
    public void The_pad_is_enough()
    {
        game.Press(PadButton.Down);
        game.Press(PadButton.South);
        game.Press(PadButton.Down);
        game.Press(PadButton.South);
        game.Press(PadButton.Down);
        game.Press(PadButton.South);
        game.User.Type("Vera");
        game.Loop.Step();
        game.Press(PadButton.East); // ends the typing, and nothing else
        game.Press(PadButton.Down);
        game.Press(PadButton.Right);
        Assert.Equal("to navButton, pressed, to navToggle, on, to navInput, typed Vera, to slider, 0.1", Diary);
        Assert.Equal("SE_MENU_DECIDE SE_MENU_SELECT_01 SE_MENU_S_DECIDE_01 SE_MENU_SELECT_01", game.Heard.Take());
    }

    [Fact]
    public void Confirm_and_back_change_places_on_the_pad_and_in_the_signs()
    {
        Config.Set(ClientOptions.SwapConfirm, true);
        game.Program.Input.ApplyPadLayout();
        game.Press(PadButton.Down);
        game.Press(PadButton.East);
        Assert.Equal("to navButton, pressed", Diary);
        Assert.Equal("A confirms, B goes back", AboutPage.NameButtons("{ButtonSouth} confirms, {ButtonEast} goes back", PadFamily.Nintendo));
    }
}
