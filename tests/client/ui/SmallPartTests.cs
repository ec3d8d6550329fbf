using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Tests.Client.Ui;

/// <summary>Components with one small duty each.</summary>
public class SmallPartTests : IDisposable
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
    public void A_place_to_drop_things_lights_up_only_for_them()
    {
        var place = Add<UIHover>();
        (place.label, place.hoverColor, place.alpha) = (UIHover.LABEL_MAINDECK, Rgba.White, 0.2f);
        place.SetPersistentOverlay(Rgba.Black, 0.5f);
        game.Point(place.Node);
        Assert.Equal(("", 0.5f), (UIHover.HoveringLabel, place.Node.Get<Picture>()!.Tint.A));
        UserInput.Draging = true;
        place.RefreshHoverColor();
        Assert.Equal(("MainDeck", 0.2f), (UIHover.HoveringLabel, place.Node.Get<Picture>()!.Tint.A));
        game.Point(new Vector2(5, 5));
        Assert.Equal(("", 0.5f), (UIHover.HoveringLabel, place.Node.Get<Picture>()!.Tint.A));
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
    [InlineData(GridLimit.Free, 6, 4, 2)]
    [InlineData(GridLimit.Columns, 7, 3, 3)]
    [InlineData(GridLimit.Rows, 7, 3, 3)]
    [InlineData(GridLimit.Free, 0, 0, 0)]
    public void A_grid_knows_its_shape(GridLimit limit, int count, int columns, int rows)
    {
        var grid = new Node("Grid", game.Stage).Add<Grid>();
        grid.Rect!.SizeDelta = new Vector2(430, 500);
        (grid.Limit, grid.LimitCount) = (limit, 3);
        for (var i = 0; i < count; i++) _ = new Node("Cell", grid.Node);
        game.Loop.Step();
        Assert.Equal((columns, rows), grid.Size());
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
    public void Frames_are_counted()
    {
        game.Ui.ShowFPS();
        game.Wait(1.01);
        Assert.Equal("60", game.Ui.Node.GetInChildren<FPSHandler>().Single().text!.Text);
    }

    [Fact]
    public void The_loading_cover_stays_for_a_second_at_least()
    {
        var cover = game.Ui.Node.Find("Loading")!;
        game.Ui.ShowLoading();
        game.Ui.HideLoading();
        game.Wait(0.9);
        Assert.True(cover.Active);
        game.Ui.ShowLoading(); // somebody else needs it now
        game.Wait(0.6);
        Assert.True(cover.Active);
        game.Ui.HideLoading();
        game.Wait(1);
        Assert.False(cover.Active);
    }

    [Theory]
    [InlineData("en-US", "Cancel")]
    [InlineData("zh-CN", "取消")]
    public void Views_speak_the_users_language(string language, string expected)
    {
        File.WriteAllText(Directory.CreateDirectory(DataFolder.Current.PathOf("Data/locales/en-US")).FullName + "/translation.conf", "取消->Cancel\n");
        Config.Set("Language", language);
        InterString.Initialize();
        var button = game.Program.Library.Make("Popup/PopupYesOrNo").Find("CancelButton")!;
        Assert.Equal(expected, button.Get<SelectionButton>()!.GetButtonText());
    }
}
