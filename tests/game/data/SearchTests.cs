using System.Globalization;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using FsCheck;
using FsCheck.Fluent;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

public sealed class SearchTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("LAMP", "100 200")]
    [InlineData("l.mp", "100 200")]
    [InlineData("lamp brass", "100")]
    [InlineData("lamp  brass\u3000", "100")]
    [InlineData("brass lanp", "100")]       // one wrong letter
    [InlineData("lnp", "")]                 // too short to guess
    [InlineData("moth", "200 300")]         // a text and a set
    [InlineData("@moth", "300")]
    [InlineData("@", "")]
    [InlineData("300", "300")]
    [InlineData("３００", "300")]
    [InlineData("00000300", "300")]         // as the card prints it
    [InlineData("30", "")]
    [InlineData("かめ", "400")]             // the card is written in the other kana
    [InlineData("(", "")]
    [InlineData("^(bras|gre).*(p|e)$", "100 300")]
    [InlineData("^(brass)?lamp(lighter)?$", "200")]
    [InlineData("every (abhors|detests|hates|loathes|shuns) moth", "200")]
    [InlineData("(^){1000000000}#", "")]    // would take for ever, as would the next
    [InlineData("((((a|.?.?.?.?.?.?.?.?)*.?)+|$)*.?.?)*#", "")]
    [InlineData("(?=lamp)", "")]            // would need backtracking
    [InlineData("", "100 200 300 400")]
    public void Words_find(string query, string codes)
    {
        Load();
        Assert.Equal(codes, Codes(CardsManager.Search(query, null, null, "")));
    }

    /// <summary>The text of card 200 quotes the name of card 100.</summary>
    [Theory]
    [InlineData("荒原守望夜巡", "100 200", "100")]
    [InlineData("荒原守望 夜巡", "100 200", "100")]
    [InlineData("守望夜", "100 200", "100")]
    [InlineData("海丝特凌", "200", "200")]
    [InlineData("海丝特・凌", "200", "200")]
    [InlineData("Night Post", "300", "300")]
    [InlineData("NightPost", "", "")]
    public void Chinese_names_are_found_without_what_stands_between_their_parts(string query, string found, string declared)
    {
        TestCards.Load(folder,
            new Card { Id = 100, Name = "荒原守望 夜巡" },
            new Card { Id = 200, Name = "海丝特·凌", Desc = "把「荒原守望 夜巡」加入手卡。" },
            new Card { Id = 300, Name = "Night Post" });
        Assert.Equal(found, Codes(CardsManager.Search(query, null, null, "").OrderBy(card => card.Id)));
        Assert.Equal(declared, Codes(CardsManager.AnnounceSearch(query, [])));
    }

    [Fact]
    public void Only_names_and_sets_count_when_the_player_says_so()
    {
        Load();
        CardSearch.Toggle();
        Assert.Equal("300", Codes(CardsManager.Search("moth", null, null, "")));
        Assert.Equal("200 100", Codes(CardsManager.Search("lamp", [200, 999, 100, 200])));
    }

    [Fact]
    public void A_pattern_that_takes_too_long_is_given_up()
    {
        var text = new string(new Random(1).GetItems<char>("ab", 3_000));
        var query = string.Concat(Enumerable.Repeat("(.?.?", 14).Concat(Enumerable.Repeat(")?", 14))) + "c";
        TestCards.Load(folder, new Card { Id = 100, Name = "b", Desc = text }, new Card { Id = 200, Name = "c" });
        Assert.Empty(CardsManager.Search(query, null, null, ""));
        Assert.Equal("200", Codes(CardsManager.Search(query, [200])));
    }

    [Fact]
    public void A_very_long_text_is_searched_by_its_beginning()
    {
        TestCards.Load(folder, new Card { Id = 100, Name = new string('\uFDFA', 60) }, new Card { Id = 200, Name = new string('\uFDFA', 59) });
        Assert.Equal("100", Codes(CardsManager.AnnounceSearch(new string('\uFDFA', 10_000), [])));
    }

    [Fact]
    public void Folded_texts_are_found_as_the_culture_would_find_them()
    {
        const CompareOptions options = CompareOptions.IgnoreCase | CompareOptions.IgnoreKanaType | CompareOptions.IgnoreWidth;
        var signs = Gen.Elements("aAｂBé1１ 　-。「」、·…①灰晶匠かカガがーっッ￥¥ßﾃ\r\n●→×＋".ToCharArray());
        var text = signs.ArrayOf().Select(chars => new string(chars));
        var pairs = Gen.Two(text).Select(pair => pair.Item2.Length > 3 ? (pair.Item1, pair.Item2[..3]) : pair).ToArbitrary();
        Prop.ForAll(pairs, pair =>
        {
            var (source, part) = pair;
            if (part == "" || TextFolding.Fold(source) is not { } folded || TextFolding.Fold(part) is not { } foldedPart) return true;
            return folded.Contains(foldedPart, StringComparison.Ordinal) == (CultureInfo.InvariantCulture.CompareInfo.IndexOf(source, part, options) >= 0);
        }).Check(FsCheck.Config.QuickThrowOnFailure.WithMaxTest(3000).WithReplay(1, 1));
    }

    private void Load()
    {
        folder.Write("Data/locales/en-US/strings.conf", "!setname 0x12 Moth");
        Config.Initialize();
        StringHelper.Initialize();
        TestCards.Load(folder,
            new Card { Id = 100, Name = "Brass Lamp" },
            new Card { Id = 200, Name = "Lamplighter", Desc = "Hates every moth." },
            new Card { Id = 250, Name = "Lamp Token", Type = (int)CardType.Token },
            new Card { Id = 300, Name = "Grey One", Setcode = 0x12 },
            new Card { Id = 400, Name = "カメ" });
    }

    private static string Codes(IEnumerable<Card> cards) => string.Join(' ', cards.Select(card => card.Id));
}
