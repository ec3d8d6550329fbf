using System.Text;
using System.Text.Json;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>Requests to services that speak JSON.</summary>
internal static class JsonWeb
{
    public const long MaxReplySize = 32 << 20;

    /// <summary>A reply of empty objects would take a hundred times its size in memory. The longest list asked for has ten thousand decks.</summary>
    private const int MaxObjects = 100_000;

    public static readonly TimeSpan Timeout = TimeSpan.FromSeconds(15);

    /// <summary>A POST if there is a body, else a GET.</summary>
    public static WebCall Call(string address, Dictionary<string, string>? headers = null, string? body = null, bool hasTimeout = true)
    {
        headers ??= [];
        if (body is not null) headers["Content-Type"] = "application/json";
        return new WebCall(address)
        {
            Method = body is null ? HttpMethod.Get : HttpMethod.Post,
            Headers = headers,
            Body = body,
            TimeLimit = hasTimeout ? Timeout : null,
            SizeLimit = MaxReplySize,
        };
    }

    /// <summary>A reply that has arrived, but is read after the cancellation, counts as canceled too.</summary>
    public static async Task<WebResult> Send(WebCall call, CancellationToken token)
    {
        var result = await Web.Send(call, token);
        return token.IsCancellationRequested ? new WebResult { Failure = WebFailure.Canceled } : result;
    }

    public static async Task<JsonReply<T>> Send<T>(WebCall call, CancellationToken token) where T : class
    {
        var result = await Send(call, token);
        if (!result.Succeeded) return new JsonReply<T>(result, null, result.Error);
        var value = TryRead<T>(result.Text);
        return new JsonReply<T>(result, value, value is null ? Loc.Text("The server's reply can't be read.") : "");
    }

    public static T? TryRead<T>(string text) where T : class
    {
        try { return Read<T>(text); }
        catch (JsonException) { return null; }
    }

    /// <summary>Reads a list to which many users contribute. What is no such record is left out, so that nobody can hide the others'.</summary>
    public static List<T> ReadEach<T>(IEnumerable<JsonElement> list)
    {
        var (records, problem) = (new List<T>(), "");
        foreach (var element in list.Where(each => each.ValueKind == JsonValueKind.Object))
        {
            try { records.Add(element.Deserialize<T>(Json.Options)!); }
            catch (JsonException failure) { problem = failure.Message; }
        }
        if (problem != "") Log.Warn($"What cannot be read was left out of a list: {problem}");
        return records;
    }

    /// <summary>Reads what a service has sent. Throws a <see cref="JsonException"/> when it is no such record, or holds too many.</summary>
    public static T Read<T>(string text) =>
        text.AsSpan().Count('{') <= MaxObjects || !HasTooManyObjects(text) ? Json.Read<T>(text) : throw new JsonException("There are too many objects.");

    /// <summary>Passes over the braces in names and other texts, of which users can write any number.</summary>
    private static bool HasTooManyObjects(string text)
    {
        var options = new JsonReaderOptions { AllowTrailingCommas = Json.Options.AllowTrailingCommas, CommentHandling = Json.Options.ReadCommentHandling };
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), options);
        var count = 0;
        while (count <= MaxObjects && reader.Read())
            if (reader.TokenType == JsonTokenType.StartObject) count++;
        return count > MaxObjects;
    }
}
