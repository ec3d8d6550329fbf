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

    [Fact]
    public void A_place_to_drop_things_lights_up_only_for_them()
    {
        var node = new Node("Place", game.Stage);
        node.Add<Picture>();
        var place = node.Add<UIHover>();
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
        foreach (var passed in new[] { 0.5, 0 }) // the first cover has begun to fade by the second time
        {
            game.Ui.ShowLoading(); // somebody else needs it now
            game.Wait(0.6);
            Assert.True(cover.Active);
            game.Ui.HideLoading();
            game.Wait(passed);
        }
        game.Wait(1);
        Assert.False(cover.Active);
    }

    [Fact]
    public void A_curtain_keeps_keys_and_pointer_from_what_is_behind_until_it_opens()
    {
        var presses = 0;
        var button = new Node("Button", game.Stage).Add<Button>();
        button.Clicked.Add(_ => presses++);
        button.Select();
        game.Ui.UIBlackIn(0.4f);
        game.Press(Key.Enter);
        game.Wait(0.4);
        Assert.True(IsCovered());
        game.Press(PadButton.South);
        game.Ui.UIBlackOut(0);
        game.Press(Key.Enter);
        Assert.Equal((0, false), (presses, IsCovered()));
        game.Wait(1);
        game.Press(Key.Enter);
        Assert.Equal(1, presses);

        game.Ui.ShowLoading();
        game.Press(Key.Enter);
        Assert.Equal(1, presses);

        bool IsCovered() => game.Ui.Node.Tree!.Events.NodesAt(new Vector2(5, 5)).Any(node => node.IsInside(game.Ui.Node.Find("Covers")!));
    }

    [Theory]
    [InlineData("en-US", "Cancel")]
    [InlineData("zh-CN", "取消")]
    public void Views_speak_the_users_language(string language, string expected)
    {
        File.WriteAllText(Directory.CreateDirectory(DataFolder.Current.PathOf("Data/locales/en-US")).FullName + "/translation.conf", "取消->Cancel\n");
        Config.Set(GameOptions.Language, language);
        InterString.Initialize();
        var button = game.Program.Library.Make("Popup/PopupYesOrNo").Find("CancelButton")!;
        Assert.Equal(expected, button.Get<SelectionButton>()!.GetButtonText());
    }
}
