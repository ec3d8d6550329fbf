using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Corvane3.Net;
using Corvane3.Server;

namespace Corvane3.StandIn;

/// <summary>An online platform on loopback, for tests and `lab platform`. It keeps everything in memory.</summary>
public sealed class StandInPlatform : IDisposable
{
    private readonly StubServer server;

    public StandInPlatform(Func<RoomServer> createServer)
    {
        server = new StubServer(Answer);
        Accounts = new StandInAccounts(Address);
        Arena = new StandInArena(Accounts, createServer);
    }

    public string Address => server.Address.TrimEnd('/');

    public StandInAccounts Accounts { get; }

    public StandInArena Arena { get; }

    public StandInDeckCloud Cloud { get; } = new();

    /// <summary>What the content server has, by path. Each file is sent with an entity tag.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    /// <summary>Method and path of all requests so far.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>Lets a test delay or break a request. It gets the path and the work, and returns the reply.</summary>
    public Func<string, Func<StandInReply>, Task<StandInReply>> Intercept { get; set; } = (_, work) => Task.FromResult(work());

    /// <summary>The text of the "Data/Services.json" that points a game at this platform.</summary>
    public string ServicesJson => Json.Write(new
    {
        PlatformApi = Address,
        PlatformContent = Address,
        PlatformSite = Address,
        PlatformDuels = JoinRequest.Loopback,
        PlatformRankedPort = Arena.WatchPort,
        PlatformWatch = Address.Replace("http", "ws"),
        DeckCloud = Address,
        CardCodeChanges = Address,
    });

    public void Publish(string path, string text) => Files[path] = Encoding.UTF8.GetBytes(text);

    public void Dispose()
    {
        Arena.Dispose();
        server.Dispose();
    }

    private async Task Answer(HttpListenerContext context)
    {
        var path = context.Request.Url!.AbsolutePath;
        Requests.Enqueue($"{context.Request.HttpMethod} {path}");
        if (context.Request.IsWebSocketRequest) await Arena.Feed(context);
        else if (path == "/zephyro/match") await Arena.Match(context);
        else if (Files.TryGetValue(path, out var file)) await SendFile(context, file);
        else
        {
            using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
            var body = await reader.ReadToEndAsync();
            var reply = await Intercept(path, () => Route(path, context.Request, body));
            await reply.Send(context.Response);
        }
    }

    private StandInReply Route(string path, HttpListenerRequest request, string body) => path.Split('/')[1..] switch
    {
        ["accounts", "signin"] => Accounts.SignIn(Json.Parse(body)),
        ["accounts", "authUser"] => Accounts.Authenticate(request.Headers["Authorization"]),
        ["accounts", "users", var file] => Accounts.Record(Uri.UnescapeDataString(Path.ChangeExtension(file, null))),
        ["zephyro", "arena", "user"] => Accounts.Statistics(request.QueryString["username"]),
        ["api", "corvane3", .. var rest] => Cloud.Answer(rest, request.QueryString, body, Accounts.WithToken(request.Headers["token"])),
        _ => StandInReply.NotFound,
    };

    private static async Task SendFile(HttpListenerContext context, byte[] file)
    {
        context.Response.Headers["ETag"] = $"\"{Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(file))}\"";
        context.Response.ContentLength64 = file.Length;
        if (context.Request.HttpMethod != "HEAD") await context.Response.OutputStream.WriteAsync(file);
    }
}
