using Corvane3.Data;

namespace Corvane3.Tests.Game;

/// <summary>What a first start unpacks, and what becomes of a start that is cut short.</summary>
public sealed class InstallTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly string packaged = Directory.CreateTempSubdirectory("glyphmoor-").FullName;

    private PackagedArchives Archives => new(folder.Data, packaged);

    [Theory]
    [InlineData("Deck/Mine.zdk", "Deck/Mine.zdk")]
    [InlineData(@"Deck\Mine.zdk", "Deck/Mine.zdk")]
    [InlineData("Deck/..Mine.zdk", "Deck/..Mine.zdk")]
    [InlineData("Deck/", null)]
    [InlineData("../outside", null)]
    [InlineData("Deck/../../outside", null)]
    [InlineData(@"Deck\..\..\outside", null)]
    [InlineData("/outside", null)]
    [InlineData(@"\outside", null)]
    [InlineData(@"C:\outside", null)]
    [InlineData("C:outside", null)]
    public void An_entry_stays_in_the_folder(string entry, string? path) =>
        Assert.Equal(path is null ? null : Path.Combine("data", path), Unpacker.PathIn("data", entry));

    [Fact]
    public void Each_archive_is_installed_once_in_its_folder()
    {
        Pack("data", ("Data/a.txt", "a"), ("../outside.txt", "no"));
        Pack("Picture_more", ("Art/1.png", "picture"));
        foreach (var name in Archives.Missing) Assert.Null(Archives.Install(name));
        Assert.Equal("a", folder.Read("Data/a.txt"));
        Assert.Equal("picture", folder.Read("Picture/Art/1.png"));
        Assert.False(File.Exists(folder.PathOf("../outside.txt")));
        Assert.Empty(Archives.Missing);
    }

    [Fact]
    public void A_damaged_archive_is_tried_again_at_the_next_start()
    {
        LoggedErrors.Expect("data.zip cannot be installed");
        File.WriteAllText(Path.Combine(packaged, "data.zip"), "no archive");
        Assert.NotNull(Archives.Install("data"));
        Assert.Equal(["data"], Archives.Missing);
        Pack("data", ("Data/a.txt", "a"));
        Assert.Null(Archives.Install("data"));
        Assert.Empty(Archives.Missing);
    }

    [Fact]
    public void A_start_that_was_killed_half_way_is_repaired_by_the_next()
    {
        Pack("data", ("Data/a.txt", "a"), ("Data/b.txt", "b"));
        using var kill = new CancellationTokenSource();
        Assert.Throws<OperationCanceledException>(() => Archives.Install("data", (_, _) => kill.Cancel(), kill.Token));
        Assert.False(File.Exists(folder.PathOf("Data/b.txt")));
        Assert.Equal(["data"], Archives.Missing);
        Assert.Null(Archives.Install("data"));
        Assert.Equal("b", folder.Read("Data/b.txt"));
    }

    [Fact]
    public async Task Of_two_copies_that_start_together_one_installs()
    {
        Pack("data", ("Data/a.txt", "a"));
        var second = new PackagedArchives(new DataFolder(folder.Data.Root), packaged);
        Task<string?>? other = null;
        Thread? its = null;
        Assert.Null(Archives.Install("data", (_, _) =>
        {
            other = Task.Factory.StartNew(InstallToo, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
            SpinWait.SpinUntil(() => its?.ThreadState.HasFlag(ThreadState.WaitSleepJoin) == true, TimeSpan.FromSeconds(20));
            Assert.False(other.Wait(300));
        }));
        Assert.Null(await other!);
        Assert.Empty(second.Missing);

        string? InstallToo()
        {
            its = Thread.CurrentThread;
            return second.Install("data", (_, _) => Assert.Fail("It is unpacked twice."));
        }
    }

    [Fact]
    public void File_times_do_not_make_a_new_edition()
    {
        Pack("data", ("Data/a.txt", "a"));
        Archives.Install("data");
        File.SetLastWriteTimeUtc(Path.Combine(packaged, "data.zip"), DateTime.UtcNow.AddDays(1));
        Assert.Empty(Archives.Missing);
        File.WriteAllText(Path.Combine(packaged, "data.zip"), "no archive");
        Assert.Equal(["data"], Archives.Missing);
    }

    [Theory]
    [InlineData("Data/lflist.conf", "old", "old", "new", "new")] // only touched
    [InlineData("Data/lflist.conf", "old", "own", "new", "own")]
    [InlineData("Data/lflist.conf", "old", null, "new", "new")]
    [InlineData("Deck/A.zdk", "old", "own", "new", "own")]
    [InlineData("Deck/A.zdk", "old", null, "new", null)]
    [InlineData("Data/translation.conf", "a->old", "a->old\r\nb->b\r\n", "a->new\nb->B", "a->new\nb->B")] // appended by the game
    [InlineData("Data/translation.conf", "a->old", "a->own\r\nb->b\r\n", "a->new\nb->B", "a->own\r\nb->B\r\n")]
    public void A_newer_archive_leaves_alone_what_the_player_has_changed(string path, string installed, string? present, string newer, string? expected)
    {
        Pack("data", (path, installed));
        Archives.Install("data");
        if (present is null) File.Delete(folder.PathOf(path));
        else folder.Write(path, present);
        Pack("data", (path, newer), ("Deck/Added.zdk", "added"));
        Assert.Equal(["data"], Archives.Missing);
        Archives.Install("data");
        Assert.Equal(expected, File.Exists(folder.PathOf(path)) ? folder.Read(path) : null);
        Assert.Equal("added", folder.Read("Deck/Added.zdk"));
        Assert.Empty(Archives.Missing);
    }

    [Theory]
    [InlineData("Data/config.conf")] // deleted to reset the options
    [InlineData("Data")] // only the decks were copied to this computer
    public void The_players_decks_stay_also_when_the_options_are_gone(string gone)
    {
        Pack("data", ("Data/a.txt", "a"), ("Deck/A.zdk", "a"));
        folder.Data.Config.Initialize(ConfigStore.DefaultPath);
        Archives.Install("data");
        folder.Write("Deck/A.zdk", "own");
        if (gone == "Data") Directory.Delete(folder.PathOf(gone), recursive: true);
        else File.Delete(folder.PathOf(gone));
        var next = new PackagedArchives(new DataFolder(folder.Data.Root), packaged);
        Assert.Equal(["data"], next.Missing);
        Assert.Null(next.Install("data"));
        Assert.Equal(("a", "own"), (folder.Read("Data/a.txt"), folder.Read("Deck/A.zdk")));
    }

    [Fact]
    public void Whoever_deletes_the_folder_of_the_decks_begins_anew()
    {
        Pack("data", ("Deck/A.zdk", "a"), ("Deck/B.zdk", "b"));
        Archives.Install("data");
        Directory.Delete(folder.PathOf("Deck"), recursive: true);
        Assert.Equal(["data"], Archives.Missing);
        Archives.Install("data");
        Assert.Equal(("a", "b"), (folder.Read("Deck/A.zdk"), folder.Read("Deck/B.zdk")));
    }

    [Fact]
    public void A_link_to_nothing_keeps_no_other_file_from_being_installed()
    {
        Pack("data", ("Data/a.txt", "a"), ("Deck/A.zdk", "a"), ("Deck/B.zdk", "b"));
        foreach (var (link, target) in ((string, string)[])[("Data/a.txt", "Data/a.txt"), ("Deck/A.zdk", "unplugged")])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(folder.PathOf(link))!);
            File.CreateSymbolicLink(folder.PathOf(link), folder.PathOf(target));
        }
        Assert.Null(Archives.Install("data"));
        Assert.Equal(("a", "b"), (folder.Read("Data/a.txt"), folder.Read("Deck/B.zdk")));
        Assert.Empty(Archives.Missing);
    }

    [Fact]
    public void A_newer_archive_takes_away_what_it_no_longer_brings()
    {
        Pack("data", ("Deck/Old/A.zdk", "a"), ("Deck/B.zdk", "b"), ("Deck/C.zdk", "c"));
        Archives.Install("data");
        folder.Write("Deck/B.zdk", "own");
        Pack("data", ("Deck/C.zdk", "c"));
        Archives.Install("data");
        Assert.Equal(["B.zdk", "C.zdk"], Directory.EnumerateFileSystemEntries(folder.PathOf("Deck")).Select(Path.GetFileName).Order());
    }

    /// <summary>The list of what was installed lies in the data folder, which can come from somebody else.</summary>
    [Fact]
    public void A_newer_archive_takes_nothing_away_outside_of_the_data_folder()
    {
        var outside = Path.Combine(packaged, "mine.txt");
        File.WriteAllText(outside, "a");
        Pack("data", ("Data/a.txt", "a"));
        Archives.Install("data");
        var (list, path) = ("Data/installed/data.sha256", Path.GetRelativePath(folder.Data.Root, outside));
        folder.Write(list, folder.Read(list) + folder.Read(list).Split('\n')[1].Replace("Data/a.txt", path).Insert(0, "\n"));
        Pack("data", ("Data/b.txt", "b"));
        Archives.Install("data");
        Assert.Equal((false, true), (File.Exists(folder.PathOf("Data/a.txt")), File.Exists(outside)));
    }

    [Fact]
    public void What_the_game_needs_comes_back_when_it_is_gone_or_damaged()
    {
        Pack("data", ("Data/a.txt", "a"), ("Data/b.txt", "b"));
        Archives.Install("data");
        File.Delete(folder.PathOf("Data/a.txt"));
        Assert.Equal(["data"], Archives.Missing);
        Archives.Install("data");
        Assert.Equal("a", folder.Read("Data/a.txt"));

        folder.Write("Data/b.txt", "?");
        Assert.True(Archives.Restore(folder.PathOf("Data/b.txt")));
        Assert.Equal(("b", "?"), (folder.Read("Data/b.txt"), folder.Read("Data/b.txt.bad")));
        Assert.False(Archives.Restore(folder.PathOf("Data/c.txt")));
    }

    [Theory]
    [InlineData("Data/a.json", "{\"a\": 1}", "{\"a\": ", "{\"a\": 1}")]
    [InlineData("Data/a.json", "{\"a\": 1}", "{\"a\": 2,} // mine", "{\"a\": 2,} // mine")]
    [InlineData("Data/a.conf", "a", "", "a")]
    [InlineData("Data/a.conf", "a", "a\0\0", "a")]
    [InlineData("Data/a.conf", "", "", "")]
    [InlineData("Deck/a.json", "{}", "", "")]
    public void A_start_replaces_what_nothing_can_read(string path, string installed, string present, string expected)
    {
        Pack("data", (path, installed));
        Archives.Install("data");
        folder.Write(path, present);
        foreach (var name in Archives.Missing) Assert.Null(Archives.Install(name));
        Assert.Equal((expected, expected != present), (folder.Read(path), File.Exists(folder.PathOf(path + ".bad"))));
        Assert.Empty(Archives.Missing);
    }

    [Fact]
    public void Files_of_an_interrupted_update_are_not_taken_for_the_players()
    {
        Pack("data", ("Data/a.txt", "1"), ("Data/b.txt", "1"));
        Archives.Install("data");
        Pack("data", ("Data/a.txt", "2"), ("Data/b.txt", "2"));
        using var kill = new CancellationTokenSource();
        Assert.Throws<OperationCanceledException>(() => Archives.Install("data", (_, _) => kill.Cancel(), kill.Token));
        Archives.Install("data");
        Pack("data", ("Data/a.txt", "3"), ("Data/b.txt", "3"));
        Archives.Install("data");
        Assert.Equal("3", folder.Read("Data/a.txt"));
    }

    public void Dispose()
    {
        Directory.Delete(packaged, recursive: true);
        folder.Dispose();
    }

    private void Pack(string name, params (string Name, string Text)[] entries) =>
        File.WriteAllBytes(Path.Combine(packaged, name + ".zip"), TestArchive.Of(entries));
}
