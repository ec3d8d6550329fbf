using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Corvane3.Net;

/// <summary>One request and its answer, on a thread of the pool.</summary>
internal sealed class WebExchange(WebCall request, ProgressReport? progress, HttpClient client)
{
    private const int BufferSize = 81920;

    /// <summary>An error's text is kept up to this length.</summary>
    private const long ErrorBodyLimit = 1 << 20;

    public async Task<WebResult> Run(CancellationToken token)
    {
        using var message = MakeMessage();
        using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, token);
        var headers = response.Headers.Concat(response.Content.Headers)
            .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
        var status = (int)response.StatusCode;
        var hasFailed = status >= 300; // a redirection only if it was not followed
        return new WebResult
        {
            Status = status,
            Headers = headers,
            Bytes = hasFailed ? await ReadErrorBody(response, token) : await ReadBody(response, token),
            Failure = hasFailed ? WebFailure.Status : WebFailure.None,
            Error = hasFailed ? $"{status} {response.ReasonPhrase}".TrimEnd() : "",
        };
    }

    private HttpRequestMessage MakeMessage()
    {
        if (!Uri.TryCreate(request.Address, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            throw new WebExchangeException(WebFailure.Connection, "This is no web address.");
        if (!Reach.Allows(address.Host)) throw new WebExchangeException(WebFailure.Connection, "The host is out of reach.");
        var message = new HttpRequestMessage(request.Method, address);
        if (request.Body != null) message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(request.Body));
        foreach (var (name, value) in request.Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        if (request.Body is { Length: > 0 }) message.Content!.Headers.ContentType ??= new MediaTypeHeaderValue("application/json");
        if (request.FileOffset > 0) message.Headers.Range ??= new RangeHeaderValue(request.FileOffset, null);
        return message;
    }

    private async Task<byte[]> ReadBody(HttpResponseMessage response, CancellationToken token)
    {
        var body = new MemoryStream();
        if (request.File == null) await Copy(response, body, token);
        else if (request.FileOffset is { } offset) await WriteInto(request.File, offset, response, token);
        else await Replace(request.File, response, token);
        return body.ToArray();
    }

    private async Task<byte[]> ReadErrorBody(HttpResponseMessage response, CancellationToken token)
    {
        await using var source = await response.Content.ReadAsStreamAsync(token);
        var body = new MemoryStream();
        var buffer = new byte[BufferSize];
        int count;
        while (body.Length < ErrorBodyLimit && (count = await source.ReadAsync(buffer, token)) > 0) body.Write(buffer, 0, count);
        return body.ToArray();
    }

    private async Task WriteInto(string path, long offset, HttpResponseMessage response, CancellationToken token)
    {
        if (offset > 0 && response.StatusCode != HttpStatusCode.PartialContent)
            throw new WebExchangeException(WebFailure.Data, "The server cannot send a part of the file.");
        await using var file = Store(() => OpenFile(path, FileMode.OpenOrCreate));
        file.Position = offset;
        await Copy(response, file, token);
    }

    private async Task Replace(string path, HttpResponseMessage response, CancellationToken token)
    {
        var beside = SafeFile.NameBeside(path);
        var file = Store(() => OpenFile(beside, FileMode.Create));
        try
        {
            await using (file) await Copy(response, file, token);
            Store(() => SafeFile.MoveOver(beside, path));
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    private static FileStream OpenFile(string path, FileMode mode)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return new FileStream(path, mode, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
    }

    private static void Store(Action work) => Store(() =>
    {
        work();
        return true;
    });

    /// <summary>Tells trouble with our own disk from trouble with the server.</summary>
    private static T Store<T>(Func<T> work)
    {
        try { return work(); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { throw new WebExchangeException(WebFailure.Data,
            problem.Message); }
    }

    private async Task Copy(HttpResponseMessage response, Stream target, CancellationToken token)
    {
        var total = response.Content.Headers.ContentLength;
        ThrowIfTooLarge(total ?? 0);
        await using var source = await response.Content.ReadAsStreamAsync(token);
        var buffer = new byte[BufferSize];
        long received = 0;
        int count;
        while ((count = await source.ReadAsync(buffer, token)) > 0)
        {
            received += count;
            ThrowIfTooLarge(received);
            Store(() => target.Write(buffer, 0, count));
            progress?.Report(new WebProgress(received, total));
        }
    }

    private void ThrowIfTooLarge(long size)
    {
        if (size > request.SizeLimit) throw new WebExchangeException(WebFailure.Data, $"The answer is longer than {request.SizeLimit} bytes.");
    }
}
