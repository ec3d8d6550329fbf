using System.Collections.Concurrent;
using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.StandIn;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

/// <summary>A server with releases, and what the data folder makes of its answers.</summary>
public sealed class DataSyncTests : IDisposable
{
    private const string Seed = "/releases/download/v1.0.0/Kestrel-android-data-full.zip";
    private const string Delta = "/releases/download/v2.1.0/Kestrel-android-data-2.1.0.zip";
    private static readonly byte[] Whole = TestArchive.Of(("Data/locales/en-US/strings.conf", "old"), ("Data/cards.json", "{}"));
    private static readonly byte[] News = TestArchive.Of(
        ("Data/locales/en-US/strings.conf", "new"), ("../outside.txt", "no"), ("Data/Services.json", "{}"), ("Data/services.json ", "{}"));

    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly TestFolder folder = new();
    private readonly StubServer server;
    private readonly Dictionary<string, byte[]> files = [];
    private readonly ConcurrentQueue<string> asked = [];
    private int missing = 404;

    public DataSyncTests()
    {
        server = new StubServer(async context =>
        {
            var path = context.Request.Url!.AbsolutePath;
            asked.Enqueue(path);
            if (files.TryGetValue(path, out var file)) await context.Response.OutputStream.WriteAsync(file);
            else context.Response.StatusCode = missing;
        });
        folder.Write("Data/Services.json", $$"""{ "DataReleases": "{{server.Address}}" }""");
        Config.Initialize();
    }

    private static string Version => Config.Get(GameOptions.DataVersion);

    [Fact]
    public void Missing_data_are_fetched_whole_and_then_brought_up_to_date()
    {
        (files[Seed], files[Delta]) = (Whole, News);
        Sync();
        Assert.Equal([Seed, Delta], asked);
        Assert.Equal("new", folder.Read("Data/locales/en-US/strings.conf"));
        Assert.False(File.Exists(folder.PathOf("../outside.txt")));
        Assert.Contains(server.Address, folder.Read("Data/Services.json"));
        Assert.False(File.Exists(folder.PathOf("Data/services.json ")), "the same file on Windows");
        Assert.Equal("2.1.0", Version);
        Sync();
        Assert.Equal(2, asked.Count);
    }

    [Theory]
    [InlineData(404, "2.1.0")] // the server has nothing new for this version
    [InlineData(503, "")] // it may have something tomorrow
    public void Data_count_as_current_when_there_is_nothing_newer(int status, string version)
    {
        missing = status;
        GiveData();
        Sync();
        Assert.Equal([Delta], asked);
        Assert.Equal(version, Version);
    }

    [Fact]
    public void A_seed_that_was_only_half_unpacked_is_fetched_again()
    {
        files[Seed] = Whole[..(Whole.Length / 2)];
        Sync();
        GiveData(); // as if all that the game asks for had been there already
        (files[Seed], files[Delta]) = (Whole, News);
        Sync();
        Assert.Equal([Seed, Seed, Delta], asked);
        Assert.Equal("2.1.0", Version);
    }

    [Fact]
    public void What_was_fetched_gives_way_to_the_next_edition_of_the_game()
    {
        Install("old");
        files[Delta] = News;
        Sync();
        Assert.Equal("new", folder.Read("Data/locales/en-US/strings.conf"));
        Install("newest");
        Assert.Equal("newest", folder.Read("Data/locales/en-US/strings.conf"));
        Assert.True(AndroidDataSync.IsDue("2.1.0"));

        void Install(string text)
        {
            var archive = TestArchive.Of(("Data/locales/en-US/strings.conf", text), ("Data/cards.json", "{}"));
            SafeFile.WriteBytes(folder.PathOf("packaged/data.zip"), archive);
            Assert.Null(new PackagedArchives(folder.Data, folder.PathOf("packaged")).Install("data"));
        }
    }

    [Fact]
    public void An_archive_that_would_fill_the_disk_is_not_unpacked()
    {
        GiveData();
        files[Delta] = TestArchive.Of(("Picture/blank.bin", new string(' ', 32 << 20)));
        Sync();
        Assert.False(File.Exists(folder.PathOf("Picture/blank.bin")));
        Assert.Equal("", Version);
    }

    [Fact]
    public void Without_a_network_the_start_goes_on()
    {
        server.Dispose();
        GiveData();
        Sync();
        Assert.True(AndroidDataSync.IsDue("2.1.0"));
    }

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
        loop.Dispose();
    }

    private void Sync() => loop.Await(AndroidDataSync.SyncRoutine("2.1.0", (_, _) => { }));

    private void GiveData()
    {
        folder.Write("Data/locales/en-US/strings.conf", "old");
        folder.Write("Data/cards.json", "{}");
    }
}
