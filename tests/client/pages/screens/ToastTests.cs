using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class ToastTests
{
    private const string Short = "Done";
    private const string Long =
        "A notice that needs some more room than one line has, since it explains at length what happened and why, and what can be done about it by now.";

    [Fact]
    public void Notices_stand_below_one_another_and_close_up()
    {
        using var game = new TestGame();
        var pile = game.Program.ToastQueue;
        var blurs = 0;
        pile.Blur = on => blurs += on ? 1 : -1;
        Show(game, Long, Short);
        game.Wait(0.4);
        var (first, second) = (pile.Live[0], pile.Live[1]);
        Assert.True(first.Height > 100);
        Assert.Equal(72, second.Height);
        Assert.Equal(new Vector2(-24, -150), first.Rect!.AnchoredPosition);
        Assert.Equal(new Vector2(-24, -150 - first.Height - 12), second.Rect!.AnchoredPosition);
        Assert.Equal(2, blurs);

        game.Click(first.Node);
        game.Wait(0.4);
        Assert.False(first.Alive());
        Assert.Equal(-150, second.Rect.AnchoredPosition.Y);
        game.Wait(4);
        Assert.Empty(pile.Live);
        game.Wait(0.4);
        Assert.Equal((false, 0), (second.Alive(), blurs));
    }

    [Fact]
    public void Over_a_screen_with_tools_at_the_right_they_pile_up_at_its_foot()
    {
        using var game = new TestGame();
        game.Program.ToastQueue.FootInset = 500;
        Show(game, Long, Short);
        game.Wait(0.4);
        var (first, second) = (game.Program.ToastQueue.Live[0].Rect!, game.Program.ToastQueue.Live[1].Rect!);
        Assert.Equal((-500, -500), (first.AnchoredPosition.X, second.AnchoredPosition.X));
        Assert.Equal(16, second.Node.Parent!.Rect!.Height - second.Area.Height + second.AnchoredPosition.Y, 1f);
        Assert.Equal(12, first.AnchoredPosition.Y - first.Area.Height - second.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void The_oldest_makes_room_for_the_third()
    {
        using var game = new TestGame();
        Show(game, "1", "2", "3");
        game.Wait(0.2);
        Assert.Equal(["2", "3"], Texts(game));
    }

    [Fact]
    public void Thousands_in_one_frame_cost_no_more_than_those_that_are_seen()
    {
        using var game = new TestGame();
        var before = game.Ui.Toasts.Subtree().Count();
        for (var i = 1; i <= 2000; i++) MessageManager.ShowSlideIn($"{i}", ToastLevel.Info);
        game.Wait(0.01);
        Assert.Equal(["1999", "2000"], Texts(game));
        Assert.InRange(game.Ui.Toasts.Subtree().Count() - before, 2, 20);
    }

    [Fact]
    public void Time_behind_a_curtain_does_not_count()
    {
        using var game = new TestGame();
        Show(game, Short);
        game.Ui.UIBlackIn(0);
        game.Wait(6);
        game.Ui.UIBlackOut(0);
        game.Wait(4);
        Assert.Equal([Short], Texts(game));
        game.Wait(2);
        Assert.Empty(Texts(game));
    }

    [Fact]
    public void Early_notices_wait_for_their_place()
    {
        using var game = new TestGame();
        for (var i = 1; i <= 9; i++) ToastStack.Show($"{i}", null, ToastLevel.Info);
        Show(game, "now");
        Assert.Equal(["8", "now"], Texts(game));
    }

    [Theory]
    [InlineData(30, 20, 10)]
    [InlineData(300, 200, 16)]
    [InlineData(300, 0, 0)]
    public void A_small_panel_is_cut_less(int width, int height, float cut)
    {
        var panel = new ChamferedPanel { Chamfer = 16 };
        Assert.Equal(new Vector4(cut, 0, cut, 0), panel.CornersFor(new Vector2(width, height)));
        panel.CutTopLeftBottomRight = false;
        Assert.Equal(new Vector4(0, cut, 0, cut), panel.CornersFor(new Vector2(width, height)));
    }

    private static void Show(TestGame game, params string[] messages)
    {
        foreach (var message in messages) ToastStack.Show(message, game.Ui.Toasts, ToastLevel.Warning);
    }

    private static IEnumerable<string> Texts(TestGame game) =>
        game.Program.ToastQueue.Live.Select(toast => toast.Node.GetInChildren<Engine.Elements.Label>().Single().Text);
}
