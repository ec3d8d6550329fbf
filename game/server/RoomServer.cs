using System.Net;
using System.Net.Sockets;
using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>The program's own duel server.</summary>
public sealed class RoomServer(IRulesEngine engine, Func<RoomOptions, IDeckValidator> judgeFor, TimeProvider? clock = null)
    : IDuelServer, IDisposable
{
    /// <summary>How many may wait at the door.</summary>
    private const int Backlog = 128;

    /// <summary>What keeps a guest from coming in, such as a lack of handles, is not over at once.</summary>
    private static readonly TimeSpan PauseAfterFailure = TimeSpan.FromSeconds(1);

    private readonly Lock gate = new();
    private Socket? listener;

    /// <summary>The room of the running server.</summary>
    public Room? Room { get; private set; }

    public bool IsRunning
    {
        get { lock (gate) return listener is not null; }
    }

    public int Port { get; private set; }

    public bool Start(int port, RoomOptions options, ServerOptions extras)
    {
        Stop();
        var address = !extras.IsOpenToOthers ? IPAddress.Loopback : Socket.OSSupportsIPv6 ? IPAddress.IPv6Any : IPAddress.Any;
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            if (address.AddressFamily == AddressFamily.InterNetworkV6) socket.DualMode = true; // lets IPv4 in as well
            socket.Bind(new IPEndPoint(address, port));
            socket.Listen(Backlog);
        }
        catch (SocketException busy)
        {
            Log.Warn($"The duel server cannot listen on port {port}: {busy.Message}");
            socket.Dispose();
            return false;
        }
        var setup = new RoomSetup(engine, judgeFor(options))
        {
            Password = extras.Password, FirstSeat = extras.FirstSeat, Seed = extras.Seed, ScriptProblem = extras.ScriptProblem,
            Time = clock ?? TimeProvider.System,
        };
        lock (gate) (listener, Room, Port) = (socket, new Room(options, setup), ((IPEndPoint)socket.LocalEndPoint!).Port);
        AcceptAsync(socket, Room).Forget();
        return true;
    }

    public void Expect(string name) => Room?.Expect(name);

    public void Stop()
    {
        Room? closing;
        lock (gate)
        {
            listener?.Dispose();
            (closing, listener, Room) = (Room, null, null);
        }
        // Not under our lock: a room at work may be asking whether the server runs.
        closing?.Close();
    }

    public void Dispose() => Stop();

    private static async Task AcceptAsync(Socket listener, Room room)
    {
        var peers = new SocketPeers(room);
        var hasReported = false;
        while (true)
        {
            try
            {
                peers.Welcome(await listener.AcceptAsync().ConfigureAwait(false));
            }
            catch (Exception closed) when (closed is ObjectDisposedException or SocketException { SocketErrorCode: SocketError.OperationAborted })
            {
                return;
            }
            catch (SocketException failed)
            {
                if (!hasReported) Log.Warn($"The duel server missed a guest, and may miss others: {failed.Message}");
                hasReported = true;
                await Task.Delay(PauseAfterFailure).ConfigureAwait(false);
            }
        }
    }
}
