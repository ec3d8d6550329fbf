using System.Net.WebSockets;
using System.Text;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>Listens to a websocket. Events come on the thread that opened it, in the order in which things happened; the last one is always Closed.</summary>
public sealed class WebSocketClient(string address) : IDisposable
{
    /// <summary>Who listens reads a message within a frame, so it must not be long.</summary>
    private const int MaxMessage = 4 << 20;

    private static readonly TimeSpan TimeLimit = TimeSpan.FromSeconds(15);
    private static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(5);

    private readonly CancellationTokenSource closing = new();
    private SynchronizationContext? home;

    public event Action? Opened;

    public event Action<string>? TextReceived;

    /// <summary>Says in words what failed.</summary>
    public event Action<string>? Failed;

    public event Action? Closed;

    /// <summary>Connects and listens until one side closes, the connection breaks, the server falls silent or the program ends.</summary>
    public void Open()
    {
        home = SynchronizationContext.Current;
        var ending = Frame.Ending;
        Task.Run(() => Run(ending)).Forget();
    }

    public void Close() => closing.Cancel();

    public void Dispose() => Close();

    private async Task Run(CancellationToken ending)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(closing.Token, ending);
        try
        {
            using var socket = new ClientWebSocket();
            (socket.Options.KeepAliveInterval, socket.Options.KeepAliveTimeout) = (PingInterval, TimeLimit + Web.ExtraTime);
            await Connect(socket, end.Token);
            Raise(() => Opened?.Invoke());
            while (await ReceiveText(socket, end.Token) is { } text) await Tell(text, end.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token);
        }
        catch (Exception problem) when (end.IsCancellationRequested
            || problem is WebSocketException or OperationCanceledException or HttpRequestException or IOException or UriFormatException or ArgumentException)
        {
            if (!end.IsCancellationRequested) Raise(() => Failed?.Invoke(problem.GetBaseException().Message));
        }
        Raise(() => Closed?.Invoke());
    }

    private async Task Connect(ClientWebSocket socket, CancellationToken token)
    {
        using var inTime = CancellationTokenSource.CreateLinkedTokenSource(token);
        inTime.CancelAfter(TimeLimit + Web.ExtraTime);
        await socket.ConnectAsync(new Uri(address), inTime.Token);
    }

    /// <summary>Null if the server says goodbye.</summary>
    private static async Task<string?> ReceiveText(ClientWebSocket socket, CancellationToken token)
    {
        var message = new MemoryStream();
        var buffer = new byte[16384];
        ValueWebSocketReceiveResult part;
        do
        {
            part = await socket.ReceiveAsync(buffer.AsMemory(), token);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            message.Write(buffer, 0, part.Count);
            if (message.Length > MaxMessage) throw new IOException("The server sends too much.");
        }
        while (!part.EndOfMessage);
        return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
    }

    /// <summary>Waits until the text has been handled: a server may send faster than that, and what nobody reads yet has to stay on its side.</summary>
    private async Task Tell(string text, CancellationToken token)
    {
        var handled = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Raise(() => TextReceived?.Invoke(text));
        Raise(handled.SetResult);
        await handled.Task.WaitAsync(token);
    }

    private void Raise(Action tell)
    {
        if (home == null) tell();
        else home.Post(_ => tell(), null);
    }
}
