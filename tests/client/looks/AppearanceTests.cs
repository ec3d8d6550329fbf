using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.UI;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

public sealed class AppearanceTests : IDisposable
{
    private readonly StartedGame game = new();
    private readonly LooksScreens looks;

    public AppearanceTests()
    {
        game.Start();
        looks = new LooksScreens(game.Program, game.Step);
    }

    private AppearanceUI View => (AppearanceUI)looks.View;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Choices_are_stored_by_context_and_seat_and_saved_on_leaving()
    {
        looks.OpenAppearance(Appearance.Condition.Watch);
        looks.Seat("1Tag");
        View.InputPlayerName.SetText("Dorrel");
        looks.Choose("Face", 1010003);
        looks.Seat("0"); // before the picture has loaded
        looks.Choose("Wallpaper", 1130002);
        Assert.False(View.CanSwitchPlayer());
        looks.Until(() => !View.IsLoadingPictures && Appearance.loaded);
        Assert.Equal("ProfileIcon1010003", Appearance.watchFace1Tag!.Texture.Name);
        Assert.Equal("ProfileIcon1010001", Appearance.watchFace0!.Texture.Name);

        game.Press(Key.Escape);
        looks.UntilShown(game.Program.setting);
        game.Wait(0.5);
        Assert.Equal("1130002", game.Program.ui_.currentWallpaper);
        var saved = game.Folder.Read(ConfigStore.DefaultPath);
        Assert.All((string[])["WatchPlayerName1Tag->Dorrel", "WatchFace1Tag->1010003", "Wallpaper->1130002"], line => Assert.Contains(line, saved));
    }

    [Fact]
    public void A_choice_that_the_decks_look_hides_in_duels_says_so_once()
    {
        looks.OpenAppearance(Appearance.Condition.Duel);
        looks.Choose("Face", 1010003);
        View.SetOverride(on: true);
        looks.Choose("Field", 1090002);
        Assert.Empty(game.Notices);
        View.SetOverride(on: false);
        looks.Choose("Field", 1090003);
        looks.Choose("Field", 1090004);
        Assert.Contains("each deck keeps its own look", Assert.Single(game.Notices), StringComparison.Ordinal);
    }

    [Fact]
    public void A_wallpaper_hangs_until_the_next_one_is_painted()
    {
        var wall = game.Program.ui_.Node.Find("Wallpaper")!;
        game.Program.ui_.ChangeWallpaper("1130001");
        looks.Until(() => wall.Children.Count == 1);
        game.Program.ui_.ChangeWallpaper("1130002");
        looks.Until(() => wall.Children.Count == 2);
        var pictures = wall.Children[1].GetInChildren<Picture>(inactive: true);
        Assert.Equal(["WallpaperView1130002", "WallpaperFront1130002"], pictures.Select(picture => picture.Texture?.Name));
        looks.Until(() => wall.Children.Count == 1);
    }

    [Fact]
    public void Pages_offer_and_light_what_fits_the_seat()
    {
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Mate", "0"), "1003103");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Face", "1"), "nonsense");
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Field", "0"), $"{Items.CODE_SAME}");
        looks.OpenAppearance(Appearance.Condition.Duel);

        looks.Tab("Mate");
        Assert.Equal(1003003, looks.Lit);
        Assert.DoesNotContain(looks.Offered, PremiumMateRules.IsPremiumVariantId);
        Assert.Equal([Items.CODE_NONE, Items.CODE_RANDOM], looks.Offered[^2..]);
        Assert.Equal("1003103", Config.Get(SeatOptions.Item(DuelMode.Duel, "Mate", "0")));
        looks.Until(() => !View.IsLoadingPictures);
        var alternating = View.Tiles.Cast<SelectionToggle_AppearanceItem>().Where(tile => tile.Node.GetInChildren<FormCrossfade>().Any());
        Assert.Equal(PremiumMateRules.All.Select(rule => rule.BaseId), alternating.Select(tile => tile.Option.Code));

        looks.Tab("Field");
        Assert.DoesNotContain(Items.CODE_SAME, looks.Offered);
        Assert.Null(looks.Lit);
        looks.Seat("1");
        Assert.Contains(Items.CODE_SAME, looks.Offered);

        looks.Seat("0");
        looks.Tab("Face");
        looks.Seat("1");
        Assert.Null(looks.Lit);
        Assert.Equal("nonsense", Config.Get(SeatOptions.Item(DuelMode.Duel, "Face", "1")));
    }

    [Fact]
    public void The_detail_shows_the_last_choice_and_a_frame_over_the_seats_face()
    {
        looks.OpenAppearance(Appearance.Condition.Duel);
        looks.Tab("Frame"); // with the face before
        looks.Choose("Face", 1010005);
        looks.Choose("Protector", 1070009);
        looks.Choose("Frame", 1030004);
        looks.Until(() => !View.IsLoadingPictures);
        var faces = View.Tiles.SelectMany(tile => tile.Node.GetInChildren<Picture>()).Select(picture => picture.Texture?.Name ?? "");
        Assert.Equal(["ProfileIcon1010005_L_HD"], faces.Where(name => name.StartsWith("ProfileIcon", StringComparison.Ordinal)).Distinct());

        Assert.StartsWith("ProfileIcon1010005", View.Detail.Image.Texture!.Name, StringComparison.Ordinal);
        Assert.StartsWith("ProfileFrame1030004", View.Detail.Image.Material!.GetTexture(TextureManager.FrameTexture)!.Name, StringComparison.Ordinal);
        Assert.Equal("sleeve 1070009", Appearance.duelProtector0!.GetTexture(Material.Picture)!.Name);
    }

    [Fact]
    public void A_deck_changes_only_by_a_choice()
    {
        game.Program.deckEditor.Edit(DeckKey.Parse("Good Boots"));
        looks.UntilShown(game.Program.deckEditor);
        game.Program.deckEditor.GetUI<DeckEditorUI>()!.ShiftToAppearance();
        looks.UntilShown(game.Program.appearance);
        var (deck, sleeve) = (DeckEditor.Deck!, Config.Get(SeatOptions.Item(DuelMode.Duel, "Protector", "0")));
        deck.Mate = 1003101;
        var before = deck.GetZDK();

        var pages = View.Node.GetInChildren<PageTab>().Select(tab => tab.page).ToList();
        Assert.Equal(["Pickup", "Case", "Protector", "Field", "Grave", "Stand", "Mate"], pages);
        pages.ForEach(looks.Tab);
        Assert.DoesNotContain(Items.CODE_RANDOM, looks.Offered);
        Assert.Equal(before, deck.GetZDK());

        looks.Choose("Case", 1080007);
        looks.Choose("Protector", 1070011);
        game.Press(Key.Escape);
        looks.UntilShown(game.Program.deckEditor);
        Assert.Equal((1080007, 1070011, sleeve),
            (DeckEditor.Deck!.Case, DeckEditor.Deck.Protector, Config.Get(SeatOptions.Item(DuelMode.Duel, "Protector", "0"))));
    }

    [Fact]
    public void By_pad_back_leads_from_a_tile_to_its_tab_and_then_out()
    {
        looks.OpenAppearance(Appearance.Condition.Duel);
        Press(PadButton.Down); // takes the focus
        for (var i = 0; i < 2 && View.currentContent != "Face"; i++) Press(PadButton.Down);
        Press(PadButton.LeftShoulder);
        Assert.Equal("1Tag", Appearance.player);
        Press(PadButton.South);
        Press(PadButton.Right);
        Press(PadButton.Down);
        Press(PadButton.South);
        Assert.Equal($"{1010002 + View.ColumnCount}", Config.Get(SeatOptions.Item(DuelMode.Duel, "Face", "1Tag")));

        Press(PadButton.East);
        Assert.Equal("Face", looks.Selected?.Get<PageTab>()?.page);
        Press(PadButton.East);
        Assert.Same(game.Program.setting, game.Program.currentServant);
    }

    private void Press(PadButton button)
    {
        foreach (var isDown in (bool[])[true, false])
        {
            game.User.SetPad(button, isDown);
            game.Wait(0.1);
        }
    }
}
