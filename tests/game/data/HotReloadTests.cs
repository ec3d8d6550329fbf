using System.IO.Compression;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3.Tests.Game;

public sealed class HotReloadTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly ExpansionHotReload hotReload;
    private int reloads;
    private int finished;

    public HotReloadTests()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        hotReload = folder.Data.GameData.HotReload;
        hotReload.Reload = () =>
        {
            reloads++;
            return folder.Data.GameData.LoadAsync();
        };
        hotReload.Reloaded += () => finished++;
        // There is no folder to watch yet, so that only the tests tell of changes.
        hotReload.Install();
        Directory.CreateDirectory(folder.PathOf("Expansions"));
    }

    public void Dispose()
    {
        hotReload.Dispose();
        loop.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_pack_dropped_in_appears_once_after_a_quiet_while()
    {
        DropPack("new.zpk", 300);
        loop.Advance(1.4);
        Assert.Equal((0, null), (reloads, CardsManager.GetCard(300)));
        AwaitReload();
        Assert.NotNull(CardsManager.GetCard(300));
        loop.Advance(5);
        Assert.Equal(1, reloads);

        File.Delete(folder.PathOf("Expansions/new.zpk"));
        hotReload.Watcher.Count("new.zpk", "deleted");
        AwaitReload();
        Assert.Null(CardsManager.GetCard(300));

        hotReload.Watcher.Count("new.zpk", "deleted"); // a busy system tells of it late
        loop.Await(Frame.Until(() => hotReload.IsSettled));
        Assert.Equal(2, reloads);
    }

    [Fact]
    public void Nothing_is_loaded_during_a_duel_or_for_a_change_that_was_covered()
    {
        var isDuel = true;
        hotReload.IsDuelShowing = () => isDuel;
        DropPack("new.zpk", 300);
        loop.Advance(10);
        Assert.Equal(0, reloads);

        Assert.True(loop.Await(folder.Data.GameData.LoadAsync()));
        isDuel = false;
        loop.Advance(10);
        Assert.Equal(0, reloads);

        DropPack("newer.zpk", 400);
        AwaitReload();
        Assert.Equal(1, reloads);
    }

    [Fact]
    public void A_duel_that_begins_while_the_packs_are_looked_at_is_not_disturbed()
    {
        var asked = 0;
        hotReload.IsDuelShowing = () => ++asked > 1;
        DropPack("new.zpk", 300);
        loop.Await(Frame.DelayReal(6));
        Assert.Equal(0, reloads);
    }

    [Fact]
    public void Other_files_and_packs_that_are_switched_off_load_nothing()
    {
        hotReload.Watcher.Count("readme.txt", "created");
        hotReload.Watcher.Count("a.sync-conflict.cdb", "created");
        Assert.Equal(0, hotReload.Watcher.Changes);
        Config.Set(GameOptions.Expansions, false);
        DropPack("new.zpk", 300);
        loop.Advance(10);
        Config.Set(GameOptions.Expansions, true);
        loop.Advance(10);
        Assert.Equal(0, reloads);
    }

    [Fact]
    public void Half_a_file_is_waited_for_and_a_damaged_one_is_not()
    {
        LoggedErrors.Expect("new.zpk");
        DropPack("new.zpk", 300);
        var whole = File.ReadAllBytes(folder.PathOf("Expansions/new.zpk"));
        File.WriteAllBytes(folder.PathOf("Expansions/new.zpk"), whole[..^30]);
        Assert.Equal("new.zpk", ExpansionFiles.FindUnfinished(folder.PathOf("Expansions"))?.Name);

        TestCards.Write(folder, [new Card { Id = 400 }], "Expansions/new.cdb");
        var database = File.ReadAllBytes(folder.PathOf("Expansions/new.cdb"));
        File.WriteAllBytes(folder.PathOf("Expansions/new.cdb"), database[..^4096]);
        Assert.Equal("new.cdb", ExpansionFiles.FindUnfinished(folder.PathOf("Expansions"))?.Name);

        File.WriteAllBytes(folder.PathOf("Expansions/new.cdb"), database);
        hotReload.Watcher.Count("new.cdb", "changed");
        AwaitReload();
        Assert.Equal((true, false), (CardsManager.GetCard(400) != null, CardsManager.GetCard(300) != null));
    }

    [Fact]
    public void A_pack_that_another_program_holds_is_waited_for_however_long()
    {
        DropPack("new.zpk", 300);
        using (File.Open(folder.PathOf("Expansions/new.zpk"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            loop.Await(Frame.DelayReal(6));
        Assert.Equal(0, reloads);
        AwaitReload();
        Assert.NotNull(CardsManager.GetCard(300));
    }

    [Fact]
    public void The_system_tells_of_a_new_pack()
    {
        FolderWatch.Require();
        using var watcher = new ExpansionWatcher(folder.PathOf("Expansions"));
        watcher.Start();
        folder.Write("Expansions/new.zpk", "");
        loop.Await(Frame.Until(() => watcher.Changes > 0));
        Assert.StartsWith("new.zpk", watcher.LastChange, StringComparison.Ordinal);
    }

    private void DropPack(string name, int code)
    {
        TestCards.Write(folder, [new Card { Id = code }], "pack/a.cdb");
        ZipFile.CreateFromDirectory(folder.PathOf("pack"), folder.PathOf("Expansions/" + name));
        hotReload.Watcher.Count(name, "created");
    }

    private void AwaitReload()
    {
        var expected = finished + 1;
        loop.Await(Frame.Until(() => finished == expected));
    }
}
