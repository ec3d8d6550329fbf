using System.Globalization;
using System.Text.Json;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>Keeps three data files up to date from the web. A file is downloaded only when its entity tag has changed.</summary>
public sealed class OnlineService(PlatformAddresses addresses)
{
    private const string AppsFile = "Data/quillnet_apps.json";

    /// <summary>All three are read at every start, and have a few hundred kilobytes at most.</summary>
    private const long MaxFileSize = 4 << 20;

    private static readonly TimeSpan TagTimeout = TimeSpan.FromSeconds(8);

    /// <summary>Null until the apps file has been read.</summary>
    public QuillnetNews? quillnetNews { get; private set; }

    private static Notices Notices => DataFolder.Current.Notices;

    /// <summary>Updates all files side by side.</summary>
    public Task InitializeAsync() => Task.WhenAll(InitializeVexillumLflist(), InitializeQuillnetAppsAsync(), InitializeIdChangeLog());

    /// <summary>The configuration key of an address. The hash is the same in every run and on every device.</summary>
    public static string GetLocalETagKey(string url)
    {
        int[] sums = [5381, 5381];
        for (var i = 0; i < url.Length && url[i] != 0; i++) sums[i % 2] = unchecked(sums[i % 2] * 33) ^ url[i];
        return "ETag_" + unchecked(sums[0] + sums[1] * 1566083941).ToString(CultureInfo.InvariantCulture);
    }

    private async Task InitializeVexillumLflist()
    {
        var file = new CachedFile("Vexillum Lflist", addresses.VexillumLflist, "Data/lflist_vexillum.conf", text => BanlistReader.Read(text).Count > 0);
        if (await Update(file, () => Notices.RouteUpstream(Loc.Text("Couldn't download the Vexillum banlist.")))) BanlistManager.InitializeForVexillum();
    }

    private async Task InitializeQuillnetAppsAsync()
    {
        await Update(new CachedFile("Quillnet Apps", addresses.appsUrl, AppsFile, text => TryReadApps(text, out _)), onFailure: null);
        var path = DataFolder.Current.PathOf(AppsFile);
        if (addresses.appsUrl != "" && File.Exists(path) && TryReadApps(File.ReadAllText(path), out var own)) quillnetNews = own?.news ?? quillnetNews;
    }

    private async Task InitializeIdChangeLog()
    {
        var file = new CachedFile("Id Change Log", addresses.IdChangeLog, "Data/idChangelog.jsonp", IsChangeLog);
        if (await Update(file, () => Notices.RouteUpstream(Loc.Text("Couldn't download the card code changes.")))) ZdkIdHelper.SetDirty();
    }

    private static bool IsChangeLog(string text) => JsonWeb.TryRead<Dictionary<int, int>>(text) is not null;

    private static bool TryReadApps(string text, out QuillnetApp? own)
    {
        try
        {
            own = QuillnetApp.ReadOwn(text);
            return true;
        }
        catch (JsonException failure)
        {
            Log.Warn($"The apps document cannot be read: {failure.Message}");
            own = null;
            return false;
        }
    }

    /// <summary>True if the file was replaced. After a failure the old tag stays, so the next run tries again.</summary>
    private static async Task<bool> Update(CachedFile file, Action? onFailure)
    {
        if (file.Address == "" || await GetETagAsync(file.Address) is not { } tag) return false;
        var (known, path) = (new Option<string>(GetLocalETagKey(file.Address), Config.Nothing), DataFolder.Current.PathOf(file.Path));
        if (Config.Get(known) == tag && File.Exists(path)) return false;

        Log.Info($"Update {file.Name}.");
        var result = await Web.Send(new WebCall(file.Address) { TimeLimit = JsonWeb.Timeout, SizeLimit = MaxFileSize });
        if (result.Failure == WebFailure.Canceled) return false;
        if ((!result.Succeeded ? result.Error : !file.IsValid(result.Text) ? "The file is not valid." : TryWrite(path, result.Text)) is { } error)
        {
            Log.Warn($"{file.Name} was not updated: {error}");
            onFailure?.Invoke();
            return false;
        }
        Config.Set(known, tag);
        Config.Save();
        return true;
    }

    private static async Task<string?> GetETagAsync(string url)
    {
        var result = await Web.Send(new WebCall(url) { Method = HttpMethod.Head, TimeLimit = TagTimeout });
        if (result.Succeeded && result.Header("ETag").Trim() is { Length: > 0 } tag) return tag;
        Log.Info($"No entity tag for {url}. {result.Error}");
        return null;
    }

    /// <summary>Returns the error, or null.</summary>
    private static string? TryWrite(string path, string text)
    {
        try
        {
            SafeFile.WriteText(path, text);
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure.Message;
        }
    }

    private sealed record CachedFile(string Name, string Address, string Path, Func<string, bool> IsValid);
}
