using System.Collections.Concurrent;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Loop;
using Corvane3.Net.FromClient;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

public sealed class RoomServerTests : IDisposable
{
    private readonly ManualClock clock = new();
    private readonly RoomServer server;

    public RoomServerTests()
    {
        server = NewServer(clock);
        Assert.True(server.Start(0, new RoomOptions(), new ServerOptions()));
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void The_port_is_free_after_the_stop_and_taken_while_it_runs()
    {
        var port = server.Port;
        using var other = NewServer();
        Assert.False(other.Start(port, new RoomOptions(), new ServerOptions()));
        using var guest = new Caller(port, "Ann");
        guest.Wait(() => guest.Player.Seat == 0);

        server.Stop();
        Assert.True(other.Start(port, new RoomOptions(), new ServerOptions()));
        guest.Wait(() => guest.Player.IsOut);
    }

    [Fact]
    public void An_open_room_is_reached_by_every_kind_of_address_that_the_machine_has()
    {
        var own = NetworkInterface.GetAllNetworkInterfaces().SelectMany(one => one.GetIPProperties().UnicastAddresses).Select(one => one.Address);
        Assert.True(server.Start(0, new RoomOptions(), new ServerOptions { IsOpenToOthers = true }));
        foreach (var address in own.Where(IPAddress.IsLoopback))
        {
            using var guest = new Caller(server.Port, "Ann", address: address);
            guest.Wait(() => guest.Player.Seat >= 0);
        }
    }

    [Theory]
    [InlineData("::ffff:192.0.2.7", "192.0.2.7")]
    [InlineData("192.0.2.7", "192.0.2.7")]
    [InlineData("2001:db8:1:2345:3:4:5:6", "2001:db8:1::")]
    [InlineData("::1", "::1")]
    public void Nobody_is_a_new_guest_with_another_address_of_the_same_household(string address, string household) =>
        Assert.Equal(household, $"{SocketPeers.HouseholdOf(IPAddress.Parse(address))}");

    [Theory]
    [InlineData("FFFFFFFFFFFF")]                  // a length beyond everything
    [InlineData("0000")]                          // an empty packet
    [InlineData("0100FE")]                        // a packet that does not exist
    [InlineData("030012" + "0000")]               // a join request cut short
    public void Nonsense_costs_only_its_sender_the_connection(string sent)
    {
        using var ann = new Caller(server.Port, "Ann");
        ann.Wait(() => ann.Player.Seat == 0);

        using var vandal = new TcpClient("127.0.0.1", server.Port);
        vandal.ReceiveTimeout = (int)Patience.TotalMilliseconds;
        vandal.GetStream().Write(Convert.FromHexString(sent));
        Assert.Equal(0, vandal.GetStream().Read(new byte[16]));

        using var ben = new Caller(server.Port, "Ben");
        ben.Wait(() => ben.Player.Seat == 1);
        Assert.False(ann.Player.IsOut);
    }

    [Theory]
    [InlineData("")]
    [InlineData("2900" + "10" + "41004E00")]      // the beginning of a name
    public void Whoever_never_asks_to_come_in_is_sent_away(string sent)
    {
        using var silent = new TcpClient("127.0.0.1", server.Port);
        silent.GetStream().Write(Convert.FromHexString(sent));
        using var ann = new Caller(server.Port, "Ann");
        ann.Wait(() => ann.Player.Seat == 0);

        clock.Advance(TimeSpan.FromSeconds(11));
        silent.ReceiveTimeout = (int)Patience.TotalMilliseconds;
        Assert.Equal(0, silent.GetStream().Read(new byte[16]));
        Assert.False(ann.Player.IsOut);
    }

    [Fact]
    public void A_flood_of_connections_is_turned_away_with_one_line_in_the_log()
    {
        var warnings = new ConcurrentQueue<string>();
        using var log = Log.ListenToAll(line =>
        {
            if (line.Text.Contains("too many connections")) warnings.Enqueue(line.Text);
        });
        using var ann = new Caller(server.Port, "Ann");
        using var ben = new Caller(server.Port, "Ben");
        Caller.Wait([ann, ben], () => ann.Player.Seat >= 0 && ben.Player.Seat >= 0);

        var flood = Enumerable.Range(0, 200).Select(_ => new TcpClient("127.0.0.1", server.Port)).ToArray();
        var tooMany = flood.Length - (SocketPeers.MaxFromOneAddress - 2);
        WaitUntil(() => flood.Count(client => IsRefused(client)) >= tooMany);
        Assert.Equal(tooMany, flood.Count(client => IsRefused(client)));
        Assert.Single(warnings);
        Assert.False(ann.Player.IsOut || ben.Player.IsOut);

        foreach (var client in flood) client.Dispose();
        Caller.Wait([ann, ben], () =>
        {
            using var late = new TcpClient("127.0.0.1", server.Port);
            return !IsRefused(late, milliseconds: 200);
        });

        static bool IsRefused(TcpClient client, int milliseconds = 0) => client.Client.Poll(TimeSpan.FromMilliseconds(milliseconds), SelectMode.SelectRead);
    }

    [Fact]
    public void Idle_connections_from_a_few_addresses_keep_nobody_out()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there a machine has many addresses of its own.");
        using var ann = new Caller(server.Port, "Ann");
        ann.Wait(() => ann.Player.Seat == 0);
        var addresses = Enumerable.Range(0, SocketPeers.MaxStrangers).Select(i => IPAddress.Parse($"127.0.0.{2 + i % 4}"));
        var idle = addresses.Select(address => new TcpClient(new IPEndPoint(address, 0))).ToArray();
        foreach (var client in idle) client.Connect(IPAddress.Loopback, server.Port);

        using var ben = new Caller(server.Port, "Ben");
        ben.Wait(() => ben.Player.Seat == 1);
        Assert.Single(idle, client => client.Client.Poll(TimeSpan.Zero, SelectMode.SelectRead));
        foreach (var client in idle) client.Dispose();
    }

    [Fact]
    public void Watchers_from_a_few_addresses_keep_nobody_out()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there a machine has many addresses of its own.");
        using var ann = new Caller(server.Port, "Ann");
        ann.Wait(() => ann.Player.Seat == 0);
        var joining = new List<byte>();
        var mallory = new TestGuest("Mallory");
        mallory.Client.KSTR_SendHook = payload => joining.AddRange([(byte)payload.Length, (byte)(payload.Length >> 8), .. payload]);
        mallory.Client.KSTR_MarkConnected();
        mallory.Client.Update();
        var crowd = Enumerable.Range(1, SocketPeers.MaxGuests - 1).Select(Join).ToArray();

        using var ben = new Caller(server.Port, "Ben");
        ben.Wait(() => ben.Player.Seat == Net.FromServer.TypeChange.Observer);
        Assert.False(ann.Player.IsOut);
        foreach (var client in crowd) client.Dispose();

        TcpClient Join(int number)
        {
            var client = new TcpClient(new IPEndPoint(IPAddress.Parse($"127.0.0.{2 + number / SocketPeers.MaxFromOneAddress}"), 0));
            client.Connect(IPAddress.Loopback, server.Port);
            client.GetStream().Write(joining.ToArray());
            client.ReceiveTimeout = (int)Patience.TotalMilliseconds;
            Assert.NotEqual(-1, client.GetStream().ReadByte());
            return client;
        }
    }

    /// <summary>Waits for the system, whose clock cannot be turned.</summary>
    [Fact]
    public void A_guest_whose_line_is_dead_gets_the_seat_back_even_if_the_host_has_removed_the_old_self()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there can a connection be made deaf.");
        using var ann = new Caller(server.Port, "Ann");
        ann.Wait(() => ann.Player.Seat == 0);
        using var old = new TcpClient("127.0.0.1", server.Port);
        var join = new MessageWriter();
        join.Short(41);
        join.Packet(new PlayerInfo("Ben"));
        join.Short(49);
        join.Packet(new JoinGame(Config.ClientVersion, ""));
        old.GetStream().Write(join.Written);
        Assert.Equal(1, old.GetStream().Read(new byte[1]));
        Deafen(old.Client);

        using var ben = new Caller(server.Port, "Ben");
        Caller.Wait([ann, ben], () => ben.Player.Seat == Net.FromServer.TypeChange.Observer);
        ann.Player.Client.Send(CtosMessage.HsKick, 1);
        Caller.Wait([ann, ben], () => ben.Player.Seat == 1);
        using var other = new Caller(server.Port, "Ben");
        Caller.Wait([ann, ben, other], () => other.Player.Seat == Net.FromServer.TypeChange.Observer);
    }

    [Fact]
    public void Half_a_packet_must_be_followed_by_the_other_half()
    {
        using var ann = new Caller(server.Port, "Ann");
        using var ben = new Caller(server.Port, "Ben");
        ann.Wait(() => ann.Player.Seat >= 0);
        ben.Wait(() => ben.Player.Seat >= 0);
        using var eve = new TcpClient("127.0.0.1", server.Port);
        eve.ReceiveTimeout = (int)Patience.TotalMilliseconds;
        var join = new MessageWriter();
        join.Short(49);
        join.Packet(new JoinGame(Config.ClientVersion, ""));
        join.Bytes([5, 0, (byte)CtosMessage.Chat, 0x41]);
        eve.GetStream().Write(join.Written);
        ann.Wait(() => ann.Observers == 1);

        ann.Wait(() =>
        {
            clock.Advance(TimeSpan.FromSeconds(11));
            return ann.Observers == 0;
        });
        Assert.False(ben.Player.IsOut);
    }

    [Fact]
    public void A_password_keeps_even_the_first_stranger_out_and_cannot_be_guessed_in_a_hurry()
    {
        Assert.True(server.Start(0, new RoomOptions(), new ServerOptions { Password = "longer than any packet can carry" }));
        for (var guess = 0; guess < Allowance.FreeGuesses; guess++) Assert.False(IsLetIn($"{guess}"));
        Assert.False(IsLetIn("longer than any packet can carry"));
        clock.Advance(TimeSpan.FromSeconds(3));
        Assert.True(IsLetIn("longer than any packet can carry"));
    }

    [Fact]
    public void A_room_without_a_password_takes_whoever_brings_that_of_another()
    {
        Assert.True(server.Start(0, new RoomOptions(), new ServerOptions { Password = "" }));
        Assert.True(IsLetIn("heather"));
    }

    private bool IsLetIn(string password)
    {
        using var guest = new Caller(server.Port, "Ann", password: password);
        guest.Wait(() => guest.Player.IsOut || guest.Player.Seat >= 0);
        return !guest.Player.IsOut;
    }

    [Fact]
    public void Two_hundred_rooms_play_at_once()
    {
        var servers = Enumerable.Range(0, 200).Select(_ => NewServer()).ToArray();
        foreach (var one in servers) Assert.True(one.Start(0, new RoomOptions { StartLp = 100 }, new ServerOptions { Seed = 1 }));
        var callers = servers.SelectMany(one => new[] { new Caller(one.Port, "Ann"), new Caller(one.Port, "Ben", hand: 2) }).ToArray();

        Caller.Wait(callers, () => callers.All(caller => caller.HasSeenTheEnd));

        var rooms = Array.ConvertAll(servers, one => new WeakReference(one.Room));
        foreach (var caller in callers) caller.Dispose();
        foreach (var one in servers) one.Dispose();
        Caller.Wait([], () =>
        {
            GC.Collect();
            return !rooms.Any(room => room.IsAlive);
        });
    }

    /// <summary>From now on the socket's system takes only signed packets, so that it drops all that arrives and confirms nothing any more.</summary>
    private static void Deafen(Socket socket)
    {
        const int signature = 14, lengthAt = 130; // behind the address and two flags
        var key = new byte[216];
        socket.RemoteEndPoint!.Serialize().Buffer.CopyTo(key);
        key[lengthAt] = 1;
        socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, signature, key);
    }

    private static RoomServer NewServer(TimeProvider? clock = null) =>
        new(new ManagedEngine(new PlainMonsters()), _ => new TestRoom(), clock);

    /// <summary>A guest who comes in through the port.</summary>
    private sealed class Caller : IDisposable
    {
        private static readonly AutoResetEvent News = new(false);

        public Caller(int port, string name, int hand = 1, string password = "", IPAddress? address = null)
        {
            Player = new TestGuest(name, password: password) { Hand = hand };
            Player.Client.Woken += () => News.Set();
            Player.Client.Connect(address ?? IPAddress.Loopback, port);
        }

        public TestGuest Player { get; }

        public bool HasSeenTheEnd { get; private set; }

        public int Observers { get; private set; }

        public void Wait(Func<bool> condition) => Wait([this], condition);

        public static void Wait(Caller[] callers, Func<bool> condition)
        {
            var end = DateTime.UtcNow + Patience;
            while (!condition())
            {
                Assert.True(DateTime.UtcNow < end, "Nothing happened.");
                News.WaitOne(TimeSpan.FromMilliseconds(100));
                foreach (var caller in callers) caller.Update();
            }
        }

        public void Dispose() => Player.Client.Close();

        private void Update()
        {
            Player.Client.Update();
            foreach (var packet in Player.News())
            {
                HasSeenTheEnd |= packet == "DuelEnd";
                if (packet.StartsWith("HsWatchChange")) Observers = packet[^3] - '0';
                if (packet == "HsPlayerChange 19" && Player.IsHost) Player.Client.Send(CtosMessage.HsStart);
            }
        }
    }
}
