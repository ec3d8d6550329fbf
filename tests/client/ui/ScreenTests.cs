using Corvane3.Engine.Input;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

public class ScreenTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly TestViews views = new();

    public ScreenTests() => game.Program.Views = views;

    public void Dispose() => game.Dispose();

    private TestScreen Add(int depth = 1, string address = "view")
    {
        var screen = game.Program.AddServant<TestScreen>();
        (screen.OwnDepth, screen.Address) = (depth, address);
        screen.Initialize();
        return screen;
    }

    private TestScreen AddShown(int depth = 1)
    {
        views.IsQuick = true;
        var screen = Add(depth);
        game.Program.ShiftToServant(screen);
        game.Wait();
        return screen;
    }

    private TestScreen AddWithFaces(string classic, ScreenFace? fixedFace = null)
    {
        views.IsQuick = true;
        var screen = Add();
        (screen.ClassicAddress, screen.OwnFace) = (classic, fixedFace);
        game.Program.ShiftToServant(screen);
        game.Wait(1);
        return screen;
    }

    [Fact]
    public void More_swaps_to_the_classic_view_which_stays_until_back()
    {
        var screen = AddWithFaces("classic");
        game.Click(screen.Node.GetInChildren<SelectionButton>().Single().Node);
        game.Wait();
        Assert.Equal("classic", screen.servantUI!.Node.Name);

        AddShown(depth: 2);
        game.Program.ShiftToServant(screen);
        game.Wait();
        Assert.Equal("classic", screen.servantUI.Node.Name);

        game.Press(Key.Escape);
        game.Wait();
        Assert.Equal("view", screen.servantUI.Node.Name);
        Assert.DoesNotContain("left", screen.Diary);
    }

    [Theory]
    [InlineData("unbuilt", null, "view")]
    [InlineData("classic", ScreenFace.Page, "view")]
    [InlineData("classic", ScreenFace.Classic, "classic")]
    public void Without_a_choice_of_faces_there_is_no_More_and_back_leaves(string classic, ScreenFace? fixedFace, string shown)
    {
        var screen = AddWithFaces(classic, fixedFace);
        Assert.Equal(shown, screen.servantUI!.Node.Name);
        Assert.Empty(screen.Node.GetInChildren<SelectionButton>());
        game.Press(Key.Escape);
        Assert.Contains("left", screen.Diary);
    }

    [Fact]
    public void A_show_waits_for_its_view_and_loads_it_once()
    {
        var screen = Add();
        screen.Show(5);
        screen.Show(7);
        screen.PreloadUI();
        Assert.Equal(1, views.Asked);
        Assert.True(screen.inTransition);
        views.Deliver();
        game.Wait();
        Assert.Equal(["loaded", "shows from 5", "shown"], screen.Diary);
        Assert.True(screen.NeedResponseInput());
    }

    [Fact]
    public void A_view_that_comes_too_late_stays_hidden()
    {
        var screen = Add();
        screen.Show(0);
        screen.Hide(0);
        views.Deliver();
        game.Wait();
        Assert.Equal(["loaded"], screen.Diary);
        Assert.False(screen.inTransition);
        Assert.False(screen.servantUI!.Node.Active);
    }

    [Fact]
    public void The_end_of_an_older_transition_counts_no_more()
    {
        var screen = AddShown();
        screen.Diary.Clear();
        screen.Hide(0);
        game.Wait(0.1);
        screen.Show(0);
        game.Wait(0.35); // the hiding would have ended by now
        Assert.Equal(["shows from 0"], screen.Diary);
        Assert.True(screen.inTransition);
        game.Wait();
        Assert.Equal("shown", screen.Diary[^1]);
        Assert.True(screen.servantUI!.Node.Active);
    }

    [Fact]
    public void A_screen_without_a_view_lets_the_last_one_come_back()
    {
        LoggedErrors.Expect("no such view");
        var first = AddShown();
        views.IsQuick = false;
        var broken = Add(address: "broken");
        game.Program.ShiftToServant(broken);
        views.Fail(1);
        game.Wait();
        Assert.Same(first, game.Program.currentServant);
        Assert.True(first.NeedResponseInput());
        Assert.False(broken.showing);
        game.Program.ShiftToServant(broken);
        Assert.Equal(3, views.Asked); // it is tried again
    }

    [Fact]
    public void A_screen_may_have_another_view_by_now_and_keeps_each()
    {
        var screen = AddShown();
        var first = screen.servantUI;
        screen.Address = "mobile";
        screen.RefreshView();
        game.Wait();
        Assert.NotSame(first, screen.servantUI);
        Assert.False(first!.Node.Active);
        screen.Address = "view";
        screen.RefreshView();
        game.Wait();
        Assert.Same(first, screen.servantUI);
        Assert.True(first.Node.Active);
        Assert.Equal(2, views.Asked);
    }

    [Fact]
    public void The_way_back_works_after_a_handover_from_a_sub_screen()
    {
        var menu = AddShown(0);
        var settings = Add();
        var next = Add(3);
        next.returnServant = menu;
        game.Program.ShowSubServant(settings);
        game.Wait();
        Assert.False(menu.NeedResponseInput()); // the input belongs to the one in front
        game.Program.ShiftToServant(next);
        game.Wait();
        Assert.False(settings.showing);
        game.Program.ExitCurrentServant();
        game.Wait();
        Assert.Same(menu, game.Program.currentServant);
        Assert.Equal(0, game.Program.depth);
    }

    [Fact]
    public void A_sub_screen_closes_itself_and_leaves_the_screen_below()
    {
        var menu = AddShown(0);
        var settings = Add();
        game.Program.ShowSubServant(settings);
        game.Wait();
        game.Press(Key.Escape);
        game.Wait();
        Assert.Null(game.Program.currentSubServant);
        Assert.Equal("left hidden", string.Join(' ', settings.Diary[^2..]));
        Assert.DoesNotContain("left", menu.Diary);
        Assert.True(menu.NeedResponseInput());
    }

    [Fact]
    public void Towards_a_duel_nothing_slides()
    {
        var menu = AddShown(0);
        var duel = Add(Servant.DuelDepth);
        game.Program.ShiftToServant(duel);
        game.Wait(0.3);
        Assert.True(menu.servantUI!.Node.Active);
        Assert.Equal(0, menu.servantUI.Root!.AnchoredPosition3D.X);
        game.Wait(0.2);
        Assert.False(menu.servantUI.Node.Active);
        Assert.DoesNotContain("hidden", menu.Diary);
        game.Program.ShiftToServant(menu);
        game.Wait(0.3);
        Assert.False(menu.servantUI.Node.Active);
        game.Wait(0.2);
        Assert.Equal(1, menu.servantUI.CG!.Opacity);
        Assert.Equal("shown", menu.Diary[^1]);
    }

    [Fact]
    public void An_action_may_take_the_place_of_leaving()
    {
        var screen = AddShown();
        var runs = 0;
        screen.returnAction = () => runs++;
        game.Press(Key.Escape);
        Assert.Equal(1, runs);
        Assert.DoesNotContain("left", screen.Diary);
        Assert.Equal("SE_MENU_CANCEL", game.Heard.Take());
    }
}
