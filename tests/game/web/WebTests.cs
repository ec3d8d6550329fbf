using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.StandIn;

namespace Corvane3.Tests.Game;

public sealed class WebTests : IDisposable
{
    private const string Numbers = "0123456789";
    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly TaskCompletionSource progressSeen = new();
    private readonly StubServer server;
    private int restarts;

    public WebTests() => server = new StubServer(Answer);

    public void Dispose()
    {
        loop.Dispose();
        server.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void An_answer_comes_back_to_the_main_thread()
    {
        async Task<(WebResult, bool)> Ask() => (await Web.Get(server.Address + "numbers"), loop.IsMainThread);
        var (answer, onMainThread) = loop.Await(Ask());
        Assert.Equal((200, Numbers, "\"tag\"", true), (answer.Status, answer.Text, answer.Header("etag"), onMainThread));
    }

    [Theory]
    [InlineData("{\"name\":\"卡\"}", "POST application/json {\"name\":\"卡\"} mine")]
    [InlineData("", "POST   mine")]
    public void Headers_and_body_reach_the_server(string body, string expected)
    {
        var request = new WebCall(server.Address + "echo") { Method = HttpMethod.Post, Body = body, Headers = { ["X-Test"] = "mine" } };
        Assert.Equal(expected, Send(request).Text);
    }

    [Fact]
    public void An_error_keeps_its_status_and_text()
    {
        var answer = Send(new WebCall(server.Address + "nowhere"));
        Assert.Equal((WebFailure.Status, 404, "no such page"), (answer.Failure, answer.Status, answer.Text));
    }

    [Fact]
    public void Nobody_there_is_a_failed_connection()
    {
        foreach (var address in new[]
            { $"http://127.0.0.1:{FreePort.Find()}/", "no address", "file:///etc/hosts", "", "http://\u2488com/", server.Address + "astray" })
            Assert.Equal(WebFailure.Connection, Send(new WebCall(address)).Failure);
    }

    [Fact]
    public void A_server_that_stays_silent_is_given_up()
    {
        Web.ExtraTime = TimeSpan.Zero;
        var answer = Send(new WebCall(server.Address + "silent") { TimeLimit = TimeSpan.FromMilliseconds(50) });
        Assert.Equal(WebFailure.Connection, answer.Failure);
    }

    [Fact]
    public void A_line_that_is_gone_is_noticed_while_an_answer_is_waited_for()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux tells which connections are probed.");
        Assert.Equal("02", Send(new WebCall(server.Address + "timer")).Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_caller_or_the_programs_end_cancels(bool byCaller)
    {
        using var caller = new CancellationTokenSource();
        var asked = Web.Get(server.Address + "silent", caller.Token);
        if (byCaller) caller.Cancel();
        else loop.Stop();
        Assert.Equal(WebFailure.Canceled, loop.Await(asked).Failure);
    }

    [Fact]
    public void A_file_is_written_whole_and_progress_told()
    {
        var first = default(WebProgress);
        var answer = Send(new WebCall(server.Address + "halves")
        {
            File = folder.PathOf("new.txt"),
            Progress = progress =>
            {
                if (progressSeen.TrySetResult()) first = progress;
            },
        });
        Assert.True(answer.Succeeded, answer.Error);
        Assert.Equal(0.5, first.Share);
        Assert.Empty(answer.Bytes);
        Assert.Equal(Numbers, folder.Read("new.txt"));
    }

    [Fact]
    public void What_is_left_of_a_download_when_the_program_is_killed_goes_later()
    {
        var left = "";
        Send(new WebCall(server.Address + "halves")
        {
            File = folder.PathOf("pack.zpk.part"),
            Progress = _ =>
            {
                if (left == "") left = Assert.Single(Directory.GetFiles(folder.Data.Root));
                progressSeen.TrySetResult();
            },
        });
        File.WriteAllText(left, Numbers[..5]);
        File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddHours(-2));
        SafeFile.DeleteUnfinished(folder.Data.Root);
        Assert.False(File.Exists(left));
    }

    [Fact]
    public void A_file_goes_on_where_it_ended()
    {
        folder.Write("half.txt", Numbers[..4]);
        Assert.True(Send(new WebCall(server.Address + "numbers") { File = folder.PathOf("half.txt"), FileOffset = 4 }).Succeeded);
        Assert.Equal(Numbers, folder.Read("half.txt"));
    }

    [Theory]
    [InlineData("whole", 4L, null)]      // a server that cannot continue would spoil the file
    [InlineData("numbers", null, 9L)]
    [InlineData("whole", null, 9L)]      // told no length
    [InlineData("numbers", null, null)]  // a folder is in the way
    public void An_answer_that_cannot_be_stored_leaves_the_old_file(string page, long? offset, long? limit)
    {
        if (limit == null && offset == null) folder.Write("file.txt/inside", "");
        else folder.Write("file.txt", "old");
        var answer = Send(new WebCall(server.Address + page) { File = folder.PathOf("file.txt"), FileOffset = offset, SizeLimit = limit });
        Assert.Equal(WebFailure.Data, answer.Failure);
        Assert.Equal(folder.PathOf("file.txt"), Assert.Single(Directory.GetFileSystemEntries(folder.Data.Root)));
        if (File.Exists(folder.PathOf("file.txt"))) Assert.Equal("old", folder.Read("file.txt"));
    }

    [Fact]
    public void A_certificate_is_accepted_for_one_request_alone()
    {
        using var certificate = MakeCertificate();
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var address = $"https://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        var serving = Task.Run(() => ServeSecretly(listener, certificate, 3));

        Assert.True(Send(new WebCall(address)).CertificateRefused);
        Assert.Equal("hello", Send(new WebCall(address) { AcceptCertificate = (_, _) => true }).Text);
        Assert.True(Send(new WebCall(address)).CertificateRefused);
        loop.Await(serving);
    }

    /// <summary>A certificate names the place of its issuer's, which can be any device that the player's computer reaches.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_strangers_certificate_sends_nobody_elsewhere(bool asksStranger, int expected)
    {
        using var key = RSA.Create(2048);
        var (from, to) = (DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        var authority = new CertificateRequest("CN=Nobody", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        authority.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, false, 0, true));
        using var issuer = authority.CreateSelfSigned(from, to);
        var request = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        request.CertificateExtensions.Add(new X509AuthorityInformationAccessExtension(null, [server.Address + "restart"]));
        using var issued = request.Create(issuer, from, to, [1]);
        using var certificate = issued.CopyWithPrivateKey(key);
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var serving = Task.Run(() => ServeSecretly(listener, certificate, 1));

        var address = $"https://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        Assert.True(Send(new WebCall(address) { AsksStranger = asksStranger }).CertificateRefused);
        loop.Await(serving);
        Assert.Equal(expected, restarts);
    }

    /// <summary>A ticket would be part of the next greeting, and the server's name may lead to another machine by then.</summary>
    [Fact]
    public void A_strangers_session_ticket_is_not_sent_on()
    {
        using var certificate = MakeCertificate();
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var serving = Task.Run(() => ServeSecretly(listener, certificate, 2));

        var call = new WebCall($"https://localhost:{((IPEndPoint)listener.LocalEndpoint).Port}/") { AsksStranger = true, AcceptCertificate = (_, _) => true };
        for (var time = 0; time < 2; time++) Assert.Equal("hello", Send(call).Text);
        Assert.Single(loop.Await(serving).Distinct());
    }

    [Fact]
    public void A_token_goes_to_no_other_address()
    {
        Assert.Equal(Numbers, Send(new WebCall(server.Address + "moved")).Text);
        foreach (var accept in (Func<X509Certificate?, SslPolicyErrors, bool>?[])[null, (_, _) => true])
        {
            var call = new WebCall(server.Address + "moved") { Headers = { ["token"] = "1234" }, AcceptCertificate = accept };
            Assert.Equal(WebFailure.Status, Send(call).Failure);
        }
    }

    [Fact]
    public void A_request_names_no_secret()
    {
        var request = new WebCall("https://a.example/x?token=1234") { Headers = { ["Authorization"] = "1234" }, Body = "1234" };
        Assert.Equal("GET https://a.example/x", $"{request}");
    }

    private WebResult Send(WebCall request) => loop.Await(Web.Send(request));

    private async Task Answer(HttpListenerContext context)
    {
        var response = context.Response;
        switch (context.Request.Url!.AbsolutePath)
        {
            case "/numbers":
                var from = context.Request.Headers["Range"] is { } range ? int.Parse(range.Split('=', '-')[1]) : 0;
                response.StatusCode = from > 0 ? 206 : 200;
                response.Headers["ETag"] = "\"tag\"";
                response.Close(Encoding.UTF8.GetBytes(Numbers[from..]), true);
                break;
            case "/halves":
                response.ContentLength64 = Numbers.Length;
                await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(Numbers[..5]));
                await response.OutputStream.FlushAsync();
                await progressSeen.Task;
                await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(Numbers[5..]));
                break;
            case "/whole":
                response.SendChunked = true;
                await response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(Numbers));
                break;
            case "/echo":
                var text = await new StreamReader(context.Request.InputStream).ReadToEndAsync();
                response.Close(Encoding.UTF8.GetBytes($"{context.Request.HttpMethod} {context.Request.ContentType} {text} {context.Request.Headers["X-Test"]}"),
                    true);
                break;
            case "/moved":
                (response.StatusCode, response.RedirectLocation) = (307, "/numbers");
                break;
            case "/restart":
                restarts++;
                break;
            case "/astray":
                (response.StatusCode, response.RedirectLocation) = (307, "//");
                break;
            case "/timer":
                var timer = TimerOf(context.Request.RemoteEndPoint.Port);
                while (timer == "01") timer = TimerOf(context.Request.RemoteEndPoint.Port); // the request is not confirmed yet
                response.Close(Encoding.UTF8.GetBytes(timer), true);
                break;
            case "/silent":
                await Task.Delay(Timeout.InfiniteTimeSpan);
                break;
            default:
                response.StatusCode = 404;
                response.Close("no such page"u8.ToArray(), true);
                break;
        }
    }

    /// <summary>What the system does about an open connection next: "00" is nothing, "02" a probe. One that has ended can still hold the same port.</summary>
    private static string TimerOf(int port) => new[] { "/proc/net/tcp", "/proc/net/tcp6" }.Where(File.Exists).SelectMany(File.ReadLines)
        .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        .First(entry => entry[1].EndsWith($":{port:X4}", StringComparison.Ordinal) && entry[3] == "01")[5][..2];

    private static X509Certificate2 MakeCertificate()
    {
        using var key = RSA.Create(2048);
        return new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
    }

    /// <summary>Returns the length of each client's greeting.</summary>
    private static async Task<List<int>> ServeSecretly(TcpListener listener, X509Certificate2 certificate, int times)
    {
        var greetings = new List<int>();
        for (; times > 0; times--)
        {
            using var client = await listener.AcceptTcpClientAsync();
            greetings.Add(await client.Client.ReceiveAsync(new byte[8192], SocketFlags.Peek));
            await using var stream = new SslStream(client.GetStream());
            try
            {
                var context = SslStreamCertificateContext.Create(certificate, additionalCertificates: null, offline: true);
                await stream.AuthenticateAsServerAsync(new SslServerAuthenticationOptions { ServerCertificateContext = context });
                _ = await stream.ReadAsync(new byte[4096]);
                await stream.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 5\r\nConnection: close\r\n\r\nhello"u8.ToArray());
            }
            catch (Exception problem) when (problem is IOException or System.Security.Authentication.AuthenticationException)
            {
                client.Close(); // this one does not trust the certificate
            }
        }
        return greetings;
    }
}
