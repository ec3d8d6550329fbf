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

    public async Task<WebAnswer> Run(CancellationToken token)
    {
        using var message = MakeMessage();
        using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, token);
        var headers = response.Headers.Concat(response.Content.Headers)
            .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
        var status = (int)response.StatusCode;
        var hasFailed = status >= 400;
        return new WebAnswer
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
            throw new WebProblem(WebFailure.Connection, "This is no web address.");
        var message = new HttpRequestMessage(request.Method, address);
        if (request.Body != null) message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(request.Body));
        if (request.Body is { Length: > 0 }) message.Content!.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        if (request.FileOffset > 0) message.Headers.Range = new RangeHeaderValue(request.FileOffset, null);
        foreach (var (name, value) in request.Headers) SetHeader(message, name, value);
        return message;
    }

    private static void SetHeader(HttpRequestMessage message, string name, string value)
    {
        HttpHeaders? headers = name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase) ? message.Content?.Headers : message.Headers;
        headers?.Remove(name);
        headers?.TryAddWithoutValidation(name, value);
    }

    private async Task<byte[]> ReadBody(HttpResponseMessage response, CancellationToken token)
    {
        if (request.File != null)
        {
            await SaveBody(response, token);
            return [];
        }
        var body = new MemoryStream();
        await Copy(response, body, token);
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

    private async Task SaveBody(HttpResponseMessage response, CancellationToken token)
    {
        var isNew = request.FileOffset == null;
        if (request.FileOffset > 0 && response.StatusCode != HttpStatusCode.PartialContent)
            throw new WebProblem(WebFailure.Data, "The server cannot send a part of the file.");
        try
        {
            await using var file = OpenFile(isNew);
            await Copy(response, file, token);
        }
        catch when (isNew)
        {
            File.Delete(request.File!);
            throw;
        }
    }

    private FileStream OpenFile(bool isNew)
    {
        try
        {
            var file = new FileStream(request.File!, isNew ? FileMode.Create : FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite);
            file.Position = request.FileOffset ?? 0;
            return file;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw new WebProblem(WebFailure.Data, problem.Message);
        }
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
            await Write(target, buffer.AsMemory(0, count), token);
            progress?.Report(new WebProgress(received, total));
        }
    }

    private static async Task Write(Stream target, ReadOnlyMemory<byte> bytes, CancellationToken token)
    {
        try { await target.WriteAsync(bytes, token); }
        catch (IOException problem) { throw new WebProblem(WebFailure.Data, problem.Message); }
    }

    private void ThrowIfTooLarge(long size)
    {
        if (size > request.SizeLimit) throw new WebProblem(WebFailure.Data, $"The answer is longer than {request.SizeLimit} bytes.");
    }
}
