using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using Corvane3.Net;
using Corvane3.Server;

namespace Corvane3.StandIn;

/// <summary>The match service and the watch feed of the stand-in platform. Each pair gets a room of the game's own duel server.</summary>
public sealed class StandInArena : IDisposable
{
    private static readonly TimeSpan PollInterval = TimeSpan.FromMilliseconds(50);

    private readonly Lock gate = new();
    private readonly Dictionary<string, Waiter> waiting = [];
    private readonly ConcurrentDictionary<string, Table> tables = [];
    private readonly StandInAccounts accounts;
    private readonly Func<RoomServer> createServer;
    private readonly StandInGateway gateway;
    private volatile bool isClosed;

    public StandInArena(StandInAccounts accounts, Func<RoomServer> createServer)
    {
        (this.accounts, this.createServer) = (accounts, createServer);
        gateway = new StandInGateway(FindWatched);
    }

    /// <summary>The port at which watchers join.</summary>
    public int WatchPort => gateway.Port;

    internal int WaitingCount
    {
        get { lock (gate) return waiting.Count; }
    }

    /// <summary>Rooms that the feed lists although no server runs them, to fill a watch list.</summary>
    public ConcurrentQueue<QuillnetRoom> SampleRooms { get; } = [];

    /// <summary>Sends blanks until an opponent comes: a failed write is the only sign that the client has given up.</summary>
    public async Task Match(HttpListenerContext context)
    {
        if (accounts.WithBasicHeader(context.Request.Headers["Authorization"]) is not { } user)
        {
            await StandInReply.Unauthorized.Send(context.Response);
            return;
        }
        var (arena, own) = (context.Request.QueryString["arena"] ?? "", new Waiter(user));
        Enter(arena, own);
        try
        {
            context.Response.SendChunked = true;
            for (; own.Match is null && !isClosed; await Task.Delay(PollInterval)) await context.Response.OutputStream.WriteAsync(" "u8.ToArray());
            await context.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(Json.Compact(own.Match)));
        }
        finally
        {
            lock (gate)
                if (waiting.GetValueOrDefault(arena) == own) waiting.Remove(arena);
        }
    }

    public async Task Feed(HttpListenerContext context)
    {
        using var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
        var leaving = socket.ReceiveAsync(new byte[1], CancellationToken.None);
        try
        {
            var known = Running();
            await Send("init", known);
            for (; !isClosed && !leaving.IsCompleted; await Task.Delay(PollInterval))
            {
                var now = Running();
                foreach (var room in now.Except(known)) await Send("create", room);
                foreach (var room in known.Except(now)) await Send("delete", room.id!);
                known = now;
            }
        }
        catch (WebSocketException)
        {
            socket.Abort(); // the client left first
        }

        Task Send(string type, object data) =>
            socket.SendAsync(Encoding.UTF8.GetBytes(Json.Compact(new { @event = type, data })), WebSocketMessageType.Text, true, CancellationToken.None);
    }

    public void Dispose()
    {
        isClosed = true;
        gateway.Dispose();
        foreach (var table in tables.Values) table.Server.Dispose();
    }

    private List<QuillnetRoom> Running() =>
    [
        .. tables.Values.Where(table => table.Room.arena == Quillnet.Ranked && table.Server.Room?.ReadDuel(_ => true) == true).Select(table => table.Room),
        .. SampleRooms,
    ];

    private void Enter(string arena, Waiter own)
    {
        lock (gate)
        {
            if (waiting.Remove(arena, out var other) && other.User != own.User) own.Match = other.Match = Open(arena, other.User, own.User);
            else waiting[arena] = own;
        }
    }

    private QuillnetMatchInfo Open(string arena, params StandInUser[] players)
    {
        var server = createServer();
        if (!server.Start(0, new RoomOptions(), new ServerOptions())) throw new IOException("No port is free for a room.");
        var users = players.Select((player, seat) => new QuillnetRoomUser { username = player.Name, position = seat });
        var room = new QuillnetRoom { id = $"R{tables.Count + 1}", arena = arena, users = [.. users] };
        var match = new QuillnetMatchInfo { address = JoinRequest.Loopback, port = server.Port, password = RandomNumberGenerator.GetHexString(16) };
        tables[room.id] = new Table(room, match, server);
        return match;
    }

    private QuillnetMatchInfo? FindWatched(string userName, string password) =>
        accounts.Find(userName) is { } user
            ? tables.Values.FirstOrDefault(table => password == new RoomPasswords(new RoomKeys(), user.Secret).Join(table.Room.id!, isPrivate: false))?.Match
            : null;

    private sealed record Table(QuillnetRoom Room, QuillnetMatchInfo Match, RoomServer Server);

    private sealed class Waiter(StandInUser user)
    {
        public StandInUser User { get; } = user;

        public volatile QuillnetMatchInfo? Match;
    }
}
