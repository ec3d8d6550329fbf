using System.IO.Compression;
using System.Text;
using Corvane3.Data;
using Corvane3.IO;
using Kestrel.Characters;
using Kestrel.Sandbox;

namespace Corvane3.Tests.Game;

public sealed class DataFileTests : IDisposable
{
    private readonly TestFolder folder = new();

    public DataFileTests()
    {
        Config.Initialize();
        folder.Write("script/c1.lua", "loose");
        Pack("Data/script.zip", ("script/c1.lua", "script.zip"), ("script/c2.lua", "script.zip"));
        Pack("Expansions/a.zpk", ("script/c2.lua", "a.zpk"), ("script\\c3.lua", "a.zpk"), ("Script/C3.lua", "again"),
            ("video/777.mp4", "new"), ("video/778.mp4", "new"), ("hello.ini", "\uFEFFfrom a pack"));
        Pack("Expansions/b.ZIP", ("script/c3.lua", "b.zip"));
        Pack("Expansions/b.sync-conflict.zip", ("script/c4.lua", "conflict"));
        folder.Write("Expansions/loose.ini", "loose");
        folder.Write("Expansions/deep/c5.lua", "too deep");
        folder.Write("Video/Art/777.mp4", "old");
        folder.Write("Picture/Art/5.jpg", "art");
        folder.Write("Picture/OverFrame/abc.png", "");
        folder.Write("Picture/OverFrame/89631139.jpg", "");
        ResourceManager.InitializeAsync().GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        FileManager.Dispose();
        folder.Dispose();
    }

    [Fact]
    public async Task A_link_to_what_never_ends_is_an_empty_file()
    {
        File.CreateSymbolicLink(folder.PathOf("Picture/Art/6.jpg"), "/dev/zero");
        await ResourceManager.InitializeAsync();
        Assert.Empty(FileManager.GetFile("Picture/Art/6.jpg")!);
        Assert.Empty((await FileManager.GetFileAsync("Picture/Art/6.jpg"))!);
        Assert.False(Kestrel.Replays.ReplayReader.IsReplay(folder.PathOf("Picture/Art/6.jpg")));
    }

    /// <summary>A folder that players unpack can have them, and be a few kilobytes before.</summary>
    [Fact]
    public async Task Texts_without_end_are_not_read()
    {
        foreach (var path in (string[])["Puzzle/Sandbox/long.json", "Data/Characters/long/character.json", "Expansions/long.conf"])
            folder.Write(path, "{}" + new string(' ', 10 << 20));
        await ResourceManager.InitializeAsync();
        Assert.Null(SandboxScenario.LoadFile("long"));
        Assert.Empty(CharacterFiles.Scan(folder.PathOf("Data/Characters")).Found);
        Assert.Null(folder.Data.GameData.Files.GetText("Expansions/long.conf"));
    }

    /// <summary>As a data folder from somebody else could have it.</summary>
    [Fact]
    public async Task File_groups_take_no_program_out_of_a_pack()
    {
        folder.Write("Data/FileGroups.json", """{ "CardVideo": { "Paths": ["autostart/"], "Extensions": [".desktop", ".webm"] } }""");
        Pack("Expansions/c.zpk", ("autostart/1.desktop", "program"), ("autostart/2.webm", "video"));
        await ResourceManager.InitializeAsync();
        Assert.Equal("2.webm", Path.GetFileName(Assert.Single(Directory.GetFiles(folder.PathOf("autostart")))));
    }

    [Theory]
    [InlineData("script/c1.lua", "loose")]
    [InlineData("SCRIPT\\C1.lua", "loose")]         // spelt otherwise than on the disk
    [InlineData("script/c2.lua", "script.zip")]     // named archives before those of the folder
    [InlineData("script/c3.lua", "b.zip")]          // ".zip" before ".zpk"
    [InlineData("script/c4.lua", null)]
    [InlineData("Expansions/deep/c5.lua", null)]
    [InlineData("Data/config.conf", null)]
    [InlineData("../outside.txt", null)]
    public async Task A_path_is_served_by(string path, string? text)
    {
        Assert.Equal(text, Text(FileManager.GetFile(path)));
        Assert.Equal(text, Text(await FileManager.GetFileAsync(path)));
        Assert.Equal(text != null, FileManager.FileExists(path));
    }

    [Fact]
    public async Task Videos_are_unpacked_once_and_pictures_are_known_by_code()
    {
        Assert.Equal(("old", "new"), (folder.Read("Video/Art/777.mp4"), folder.Read("Video/Art/778.mp4")));
        Assert.Equal((true, true, false), (ResourceManager.CardHasVideo(777), ResourceManager.CardHasVideo(778), ResourceManager.CardHasVideo(779)));
        Assert.True(ResourceManager.CardHasOverFrame(89631139));
        Assert.Equal("art", Text(await ResourceManager.GetCardIllustAsync(5)));
        Assert.Null(await ResourceManager.GetCardImageAsync(5));
        Assert.Equal(["from a pack", "loose"], ResourceManager.GetAllIniTexts());
    }

    [Fact]
    public void Closed_archives_give_nothing_and_their_files_can_go()
    {
        FileManager.Dispose();
        Assert.Equal((null, "loose"), (FileManager.GetFile("script/c2.lua"), Text(FileManager.GetFile("script/c1.lua"))));
    }

    [Theory, InlineData("mine/"), InlineData(@"mine\\")]
    public async Task Somebody_can_keep_his_files_elsewhere(string path)
    {
        folder.Write(FileGroupConfig.SavePath, $$"""{"CardIllust": {"Paths": ["{{path}}"]}, "zipExtensions": [".zip"]}""");
        folder.Write("mine/5.jpg", "mine");
        await ResourceManager.InitializeAsync();
        Assert.Equal("mine", Text(await ResourceManager.GetCardIllustAsync(5)));
        Assert.False(FileManager.FileExists("hello.ini"));
        Assert.Contains("overframe/", folder.Read(FileGroupConfig.SavePath));
    }

    [Fact]
    public async Task Expansions_can_be_switched_off()
    {
        Config.Set(GameOptions.Expansions, false);
        await ResourceManager.InitializeAsync();
        Assert.Equal((false, true), (FileManager.FileExists("script/c3.lua"), FileManager.FileExists("script/c2.lua")));
    }

    private void Pack(string path, params (string Name, string Text)[] files)
    {
        folder.Write(path, "");
        File.Delete(folder.PathOf(path));
        using var archive = ZipFile.Open(folder.PathOf(path), ZipArchiveMode.Create);
        foreach (var (name, text) in files)
        {
            using var content = archive.CreateEntry(name).Open();
            content.Write(Encoding.UTF8.GetBytes(text));
        }
    }

    private static string? Text(byte[]? bytes) => bytes == null ? null : Encoding.UTF8.GetString(bytes);
}
