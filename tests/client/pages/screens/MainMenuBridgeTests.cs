using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class MainMenuBridgeTests
{
    [Fact]
    public void The_page_opens_screens_unless_the_program_has_one_task_only()
    {
        using var game = new TestGame();
        var (menu, bridge) = Start(game);
        bridge.GoSolo();
        bridge.GoDecks();
        bridge.Quit();
        Program.exitOnReturn = true;
        bridge.GoReplays();
        bridge.Quit();
        Assert.Equal(["Solo", "Decks", "exit"], menu.Done);
    }

    [Theory]
    [InlineData("1.0.0", "")]
    [InlineData("1.0.1", "v1.0.1")]
    public void The_version_is_told(string version, string label)
    {
        using var game = new TestGame();
        var (menu, bridge) = Start(game);
        menu.Version = version;
        Assert.Equal(label, bridge.GetVersionLabel());
    }

    [Fact]
    public void A_new_version_makes_the_page_look_again()
    {
        using var game = new TestGame();
        var (menu, bridge) = Start(game);
        Assert.Equal((false, ""), (bridge.IsUpdateAvailable(), bridge.GetUpdateVersion()));
        menu.Offer("2.0");
        game.Wait(0.5);
        Assert.Equal((true, "2.0"), (bridge.IsUpdateAvailable(), bridge.GetUpdateVersion()));
        Assert.Contains("Version 2.0", Texts(menu));
        Assert.Contains("Web Page", Texts(menu)); // it can't be installed
    }

    [Fact]
    public void Twelve_duelists_with_icons_are_listed()
    {
        using var game = new TestGame();
        var (_, bridge) = Start(game);
        Assert.Equal("[]", bridge.ListCharactersJson());
        var sources = game.Program.ScriptPictures.Sources;
        sources.Duelists = () => Enumerable.Range(1, 20).Select(i => ($"{i}", $"多{i}"));
        sources.HasAsset = address => address != "sn2";
        var list = bridge.ListCharactersJson();
        Assert.StartsWith("""[{"id":"1","name":"多1"},{"id":"3","name":"多3"},""", list, StringComparison.Ordinal);
        Assert.EndsWith("""{"id":"13","name":"多13"}]""", list, StringComparison.Ordinal);
    }

    private static (TestMenu Menu, MainMenuReactUI.Bridge Bridge) Start(TestGame game)
    {
        var menu = game.Program.AddServant<TestMenu>();
        game.Program.ShiftToServant(menu);
        game.Wait(1);
        return (menu, new MainMenuReactUI.Bridge(menu.GetUI<MainMenuReactUI>()!));
    }

    private static IEnumerable<string> Texts(Servant screen) => screen.Node.GetInChildren<Engine.Elements.Label>().Select(label => label.Text);

    private sealed class TestMenu : Servant, IMainMenu
    {
        public event Action? AvailabilityChanged;

        public List<string> Done { get; } = [];

        public string Version { get; set; } = "1.0.0";

        public bool UpdateAvailable => UpdateVersion.Length > 0;

        public bool CanInstallUpdate => false;

        public string UpdateStatus => "Idle";

        public float UpdateProgress => 0;

        public string UpdateVersion { get; private set; } = "";

        public override string Label_UI => "ServantUI/MainMenuReactUI.prefab";

        public void Open(MenuMode mode) => Done.Add(mode.ToString());

        public override void OnExit() => Done.Add("exit");

        public Task TriggerUpdateAsync() => Task.CompletedTask;

        public void Offer(string version)
        {
            UpdateVersion = version;
            AvailabilityChanged?.Invoke();
        }
    }
}
