using System.Net;
using System.Net.Sockets;
using Corvane3.Net;

namespace Corvane3.Tests.Game;

public class FrameSocketTests
{
    [Fact]
    public async Task Frames_of_any_length_arrive_whole_and_in_order_even_if_the_sender_hangs_up()
    {
        var (from, to, receiver) = await Connect();
        var random = new Random(1);
        var sent = Enumerable.Range(0, 300).Select(i => new byte[i % 50 == 0 ? ushort.MaxValue : 1 + random.Next(2000)]).ToArray();
        foreach (var frame in sent)
        {
            random.NextBytes(frame);
            from.Send(frame);
        }
        from.Close();

        Assert.Null(await receiver.End.Task.WaitAsync(Patience));
        Assert.Equal(sent, receiver.Frames);
        to.Abort();
    }

    [Fact]
    public async Task A_receiver_that_breaks_loses_its_connection()
    {
        LoggedErrors.Expect("I am broken");
        var (from, _, receiver) = await Connect(frame => throw new InvalidOperationException("I am broken."));
        from.Send([1]);
        Assert.IsType<InvalidOperationException>(await receiver.End.Task.WaitAsync(Patience));
        from.Abort();
    }

    /// <summary>What is sent while a line is away for half a minute may be sent again only after a whole one.</summary>
    [Theory]
    [InlineData(true, 61, 70)]
    [InlineData(false, 5, 10)]
    public void A_connection_is_given_up_when_nobody_confirms_for(bool isPatient, int atLeast, int atMost)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Each system has its own option and unit.");
        const int tcp = 6, userTimeout = 18;
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        LossDetection.Enable(socket, isPatient);
        var milliseconds = new byte[sizeof(int)];
        socket.GetRawSocketOption(tcp, userTimeout, milliseconds);
        Assert.InRange(BitConverter.ToInt32(milliseconds) / 1000, atLeast, atMost);
        var probing = Option(SocketOptionName.TcpKeepAliveInterval) * Option(SocketOptionName.TcpKeepAliveRetryCount);
        Assert.InRange(Option(SocketOptionName.TcpKeepAliveTime) + probing, atLeast, atMost); // while there is nothing to send

        int Option(SocketOptionName name) => (int)socket.GetSocketOption(SocketOptionLevel.Tcp, name)!;
    }

    private static async Task<(FrameSocket From, FrameSocket To, Receiver Receiver)> Connect(Action<byte[]>? take = null)
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var client = new Socket(SocketType.Stream, ProtocolType.Tcp);
        await client.ConnectAsync(listener.LocalEndpoint);
        var receiver = new Receiver(take);
        var to = new FrameSocket(await listener.AcceptSocketAsync(), receiver);
        var from = new FrameSocket(client, new Receiver(null));
        to.Start();
        from.Start();
        return (from, to, receiver);
    }

    private sealed class Receiver(Action<byte[]>? take) : IFrameReceiver
    {
        public List<byte[]> Frames { get; } = [];

        public TaskCompletionSource<Exception?> End { get; } = new();

        public void Received(ReadOnlySpan<byte> payload)
        {
            take?.Invoke(payload.ToArray());
            Frames.Add(payload.ToArray());
        }

        public void Closed(Exception? error) => End.SetResult(error);
    }
}
