using System.Globalization;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3.UI;

/// <summary>The prerelease update and the download of a card pack from a link. One of each runs at a time.</summary>
/// <param name="changeData">Runs a change to the expansion folder while the archives are closed, and reloads the data.</param>
public sealed class PackDownloads(Func<Action, Task> changeData)
{
    private const string TagKey = "Prerelease";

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
            Notify.Warn(address.Length == 0 ? InterString.Get("尚未在Data/Settings.json中设置先行卡的来源。") : InterString.Get("无效的下载地址。"));
            return;
        }
        try
        {
            PrereleaseStatus = InterString.Get("检查更新中");
            transfer.Progress = share => PrereleaseStatus = Percent(share);
            await Update(transfer);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Fail(InterString.Get("先行卡更新失败。"), failure.Message);
        }
        finally
        {
            PrereleaseStatus = "";
        }
    }

    /// <summary>Warns and returns true while a pack is being downloaded.</summary>
    public bool RefuseIfDownloading()
    {
        if (PackStatus.Length > 0) Notify.Warn(InterString.Get("正在下载中，请稍后再试。"));
        return PackStatus.Length > 0;
    }

    public async Task DownloadAsync(string link, bool acceptAnyCertificate = false)
    {
        if (RefuseIfDownloading()) return;
        using var transfer = PackTransfer.For(link.Trim());
        if (transfer is null)
        {
            Notify.Problem(InterString.Get("无效的下载地址。"));
            return;
        }
        try
        {
            transfer.Progress = share => PackStatus = Percent(share);
            var result = await transfer.FetchWholeAsync(acceptAnyCertificate: acceptAnyCertificate);
            if (result.Succeeded) await Install(transfer, InterString.Get("下载成功。"));
            else if (result.CertificateRefused && !acceptAnyCertificate) AskToTrust(link);
            else Notify.Warn(Describe(result));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Notify.Warn(InterString.Get("数据处理错误：") + failure.Message);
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
            Fail(InterString.Get("检查更新失败！"), head.Succeeded ? "Invalid or missing Content-Length, cannot proceed." : "HEAD request failed: " + head.Error);
            return;
        }
        var tag = head.Header("ETag");
        if (tag.Length > 0 && tag == Config.Get(TagKey) && File.Exists(transfer.Target))
        {
            Notify.Done(InterString.Get("先行卡已是最新版。"));
            return;
        }
        var result = await Fetch(transfer, size);
        if (!result.Succeeded)
        {
            Fail(InterString.Get("先行卡更新失败。"), "Download failed: " + result.Error);
            return;
        }
        await Install(transfer, InterString.Get("先行卡更新成功。"));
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
        Notify.Done(notice);
    }

    private void AskToTrust(string link) => Program.instance.ui_.Confirm(
        InterString.Get("证书不受信任"), InterString.Get("无法确认该服务器的身份，文件可能被他人替换。仍要下载吗？"),
        InterString.Get("确认"), InterString.Get("取消"), warning: true, onYes: () => DownloadAsync(link, acceptAnyCertificate: true).Forget());

    private static string Describe(WebResult result) => result.Failure switch
    {
        WebFailure.Connection or WebFailure.Canceled => InterString.Get("网络连接失败：") + result.Error,
        WebFailure.Status => InterString.Get("服务器返回错误：") + result.Status,
        WebFailure.Data => InterString.Get("数据处理错误：") + result.Error,
        _ => InterString.Get("未知错误：") + result.Error,
    };

    private static void Fail(string notice, string reason)
    {
        Log.Error(reason);
        Notify.Warn(notice);
    }

    private static void StoreTag(string tag)
    {
        Config.Set(TagKey, tag);
        Config.Save();
    }

    private static string Percent(double share) => (share * 100).ToString("0.##", CultureInfo.InvariantCulture) + "%";

    private void SetStatus(ref string status, string text)
    {
        status = text;
        StatusChanged?.Invoke();
    }
}
