using System.Diagnostics;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

public sealed class DeckStoreTests : IDisposable
{
    private const string Text = "#main\n101\n102\n#extra\n103\n#pickup\n#102\n#case\n#1080004\n##cloud";
    private readonly TestFolder folder = new();

    public DeckStoreTests()
    {
        Config.Initialize();
        folder.Write("Data/Services.json", """{ "DeckSharing": "decks.test" }""");
        foreach (var deck in (string[])["G/b", "G/A", "G2/c", ".hidden/d"]) folder.Write($"Deck/{deck}.zdk", Text);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Listing_is_sorted_and_writes_nothing()
    {
        folder.Write("Deck/G/cover.jpg", "");
        folder.Write("Deck/G/cover.png", "");
        Assert.Equal([new("G", 2, 1080004, "Deck/G/cover.png"), new DeckStore.GroupInfo("G2", 1, 1080004, "")], DeckStore.GetGroups());
        Assert.Equal(["A 2 1 102", "b 2 1 102"],
            DeckStore.GetDecks("G").Select(deck => $"{deck.name} {deck.mainCount} {deck.extraCount} {deck.pickup.Single()}"));
        Assert.Equal(Text, folder.Read("Deck/G/A.zdk"));

        Assert.Equal(DeckStore.DefaultDeckCase, DeckStore.GetDeckArt(null, "new").DeckCase);
        folder.Write("Deck/new.zdk", Text);
        Assert.Equal((1080004, ""), (DeckStore.GetDeckArt(null, "new").DeckCase, DeckStore.GetGroups()[0].name));
    }

    [Theory]
    [InlineData("..")]
    [InlineData(".. ")]
    [InlineData("G/..")]
    [InlineData("..\\Data")]
    [InlineData("*all*")]
    public void No_group_argument_leads_out_of_the_library(string group)
    {
        folder.Write("outside.zdk", Text);
        DeckStore.Result[] results =
        [
            DeckStore.CreateGroup(group), DeckStore.RenameGroup(group, "H"), DeckStore.RenameGroup("G", group), DeckStore.DeleteGroup(group),
            DeckStore.CreateDeck(group, "x", "", true), DeckStore.RenameDeck(group, "outside", "x"), DeckStore.DeleteDeck(group, "outside"),
            DeckStore.MoveDeck("A", "G", group), DeckStore.MoveDeck("outside", group, "G"), DeckStore.CopyDeck("A", "G", group),
        ];
        Assert.All(results, result => Assert.Equal(DeckStore.ERR_INVALID_NAME, result.error));
        Assert.Empty(DeckStore.GetDecks(group));
        Assert.False(DeckStore.DeckExists(group, "outside"));
    }

    [Fact]
    public void Refusals_name_their_reason()
    {
        Assert.Equal(DeckStore.ERR_GROUP_EXISTS, DeckStore.RenameGroup("G", "G2").error);
        Assert.Equal(DeckStore.ERR_GROUP_MISSING, DeckStore.RenameGroup("H", "I").error);
        Assert.Equal(DeckStore.ERR_DECK_EXISTS, DeckStore.CreateDeck("G", "A", null, overwrite: false).error);
        Assert.Equal(DeckStore.ERR_DECK_EXISTS, DeckStore.CopyDeck("A", "G", "G").error);
        Assert.Equal(DeckStore.ERR_DECK_EXISTS, DeckStore.RenameDeck("G", "A", "b").error);
        Assert.Equal(DeckStore.ERR_INVALID_NAME, DeckStore.RenameDeck("G", "A", ".b").error);
        Assert.Equal(DeckStore.ERR_DECK_MISSING, DeckStore.MoveDeck("z", "G", "").error);
        Assert.Equal(DeckStore.ERR_IO, DeckStore.CreateDeck("H", "A", Text, overwrite: false).error);
    }

    [Theory]
    [InlineData("#main\n107 zdke://", "")]
    [InlineData("zdke://awAAAA==!!!", "107")]
    [InlineData("http://decks.test/?arcantype=deck&v=1&d=AQCAAANY", "107 107")]
    [InlineData("a shopping list", "")]
    [InlineData("zdke://%%!!!", null)]
    [InlineData("http://elsewhere.test/?arcantype=deck&v=1&d=AQCAAAAI", null)]
    [InlineData("http://decks.test/?arcantype=deck&v=1&d=AQCA", null)]
    public void Overwriting_replaces_a_deck_only_when_the_clipboard_decodes(string clipboard, string? main)
    {
        var result = DeckStore.CreateDeck("G", "A", clipboard, overwrite: true);
        Assert.Equal(main is null ? DeckStore.ERR_BAD_CLIPBOARD : "created", result.ok ? "created" : result.error);
        var written = folder.Read("Deck/G/A.zdk");
        Assert.Equal(main is null, written == Text);
        if (main is { Length: > 0 }) Assert.Contains($"#main {main} #extra", written.Replace("\r\n", " "));
    }

    [Fact]
    public void A_text_too_long_for_a_deck_is_neither_read_nor_written()
    {
        var text = "#main" + string.Concat(Enumerable.Repeat("\n101", 30000));
        folder.Write("Deck/G/big.zdk", text);
        Assert.Null(DeckStore.TryRead(new DeckKey("G", "big")));
        Assert.Equal(["A", "b"], DeckStore.GetDecks("G").Select(deck => deck.name));
        var link = "http://decks.test/?arcantype=deck&v=1&d=AQCAAANY" + new string('A', 40_000);
        foreach (var clipboard in new[] { text, link })
            Assert.Equal(DeckStore.ERR_BAD_CLIPBOARD, DeckStore.CreateDeck("G", "new", clipboard, overwrite: false).error);
    }

    [Fact]
    public void A_link_to_what_never_ends_holds_an_empty_deck()
    {
        var pipe = folder.PathOf("pipe");
        using (var maker = Process.Start("mkfifo", [pipe])) maker.WaitForExit();
        File.CreateSymbolicLink(folder.PathOf("Deck/G/endless.zdk"), pipe);
        Assert.Empty(DeckStore.TryRead(new DeckKey("G", "endless"))!.Main);
    }

    [Fact]
    public void A_name_may_change_in_letter_case_alone()
    {
        Assert.True(DeckStore.RenameDeck("G", "b", "B").ok);
        Assert.True(DeckStore.RenameGroup("G", "g").ok);
        Assert.Equal(["g", "G2"], DeckStore.GetGroupNames());
        Assert.Equal(["A", "B"], DeckStore.GetDeckNames("g"));

        if (DeckStore.DeckExists("g", "a")) return; // this file system cannot hold both
        folder.Write("Deck/g/a.zdk", "");
        Assert.Equal(DeckStore.ERR_DECK_EXISTS, DeckStore.RenameDeck("g", "a", "A").error);
    }

    /// <summary>Macs take them for one file, which a change from one to the other must not delete.</summary>
    [Theory]
    [InlineData("caf\u00E9", "Cafe\u0301")]
    [InlineData("\uB371 \uFFFE", "\u1103\u1166\u11A8 \uFFFE")]
    public void Names_that_differ_in_how_accents_are_stored_are_one_where_the_folder_lists_one(string one, string other)
    {
        Assert.True(DataPath.IsSameEntry(one, other, () => [one]));
        Assert.False(DataPath.IsSameEntry(one, other, () => [one, other]));
    }

    [Theory]
    [InlineData("Decks.Test", "decks.test")]
    [InlineData("https://decks.test/", "")]
    public void The_sharing_site_is_a_host_name_in_any_letter_case(string setting, string host)
    {
        using var other = new TestFolder();
        other.Write("Data/Services.json", $$"""{ "DeckSharing": "{{setting}}" }""");
        Assert.Equal(host, DeckShareURL.URL_HOST_DECK);
    }

    [Fact]
    public void Counters_and_the_deck_in_use_follow_their_deck()
    {
        DeckPlayCounts.NoteDuelStarted();
        Assert.False(File.Exists(folder.PathOf(DeckPlayCounts.FILE)));
        foreach (var deck in (string[])["G2/c", "G/b", "G/A", "G/A"])
        {
            Config.SetConfigDeck(deck, false);
            DeckPlayCounts.NoteDuelStarted();
        }

        Assert.True(DeckStore.RenameGroup("G", "H").ok && DeckStore.RenameDeck("H", "A", "Z").ok && DeckStore.MoveDeck("Z", "H", null).ok);
        Assert.True(DeckStore.CopyDeck("Z", "", "G2").ok && DeckStore.DeleteGroup("H").ok);

        Assert.Equal("Z", Config.GetConfigDeckName(true));
        Assert.Equal(new Dictionary<string, int> { ["Z"] = 2, ["G2/c"] = 1 }, Json.Read<Dictionary<string, int>>(folder.Read(DeckPlayCounts.FILE)));
        Assert.Equal((0, "cloud", ""), (DeckPlayCounts.Get("", "z"), new Deck("Deck/Z.zdk").deckId, new Deck("Deck/G2/Z.zdk").deckId));
    }

    [Fact]
    public void The_day_on_which_a_deck_was_made_outlasts_saves_and_new_names()
    {
        var day = new DateTime(2020, 2, 29, 0, 0, 0, DateTimeKind.Utc);
        foreach (var name in (string[])["A", "b"]) File.SetCreationTimeUtc(folder.PathOf($"Deck/G/{name}.zdk"), day);
        Assert.True(new Deck("Deck/G/A.zdk") { type = "G" }.Save("A", DateTime.UtcNow, upload: false, showHint: false));
        Assert.True(DeckStore.RenameGroup("G", "H").ok && DeckStore.RenameDeck("H", "A", "Z").ok && DeckStore.CopyDeck("Z", "H", "G2").ok);
        Assert.Equal([day, day], DeckStore.GetDecks("H").Select(Made));
        Assert.True(DeckStore.CreateDeck("H", "Z", "", overwrite: true).ok);
        Assert.All([DeckStore.GetDecks("G2")[1], DeckStore.GetDecks("H")[1]], deck => Assert.NotEqual(day, Made(deck)));

        static DateTime Made(DeckStore.DeckInfo deck) => DateTime.UnixEpoch.AddMilliseconds(deck.createdUtc);
    }

    [Fact]
    public void An_unreadable_counter_file_is_kept_as_a_copy()
    {
        LoggedErrors.Expect("deck-play-counts.json cannot be read");
        folder.Write(DeckPlayCounts.FILE, "{ \"G/A\": 7");
        Config.SetConfigDeck("G/A", false);
        DeckPlayCounts.NoteDuelStarted();
        Assert.Equal((1, "{ \"G/A\": 7"), (DeckPlayCounts.Get("G", "A"), folder.Read(DeckPlayCounts.FILE + ".bad")));
    }

    [Fact]
    public void A_counter_file_that_another_program_has_open_for_a_moment_keeps_its_counts()
    {
        LoggedErrors.Expect("deck-play-counts.json cannot be read");
        folder.Write(DeckPlayCounts.FILE, """{ "G/A": 7 }""");
        using (File.Open(folder.PathOf(DeckPlayCounts.FILE), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(0, DeckPlayCounts.Get("G", "A"));
        Config.SetConfigDeck("G/A", false);
        DeckPlayCounts.NoteDuelStarted();
        Assert.Equal(8, DeckPlayCounts.Get("G", "A"));
    }

    [Theory]
    [InlineData("G", "G/A", "b")]
    [InlineData("G2", "G2/c", "c")]
    [InlineData("", "", "")]
    public void A_random_deck_is_another_one_where_there_is_one(string group, string exclude, string expected)
    {
        Assert.Equal(expected != "", DeckStore.TryRandomDeck(group, false, exclude, out _, out var name));
        Assert.Equal(expected, name);
    }

    [Theory]
    [InlineData(new[] { 12345678, 12345678, 12345678, 87654321 }, new[] { 11111111 }, new int[0], "AhDF4wpzTl_sUVMVjg")]
    [InlineData(new[] { 5, 5, 5, 5 }, new int[0], new[] { 7 }, "AgHAAAAqAAABUAAADg")]
    public void Share_links_carry_the_cards(int[] main, int[] extra, int[] side, string data)
    {
        var link = DeckShareURL.DeckToUri([0, .. main], extra, side, new Dictionary<string, string> { ["name"] = "a&d=b" });
        Assert.Equal($"http://decks.test/?name=a%26d%3Db&arcantype=deck&v=1&d={data}", link.AbsoluteUri);
        var deck = DeckShareURL.UriToDeck(link);
        Assert.Equal([main, extra, side], [deck.Main.ToArray(), [.. deck.Extra], [.. deck.Side]]);
    }

    [Fact]
    public void A_deck_that_no_link_can_hold_is_refused()
    {
        Assert.Throws<ArgumentException>(() => DeckShareURL.DeckToUri([], Enumerable.Range(200, 16), []));
        Assert.Throws<ArgumentException>(() => DeckShareURL.DeckToUri([1 << 27], [], []));
    }
}
