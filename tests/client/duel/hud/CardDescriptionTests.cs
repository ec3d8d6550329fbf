using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Text;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class CardDescriptionTests : IDisposable
{
    private const int Knight = 100, Pendulum = 200, Link = 300, Trap = 400, Colossus = 500;
    private readonly TestGame game = new();

    public CardDescriptionTests() => TestCards.Load(
        game.Folder,
        Monster(Knight, "Knight", CardType.Effect),
        Monster(Pendulum, "Stargazer", CardType.Effect | CardType.Pendulum, "Scale 1\n[ Pendulum Effect ]\nSCALE\n---\n[ Monster Effect ]\nBODY"),
        Monster(Link, "Proof", CardType.Link),
        new Card { Id = Colossus, Name = "Colossus", Desc = "", Type = (int)CardType.Monster, Attack = Card.UNKNOWN_BATTLE_VALUE, Defense = 2600 },
        new Card { Id = Trap, Name = "Snare", Desc = "", Type = (int)(CardType.Trap | CardType.Continuous) });

    private CardInfoDetail? Detail => game.Ui.Holders.Top as CardInfoDetail;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1800, "1800", "ivory")]
    [InlineData(2300, "▲2300", "valueAbove")]
    [InlineData(0, "▼0", "valueBelow")]
    [InlineData(Card.UNKNOWN_BATTLE_VALUE, "▼?", "valueBelow")]
    public void Attack_is_marked_against_the_printed_one(int attack, string text, string color)
    {
        var sheet = Open(Knight, card => card.Attack = attack);
        Assert.Equal((text, game.Program.Library.Theme.Color(color)), (Regex.Replace(sheet.Attack.Text.Text, "<.*?>", ""), sheet.Attack.Text.Tint));
    }

    [Theory]
    [InlineData(2500, "2500")]
    [InlineData(3000, "▲3000")]
    public void Where_none_is_printed_attack_is_marked_against_the_original_one(int attack, string text)
    {
        var sheet = Open(Colossus, card => (card.Attack, card.rAttack) = (attack, 2500));
        Assert.Equal(text, Regex.Replace(sheet.Attack.Text.Text, "<.*?>", ""));
    }

    [Theory]
    [InlineData(CardLocation.Extra, 0, "?")]
    [InlineData(CardLocation.Hand, 500, "500")]
    [InlineData(CardLocation.MonsterZone, 0, "0")]
    public void An_unknown_attack_is_no_zero_before_the_card_is_on_the_field(CardLocation location, int attack, string text)
    {
        var card = CardsManager.Get(Colossus).Clone();
        card.Attack = attack;
        Assert.Equal((text, 2600), (CardDescription.WithUnknownValues(card, new GPS(0, location, 0)).GetAttackString(), card.Defense));
    }

    [Theory]
    [InlineData(Knight, 0, "Race Level Attack Defense")]
    [InlineData(Pendulum, 0, "Race Level Scale Attack Defense")]
    [InlineData(Link, 0, "Race Level Attack")]
    [InlineData(Pendulum, CardType.Spell | CardType.Pendulum, "Scale")]
    [InlineData(Trap, 0, "SpellType")]
    [InlineData(Trap, CardType.Monster, "Race Level Attack Defense")]
    [InlineData(Knight, CardType.Spell | CardType.Equip, "SpellType")]
    public void Only_the_values_of_what_the_card_is_now_are_shown(int code, CardType gained, string expected)
    {
        var sheet = Open(code, card => card.Type |= (int)gained);
        CardValue[] values = [sheet.SpellType, sheet.Race, sheet.Level, sheet.Scale, sheet.Attack, sheet.Defense];
        Assert.Equal(expected, string.Join(' ', values.Where(value => value.Node.Active).Select(value => value.Node.Name)));
    }

    [Fact]
    public void A_changed_attribute_shows_the_new_one_outlined()
    {
        var sheet = Open(Knight, card => card.Attribute = (int)CardAttribute.Fire);
        Assert.Same(TextureManager.container.attributeFire, sheet.Attribute.Icon.Sprite);
        Assert.True(sheet.Attribute.Outline.Active);
    }

    [Fact]
    public void A_renamed_card_shows_the_other_name_and_its_own_code()
    {
        var name = Open(Knight, card => card.Alias = Link).NameText;
        Assert.Equal(("Proof", true, name.Node.Theme.Color("cardRenamed")), (name.Text, name.IsPlain, name.Tint));
        Assert.Equal($"[{Knight}]", Detail!.Code.Text);
    }

    [Fact]
    public void No_card_brings_mark_up_of_its_own()
    {
        var sheet = Open(Knight, _ => { });
        sheet.Show(CardsManager.Get(Knight), $"{Card.SetNameColor}Sets</color> {CardDescription.WrapInactiveText("gray")} <size=400><color=red>");
        Assert.Equal("Sets gray <size=400><color=red>", TextLayout.Create(sheet.Description.Text, sheet.Description.Style).Text);
    }

    [Theory]
    [InlineData(CardLocation.Hand, "")]
    [InlineData(CardLocation.MonsterZone | CardLocation.Overlay, "")]
    [InlineData(CardLocation.SpellZone, "BODY")]
    [InlineData(CardLocation.MonsterZone, "SCALE")]
    public void The_half_of_a_pendulum_card_that_does_not_apply_is_grayed(CardLocation location, string grayed)
    {
        var card = CardsManager.Get(Pendulum);
        var text = CardDescription.BuildPendulumDescription(card, card, new GPS(0, location, 0));
        var gray = System.Text.RegularExpressions.Regex.Match(text, "<color=[^>]*>([^<]*)").Groups[1].Value;
        foreach (var half in new[] { "BODY", "SCALE" })
        {
            Assert.Contains(half, text);
            Assert.Equal(half == grayed, gray.Contains(half));
        }
    }

    [Fact]
    public void Paging_wraps_and_back_closes_one_panel_at_a_time()
    {
        game.Ui.ShowCardInfoDetail([Knight, Link, Trap], 0);
        var detail = Detail!;
        detail.Step(-1);
        Assert.Equal(("Snare", "3 / 3"), (detail.Sheet.NameText.Text, detail.Page.Text));
        detail.Enlarge();
        game.Wait();
        game.Press(Key.Escape);
        game.Wait();
        Assert.Same(detail, Detail);
        game.Press(Key.Escape);
        game.Wait();
        Assert.Null(game.Ui.Holders.Top);
    }

    [Fact]
    public void A_picture_is_saved_in_the_configured_size()
    {
        (Settings.Data.SavedCardSize, Settings.Data.SavedCardFormat) = ([70, 102], "/../../elsewhere");
        var saving = CardPictureExport.SaveAsync(Knight);
        WaitUntil(() => saving.IsCompleted, () => game.Loop.Step());
        var picture = Texture.Load(game.Folder.PathOf($"{Program.PATH_CARD_PIC}{Knight}.jpg"));
        Assert.Equal((70, 102, 0), (picture.Width, picture.Height, CardImageLoader.GetCardReferenceCount(Knight)));
    }

    private static Card Monster(int code, string name, CardType type, string text = "") => new()
    {
        Id = code, Name = name, Desc = text, Type = (int)(CardType.Monster | type), Level = 4, Attack = 1800, Race = 1, Attribute = (int)CardAttribute.Light,
    };

    private CardSheet Open(int code, Action<Card> change)
    {
        var card = CardsManager.Get(code).Clone();
        change(card);
        game.Ui.ShowCardInfoDetail(card);
        return Detail!.Sheet;
    }
}
