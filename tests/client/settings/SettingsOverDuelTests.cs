using Corvane3.Engine.Elements;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public class SettingsOverDuelTests
{
    [Fact]
    public void The_speed_of_the_running_mode_applies_at_once_and_guarded_rows_refuse()
    {
        using var duel = new TestDuel();
        duel.Start();
        duel.Hud.OnAcc();
        var game = duel.Game.Program;
        game.ShowSubServant(game.setting);
        WaitUntil(() => game.setting is { servantUI: not null, inTransition: false }, duel.Step);
        var view = game.setting.GetUI<SettingServantUI>()!;
        SelectionButton_Setting Row(string label) => view.Rows.Single(row => row.Setting.Label == label);

        Row("Layout").Node.Get<Button>()!.Press();
        Assert.Equal("You can't change this during a duel.", duel.Game.Notices[^1]);

        view.ToggleDuel.SetToggleOn();
        Row("DuelAcc").slider!.Value = 10;
        Assert.Equal(3.5f, game.TimeScale);
        ((SliderSetting)Row("ReplayAcc").Setting).MoveTo(0);
        Assert.Equal(3.5f, game.TimeScale);
    }

    [Fact]
    public void A_download_that_ends_in_a_duel_leaves_the_archives_open_until_it_is_over()
    {
        using var duel = new TestDuel();
        duel.Start();
        var game = duel.Game.Program;
        var wasChanged = false;
        Task change;
        using (game.Tree.Loop.Enter()) change = game.ChangeDataFilesAsync(() => wasChanged = true);
        duel.Game.Wait(1);
        Assert.False(wasChanged);
        game.ShiftToServant(game.menu);
        duel.Game.Wait(change);
        Assert.True(wasChanged);
    }
}
