using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Corvane3.Net;

/// <summary>What to ask a web server, and what may be spent on the answer. <see cref="Web.Send"/> does it.</summary>
public sealed class WebCall(string address)
{
    /// <summary>In bytes. No pack is larger, and no release. A server that never ends its answer would fill the disk.</summary>
    public const long LargestFile = 16L << 30;

    public string Address { get; } = address;

    public HttpMethod Method { get; init; } = HttpMethod.Get;

    public Dictionary<string, string> Headers { get; init; } = [];

    /// <summary>JSON to send along; an empty text sends an empty body.</summary>
    public string? Body { get; init; }

    /// <summary>The time limit of the whole exchange. Without one, the request waits as long as it takes.</summary>
    public TimeSpan? TimeLimit { get; init; }

    /// <summary>An answer of more bytes is refused.</summary>
    public long? SizeLimit
    {
        get => field ?? (File is null ? null : LargestFile);
        init;
    }

    /// <summary>The system's path of the file that takes the answer's body, in place of memory. The file is replaced only by a whole answer.</summary>
    public string? File { get; init; }

    /// <summary>
    /// Writes into the existing file from this place on, and asks the server for the rest from there, unless the headers name a range.
    /// </summary>
    public long? FileOffset { get; init; }

    /// <summary>Called on the main thread, at most once a frame.</summary>
    public Action<WebProgress>? Progress { get; init; }

    /// <summary>Decides on the server's certificate for this request alone.</summary>
    public Func<X509Certificate?, SslPolicyErrors, bool>? AcceptCertificate { get; init; }

    /// <summary>
    /// Whether the server may be a stranger's. It then cannot have the game speak to a device in the player's network: certificates that it leaves out are not
    /// fetched from where its own one says, and no session is resumed, whose ticket is a text of the server's that goes to wherever its name leads next.
    /// </summary>
    public bool AsksStranger { get; init; }

    /// <summary>What may carry a password or a token goes to nobody else: an answer that names another address then is a failure.</summary>
    internal bool FollowsRedirects => Body is not { Length: > 0 } && !Headers.Keys.Any(name => name is "Authorization" or "token");

    /// <summary>Leaves out all that may hold a secret: headers, body and query.</summary>
    public override string ToString() => $"{Method} {Address.Split('?')[0]}";
}
