using System.Globalization;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The prerelease update and the download of a card pack from a link. One of each runs at a time.</summary>
/// <param name="changeData">Runs a change to the expansion folder while the archives are closed, and reloads the data.</param>
public sealed class PackDownloads(Func<Action, Task> changeData)
{
    /// <summary>One of the two status texts has changed.</summary>
    public event Action? StatusChanged;

    /// <summary>Empty while no update runs.</summary>
    public string PrereleaseStatus { get; private set => SetStatus(ref field, value); } = "";

    /// <summary>Empty while no download runs.</summary>
    public string PackStatus { get; private set => SetStatus(ref field, value); } = "";

    public async Task UpdatePrereleaseAsync(string address)
    {
        if (PrereleaseStatus.Length > 0) return;
        using var transfer = PackTransfer.For(address);
        if (transfer is null)
        {
            Notify.Warn(address.Length == 0 ? Loc.Text("No source of early cards is set in Data/Settings.json.") : Loc.Text("That isn't a valid address."));
            return;
        }
        try
        {
            PrereleaseStatus = Loc.Text("Checking for updates");
            transfer.Progress = share => PrereleaseStatus = Percent(share);
            await Update(transfer);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Fail(Loc.Text("Couldn't update the early cards."), failure.Message);
        }
        finally
        {
            PrereleaseStatus = "";
        }
    }

    /// <summary>Warns and returns true while a pack is being downloaded.</summary>
    public bool RefuseIfDownloading()
    {
        if (PackStatus.Length > 0) Notify.Warn(Loc.Text("A download is already running. Try again later."));
        return PackStatus.Length > 0;
    }

    public async Task DownloadAsync(string link, bool acceptAnyCertificate = false)
    {
        if (RefuseIfDownloading()) return;
        using var transfer = PackTransfer.For(link.Trim());
        if (transfer is null)
        {
            Notify.Problem(Loc.Text("That isn't a valid address."));
            return;
        }
        try
        {
            transfer.Progress = share => PackStatus = Percent(share);
            var result = await transfer.FetchWholeAsync(acceptAnyCertificate: acceptAnyCertificate);
            if (result.Succeeded) await Install(transfer, Loc.Text("Download complete."));
            else if (result.CertificateRefused && !acceptAnyCertificate) AskToTrust(link);
            else Notify.Warn(Describe(result));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Notify.Warn(Loc.Text("The data couldn't be read: ") + failure.Message);
        }
        finally
        {
            PackStatus = "";
        }
    }

    private async Task Update(PackTransfer transfer)
    {
        if (!File.Exists(transfer.Target) || Language.GetConfig() != Language.GetPrereleaseConfig()) StoreTag("0");
        var head = await transfer.HeadAsync();
        if (!head.Succeeded || !long.TryParse(head.Header("Content-Length"), CultureInfo.InvariantCulture, out var size) || size <= 0)
        {
            Fail(Loc.Text("Couldn't check for updates."),
                head.Succeeded ? "Invalid or missing Content-Length, cannot proceed." : "HEAD request failed: " + head.Error);
            return;
        }
        var tag = head.Header("ETag");
        if (tag.Length > 0 && tag == Config.Get(ClientOptions.Prerelease) && File.Exists(transfer.Target))
        {
            Notify.Done(Loc.Text("The early cards are up to date."));
            return;
        }
        var result = await Fetch(transfer, size);
        if (!result.Succeeded)
        {
            Fail(Loc.Text("Couldn't update the early cards."), "Download failed: " + result.Error);
            return;
        }
        await Install(transfer, Loc.Text("Early cards updated."));
        if (tag.Length > 0) StoreTag(tag);
    }

    private static async Task<WebResult> Fetch(PackTransfer transfer, long size)
    {
        if (await transfer.SupportsRangesAsync()) return await transfer.FetchRangesAsync(size);
        Log.Warn("Server does not support Range requests, falling back to full download.");
        return await transfer.FetchWholeAsync(size);
    }

    private async Task Install(PackTransfer transfer, string notice)
    {
        await changeData(transfer.Install);
        if (await ExpansionMistakes.FindInAsync([Path.GetFileName(transfer.Target)]) is [var mistake, ..]) Notify.Warn(mistake);
        Notify.Done(notice);
    }

    private void AskToTrust(string link) => Program.instance.ui_.Confirm(
        Loc.Text("Untrusted Certificate"), Loc.Text("The server can't prove who it is, so someone else could swap the file. Download it anyway?"),
        Loc.Text("OK"), Loc.Text("Cancel"), warning: true, onYes: () => DownloadAsync(link, acceptAnyCertificate: true).Forget());

    private static string Describe(WebResult result) => result.Failure switch
    {
        WebFailure.Connection or WebFailure.Canceled => Loc.Text("No connection: ") + result.Error,
        WebFailure.Status => Loc.Text("The server reported an error: ") + result.Status,
        WebFailure.Data => Loc.Text("The data couldn't be read: ") + result.Error,
        _ => Loc.Text("Unknown error: ") + result.Error,
    };

    private static void Fail(string notice, string reason)
    {
        Log.Error(reason);
        Notify.Warn(notice);
    }

    private static void StoreTag(string tag)
    {
        Config.Set(ClientOptions.Prerelease, tag);
        Config.Save();
    }

    private static string Percent(double share) => (share * 100).ToString("0.##", CultureInfo.InvariantCulture) + "%";

    private void SetStatus(ref string status, string text)
    {
        status = text;
        StatusChanged?.Invoke();
    }
}
