using System.Globalization;

namespace Corvane3.Tests.Game;

public sealed class TextTests : IDisposable
{
    private const string English = "Data/locales/en-US/translation.conf";
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("sv-SE")] // has a minus sign of its own
    [InlineData("he-IL")] // puts a mark before it
    [InlineData("de-DE")]
    public void Numbers_are_read_and_written_alike_on_every_system(string culture)
    {
        var (before, usual) = (CultureInfo.CurrentCulture, CultureInfo.DefaultThreadCurrentCulture);
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            Language.UseOneNumberFormat();
            Assert.Equal(("-1.5", -1), ($"{-1.5}", int.Parse("-1")));
        }
        finally { (CultureInfo.CurrentCulture, CultureInfo.DefaultThreadCurrentCulture) = (before, usual); }
    }

    [Fact]
    public void A_text_is_translated_by_the_first_line_that_has_it()
    {
        Start("取消->Cancel\r\n取消->Abort\r\n房间->Room @n[?]\r\n坏->a->b\r\n");
        Assert.Equal("Cancel", InterString.Get("取消"));
        Assert.Equal("Room \r\n7", InterString.Get("房间", "7"));
        Assert.Equal("取消", InterString.GetOriginal("Cancel"));
        Assert.Equal("坏", InterString.Get("坏"));
    }

    [Fact]
    public void A_new_text_is_added_to_the_file_once_for_all_tables_that_share_it()
    {
        Start("取消->Cancel");
        Assert.Equal("新", InterString.Get("新"));
        Assert.Equal("新", InterString.Get("新", TextTables.Render));
        Assert.Equal("", InterString.Get(""));
        Assert.Equal("a->b", InterString.Get("a->b"));
        Assert.Equal("两\n行", InterString.Get("两\n行"));
        Assert.Equal("取消->Cancel\r\n新->新\r\n", folder.Read(English));
    }

    [Fact]
    public void Before_the_start_a_text_is_its_own_and_no_file_is_made()
    {
        Assert.Equal("取消", InterString.Get("取消"));
        Assert.Empty(Directory.GetFileSystemEntries(folder.Data.Root));
    }

    [Fact]
    public void Code_speaks_English_and_players_read_their_own_tables()
    {
        Start("取消->Abort");
        Assert.Equal("Abort", Loc.Text("Cancel"));
        Assert.Equal("Back", Loc.Text("Back"));
        Assert.Equal("Range", Loc.Text("Range"));
        Assert.Equal("Draw", Loc.Text("Draw@ui"));
        Language.SetConfig("zh-CN");
        folder.Write(English, "取消->Abort\n靶场->Range");
        InterString.Initialize();
        Assert.Equal(["取消", "返回", "靶场", "抽卡"], new[] { "Cancel", "Back", "Range", "Draw@ui" }.Select(text => Loc.Text(text)));
        Assert.Equal("正在读取a", Loc.Text("Loading [?]", "a"));
        Assert.Equal(["ATK ", "Quillnet", "沙盒"], [Loc.Text("ATK "), Loc.Text("Quillnet"), InterString.Get("沙盒")]);
        Assert.Equal("", folder.Read("Data/locales/zh-CN/translation.conf")); // nothing is left for a translator
    }

    /// <summary>A puzzle can come from anybody, and its text is shown like those of the game.</summary>
    [Fact]
    public void Only_texts_of_the_game_are_left_for_a_translator()
    {
        Language.SetConfig("de-DE");
        InterString.Initialize();
        Assert.Equal(["Cancel", "PATH=here:"], [Loc.Text("Cancel"), Loc.Text("PATH=here:")]);
        Assert.Equal("取消->取消\r\n", folder.Read("Data/locales/de-DE/translation.conf"));
    }

    [Theory]
    [InlineData("[?], {1}, {0}", "[?]{1}, 2.5, [?]{1}")]
    [InlineData("no places", "no places")]
    public void Values_take_their_places_as_they_are(string text, string expected) => Assert.Equal(expected, Loc.Text(text, "[?]{1}", 2.5f));

    [Theory]
    [InlineData("de-DE", "取消", "取消", "Cancel")]
    [InlineData("de-DE", "取消", "Abbrechen", "Abbrechen")]
    [InlineData("zh-CN", "取消", "取消", "取消")]
    public void English_stands_in_where_the_table_has_no_translation_except_in_Chinese(string language, string key, string entry, string expected)
    {
        folder.Write($"Data/locales/{language}/translation.conf", $"{key}->{entry}");
        Language.SetConfig(language);
        InterString.Initialize();
        Assert.Equal((expected, expected), (Loc.Text("Cancel"), Loc.TrF(key, "Cancel")));
    }

    [Fact]
    public void A_source_text_with_a_line_break_is_told_from_its_translation()
    {
        Language.SetConfig("de-DE");
        InterString.Initialize();
        Assert.Equal("Cancel", Loc.TrF("取@n消", "Cancel"));
    }

    [Theory]
    [InlineData("en-US", "[", "]  ", " ", false, false)]
    [InlineData("ko-KR", "[", "]  ", " ", true, false)]
    [InlineData("ja-JP", "【", "】", "", true, false)]
    [InlineData("zh-TW", "【", "】", "", true, true)]
    [InlineData("pt-BR", "【", "】", "", true, false)]
    public void Each_language_has_its_way_of_writing(string language, string left, string right, string blank, bool namesSpecialSummon, bool raceSuffix)
    {
        Language.SetConfig(language);
        Assert.Equal((left, right, blank), (Language.GetLeftBracket(), Language.GetRightBracket(), Language.GetBlankIfNeed()));
        Assert.Equal((namesSpecialSummon, raceSuffix), (Language.NeedSpSummonString(language), Language.NeedRaceSuffix(language)));
    }

    private void Start(string english)
    {
        folder.Write(English, english);
        Config.Initialize();
        InterString.Initialize();
    }
}
