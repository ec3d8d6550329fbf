using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>
/// The client's one duel connection, from the join to the close, and the queue of an in-process host. Handler, callbacks and
/// events all run inside <see cref="Update"/>.
/// </summary>
public sealed class DuelConnection(IRoomHandler handler, TimeProvider? clock = null)
{
    private static readonly TimeSpan JoinTimeout = TimeSpan.FromSeconds(3);

    /// <summary>How long a server that has let us connect may keep silent.</summary>
    private static readonly TimeSpan SeatTimeout = TimeSpan.FromSeconds(20);

    /// <summary>The maximum number of packets in a frame. More would make the frame too long.</summary>
    private const int PacketsPerUpdate = 200;

    /// <summary>How long a frame takes packets. Some take long, such as the start of a duel, and a server can send nothing else.</summary>
    private static readonly TimeSpan TimePerUpdate = TimeSpan.FromSeconds(0.1);

    private readonly TimeProvider time = clock ?? TimeProvider.System;
    private readonly ConcurrentQueue<byte[]> local = [];
    private RoomLink? link;
    private bool hasReceived;
    private Attempt? attempt;

    /// <summary>Every packet, id first, before the handler sees it.</summary>
    public event Action<byte[]>? Receiving;

    /// <summary>The server could not be reached, or did not let us in.</summary>
    public event Action? JoinFailed;

    /// <summary>A connection that had been joined has ended. <see cref="Close"/> does not raise it.</summary>
    public event Action? Lost;

    /// <summary>Null before a join and after <see cref="Close"/>. A connection that the server has ended stays until then.</summary>
    public ArcanClient? Client => link?.Client;

    public bool IsConnected => Client is { IsConnected: true };

    /// <summary>The connection is being opened. Once it stands, a server that never answers blocks no other join.</summary>
    public bool IsJoining => attempt is not null && !IsConnected;

    /// <summary>A join has neither succeeded nor failed yet.</summary>
    public bool IsWaitingForSeat => attempt is not null;

    /// <summary>The join that has neither succeeded nor failed yet.</summary>
    public JoinRequest? Joining => attempt?.Request;

    /// <summary>The last connection ended because the server sent what is no packet, or far too many.</summary>
    public bool WasRefused { get; private set; }

    /// <summary>The last connection ended without a word, as when a cable is pulled. A server that leaves hangs up.</summary>
    public bool WasCut { get; private set; }

    /// <summary>The last join that succeeded.</summary>
    public JoinRequest? Joined { get; private set; }

    /// <summary>False while an earlier join is still under way: once its connection stands, only for the same room, where it may have a seat by now.</summary>
    public bool CanJoin(JoinRequest request) => !IsJoining && Joining != request;

    /// <summary>Replaces the open connection. Returns false if <see cref="CanJoin"/> does.</summary>
    /// <param name="joined">Runs once the server has seated us, so whoever joins from it comes second.</param>
    public bool Join(JoinRequest request, Action? joined = null)
    {
        if (!CanJoin(request)) return false;
        Close();
        var opened = link = new RoomLink(Receive, request.Name, request.Password, request.Address);
        opened.Client.Disconnected += error => Disconnected(opened, error);
        (hasReceived, WasRefused, WasCut) = (false, false, false);
        attempt = new Attempt(request, joined, time.GetTimestamp());
        ConnectAsync(opened, request).Forget();
        return true;
    }

    /// <summary>Sends what is queued and hangs up. Packets that have not been handled yet are dropped.</summary>
    public void Close()
    {
        link?.Close();
        (link, attempt) = (null, null);
    }

    /// <summary>Queues a packet of the in-process host. Thread-safe.</summary>
    public void Inject(ReadOnlySpan<byte> packet) => local.Enqueue(packet.ToArray());

    public void DropReceived()
    {
        local.Clear();
        Client?.DropPending();
    }

    public void Update()
    {
        for (var i = 0; i < PacketsPerUpdate && local.TryDequeue(out var packet); i++) Dispatch(packet);
        link?.Update(PacketsPerUpdate, TimePerUpdate);
        if (IsOverdue()) Client?.Close(new TimeoutException());
    }

    private bool IsOverdue()
    {
        if (attempt is not { Started: var started, Request: var request }) return false;
        var wait = time.GetElapsedTime(started);
        return (wait > JoinTimeout && !IsConnected && request.Address != JoinRequest.Loopback) || (wait > SeatTimeout && !hasReceived);
    }

    private static async Task ConnectAsync(RoomLink link, JoinRequest request)
    {
        try
        {
            if (!Reach.Allows(request.Address)) throw new SocketException((int)SocketError.HostUnreachable);
            var found = IPAddress.TryParse(request.Address, out var literal)
                ? [literal]
                : await Dns.GetHostAddressesAsync(request.Address).ConfigureAwait(false);
            link.Client.Connect(found.OrderBy(address => address.AddressFamily != AddressFamily.InterNetwork).FirstOrDefault(), request.Port);
        }
        catch (Exception failure) when (failure is SocketException or ArgumentException)
        {
            link.Client.Close(failure);
        }
    }

    private void Receive(byte[] packet)
    {
        hasReceived = true;
        var succeeded = (StocMessage)packet[0] == StocMessage.JoinGame ? attempt : null;
        if (succeeded is not null) (Joined, attempt) = (succeeded.Request, null);
        Dispatch(packet);
        if (succeeded?.Joined is { } joined && link is not null) joined();
    }

    private void Dispatch(byte[] packet)
    {
        try { Receiving?.Invoke(packet); }
        catch (Exception failure) { Log.Error("A listener to the duel connection failed", failure); }
        handler.TryDispatch(packet);
    }

    private void Disconnected(RoomLink closed, Exception? error)
    {
        if (closed != link) return;
        WasRefused = error is InvalidDataException;
        WasCut = error is not null && !WasRefused;
        var ended = attempt is null ? Lost : JoinFailed;
        closed.Close();
        attempt = null;
        ended?.Invoke();
    }

    private sealed record Attempt(JoinRequest Request, Action? Joined, long Started);
}
