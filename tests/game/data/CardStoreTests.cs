using System.IO.Compression;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.IO;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests.Game;

public sealed class CardStoreTests : IDisposable
{
    private const string Main = "Data/locales/en-US/cards.cdb";
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_row_is_read_by_the_place_of_its_columns()
    {
        TestCards.Load(folder,
            new Card { Id = 200, Type = (int)(TestCards.EffectMonster | CardType.Pendulum), Level = 4, LScale = 8,
                RScale = 3, Attack = -2, Race = int.MinValue, Setcode = 0x1123_0045, Str = ["one", "two"] },
            new Card { Id = 300, Type = (int)(CardType.Monster | CardType.Link), Level = 3, LinkMarker = 0xAD });

        var scale = CardsManager.GetCard(200)!;
        Assert.Equal((4, 8, 3, -2, -2, int.MinValue, 0x1123_0045L),
            (scale.Level, scale.LScale, scale.RScale, scale.Attack, scale.rAttack, scale.Race, scale.Setcode));
        Assert.Equal(["one", "two", ""], scale.Str[..3]);
        var link = CardsManager.GetCard(300)!;
        Assert.Equal((0xAD, 0xAD, 5), (link.LinkMarker, link.Defense, link.GetLinkCount()));
    }

    [Fact]
    public void A_damaged_row_costs_no_other_card()
    {
        TestCards.Load(folder, new Card { Id = 0 }, new Card { Id = 200 }, new Card { Id = 300 }, new Card { Id = 400 });
        using (var connection = new SqliteConnection($"Data Source={folder.PathOf(Main)};Pooling=False"))
        {
            connection.Open();
            TestCards.Run(connection, "UPDATE datas SET type=NULL WHERE id=200; UPDATE texts SET name=NULL, str3=NULL WHERE id=300");
        }
        Assert.True(CardsManager.Initialize());
        Assert.Equal([300, 400], CardsManager.GetAllCardCodes());
        Assert.Equal("", CardsManager.GetCard(300)!.Name);
    }

    /// <summary>Some keep the latest changes in a file of their own until they close the database.</summary>
    [Fact]
    public void A_database_that_is_open_in_an_editor_is_read()
    {
        TestCards.Load(folder, [.. Enumerable.Range(200, 50).Select(code => new Card { Id = code })]);
        using var editor = new SqliteConnection($"Data Source={folder.PathOf(Main)};Pooling=False");
        editor.Open();
        TestCards.Run(editor, "PRAGMA journal_mode=WAL; UPDATE texts SET desc = printf('%.*c', 3000, 'x')");
        Assert.True(CardsManager.Initialize());
        Assert.Equal(3000, CardsManager.GetCard(200)!.Desc!.Length);
    }

    [Theory]
    [InlineData(5000, false, 5000, "Lamp")]
    [InlineData(5003, false, 5000, "Lamp")]
    [InlineData(5009, false, 5000, "Lamp")]
    [InlineData(5010, false, 5010, "?")]
    [InlineData(5010, true, 0, "?")]
    [InlineData(0, false, 0, "?")]
    [InlineData(-5, false, 0, "?")]
    public void A_look_up_reaches_nine_codes_down(int asked, bool noneIsZero, int code, string name)
    {
        folder.Write("Data/locales/en-US/translation.conf", "未知卡片->?");
        Config.Initialize();
        InterString.Initialize();
        TestCards.Load(folder, new Card { Id = 5000, Name = "Lamp" });
        var card = CardsManager.Get(asked, noneIsZero);
        Assert.Equal((code, name), (card.Id, card.Name));
    }

    [Fact]
    public void A_copy_does_not_change_the_stored_card()
    {
        TestCards.Load(folder, new Card { Id = 200, Attack = 100, Str = ["yes"] });
        var copy = CardsManager.Get(200);
        copy.Attack = 999;
        copy.Str[0] = "no";
        Assert.Equal((100, "yes"), (CardsManager.GetCardRaw(200)!.Attack, CardsManager.GetCardRaw(200)!.Str[0]));
    }

    [Fact]
    public async Task The_strongest_database_wins()
    {
        LoggedErrors.Expect("broken.zpk");
        // Each name tells where the card of this code should come from.
        TestCards.Write(folder, Cards("main", 100, 200, 300, 400));
        TestCards.Write(folder, Cards("speed", 200), "Data/locales/en-US/hastel_cards.cdb");
        TestCards.Write(folder, Cards("one", 300, 400), "pack/a.cdb");
        TestCards.Write(folder, Cards("two", 500, 300), "pack/b/a.cdb");
        TestCards.Write(folder, Cards("loose", 400), "Expansions/x.CDB");
        TestCards.Write(folder, Cards("conflict", 100), "Expansions/x.sync-conflict-1.cdb");
        ZipFile.CreateFromDirectory(folder.PathOf("pack"), folder.PathOf("Expansions/pack.zpk"));
        folder.Write("Expansions/broken.zpk", "no archive");
        folder.Write("Expansions/broken.cdb", "no database");

        Config.Initialize();
        await ResourceManager.InitializeAsync();
        Assert.True(CardsManager.Initialize());
        Assert.Equal("main speed two loose two", Names(100, 200, 300, 400, 500));
        Assert.Equal(2, ResourceManager.GetAllCdbInZipPaths().Distinct().Count());

        Config.Set(GameOptions.Expansions, false);
        Assert.True(CardsManager.Initialize());
        Assert.Equal("main speed main main -", Names(100, 200, 300, 400, 500));
    }

    /// <summary>Or it would say one thing and do another, as with two versions of a pack.</summary>
    [Fact]
    public async Task A_card_and_its_script_are_from_the_same_pack()
    {
        TestCards.Write(folder, Cards("main", 100));
        foreach (var (pack, database) in ((string, string)[])[("one", "one.cdb"), ("two", "two.en-US.cdb")])
        {
            TestCards.Write(folder, Cards(pack, 200), $"{pack}/{database}");
            folder.Write($"{pack}/script/c200.lua", pack);
            Directory.CreateDirectory(folder.PathOf("Expansions"));
            ZipFile.CreateFromDirectory(folder.PathOf(pack), folder.PathOf($"Expansions/{pack}.zpk"));
        }
        Config.Initialize();
        Language.SetConfig("en-US");
        await ResourceManager.InitializeAsync();
        Assert.True(CardsManager.Initialize());
        Assert.Equal(folder.Data.GameData.Files.GetText("script/c200.lua"), Names(200));
    }

    /// <summary>It may come from somebody else, who must not make a card stronger so.</summary>
    [Fact]
    public async Task A_pack_that_translates_another_changes_its_texts_alone()
    {
        TestCards.Write(folder, Cards("main", 100), "Data/locales/zh-CN/cards.cdb");
        TestCards.Write(folder, [new Card { Id = 200, Name = "Moth", Attack = 100 }], "friend/friend.cdb");
        folder.Write("friend/script/c200.lua", "");
        TestCards.Write(folder, [new Card { Id = 200, Name = "蛾", Attack = 9000 }], "汉化包/friend.zh-CN.cdb");
        Directory.CreateDirectory(folder.PathOf("Expansions"));
        foreach (var pack in (string[])["friend", "汉化包"]) ZipFile.CreateFromDirectory(folder.PathOf(pack), folder.PathOf($"Expansions/{pack}.zip"));
        Config.Initialize();
        Language.SetConfig("zh-CN");
        await ResourceManager.InitializeAsync();
        Assert.True(CardsManager.Initialize());
        Assert.Equal(("蛾", 100), (CardsManager.GetCard(200)!.Name, CardsManager.GetCard(200)!.Attack));
    }

    [Theory]
    [InlineData("en-US", "English one, English two, Moths")]
    [InlineData("zh-CN", "中文 one, 中文 two, 蛾")]
    [InlineData("zh-TW", "中文 one, 中文 two, 蛾")] // like the cards of the game
    public async Task A_pack_speaks_the_language_of_the_cards(string language, string expected)
    {
        TestCards.Write(folder, Cards("main", 100));
        TestCards.Write(folder, Cards("main", 100), "Data/locales/zh-CN/cards.cdb");
        TestCards.Write(folder, [Named(200, "中文 one")], "pack/a.zh-CN.cdb");
        TestCards.Write(folder, [Named(200, "English one")], "pack/a.cdb");
        folder.Write("pack/a.zh-CN.conf", "!setname 0x12 蛾");
        folder.Write("pack/a.conf", "!setname 0x12 Moths");
        TestCards.Write(folder, [Named(300, "中文 two")], "Expansions/b.zh-CN.cdb");
        TestCards.Write(folder, [Named(300, "English two")], "Expansions/b.cdb");
        ZipFile.CreateFromDirectory(folder.PathOf("pack"), folder.PathOf("Expansions/pack.zpk"));

        Config.Initialize();
        Language.SetConfig(language);
        await ResourceManager.InitializeAsync();
        StringHelper.Initialize();
        Assert.True(CardsManager.Initialize());
        Assert.Equal(expected, string.Join(", ", CardsManager.GetCard(200)!.Name, CardsManager.GetCard(300)!.Name, CardsManager.GetCardRaw(200)!.strSetName));

        static Card Named(int code, string name) => new() { Id = code, Name = name, Setcode = 0x12 };
    }

    [Fact]
    public void Without_a_database_the_old_cards_stay_and_the_load_says_so()
    {
        LoggedErrors.Expect("Load CDB Error");
        TestCards.Load(folder, new Card { Id = 200 });
        File.Delete(folder.PathOf(Main));
        Assert.False(CardsManager.Initialize());
        Assert.NotNull(CardsManager.GetCard(200));

        TestCards.Write(folder, Cards("Chinese", 300), "Data/locales/zh-CN/cards.cdb");
        Assert.True(CardsManager.Initialize());
        Assert.Equal("- Chinese", Names(200, 300));
    }

    private static IEnumerable<Card> Cards(string name, params int[] codes) => codes.Select(code => new Card { Id = code, Name = name });

    private static string Names(params int[] codes) => string.Join(' ', codes.Select(code => CardsManager.GetCard(code)?.Name ?? "-"));
}
