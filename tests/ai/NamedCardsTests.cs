using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests.Ai;

public class NamedCardsTests
{
    [Fact]
    public void Later_databases_win_and_a_broken_one_is_left_out()
    {
        using var folder = new TestFolder();
        WriteDatabase(folder.PathOf("base.cdb"), (1, "Base one"), (2, "Base two"));
        WriteDatabase(folder.PathOf("more.cdb"), (2, "More two"), (3, "More three"));
        folder.Write("broken.cdb", "this is no database");
        string[] paths = [folder.PathOf("base.cdb"), folder.PathOf("missing.cdb"), folder.PathOf("broken.cdb"), folder.PathOf("more.cdb")];

        var cards = NamedCards.Load(paths);
        Assert.Equal(["Base one", "More two", "More three"], cards.All().OrderBy(card => card.Id).Select(card => card.Name));
        Assert.Equal((7, 4, 13), (cards.Find(1)!.Level, cards.Find(1)!.RScale, cards.Find(1)!.LScale));

        Assert.True(cards.IsFresh(paths));
        File.Delete(paths[3]);
        Assert.False(cards.IsFresh(paths));
    }

    /// <summary>The AI and the player's client must know the same cards.</summary>
    [Theory]
    [InlineData(true, "New one")]
    [InlineData(false, "Base one")]
    public void Expansions_count_while_the_player_wants_them(bool areWanted, string expected)
    {
        using var folder = new TestFolder();
        folder.Write("Data/locales/en-US/translation.conf", "");
        WriteDatabase(folder.PathOf("Data/locales/en-US/cards.cdb"), (1, "Base one"));
        folder.Write("Expansions/readme.txt", "");
        WriteDatabase(folder.PathOf("Expansions/new.cdb"), (1, "New one"));
        WriteDatabase(folder.PathOf("Expansions/new.sync-conflict-1.cdb"), (1, "Half a copy"));
        Config.Set(GameOptions.Expansions, areWanted);

        Assert.True(Auton.Program.InitDatas("cards.cdb"));
        Assert.Equal(expected, NamedCardsManager.GetCard(1)!.Name);
    }

    [Fact]
    public void A_database_cannot_fill_the_memory_with_texts_that_are_not_in_its_file()
    {
        using var folder = new TestFolder();
        WriteDatabase(folder.PathOf("cards.cdb"), [.. Enumerable.Range(1, 50).Select(code => (code, "Short"))]);
        using (var connection = new SqliteConnection($"Data Source={folder.PathOf("cards.cdb")};Pooling=False"))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "UPDATE texts SET desc = printf('%.*c', 3000, 'x'); "
                + "CREATE TABLE copies AS SELECT datas.* FROM datas, datas AS other; DROP TABLE datas; ALTER TABLE copies RENAME TO datas";
            command.ExecuteNonQuery();
        }
        Assert.Throws<SqliteException>(() => NamedCards.Read(folder.PathOf("cards.cdb")));
    }

    [Fact]
    public void A_damaged_main_database_does_not_pass_as_loaded()
    {
        using var folder = new TestFolder();
        folder.Write("Data/locales/en-US/cards.cdb", "this is no database");
        Assert.False(Auton.Program.InitDatas("cards.cdb"));
    }

    [Fact]
    public void Games_side_by_side_know_their_own_cards()
    {
        using var folder = new TestFolder();
        WriteDatabase(folder.PathOf("cards.cdb"), (1, "Own"));
        NamedCardsManager.Init(folder.PathOf("cards.cdb"));
        using (var other = new TestFolder())
        {
            WriteDatabase(other.PathOf("cards.cdb"), (1, "Other"));
            NamedCardsManager.Init(other.PathOf("cards.cdb"));
            Assert.Equal("Other", NamedCardsManager.GetCard(1)!.Name);
        }
        Assert.Equal("Own", NamedCardsManager.GetCard(1)!.Name);
    }

    [Theory]
    [InlineData("Moorwatch", true)]
    [InlineData("Bell", true)]
    [InlineData("Choir", false)]
    public void A_card_belongs_to_its_set_whatever_its_name(string set, bool expected)
    {
        using var folder = new TestFolder();
        folder.Write("Data/locales/en-US/translation.conf", "");
        folder.Write("Data/locales/en-US/strings.conf", "!setname 0x12 Bell\n!setname 0x13 Choir");
        WriteDatabase(folder.PathOf("Data/locales/en-US/cards.cdb"), (1, "Moorwatch Choir"));
        Assert.Equal(expected, CardTexts.Current.IsOf(SceneCards.Make(1, sets: 0x12), set));
    }

    /// <summary>Some patterns take the third power of a text's length.</summary>
    [Fact]
    public void A_text_without_end_is_cut()
    {
        using var folder = new TestFolder();
        WriteDatabase(folder.PathOf("cards.cdb"), (1, new string('x', 20_000)));
        Assert.InRange(NamedCards.Load([folder.PathOf("cards.cdb")]).Find(1)!.Name.Length, 1_000, 5_000);
    }

    /// <summary>The file is in memory, since the times of many disks end earlier.</summary>
    [Fact]
    public void A_database_from_beyond_the_year_9999_keeps_no_opponent_away()
    {
        Assert.SkipUnless(Directory.Exists("/dev/shm"), "There is no folder in memory.");
        var path = $"/dev/shm/{Guid.NewGuid():N}.cdb";
        try
        {
            WriteDatabase(path, (1, "Far"));
            using (var maker = System.Diagnostics.Process.Start("touch", ["-d", "@400000000000", path])) maker.WaitForExit();
            Assert.Equal("Far", NamedCards.Load([path]).Find(1)!.Name);
        }
        finally { File.Delete(path); }
    }

    [Fact]
    public void A_number_beyond_all_rules_is_none() =>
        Assert.Equal(0, CardTexts.Read("Inflict 99999999999 damage to your opponent.", isExtraCard: false).FixedDamage);

    [Theory]
    [InlineData("1 Level 4 or lower Plant monster, except a Token", false)]
    [InlineData("1 Normal Monster", false)]
    [InlineData("1 Normal Monster or Token", true)]
    [InlineData("2 Plant monsters", true)]
    [InlineData("2 Pendulum Monsters", false)]
    [InlineData("2 or more Effect Monsters", false)]
    public void Some_monsters_are_made_from_no_token(string materials, bool expected)
    {
        var token = SceneCards.Make(2, CardType.Monster | CardType.Normal | CardType.Token, level: 2, race: CardRace.Plant);
        Assert.Equal(expected, new MaterialText(SceneCards.Make(1, text: $"{materials}\nYou can draw 1 card.")).Allows(token));
    }

    private static void WriteDatabase(string path, params (int Code, string Name)[] cards)
    {
        using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText =
            "CREATE TABLE datas(id, ot, alias, setcode, type, atk, def, level, race, attribute, category);" +
            "CREATE TABLE texts(id, name, desc);" +
            "INSERT INTO datas VALUES (9, 3, 0, 0, 1, 0, 0, 0, 0, 0, 0);" + // a card without a text
            "INSERT INTO datas VALUES (8, 3, 0, 0, 1, NULL, 0, 0, 0, 0, 0); INSERT INTO texts VALUES (8, 'Without attack', '');" +
            string.Concat(cards.Select(card =>
                $"INSERT INTO datas VALUES ({card.Code}, 3, 0, 0, 17, 1500, 1000, {0x0D040007}, 1, 1, 0);" +
                $"INSERT INTO texts VALUES ({card.Code}, '{card.Name}', '');"));
        command.ExecuteNonQuery();
    }
}
