using System.Globalization;

namespace Corvane3.Tests.Game;

public sealed class ConfigTests : IDisposable
{
    private const string File = "Data/config.conf";

    private static readonly Option<string> Host = new("Host", ""), Port = new("Port", "233");
    private static readonly Option<float> Volume = new("BgmVol", 0.7f);
    private static readonly ModeOption<bool> AutoInfo = new("AutoInfo", true);

    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_first_start_writes_one_line_and_each_key_read_adds_its_own()
    {
        Config.Initialize();
        Assert.Equal("Language->en-US\r\n", folder.Read(File));

        Assert.Equal(0.7f, Config.Get(Volume));
        Assert.Equal("", Config.Get(GameOptions.DeckInUse));
        Assert.True(Config.Get(AutoInfo.In(DuelMode.Watch)));
        Assert.Equal("Language->en-US\r\nBgmVol->700\r\nDeckInUse->@ui\r\nWatchAutoInfo->1\r\n", folder.Read(File));
    }

    [Fact]
    public void Options_behind_a_link_to_a_missing_drive_are_the_usual_ones_until_it_is_back()
    {
        const string drive = "drive/config.conf";
        LoggedErrors.Expect("missing file");
        folder.Write(File, "");
        System.IO.File.Delete(folder.PathOf(File));
        System.IO.File.CreateSymbolicLink(folder.PathOf(File), folder.PathOf(drive));
        Config.Initialize();
        Assert.Equal("233", Config.Get(Port));
        folder.Write(drive, "Port->1\r\n");
        Config.Set(Host, "own");
        Config.Save();
        Assert.Equal("Port->1\r\nLanguage->en-US\r\nHost->own\r\n", folder.Read(drive));
    }

    [Fact]
    public void A_damaged_file_is_kept_beside_the_new_one()
    {
        const string damaged = "\0\0\0\0PuzzleCleared1->1\r\n\0\0";
        folder.Write(File, damaged);
        Config.Initialize();
        Config.Save();
        Assert.Equal(damaged, folder.Read(File + ".bad"));
    }

    [Fact]
    public void A_damaged_file_that_cannot_be_copied_does_not_keep_the_game_from_starting()
    {
        LoggedErrors.Expect("Cannot write");
        folder.Write(File, "\0\0\0\0\r\nPort->1\r\n");
        Directory.CreateDirectory(folder.PathOf(File + ".bad")); // as if the disk were full
        Config.Initialize();
        Assert.Equal("1", Config.Get(Port));
    }

    [Fact]
    public void A_read_before_the_start_leaves_no_file()
    {
        Assert.Equal("en-US", Config.Get(GameOptions.Language));
        Assert.Empty(Directory.GetFileSystemEntries(folder.Data.Root));
    }

    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("a->b", "a->b")]
    [InlineData("two\r\nPort->1", "twoPort->1")]
    [InlineData("@ui", "")]
    [InlineData("in @uithe middle", "in the middle")]
    [InlineData(" blanks stay ", " blanks stay ")]
    public void A_value_comes_back_after_a_restart(string value, string expected)
    {
        Config.Initialize();
        Config.Set(Host, value);
        Config.Save();
        Config.Initialize();
        Assert.Equal(expected, Config.Get(Host));
        Assert.False(Config.Have("Port"));
    }

    [Fact]
    public void Two_copies_of_the_program_keep_each_others_changes()
    {
        folder.Write(File, "Name->old\r\nHost->old\r\n");
        ConfigStore[] copies = [new(folder.Data), new(folder.Data)];
        foreach (var copy in copies) copy.Initialize(File);
        copies[0].Set("Name", "Ann");
        copies[0].Save();
        copies[1].Set("Host", "moor.test");
        copies[1].Save();
        Assert.Equal("Name->Ann\r\nHost->moor.test\r\n", folder.Read(File));
        Assert.Equal("Ann", copies[1].Get("Name", ""));
    }

    [Fact]
    public void A_file_without_a_last_line_end_loses_nothing()
    {
        folder.Write(File, "Host->here");
        Config.Initialize();
        _ = Config.Get(Port);
        Config.Initialize();
        Assert.Equal(("here", "233"), (Config.Get(Host), Config.Get(Port)));
    }

    [Fact]
    public void A_key_that_stands_twice_is_read_once_and_changed_twice()
    {
        folder.Write(File, "Host->one\r\nnonsense\r\nHost->two\r\n");
        Config.Initialize();
        Assert.Equal("one", Config.Get(Host));
        Config.Set(Host, "new");
        Config.Save();
        Assert.Equal("Host->new\r\nHost->new\r\n", folder.Read(File));
    }

    [Theory]
    [InlineData(0.0005f, "0")]
    [InlineData(-1.2345f, "-1234")]
    [InlineData(0.29f, "290")]
    public void Fractions_are_stored_in_thousandths(float value, string stored)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            Config.SetFloat("SEVol", value);
            Assert.Equal(stored, Config.Get("SEVol", ""));
        }
        finally { CultureInfo.CurrentCulture = before; }
    }

    [Theory]
    [InlineData("/group/name", "group/name", "name")]
    [InlineData("name", "name", "name")]
    [InlineData("/", "/", "")]
    [InlineData("@ui", "", "")]
    public void The_deck_in_use_is_told_with_or_without_its_group(string stored, string withGroup, string alone)
    {
        Config.Set(GameOptions.DeckInUse, stored);
        Assert.Equal((withGroup, alone), (Config.GetConfigDeckName(true), Config.GetConfigDeckName(false)));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_told_once()
    {
        LoggedErrors.Expect("Cannot write");
        var told = 0;
        folder.Data.Notices.Shown += (_, _) => told++;
        folder.Write("Data", "a file stands where the folder should be");
        Config.Initialize();
        Assert.Equal("233", Config.Get(Port));
        Config.Save();
        Assert.True(folder.Data.NoAccess);
        Assert.Equal(1, told);
    }

    [Fact]
    public async Task Threads_may_read_and_change_at_the_same_time()
    {
        Config.Initialize();
        await Task.WhenAll(Enumerable.Range(0, 8).Select(worker => Task.Run(() =>
        {
            for (var i = 0; i < 50; i++)
            {
                Config.Set(GameOptions.BotDeck(worker), $"{i}");
                _ = Config.Get($"ETag_{i}", "");
            }
            Config.Save();
        })));
        Config.Initialize();
        Assert.Equal(1 + 8 + 50, folder.Read(File).Split("\r\n").Length - 1);
    }

    [Fact]
    public void Items_are_the_first_of_their_kind_once_there_is_a_catalog()
    {
        Config.Initialize();
        Assert.Equal("", Config.Get(SeatOptions.Item(DuelMode.Duel, "Face", "0")));
        folder.Data.Config.FirstItem = kind => kind + " 1";
        Assert.Equal("Face 1", Config.Get(SeatOptions.Item(DuelMode.Duel, "Face", "0")));
        Assert.EndsWith("DuelFace0->Face 1\r\n", folder.Read(File));
    }
}
