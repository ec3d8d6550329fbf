using System.Net.WebSockets;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.StandIn;

namespace Corvane3.Tests.Game;

public sealed class WebSocketTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly List<string> heard = [];

    public void Dispose() => loop.Dispose();

    [Fact]
    public void Events_come_in_order_on_the_main_thread()
    {
        using var server = new StubServer(async context =>
        {
            using var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
            await socket.SendAsync("one "u8.ToArray(), WebSocketMessageType.Text, false, default);
            await socket.SendAsync("text"u8.ToArray(), WebSocketMessageType.Text, true, default);
            await socket.SendAsync("another"u8.ToArray(), WebSocketMessageType.Text, true, default);
            await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, default);
        });
        Listen(server);
        Assert.Equal(["open", "one text", "another", "closed"], heard);
    }

    [Fact]
    public void No_more_is_read_than_is_listened_to()
    {
        const int count = 50;
        using var server = new StubServer(async context =>
        {
            using var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
            for (var i = 0; i < count; i++) await socket.SendAsync("text"u8.ToArray(), WebSocketMessageType.Text, true, default);
            await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, default);
        });
        var (mostInOneFrame, before) = (0, 0);
        loop.On(FramePhase.Input, () =>
        {
            var now = heard.Count(what => what == "text");
            (mostInOneFrame, before) = (Math.Max(mostInOneFrame, now - before), now);
        });
        Listen(server);
        Assert.Equal((count, 1), (before, mostInOneFrame));
    }

    [Fact]
    public void A_refused_connection_fails_and_closes()
    {
        using var server = new StubServer(_ => Task.CompletedTask);
        Listen(server);
        Assert.Equal(["failed", "closed"], heard);
    }

    [Fact]
    public void Closing_ends_without_a_failure()
    {
        using var left = new ManualResetEventSlim();
        using var server = new StubServer(async context =>
        {
            await context.AcceptWebSocketAsync(null);
            left.Wait();
        });
        Listen(server, closeWhenOpen: true);
        left.Set();
        Assert.Equal(["open", "closed"], heard);
    }

    [Fact]
    public void A_message_without_an_end_is_not_listened_to()
    {
        using var server = new StubServer(async context =>
        {
            var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
            while (true) await socket.SendAsync(new byte[1 << 20], WebSocketMessageType.Text, endOfMessage: false, CancellationToken.None);
        });
        Listen(server);
        Assert.Equal(["open", "failed", "closed"], heard);
    }

    private void Listen(StubServer server, bool closeWhenOpen = false)
    {
        using var socket = new WebSocketClient($"ws://127.0.0.1:{server.Port}/");
        var closed = new TaskCompletionSource();
        socket.Opened += () => Hear("open");
        socket.TextReceived += Hear;
        socket.Failed += _ => Hear("failed");
        socket.Closed += () => Hear("closed");
        socket.Closed += closed.SetResult;
        if (closeWhenOpen) socket.Opened += socket.Close;
        socket.Open();
        loop.Await(closed.Task);
    }

    private void Hear(string what) => heard.Add(loop.IsMainThread ? what : what + " elsewhere");
}
