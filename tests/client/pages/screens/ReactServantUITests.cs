using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Loop;

namespace Corvane3.Tests.Client;

public sealed class ReactServantUITests
{
    [Fact]
    public void A_page_that_was_warmed_is_seen_when_its_screen_is_shown()
    {
        using var game = new TestGame();
        var screen = PageScreen.Open(game);
        screen.PreloadUI();
        game.Wait(1);
        Assert.True(screen.Page!.IsPageReady);
        Assert.Equal(0, screen.Page.Seen);
        game.Program.ShiftToServant(screen);
        game.Wait(1);
        Assert.Equal(1, screen.Page.Seen);
        Assert.Equal("View1", screen.Page.Text);
    }

    [Fact]
    public void A_hidden_page_stays_as_it_is_but_is_deaf()
    {
        using var game = new TestGame();
        var screen = PageScreen.Open(game, """
            mount(() => {
              const [presses, press] = useState(0);
              useEffect(() => bridge.NotifyReady(), []);
              return h(Button, { text: presses + " of " + useGlobal("dataVersion"), onClick: () => press(presses + 1) });
            });
            """);
        var other = game.Program.AddServant<PageScreen>();
        game.Program.ShiftToServant(screen);
        game.Wait(1);
        screen.Page!.SelectDefaultSelectable();
        game.Press(Key.Enter);
        Assert.Equal("1 of 1", screen.Page.Text);

        game.Program.ShiftToServant(other);
        game.Wait(1);
        Assert.True(screen.Page.Node.ActiveInTree);
        Assert.Equal(0, screen.Page.Seen);
        Assert.False(game.Selected?.IsInside(screen.Node) ?? false);
        screen.Page.SelectDefaultSelectable();
        game.Press(Key.Enter);
        screen.Page.BumpData();
        game.Wait(1);
        Assert.Equal("1 of 1", screen.Page.Text);

        game.Program.ShiftToServant(screen);
        game.Wait(1);
        Assert.Equal("1 of 3", screen.Page.Text);
        Assert.Equal(1, screen.Page.Seen);
    }

    [Fact]
    public void Nobody_waits_longer_than_five_seconds_for_a_page()
    {
        var warnings = new List<string>();
        using var listening = Log.Listen(line => { if (line.Text.Contains("never signaled ready", StringComparison.Ordinal)) warnings.Add(line.Text); });
        using var game = new TestGame();
        var screen = PageScreen.Open(game, "mount(() => h('text', null, 'silent'));");
        game.Program.ShiftToServant(screen);
        game.Wait(4.9);
        Assert.Equal(0, screen.Page!.Seen);
        game.Wait(0.6);
        Assert.Equal(1, screen.Page.Seen);
        screen.Page.OnPageReady();
        Assert.Equal(["[View] React page never signaled ready — revealing anyway."], warnings);
    }

    [Fact]
    public void Pictures_are_fetched_once_and_arrive_for_all()
    {
        using var game = new TestGame();
        var asked = new List<(int, bool)>();
        var card = new TaskCompletionSource<Texture?>();
        game.Program.ScriptPictures.Sources.Card = (code, isUrgent) => { asked.Add((code, isUrgent)); return card.Task; };
        var (one, two) = (PageScreen.Open(game), PageScreen.Open(game));
        one.PreloadUI();
        two.PreloadUI();
        game.Wait(0.2);
        Assert.Null(one.Page!.GetTexture("cardhi:7"));
        Assert.Null(two.Page!.GetTexture("card:7"));
        Assert.Null(one.Page.GetTexture("card:x"));
        card.SetResult(Texture.White);
        game.Wait(0.2);
        Assert.Equal([(7, true)], asked);
        Assert.Same(Texture.White, two.Page.GetTexture("card:7"));
        Assert.Equal((1, 1), (one.Page.TexVersion, two.Page.TexVersion));
    }

    [Fact]
    public void A_missing_picture_is_asked_for_again_with_new_data()
    {
        using var game = new TestGame();
        var screen = PageScreen.Open(game);
        screen.PreloadUI();
        game.Wait(0.2);
        var page = screen.Page!;
        for (var i = 0; i < 3; i++)
        {
            page.GetTexture("nobody's");
            page.GetTexture("own");
            game.Loop.Step();
        }
        Assert.Equal((1, 1), (page.Asked["nobody's"], page.Asked["own"]));
        page.BumpData();
        page.GetTexture("nobody's");
        Assert.Same(Texture.White, page.GetTexture("own"));
        Assert.Equal((2, 1), (page.Asked["nobody's"], page.Asked["own"]));
    }

    [Fact]
    public void A_deck_case_that_the_catalog_lacks_looks_as_on_other_screens()
    {
        using var game = new TestGame();
        game.Program.AddCameras();
        var screen = PageScreen.Open(game);
        screen.PreloadUI();
        game.Wait(0.2);
        WaitUntil(() => screen.Page!.GetTexture("case:1080500") is not null, () => game.Loop.Step());
        var icon = game.Loop.Await(game.Program.items.LoadDeckCaseIconAsync(1080500, "_L_SD"));
        Assert.Same(icon!.Texture, screen.Page!.GetTexture("case:1080500"));
    }
}
