using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Search;

namespace Corvane3.Tests.Game;

/// <summary>Sets, declared cards, related cards, typing errors and bookmarks.</summary>
public sealed class CardLoreTests : IDisposable
{
    private const int Subtract = 0x40000001, Divide = 0x40000003, And = 0x40000004, Not = 0x40000007, IsCode = 0x40000100,
        IsSet = 0x40000101, IsType = 0x40000102;
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(0x123, 0x0000_1123_0000_0045, true)]
    [InlineData(0x1123, 0x0000_1123_0000_0045, true)]
    [InlineData(0x2045, 0x0000_1123_0000_0045, false)]
    [InlineData(0x123, unchecked((long)0xF123_0000_0000_0000), true)]
    [InlineData(0, 0, false)]
    public void A_card_belongs_to_a_set(int set, long sets, bool belongs)
    {
        Assert.Equal(belongs, CardsManager.IfSetCard(set, sets));
        Assert.Equal(belongs, new Corvane3.Rules.CardData { Setcode = sets }.BelongsTo(set)); // in duels
    }

    [Theory]
    [InlineData(new[] { 200, IsCode }, true)]
    [InlineData(new[] { 201, IsCode }, false)]
    [InlineData(new[] { 0x12, IsSet, 4, IsType, Not, And }, true)]
    [InlineData(new[] { 1, 1 }, false)]
    [InlineData(new[] { And, 1 }, true)]
    [InlineData(new[] { 7, 0, Divide }, false)]
    [InlineData(new[] { int.MinValue, -1, Divide }, true)]
    [InlineData(new[] { 3, 5, Subtract, 2, Subtract, -4, Subtract }, false)]
    public void The_duel_says_which_card_may_be_declared(int[] program, bool allowed)
    {
        var card = new Card { Id = 200, Setcode = 0x1012, Type = (int)CardType.Monster };
        Assert.Equal(allowed, CardsManager.IsDeclarable(card, program));
        Assert.False(CardsManager.IsDeclarable(new Card { Id = 200, Alias = 100 }, [1]));
    }

    [Fact]
    public void Related_cards_are_those_listed_or_those_that_name_each_other()
    {
        folder.Write("Data/locales/en-US/strings.conf", "!setname 0x12 Bell\n!setname 0x13 Moor");
        folder.Write("related.json", """{"0200": {"ID": [200, 300, 300, 999], "Targets": [450, 500]}, "600": {}, "x": {}}""");
        folder.Data.GameData.Related.Source = folder.PathOf("related.json");
        Config.Initialize();
        StringHelper.Initialize();
        TestCards.Load(folder,
            new Card { Id = 200, Name = "Listed" }, new Card { Id = 201, Name = "Print", Alias = 200 },
            new Card { Id = 300, Name = "Hen", Desc = "带有「Bell」的卡，\"Ox\"" },
            new Card { Id = 400, Name = "Great Ox", Desc = "" }, new Card { Id = 450, Name = "Ox Token", Type = (int)CardType.Token },
            new Card { Id = 500, Name = "Member", Setcode = 0x0013_1012 }, new Card { Id = 600, Name = "Empty" },
            new Card { Id = 700, Name = "Other", Desc = "Likes a \"Moor\" and 「LONE MOTHS」." },
            new Card { Id = 750, Name = "Lone Moths" }, new Card { Id = 800, Name = "Alone" });

        Assert.Equal([300, 500], Related(201));
        Assert.Equal([400, 500], Related(300));
        Assert.Equal([700], Related(500));
        Assert.Equal([700], Related(750));
        Assert.Equal([], Related(600));
        Assert.Equal((true, false, false), (CardsManager.HasRelatedCards(201), CardsManager.HasRelatedCards(600), CardsManager.HasRelatedCards(800)));

        TestCards.Load(folder, new Card { Id = 800, Name = "Alone" }, new Card { Id = 900, Name = "Not alone" });
        Assert.True(CardsManager.HasRelatedCards(800));

        static IEnumerable<int> Related(int code) => CardsManager.RelatedSearch(code).Select(card => card.Id);
    }

    [Theory]
    [InlineData("「a」x「b」", "b,a")]
    [InlineData("「a」「」「b」", "b")]
    [InlineData("」「a", "")]
    public void Quoted_names_are_read_from_the_end(string text, string names) =>
        Assert.Equal(names, string.Join(',', QuotedNames.Between(text, "「", "」")));

    [Theory]
    [InlineData("bell", "belt")]
    [InlineData("bell", "bel")]
    [InlineData("bell", "the bellringer")]
    [InlineData("bell", "!beet")]
    [InlineData("lanterns", "lanteruz")]
    [InlineData("lanterns", "lanter")]
    [InlineData("lanterns", "!lante")]
    [InlineData("bell-tide", "tidy bell")]
    [InlineData("bell tide", "!bell")]
    [InlineData("bell", "!")]
    public void A_typing_error_is_forgiven(string typed, string text) =>
        Assert.Equal(text[0] != '!', FuzzyText.Matches(text.TrimStart('!'), FuzzyText.Prepare(typed)));

    [Theory]
    [InlineData(" abc ")]
    [InlineData("lamp.")]
    [InlineData("@lamp")]
    [InlineData("灰晶灰晶")]
    [InlineData("----")]
    [InlineData(null)]
    public void Nobody_guesses_what_these_mean(string? typed) => Assert.Null(FuzzyText.Prepare(typed));

    [Fact]
    public void Bookmarks_outlive_a_bad_file_and_unknown_cards()
    {
        TestCards.Load(folder, new Card { Id = 200, Level = 1 }, new Card { Id = 300, Level = 5 });
        folder.Write("Data/Rarity.json",
            """
            {"BookCards": [200, 999, 300, 200], "ShineCards": null,
             "BookmarkLists": [{"Name": " Fav ", "Cards": [1]}, {"Name": "fav", "Cards": [1, 2]}, {"Name": " "}, null]}
            """);
        Assert.Equal([300, 200], CardRarity.GetBookCards());
        Assert.Equal(["Fav"], CardRarity.GetBookmarkListNames());
        Assert.Equal((false, false, 0), (CardRarity.AddBookmarkList(" FAV"), CardRarity.AddBookmarkList(" "), CardRarity.ToggleCardTo(5, "none")));

        CardRarity.SetCurrentBookListName("Fav");
        CardRarity.BookmarkCard(300);
        Assert.True(CardRarity.RenameBookmarkList("fav", "FAV"));
        Assert.Equal(("FAV", true), (CardRarity.GetCurrentBookListName(), CardRarity.CardBookmarked(300)));
        CardRarity.DeleteBookmarkList("FAV");
        Assert.Equal("", CardRarity.GetCurrentBookListName());
        Assert.Contains("999", folder.Read("Data/Rarity.json"));
    }

    [Fact]
    public void An_unreadable_bookmark_file_is_kept_beside_the_new_one()
    {
        LoggedErrors.Expect("Rarity.json cannot be read");
        folder.Write("Data/Rarity.json", "{ all my work");
        CardRarity.SetRarity(200, CardRarity.Rarity.Gold);
        Assert.Equal(CardRarity.Rarity.Gold, CardRarity.GetRarity(200));
        Assert.Contains("200", folder.Read("Data/Rarity.json"));
        Assert.Contains(Directory.GetFiles(folder.PathOf("Data")), file => File.ReadAllText(file) == "{ all my work");
    }

    [Fact]
    public void A_bookmark_file_that_another_program_has_open_hides_no_cards_and_stays_as_it_is()
    {
        const string Marked = """{ "GoldCards": [300] }""";
        LoggedErrors.Expect("Rarity.json");
        folder.Write("Data/Rarity.json", Marked);
        using (File.Open(folder.PathOf("Data/Rarity.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(CardRarity.Rarity.Normal, CardRarity.GetRarity(300));
        CardRarity.SetRarity(200, CardRarity.Rarity.Gold);
        Assert.Equal(Marked, folder.Read("Data/Rarity.json"));
    }
}
