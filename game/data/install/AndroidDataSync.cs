using System.IO.Compression;
using Corvane3;
using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Net;

namespace Kestrel.Services;

/// <summary>
/// Brings the data folder up to the program's version, once for each version: the whole data when they are missing, then
/// what has changed. Without an address in "Data/Services.json" nothing happens.
/// </summary>
public static class AndroidDataSync
{
    /// <summary>Stands in place of a version from the first file of a seed to its last.</summary>
    private const string HalfSeed = "unfinished";
    private const string SeedPath = "/releases/download/v1.0.0/Kestrel-android-data-full.zip";
    private const string Download = "TempFolder/android-sync.zip";
    private const int NotFound = 404;
    private static readonly string[] CoreDataPaths = ["Data/locales", "Data/cards.json"];

    /// <summary>A server that has sent nothing for so long is given up.</summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(20);

    private static DataFolder Folder => DataFolder.Current;

    public static bool IsDue(string version) => Folder.Services.DataReleases.Length > 0 && Config.Get(GameOptions.DataVersion) != version;

    /// <summary>
    /// Fetches the game's data if it is due. The status gets a caption and a share from 0 to 1. A failure is logged and tried again at the next start.
    /// </summary>
    public static async Task SyncRoutine(string version, Action<string, float> status)
    {
        if (!IsDue(version)) return;
        if (!HasGameData() || Config.Get(GameOptions.DataVersion) == HalfSeed)
        {
            Remember(HalfSeed);
            if (await FetchAndExtract(SeedPath, "game data", status) != Outcome.Applied || !HasGameData())
            {
                Log.Warn("[AndroidDataSync] fresh install and the full seed could not be fetched; retrying next boot.");
                return;
            }
            Remember("");
        }
        var delta = $"/releases/download/v{version}/Kestrel-android-data-{version}.zip";
        if (await FetchAndExtract(delta, "data update", status) == Outcome.Failed) return;
        Remember(version);
        Log.Info($"[AndroidDataSync] data marked current for {version}.");
    }

    private static void Remember(string version)
    {
        Config.Set(GameOptions.DataVersion, version);
        Config.Save();
    }

    internal static bool HasGameData() => CoreDataPaths.All(path => Path.Exists(Folder.PathOf(path)));

    private static async Task<Outcome> FetchAndExtract(string path, string label, Action<string, float> status)
    {
        var address = ExternalServices.At(Folder.Services.DataReleases, path);
        var file = Folder.PathOf(Download);
        status("Downloading " + label, 0);
        var answer = await Fetch(address, file, share => status("Downloading " + label, share));
        if (!answer.Succeeded)
        {
            Log.Warn($"[AndroidDataSync] {label} not fetched ({answer.Error}) from {address}.");
            return answer.Status == NotFound ? Outcome.NoSuchRelease : Outcome.Failed;
        }
        try
        {
            var entries = await Extract(file, share => status("Applying " + label, share));
            Log.Info($"[AndroidDataSync] {label} applied from {address} ({entries} entries).");
            return Outcome.Applied;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warn($"[AndroidDataSync] extract failed for {label}: {failure.Message}");
            return Outcome.Failed;
        }
        finally
        {
            File.Delete(file);
        }
    }

    private enum Outcome { Applied, NoSuchRelease, Failed }

    private static async Task<WebResult> Fetch(string address, string file, Action<float> progress)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var silence = new CancellationTokenSource(Timeout);
        return await Web.Send(new WebCall(address)
        {
            File = file,
            Progress = come =>
            {
                silence.CancelAfter(Timeout);
                progress((float)come.Share);
            },
        }, silence.Token);
    }

    /// <summary>
    /// The player says which servers the game talks to. One that brings data must not lead it to others, which would get his password. Windows passes over dots
    /// and blanks at the end of a name.
    /// </summary>
    private static bool NamesServers(string path) =>
        Path.GetFileName(path).TrimEnd('.', ' ').Equals(ExternalServices.FileName, StringComparison.OrdinalIgnoreCase);

    private static async Task<int> Extract(string file, Action<float> progress)
    {
        var (done, total) = (0, 1);
        var work = Task.Run(() =>
        {
            ArchiveFile.Open(file).Dispose(); // refuses what is dangerous to unpack
            var fetched = new List<string>();
            Unpacker.Unpack(file, Folder.Root, (now, all) => (done, total) = (now, all), IsWanted, Frame.Ending);
            InstalledFiles.Renew(Folder, fetched);

            bool IsWanted(string path, ZipArchiveEntry entry)
            {
                if (NamesServers(path)) return false;
                fetched.Add(path);
                return true;
            }
        });
        while (!work.IsCompleted)
        {
            progress((float)Volatile.Read(ref done) / total);
            await Frame.Next();
        }
        await work;
        return done;
    }
}
