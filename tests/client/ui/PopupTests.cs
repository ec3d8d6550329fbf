using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.UI;
using Corvane3.UI.Popup;

namespace Corvane3.Tests.Client.Ui;

public class PopupTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> answers = [];

    public void Dispose() => game.Dispose();

    private Node Part(string label) => game.Ui.currentPopupB!.Manager!.GetElement(label)!;

    private void Ask() => game.Ui.ShowPopupYesOrNo(["title", "text", "yes", "no"], () => answers.Add("yes"), () => answers.Add("no"));

    [Fact]
    public void Only_the_first_answer_counts()
    {
        Ask();
        game.Wait();
        var (yes, no) = (Part("DecideButton").Get<Button>()!, Part("CancelButton").Get<Button>()!);
        yes.Press();
        yes.Press();
        no.Press();
        game.Wait();
        Assert.Equal(["yes"], answers);
        Assert.Null(game.Ui.currentPopupB);
    }

    [Fact]
    public void Going_back_is_no_answer()
    {
        Ask();
        game.Wait();
        game.Ui.currentPopupB!.quitAction = () => answers.Add("quit");
        game.Heard.Take();
        game.Press(Key.Escape);
        game.Wait();
        Assert.Equal(["quit"], answers);
        Assert.Equal("SE_MENU_CANCEL", game.Heard.Take());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_question_that_can_wait_is_put_off_by_a_click_beside_it(bool canWait)
    {
        game.Ui.Confirm("title", "text", "yes", "no", canWait: canWait);
        game.Wait();
        game.Click(new Vector2(9, 9));
        game.Wait();
        Assert.Equal(canWait, game.Ui.currentPopupB is null);
    }

    [Fact]
    public void A_third_button_answers_neither_way_and_keys_reach_it()
    {
        game.Ui.Confirm("title", "text", "yes", "no", onYes: () => answers.Add("yes"), onNo: () => answers.Add("no"), stay: "stay");
        game.Wait();
        Assert.False(Assert.IsType<UI.Popup.PopupYesOrNo>(game.Ui.currentPopupB).NoSign.Show);
        Part("CancelButton").Get<Button>()!.Select();
        game.Press(Key.Left);
        Assert.Equal("StayButton", game.Selected!.Name);
        game.Press(Key.Enter);
        game.Wait();
        Assert.Empty(answers);
        Assert.Null(game.Ui.currentPopupB);
    }

    [Fact]
    public void An_arrow_key_shows_where_keys_begin_and_what_opens_then_shows_it_by_itself()
    {
        Ask();
        game.Wait();
        Assert.Null(game.Selected);
        game.Press(Key.Down);
        Assert.Equal("DecideButton", game.Selected!.Name);
        game.Press(Key.Enter);
        game.Wait();
        Ask();
        game.Wait();
        Assert.Equal("DecideButton", game.Selected!.Name);
    }

    [Theory]
    [InlineData(false, "yes")]
    [InlineData(true, "no")]
    public void While_the_mouse_is_used_Enter_presses_the_brass_button_which_destroys_nothing(bool warning, string expected)
    {
        game.Ui.Confirm("title", "text", "yes", "no", warning, () => answers.Add("yes"), () => answers.Add("no"));
        game.Wait();
        Assert.Null(game.Selected);
        game.Press(Key.Enter);
        game.Wait();
        Assert.Equal([expected], answers);
    }

    [Theory]
    [InlineData(false, "", "CancelButton DecideButton")]
    [InlineData(true, "", "DecideButton CancelButton")]
    [InlineData(false, "stay", "StayButton CancelButton DecideButton")]
    [InlineData(true, "stay", "DecideButton CancelButton StayButton")]
    public void The_user_says_on_which_side_one_decides(bool confirm, string stay, string expected)
    {
        Config.Set(ClientOptions.Confirm, confirm);
        game.Ui.Confirm("title", "text", "yes", "no", stay: stay);
        game.Wait();
        var row = Part("DecideButton").Parent!.Children.Where(button => button.Active).ToList();
        Assert.Equal(expected, string.Join(' ', row.OrderBy(button => button.Rect!.Position.X).Select(button => button.Name)));
        row.MinBy(button => button.Rect!.Position.X)!.Get<Button>()!.Select();
        foreach (var next in expected.Split(' ')[1..])
        {
            game.Press(Key.Right);
            Assert.Equal(next, game.Selected!.Name);
        }
        game.Press(Key.Right);
        Assert.Equal(expected.Split(' ')[^1], game.Selected!.Name);
    }

    [Theory]
    [InlineData("r:closed", "r", "closed")]
    [InlineData("open", "", "open")]
    [InlineData("a:b:c", "", "a")]
    [InlineData("", "", "")]
    public void An_entry_may_name_its_color(string entry, string color, string text) =>
        Assert.Equal(new Choice(text, color), Choice.Parse(entry));

    [Fact]
    public void A_choice_tells_which_of_two_equal_entries_was_meant()
    {
        var chosen = -1;
        game.Ui.Choose("title", "", [new("same"), new("Name: with a colon"), new("same")], place => chosen = place, () => answers.Add("quit"));
        game.Wait();
        Assert.False(Part("MessageArea").Active);
        var rows = game.Ui.currentPopupB!.Node.GetInChildren<SelectionToggle_PopupSelectionItem>().ToList();
        Assert.Equal("Name: with a colon", rows[1].GetButtonText());
        game.Click(rows[2].Node);
        game.Wait();
        Assert.Equal(2, chosen);
        Assert.Equal(["quit"], answers);
    }

    [Fact]
    public void Who_asks_with_texts_reads_the_choice_from_the_selection()
    {
        game.Ui.ShowPopupSelection(["title", "text", "g:first", "second"], () => answers.Add(game.Selected!.Get<SelectionButton>()!.GetButtonText()));
        game.Wait();
        game.Press(PadButton.Down);
        game.Press(PadButton.Down);
        game.Press(PadButton.South);
        game.Wait();
        Assert.Equal(["second"], answers);
    }

    [Theory, InlineData(0, true), InlineData(0.5f, true), InlineData(0.5f, false)]
    public void After_the_wheel_an_arrow_key_begins_at_an_entry_in_sight(float position, bool afterKeys)
    {
        game.Ui.Choose("title", "", [.. Enumerable.Range(0, 40).Select(n => new Choice($"{n}"))], _ => { });
        game.Wait();
        if (afterKeys) game.Press(Key.Down);
        var area = Part("EntryButtonsScrollView").Get<ScrollArea>()!;
        area.VerticalPosition = position;
        game.Loop.Step();
        Assert.Null(game.Selected);
        game.Press(Key.Down);
        var (row, window) = (game.Selected!.Rect!, (area.Window ?? area.Content!.Node.Parent!.Rect)!);
        Assert.InRange(row.ToScreen(row.Area.Min)!.Value.Y, window.ToScreen(window.Area.Min)!.Value.Y, float.MaxValue);
        Assert.InRange(row.ToScreen(row.Area.Max)!.Value.Y, 0, window.ToScreen(window.Area.Max)!.Value.Y);
    }

    [Fact]
    public void A_name_that_is_typed_can_name_a_file()
    {
        game.Ui.ShowPopupInput(["title", "old"], answers.Add, validationType: ValidationType.Path);
        game.Wait();
        game.User.Type("my/deck:2 .");
        game.Loop.Step();
        game.Press(Key.Enter);
        game.Wait();
        Assert.Equal(["mydeck2"], answers);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void A_double_click_asks_for_a_name_once_and_leaves_it_to_be_typed(double pause)
    {
        var button = game.Control<SelectionButton>("New", -600, 300);
        button.Node.Get<Button>()!.Clicked.Add(_ => game.Ui.Prompt("title", "old", answers.Add));
        game.Click(button.Node);
        game.Wait(pause);
        game.Click(button.Node);
        foreach (var letter in "new")
        {
            game.User.Type($"{letter}");
            game.Loop.Step();
        }
        game.Wait();
        game.Press(Key.Enter);
        game.Wait();
        Assert.Equal(["new"], answers);
        Assert.Null(game.Ui.currentPopupB);
    }

    [Fact]
    public void Of_very_many_popups_at_once_the_newest_is_shown()
    {
        for (var i = 1; i <= 1000; i++) game.Ui.Alert($"{i}", "");
        game.Wait();
        Assert.Equal("1000", game.Ui.currentPopupB!.args[0]);
        Assert.InRange(game.Ui.Node.GetInChildren<UI.Popup.PopupConfirm>().Count(), 2, 20);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Back_leaves_a_name_and_the_window_that_asks_for_it_at_once(bool byPad)
    {
        game.Ui.Prompt("title", "", answers.Add);
        game.Wait();
        game.User.Type("new");
        game.Loop.Step();
        if (byPad) game.Press(PadButton.East);
        else game.Press(Key.Escape);
        game.Wait();
        Assert.Null(game.Ui.currentPopupB);
        Assert.Empty(answers);
    }

    [Theory]
    [InlineData("old", "DecideButton")]
    [InlineData("", "CancelButton")]
    public void Keys_lead_from_a_name_to_what_can_be_pressed(string name, string below)
    {
        game.Ui.ShowPopupInput(["title", name], answers.Add, validationType: ValidationType.Path);
        game.Wait();
        Part("CancelButton").Get<Button>()!.Select();
        game.Press(Key.Up);
        game.Press(Key.Down);
        Assert.Equal(below, game.Selected!.Name);
        game.Press(Key.Left);
        Assert.Equal("CancelButton", game.Selected!.Name);
    }

    [Fact]
    public void A_file_needs_a_name()
    {
        game.Ui.ShowPopupInput(["title", ""], answers.Add, validationType: ValidationType.Path);
        game.Wait();
        game.Press(Key.Enter);
        game.Wait();
        Assert.False(Part("DecideButton").Get<Button>()!.CanBeUsed);
        game.User.Type("new");
        game.Loop.Step();
        Assert.True(Part("DecideButton").Get<Button>()!.CanBeUsed);
        game.Press(Key.Enter);
        game.Wait();
        Assert.Equal(["new"], answers);
    }

    [Fact]
    public void A_hand_has_to_be_shown()
    {
        var hand = 0;
        game.Ui.ShowPopup<Corvane3.UI.Popup.PopupRockPaperScissors>("Popup/PopupRockPaperScissors.prefab", popup =>
        {
            popup.args = ["title"];
            popup.handAction = chosen => hand = chosen;
        });
        game.Wait();
        game.Press(Key.Escape);
        game.Click(new Vector2(20, 20)); // beside the window
        game.Wait();
        Assert.NotNull(game.Ui.currentPopupB);
        game.Click(Part("ScissorsButton"));
        game.Wait();
        Assert.Equal(1, hand);
        Assert.Null(game.Ui.currentPopupB);
    }

    [Fact]
    public void Of_two_older_popups_the_lower_one_gets_the_way_back()
    {
        game.Program.currentServant = game.Program.AddServant<TestScreen>();
        var lower = OpenOld();
        game.Wait();
        var upper = OpenOld();
        game.Wait();
        game.Program.currentServant.returnAction!();
        game.Wait();
        Assert.True(upper.IsDestroyed);
        Assert.Same(lower, game.Ui.currentPopup);
        game.Program.currentServant.returnAction!();
        game.Wait();
        Assert.Null(game.Ui.currentPopup);
        Assert.Null(game.Program.currentServant.returnAction);
    }

    [Theory]
    [InlineData("2000", 1.5f, -832.5f)]
    [InlineData("1000", 1f, -735f)]
    public void An_older_popup_waits_below_the_screen(string scale, float expectedScale, float expectedY)
    {
        Config.Set("UIScale", scale);
        var popup = OpenOld();
        Assert.Equal((expectedScale, expectedY), (popup.window!.Scale.X, popup.window.AnchoredPosition.Y));
    }

    private PopupBase OpenOld()
    {
        var node = Node.Flat("old");
        var popup = node.Add<Corvane3.UI.PopupConfirm>();
        popup.window = new Node("Window", node).Rect;
        popup.selections = ["title", "text"];
        node.SetParent(game.Ui.popup);
        popup.Show();
        return popup;
    }
}
