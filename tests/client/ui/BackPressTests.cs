using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

/// <summary>Of all that is open the last one answers the wish to go back, and only it.</summary>
public class BackPressTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly TestScreen screen;

    public BackPressTests()
    {
        var views = game.Program.Views;
        game.Program.Views = new TestViews { IsQuick = true };
        screen = game.Program.AddServant<TestScreen>();
        screen.Initialize();
        game.Program.ShiftToServant(screen);
        game.Wait();
        game.Program.Views = views;
    }

    public void Dispose() => game.Dispose();

    private string Open() =>
        string.Join(' ',
            new object?[] { game.Ui.currentSidePanel, game.Ui.currentPopupB,
                UIManager.InputBlocker }.OfType<Component>().Select(holder => holder.GetType().Name));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_press_closes_one_holder(bool byMouse)
    {
        TestPanel.Open(game);
        game.Wait();
        game.Ui.ShowPopupConfirm(["title", "text"]);
        game.Wait();
        TestSheet.Open(game);
        game.Wait();
        var seen = new List<string> { Open() };
        for (var i = 0; i < 4; i++)
        {
            if (byMouse) game.Click(game.Ui.Node, MouseButton.Right);
            else game.Press(Key.Escape);
            game.Wait();
            seen.Add(Open() + (screen.Diary.Contains("left") ? "left" : ""));
        }
        Assert.Equal(["TestPanel PopupConfirm TestSheet", "TestPanel PopupConfirm", "TestPanel", "", "left"], seen);
    }

    [Fact]
    public void What_closes_below_leaves_the_top_its_input()
    {
        var below = TestSheet.Open(game);
        game.Wait();
        var top = TestSheet.Open(game);
        game.Wait();
        below.Hide();
        game.Wait();
        Assert.Same(top, UIManager.InputBlocker);
        Assert.True(top.NeedResponse());
        game.Press(Key.Escape);
        game.Wait();
        Assert.Null(UIManager.InputBlocker);
        Assert.True(screen.NeedResponseInput());
    }

    [Fact]
    public void Who_comes_or_goes_does_not_answer_and_nobody_else_does()
    {
        game.Ui.ShowPopupConfirm(["title", "text"]);
        game.Loop.Step();
        game.Loop.Step();
        game.Press(Key.Escape); // while it slides in
        game.Wait();
        Assert.Equal("PopupConfirm", Open());
        Assert.DoesNotContain("left", screen.Diary);
    }

    [Fact]
    public void A_destroyed_holder_keeps_nobody_out()
    {
        var sheet = TestSheet.Open(game);
        game.Wait();
        sheet.Node.DestroyNow();
        Assert.Null(UIManager.InputBlocker);
        Assert.True(screen.NeedResponseInput());
    }

    [Fact]
    public void A_side_panel_does_not_get_the_input_back()
    {
        var first = TestPanel.Open(game);
        game.Wait();
        var second = TestPanel.Open(game);
        game.Wait();
        second.Hide();
        game.Wait();
        Assert.Null(game.Ui.currentSidePanel);
        Assert.True(first.showing);
        Assert.True(screen.NeedResponseInput());
    }

    [Fact]
    public void A_menu_that_slides_in_while_the_screen_is_taken_away_goes_too()
    {
        game.Ui.ShowSubMenu(["Test Hand"], [() => { }]);
        game.Loop.Step();
        game.Loop.Step();
        Assert.NotNull(UIManager.InputBlocker);
        game.Ui.Holders.Interrupt();
        game.Wait();
        Assert.Null(UIManager.InputBlocker);
    }
}
