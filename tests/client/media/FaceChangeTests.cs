using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>Faces on the screen, and those asked for later, follow the language, the style and the rarity of cards.</summary>
public sealed class FaceChangeTests : IDisposable
{
    private const int Code = 4711;
    private readonly TestGame game = new();

    public FaceChangeTests()
    {
        Card card = new() { Id = Code, Name = "Bell", Type = (int)TestCards.EffectMonster, Level = 4 };
        card.Name = "钟";
        TestCards.Write(game.Folder, [card], "Data/locales/zh-CN/cards.cdb");
        card.Name = "Bell";
        TestCards.Load(game.Folder, card);
    }

    public void Dispose()
    {
        CardImageLoader.ClearCache();
        game.Dispose();
    }

    [Theory]
    [InlineData(Language.CardConfigName, Language.SimplifiedChinese)]
    [InlineData("CardStyle", nameof(CardRenderer.CardStyle.HASTEL_DUEL))]
    public void A_change_of_settings_draws_them_anew(string key, string value)
    {
        var (shown, hidden) = (Show(), Show(hidden: true));
        var before = shown.RawImage.Texture!;
        Config.Set(key, value);
        game.Ui.ChangeLanguage();
        WaitFor(shown);
        WaitFor(hidden);

        Assert.False(before.Pixels.Bytes.SequenceEqual(shown.RawImage.Texture!.Pixels.Bytes));
        Assert.Same(shown.RawImage.Texture, hidden.RawImage.Texture);
        Assert.Same(shown.RawImage.Texture, Show().RawImage.Texture);
        Assert.Equal(3, CardImageLoader.GetCardReferenceCount(Code));
    }

    [Fact]
    public void A_reload_of_the_data_drops_the_faces_that_were_drawn()
    {
        var before = Show().RawImage.Texture;
        Assert.True(game.Loop.Await(game.Program.InitializeForDataChangeAsync()));
        Assert.NotSame(before, Show().RawImage.Texture);
    }

    [Fact]
    public void A_face_that_stays_the_same_stays_on_the_screen()
    {
        var shown = Show();
        var before = shown.RawImage.Texture;
        SystemEvent.CallVideoCardConfigChangeEvent();
        Assert.Same(before, shown.RawImage.Texture);
        Assert.Equal(1, CardImageLoader.GetCardReferenceCount(Code));
    }

    [Fact]
    public void A_rarer_print_shines()
    {
        var shown = Show();
        Assert.Null(shown.RawImage.Material);
        CardRarity.SetRarity(Code, CardRarity.Rarity.Gold);
        shown.RefreshRarity(Code);
        Assert.Equal(3, shown.RawImage.Material!.GetFloat("Foil"));
        Assert.NotNull(Show().RawImage.Material);
        CardRarity.SetRarity(Code, CardRarity.Rarity.Normal);
        shown.RefreshRarity(Code);
        Assert.Null(shown.RawImage.Material);
    }

    private CardRawImageHandler Show(bool hidden = false)
    {
        var shown = new Node("Card", game.Stage) { Active = !hidden }.Add<CardRawImageHandler>();
        shown.Rect!.SizeDelta = new(421, 614); // thumbnails are alike in all styles
        shown.SetCard(Code);
        WaitFor(shown);
        return shown;
    }

    private void WaitFor(CardRawImageHandler shown) => WaitUntil(() => shown.Refreshed, () => game.Loop.Step());
}
