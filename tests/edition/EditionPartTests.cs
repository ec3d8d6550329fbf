using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Tests.Edition;

/// <summary>Components with one small duty each.</summary>
public sealed class EditionPartTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    private T Add<T>(string name = "Thing") where T : Component, new()
    {
        var node = new Node(name, game.Stage);
        node.Add<Picture>();
        node.Add<Button>();
        return node.Add<T>();
    }

    private static float Light(Component part) => part.Node.Get<Picture>()!.Tint.R;

    [Fact]
    public void A_locked_button_is_dim_and_darker_while_it_is_pressed()
    {
        var press = Add<ButtonPress>();
        press.SetInteractable(false);
        var seen = new List<float> { Light(press) };
        game.Point(press.Node);
        game.User.SetMouse(MouseButton.Left, true);
        game.Loop.Step();
        seen.Add(Light(press));
        game.User.SetMouse(MouseButton.Left, false);
        game.Loop.Step();
        seen.Add(Light(press));
        Assert.Equal([0.5f, 0.25f, 0.5f], seen);
    }

    [Fact]
    public void A_switch_gives_each_part_its_own_color_back()
    {
        var node = Node.Flat("Toggle");
        node.Add<Picture>();
        var toggle = node.Add<Corvane3.UI.Toggle>();
        toggle.label = new Node("Label", toggle.Node).Add<Label>();
        toggle.icon = new Node("Icon", toggle.Node).Add<Picture>();
        (toggle.label.Tint, toggle.icon.Tint, toggle.icon.CatchesPointer) = (new Rgba(1, 0, 0), new Rgba(0, 1, 0), false);
        (toggle.labelOnColor, toggle.iconOnColor) = (new Rgba(0, 0, 1), new Rgba(1, 1, 0));
        node.SetParent(game.Stage);
        game.Click(toggle.Node);
        Assert.Equal((true, new Rgba(0, 0, 1), new Rgba(1, 1, 0)), (toggle.switchOn, toggle.label.Tint, toggle.icon.Tint));
        game.Click(toggle.Node);
        Assert.Equal((false, new Rgba(1, 0, 0), new Rgba(0, 1, 0)), (toggle.switchOn, toggle.label.Tint, toggle.icon.Tint));
        Assert.Equal("SE_MENU_S_DECIDE_01 SE_MENU_S_DECIDE_02", game.Heard.Take());
    }

    [Fact]
    public void A_cleared_field_counts_as_edited()
    {
        var field = new Node("Field", game.Stage).Add<TextInput>();
        var clean = Add<CleanTextButton>();
        clean.InputField = field;
        var ended = new List<string>();
        field.Ended.Add(ended.Add);
        field.Text = "abc";
        game.Loop.Step();
        game.Click(clean.Node);
        Assert.Equal(("", false), (field.Text, clean.Node.Get<Button>()!.Interactable));
        Assert.Equal([""], ended);
    }

    [Fact]
    public void A_floating_thing_begins_with_the_nearer_end()
    {
        var floating = Add<RectLoopMoveY>();
        (floating.range, floating.time, floating.ease) = (10, 2, Ease.Linear);
        game.Loop.Step();
        floating.Rect!.AnchoredPosition = new Vector2(0, 4);
        floating.StartSmoothLoop();
        game.Wait(0.6);
        Assert.Equal(10, floating.Rect.AnchoredPosition.Y, 0.5f);
        game.Wait(2);
        Assert.Equal(-10, floating.Rect.AnchoredPosition.Y, 0.5f);
        game.Wait(2);
        Assert.Equal(10, floating.Rect.AnchoredPosition.Y, 0.5f);
    }

    [Theory]
    [InlineData(2400, 1.25f)]
    [InlineData(1920, 1)]
    [InlineData(1440, 1)]
    public void Wide_screens_have_larger_things(float width, float expected)
    {
        var scaled = Add<AutoScale>();
        game.Tree.ScreenSize = new Vector2(width, 1080);
        game.Loop.Step();
        Assert.Equal(expected, scaled.Transform.Scale.X, 0.001f);
    }

    [Theory]
    [InlineData("short", 40)]
    [InlineData("a text of some more words", 30)]
    [InlineData("<b>x</b>", 12)]
    public void A_text_takes_the_largest_size_at_which_it_is_seen(string words, int least)
    {
        var text = new Node("Text", game.Stage).Add<NewText>();
        text.Rect!.SizeDelta = new Vector2(200, 100);
        var label = text.Node.Add<Label>();
        label.Text = words;
        (text.resizeTextForBestFit, text.resizeTextMinSize, text.resizeTextMaxSize) = (true, 12, 40);
        game.Loop.Step();
        if (words.StartsWith('<')) Assert.Equal(least, label.FontSize);
        else Assert.InRange(label.FontSize, least, 40);
        Assert.InRange(label.PreferredSize(200).Y, 1, 100);
        Assert.True(text.Visiblelines > 0);
    }

    [Theory]
    [InlineData(300, 200, 200)]
    [InlineData(300, -1, 300)]
    [InlineData(-1, -1, 250)]
    public void A_width_has_bounds(float min, float max, float expected)
    {
        var node = new Node("Thing", game.Stage);
        node.Add<LayoutElement>().PreferredWidth = 250;
        var fitter = node.Add<ClampedContentSizeFitter>();
        (fitter.Width, fitter.minWidth, fitter.maxWidth) = (FitMode.Preferred, min, max);
        game.Loop.Step();
        Assert.Equal(expected, node.Rect!.Width);
    }

    [Fact]
    public void Tabs_share_their_bar()
    {
        var bar = new Node("Bar", game.Stage);
        bar.Rect!.SizeDelta = new Vector2(820, 56);
        var tabs = Enumerable.Range(1, 3).Select(id => new Node(id.ToString(), bar).Add<Tab>()).ToList();
        var all = bar.Add<Tabs>();
        for (var i = 0; i < 3; i++) tabs[i].id = i + 1;
        all.tabs = tabs;
        tabs[0].TabThis();
        Assert.Equal((400, 200, 410), (tabs[0].Rect!.Width, tabs[1].Rect!.Width, tabs[1].Rect!.AnchoredPosition.X));
        tabs[1].TabThis();
        Assert.Equal((200, 400, 210), (tabs[0].Rect!.Width, tabs[1].Rect!.Width, tabs[1].Rect!.AnchoredPosition.X));
    }
}
