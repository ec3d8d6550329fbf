using System.Net;
using System.Numerics;
using Corvane3.Utility;

namespace Corvane3.Tests.Game;

public class ToolTests
{
    [Theory]
    [InlineData("a \"b c\" d", "a|b c|d")]
    [InlineData("", "")]
    [InlineData("a  b ", "a||b|")]
    [InlineData("Name=\"open to the end", "Name=open to the end")]
    public void A_command_line_is_cut_at_its_blanks(string text, string pieces) =>
        Assert.Equal(pieces, string.Join('|', Tools.SplitWithPreservedQuotes(text)));

    [Theory]
    [InlineData("a\r\n\r\nb\nc", 1, "b\r\nc")]
    [InlineData("a\nb\nc", 3, "")]
    [InlineData("a\nb\nc", 4, "a\nb\nc")]
    public void First_lines_are_removed(string text, int lines, string expected) => Assert.Equal(expected, Tools.RemoveFirstLines(text, lines));

    [Theory]
    [InlineData("12-xyz", 12)]
    [InlineData("007", 7)]
    [InlineData("x12", null)]
    [InlineData("99999999999", null)]
    [InlineData("٣", null)]
    public void A_text_may_begin_with_a_number(string text, int? number) => Assert.Equal(number, Tools.ExtractLeadingInt(text));

    [Fact]
    public void Distant_friends_are_told_the_address_that_leads_here_from_anywhere()
    {
        string[] own = ["192.168.1.5", "::1", "fe80::7", "fd12::7", "2001:db8::7"];
        Assert.Equal("2001:db8::7", Tools.PublicIPv6Of([.. own.Select(IPAddress.Parse)]));
    }

    [Theory]
    [InlineData("")]
    [InlineData("Deck/Boots.zdk")]
    public void Players_and_other_programs_get_full_paths(string path) =>
        Assert.Equal(Path.Combine(Environment.CurrentDirectory, path), Tools.GetPlatformPath(path));

    [Theory]
    [InlineData(120, "99+")]
    [InlineData(99, "99")]
    [InlineData(-3, "0")]
    public void Large_numbers_are_cut_short(int number, string expected) => Assert.Equal(expected, Tools.GetNormalizedNumText(number, 99));

    [Theory]
    [InlineData(10, 4, 8)]
    [InlineData(8, 4, 4)]
    [InlineData(3, 4, 0)]
    public void The_last_row_begins_at(int count, int columns, int first)
    {
        Assert.True(Tools.InLastRow(first, count, columns));
        Assert.False(Tools.InLastRow(first - 1, count, columns));
    }

    [Fact]
    public void Moving_along_an_axis_shuns_what_lies_aside()
    {
        var ahead = Tools.CalculateWeightedDistance(Vector3.Zero, new Vector3(5, 0, 0), 'X');
        var aside = Tools.CalculateWeightedDistance(Vector3.Zero, new Vector3(1, 1, 0), 'x');
        Assert.True(ahead < aside);
    }

    [Fact]
    public void The_time_can_name_a_file()
    {
        var text = Tools.TimeString(new DateTime(2026, 3, 3, 9, 5, 7));
        Assert.Equal("03-03「09：05：07」", text);
        Assert.True(SafeName.IsSafe(text));
    }

    [Fact]
    public void A_folder_is_emptied_but_not_what_its_links_lead_to()
    {
        using var folder = new TestFolder();
        folder.Write("kept/file.txt", "");
        folder.Write("cleared/inner/file.txt", "");
        Directory.CreateSymbolicLink(folder.PathOf("cleared/link"), folder.PathOf("kept"));
        Tools.ClearDirectoryRecursively(new DirectoryInfo(folder.PathOf("cleared")));
        Assert.Empty(Directory.GetFileSystemEntries(folder.PathOf("cleared")));
        Assert.True(File.Exists(folder.PathOf("kept/file.txt")));
    }

    [Fact]
    public void A_queue_gives_the_lowest_first()
    {
        var random = new Random(1);
        var numbers = Enumerable.Range(0, 200).Select(_ => random.Next(50)).ToList();
        var queue = new PriorityQueue<int>((a, b) => b.CompareTo(a));
        numbers.ForEach(queue.Enqueue);
        var taken = new List<int>();
        while (queue.TryDequeue(out var number)) taken.Add(number);
        Assert.Equal(numbers.OrderDescending(), taken);
        Assert.Equal("Queue is empty", Assert.Throws<InvalidOperationException>(() => queue.Dequeue()).Message);
    }
}
