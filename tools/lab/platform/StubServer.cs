using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Corvane3.Net;

namespace Corvane3.StandIn;

/// <summary>A web server on this machine that answers as its owner says. Who made it has more time for its requests: a busy machine answers late.</summary>
public sealed class StubServer : IDisposable
{
    private readonly CancellationTokenSource closing = new();
    private readonly HttpListener listener;
    private readonly Task serving;

    public StubServer(Func<HttpListenerContext, Task> answer)
    {
        Web.ExtraTime = TimeSpan.FromMinutes(2);
        (listener, Port) = Listen();
        serving = Serve(answer);
    }

    public int Port { get; }

    public string Address => $"http://127.0.0.1:{Port}/";

    public void Dispose()
    {
        listener.Close();
        closing.Cancel(); // a listener that is closed just as it begins to wait would wait for ever
        serving.Wait();
    }

    private async Task Serve(Func<HttpListenerContext, Task> answer)
    {
        while (true)
        {
            HttpListenerContext context;
            try { context = await listener.GetContextAsync().WaitAsync(closing.Token).ConfigureAwait(false); }
            catch (Exception problem) when (problem is HttpListenerException or ObjectDisposedException or OperationCanceledException) { return; }
            _ = Task.Run(async () =>
            {
                try
                {
                    await answer(context);
                    context.Response.Close();
                }
                catch (Exception problem) when (problem is HttpListenerException or ObjectDisposedException or IOException or InvalidOperationException
                    or WebSocketException)
                {
                    context.Response.Abort(); // the client left first
                }
            });
        }
    }

    /// <summary>A port may be taken between being found free and being used.</summary>
    private static (HttpListener, int) Listen()
    {
        for (var attempt = 1; ; attempt++)
        {
            using var finder = new TcpListener(IPAddress.Loopback, 0);
            finder.Start();
            var port = ((IPEndPoint)finder.LocalEndpoint).Port;
            finder.Stop();
            var listener = new HttpListener { Prefixes = { $"http://127.0.0.1:{port}/" } };
            try
            {
                listener.Start();
                return (listener, port);
            }
            catch (HttpListenerException) when (attempt < 10) { listener.Close(); }
        }
    }
}
