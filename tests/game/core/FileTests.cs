namespace Corvane3.Tests.Game;

public sealed class FileTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("My deck", "My deck")]
    [InlineData("卡组 1.2", "卡组 1.2")]
    [InlineData("../../Data/config", "....Dataconfig")]
    [InlineData("..", "")]
    [InlineData("a:b\n<c>|?", "abc")]
    [InlineData("ends. . ", "ends")]
    [InlineData("con", "_con")]
    [InlineData("LPT1.zdk", "_LPT1.zdk")]
    [InlineData("Console", "Console")]
    public void A_text_becomes_a_file_name(string text, string expected)
    {
        Assert.Equal(expected, SafeName.Clean(text));
        Assert.Equal(text == expected, SafeName.IsSafe(text));
    }

    [Fact]
    public void A_name_too_long_for_a_file_is_cut_between_letters() =>
        Assert.Equal("a" + string.Concat(Enumerable.Repeat("😀", 49)), SafeName.Clean("a" + string.Concat(Enumerable.Repeat("😀", 99))));

    [Fact]
    public void A_document_gets_the_members_it_lacks_and_keeps_those_it_does_not_know()
    {
        folder.Write("a.json", """{ "Size": "7", /* ours */ "Extra": [1, 2,], }""");
        var path = folder.PathOf("a.json");
        Assert.Equal(("usual", 7), Tell(Json.LoadFromFile<Sample>(path)));
        Assert.Equal("{\r\n  \"Size\": \"7\",\r\n  \"Extra\": [\r\n    1,\r\n    2\r\n  ],\r\n  \"Name\": \"usual\"\r\n}", folder.Read("a.json"));
    }

    [Theory]
    [InlineData("not JSON")]
    [InlineData("""{ "Size": [] }""")]
    [InlineData("[]")]
    [InlineData("""{ "Size": 1, "Size": 2 }""")]
    public void What_cannot_be_read_is_replaced_but_not_lost(string text)
    {
        folder.Write("a.json", text);
        Assert.Equal(("usual", 3), Tell(Json.LoadFromFile<Sample>(folder.PathOf("a.json"))));
        Assert.Equal(text, folder.Read("a.json.bad"));
        Assert.Equal(3, Json.Read<Sample>(folder.Read("a.json")).Size);
    }

    [Theory]
    [InlineData("""{ "zipExtensions": null }""")]
    [InlineData("""{ "CardScript": null }""")]
    [InlineData("""{ "CardScript": { "Paths": null } }""")]
    [InlineData("""{ "CardScript": { "Paths": ["mine/", null] } }""")]
    public void A_null_in_the_file_groups_brings_back_the_defaults(string text)
    {
        folder.Write("a.json", text);
        Assert.Equal(Json.Write(new Data.FileGroupConfig()), Json.Write(Json.LoadFromFile<Data.FileGroupConfig>(folder.PathOf("a.json"))));
        Assert.Equal(text, folder.Read("a.json.bad"));
    }

    [Fact]
    public void A_failed_write_leaves_the_old_file()
    {
        folder.Write("a.txt", "old");
        Assert.Throws<InvalidDataException>(() => SafeFile.Write(folder.PathOf("a.txt"), stream =>
        {
            stream.WriteByte(1);
            throw new InvalidDataException();
        }));
        Assert.Equal("old", folder.Read("a.txt"));
        Assert.Single(Directory.GetFiles(folder.Data.Root));
    }

    /// <summary>People link what they sync. A stranger's link can lead to a script that the system runs.</summary>
    [Theory]
    [InlineData("synced/a.txt", true)]
    [InlineData("home/.profile", false)]
    [InlineData("home/.bash_login", false, false)]
    public void What_lies_behind_a_link_is_written_there_if_it_is_of_the_same_kind(string linked, bool isWritten, bool isThere = true)
    {
        if (isThere) folder.Write(linked, "old");
        File.CreateSymbolicLink(folder.PathOf("a.txt"), folder.PathOf(linked));
        SafeFile.WriteText(folder.PathOf("a.txt"), "new\n");
        SafeFile.AppendLine(folder.PathOf("a.txt"), "newer");
        const string text = "new\nnewer\r\n";
        Assert.Equal(text, folder.Read("a.txt"));
        if (isThere) Assert.Equal(isWritten ? text : "old", folder.Read(linked));
        else Assert.False(File.Exists(folder.PathOf(linked)));
    }

    [Fact]
    public void A_line_that_is_added_costs_no_other_behind_a_link()
    {
        folder.Write("mine.txt", "old");
        File.CreateSymbolicLink(folder.PathOf("a.conf"), folder.PathOf("mine.txt"));
        SafeFile.AppendLine(folder.PathOf("a.conf"), "new");
        Assert.Equal("old", folder.Read("a.conf"));
    }

    [Fact]
    public void No_link_makes_a_file_elsewhere()
    {
        File.CreateSymbolicLink(folder.PathOf("a.txt"), folder.PathOf("unplugged/a.txt"));
        Assert.ThrowsAny<IOException>(() => SafeFile.WriteText(folder.PathOf("a.txt"), "new"));
        Assert.ThrowsAny<IOException>(() => SafeFile.AppendLine(folder.PathOf("a.txt"), "new"));
        Assert.False(Directory.Exists(folder.PathOf("unplugged")));
    }

    [Fact]
    public void Several_may_write_one_file_at_once()
    {
        Parallel.For(0, 400, i => SafeFile.Write(folder.PathOf("a.txt"), stream => stream.WriteByte((byte)'x')));
        Assert.Equal("x", folder.Read("a.txt"));
        Assert.Single(Directory.GetFiles(folder.Data.Root));
    }

    [Fact]
    public void Unfinished_files_of_killed_programs_go_after_an_hour()
    {
        string[] left = ["Sound/Made/a.wav.1fb27f36.tmp", $"Expansions/b.zip.{new string('a', 32)}.part"];
        string[] kept = ["new.txt.1fb27f36.tmp", "Deck/mine.tmp", "Deck/x.12345678.zdk", "1fb27f36.tmp"];
        foreach (var file in left.Concat(kept))
        {
            folder.Write(file, "");
            if (file != kept[0]) File.SetLastWriteTimeUtc(folder.PathOf(file), DateTime.UtcNow.AddMinutes(-61));
        }
        SafeFile.DeleteUnfinished(folder.PathOf("."));
        Assert.Equal(kept, left.Concat(kept).Where(file => File.Exists(folder.PathOf(file))));
    }

    private static (string, int) Tell(Sample sample) => (sample.Name, sample.Size);

    private sealed class Sample
    {
        public string Name = "usual";

        public int Size { get; set; } = 3;
    }
}
