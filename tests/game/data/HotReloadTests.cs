using System.IO.Compression;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3.Tests.Game;

public sealed class HotReloadTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.ByHand();
    private readonly ExpansionHotReload hotReload;
    private int reloads;

    public HotReloadTests()
    {
        TestCards.Load(folder, new Card { Id = 200 });
        Directory.CreateDirectory(folder.PathOf("Expansions"));
        hotReload = folder.Data.GameData.HotReload;
        hotReload.Reload = () =>
        {
            reloads++;
            return folder.Data.GameData.LoadAsync();
        };
        hotReload.Install();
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
        AdvanceThroughReload();
        Assert.NotNull(CardsManager.GetCard(300));
        loop.Advance(5);
        Assert.Equal(1, reloads);

        File.Delete(folder.PathOf("Expansions/new.zpk"));
        AwaitChange();
        AdvanceThroughReload();
        Assert.Null(CardsManager.GetCard(300));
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
    }

    [Fact]
    public void Other_files_and_packs_that_are_switched_off_load_nothing()
    {
        folder.Write("Expansions/readme.txt", "");
        folder.Write("Expansions/a.sync-conflict.cdb", "");
        Config.SetBool("Expansions", false);
        DropPack("new.zpk", 300);
        loop.Advance(10);
        Config.SetBool("Expansions", true);
        loop.Advance(10);
        Assert.Equal(0, reloads);
    }

    [Fact]
    public void Half_a_file_is_waited_for_and_a_damaged_one_is_not()
    {
        DropPack("new.zpk", 300);
        var whole = File.ReadAllBytes(folder.PathOf("Expansions/new.zpk"));
        File.WriteAllBytes(folder.PathOf("Expansions/new.zpk"), whole[..^30]);
        Assert.Equal("new.zpk", ExpansionFiles.FindUnfinished(folder.PathOf("Expansions"))?.Name);

        TestCards.Write(folder, [new Card { Id = 400 }], "Expansions/new.cdb");
        var database = File.ReadAllBytes(folder.PathOf("Expansions/new.cdb"));
        File.WriteAllBytes(folder.PathOf("Expansions/new.cdb"), database[..^4096]);
        Assert.Equal("new.cdb", ExpansionFiles.FindUnfinished(folder.PathOf("Expansions"))?.Name);

        File.WriteAllBytes(folder.PathOf("Expansions/new.cdb"), database);
        AwaitChange();
        AdvanceThroughReload();
        Assert.Equal((true, false), (CardsManager.GetCard(400) != null, CardsManager.GetCard(300) != null));
    }

    private void DropPack(string name, int code)
    {
        TestCards.Write(folder, [new Card { Id = code }], "pack/a.cdb");
        ZipFile.CreateFromDirectory(folder.PathOf("pack"), folder.PathOf("Expansions/" + name));
        AwaitChange();
    }

    /// <summary>The system tells of changes when it likes.</summary>
    private void AwaitChange()
    {
        Assert.True(SpinWait.SpinUntil(() => hotReload.Changes > 0, 10_000));
        int before;
        do
        {
            before = hotReload.Changes;
            Thread.Sleep(30);
        }
        while (before != hotReload.Changes);
    }

    private void AdvanceThroughReload()
    {
        var expected = reloads + 1;
        for (var frame = 0; frame < 2000 && reloads < expected; frame++)
        {
            loop.Step(1 / 100.0);
            if (frame > 200) Thread.Sleep(1);
        }
        Assert.Equal(expected, reloads);
        loop.Await(Frame.Until(() => !hotReload.ReloadInProgress));
    }
}
