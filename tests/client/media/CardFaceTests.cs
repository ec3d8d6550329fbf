using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.Tests.Client;

public sealed class CardFaceTests : IDisposable
{
    private const int Monster = (int)(CardType.Monster | CardType.Effect);
    private readonly TestFolder folder = new();
    private readonly CardBuilderKel standard = new();
    private readonly CardBuilderBlitzform speed = new();

    public CardFaceTests()
    {
        Config.Set(Language.ConfigName, Language.English);
        Config.Set(Language.CardConfigName, Language.English);
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(4, 4, 25)]
    [InlineData(12, 12, 25)]
    [InlineData(13, 13, 0)]
    public void Ranks_stand_from_the_left(int rank, int stars, float padding)
    {
        Draw(standard, new Card { Id = 1, Type = Monster | (int)CardType.Xyz, Level = rank });
        Assert.Equal((stars, padding, 0), (standard.ranks, standard.rankPadding, standard.levels));
        Assert.Equal(Rgba.White, standard.tmpCardName.Color);
    }

    [Fact]
    public void Some_monsters_print_no_level()
    {
        Draw(standard, new Card { Id = 1686814, Type = Monster, Level = 4 });
        Assert.Equal(0, standard.levels);
        Draw(speed, new Card { Id = 1686814, Type = Monster, Level = 4 });
        Assert.Equal("0", speed.numLevel.Text);
    }

    [Fact]
    public void Until_a_face_is_there_its_frame_is_seen_and_nothing_behind_it()
    {
        var standIn = new FrameCache().GetNow(new Card { Id = 1, Type = Monster }, CardRenderer.CardStyle.KEL_VES);
        WaitUntil(() => standIn.Pixels.GetPixel(88, 215).Blue > 150); // where texts stand
        Assert.Equal(255, standIn.Pixels.GetPixel(88, 110).Alpha);
    }

    [Theory]
    [InlineData(0x1EF, "11111111", 8)]
    [InlineData(0x10, "00000000", 0)]
    [InlineData(0x28, "00011000", 2)]
    [InlineData(0x100, "00000001", 1)]
    public void Arrows_follow_the_marker_bits_without_the_middle(int markers, string lit, int count)
    {
        Draw(standard, new Card { Id = 1, Type = Monster | (int)CardType.Link, LinkMarker = markers });
        Assert.Equal(lit, string.Concat(standard.linkMarkers!.Select(on => on ? '1' : '0')));
        Assert.Equal((count, false), (standard.imageLinkCount, standard.def));
    }

    [Fact]
    public void Nothing_is_left_of_the_card_before()
    {
        Draw(speed, new Card { Id = 1, Type = Monster | (int)CardType.Pendulum, LScale = 3, Level = 5 });
        Assert.Equal(("3", -72f), (speed.textLScale.Text, speed.movePartsY));
        Draw(speed, new Card { Id = 2, Type = (int)CardType.Spell });
        Assert.Equal(("", 0f, false, ""), (speed.textLScale.Text, speed.movePartsY, speed.moveParts, speed.numLevel.Text));
    }

    [Theory]
    [InlineData("Bell", 1)]
    [InlineData("The Extraordinarily Long Name of a Very Small Bell", 0)]
    public void Names_are_squeezed_into_their_room(string name, int natural)
    {
        standard.SetCardName(new Card { Name = name }, Language.English);
        Assert.Equal(natural == 1, standard.tmpCardName.ScaleX == 1);
        Assert.True(standard.tmpCardName.NaturalWidth * standard.tmpCardName.ScaleX <= CardBuilder.CardNameRectMaxWidth + 0.1f);
    }

    [Theory]
    [InlineData("A\r\nB\t\r\nC\r\n●D", Language.English, "AB\r\nC\r\n●D")]
    [InlineData("1/2", Language.English, "1 / 2")]
    [InlineData("1/2", Language.Japanese, "1／2")]
    [InlineData("2 monsters\nOnce per turn", Language.English, "2 monsters\nOnce per turn", 130000000)]
    public void Broken_lines_are_joined_again_except_those_of_players(string text, string language, string expected, int code = 1)
    {
        Config.Set(Language.CardConfigName, language);
        Assert.Equal(expected, CardBuilder.TextForRender(text, new Card { Id = code }));
    }

    [Fact]
    public void Authors_have_a_line_of_their_own_unless_that_is_off()
    {
        Draw(standard, new Card { Id = 130000000, Type = Monster, Desc = "A\nB\nDIY by Ada" });
        Assert.Equal(("A\nB", "DIY by Ada"), (standard.tmpDescription.Text, standard.tmpAuther.Text));
        Assert.Equal(("AB", "DIY by Ada"), CardBuilder.GetAuthorFromDescription("A\nB\nDIY by Ada\nmore"));
        Settings.Data.DiySymbol = "";
        Assert.Equal(("A\nDIY by Ada", ""), CardBuilder.GetAuthorFromDescription("A\nDIY by Ada"));
    }

    [Theory]
    [InlineData(119999999, CardRenderer.CardStyle.KEL_VES)]
    [InlineData(120000000, CardRenderer.CardStyle.HASTEL_DUEL)]
    [InlineData(129999999, CardRenderer.CardStyle.HASTEL_DUEL)]
    [InlineData(130000000, CardRenderer.CardStyle.KEL_VES)]
    public void The_speed_format_keeps_its_face(int code, CardRenderer.CardStyle style)
    {
        Assert.Equal(style, CardRenderer.GetCardStyleByCode(code));
        Config.Set(ClientOptions.CardStyle, "HASTEL_DUEL");
        Assert.Equal(CardRenderer.CardStyle.HASTEL_DUEL, CardRenderer.GetCardStyleByCode(code));
    }

    [Fact]
    public void Art_over_the_frame_leaves_the_texts_readable()
    {
        var red = Texture.Paint("Opaque", 512, 746, canvas => canvas.Clear(SkiaSharp.SKColors.Red));
        standard.SetCard(new Card { Id = 1, Type = Monster }, Language.English, null, red);
        Assert.True(standard.needOutline);
        var face = Texture.Paint("", 704, 1024, standard.Paint).Pixels;
        Assert.Equal(SkiaSharp.SKColors.Red, face.GetPixel(30, 400));
        Assert.True(face.GetPixel(350, 850).Green > 200); // the parchment
    }

    [Fact]
    public void A_card_that_nobody_knows_has_no_name_not_that_of_another()
    {
        using (var renderer = new CardRenderer()) renderer.renderTexture.Repaint(canvas => canvas.Clear(SkiaSharp.SKColors.Red)); // others draw into it next
        Assert.False(CardImageLoader.LoadCardName(99).Pixels.Bytes.AsSpan().ContainsAnyExcept((byte)0));
    }

    private static void Draw(CardBuilder builder, Card card)
    {
        builder.SetCard(card, Language.English, null, null);
        Texture.Paint("", 704, 1024, builder.Paint);
    }
}
