using Corvane3.Duel.ArcanSharp;
using Corvane3.IO;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

public sealed class BanlistTests : IDisposable
{
    private const string Ordinary = "Data/lflist.conf";
    private const string CreditFormat = "Data/lflist_vexillum.conf";
    private readonly TestFolder folder = new();

    public BanlistTests() => Config.Initialize();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("", 0x7DFCEE6A)]
    [InlineData("1 0", 0x75F8EE6A)]
    [InlineData("89631139 3 --a comment", 0x1A25115C)]
    [InlineData("$whitelist\n$WhiteList", 0x72F3E165)]
    [InlineData("$abc 100\n$abc 5", 0xFBCADD5F)]
    [InlineData("1 $abc 100", 0xD22AF85D)]
    [InlineData("1 0\n1 0", 0x7DFCEE6A)]                 // twice cancels out
    [InlineData("1\t0\n1 4\n1 -1\nx 1\n1 $abc\n7", 0x7DFCEE6A)] // none of these says anything
    public void Every_program_gets_the_same_hash(string lines, uint hash) => Assert.Equal(hash, Read(lines).Hash);

    [Fact]
    public void Prints_count_as_their_card_and_the_strictest_line_counts()
    {
        TestCards.Load(folder, new Card { Id = 200 }, new Card { Id = 201, Alias = 200 });
        var list = Read("200 3\n200 1\n300 0");
        Assert.Equal((1, 1, 1, 0, 999), (list.GetQuantity(200), list.GetQuantity(201), list.GetQuantity(202), list.GetQuantity(300), list.GetQuantity(400)));
        Assert.Equal(0, Read("$whitelist\n200 3").GetQuantity(400));
    }

    [Fact]
    public void Credits_are_those_of_the_first_limit_and_of_the_print_before_the_card()
    {
        TestCards.Load(folder, new Card { Id = 200 }, new Card { Id = 201, Alias = 200 });
        var list = Read("$main 100\n$other 5\n200 $main 30\n200 $other 4\n200 0");
        Assert.Equal((30, 30, "X", "30", "0"),
            (list.GetCredit(200), list.GetCredit(201), list.GetCreditString(200), list.GetCreditString(201), list.GetCreditString(300)));
    }

    [Fact]
    public void A_deck_that_costs_too_much_is_told_the_limit_that_it_breaks()
    {
        var list = Read("$main 100\n$other 5\n200 $main 30\n200 $other 4");
        Assert.Null(list.FindExcess([200]));
        Assert.Equal((8, 5u), list.FindExcess([200, 200]));
    }

    /// <summary>The deck editor does so, and would show no card of the deck.</summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void Credits_of_a_large_deck_can_be_added_up(int credits)
    {
        TestCards.Load(folder, new Card { Id = 200 });
        var list = Read($"$main 100\n200 $main {credits}");
        Assert.NotEqual(0, Enumerable.Repeat(list.GetCredit(200), 4000).Sum());
    }

    [Fact]
    public void Lists_keep_their_places_and_the_server_gets_the_ordinary_ones()
    {
        folder.Write(Ordinary, "\uFEFF#head\r\n5 0\r\n!First\r\n\r\n5 1\r\n!Second\r\n6 0\r\n");
        folder.Write(CreditFormat, "!Credits\n$main 100\n5 $main 7\n");
        BanlistManager.Initialize();
        Assert.Equal(["First", "Second", "N/A", "Credits"], BanlistManager.GetAllNames(true));
        Assert.Equal(("N/A", "Credits"), (BanlistManager.currentBanList.Name, BanlistManager.currentVexillumBanList.Name));
        Assert.Equal($"#head!First5 1!Second6 0", folder.Read("Data/lflist_merged.conf").ReplaceLineEndings(""));

        folder.Write(CreditFormat, "!New credits\n$main 50\n");
        BanlistManager.InitializeForVexillum();
        Assert.Equal(["First", "Second", "N/A", "New credits"], BanlistManager.GetAllNames(true));
        Assert.Equal("N/A", BanlistManager.GetByHash(12345).Name);
    }

    [Theory]
    [InlineData("!Own\n5 1\n!Second", "Own")]
    [InlineData("", "N/A")]
    public async Task Cards_are_marked_by_the_first_own_list_unless_another_is_chosen(string own, string expected)
    {
        folder.Write("Expansions/more.lflist.conf", "!From a pack\n5 0");
        folder.Write(Ordinary, own);
        await ResourceManager.InitializeAsync();
        BanlistManager.Initialize();
        Assert.Equal(("From a pack", expected), (BanlistManager.Banlists[0].Name, BanlistManager.MarkingBanlist.Name));
        BanlistManager.currentBanList = BanlistManager.Banlists[0];
        Assert.Equal("From a pack", BanlistManager.MarkingBanlist.Name);
    }

    [Theory]
    [InlineData("# Ours\n!Ours\n\n5 1 Box\n$whitelist", "")]
    [InlineData("\uFEFF# Ours\r\n5 1 Box\r\n6 0\r\n", "“5 1 Box” belongs to no list")]
    [InlineData("!Ours\n5 l Box\n6 4\n7 0", "“5 l Box” is skipped; “6 4” is skipped")]
    public void The_author_of_a_list_is_told_of_lines_that_count_for_nothing(string text, string told)
    {
        folder.Write("Expansions/club-lflist.conf", text);
        var report = Assert.Single(new ExpansionCheck(folder.Data).Run());
        var problems = string.Join("; ", report.Problems.Select(problem => problem.Split(':')[0]));
        Assert.Equal(("club-lflist.conf", null, told), (report.File, report.Cards, problems));
    }

    [Fact]
    public void The_author_of_a_list_is_told_of_a_hidden_ending()
    {
        folder.Write("Expansions/club-lflist.conf.txt", "!Ours");
        Assert.Contains("“club-lflist.conf”", Assert.Single(Assert.Single(new ExpansionCheck(folder.Data).Run()).Problems));
        Assert.Empty(new ExpansionCheck(folder.Data).Run(["mine.zpk"]));
    }

    private Banlist Read(string lines)
    {
        folder.Write(Ordinary, "!list\n" + lines);
        BanlistManager.Initialize();
        return BanlistManager.Banlists[0];
    }
}
