using System.Net;
using System.Net.Sockets;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Corvane3.Net;

namespace Corvane3.Tests.Game;

public sealed class DuelConnectionTests : IRoomHandler, IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private int handled;

    public void Dispose() => listener.Dispose();

    [Fact]
    public void A_server_that_sends_without_end_holds_up_no_frame_and_loses_the_connection()
    {
        listener.Start();
        var flooding = Task.Run(Flood);
        var connection = new DuelConnection(this);
        var isLost = false;
        connection.Lost += () => isLost = true;
        connection.JoinFailed += () => isLost = true; // the flood can be over before the first packet is read
        connection.Join(new JoinRequest(JoinRequest.Loopback, ((IPEndPoint)listener.LocalEndpoint).Port, "Ann", ""));

        WaitUntil(() => isLost, () =>
        {
            handled = 0;
            connection.Update();
            Assert.InRange(handled, 0, 1000);
        });
        Assert.True(connection.WasRefused);
        WaitUntil(() => flooding.IsCompletedSuccessfully);
    }

    /// <summary>Nothing waits here, but the record of a player and the model of an AI seat would grow.</summary>
    [Fact]
    public void A_server_cannot_send_without_end_to_who_reads_at_once()
    {
        var (client, packet, packets) = (new ArcanClient(), new byte[ushort.MaxValue], 0);
        for (; !client._wasDisconnectedEventFired && packets < 10_000; packets++)
        {
            client.KSTR_Inject(packet);
            client.Update();
        }
        Assert.InRange(packets, 400, 1000);
    }

    [Fact]
    public void A_server_that_lets_one_in_and_keeps_silent_is_given_up()
    {
        listener.Start();
        var clock = new ManualClock();
        var connection = new DuelConnection(this, clock);
        var hasFailed = false;
        connection.JoinFailed += () => hasFailed = true;
        var room = new JoinRequest("localhost", ((IPEndPoint)listener.LocalEndpoint).Port, "Ann", ""); // by name, as if it were far away
        connection.Join(room);
        WaitUntil(() => connection.IsConnected);
        connection.Update();
        Assert.True(connection.IsWaitingForSeat);
        Assert.False(connection.Join(room with { }), "a second press would take a second seat");
        Assert.True(connection.CanJoin(room with { Port = 1 }));

        clock.Advance(TimeSpan.FromSeconds(10));
        for (var frame = 0; frame < 3; frame++) connection.Update();
        Assert.True(connection.IsWaitingForSeat, "a busy server may take its time");
        clock.Advance(TimeSpan.FromMinutes(1));
        WaitUntil(() => hasFailed, connection.Update);
        Assert.False(connection.IsWaitingForSeat);
    }

    [Fact]
    public void A_long_evening_on_one_connection_is_no_flood()
    {
        var (client, received) = (new BinaryClient(new NetworkClient()), 0);
        client.PacketReceived += _ => received++;
        for (var packet = 0; packet < 300; packet++)
        {
            client.KSTR_Inject(new byte[ushort.MaxValue]);
            client.Update();
        }
        Assert.Equal((300, false), (received, client._wasDisconnectedEventFired));
    }

    [Theory]
    [InlineData(1, null)]
    [InlineData(9, -1)] // packets that take too long
    public void The_end_of_a_connection_is_told_after_its_last_packets(int maxPackets, int? maxSeconds)
    {
        TimeSpan? maxTime = maxSeconds is { } seconds ? TimeSpan.FromSeconds(seconds) : null;
        var (client, told) = (new BinaryClient(new NetworkClient()), new List<string>());
        client.PacketReceived += packet => told.Add($"{packet[0]}");
        client.Disconnected += _ => told.Add("end");
        client.KSTR_Inject([1]);
        client.KSTR_Inject([2]);
        client.Close();
        for (var frame = 0; frame < 2; frame++) client.Update(maxPackets, maxTime);
        Assert.Equal(["1", "2"], told);
        client.Update(maxPackets, maxTime);
        Assert.Equal(["1", "2", "end"], told);
    }

    [Fact]
    public void A_packet_that_comes_with_the_end_is_not_lost()
    {
        for (var round = 0; round < 3000; round++)
        {
            var (client, received) = (new BinaryClient(new NetworkClient()), 0);
            client.PacketReceived += _ => received++;
            Task.Run(() =>
            {
                client.KSTR_Inject([1]);
                client.Close();
            });
            while (!client._wasDisconnectedEventFired) client.Update();
            Assert.Equal(1, received);
        }
    }

    void IRoomHandler.StocMessage_DuelStart() => handled++;

    private void Flood()
    {
        using var server = listener.AcceptSocket();
        byte[] joinGame = [21, 0, (byte)StocMessage.JoinGame, .. new byte[20]], duelStart = [1, 0, (byte)StocMessage.DuelStart];
        server.Send(joinGame);
        var flood = Enumerable.Repeat(duelStart, 10_000).SelectMany(bytes => bytes).ToArray();
        try
        {
            while (true) server.Send(flood);
        }
        catch (SocketException)
        {
            // The client has hung up.
        }
    }
}
