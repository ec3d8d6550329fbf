using System.IO.Compression;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

public sealed class RulesScriptsTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly string packaged = Directory.CreateTempSubdirectory("glyphmoor-").FullName;

    public void Dispose()
    {
        folder.Dispose();
        Directory.Delete(packaged, recursive: true);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("script/c1.lua", false)]
    [InlineData("Expansions/script/c1.lua", false)]
    [InlineData("Data/script.zip", false)]
    public async Task Only_what_the_program_brings_is_trusted(string changed, bool isTrusted)
    {
        foreach (var name in (string[])["Data", "Expansions"]) Directory.CreateDirectory(folder.PathOf(name));
        File.WriteAllBytes(folder.PathOf("Data/script.zip"), TestArchive.Of(("script/c1.lua", "-- own")));
        using (var brought = ZipFile.Open(Path.Combine(packaged, "data.zip"), ZipArchiveMode.Create))
            brought.CreateEntryFromFile(folder.PathOf("Data/script.zip"), "Data/script.zip");
        folder.Data.Config.Set(GameOptions.Expansions, true);
        File.WriteAllBytes(folder.PathOf("Expansions/new.zpk"), TestArchive.Of(("script/c2.lua", "-- new")));
        if (changed.EndsWith(".lua", StringComparison.Ordinal)) folder.Write(changed, "-- other");
        else if (changed.Length > 0) File.WriteAllBytes(folder.PathOf(changed), TestArchive.Of(("script/c1.lua", "-- other")));

        await folder.Data.GameData.Resources.InitializeAsync();

        var scripts = new RulesScripts(() => folder.Data, packaged);
        Assert.Equal(isTrusted, scripts.IsTrusted("script/c1.lua"));
        Assert.False(scripts.IsTrusted("script/c2.lua"));
        Assert.False(scripts.IsTrusted("Puzzle/first.lua"));
    }

    [Fact]
    public void A_script_that_was_edited_since_the_last_duel_is_read_anew()
    {
        var (files, scripts) = (folder.Data.GameData.Files, new RulesScripts(() => folder.Data, packaged));
        folder.Write("Expansions/script/c1.lua", "-- first");
        Assert.Equal([true, false], [IsNew(), IsNew()]);
        File.SetLastWriteTimeUtc(folder.PathOf("Expansions/script/c1.lua"), DateTime.UtcNow.AddMinutes(1));
        Assert.Equal([true, false], [IsNew(), IsNew()]);
        File.Move(folder.PathOf("Expansions/script/c1.lua"), folder.PathOf("Expansions/script/c2.lua"));
        Assert.Equal([true, false], [IsNew(), IsNew()]);
        folder.Write("Expansions/script/c1.lua", "-- older than the other one");
        Assert.Equal([true, false], [IsNew(), IsNew()]);
        folder.Write("Expansions/script/c1.lua", "-- changed, and still older");
        Assert.Equal([true, false], [IsNew(), IsNew()]);

        bool IsNew()
        {
            var before = scripts.Version;
            files.NoticeEditedScripts();
            return scripts.Version != before;
        }
    }
}
