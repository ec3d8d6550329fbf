using System.Security.Cryptography;
using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3;

/// <summary>Fetches the package, proves that it is the right one, and hands it to the helper that replaces the program's files.</summary>
public sealed partial class UpdateService
{
    private const string HelperExeName = "Corvane3.UpdateHelper.exe";
    private const string JobFile = "Corvane3.UpdateJob.json";
    private const string Workshop = "Updater";

    /// <summary>Where the player starts the program. What it consists of may be in a folder below.</summary>
    private static readonly string ProgramFolder = Path.GetDirectoryName(Environment.ProcessPath) ?? AppContext.BaseDirectory;

    /// <summary>True if an update can be installed: only on Windows, and only if the helper, a separate program, is beside the game.</summary>
    public bool CanInstall { get; internal init; } = OperatingSystem.IsWindows() && File.Exists(Path.Combine(ProgramFolder, HelperExeName));

    internal string InstallFolder { get; init; } = ProgramFolder;

    /// <summary>Starts a program with one argument in a folder.</summary>
    internal Action<string, string, string> Launch { get; init; } = ShellLauncher.Start;

    /// <summary>True when the release was handed over; the program then has to end, since its files are replaced.</summary>
    /// <param name="mayEnd">Waits until it may: a download takes minutes, in which the player does other things.</param>
    public async Task<bool> DownloadAndApplyAsync(Func<Task>? mayEnd = null)
    {
        if (Busy || !CanInstall) return false;
        Busy = true;
        (DownloadProgress, Status) = (0, UpdateStatus.Checking);
        try
        {
            if (UpdateAvailable || await CheckForUpdateAsync()) await Apply(Latest!, mayEnd);
            else Status = UpdateStatus.Idle;
            return Status == UpdateStatus.HandingOff;
        }
        catch (Exception failure)
        {
            Log.Error("[UpdateService] update failed", failure);
            Status = UpdateStatus.Failed;
            return false;
        }
        finally
        {
            Busy = false;
        }
    }

    /// <summary>Whether the file has this SHA-256 digest. False without a digest, since the file could be anything.</summary>
    internal static Task<bool> HashMatchesAsync(string path, string? expected) => Task.Run(() =>
    {
        if (string.IsNullOrEmpty(expected)) return false;
        using var file = File.OpenRead(path);
        return Convert.ToHexString(SHA256.HashData(file)).Equals(expected, StringComparison.OrdinalIgnoreCase);
    });

    private async Task Apply(ReleaseManifest release, Func<Task>? mayEnd)
    {
        var isPatch = release.patch is { } patch && patch.baseVersion == ownVersion;
        var package = (isPatch ? release.patch : release.full) ?? throw new InvalidDataException("the release has no package");
        if (!SafeName.IsSafe(package.name ?? "") || !SafeName.IsSafe(release.version ?? "")) throw new InvalidDataException("the release has no plain names");

        var folder = Path.GetFullPath(DataFolder.Current.PathOf(Workshop));
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, package.name!);
        await Fetch(ExternalServices.At(Releases, $"/releases/download/v{release.version}/{Uri.EscapeDataString(package.name!)}"), file);

        Status = UpdateStatus.Verifying;
        if (!await HashMatchesAsync(file, package.sha256)) throw new InvalidDataException("downloaded package failed sha256 verification");

        if (mayEnd is not null) await mayEnd();
        Status = UpdateStatus.HandingOff;
        HandOff(folder, new UpdateJob(
            file, InstallFolder, Path.GetFileName(Environment.ProcessPath ?? ""), Environment.ProcessId, release.version!,
            isPatch ? "patch" : "full", Path.Combine(folder, "apply-update.log"), isPatch ? InsideOf(InstallFolder, release.deletions ?? []) : []));
    }

    private async Task Fetch(string address, string file)
    {
        Status = UpdateStatus.Downloading;
        Log.Info("[UpdateService] downloading " + address);
        using var silence = new CancellationTokenSource(Timeout);
        var answer = await Web.Send(new WebCall(address)
        {
            File = file,
            Progress = come =>
            {
                silence.CancelAfter(Timeout);
                DownloadProgress = (float)come.Share;
            },
        }, silence.Token);
        if (!answer.Succeeded) throw new IOException(answer.Error);
    }

    /// <summary>A release may only delete files of the program.</summary>
    private static List<string> InsideOf(string folder, List<string> names) =>
        names.TrueForAll(name => Unpacker.PathIn(folder, name) is not null)
            ? names
            : throw new InvalidDataException("the release wants to delete files outside of the program");

    private void HandOff(string folder, UpdateJob job)
    {
        var helper = Path.Combine(InstallFolder, HelperExeName);
        if (!File.Exists(helper)) throw new FileNotFoundException($"{HelperExeName} missing next to the game exe");
        var copy = Path.Combine(folder, HelperExeName);
        File.Copy(helper, copy, overwrite: true);
        var jobFile = Path.Combine(folder, JobFile);
        Json.SaveToFile(jobFile, job);
        Log.Info("[UpdateService] handing off to update helper, quitting");
        Launch(copy, jobFile, folder);
    }
}
