using System.Collections.Concurrent;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>Talks to web servers. Who awaits an answer on the main thread goes on there; the program's end cancels what is under way.</summary>
public static class Web
{
    private static readonly ConcurrentDictionary<(bool FollowsRedirects, bool AsksStranger), HttpClient> Clients = [];
    private static readonly AsyncLocal<TimeSpan> Extra = new();

    /// <summary>Added to the time limit of every request from the caller and the work that it starts; for tools on an overloaded machine.</summary>
    public static TimeSpan ExtraTime { get => Extra.Value; set => Extra.Value = value; }

    public static Task<WebResult> Get(string address, CancellationToken token = default) => Send(new WebCall(address), token);

    /// <summary>Sends a request. Never throws: the result says what failed.</summary>
    public static async Task<WebResult> Send(WebCall request, CancellationToken token = default)
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(token, Frame.Ending);
        using var inTime = CancellationTokenSource.CreateLinkedTokenSource(wanted.Token);
        if (request.TimeLimit is { } limit) inTime.CancelAfter(limit + ExtraTime);
        var progress = request.Progress == null ? null : new ProgressReport(request.Progress);
        try
        {
            return await Task.Run(() => Exchange(request, progress, inTime.Token), CancellationToken.None);
        }
        catch (OperationCanceledException) when (wanted.IsCancellationRequested)
        {
            return Fail(WebFailure.Canceled, "The request was cancelled.");
        }
        catch (OperationCanceledException)
        {
            return Fail(WebFailure.Connection, $"There was no answer within {request.TimeLimit?.TotalSeconds} s.");
        }
        catch (WebExchangeException problem)
        {
            return Fail(problem.Failure, problem.Message);
        }
        catch (UriFormatException problem)
        {
            return Fail(WebFailure.Connection, problem.Message); // some hosts are refused only when they are looked up, or the answer names one
        }
        catch (Exception problem) when (problem is HttpRequestException or IOException)
        {
            var cause = problem.GetBaseException();
            return new WebResult { Failure = WebFailure.Connection, Error = cause.Message, CertificateRefused = cause is AuthenticationException };
        }
        finally
        {
            progress?.End();
        }
    }

    private static async Task<WebResult> Exchange(WebCall request, ProgressReport? progress, CancellationToken token)
    {
        var kind = (request.FollowsRedirects, request.AsksStranger);
        if (request.AcceptCertificate == null) return await new WebExchange(request, progress, Clients.GetOrAdd(kind, _ => MakeClient(kind))).Run(token);
        using var client = MakeClient(kind, request.AcceptCertificate);
        return await new WebExchange(request, progress, client).Run(token);
    }

    /// <summary>A request that decides on certificates gets a client of its own, so that no other shares its connection.</summary>
    private static HttpClient MakeClient(
        (bool FollowsRedirects, bool AsksStranger) kind, Func<X509Certificate?, SslPolicyErrors, bool>? accept = null)
    {
        var handler = new SocketsHttpHandler
        {
            PooledConnectionLifetime = TimeSpan.FromMinutes(5), UseCookies = false, AllowAutoRedirect = kind.FollowsRedirects, ConnectCallback = Connect,
        };
        if (kind.AsksStranger)
        {
            handler.SslOptions.AllowTlsResume = false;
            handler.SslOptions.CertificateChainPolicy = new X509ChainPolicy { DisableCertificateDownloads = true, RevocationMode = X509RevocationMode.NoCheck };
        }
        if (accept is not null)
            handler.SslOptions.RemoteCertificateValidationCallback = (_, certificate, _, errors) => accept(certificate, errors);
        var client = new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
        client.DefaultRequestHeaders.UserAgent.ParseAdd("Corvane3");
        return client;
    }

    /// <summary>Connects as usual, but notices when the line is gone: an opponent, for one, is waited for without a limit.</summary>
    private static async ValueTask<Stream> Connect(SocketsHttpConnectionContext to, CancellationToken token)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(to.DnsEndPoint, token);
            LossDetection.Enable(socket);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    private static WebResult Fail(WebFailure failure, string error) => new() { Failure = failure, Error = error };
}
