using Corvane3.Data;
using Microsoft.Win32.SafeHandles;

namespace Corvane3.Net;

/// <summary>Downloads one card pack into a temporary file. The installed pack is untouched until <see cref="Install"/>. Use it on the main thread.</summary>
public sealed class PackTransfer : IDisposable
{
    private const int MaxConcurrent = 5;

    private static readonly string[] Extensions = [".zip", ".zpk"];
    private static readonly TimeSpan StallTimeout = TimeSpan.FromSeconds(60);

    private readonly CancellationTokenSource cancel = new();
    private readonly string temporary;

    private PackTransfer(string address, string name)
    {
        Address = address;
        Target = DataFolder.Current.PathOf($"Expansions/{name}");
        temporary = $"{Target}.{Guid.NewGuid():N}.part";
    }

    public string Address { get; }

    /// <summary>The path that the pack is installed under.</summary>
    public string Target { get; }

    public int ChunkSize { get; set; } = 10 << 20;

    /// <summary>Receives the finished share, from 0 to 1.</summary>
    public Action<double>? Progress { get; set; }

    /// <summary>Null unless the link is a web address whose last path segment is a safe name of a ".zip" or ".zpk" file.</summary>
    public static PackTransfer? For(string link)
    {
        if (!NetUtil.IsValidDownloadUrl(link, Extensions)) return null;
        var address = NetUtil.WithScheme(link);
        var name = Uri.UnescapeDataString(new Uri(address).Segments[^1]);
        return SafeName.IsSafe(name) && Extensions.Contains(Path.GetExtension(name).ToLowerInvariant()) ? new PackTransfer(address, name) : null;
    }

    /// <summary>Whether the file opens as an archive and has something in it that the game uses.</summary>
    public static bool IsPack(string path)
    {
        try
        {
            using var archive = ArchiveFile.Open(path);
            return archive.Entries.Any(entry => DataPath.EndsWithAny(entry.Name, [".cdb", ".conf", ".ini", ".lua"]) || IsNumbered(entry.Name));
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>Pictures and videos are named by their cards.</summary>
    private static bool IsNumbered(string name) => Path.GetFileNameWithoutExtension(name) is { Length: > 0 } number && number.All(char.IsAsciiDigit);

    public Task<WebResult> HeadAsync() => Web.Send(new WebCall(Address) { Method = HttpMethod.Head, TimeLimit = StallTimeout });

    public async Task<bool> SupportsRangesAsync() =>
        await Web.Send(new WebCall(Address) { Headers = { ["Range"] = "bytes=0-0" }, SizeLimit = 1, TimeLimit = StallTimeout }) is { Succeeded: true,
            Status: 206 };

    public async Task<WebResult> FetchWholeAsync(long? size = null, bool acceptAnyCertificate = false)
    {
        Report(0);
        var result = await Web.Send(new WebCall(Address)
        {
            File = temporary,
            Progress = progress => Report(progress.Share),
            AcceptCertificate = acceptAnyCertificate ? NetUtil.AcceptAllCertificateHandler : null,
        }, cancel.Token);
        return result.Succeeded ? Verify(size) : result;
    }

    /// <summary>Fetches several ranges at a time. The first one that fails cancels the others.</summary>
    public async Task<WebResult> FetchRangesAsync(long size)
    {
        if (size > WebCall.LargestFile) return Unusable($"The server announces {size} bytes.");
        Report(0);
        WebResult? failure = null;
        long next = 0, received = 0;
        Directory.CreateDirectory(Path.GetDirectoryName(temporary)!);
        using (var file = File.OpenHandle(temporary, FileMode.Create, FileAccess.Write))
            await Task.WhenAll(Enumerable.Range(0, MaxConcurrent).Select(_ => FetchChunks(file)));
        return failure ?? Verify(size);

        async Task FetchChunks(SafeFileHandle file)
        {
            while (failure is null && next < size)
            {
                var (start, length) = (next, Math.Min(ChunkSize, size - next));
                next += length;
                if (await FetchChunk(file, start, length, count => Report((double)(received += count) / size)) is not { } problem) continue;
                failure ??= problem;
                await cancel.CancelAsync();
            }
        }
    }

    /// <summary>Replaces the installed pack in one step. Close the archives first: some systems lock open files.</summary>
    public void Install() => SafeFile.MoveOver(temporary, Target);

    public void Dispose()
    {
        cancel.Dispose();
        if (File.Exists(temporary)) SafeFile.OnceFree(() => File.Delete(temporary));
    }

    /// <summary>Returns the failure, or null once the chunk is written.</summary>
    private async Task<WebResult?> FetchChunk(SafeFileHandle file, long start, long length, Action<long> onMoreBytes)
    {
        long counted = 0;
        var result = await Web.Send(new WebCall(Address)
        {
            Headers = { ["Range"] = $"bytes={start}-{start + length - 1}" },
            SizeLimit = length,
            Progress = progress => Count(progress.Received),
        }, cancel.Token);
        if (!result.Succeeded) return result;
        if (result.Status != 206 || result.Bytes.Length != length) return Unusable($"The server did not send the range from byte {start}.");
        await RandomAccess.WriteAsync(file, result.Bytes, start);
        Count(length);
        return null;

        void Count(long total)
        {
            onMoreBytes(total - counted);
            counted = total;
        }
    }

    private void Report(double share)
    {
        cancel.CancelAfter(StallTimeout);
        Progress?.Invoke(share);
    }

    private WebResult Verify(long? size)
    {
        if (size is not null && new FileInfo(temporary).Length != size) return Unusable("Downloaded file size mismatch.");
        return IsPack(temporary) ? new WebResult() : Unusable(Loc.Text("That file is not a card pack."));
    }

    private static WebResult Unusable(string error) => new() { Failure = WebFailure.Data, Error = error };
}
