using System.Security.Cryptography;
using System.Text;
using Corvane3.Loop;
using Corvane3.StandIn;

namespace Corvane3.Tests.Client;

/// <summary>A server with a newer version of the program.</summary>
public sealed class UpdateTests : IDisposable
{
    private static readonly byte[] Package = [1, 2, 3];
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly TestFolder folder = new();
    private readonly StubServer server;
    private readonly Dictionary<string, byte[]> files = [];
    private readonly List<string> launched = [];
    private readonly UpdateService updates;

    public UpdateTests()
    {
        server = new StubServer(async context =>
        {
            if (files.TryGetValue(context.Request.Url!.AbsolutePath, out var file)) await context.Response.OutputStream.WriteAsync(file);
            else context.Response.StatusCode = 404;
        });
        folder.Write("Data/Services.json", $$"""{ "ProgramReleases": "{{server.Address}}" }""");
        folder.Write("program/Corvane3.UpdateHelper.exe", "helper");
        updates = new UpdateService("1.9.0") { CanInstall = true, InstallFolder = folder.PathOf("program"),
            Launch = (program, _, _) => launched.Add(Path.GetFileName(program)) };
    }

    [Theory]
    [InlineData("1.10", "1.9", true)]
    [InlineData("1.2", "1.2.0", false)]
    [InlineData("2", "1.99.99", true)]
    [InlineData("1.2.0-b", "1.2.0-a", true)]
    [InlineData("1.9", "1.10", false)]
    public void Versions_have_an_order(string remote, string local, bool isNewer) => Assert.Equal(isNewer, VersionComparer.IsNewer(remote, local));

    [Theory]
    [InlineData("1.10.0\r\nanything", true)]
    [InlineData("1.9.0\r\n", false)]
    [InlineData("\n1.10.0", false)]
    public void Only_the_first_line_names_the_newest_version(string versions, bool isNews)
    {
        Publish(versions, "{}");
        Assert.Equal(isNews, loop.Await(updates.CheckForUpdateAsync()));
        Assert.Equal(isNews, updates.UpdateAvailable);
    }

    [Theory]
    [InlineData("game.zip", "right", true)]
    [InlineData("game.zip", "wrong", false)]
    [InlineData("game.zip", "", false)] // nobody knows what it is
    [InlineData("../game.zip", "right", false)]
    public void Only_a_package_with_the_right_digest_and_a_plain_name_is_installed(string name, string digest, bool isInstalled)
    {
        if (!isInstalled) LoggedErrors.Expect("[UpdateService] update failed");
        var sha = digest switch { "right" => Convert.ToHexString(SHA256.HashData(Package)), "wrong" => new string('0', 64), _ => "" };
        Publish("1.10.0", $$"""{ "version": "1.10.0", "full": { "name": "{{name}}", "sha256": "{{sha}}" } }""");
        files["/releases/download/v1.10.0/game.zip"] = Package;
        Assert.Equal(isInstalled, loop.Await(updates.DownloadAndApplyAsync()));
        Assert.Equal(isInstalled ? ["Corvane3.UpdateHelper.exe"] : [], launched);
        Assert.Equal(isInstalled ? UpdateStatus.HandingOff : UpdateStatus.Failed, updates.Status);
        if (isInstalled) Assert.Contains("\"packageKind\": \"full\"", folder.Read("Updater/Corvane3.UpdateJob.json"), StringComparison.Ordinal);
    }

    [Fact]
    public void An_update_waits_until_the_player_may_be_interrupted()
    {
        Publish("1.10.0", $$"""{ "version": "1.10.0", "full": { "name": "game.zip", "sha256": "{{Convert.ToHexString(SHA256.HashData(Package))}}" } }""");
        files["/releases/download/v1.10.0/game.zip"] = Package;
        var (duel, isAsked) = (new TaskCompletionSource(), false);
        Task<bool> update;
        using (loop.Enter()) update = updates.DownloadAndApplyAsync(() =>
        {
            isAsked = true;
            return duel.Task;
        });
        WaitUntil(() => isAsked, () => loop.Step());
        Assert.Empty(launched);
        duel.SetResult();
        Assert.True(loop.Await(update));
        Assert.Single(launched);
    }

    [Fact]
    public void The_newest_section_of_the_change_log_is_shown() =>
        Assert.Equal("Corvane3 v2\n· b\n", VersionIntroduction.GetLatest("Corvane3 v2\r\n\r\n· b\r\nCorvane3 v1\r\n· a\r\n"));

    [Theory]
    [InlineData(true, "Corvane3 v2\n· 沙盒\n\nCorvane3 v1")]
    [InlineData(false, "Corvane3 v2\n· The sandbox\n\nCorvane3 v1")]
    public void The_change_log_is_read_in_one_language(bool isChinese, string read) =>
        Assert.Equal(read, VersionIntroduction.InOneLanguage("Corvane3 v2\n· 沙盒\n· The sandbox\n\nCorvane3 v1\n", isChinese));

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
        loop.Dispose();
    }

    private void Publish(string versions, string manifest)
    {
        files["/raw/branch/main/Version.txt"] = Encoding.UTF8.GetBytes(versions);
        files["/raw/branch/main/latest.json"] = Encoding.UTF8.GetBytes(manifest);
    }
}
