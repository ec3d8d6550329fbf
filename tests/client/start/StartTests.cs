using Corvane3.Data;
using Corvane3.Engine.Input;
using Corvane3.Engine.Window;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

/// <summary>From nothing to the main menu, also when something is broken on the way.</summary>
public sealed class StartTests
{
    private static readonly string[] Steps =
    [
        "ResourceManager", "ABLoader Ae bundles", "Items.asset", "CardRenderer", "items.Initialize", "BanlistManager",
        "CardImageLoader", "InitializeAllManagers", "characters", "InitializeAllServants", "React screens",
    ];

    [Fact]
    public void A_first_start_installs_the_data_and_ends_in_the_menu()
    {
        using var game = new StartedGame();
        game.Start();
        Assert.Empty(new PackagedArchives(game.Folder.Data).Missing);
        Assert.Same(game.Program.menu, game.Program.currentServant);
        Assert.True(game.Program.menu.servantUI!.CG!.CatchesPointer);
        Assert.Equal(18, game.Program.servants.Count);
        Assert.Empty(game.Notices);
        Assert.DoesNotContain(game.Lines, line => line.StartsWith("Undefined translation", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(0.65, 1)] // the menu shows through
    public void Enters_that_were_meant_for_the_loading_screen_do_not_press_the_menu_behind_it(double rest, int presses)
    {
        using var game = new StartedGame();
        game.Start(rest: rest);
        for (var i = 0; i < presses; i++) game.Press(Key.Enter);
        Assert.Same(game.Program.menu, game.Program.currentServant);
        game.Wait(0.5);
        game.Press(Key.Enter);
        Assert.Same(game.Program.puzzle, game.Program.currentServant);
    }

    [Fact]
    public void Pages_behind_the_menu_come_up_while_the_pointer_rests()
    {
        using var game = new StartedGame { WarmsPages = true };
        game.Start();
        var pages = new UI.Servant[] { game.Program.deckSelector, game.Program.solo, game.Program.online, game.Program.room, game.Program.puzzle };
        for (var x = 0; x < 300; x++)
        {
            game.User.MovePointer(new(x, 0));
            game.Step();
        }
        Assert.Contains(pages, page => page.servantUI is null);
        WaitUntil(() => pages.All(page => page.servantUI is { IsPageReady: true }), game.Step);
        Assert.Same(game.Program.menu, game.Program.FrontServant);
    }

    [Theory]
    [InlineData(null, null, WindowMode.Windowed, 0)] // nobody is forced into full screen
    [InlineData("0", "1920 x 1080", WindowMode.Exclusive, 1920)]
    [InlineData("1", "1600 x 900", WindowMode.Borderless, 1600)]
    [InlineData("2", "1600x900", WindowMode.Windowed, 0)]
    [InlineData("5", "-1 x 900", WindowMode.Windowed, 0)]
    [InlineData("2", "90000 x 90000", WindowMode.Windowed, 0)]
    public void The_window_opens_as_the_player_left_it(string? mode, string? size, WindowMode expectedMode, int expectedWidth)
    {
        using var folder = new TestFolder();
        GameStart.ReadOptions();
        if (mode is not null) Config.Set(ClientOptions.ScreenMode, mode);
        if (size is not null) Config.Set(ClientOptions.Resolution, size);
        var window = StoredWindow.Read();
        Assert.Equal((expectedMode, expectedWidth), (window.Mode, window.Width));
        Assert.Equal(window, StoredWindow.Read());
    }

    [Theory]
    [InlineData("ja-JP", "ja-JP")]
    [InlineData("my-own", "my-own")] // the player has a folder for it
    [InlineData("../..", "en-US")]
    [InlineData("english", "en-US")]
    [InlineData("", "en-US")]
    public void A_language_that_is_none_gives_way_to_the_usual_one(string written, string used)
    {
        using var folder = new TestFolder();
        folder.Write("Data/locales/my-own/translation.conf", "");
        folder.Write("Data/config.conf", $"Language->{written}");
        GameStart.ReadOptions();
        Assert.Equal(used, Language.GetConfig());
    }

    [Fact]
    public void The_log_tells_the_time_of_every_step_in_order()
    {
        using var game = new StartedGame();
        game.Start();
        var told = game.Lines.Select(line => Steps.FirstOrDefault(step => line.StartsWith($"[KSTR boot] {step}: +", StringComparison.Ordinal)))
            .OfType<string>().ToList();
        Assert.Equal(Steps, told);
    }

    [Fact]
    public void A_step_that_fails_is_told_and_the_start_goes_on()
    {
        LoggedErrors.Expect("the disk is gone");
        using var game = new StartedGame { Data = Task.FromException<bool>(new IOException("the disk is gone")) };
        var archives = new PackagedArchives(game.Folder.Data);
        foreach (var name in archives.Missing) archives.Install(name);
        game.Start();
        Assert.Contains("the disk is gone", Assert.Single(game.Notices), StringComparison.Ordinal);
        Assert.Same(game.Program.menu, game.Program.currentServant);
    }

    [Fact]
    public void The_game_starts_while_the_drive_with_a_linked_folder_is_missing()
    {
        using var game = new StartedGame { Data = Task.FromResult(true) };
        foreach (var folder in (string[])["Deck", "Expansions"]) Directory.CreateSymbolicLink(game.Folder.PathOf(folder), "unplugged");
        game.Start();
        Assert.Empty(DeckStore.GetGroups());
        Assert.Empty(game.Notices);
    }

    [Fact]
    public void A_hot_reload_refreshes_the_pages()
    {
        FolderWatch.Require();
        using var game = new StartedGame();
        game.Start();
        var page = game.Program.menu.Node.GetInChildren<Pages.PageRenderer>(inactive: true).First();
        var before = page.Globals["dataVersion"];
        TestCards.Write(game.Folder, [], "Expansions/new.cdb");
        WaitUntil(() => !Equals(before, page.Globals["dataVersion"]), () => game.Wait(0.1));
        Assert.Contains("[KSTR hot-reload] card data reloaded.", game.Lines);
    }

    [Fact]
    public void Quitting_stops_the_local_server()
    {
        using var game = new TestGame();
        var server = game.Program.Link.Server;
        Assert.True(server.Start(0, new Server.RoomOptions(), new Server.ServerOptions()));
        game.Program.Quit();
        Assert.False(server.IsRunning);
    }

    [Fact]
    public void The_back_key_asks_before_the_game_ends()
    {
        using var game = new StartedGame();
        game.Start();
        game.Press(Key.Escape);
        Assert.IsType<UI.Popup.PopupYesOrNo>(game.Program.ui_.currentPopupB);
        game.Press(Key.Escape);
        Assert.Null(game.Program.ui_.currentPopupB);
    }

    [Fact]
    public void Reloads_run_one_after_another_and_a_failed_one_hides_its_cover_too()
    {
        LoggedErrors.Expect("Card data could not be loaded anew");
        using var game = new StartedGame();
        game.Start();
        var order = new List<int>();
        var bad = game.Program.InitializeForDataChangeAsync(() => throw new IOException("unreadable"));
        var good = game.Program.InitializeForDataChangeAsync(() => order.Add(bad.IsCompleted ? 1 : 0));
        game.Wait(Task.WhenAll(bad, good));
        Assert.False(bad.Result);
        Assert.True(good.Result);
        Assert.Equal([1], order);
        Assert.Contains("unreadable", Assert.Single(game.Notices), StringComparison.Ordinal);
        game.Wait(2);
        Assert.DoesNotContain(game.Program.ui_.Node.GetInChildren<Engine.Elements.TweenPanelManager>(), panel => panel.Node.Label == "Loading");
    }
}
