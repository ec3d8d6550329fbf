using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tests.Game;

public sealed class DeckTests : IDisposable
{
    private static readonly DateTime Time = new(2024, 5, 6, 7, 8, 9, DateTimeKind.Utc);
    private readonly TestFolder folder = new();

    public DeckTests() => Config.Initialize();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_deck_file_is_written_for_other_programs_too()
    {
        var deck = new Deck("#main\n101\n#extra\n102\n!side\n103\n##cloud", "", "me") { Pickup = [0, 104, 0], type = "My group" };
        Assert.True(deck.Save(" New.ZDK ", Time, upload: false, showHint: false));

        var file = folder.PathOf("Deck/My group/New.zdk");
        Assert.Equal([0xEF, 0xBB, 0xBF], File.ReadAllBytes(file)[..3]);
        Assert.Equal(Time, File.GetLastWriteTimeUtc(file));
        Assert.Equal(
            "#created by Corvane3|#main|101|#extra|102|!side|103|#pickup|#0|#104|#0|"
            + "#case|#1080001|#protector|#1070001|#field|#1090001|#grave|#1100001|#stand|#1110001|#mate|#1000001|##cloud|###me",
            File.ReadAllText(file).Replace("\r\n", "|"));

        var read = new Deck("Deck/My group/New.zdk");
        Assert.Equal((deck.GetZDK().Replace("#0\r\n#104", "#104\r\n#0"), "My group"), (read.GetZDK(), read.type));
        deck.type = "";
        deck.Save("Top", Time, upload: false, showHint: false);
        Assert.Equal("", new Deck("Deck/Top.zdk").type);
    }

    [Theory]
    [InlineData("#main\n200\n#200\n 200 \n200 comment\n100\n-5", "200,200,200")]
    [InlineData("200\n#Main\n201\n#main of all\n202", "202")]
    [InlineData("#created by somebody\\r\\n#main\\r\\n1234", "1234")]
    [InlineData("#main\n200\n#case\n1080002\n#main\n201", "200,201")]
    [InlineData("#main\n##first\n##205", "205")]
    [InlineData("\uFEFF#main\n206", "206")]
    public void Decks_of_other_programs_are_known_and_read(string text, string main) =>
        Assert.Equal((true, main), (Deck.IsDeck(text), string.Join(',', new Deck(text, "", "").Main)));

    [Theory]
    [InlineData("a/b", "")]
    [InlineData("  ", "")]
    [InlineData("fine", "..")]
    [InlineData("fine", "a/b")]
    [InlineData("fine", "..\\up")]
    public void A_name_cannot_lead_out_of_its_folder(string name, string group)
    {
        Assert.False(new Deck { type = group }.Save(name, Time, upload: true, showHint: false));
        Assert.False(Directory.Exists(folder.PathOf("Deck")));
    }

    [Fact]
    public void A_deck_is_saved_in_its_folder_also_if_no_new_one_could_be_called_so()
    {
        var path = $"Deck/{new string('x', 201)}/Boots.zdk";
        folder.Write(path, "#main\n200");
        Assert.True(new Deck(path).Save("Boots", Time, upload: false, showHint: false));
    }

    [Fact]
    public void A_saved_deck_is_offered_to_the_cloud_only_when_wanted()
    {
        var offers = 0;
        folder.Data.GameData.Decks.Upload = _ => Task.FromResult(++offers > 0);
        new Deck().Save("a", Time, upload: false, showHint: false);
        Assert.Equal(0, offers);
        new Deck().Save("b.zdk", Time, upload: true, showHint: false);
        Assert.Equal(1, offers);
    }

    [Theory]
    [InlineData(39, 0, 0, "", 1)]
    [InlineData(61, 0, 0, "", 1)]
    [InlineData(40, 0, 16, "", 1)]
    [InlineData(40, 3, 0, "", 1)]           // the player allows two
    [InlineData(40, 2, 15, "", 0)]
    [InlineData(40, 0, 0, "300", 300)]      // one region only
    [InlineData(40, 0, 0, "400", 400)]      // a token
    [InlineData(40, 0, 0, "200,201,201", 200)]  // a print counts as the card
    [InlineData(40, 0, 0, "200,201", 0)]
    [InlineData(40, 0, 0, "500,501,502", 0)]
    [InlineData(40, 0, 0, "500,501,502,501", 500)] // three copies, whatever their pictures
    public void The_rules_name_the_card_that_breaks_them(int main, int extra, int side, string more, int answer)
    {
        TestCards.Load(folder, new Card { Id = 200, Ot = 3 }, new Card { Id = 201, Ot = 3, Alias = 200 }, new Card { Id = 300, Ot = 2 },
            new Card { Id = 500, Ot = 3 }, new Card { Id = 501, Ot = 3, Alias = 500 }, new Card { Id = 502, Ot = 3, Alias = 500 },
            new Card { Id = 400, Type = (int)CardType.Token });
        Config.Set(GameOptions.ExtraDeckMax, "2");
        var ban = new Banlist();
        ban.Add(200, 2);
        ban.Add(500, 3);
        var deck = new Deck { Main = Codes(1000, main), Extra = Codes(2000, extra), Side = Codes(3000, side) };
        deck.Main.AddRange(more.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse));
        Assert.Equal(answer, deck.Check(ban, kelAllowed: true, vesAllowed: false));
    }

    [Theory]
    [InlineData("zdke://AQAAAAABAAA=!!!", "1,256")]
    [InlineData("look: zdke://AQAAAAABAAAH!!!  ", "1,256")]
    [InlineData("zdke://!!!", "")]
    [InlineData("zdke://AQAAAAABAAA=!!", "1,256")]
    [InlineData("zdke://AQAAAA!!!", null)]
    [InlineData("zdke://!", null)]
    [InlineData("", null)]
    public void A_deck_code_is_found_in_what_people_paste(string text, string? main)
    {
        var deck = ZdkeConverter.Zdke2Deck(text);
        Assert.Equal(main, deck == null ? null : string.Join(',', deck.Main));
    }

    [Fact]
    public void A_deck_survives_its_code()
    {
        var code = ZdkeConverter.DeckToZdke(new Deck([89631139, 1], [int.MaxValue], []));
        Assert.Equal(code, ZdkeConverter.DeckToZdke(ZdkeConverter.Zdke2Deck(code)));
        Assert.Null(ZdkeConverter.Zdke2Deck(ZdkeConverter.DeckToZdke(new Deck([.. Enumerable.Repeat(89631139, 10_000)], [], []))));
    }

    [Fact]
    public void Old_codes_are_replaced_where_they_mean_cards()
    {
        TestCards.Load(folder, new Card { Id = 700 });
        folder.Write("Data/idChangelog.jsonp", """{"500": 700, "501": 701, "100": 700}""");
        folder.Write("Deck/old.zdk", "#main\r\n # 500 \r\n501\r\n100\r\n#pickup\r\n#500\r\n!side\r\n500");

        Assert.Equal(2, ZdkIdHelper.NormalizeZdkFile("Deck/old.zdk"));
        Assert.Equal("#main\r\n # 700 \r\n501\r\n100\r\n#pickup\r\n#500\r\n!side\r\n700", folder.Read("Deck/old.zdk"));
        Assert.Equal([700, 501], new Deck("#main\n500\n501", "", "").Main);
    }

    [Fact]
    public void A_deck_too_long_to_be_read_again_leaves_the_file_as_it_is()
    {
        LoggedErrors.Expect("The deck is too large");
        folder.Write("Deck/Boots.zdk", "#main\n201");
        Assert.False(new Deck([.. Enumerable.Repeat(89631139, 4000)], [], []).Save("Boots", Time, upload: false, showHint: false));
        Assert.Equal("#main\n201", folder.Read("Deck/Boots.zdk"));
    }

    private static List<int> Codes(int first, int count) => [.. Enumerable.Range(0, count).Select(i => first + i * 10)];
}
