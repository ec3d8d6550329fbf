using System.Text.Json;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3;

/// <summary>
/// Learns whether a newer version is out, and installs it where the system can. It belongs to the main thread. Without an
/// address in "Data/Services.json" there is never anything new.
/// </summary>
public sealed partial class UpdateService(string ownVersion)
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(15);

    private static readonly Dictionary<string, string> Uncached = new() { ["Cache-Control"] = "max-age=0, no-cache, no-store" };

    /// <summary>A newer version became known, or is no longer.</summary>
    public event Action? AvailabilityChanged;

    /// <summary>The newest release found; null while nothing newer is known.</summary>
    public ReleaseManifest? Latest { get; private set; }

    public bool UpdateAvailable => Latest is not null;

    public UpdateStatus Status { get; private set; }

    /// <summary>The share that has arrived, 0 to 1.</summary>
    public float DownloadProgress { get; private set; }

    public bool Busy { get; private set; }

    /// <summary>Where people read about the releases and fetch them.</summary>
    public string ReleasePage => ExternalServices.At(Releases, "/releases");

    private static string Releases => DataFolder.Current.Services.ProgramReleases;

    /// <summary>True when a newer version is known now. One that was found stays known.</summary>
    public async Task<bool> CheckForUpdateAsync()
    {
        if (Releases.Length == 0) return false;
        var published = await Read("Version.txt");
        var version = published?.Replace("\r", "").Split('\n')[0].Trim();
        if (string.IsNullOrEmpty(version) || version == ownVersion || !VersionComparer.IsNewer(version, ownVersion)) return false;
        if (await Read("latest.json") is not { } text) return false;
        try
        {
            Learn(Json.Read<ReleaseManifest>(text));
        }
        catch (JsonException problem)
        {
            Log.Warn("[UpdateService] check failed: " + problem.Message);
            return false;
        }
        return UpdateAvailable;
    }

    private static async Task<string?> Read(string file)
    {
        var call = new WebCall(ExternalServices.At(Releases, "/raw/branch/main/" + file)) { Headers = Uncached, TimeLimit = Timeout, SizeLimit = 1 << 20 };
        var answer = await Web.Send(call);
        if (answer.Succeeded) return answer.Text;
        Log.Warn($"[UpdateService] check failed: {answer.Error}");
        return null;
    }

    private void Learn(ReleaseManifest manifest)
    {
        var isNews = Latest is null;
        Latest = manifest;
        if (isNews) AvailabilityChanged?.Invoke();
    }
}
