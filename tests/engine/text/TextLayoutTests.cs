using System.Numerics;
using System.Text;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tests.Engine;

public class TextLayoutTests
{
    private static readonly TextStyle Style = new() { Size = 20 };

    private static string[] LinesOf(TextLayout layout) =>
        [.. layout.Lines.Select(line => layout.Text.Substring(line.Start, line.Length))];

    [Theory]
    [InlineData("one two three", "one |two |three")]
    [InlineData("将卡组洗切。然后抽卡", "将卡组|洗切。|然后|抽卡")] // the full stop never begins a line
    [InlineData("抽卡后「破坏」它", "抽卡后|「破|坏」它")]            // an opening bracket never ends one
    [InlineData("召喚特・殊召喚", "召喚|特・殊|召喚")]                     // nor does a middle dot begin one
    [InlineData("이 카드를 패에서", "이 |카드를 |패에서")]             // Korean keeps its words
    [InlineData("a\n\nb\n", "a\n|\n|b\n|")]
    [InlineData("incomprehensible", "incomp|rehensi|ble")]              // a word that no line can hold
    public void Lines_break_where_a_reader_expects_it(string text, string expected)
    {
        var layout = TextLayout.Create(text, Style, 66);

        Assert.Equal(expected.Split('|'), LinesOf(layout));
        Assert.All(layout.Lines, line => Assert.True(line.Area.Width <= 82)); // closing marks may need the room of one more sign
    }

    [Theory]
    [InlineData("It is so old now", "It is |so old |now", 55)] // two words above stay together
    [InlineData("It is so very old", "It is so |very old", 105)]
    [InlineData("It is so very old\nAnd so on", "It is so |very old\n|And so on", 105)]
    [InlineData("It is a b incomprehensible", "It is a b |incomprehensible", 160)] // no room for one more
    [InlineData("再打开额外卡组。", "再打开额外|卡组。", 125)]
    [InlineData("琉璃匠巨像 砂之心", "琉璃匠巨像 |砂之心", 150)] // the second part of a name stays whole
    public void No_word_is_left_alone_in_the_last_line(string text, string expected, float width)
    {
        var layout = TextLayout.Create(text, Style, width);

        Assert.Equal(expected.Split('|'), LinesOf(layout));
        Assert.Equal(LinesOf(layout), LinesOf(layout.Within(layout.Size.X, layout.Size.Y)));
        Assert.Equal(layout.Lines.Count, TextLayout.Create(text, Style with { IsTyped = true }, width).Lines.Count);
    }

    [Theory]
    [InlineData("one two three four five six", "one two three |four five six", 200)]
    [InlineData("召唤「琉璃匠 骑士」，或发动「高炉」。", "召唤「琉璃匠 骑士」，|或发动「高炉」。", 300)] // not within a name
    [InlineData("结束这个回合？还可以召唤「空守望 夜班文书」，或发动「泥炭所藏」或「自己的墓」，或盖放「来者何人」。",
        "结束这个回合？还可以召唤|「空守望 夜班文书」，或发动「泥炭所藏」|或「自己的墓」，或盖放「来者何人」。", 480)]
    [InlineData("召唤琉璃匠或者发动高炉吧", "召唤琉璃匠或|者发动高炉吧", 200)]
    public void Balanced_lines_are_about_equally_long(string text, string expected, float width)
    {
        var layout = TextLayout.Create(text, Style with { IsBalanced = true }, width);

        Assert.Equal(expected.Split('|'), LinesOf(layout));
        Assert.Equal(LinesOf(layout), LinesOf(layout.Within(layout.Size.X, layout.Size.Y)));
    }

    [Theory]
    [InlineData("<#FF0000>red</color> and <b>bold</b>", "red and bold")]
    [InlineData("<SIZE=75%>small</size><br><i>x</i>", "small\nx")]
    [InlineData("1 < 2 and <nobody> knows <", "1 < 2 and <nobody> knows <")]
    [InlineData("<color=nonsense>x", "<color=nonsense>x")]
    [InlineData("<lt>b>x", "<b>x")]
    [InlineData("<size=NaN%>x", "<size=NaN%>x")]
    [InlineData("</b></color></size>x", "x")]
    public void Mark_up_is_read_and_all_else_is_shown(string text, string expected)
    {
        Assert.Equal(expected, TextLayout.Create(text, Style).Text);
        Assert.Equal(text, TextLayout.Create(text, Style with { IsPlain = true }).Text);
    }

    [Theory]
    [InlineData("<size=+20>word", 40)]
    [InlineData("<size=30><size=-10>word", 20)]
    [InlineData("<size=+10><size=+5>word", 35)]
    [InlineData("<size=50%>word", 10)]
    public void A_relative_size_starts_from_the_text_around_it(string text, float expected) =>
        Assert.Equal(TextLayout.Create("word", Style with { Size = expected }).Size, TextLayout.Create(text, Style).Size);

    [Fact]
    public void Of_a_text_without_end_only_what_somebody_types_is_set_to_the_last_letter()
    {
        var endless = new string('a', 100_000);
        Assert.InRange(TextLayout.Create(endless, Style).Text.Length, 10_000, 50_000);
        Assert.Equal(endless, TextLayout.Create(endless, Style with { IsTyped = true }).Text);
    }

    [Fact]
    public void Text_that_is_too_long_ends_in_dots_inside_its_box()
    {
        var style = Style with { Overflow = TextOverflow.Ellipsis };
        var whole = TextLayout.Create("This text has far more words than its box has room", style, 100, 50);

        Assert.True(whole.IsCut);
        Assert.Equal(2, whole.Lines.Count);
        Assert.InRange(RightEdgeOfInk(whole), whole.Lines[1].Area.Right - 5, whole.Lines[1].Area.Right);
        Assert.All(whole.Lines, line => Assert.True(line.Area.Right <= 100.1f));
        Assert.False(whole.Within(1000, 50).IsCut);
    }

    [Theory]
    [InlineData(1, "Apprentice Mirel of the furnace", 160)]
    [InlineData(2, "Apprentice Mirel of the furnace", 100)]
    [InlineData(1, "将这张卡加入卡组", 100)]
    public void More_lines_than_a_text_may_have_end_in_dots(int maxLines, string text, float width)
    {
        var layout = TextLayout.Create(text, Style with { MaxLines = maxLines }, width, 100);

        Assert.True(layout.EndsWithDots);
        Assert.True(layout.IsCut);
        Assert.Equal(maxLines, layout.Lines.Count);
        Assert.InRange(layout.Lines[^1].Area.Width, width * 0.75f, width + 0.1f); // the last line is filled, also within a word
        Assert.False(layout.Within(1000, 100).IsCut);
    }

    [Fact]
    public void Text_shrinks_until_its_box_holds_it()
    {
        var layout = TextLayout.Create("Several words that shrink", Style with { Size = 60, MinSize = 8 }, 200, 40);

        Assert.InRange(layout.FontSize, 8, 59);
        Assert.True(layout.Size.X <= 200.1f && layout.Size.Y <= 40.1f);
        Assert.Equal(8, TextLayout.Create(new string('w', 400), layout.Style, 50, 20).FontSize, 0.6f);
    }

    [Theory]
    [InlineData("plain words in two lines")]
    [InlineData("将这张卡 from the hand 破坏")]
    [InlineData("first\nsecond\n")]
    [InlineData("שלום עליכם וברוכים הבאים")]
    public void The_caret_is_found_again_where_it_stands(string text)
    {
        var layout = TextLayout.Create(text, Style with { IsPlain = true, Anchor = TextAnchor.MiddleCenter }, 130, 100);

        for (var i = 0; i <= text.Length; i++)
        {
            var caret = layout.CaretAt(i);
            Assert.Equal(i, layout.IndexAt(caret.Center + new Vector2(0.01f, 0)));
        }
    }

    [Fact]
    public void Links_are_met_where_their_words_stand()
    {
        var layout = TextLayout.Create("see <link=\"rules\">the rules</link> first", Style);
        var area = layout.AreasOf(4, 9).Single();

        Assert.Equal("rules", layout.LinkAt(area.Center));
        Assert.Null(layout.LinkAt(new(area.Left - 3, area.Center.Y)));
        Assert.Null(layout.LinkAt(new(area.Right + 3, area.Center.Y)));
    }

    [Fact]
    public void The_fonts_cover_the_languages_of_the_game()
    {
        const string Samples = "Ünïcödé ßœ “…” — 将这张卡从手卡特殊召唤 將這張卡從手牌特殊召喚 龘 このカードを特殊召喚する ゔ々〆 이 카드를 패에서 똠방각하 ①②★☆○●×÷→Ω";
        var missing = Samples.EnumerateRunes().Where(rune => rune.Value != ' ' && !FontLibrary.Shared.Has("Text", rune)).Select(rune => rune.ToString());

        Assert.Equal("龘", string.Concat(missing)); // too rare for our cut
        Assert.False(FontLibrary.Shared.Has("Text", new Rune(0x1F600)));
    }

    [Theory]
    [InlineData("\U000F1234", true)]      // nobody's character: a box
    [InlineData("👍", true)]
    [InlineData("สวัสดี", true)]
    [InlineData("\u200D\uFE0F", false)]   // a joiner and a variation mark are never seen
    public void What_no_font_has_is_seen_all_the_same(string text, bool isSeen)
    {
        var layout = TextLayout.Create(text, Style);
        Assert.Equal(isSeen, layout.Size.X > 5 && layout.Paint(1, Rgba.White, out _).Any(part => part.Texture.Pixels.Bytes.Any(value => value != 0)));
    }

    [Fact]
    public void The_end_of_the_longest_line_is_seen()
    {
        var layout = TextLayout.Create(new string('W', 1000), Style);
        var end = layout.Paint(1, Rgba.White, out _)[^1];
        Assert.True(end.Area.Right >= layout.Size.X);
        Assert.Contains(end.Texture.Pixels.Bytes, value => value != 0);
    }

    [Theory]
    [InlineData("abc", "abc")]
    [InlineData("שלום", "םולש")]
    [InlineData("I say שלום 12 to you", "I say 12 םולש to you")]
    [InlineData("שלום to you!", "!to you םולש")]
    [InlineData("one\nשתיים\n", "one|םייתש")]
    public void Letters_stand_in_the_order_of_their_script(string text, string fromLeftToRight)
    {
        var layout = TextLayout.Create(text, Style);
        var seen = layout.Lines.Select(line => string.Concat(Enumerable.Range(line.Start, line.Length).Where(index => text[index] != '\n')
            .OrderBy(index => layout.AreasOf(index, 1).Single().X).Select(index => text[index])));
        Assert.Equal(fromLeftToRight, string.Join('|', seen.Where(line => line != "")));
    }

    [Theory]
    [InlineData("直", "Japanese", true)]
    [InlineData("，", "Traditional", true)]
    [InlineData("龊", "Japanese", false)] // nobody writes it there
    public void Shared_signs_are_written_as_their_reader_knows_them(string sign, string ideographs, bool differs)
    {
        Assert.Equal(differs, !PictureOf("Han").SequenceEqual(PictureOf(ideographs)));

        byte[] PictureOf(string family) =>
            TextLayout.Create(sign, Style with { Ideographs = family }).Paint(1, Rgba.White, out _).Single().Texture.Pixels.Bytes;
    }

    [Fact]
    public void Half_a_sign_has_its_place() => Assert.Equal(3, TextLayout.Create("4/\uD83C", Style).Lines.Single().Length);

    /// <summary>Such as Type 1, which many Linux desktops have installed and offer for signs that no other font has.</summary>
    [Fact]
    public void A_font_without_tables_counts_as_none() => Assert.Null(FontFace.Of(SKTypeface.Empty));

    /// <summary>Where the paint of the last line ends.</summary>
    private static int RightEdgeOfInk(TextLayout layout)
    {
        using var bitmap = new SKBitmap((int)layout.Box.X, (int)layout.Box.Y);
        using (var canvas = new SKCanvas(bitmap)) layout.PaintOn(canvas, Rgba.White);
        var top = (int)(layout.Box.Y - layout.Lines[^1].Area.Top);
        return Enumerable.Range(0, bitmap.Width).Last(x => Enumerable.Range(top, bitmap.Height - top).Any(y => bitmap.GetPixel(x, y).Alpha > 0));
    }
}
