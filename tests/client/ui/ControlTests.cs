using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

public class ControlTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> diary = [];

    public void Dispose() => game.Dispose();

    /// <summary>A control of a grid that notes the borders that it was led against.</summary>
    private sealed class Cell : SelectionButton
    {
        public static readonly List<string> Nobody = [];
        public List<string> Diary { get; set; } = Nobody;
        public int Columns { get; set; } = 1;

        public override int GetColumnsCount() => Columns;
        public override void OnNavigationLeftBorder() => Diary.Add("left");
        public override void OnNavigationRightBorder() => Diary.Add("right");
        public override void OnNavigationUpBorder() => Diary.Add("up");
        public override void OnNavigationDownBorder() => Diary.Add("down");
    }

    private List<Cell> Grid(int count, int columns)
    {
        var parent = new Node("Grid", game.Stage);
        return [.. Enumerable.Range(0, count).Select(n =>
        {
            var cell = game.Control<Cell>(n.ToString(), n % columns * 100, n / columns * -100, parent);
            (cell.Diary, cell.Columns, cell.manuallySetNavigation) = (diary, columns, false);
            return cell;
        })];
    }

    [Theory]
    [InlineData(7, 3, 3, Key.Down, "6")]
    [InlineData(7, 3, 4, Key.Down, "6")]
    [InlineData(7, 3, 5, Key.Down, "6")]
    [InlineData(7, 3, 6, Key.Down, "down")]
    [InlineData(7, 3, 2, Key.Right, "right")]
    [InlineData(7, 3, 6, Key.Right, "right")]
    [InlineData(7, 3, 1, Key.Up, "up")]
    [InlineData(7, 3, 3, Key.Left, "left")]
    [InlineData(6, 3, 2, Key.Down, "5")]
    [InlineData(6, 3, 3, Key.Down, "down")]
    public void Keys_lead_through_a_grid(int count, int columns, int from, Key key, string expected)
    {
        var cells = Grid(count, columns);
        cells[from].Selectable!.Select();
        game.Press(key);
        Assert.Equal(expected, diary.SingleOrDefault() ?? game.Selected!.Name);
    }

    [Fact]
    public void A_hidden_cell_keeps_its_place_and_stops_the_way()
    {
        var cells = Grid(3, 1);
        cells[1].Node.Active = false;
        cells[0].Selectable!.Select();
        game.Press(Key.Down);
        Assert.Equal("0", game.Selected!.Name);
    }

    [Fact]
    public void A_control_tells_what_the_user_does_with_it()
    {
        var (a, b) = (Told("a", 0), Told("b", 200));
        a.Selectable!.Navigation = new Navigation { Mode = NavigationMode.Explicit, Right = b.Selectable };
        game.Point(a.Node);
        game.Click(a.Node);
        game.Press(Key.Right);
        game.Press(Key.Enter);
        game.User.MovePointer(default);
        game.Loop.Step();
        Assert.Equal("a hover on, a pressed, a hover off, b hover on, b selected, a hover off, b pressed", string.Join(", ", diary));
        Assert.Equal("enter-a click-a pad-b click-b", game.Heard.Take());
    }

    [Fact]
    public void A_control_is_lit_when_keys_reach_it_under_the_resting_mouse()
    {
        var (a, b) = (Told("a", 0), Told("b", 200));
        a.Selectable!.Navigation = new Navigation { Mode = NavigationMode.Explicit, Right = b.Selectable };
        a.Selectable.Select();
        game.Point(b.Node);
        game.Press(Key.Right);
        game.Loop.Step();
        Assert.Equal((false, true), (a.hoverd, b.hoverd));
    }

    private SelectionButton Told(string name, float x)
    {
        var control = game.Control<SelectionButton>(name, x);
        (control.SoundLabelClick, control.SoundLabelPointerEnter, control.SoundLabelSelectedGamePad) = ($"click-{name}", $"enter-{name}", $"pad-{name}");
        control.SetHoverOnEvent(() => diary.Add(name + " hover on"));
        control.SetHoverOffEvent(() => diary.Add(name + " hover off"));
        control.SetSelectEvent(() => diary.Add(name + " selected"));
        control.SetClickEvent(() => diary.Add(name + " pressed"));
        return control;
    }

    [Fact]
    public void One_listener_to_a_side_silences_all_sides()
    {
        var cells = Grid(2, 1);
        cells[0].SetNavigationEvent(MoveDirection.Left, () => diary.Add("heard"));
        cells[0].Selectable!.Select();
        game.Press(Key.Down);
        game.Press(Key.Left);
        Assert.Equal("0", game.Selected!.Name);
        Assert.Equal(["heard"], diary);
    }

    [Fact]
    public void Hidden_neighbors_are_passed_over()
    {
        var row = Enumerable.Range(0, 4).Select(n => game.Control<SelectionButton>(n.ToString(), n * 100)).ToList();
        for (var i = 0; i < 3; i++) row[i].Selectable!.Navigation = new Navigation { Mode = NavigationMode.Explicit, Right = row[i + 1].Selectable };
        row[1].Node.Active = row[2].Node.Active = false;
        row[0].Selectable!.Select();
        game.Press(PadButton.Right);
        Assert.Equal("3", game.Selected!.Name);
    }

    [Theory]
    [InlineData(true, 0)] // who holds a sign to learn what it means does not want to press it
    [InlineData(false, 1)]
    public void Only_a_finger_gives_up_its_press_for_the_meaning_of_a_sign(bool isFinger, int presses)
    {
        var sign = Told("sign", 0);
        sign.Node.Add<WordHint>().Text = "Keep this list open";
        var middle = sign.Rect!.ToScreen(sign.Rect.Area.Center)!.Value;
        Touch(isDown: true);
        game.Wait();
        Touch(isDown: false);
        Assert.Equal(presses, diary.Count(line => line == "sign pressed"));

        void Touch(bool isDown)
        {
            if (isFinger) game.User.Touch(1, middle, isDown);
            else
            {
                game.User.MovePointer(middle);
                game.User.SetMouse(MouseButton.Left, isDown);
            }
            game.Loop.Step();
        }
    }

    [Fact]
    public void What_slides_under_a_resting_mouse_takes_nothing_from_the_keys()
    {
        var (a, b) = (game.Control<SelectionButton>("a"), game.Control<SelectionButton>("b", 200));
        b.selectedWhenHover = true;
        game.Point(a.Node);
        a.Selectable!.Select();
        game.Stage.Rect!.AnchoredPosition += new System.Numerics.Vector2(-200, 0); // a list scrolls
        game.Loop.Step();
        game.Loop.Step();
        Assert.True(b.hovering);
        Assert.Equal("a", game.Selected!.Name);
        game.User.MovePointer(default);
        game.Loop.Step();
        Assert.Equal("a", game.Selected!.Name);
        game.Point(b.Node);
        Assert.Equal("b", game.Selected!.Name);
        game.User.MovePointer(default);
        game.Loop.Step();
        Assert.Null(game.Selected);
    }

    [Theory]
    [InlineData(false, false, "click on", true)]
    [InlineData(true, false, "click submit", true)]
    [InlineData(false, true, "on on", true)]
    [InlineData(true, true, "off off", false)]
    public void A_press_turns_a_toggle(bool isOn, bool canToggleOffSelf, string expected, bool after)
    {
        var toggle = game.Control<SelectionToggle>("toggle");
        (toggle.isOn, toggle.canToggleOffSelf) = (isOn, canToggleOffSelf);
        (toggle.SoundLabelClick, toggle.SoundLabelClickOn, toggle.SoundLabelClickOff) = ("click", "on", "off");
        toggle.SetToggleOnEvent(() => diary.Add("on"));
        toggle.SetToggleOffEvent(() => diary.Add("off"));
        toggle.SetSubmitEvent(() => diary.Add("submit"));
        game.Click(toggle.Node);
        Assert.Equal((expected, after), ($"{game.Heard.Take()} {string.Join(' ', diary)}", toggle.isOn));
    }

    [Fact]
    public void Of_exclusive_toggles_one_is_on()
    {
        var group = new Node("Group", game.Stage);
        var toggles = Enumerable.Range(0, 3).Select(n => game.Control<SelectionToggle_Exclusive>(n.ToString(), n * 100, 0, group)).ToList();
        foreach (var toggle in toggles) toggle.SetToggleOffEvent(() => diary.Add(toggle.Node.Name));
        toggles[0].SetToggleOn();
        toggles[2].SetToggleOn();
        Assert.Equal([false, false, true], toggles.Select(toggle => toggle.isOn));
        Assert.Equal("1 2 0 1", string.Join(' ', diary)); // also those that were off
    }

    [Theory]
    [InlineData("7", Key.Up, "17")]
    [InlineData("7", Key.Down, "-3")]
    [InlineData("7", Key.Right, "8")]
    [InlineData("7", Key.Left, "6")]
    [InlineData("", Key.Up, "")]
    public void Arrows_count_a_number_that_is_edited(string text, Key key, string expected)
    {
        var node = new Node("Field", game.Stage);
        var input = node.Add<TextInput>();
        (input.Kind, input.Text) = (TextKind.Integer, text);
        node.Add<SelectionInputField>();
        input.Edit();
        game.Press(key);
        Assert.Equal((expected, "Field"), (input.Text, game.Selected!.Name));
    }

    [Fact]
    public void A_screen_remembers_where_the_user_was()
    {
        game.Program.Views = new TestViews { IsQuick = true };
        var screen = game.Program.AddServant<TestScreen>();
        game.Program.ShiftToServant(screen);
        game.Wait();
        var control = game.Control<SelectionButton>("a", 0, 0, screen.servantUI!.Root!.Node);
        game.Click(control.Node);
        Assert.Same(control.Selectable, screen.lastSelectable);
        game.Tree.Events.Focus.Select(null);
        game.Press(Key.Left); // the first arrow finds the way in
        Assert.Equal("a", game.Selected!.Name);
    }
}
