using System.IO.Compression;
using System.Net;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.StandIn;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class PackDownloadTests : IDisposable
{
    private const string Installed = "Expansions/new pack.zpk";
    private static readonly byte[] Pack = MakePack();

    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly List<string> notices = [];
    private readonly PackDownloads downloads = new(Task.Run);
    private int transfers;

    public PackDownloadTests()
    {
        folder.Write(Installed, "old");
        folder.Data.Notices.Shown += (text, _) => notices.Add(text);
    }

    public enum Server { Ranges, NoRanges, BreaksOff, EmptyRange, IgnoresLaterRanges, NoArchive, Missing }

    public void Dispose()
    {
        loop.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData(Server.Ranges, "Early cards updated.")]
    [InlineData(Server.NoRanges, "Early cards updated.")]
    [InlineData(Server.BreaksOff, "Couldn't update the early cards.")]
    [InlineData(Server.EmptyRange, "Couldn't update the early cards.")]
    [InlineData(Server.IgnoresLaterRanges, "Couldn't update the early cards.")]
    [InlineData(Server.NoArchive, "Couldn't update the early cards.")]
    [InlineData(Server.Missing, "Couldn't check for updates.")]
    public void An_update_replaces_the_pack_only_with_a_whole_one(Server kind, string notice)
    {
        using var server = Serve(kind);
        var succeeds = kind <= Server.NoRanges;
        if (!succeeds) LoggedErrors.Expect(" failed: ");
        Run(() => downloads.UpdatePrereleaseAsync(server.Address + "new%20pack.zpk"));
        Assert.Equal([notice], notices);
        Assert.Equal((succeeds ? "\"v2\"" : "0", ""), (Config.Get(ClientOptions.Prerelease), downloads.PrereleaseStatus));
        AssertOnlyPack(isNew: succeeds);
    }

    [Theory]
    [InlineData("zh-CN", 1)]
    [InlineData("en-US", 2)]
    public void The_same_tag_skips_the_transfer_while_the_languages_agree(string language, int expected)
    {
        Language.SetConfig(language);
        using var server = Serve(Server.Ranges);
        for (var time = 0; time < 2; time++) Run(() => downloads.UpdatePrereleaseAsync(server.Address + "new%20pack.zpk"));
        Assert.Equal(expected, transfers);
    }

    [Theory]
    [InlineData(Server.NoRanges, "Download complete.")]
    [InlineData(Server.BreaksOff, "No connection: ")]
    [InlineData(Server.NoArchive, "The data couldn't be read: ")]
    [InlineData(Server.Missing, "The server reported an error: 404")]
    public void A_link_without_a_scheme_is_downloaded(Server kind, string notice)
    {
        using var server = Serve(kind);
        Run(() => downloads.DownloadAsync($"127.0.0.1:{server.Port}/packs/new%20pack.zpk?key=1"));
        Assert.StartsWith(notice, Assert.Single(notices));
        AssertOnlyPack(isNew: kind == Server.NoRanges);
    }

    [Fact]
    public void Chunks_land_at_their_offsets()
    {
        using var server = Serve(Server.Ranges);
        using var transfer = PackTransfer.For($"H{server.Address[1..]}new%20pack.zpk")!; // as a phone's keyboard begins it
        transfer.ChunkSize = (Pack.Length - 1) / 8;
        Run(async () => Assert.True((await transfer.FetchRangesAsync(Pack.Length)).Succeeded));
        transfer.Install();
        AssertOnlyPack(isNew: true);
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("moor.example/A.ZIP", "A.ZIP")]
    [InlineData("https://moor.example/a.zip.exe", null)]
    [InlineData("https://moor.example/get?file=a.zpk", null)]
    [InlineData("https://moor.example/..%2F..%2Fa.zpk", null)]
    [InlineData("https://moor.example/..%5Ca.zpk", null)]
    public void The_file_is_named_by_the_last_path_segment(string link, string? name)
    {
        using var transfer = PackTransfer.For(link);
        Assert.Equal(name is null ? null : folder.PathOf($"Expansions/{name}"), transfer?.Target);
    }

    private void Run(Func<Task> work)
    {
        using (loop.Enter()) loop.Await(work());
    }

    private void AssertOnlyPack(bool isNew) =>
        Assert.Equal(isNew ? Pack : "old"u8.ToArray(), File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder.PathOf("Expansions")))));

    private StubServer Serve(Server kind) => new(async context =>
    {
        var (response, range) = (context.Response, context.Request.Headers["Range"]);
        var isProbe = range == "bytes=0-0";
        var body = kind == Server.NoArchive ? new byte[Pack.Length] : Pack;
        response.Headers["ETag"] = "\"v2\"";
        if (kind == Server.Missing) response.StatusCode = (int)HttpStatusCode.NotFound;
        else if (range is not null && kind != Server.NoRanges && (isProbe || kind != Server.IgnoresLaterRanges))
        {
            var bounds = range["bytes=".Length..].Split('-').Select(int.Parse).ToArray();
            (response.StatusCode, body) = (206, kind == Server.EmptyRange && !isProbe ? [] : body[bounds[0]..(bounds[1] + 1)]);
        }
        response.ContentLength64 = body.Length;
        if (context.Request.HttpMethod == "HEAD") return;
        if (!isProbe) Interlocked.Increment(ref transfers);
        var breaksOff = kind == Server.BreaksOff && !isProbe;
        await response.OutputStream.WriteAsync(breaksOff ? body.AsMemory(0, body.Length / 2) : body);
        if (breaksOff) response.Abort();
    });

    private static byte[] MakePack()
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var entry = new StreamWriter(archive.CreateEntry("strings.conf").Open()))
            entry.Write(string.Join('\n', Enumerable.Range(0, 2000)));
        return bytes.ToArray();
    }
}
