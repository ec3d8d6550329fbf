using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Rules.Messages;

namespace Corvane3.StandIn;

/// <summary>One port for all rooms of the stand-in platform: reads a watcher's name and password, and relays them to the room that they name.</summary>
public sealed class StandInGateway : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource closing = new();
    private readonly Func<string, string, QuillnetMatchInfo?> findRoom;

    public StandInGateway(Func<string, string, QuillnetMatchInfo?> findRoom)
    {
        this.findRoom = findRoom;
        listener.Start();
        Task.Run(Accept).Forget();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public void Dispose()
    {
        closing.Cancel();
        listener.Dispose();
    }

    private async Task Accept()
    {
        while (true)
        {
            try { Serve(await listener.AcceptTcpClientAsync(closing.Token)).Forget(); }
            catch (Exception) when (closing.IsCancellationRequested) { return; }
        }
    }

    private async Task Serve(TcpClient watcher)
    {
        using (watcher)
            try { await Relay(watcher.GetStream()); }
            catch (Exception gone) when (gone is IOException or SocketException) { Log.Info($"A watcher has left: {gone.Message}"); }
    }

    private async Task Relay(NetworkStream watcher)
    {
        var player = await Expect<PlayerInfo>(watcher);
        var join = await Expect<JoinGame>(watcher);
        if (findRoom(player.Name, join.Password) is not { } room) return;
        using var client = new TcpClient { NoDelay = true };
        await client.ConnectAsync(IPAddress.Loopback, room.port, closing.Token);
        var server = client.GetStream();
        await server.WriteAsync(FrameOf(player));
        await server.WriteAsync(FrameOf(join with { Password = room.password! }));
        await await Task.WhenAny(watcher.CopyToAsync(server, closing.Token), server.CopyToAsync(watcher, closing.Token));
    }

    /// <summary>Skips packets of other kinds.</summary>
    private async Task<T> Expect<T>(NetworkStream stream) where T : IPacket<T>
    {
        while (true)
        {
            var length = new byte[sizeof(ushort)];
            await stream.ReadExactlyAsync(length, closing.Token);
            var payload = new byte[BinaryPrimitives.ReadUInt16LittleEndian(length)];
            await stream.ReadExactlyAsync(payload, closing.Token);
            if (payload.Length == 0 || payload[0] != T.Id) continue;
            var body = new MessageReader(payload.AsSpan(1));
            return T.Read(ref body);
        }
    }

    private static byte[] FrameOf<T>(T packet) where T : IPacket<T>
    {
        var payload = new MessageWriter();
        payload.Byte(T.Id);
        packet.Write(ref payload);
        return [(byte)payload.Length, (byte)(payload.Length >> 8), .. payload.Written];
    }
}
