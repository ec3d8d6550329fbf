using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Sound;
using Corvane3.Engine.Window;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class SettingRowTests : IDisposable
{
    /// <summary>Titles that are easily exchanged, with the keys that the game reads, behind the kind of duel.</summary>
    private static readonly Dictionary<string, string> Lookalikes = new()
    {
        ["Music"] = "BgmVol", ["Sound Effects"] = "SEVol", ["Voices"] = "VoiceVol", ["Quality"] = "Quality", ["Shadows"] = "Shadow",
        ["Anti-aliasing"] = "AAA", ["Summon Scenes"] = "Summon", ["Pendulum Scenes"] = "Pendulum", ["Monster Cut-ins"] = "Cutin",
        ["Card Effect Scenes"] = "Effect", ["Chain Scenes"] = "Chain", ["Dice Rolls"] = "Dice", ["Coin Tosses"] = "Coin",
        ["Player Messages"] = "PlayerMessage", ["System Messages"] = "SystemMessage",
    };

    private readonly StartedGame game = new();

    private HeadlessDisplay Display => (HeadlessDisplay)game.Program.Display;

    private SettingServantUI View => game.Program.setting.GetUI<SettingServantUI>()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_row_has_its_Chinese_and_opening_stores_nothing()
    {
        Config.Set("DuelAcc", "1333");
        Config.Set("FPS", "0");
        Config.Set("Quality", "5000");
        Config.Set("Background", "99");
        Open();
        Assert.Equal(["1.33×", "No limit", "Very High", "Stones at Dusk"],
            new[] { "DuelAcc", "FPS", "Quality", "Background" }.Select(label => Row(label).GetModeText()));
        var texts = View.Rows.SelectMany(row => new[] { row.Setting.Title, row.Setting.Note }).Where(text => text != "").ToList();
        CloseAndReadFile();
        Assert.Equal(["1333", "0", "5000"], new[] { "DuelAcc", "FPS", "Quality" }.Select(key => Config.Get(key, "")));
        Language.SetConfig(Language.SimplifiedChinese);
        InterString.Initialize();
        Assert.Empty(texts.FindAll(text => Loc.Text(text) == text));
    }

    [Fact]
    public void Every_row_changes_its_own_key_and_no_other()
    {
        Open();
        var rows = View.Rows.Select(row => row.Setting).Where(setting => setting is not ActionSetting).ToList();
        Assert.Equal(rows.Count, rows.Select(setting => setting.Key).Distinct().Count());
        Assert.All(rows, row => Assert.EndsWith(Lookalikes.GetValueOrDefault(row.Title, ""), row.Key));
        var chosen = new Dictionary<string, string>();
        foreach (var setting in rows)
        {
            var before = Values();
            if (setting is SwitchSetting) setting.Press();
            else if (setting is SliderSetting slider) slider.MoveTo(slider.Position == 2 ? 3 : 2);
            else if (setting is ChoiceSetting choice) choice.Choose(choice.Options().First(option => option != choice.Current()));
            var changed = Values().Except(before).Select(line => line.Split("->")[0]).ToList();
            if (setting.Key == Language.ConfigName) Assert.True(changed.Remove(Language.CardConfigName)); // the cards go along
            Assert.Equal([setting.Key], changed);
            chosen[setting.Key] = Config.Get(setting.Key, "");
        }
        WaitUntil(() => game.Program.setting.NeedResponseInput(), game.Step);
        CloseAndReadFile();
        Assert.Equal(chosen, chosen.Keys.ToDictionary(key => key, key => Config.Get(key, "")));

        string[] Values()
        {
            Config.Save();
            return game.Folder.Read(ConfigStore.DefaultPath).Split("\r\n");
        }
    }

    [Fact]
    public void Rows_that_would_do_nothing_are_hidden()
    {
        Open();
        Assert.False(Row("DuelCloseup").Node.Active || Row("UpdatePrerelease").Node.Active);
    }

    [Fact]
    public void Changes_apply_at_once_and_reach_the_file_on_leaving()
    {
        Open();
        var mixer = new Mixer();
        game.Program.AddSound(mixer);
        Row("Shadow").slider!.Value = 3;
        Row("AAA").slider!.Value = 3;
        Row("Scale").slider!.Value = 4;
        Assert.Equal((2048, true, Antialiasing.Four, 0.7f),
            (Display.Quality.ShadowMap, Display.Quality.HasSoftShadows, Display.Quality.Antialiasing, Display.Quality.Scale));
        Row("FPS").slider!.Value = 1;
        Assert.Equal(30, game.Program.Tree.Loop.FrameRate);
        Row("FPS").slider!.Value = 0;
        Assert.Equal(0, game.Program.Tree.Loop.FrameRate);
        Row("BGM").slider!.Value = 7;
        Row("SE").slider!.Value = 6;
        Row("Voice").slider!.Value = 10;
        Assert.Equal((0.3f, 0.5f), (mixer.Effects.Volume, mixer.Voices.Volume));
        Choose("ScreenMode", "0");
        Assert.Equal((0, 0, WindowMode.Exclusive), (Display.Window!.Width, Display.Window.Height, Display.Window.Mode));
        Choose("ScreenMode", "2");
        Assert.Equal((0, 0, WindowMode.Windowed), (Display.Window.Width, Display.Window.Height, Display.Window.Mode)); // what suits the display
        Choose("ScreenMode", "0");
        Choose("Resolution", "960 x 540");
        Assert.Equal((960, WindowMode.Exclusive), (Display.Window.Width, Display.Window.Mode));
        Choose("Background", "5");
        Assert.Equal(5, game.Program.background_!.cid);
        var videoEvents = 0;
        SystemEvent.OnVideoCardConfigChange += () => videoEvents++;
        foreach (var label in new[] { "VideoCard", "VideoCard", "Confirm", "WatchChain" }) Row(label).Setting.Press();
        Assert.Equal("Left", Row("Confirm").GetModeText());

        CloseAndReadFile();
        Assert.Equal(1, videoEvents);
        Assert.Equal(["350", "0", "5", "1", "0", "1"],
            new[] { "BgmVol", "FPS", "Background", "Confirm", "WatchChain", "DuelChain" }.Select(key => Config.Get(key, "")));
    }

    [Fact]
    public void A_maximized_window_is_remembered_until_a_size_is_chosen()
    {
        Open();
        Config.Set(ClientOptions.ScreenMode, "2");
        Display.IsMaximized = true;
        DisplaySettings.ToggleFullScreen();
        Assert.Equal(WindowMode.Borderless, Display.Window!.Mode);
        Display.IsMaximized = false; // full screen is not maximized
        DisplaySettings.ToggleFullScreen();
        Assert.Equal((WindowMode.Windowed, true), (Display.Window.Mode, Display.Window.IsMaximized));
        Choose("Resolution", "960 x 540");
        Assert.Equal((960, false), (Display.Window.Width, Display.Window.IsMaximized));
        Display.IsMaximized = true;
        Choose("ScreenMode", "1");
        Display.IsMaximized = false;
        Choose("ScreenMode", "2");
        Assert.Equal((WindowMode.Windowed, true), (Display.Window.Mode, Display.Window.IsMaximized));
    }

    [Fact]
    public void The_next_start_brings_the_window_as_the_player_has_drawn_it()
    {
        Open();
        Config.Set(ClientOptions.ScreenMode, "2");
        Display.DrawnSize = new(1440, 810);
        game.Program.Quit();
        Assert.Equal((1440, 810), (StoredWindow.Read().Width, StoredWindow.Read().Height));
        Config.Set(ClientOptions.ScreenMode, "0"); // the display would switch to that size
        Assert.Equal((0, 0), (StoredWindow.Read().Width, StoredWindow.Read().Height));
    }

    [Fact]
    public void Stored_values_apply_at_the_start_and_unreadable_ones_do_no_harm()
    {
        Config.Set(ClientOptions.Wallpaper, "1130002");
        Config.Set("Shadow", "4000");
        Config.Set("Scale", "wide");
        Config.Set(ClientOptions.Background, "dusk");
        game.Start();
        Assert.Equal(("1130002", 4096, 1f, 1),
            (game.Program.ui_.currentWallpaper, Display.Quality.ShadowMap, Display.Quality.Scale, game.Program.background_!.cid));
    }

    [Fact]
    public void The_pickers_list_the_language_folders_that_exist()
    {
        Open();
        foreach (var folder in new[] { "ko-KRIDS", "cy-GB" }) Directory.CreateDirectory(game.Folder.PathOf($"Data/locales/{folder}"));
        Assert.Equal(["cy-GB", "en-US", "zh-CN"], ((ChoiceSetting)Row("CardLanguage").Setting).Options());
    }

    [Fact]
    public void A_long_player_name_does_not_run_over_the_note_beside_it()
    {
        Config.Set(SeatOptions.PlayerName(DuelMode.Duel, "0"), "Marguerite of the Long Causeway");
        Open();
        game.Program.Tree.ScreenSize = new Vector2(1024, 768);
        View.ToggleDuel.SetToggleOn();
        game.Step();
        var (note, name) = (Row("DuelAppearance").noteText!.Rect!, Row("DuelAppearance").modeText!.Rect!);
        Assert.True(note.ToScreen(note.Area.Max)!.Value.X <= name.ToScreen(name.Area.Min)!.Value.X);
    }

    [Fact]
    public void Keys_change_no_row_that_the_wheel_has_taken_out_of_sight()
    {
        Open();
        var row = View.Rows.First(row => row.Setting is SliderSetting);
        row.Selectable!.Select(SelectionCause.Move);
        game.Step();
        row.Node.GetInParents<ScrollArea>()!.VerticalPosition = 0;
        game.Step();
        var before = row.GetModeText();
        game.Press(Key.Left); // brings it back
        Assert.Equal(before, row.GetModeText());
        game.Press(Key.Left);
        Assert.NotEqual(before, row.GetModeText());
    }

    private void Open()
    {
        game.Start();
        Nav.ToSettings();
        WaitUntil(() => game.Program.setting is { servantUI: not null, inTransition: false }, game.Step);
    }

    private void CloseAndReadFile()
    {
        game.Program.ExitCurrentServant();
        Config.Initialize();
    }

    private SelectionButton_Setting Row(string label) => View.Rows.Single(row => row.Setting.Label == label);

    private void Choose(string label, string option) => ((ChoiceSetting)Row(label).Setting).Choose(option);
}
